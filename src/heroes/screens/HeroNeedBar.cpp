/*
 * Draws a row of five slots showing what a hero wants, with the frame's colour telling the state
 * of each wish. CreateNeedBar walks the hero's need list in the order it is given, IsShown decides
 * which needs count at the current city level, and FillSlot draws each accepted one; slots left
 * over become grey frames. The ICONS table supplies the level, size, picture and count style for
 * each need. The bar is built from the hero's state at the moment of the call and does not follow
 * later changes.
 */
#include "heroes/screens/HeroNeedBar.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/LevelPrefab.h"

#include <string>

namespace
{
constexpr int SLOTS = 5;
constexpr Color USUAL{ 0.8f, 1.0f, 0.8f }, FIGHT{ 0.9f, 1.0f, 0.9f }, EMPTY{ 0.5f, 0.5f, 0.5f };
constexpr Color WAITING{ 1.0f, 0.9f, 0.5f }, FAILED{ 1.0f, 0.25f, 0.25f };

// How the amount is drawn. VILLAIN looks the same as TEXT, but CountOf lets it through only for
// super villains.
enum class CountShown
{
    NONE,
    TEXT,
    BADGE,
    VILLAIN
};

// One row of ICONS. Rows are found by the numeric value of HeroNeed, so adding or moving an enum
// value means changing the table at the same position.
struct NeedIcon
{
    int fromCityLevel;
    float scale;
    CountShown count;
    const char* picture; // empty: it depends on the hero
};

// By need.
// clang-format off
constexpr NeedIcon ICONS[] = {
    { 1,  1.0f,  CountShown::TEXT,    "Items/icon_shop_potion_red_112" },
    { 4,  1.0f,  CountShown::TEXT,    "Items/icon_shop_potion_blue_112" },
    { 4,  1.0f,  CountShown::TEXT,    "Items/icon_shop_potion_green_112" },
    { 4,  1.0f,  CountShown::NONE,    "Items/icon_shop_potion_lvl_112" },
    { 2,  1.0f,  CountShown::TEXT,    "Items/icon_shop_beer_112" },
    { 2,  1.0f,  CountShown::TEXT,    "Items/icon_shop_meat_112" },
    { 5,  1.0f,  CountShown::VILLAIN, "" },
    { 3,  1.0f,  CountShown::VILLAIN, "" },
    { 1,  0.85f, CountShown::NONE,    "Heroes/Needs/icon_need_fight" },
    { 7,  1.0f,  CountShown::NONE,    "" },
    { 7,  1.0f,  CountShown::BADGE,   "Items/icon_shop_heal_sick_112" },
    { 10, 1.0f,  CountShown::BADGE,   "Items/icon_shop_heal_fracture_112" },
    { 12, 1.0f,  CountShown::BADGE,   "Items/icon_shop_heal_burn_112" },
    { 9,  1.0f,  CountShown::NONE,    "" },
    { 1,  1.1f,  CountShown::NONE,    "Items/icon_shop_magic_ring_112" },
    { 1,  1.1f,  CountShown::NONE,    "Items/icon_shop_magic_amulet_112" },
};
// clang-format on

struct Picture
{
    std::string path;
    float scale;
};

/// What the player's employees can make for this hero.
Picture WeaponPicture(const HeroData& hero)
{
    const bool dwarf = hero.heroRace == HeroRace::DWARF;
    // A break means that nothing special can be made yet and leads to the sword at the end.
    // Warriors who aren't dwarfs get there too.
    switch (hero.heroClass)
    {
    case HeroClass::WARRIOR:
        if (dwarf && IsAnySkillUnlocked({ Skills::CREATE_AXE, Skills::CREATE_AXE_CURSED }))
            return { "Items/icon_shop_weapon_axe_112", 1.0f };
        break;
    case HeroClass::ARCHER:
        if (dwarf && IsAnySkillUnlocked({ Skills::CREATE_CROSSBOW, Skills::CREATE_CROSSBOW_CURSED }))
            return { "Items/icon_shop_weapon_crossbow_112", 1.1f };
        if (!dwarf && IsAnySkillUnlocked({ Skills::CREATE_BOW, Skills::CREATE_BOW_IMPROVED }))
            return { "Items/icon_shop_weapon_bow_112", 1.0f };
        break;
    case HeroClass::MAGE:
        // The ice staff is the entry to all staffs: without it a mage shows the sword. An elf
        // stays with ice even when fire is unlocked.
        if (!IsAnySkillUnlocked({ Skills::CREATE_STAFF_ICE }))
            break;
        if (hero.heroRace == HeroRace::ELF || !IsAnySkillUnlocked({ Skills::CREATE_STAFF_FIRE }))
            return { "Items/icon_shop_weapon_wand2_ice_112", 1.0f };
        return { "Items/icon_shop_weapon_wand2_fire_112", 1.0f };
    }
    return { "Items/icon_shop_weapon_sword2_112", 1.0f };
}

Picture ArmorPicture(const HeroData& hero)
{
    // The heaviest armor is tested first, so a warrior for whom both heavy and medium are unlocked
    // shows heavy. A mage fails both tests and keeps the basic picture.
    if (hero.heroClass == HeroClass::WARRIOR &&
        IsAnySkillUnlocked({ Skills::CREATE_HEAVY_ARMOR, Skills::CREATE_HEAVY_ARMOR_IMPROVED }))
        return { "Items/icon_shop_armor_gold1_112", 0.95f };
    if (hero.heroClass != HeroClass::MAGE &&
        IsAnySkillUnlocked({ Skills::CREATE_MEDIUM_ARMOR, Skills::CREATE_MEDIUM_ARMOR_IMPROVED }))
        return { "Items/icon_shop_armor_silver1_112", 1.0f };
    return { "Items/icon_shop_armor1_112", 1.05f };
}

// The four needs with their own case bring their own scale as well; the scale in their ICONS row
// has no effect.
Picture PictureOf(HeroNeed need, const HeroData& hero)
{
    // Both arrays are indexed by enum value, so their order has to match HeroRace and HeroClass.
    constexpr const char* BLESSINGS[] = { "humans", "elves", "dwarfs" };
    constexpr const char* TRAININGS[] = { "melee", "range", "magic" };
    const NeedIcon& icon = ICONS[static_cast<int>(need)];
    switch (need)
    {
    case HeroNeed::WEAPON:
        return WeaponPicture(hero);
    case HeroNeed::ARMOR:
        return ArmorPicture(hero);
    case HeroNeed::BLESSING:
        return { std::string("Items/icon_shop_bless_") + BLESSINGS[static_cast<int>(hero.heroRace)] + "_112", 1.0f };
    case HeroNeed::TRAINING:
        return { std::string("Items/icon_shop_training_") + TRAININGS[static_cast<int>(hero.heroClass)] + "_112",
                 1.0f };
    default:
        return { icon.picture, icon.scale };
    }
}

int FailLimit()
{
    const int cityLevel = Game().playerData->cityLevel;
    // Below city level 3 the limit is set so high that a wish practically never counts as failed.
    return cityLevel < 3 ? 999 : HeroData::GetFailLimit(cityLevel);
}

bool IsShown(const HeroData& hero, int need, int failLimit)
{
    if (Game().playerData->cityLevel < ICONS[need].fromCityLevel)
        return false;
    // Uses the unmodified need, while FillSlot compares the modified one. A need that only its
    // modifiers push below the cut therefore keeps its slot and turns to the waiting colour
    // instead of vanishing.
    const bool pressing = hero.needCount[need] >= 1 && hero.GetUnmodifiedNeed(need) >= hero.motivationCut;
    return pressing || hero.needFails[need] >= failLimit;
}

// Returns 0 where no count is to be drawn, which FillSlot takes as its sign to stop after the
// picture.
int CountOf(const HeroData& hero, int need)
{
    const CountShown shown = ICONS[need].count;
    if (shown == CountShown::NONE || (shown == CountShown::VILLAIN && !hero.isSuperVillain))
        return 0;
    return hero.needCount[need];
}
} // namespace

