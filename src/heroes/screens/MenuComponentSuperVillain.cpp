/*
 * Shows where the super villain stands: a title with a timer, the portraits, a status line and,
 * while waiting or ready, a button. All of it is read from HeroManager, and the buttons just name
 * events. The box keeps a snapshot of the values its rows were built from and rebuilds them when
 * CurrentState differs. The running time is not part of that snapshot, because the header rewrites
 * its own text on each step.
 */
#include "heroes/screens/MenuComponentSuperVillain.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/LevelPrefab.h"

#include <algorithm>

namespace
{
using enum SuperVillainStatus;

constexpr float FONT_SIZE = 30.0f;

struct VillainKind
{
    HeroRace race;
    HeroGender gender;
    HeroClass heroClass;
    const char* portrait;

    // Race, gender and class are needed together: the table has two male dwarves and two female
    // elves that differ in class alone.
    bool Is(const HeroData& hero) const
    {
        return hero.heroRace == race && hero.heroGender == gender && hero.heroClass == heroClass;
    }

    int StoredLevel() const
    {
        // The manager looks the level up by a hero, so a temporary one carries the three traits to
        // it. It works for a villain who is not in the city as well.
        HeroData hero;
        hero.heroRace = race;
        hero.heroGender = gender;
        hero.heroClass = heroClass;
        return Game().heroManager->GetSuperVillainLevel(&hero);
    }
};

// clang-format off
constexpr VillainKind KINDS[] = {
    { HeroRace::HUMAN, HeroGender::MALE,   HeroClass::MAGE,    "GFX/HeroShopPortraits/portrait_shop_heroes_human_male_mage_5" },
    { HeroRace::HUMAN, HeroGender::FEMALE, HeroClass::WARRIOR, "GFX/HeroShopPortraits/portrait_shop_heroes_human_female_melee_5" },
    { HeroRace::DWARF, HeroGender::MALE,   HeroClass::ARCHER,  "GFX/HeroShopPortraits/portrait_shop_heroes_dwarf_male_range_5" },
    { HeroRace::DWARF, HeroGender::MALE,   HeroClass::WARRIOR, "GFX/HeroShopPortraits/portrait_shop_heroes_dwarf_male_melee_5" },
    { HeroRace::ELF,   HeroGender::FEMALE, HeroClass::MAGE,    "GFX/HeroShopPortraits/portrait_shop_heroes_elf_female_mage_5" },
    { HeroRace::ELF,   HeroGender::FEMALE, HeroClass::ARCHER,  "GFX/HeroShopPortraits/portrait_shop_heroes_elf_female_range_5" },
};
// clang-format on

Words StatusText(const HeroManager& heroes)
{
    // There may be no villain. The texts then take the male form, and the defeat line shows level
    // 0.
    const HeroData* villain = heroes.superVillain;
    const bool isFemale = villain && villain->heroGender == HeroGender::FEMALE;
    switch (heroes.superVillainStatus)
    {
    case PICKS:
        return heroes.superVillainPickCounter > 1 ? "SUPER_VILLAINS_PICKUP_MULTIPLE" : "SUPER_VILLAINS_PICKUP_SINGLE";
    case CITY:
        return isFemale ? "SUPER_VILLAINS_CITY_FEMALE" : "SUPER_VILLAINS_CITY_MALE";
    case COMBAT:
        return isFemale ? "SUPER_VILLAINS_COMBAT_FEMALE" : "SUPER_VILLAINS_COMBAT_MALE";
    case DEFEATED:
        return { "SUPER_VILLAINS_DEFEATED", { { "$NUMBER", villain ? villain->level : 0 } } };
    case FAILED:
        return "SUPER_VILLAINS_FAILED";
    // TIMER and READY both end up here; the header and the button tell them apart.
    default:
        return "SUPER_VILLAINS_COOLDOWN";
    }
}

std::string LevelsText(const HeroData& villain, int startLevel)
{
    // Shown when above zero: start level 5 and level 7 give "7 (+2)", while an unchanged level
    // gets no bracket.
    const int gained = villain.level - startLevel;
    return GetText("START_LEVEL") + Sign(": ") + std::to_string(startLevel) + "\n" + GetText("CURRENT_LEVEL") +
           Sign(": ") + std::to_string(villain.level) + (gained > 0 ? " (+" + std::to_string(gained) + ")" : "");
}

std::string HealthText(const HeroData& villain)
{
    // Fractions are cut off and anything below zero reads as 0, so a last blow that leaves -3.2
    // does not show a negative number.
    return GetText("INVENTORY_HP") + Sign(": ") +
           HUDManager::GetNumberText(std::max(static_cast<int>(villain.health), 0)) + "/" +
           HUDManager::GetNumberText(static_cast<int>(villain.maxHealth));
}

std::string CallText(const HeroManager& heroes)
{
    constexpr int CALLS = PlayerData::SUPER_VILLAIN_MAX_COUNTER;
    // Turns the counter round, so that a smaller one reads as a later call: if CALLS were 3, a
    // counter of 3 would give (1/3) and a counter of 1 would give (3/3).
    return GetText("GET_NEXT_SUPER_VILLAIN_VILLAIN") + " (" + std::to_string(CALLS - heroes.superVillainCounter + 1) +
           "/" + std::to_string(CALLS) + ")";
}

/// The title, and how long the fight or the wait still takes.
class ComponentSuperVillainHeader : public BaseComponent
{
public:
    void Create(float w)
    {
        constexpr float TIMER_ROOM = 380.0f, SCROLL_BORDER = 10.0f;
        TextAt(sceneObject, { 0.0f, HEIGHT / 2.0f }, "SUPER_VILLAINS", 42.0f,
               { .pivot = TextPivot::LEFT_MIDDLE, .room = w - TIMER_ROOM - 2.0f * SCROLL_BORDER });
        timerText =
            &TextAt(sceneObject, { w - SCROLL_BORDER, HEIGHT / 2.0f }, std::string(), 28.0f,
                    { .pivot = TextPivot::RIGHT_MIDDLE, .face = DARK_GREY, .outlined = false, .room = TIMER_ROOM });
        // Fills in the time at once, so the header does not appear blank until its first step. The
        // initial -1 differs from the 0 of a state without a clock, so "ready" gets written too.
        OnStep(0.0f);
    }

