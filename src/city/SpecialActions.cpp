/*
 * Carries out the special action of a building. StartSpecialAction starts the cooldown, takes the
 * button away and then either calls plants or acts on the heroes around the building. For heroes,
 * the centre comes from the building's place plus an offset, CanBeReached picks those within
 * range, and Affect changes needs, emote and destination according to specialActionStyle. The
 * number of heroes reached then feeds achievements, quest time and hints.
 */
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "core/GameManager.h"
#include "core/SoundManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/NeedOf.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace
{
constexpr float TILE = CityMapManager::TILESIZE;

// ---- What a hero can be made to do

void Think(HeroData& hero, Emote emote)
{
    hero.EndEmote();
    hero.RequestEmote(emote, true);
}

void Shrug(HeroData& hero)
{
    Think(hero, Emote::NEED_UNKNOWN);
}

/// Even who was about to go home stays for it.
void ForceNewDestination(HeroData& hero)
{
    // The wishes to leave are cleared before the search, so that they don't outlast the new
    // destination.
    hero.hasPreDestinationPosition = hero.leaveCity = hero.requestLeaveCity = false;
    Game().heroManager->FindDestination(&hero);
}

void WantOneMore(HeroData& hero, HeroNeed kind, Emote emote)
{
    // NeedOf writes through to the hero; the local object itself is dropped at the end. The need
    // goes to its full value and counts one more, even if the hero already had it.
    NeedOf need(hero, kind);
    need.value = need.modifier = 1.0f;
    ++need.count;
    Think(hero, emote);
    ForceNewDestination(hero);
}

void WantNewWeapon(HeroData& hero)
{
    // With two or more weapons wanted already, the hero gets neither emote nor destination, but
    // Affect still makes the hero pause.
    if (NeedCount(hero, HeroNeed::WEAPON) > 1)
        return;
    hero.weaponLevel = 0;
    NeedOf(hero, HeroNeed::WEAPON).Wake();
    Think(hero, HeroManager::GetWeaponEmote(&hero));
    ForceNewDestination(hero);
}

/// The one that the hero doesn't want yet, or else either.
void WantJewel(HeroData& hero)
{
    const bool drawsAmulet = Game().random.Range(0, 100) >= 50;
    // A wanted ring leads to the amulet, whatever the amulet's own value; a wanted amulet alone
    // leads to the ring. Only if neither is wanted does the draw decide, half and half.
    const bool isAmulet =
        NeedOf(hero, HeroNeed::RING).value > 0.0f || (NeedOf(hero, HeroNeed::AMULET).value <= 0.0f && drawsAmulet);
    NeedOf need(hero, isAmulet ? HeroNeed::AMULET : HeroNeed::RING);
    need.Wake();
    need.modifier = 0.99f;
    Think(hero, isAmulet ? Emote::NEED_AMULET : Emote::NEED_RING);
    ForceNewDestination(hero);
}

/// Three in four go to try it out in a fight.
void FeelLikeFighting(HeroData& hero, Emote emote)
{
    Think(hero, emote);
    NeedOf fight(hero, HeroNeed::MONSTER);
    // The emote shows in any case. A hero who already has a fight in mind gets no second one.
    if (Game().random.Range(0, 100) >= 75 || fight.count != 0)
        return;
    fight.Wake();
    fight.fails = 0;
    ForceNewDestination(hero);
}

void FeelIll(HeroData& hero)
{
    constexpr std::pair<HeroNeed, Emote> AILMENTS[] = {
        { HeroNeed::HEAL_DISEASE, Emote::NEED_CURE_DISEASE },
        { HeroNeed::HEAL_BONE_FRACTURE, Emote::NEED_CURE_BONE_FRACTURE },
        { HeroNeed::HEAL_BURN, Emote::NEED_CURE_BURN },
    };
    // Range(0, 3) leaves out its upper end, so it fits the three rows; a new row needs a higher
    // end.
    const auto [need, emote] = AILMENTS[Game().random.Range(0, 3)];
    WantOneMore(hero, need, emote);
}

/// So many heroes were reached before this one.
void Affect(HeroData& hero, SpecialStyle style, int before)
{
    const bool isMage = hero.heroClass == HeroClass::MAGE;
    switch (style)
    {
    case SpecialStyle::EVENT_BACON_FLAVOR:
        WantOneMore(hero, HeroNeed::EAT, Emote::NEED_TAVERN_FOOD);
        break;
    case SpecialStyle::EVENT_HEALTH_PANIC:
        WantOneMore(hero, HeroNeed::HEALTH_POTION, Emote::NEED_POTION_HEALTH);
        break;
    case SpecialStyle::EVENT_WEAPON_CHECK:
        isMage ? Shrug(hero) : WantNewWeapon(hero);
        break;
    case SpecialStyle::EVENT_MAGIC_CHECK:
        // Mages take this as their weapon check. For the others it means jewels, provided that the
        // super trader's power is active.
        if (isMage)
            WantNewWeapon(hero);
        else if (Game().buildingManager->HasSuperTraderPowerActive(Skills::SPECIAL_ADVANCED_MAGIC_BUILDING_SPECIAL))
            WantJewel(hero);
        else
            Shrug(hero);
        break;
    case SpecialStyle::EVENT_ARMOR_CURSE:
        if (!hero.isSuperVillain)
            hero.armorDestructionChance = 0.66f;
        hero.isSuperVillain ? Shrug(hero) : FeelLikeFighting(hero, Emote::NEED_CURSED);
        break;
    case SpecialStyle::EVENT_XP_BOOST:
        if (hero.isSuperVillain)
            return Shrug(hero); // without stopping
        hero.xpBoost = 1.0f;
        FeelLikeFighting(hero, Emote::NEED_ENLIGHTENED);
        break;
    case SpecialStyle::EVENT_HYPOCHONDER:
        // Every fourth hero reached only shrugs: before = 0, 1 and 2 fall ill, 3 doesn't. Super
        // villains never fall ill but count in before.
        hero.isSuperVillain || before % 4 == 3 ? Shrug(hero) : FeelIll(hero);
        break;
    default:
        // Other styles leave the hero alone, without the pause below, though ActOnHeroes still
        // counts the hero as reached.
        return;
    }
    hero.pauseMovement = Building::PAUSE_MOVEMENT_DURATION;
}

bool CanBeReached(const HeroData& hero, Vector2 center, float range)
{
    constexpr float ENTRY_STREET_TOP = 4.0f * TILE;
    // The test for unit comes first, as its position is read below. A hero on the way out can be
    // reached only with gold left.
    if (!hero.unit || hero.inBuilding || (hero.leaveCity && hero.gold <= 0))
        return false;
    const Vector2 place{ hero.unit->GetPositionX(), hero.unit->GetPositionY() };
    return place.y > ENTRY_STREET_TOP && std::hypot(place.x - center.x, place.y - center.y) < range;
}

int CountBought(const BuildingData& building, SpecialStyle style)
{
    // A special counts by the style of its first function, so a purchased one must have at least
    // one.
    return static_cast<int>(std::ranges::count_if(building.specials, [style](const Ref<Special>& special) {
        return special && special->purchased && special->specialFunctions.front()->style == style;
    }));
}
}

