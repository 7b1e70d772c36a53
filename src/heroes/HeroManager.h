#pragma once

#include "engine/SavedFields.h"
#include "heroes/Direction.h"
#include "heroes/HeroData.h"
#include "heroes/NpcData.h"
#include "heroes/PlantData.h"
#include "heroes/SimulationEarnings.h"

#include <cstdint>
#include <functional>
#include <vector>

class HeroUnit;
class Plant;
class SceneObject;
class Seed;

enum class SuperVillainStatus : int
{
    NONE = 0,
    TIMER,
    READY,
    PICKS,
    CITY,
    COMBAT,
    DEFEATED,
    FAILED
};

/// What the city remembers of one kind of super villain: the level in which it comes next.
class SuperVillainData : public Object
{
public:
    HeroClass heroClass = {};
    HeroGender heroGender = {};
    HeroRace heroRace = {};
    int level = 0;

    void VisitFields(FieldVisitor& visit);
};

/// Owns everybody who walks in the city and everybody waiting to enter, and runs their lives: who comes, what they get
/// to need, where they go and when they leave.
class HeroManager : public Object
{
public:
    static constexpr float SIMULATION_SERVICE_TIME = 45.0f;
    static constexpr int PLANT_SPOTS = 9;

    HeroManager();
    ~HeroManager() override;

    // --- Saved, in this order ---

    int randomSeed = 0;                       // of the next hero selection board, 0 for none
    std::vector<Ref<HeroData>> heroList;      // in the city, in order of arrival
    std::vector<Ref<HeroData>> spawningQueue; // waiting to enter
    std::vector<Ref<NpcData>> npcList;        // cats and thieves
    std::vector<Ref<PlantData>> plantList;    // evil plants of the current wave
    std::vector<Ref<SuperVillainData>> superVillainList;
    int superVillainID = -1;
    bool hasSuperVillain = false;     // one is queued or in the city
    int64_t superVillainTimeTick = 0; // start of the cooldown
    int superVillainPickCounter = 0;  // picks pending on the selection board
    int superVillainCounter = 0;      // calls left in this cycle
    float superVillainCombatTimeLeft = 0.0f;
    SuperVillainStatus superVillainStatus = SuperVillainStatus::NONE;
    std::vector<int> superVillainIDQueue; // kinds for the next picks
    float spawnT = 0.0f;                  // seconds until the next queued hero enters
    int spawnRequests = 0;                // declared and saved, never changed
    int currentUniqueIDCount = 0;         // the next hero's id
    float freeSpawnTimer = 0.0f;          // seconds until a hero comes by itself into an empty town
    bool freeSpawnEnabled = false;
    float spawnForBossCheckDelay = 0.0f;
    int heroSeasonHeadAvailable = 0; // seasonal heads waiting to be handed out
    float heroSeasonHeadBlockCounter = 0.0f;
    int plantsRemaining = 0; // of the wave, still to sprout
    int plantsMax = 0;       // at once
    float plantsMaxLifeTime = 0.0f;
    float plantsAttackSpeed = 0.0f;
    float plantsAttackRange = 0.0f;
    std::vector<int> plantsSpawnCoords; // spots in use
    int plantLastSpawnCoord = 0;        // spot freed last
    int seedsCollected = 0;             // of the wave
    int flowersCollected = 0;

    void VisitFields(FieldVisitor& visit);

    // --- Not saved ---

    Link<HeroData> superVillain; // in the queue or in the city
    std::vector<Link<Seed>> seedList;
    int mapSizeX = 0, mapSizeY = 0, tileSize = 0;
    int currentCheckingUnitCounter = 0;
    bool bossMode = false; // the last check called a hero for a boss

    // --- Life, saving and loading: HeroSaving.cpp ---

    void Init();
    void PrepareSaveGame();
    void PostLoadGame();
    /// Nobody is in a building, until the buildings say who is.
    void PrepareForVerifyHeroes();
    void Dispose() {}

    // --- Coming and going: HeroManager.cpp ---

    void Update(float seconds);
    /// In the city or on their way: what counts against the player's limit.
    int CountHeroesAndComing() const;
    void AddToSpawningQueue(Ref<HeroData> hero);
    void SpawnHero(Ref<HeroData> hero);
    HeroUnit* CreateHero(float x, float y, HeroData* hero, Direction direction);
    /// Takes a hero out of the game and clears every place it can be in. The player's count of heroes is the caller's.
    void RemoveHero(HeroData* hero);
    void RemoveAllHeroes();
    void SetVisible(bool visible);
    void UpdateHeroMovementSpeed();
    void ModifyHeroNeedsInTutorial(HeroNeed need, float add);
    /// What the hero thinks of the city, once, as it leaves.
    void ShowFinalResultEmote(HeroData* hero);
    void RollForSeasonHead(HeroUnit* unit, int odds);
    void SetSeasonHead(HeroUnit* unit);