    float GetHeight() override { return HEIGHT; }

    void OnStep(float) override
    {
        const HeroManager& heroes = *Game().heroManager;
        const SuperVillainStatus status = heroes.superVillainStatus;
        // Cut to whole seconds, so the text below is set once a second and not on every step.
        // States without a clock count as 0.
        const int seconds = status == COMBAT  ? static_cast<int>(heroes.superVillainCombatTimeLeft)
                            : status == TIMER ? heroes.GetSuperVillainCooldownLeft()
                                              : 0;
        // A new status with the same number of seconds would go unnoticed here. That is enough
        // because the status is in the box's snapshot, and a change there builds a new header.
        if (std::exchange(visualRemainingTime, seconds) != seconds)
            timerText->SetText(TimerText(status, static_cast<float>(seconds)));
    }

private:
    static constexpr float HEIGHT = 48.0f;

    static std::string TimerText(SuperVillainStatus status, float seconds)
    {
        if (status == READY || status == PICKS)
            return GetText("READY");
        if (status == COMBAT)
            return MinutesLine("STILL", seconds);
        // A wait that has run down to 0 shows nothing until the status itself changes, and the
        // states not named here show nothing either.
        if (status == TIMER && seconds > 0.0f)
            return TimerLine("READY_IN", seconds);
        return {};
    }

