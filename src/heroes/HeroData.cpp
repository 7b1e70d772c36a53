/*
 * Keeps one hero's state within bounds and decides which thought bubbles it may ask for.
 * MendAfterReading forces saved fields into fixed ranges and rebuilds race and portraits from
 * gender, class and variation. RequestEmote fills a queue of one, which stays shut while it is
 * taken, while emoteDuration is above 0 or while the tutorial has not come far enough;
 * SetInBuilding and EndEmote zero that countdown. The names at the end come from key tables
 * indexed by enum value.
 */
#include "heroes/HeroData.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroFactory.h"
#include "heroes/map/HeroUnit.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

namespace
{
/// The first heroes don't complain about what the player can't offer yet.
bool MayComplainAbout(Emote emote, const TutorialManager& tutorial)
{
    if (emote == Emote::NEED_FIGHT || emote == Emote::NEED_LOOT)
        return tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_GOBLIN_FARM);
    return tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_EXPAND_TAVERN);
}
}

HeroData::HeroData() = default;
HeroData::~HeroData() = default;

void HeroData::Init()
{
    needs = {};
    needCount = {};
    needModifier = {};
    needFails = {};
    busyTimer = 0.0f;
    nextWayPoint = preDestinationPosition = destinationPosition = {};
}

void HeroData::MendAfterReading()
{
    constexpr int MOST_OF_ANYTHING = 999, MOST_GOLD = 9'999'999;
    // Waits may lie far below 0, because a countdown can run on after its end, but at most 5
    // seconds above it, so a damaged file can't hold a hero up for long.
    constexpr float A_DAY = 86400.0f, LONGEST_WAIT = 5.0f, FARTHEST = 4500.0f;
    // std::clamp takes one type for all three, so float fields need float bounds.
    const auto mend = [](auto& value, auto lowest, auto highest) { value = std::clamp(value, lowest, highest); };

    mend(heroGender, HeroGender::MALE, HeroGender::FEMALE);
    mend(heroClass, HeroClass::WARRIOR, HeroClass::MAGE);
    // Needs gender and class already mended, because FindKind searches for a matching pair without
    // an end check. The saved race is replaced.
    heroRace = HeroFactory::GetRace(heroGender, heroClass);
    mend(uniqueID, 0, HIGHEST_ID);
    mend(visualVariation, 0, 4);
    // After the variation, whose number goes into the picture names.
    HeroFactory::SetPortraits(*this);
    mend(level, 1, 99);
    mend(microLevel, 0.0f, 1000.0f);
    mend(gold, 0, MOST_GOLD);
    mend(goldMax, 0, MOST_GOLD);
    mend(direction, SOUTH, WEST);
    for (int* number :
         { &weaponLevel, &weaponLevelMax, &armorLevel, &armorLevelMax, &healthPotions, &healthPotionsMax, &manaPotions,
           &manaPotionsMax, &staminaPotions, &staminaPotionsMax, &monsterBeaten, &treasuresLooted, &xpPotionLevel,
           &forceRandomPositionForBadService, &forceRandomPositionAfterService })
        mend(*number, 0, MOST_OF_ANYTHING);
    for (int need = 0; need < static_cast<int>(needs.size()); ++need)
    {
        mend(needs[need], 0.0f, 1.0f);
        mend(needModifier[need], 0.0f, 1.0f);
        mend(needCount[need], -MOST_OF_ANYTHING, MOST_OF_ANYTHING);
        mend(needFails[need], 0, MOST_OF_ANYTHING);
    }
    for (float* wait : { &busyTimer, &leaveAfterServiceDoneCountdown, &enterBuildingTimer, &leaveBuildingTimer,
                         &pauseMovement, &requestLeaveCityCountdown })
        mend(*wait, -A_DAY, LONGEST_WAIT);
    mend(emoteDuration, -A_DAY, A_DAY);
    for (float* place : { &positionX, &positionY, &preDestinationPosition.x, &preDestinationPosition.y,
                          &destinationPosition.x, &destinationPosition.y })
        mend(*place, -FARTHEST, FARTHEST);
    constexpr float FARTHEST_TILE = 40.0f;
    for (float* tile : { &nextWayPoint.x, &nextWayPoint.y })
        mend(*tile, -FARTHEST_TILE, FARTHEST_TILE);
}

void HeroData::SetInBuilding(bool inside)
{
    inBuilding = inside;
    if (inside)
    {
        enterBuildingTimer = HeroUnit::ENTER_BUILDING_TIME;
        emoteDuration = 0.0f;
        return;
    }
    leaveBuildingTimer = HeroUnit::ENTER_BUILDING_TIME;
    // Both describe one visit, so they start afresh when the hero steps out.
    serviceCounter = 0.0f;
    lastServicedItem = InventoryItem::NONE;
}

void HeroData::AddMicroLevel(float amount)
{
    constexpr float PER_LEVEL = 1000.0f;
    if (!isSuperVillain)
        return;
    microLevel += amount;
    // From 900, an amount of 2300 makes 3200: three levels up and 200 left. At level 99 the
    // progress is still used up.
    while (microLevel >= PER_LEVEL)
    {
        microLevel -= PER_LEVEL;
        level = std::min(level + 1, 99);
    }
}

void HeroData::RequestEmote(Emote emote, bool positive, bool fullBuildingAsReason)
{
    // Below city level 3 a complaint about a full building is dropped; other requests go on to the
    // usual checks.
    if (!positive && fullBuildingAsReason && Game().playerData->cityLevel < 3)
        return;
    RequestEmote(emote, positive);
}

void HeroData::RequestEmote(Emote emote, bool positive)
{
    // The first request wins; a later one is dropped, not queued behind it.
    if (queuedEmote != Emote::NONE || emoteDuration > 0.0f)
        return;
    const TutorialManager& tutorial = *Game().tutorialManager;
    if (!tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
        return;
    if (!positive && !MayComplainAbout(emote, tutorial))
        return;
    // This one waits for its own tutorial step even when it is positive.
    if (emote == Emote::NEED_HAPPY_SERVICE && !tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_REFILL_SLOTS))
        return;
    queuedEmote = emote;
    queuedEmotePosivite = positive;
}

void HeroData::EndEmote()
{
    emoteDuration = 0.0f;
    if (unit)
        unit->RemoveEmote();
}

std::string HeroData::GetClassAsString() const
{
    constexpr const char* KEYS[3][2] = {
        { "WARRIOR_MALE", "WARRIOR_FEMALE" },
        { "ARCHER_MALE", "ARCHER_FEMALE" },
        { "MAGE_MALE", "MAGE_FEMALE" },
    };
    // Rows follow HeroClass and columns HeroGender, so a new value in either enum needs its key at
    // the same place.
    return GetText(KEYS[static_cast<int>(heroClass)][static_cast<int>(heroGender)]);
}

std::string HeroData::GetRaceAsString() const
{
    constexpr const char* KEYS[] = { "HUMAN", "ELF", "DWARF" };
    return GetText(KEYS[static_cast<int>(heroRace)]);
}