    // --- Lookups. Positions on the map are pixels. ---

    /// Only heroes in the city, not those in the queue.
    HeroData* FindHeroById(int id) const;
    /// The hero under a tap; with seasonHeadPrio those with a seasonal head come first.
    HeroData* FindHeroByPosition(float x, float y, bool seasonHeadPrio) const;
    NpcData* FindNpcByPosition(float x, float y) const;
    static float GetMapOffsetX() { return 0.0f; }
    static float GetMapOffsetY() { return 0.0f; }
    bool IsStreet(int x, int y) const;

    // --- Walking: HeroWalking.cpp ---

    void FindDestination(HeroData* hero);
    void FindDestination(NpcData* npc);
    void UpdateWaypoint(HeroData* hero);
    void UpdateWaypoint(NpcData* npc);
    void UpdateWaypoint(HeroData* hero, NpcData* npc);
    void DestinationReached(HeroData* hero);
    void DestinationReached(NpcData* npc);
    void CheckLeaveVillageCondition(HeroData* hero);

    // --- What a hero shows for a need: HeroEmotes.cpp ---

    static Emote GetPotionShopEmote(const HeroData* hero);
    static Emote GetArmorEmote(const HeroData* hero);
    static Emote GetTavernEmote(const HeroData* hero);
    static Emote GetMagicEmote(const HeroData* hero);
    static Emote GetWeaponEmote(const HeroData* hero);
    static Emote GetTrainingEmote(const HeroData* hero);
    static Emote GetTempleEmote(const HeroData* hero);
    static Emote GetArmorEffectEmote(const HeroData* hero);
    static Emote GetWeaponEffectEmote(const HeroData* hero);
    static Emote GetTempleEffectEmote(const HeroData* hero);

    // --- Cats and the thief: CityVisitors.cpp ---

    /// At a tile; a cat beyond the ninth isn't let in.
    void SpawnNpc(Ref<NpcData> npc, float x, float y);
    /// Out of the door of a building.
    void SpawnNpc(NPCStyle style, const BuildingData& home);
    HeroUnit* CreateNpc(float x, float y, NpcData* npc, Direction direction);
    void RemoveNpc(NpcData* npc);
    void RemoveNpcs(NPCStyle style);
    /// Every cat was petted within the last four seconds.
    bool HasCatProgression() const;
    void ResetCatProgression();
    void ResetCatColors();
    void UpdateCatColor(NpcData* npc);

    // --- Evil plants: EvilPlants.cpp ---

    void SpawnPlants(int total, int atOnce, float attackRange, float attackSpeed);
    /// The middle of one of the nine spots, in pixels of the map.
    static Vector2 GetPlantPlace(int spot);
    Plant* CreatePlant(float x, float y, PlantData* plant);
    /// The one way out of the game for a plant.
    void RemovePlant(PlantData* plant);
    void SpawnPlantProjectile(PlantData* plant, HeroData* target, Direction direction);

    // --- Super villains: SuperVillains.cpp ---

    int GetSuperVillainCooldownLeft() const; // seconds
    void SetSuperVillainReadyStatus();
    void SetSuperVillainPickStatus();
    void RefreshSuperVillainPicks();
    void StartSuperVillainCombat();
    void FinishSuperVillainCombat(bool victory);
    int GetSuperVillainLevel(const HeroData* hero);
    void IncreaseSuperVillainLevel(const HeroData* hero);

    // --- While the player is away: OfflineHeroes.cpp ---

    SimulationEarnings StartOfflineSimulation(float seconds);

private:
    void MendAfterReading();
    using QuestTime = const std::function<void(float)>&;
    bool SimulateHero(HeroData* hero, float seconds, SimulationEarnings& earnings, QuestTime spend);
    void HarvestPlants(float seconds, int visitors);
    void LetQueuedHeroIn(float seconds);
    void CallHeroForBoss(float seconds);
    void FillEmptyTown(float seconds);
    void UpdateHero(HeroData* hero, float seconds);
    void SlowDownBehind(HeroData* hero, HeroData* sampled);
    void LeaveCity(HeroData* hero);
    void UpdateSuperVillain(float seconds);
    void OnSuperVillainGone();
    void WelcomeCat(NpcData* cat);
    void UpdateCatColors();
    void UpdateThieves(HeroData* sampled);
    void StealJewel(HeroData* hero, int effect);
    void UpdatePlants(float seconds);
    void ListPlantSpots();
    void PlacePlant(float delay);
    void UpdateSeeds(float seconds);
    SuperVillainData* FindSuperVillainKind(const HeroData* hero) const;
};
