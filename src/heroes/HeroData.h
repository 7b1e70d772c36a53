#pragma once

#include "engine/Geometry.h"
#include "engine/SavedFields.h"
#include "heroes/Direction.h"
#include "heroes/Emote.h"
#include "heroes/HeroTypes.h"
#include "items/InventoryItem.h"

#include <array>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <vector>

class BuildingData;
class HeroUnit;
class InventoryItemData;
class Random;

/// One visitor of the city: who it is, what it needs and carries, and where it is going.
class HeroData : public Object
{
public:
    HeroData();
    ~HeroData() override;

    // --- Saved, in this order ---

    HeroRace heroRace = {};
    HeroGender heroGender = {};
    HeroClass heroClass = {};
    int uniqueID = 0;
    int visualVariation = 0; // 0..3, 4 for a super villain
    std::string miniPortrait, cardPortrait;
    Color cardBackgroundColor;
    int level = 0;           // 1..99
    float microLevel = 0.0f; // of a super villain: progress towards the next level, up to 1000
    float health = 0.0f, maxHealth = 0.0f;
    float mana = 0.0f, maxMana = 0.0f;       // mages and elf archers
    float stamina = 0.0f, maxStamina = 0.0f; // warriors and dwarf archers
    int weaponLevel = 0, weaponLevelMax = 0; // 0 without one; the level that a new one should have
    int armorLevel = 0, armorLevelMax = 0;
    int healthPotions = 0, healthPotionsMax = 0; // carried, and wanted in all
    int manaPotions = 0, manaPotionsMax = 0;
    int staminaPotions = 0, staminaPotionsMax = 0;
    float weaponDestructionChance = 0.0f;       // in a fight, as bought
    float armorDestructionChance = 0.0f;        // also raised by a special of a building and by a cursing statue
    float xpBoost = 0.0f;                       // for the next fight
    float drinkNeedChance = 0.0f;               // of getting thirsty by a fight; fine potions bring it
    int monsterBeaten = 0, treasuresLooted = 0; // in this visit to a dungeon
    bool doubleCombat = false;                  // fights a second time in this visit
    int gold = 0;
    int goldMax = 0;          // at creation
    float missingXP = 0.0f;   // to the next level
    bool hasXpPotion = false; // for the next fight
    int xpPotionLevel = 0;

    // By HeroNeed.
    std::array<float, 16> needs = {};        // how pressing
    std::array<int, 16> needCount = {};      // how many are wanted; below 1 the need is inactive
    std::array<float, 16> needModifier = {}; // patience, 0..1; grows back after a service
    std::array<int, 16> needFails = {};      // services that failed
    std::vector<HeroNeed> needFailList;      // saved, but never filled

    float busyTimer = 0.0f;             // seconds that a building still needs for the hero
    bool leaveAfterServiceDone = false; // the current service ends the visit
    float leaveAfterServiceDoneCountdown = 0.0f;
    float serviceCounter = 0.0f;         // services in this visit
    InventoryItem lastServicedItem = {}; // in this visit
    float endurance = 0.0f;              // 0..100; without any the hero leaves
    float motivationCut = 0.0f;          // a need grows only up to here, and is served while away only from here on
    bool leaveCity = false;              // on the way out
    int forceRandomPositionForBadService = 0; // walks to some crossing that are still owed
    int forceRandomPositionAfterService = 0;
    bool firstEmoteDone = false; // the first one stays longer

    // In tiles.
    Vector2 nextWayPoint;
    Vector2 preDestinationPosition; // on the avenue, where the long rows are entered
    Vector2 destinationPosition;
    bool hasPreDestinationPosition = false;

