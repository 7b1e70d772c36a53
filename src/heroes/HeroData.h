#pragma once

#include "engine/Geometry.h"
#include "engine/SavedFields.h"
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

    HeroRace heroRace = {};     // race
    HeroGender heroGender = {}; // gender
    HeroClass heroClass = {};   // class
    int uniqueID = 0;           // id, unique among heroes; the value of HeroManager.currentUniqueIDCount at creation
    int visualVariation = 0;    // portrait variation 0..3, 4 for a super villain
    std::string miniPortrait;   // sprite path of the small portrait
    std::string cardPortrait;   // sprite path of the card portrait
    Color cardBackgroundColor;  // background of the hero card
    int level = 0;              // hero level, 1..99
    float microLevel = 0.0f;    // super villain only: progress towards the next level, 0..1000
    float health = 0.0f;        // health and its maximum
    float maxHealth = 0.0f;
    float mana = 0.0f; // mana and its maximum (mages and elf archers)
    float maxMana = 0.0f;
    float stamina = 0.0f; // stamina and its maximum (warriors and dwarf archers)
    float maxStamina = 0.0f;
    int weaponLevel = 0; // level of the weapon carried (0 = none) and the level a new weapon should have
    int weaponLevelMax = 0;
    int armorLevel = 0; // the same for armour
    int armorLevelMax = 0;
    int healthPotions = 0; // health potions carried and the number the hero wants to carry
    int healthPotionsMax = 0;
    int manaPotions = 0; // the same for mana potions
    int manaPotionsMax = 0;
    int staminaPotions = 0; // the same for stamina potions
    int staminaPotionsMax = 0;
    float weaponDestructionChance = 0.0f; // chance that the carried weapon breaks in combat; set from a bought weapon
    // the same for armour; also set by a building special and by a cursing statue
    float armorDestructionChance = 0.0f;
    float xpBoost = 0.0f; // extra experience for the next fight, set by a building special and used up in combat
    // chance of getting thirsty after a fight, set from a bought weapon and read in combat
    float drinkNeedChance = 0.0f;
    int monsterBeaten = 0;     // monsters beaten in the current dungeon visit
    int treasuresLooted = 0;   // loot taken in the current dungeon visit
    bool doubleCombat = false; // the hero fights a second time in the current visit
    int gold = 0;              // gold carried
    int goldMax = 0;           // gold at creation
    float missingXP = 0.0f;    // experience still needed for the next hero level
    bool hasXpPotion = false;  // a level-up potion was bought, and its item level; used up in combat
    int xpPotionLevel = 0;
    std::array<float, 16> needs = {};        // need values, by HeroNeed
    std::array<int, 16> needCount = {};      // how many of each need are wanted; a need with count below 1 is inactive
    std::array<float, 16> needModifier = {}; // patience factor 0..1 of each need; grows back after a service
    std::array<int, 16> needFails = {};      // failed services per need
    std::vector<HeroNeed> needFailList;      // declared and saved, never filled
    float busyTimer = 0.0f;             // seconds the hero stays busy in a building; counts down in the per-frame step
    bool leaveAfterServiceDone = false; // the current service ends the building visit
    // countdown before such a hero leaves the building; counts down in the per-frame step
    float leaveAfterServiceDoneCountdown = 0.0f;
    float serviceCounter = 0.0f;         // services received in the current building visit
    InventoryItem lastServicedItem = {}; // item last sold to the hero in this visit, NONE between visits
    float endurance = 0.0f; // 0..100 (10000 at creation for a super villain); the hero leaves when it runs out
    // 0.5 at creation; a need value grows only while below it, and the offline simulation serves only needs at or
    // above it
    float motivationCut = 0.0f;
    bool leaveCity = false;                   // the hero is walking to the city exit
    int forceRandomPositionForBadService = 0; // walks to random street crossings still owed after a bad service
    int forceRandomPositionAfterService = 0;  // the same after a good service
    bool firstEmoteDone = false;              // the hero has shown its first emote
    Vector2 nextWayPoint;                     // the tile the hero walks to next
    Vector2 preDestinationPosition;           // an intermediate tile on the avenue, used when hasPreDestinationPosition
    Vector2 destinationPosition;              // the tile of the current destination
    bool hasPreDestinationPosition = false;   // walk to preDestinationPosition first
    int destinationBuildingUniqueID = -1;     // its uniqueID, -1 for none, written before saving
    int lastDestinationBuildingUniqueID = -1; // its uniqueID, -1 for none
    bool inBuilding = false;                  // the hero is inside a building (being served)
    float enterBuildingTimer = 0.0f;          // fade-in and fade-out time at a door, 0.5 s each when set
    float leaveBuildingTimer = 0.0f;
    bool requestLeaveCity = false;          // the hero has decided to leave
    float requestLeaveCityCountdown = 0.0f; // runs down from the decision;
    bool resultEmoteShown = false;          // the leaving verdict emote has been shown
    float emoteDuration = 0.0f;             // seconds left of the emote on show
    Emote queuedEmote = {};                 // emote waiting to be shown, NONE when none
    bool queuedEmotePosivite = false;       // the queued emote is a positive one
    bool isSuperVillain = false;            // the record is the super villain
    bool stolen = false;                    // the thief has robbed this hero
    bool seasonHead = false;                // the hero wears a collectable seasonal head
    float positionX = 0.0f;                 // map position of the hero's object, written before saving
    float positionY = 0.0f;
    int direction = 0;          // walking direction of the object, written before saving
    float pauseMovement = 0.0f; // seconds the object stands still

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<HeroUnit> unit;                        // the hero's object on the map, or none
    Link<BuildingData> destinationBuilding;     // building the hero walks to, or none
    Link<BuildingData> lastDestinationBuilding; // building of the previous visit
    bool isSuperHero = false;                   // the hero is a super hero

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

    std::string GetClassAsString() const;
    std::string GetRaceAsString() const;

private:
    void EndDungeonVisit(int fails);
    /// From city level 3 on a disappointed hero no longer wants these.
    void ForgetFromLevel3On(std::initializer_list<HeroNeed> unneeded);
};