void HeroNeedBar::CreateNeedBar(const HeroData* hero, float itemSize, float spacer)
{
    const int failLimit = FailLimit();
    int slot = 0;
    // The slot number advances only for accepted needs, so there are no gaps. With itemSize 80 and
    // spacer 10 the slots start at 0, 90, 180, 270 and 360.
    for (const HeroNeed need : hero->GetHightestNeedsList())
        if (slot < SLOTS && IsShown(*hero, static_cast<int>(need), failLimit))
            FillSlot(*hero, static_cast<int>(need), slot++ * (itemSize + spacer), itemSize, failLimit);
    for (; slot < SLOTS; ++slot)
        SpriteAt(sceneObject, { slot * (itemSize + spacer), 0.0f }, "GFX/HUD/shop_employee_skill_112",
                 itemSize / 112.0f)
            .color = EMPTY;
}

void HeroNeedBar::FillSlot(const HeroData& hero, int need, float x, float itemSize, int failLimit)
{
    const int fails = hero.needFails[need];
    const bool isFailed = fails >= failLimit;
    // Failed wins over waiting. A single failure below the limit is enough to wait, even if the
    // need is still above the cut.
    const bool isWaiting = !isFailed && (fails >= 1 || hero.GetNeed(need) < hero.motivationCut);

    SpriteRenderer& frame = SpriteAt(sceneObject, { x, 0.0f }, "GFX/HUD/shop_employee_skill_112", itemSize / 112.0f);
    frame.color = isFailed ? FAILED : isWaiting ? WAITING : need == static_cast<int>(HeroNeed::MONSTER) ? FIGHT : USUAL;
    const Picture picture = PictureOf(static_cast<HeroNeed>(need), hero);
    // The frame is placed by its corner, the picture by the middle of the slot.
    const float middle = itemSize * 0.5f;
    SpriteAt(sceneObject, { x + middle, middle, -0.11f }, "GFX/" + picture.path, itemSize / 128.0f * picture.scale)
        .color.a = isFailed ? 0.7f : 1.0f;

    const int count = CountOf(hero, need);
    if (count <= 0)
        return;
    if (ICONS[need].count == CountShown::BADGE)
    {
        LevelBadgeAt(sceneObject, { x + itemSize + 8.0f, itemSize + 8.0f, -0.12f }, count);
        return;
    }
    constexpr float SMALL = 80.0f; // the count hangs over the lower edge, or it would hide the wish
    const bool chinese = LocalizationManager::instance->IsChinese();
    const Color face = isWaiting ? Color{ 0.8f, 0.8f, 0.8f } : WHITE;
    // Right aligned to the slot's edge, so a longer number such as 12x grows to the left into its
    // own slot and not into the next.
    TextAt(sceneObject, { x + itemSize, itemSize < SMALL ? 0.0f : 13.0f, -0.12f }, std::to_string(count) + "x",
           chinese ? 21 : 23, { .pivot = TextPivot::RIGHT_MIDDLE, .face = face });
}