    int destinationBuildingUniqueID = -1; // -1 for none; written before saving
    int lastDestinationBuildingUniqueID = -1;
    bool inBuilding = false;
    float enterBuildingTimer = 0.0f, leaveBuildingTimer = 0.0f; // fading at the door
    bool requestLeaveCity = false;                              // has decided to leave
    float requestLeaveCityCountdown = 0.0f;                     // from the decision on, far below 0
    bool resultEmoteShown = false;
    float emoteDuration = 0.0f; // seconds left of the thought bubble on show
    Emote queuedEmote = {};     // waits to be shown
    bool queuedEmotePosivite = false;
    bool isSuperVillain = false;
    bool stolen = false;                      // robbed by the thief, which happens once
    bool seasonHead = false;                  // wears a seasonal head that can be collected
    float positionX = 0.0f, positionY = 0.0f; // of the figure on the map in pixels, written before saving
    Direction direction = SOUTH;
    float pauseMovement = 0.0f; // seconds the figure stands still

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<HeroUnit> unit;
    Link<BuildingData> destinationBuilding;
    Link<BuildingData> lastDestinationBuilding; // of the previous visit
    bool isSuperHero = false;

    static constexpr float LEAVE_AFTER_SERVICE_DONE_MAX_COUNTDOWN = 0.1f;
    static constexpr int HIGHEST_ID = 1'000'000'000;

    void Init();
    /// Puts right whatever a damaged or edited file may hold.
    void MendAfterReading();

    // --- Needs: HeroNeeds.cpp ---

    /// How pressing a need is now, with patience taken into account; 0 for one that is inactive or that nobody serves.
    float GetNeed(HeroNeed need) const { return GetNeed(static_cast<int>(need)); }
    float GetNeed(int need) const;
    float GetUnmodifiedNeed(HeroNeed need) const { return GetUnmodifiedNeed(static_cast<int>(need)); }
    float GetUnmodifiedNeed(int need) const;
    /// HEALTH_POTION for a hero who needs nothing.
    HeroNeed GetHighestNeed() const;
    std::array<HeroNeed, 16> GetHightestNeedsList() const;

    void RemoveNeed(HeroNeed need) { RemoveNeed(static_cast<int>(need)); }
    void RemoveNeed(int need);
    void RemoveAllNeeds();
    /// Drops what the hero can't pay any more.
    void UpdateNeedsByGoldCheck();
    /// Drops what has failed too often.
    void UpdateNeedsByFailCheck();
    void UpdateWeaponNeed();
    void UpdateArmorNeed();
    /// How badly the hero wants a weapon or an armour, if it wants one.
    void UpdateEquipmentNeed(HeroNeed need, Random& random);

    /// A hero gives up on a need after so many failures at that city level.
    static int GetFailLimit(int cityLevel) { return cityLevel < 4 ? 4 : 2; }

    // --- What a visit to a dungeon leaves behind ---

    void UpdateHappynessAfterVictoryAndLoot(const InventoryItemData* monster);
    void UpdateHappynessAfterNoCombatButLoot(const InventoryItemData* loot);
    void UpdateHappynessAfterFleeingInCombat(const InventoryItemData* monster);
    void UpdateHappynessAfterVictoryAndMissingLoot();
    void UpdateHappynessAfterNoCombatNoLoot();
    void UpdateEffectsAfterPlantDefeat(const InventoryItemData* monster, BuildingData* dungeon);

    // --- Where it is and what it shows ---

    void SetNextWaypoint(float x, float y) { nextWayPoint = { x, y }; }
    void SetDestinationPosition(float x, float y) { destinationPosition = { x, y }; }
    void SetInBuilding(bool inside);
    /// A super villain grows with what it buys.
    void AddMicroLevel(float amount);
    /// Queues a thought bubble if none is queued or shown and the tutorial has come so far.
    void RequestEmote(Emote emote, bool positive);
    void RequestEmote(Emote emote, bool positive, bool fullBuildingAsReason);

    /// The thought bubble on show makes room for the next.
    void EndEmote();

    std::string GetClassAsString() const;
    std::string GetRaceAsString() const;

private:
    void EndDungeonVisit(int fails);
    /// From city level 3 on a disappointed hero no longer wants these.
    void ForgetFromLevel3On(std::initializer_list<HeroNeed> unneeded);
};