// ---- How far it reaches

float Building::GetSpecialOffsetX() const
{
    if (buildingData->bType == BuildingType::BOTANIST)
        return 0.0f;
    const float share = buildingData->positionX / CityMapManager::sizeX;
    // Near the left or right edge the centre moves one tile inwards, so less of the circle falls
    // outside the map: a share of 0.2 moves it right, 0.8 left, 0.5 not at all.
    return share < 0.3f ? TILE : share > 0.7f ? -TILE : 0.0f;
}

float Building::GetSpecialOffsetY() const
{
    const float row = buildingData->positionY;
    // The lower the building stands, the further up the centre moves: two tiles in row 7, one in
    // rows 8 to 15, none in row 16.
    return row > 15.0f ? 0.0f : row < 8.0f ? 2.0f * TILE : TILE;
}

float Building::GetSpecialActivationRange() const
{
    constexpr float BOTANIST_RANGE = 148.0f;
    constexpr int SUPER_TRADER_BONUS = 25;
    const BuildingType type = buildingData->bType;
    if (type == BuildingType::BOTANIST)
        return BOTANIST_RANGE;
    const BuildingManager& buildings = *Game().buildingManager;
    const bool isLarger = (type == BuildingType::WEAPON_SMITH &&
                           buildings.HasSuperTraderPowerActive(Skills::SPECIAL_LARGER_WEAPON_BUILDING_SPECIAL)) ||
                          (type == BuildingType::TRAINER &&
                           buildings.HasSuperTraderPowerActive(Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL));
    // Bonuses add up and don't multiply: 25 from the trader and a reward of 10 give 135 percent.
    // The botanist's range above takes no bonus.
    const int percent = 100 + (isLarger ? SUPER_TRADER_BONUS : 0) +
                        Game().achievementManager->GetAchievementReward(AchievementReward::BONUS_SPECIAL_RANGE);
    return BuildingSpecialActivate::DEFAULT_SPECIAL_ACTIVATION_RANGE * static_cast<float>(percent) / 100.0f;
}