    Link<TextRenderer> timerText;
    int visualRemainingTime = -1;
};

/// The six villains with the levels in which they will come; or the one who is here, and how it fares.
class ComponentSuperVillainInfo : public BaseComponent
{
public:
    void Create(float w, float spacer)
    {
        const HeroManager& heroes = *Game().heroManager;
        const SuperVillainStatus status = heroes.superVillainStatus;
        // The villain gets the row to itself in the city and in combat. In other states, or
        // without a villain, the pointer is null and all kinds are shown.
        const HeroData* villain = status == CITY || status == COMBAT ? heroes.superVillain.Get() : nullptr;
        // The size is the same for one portrait or six, and it is also the height of the row. With
        // w 630 and spacer 10 it is 100; the steps of 105 put the last portrait at 525, and it
        // ends at 625, inside the row.
        villainSize = (w - 3.0f * spacer) / static_cast<float>(std::size(KINDS));
        float x = 0.0f;
        for (const VillainKind& kind : KINDS)
        {
            // No two kinds share all three traits, so at most one passes and its portrait stays at
            // x 0, with the text to its right.
            if (villain && !kind.Is(*villain))
                continue;
            AddPortrait(kind, x);
            x += villainSize + spacer / 2.0f;
            if (villain)
                TextAt(
                    sceneObject, { villainSize + spacer, villainSize },
                    status == CITY ? LevelsText(*villain, kind.StoredLevel()) : HealthText(*villain), FONT_SIZE,
                    { .pivot = TextPivot::TOP_LEFT, .face = INK, .outlined = false, .wrap = w - villainSize - spacer });
        }
    }

    float GetHeight() override { return villainSize; }

private:
    void AddPortrait(const VillainKind& kind, float x)
    {
        constexpr float SIZE = 128.0f;
        // The scale sits on the frame and its children inherit it, so portrait and badge are
        // placed in the frame's own 128 units. At a villainSize of 64 the frame is scaled by 0.5.
        SceneObject* frame =
            SpriteAt(sceneObject, { x, 0.0f }, "GFX/HUD/shop_square_select1_128", villainSize / SIZE).sceneObject;
        SpriteAt(frame, { SIZE / 2.0f, 0.0f }, kind.portrait);
        LevelBadgeAt(frame, { SIZE, SIZE, -0.2f }, kind.StoredLevel());
    }

    float villainSize = 0.0f;
};
}

MenuComponentSuperVillain::State MenuComponentSuperVillain::CurrentState()
{
    const HeroManager& heroes = *Game().heroManager;
    const HeroData* villain = heroes.superVillain;
    // Holds what the rows are built from. Health is cut to a whole number, as in HealthText, so a
    // drop from 99.8 to 99.2 does not rebuild the box, but one to 98.9 does.
    return { heroes.superVillainStatus, heroes.superVillainCounter, heroes.superVillainPickCounter,
             villain ? villain->level : 0, villain ? static_cast<int>(villain->health) : 0 };
}

void MenuComponentSuperVillain::AddComponents()
{
    const HeroManager& heroes = *Game().heroManager;
    // Taken along with the rows, so that it matches what they show. If it stayed behind, Update
    // would find a difference each time and rebuild without end.
    visualState = CurrentState();
    // In the other states there is nothing to press, so no button row is made.
    if (heroes.superVillainStatus == TIMER)
        AddButtons().AddButton("SKIP_SUPER_VILLAIN_COOLDOWN", GAME_EVENT_RESET_SUPER_VILLAIN_TIMER);
    else if (heroes.superVillainStatus == READY)
        AddButtons().AddButton(CallText(heroes), GAME_EVENT_GET_NEXT_SUPER_VILLAIN);
    AddRow<ComponentSuperVillainInfo>().Create(RowWidth(), spacer);
    AddParagraph(StatusText(heroes), FONT_SIZE, INK);
    AddRow<ComponentSuperVillainHeader>().Create(RowWidth());
}

void MenuComponentSuperVillain::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // The buttons need no refresh of their own: once their event changes the manager's state, the
    // difference is found here.
    if (CurrentState() != visualState)
        RebuildComponents();
}
