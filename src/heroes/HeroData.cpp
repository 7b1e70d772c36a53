#include "heroes/HeroData.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/PlayerData.h"
#include "heroes/HeroUnit.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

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
    heroRace = std::clamp(heroRace, HeroRace::HUMAN, HeroRace::DWARF);
    heroGender = std::clamp(heroGender, HeroGender::MALE, HeroGender::FEMALE);
    heroClass = std::clamp(heroClass, HeroClass::WARRIOR, HeroClass::MAGE);
    visualVariation = std::clamp(visualVariation, 0, 4);
    level = std::clamp(level, 1, 99);
    gold = std::max(gold, 0);
    direction = std::clamp(direction, 0, 3);
    for (int& count : needCount)
        count = std::clamp(count, -99, 999);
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
    serviceCounter = 0.0f;
    lastServicedItem = InventoryItem::NONE;
}

void HeroData::AddMicroLevel(float amount)
{
    constexpr float perLevel = 1000.0f;
    if (!isSuperVillain)
        return;
    microLevel += amount;
    while (microLevel >= perLevel)
    {
        microLevel -= perLevel;
        level = std::min(level + 1, 99);
    }
}

void HeroData::RequestEmote(Emote emote, bool positive, bool fullBuildingAsReason)
{
    if (!positive && fullBuildingAsReason && Game().playerData->cityLevel < 3)
        return;
    RequestEmote(emote, positive);
}

/// The first heroes don't complain about what the player can't offer yet.
static bool MayComplainAbout(Emote emote, const TutorialManager& tutorial)
{
    if (emote == Emote::NEED_FIGHT || emote == Emote::NEED_LOOT)
        return tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_GOBLIN_FARM);
    return tutorial.HasTutorialSolved(TutorialEvent::TUTORIAL_EXPAND_TAVERN);
}

void HeroData::RequestEmote(Emote emote, bool positive)
{
    if (queuedEmote != Emote::NONE || emoteDuration > 0.0f)
        return;
    if (const TutorialManager* tutorial = Game().tutorialManager)
    {
        if (!tutorial->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP))
            return;
        if (!positive && !MayComplainAbout(emote, *tutorial))
            return;
        if (emote == Emote::NEED_HAPPY_SERVICE && !tutorial->HasTutorialSolved(TutorialEvent::TUTORIAL_REFILL_SLOTS))
            return;
    }
    queuedEmote = emote;
    queuedEmotePosivite = positive;
}

std::string HeroData::GetClassAsString() const
{
    constexpr const char* keys[3][2] = {
        { "WARRIOR_MALE", "WARRIOR_FEMALE" },
        { "ARCHER_MALE", "ARCHER_FEMALE" },
        { "MAGE_MALE", "MAGE_FEMALE" },
    };
    return GetText(keys[static_cast<int>(heroClass)][static_cast<int>(heroGender)]);
}

std::string HeroData::GetRaceAsString() const
{
    constexpr const char* keys[] = { "HUMAN", "ELF", "DWARF" };
    return GetText(keys[static_cast<int>(heroRace)]);
}