// ---- Firing it

void Building::StartSpecialAction()
{
    // The pointer is cleared at the end, so a second call does nothing until there is a new
    // button.
    if (!buildingSpecialActivate)
        return;
    buildingData->specialFunctionCooldown = buildingData->specialFunctionMaxCooldown;
    buildingSpecialActivate->TriggerRemove(true);
    CancelLockAction();
    // Has to come before the style is reset, since ActOnHeroes passes it on to Affect.
    specialActionStyle == SpecialStyle::EVENT_CALL_PLANTS ? CallPlants() : ActOnHeroes();
    PlaySFX(SFX::BOOST_2);
    buildingSpecialActivate = nullptr;
    specialActionStyle = SpecialStyle::NONE;
}

void Building::CallPlants()
{
    // More plants and more time add up with each special bought; range and speed improve once.
    // Without any, 3 at once in 2 waves make 6 plants; with one of each, 5 in 3 waves make 15.
    const int atOnce = 3 + 2 * CountBought(*buildingData, SpecialStyle::BOTANIST_MORE_PLANTS);
    const int waves = 2 + CountBought(*buildingData, SpecialStyle::BOTANIST_MORE_TIME);
    const float range = CountBought(*buildingData, SpecialStyle::BOTANIST_MORE_ATTACK_RANGE) ? 300.0f : 200.0f;
    const float interval = CountBought(*buildingData, SpecialStyle::BOTANIST_MORE_ATTACK_SPEED) ? 0.5f : 0.75f;
    Game().heroManager->SpawnPlants(atOnce * waves, atOnce, range, interval);
}

void Building::ActOnHeroes()
{
    GameManager& game = Game();
    const Vector2 center{ buildingData->positionX * TILE + GetSpecialOffsetX(),
                          buildingData->positionY * TILE + GetSpecialOffsetY() };
    const float range = GetSpecialActivationRange();
    int reached = 0;
    // Goes over a copy of the list, so that the loop holds even if a new destination changes
    // heroList. Affect gets the number reached before this hero, as reached goes up after it is
    // passed.
    for (const Ref<HeroData>& hero : std::vector(game.heroManager->heroList))
        if (CanBeReached(*hero, center, range))
            Affect(*hero, specialActionStyle, reached++);

    game.achievementManager->AddValue(AchievementType::TOTAL_MANIPULATE_HEROES, reached);
    // Even an action that reaches nobody earns one unit of bonus time; three heroes earn four.
    game.questManager->AddBonusTime(reached + 1);
    HintManager& hints = *game.hintManager;
    hints.SolveHint(HintType::HINT_BUILDING_SPECIAL_ACTION);
    // The hint about the time bonus waits until the player can see it work: a hero was reached and
    // a quest timer is running.
    if (reached > 0 && hints.IsHintAvailable(HintType::HINT_BUILDING_SPECIAL_TIME_BONUS) &&
        game.questManager->IsAnyTimerRunning())
        hints.RequestHint(HintType::HINT_BUILDING_SPECIAL_TIME_BONUS);
}
