#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "tutorial/HintType.h"

#include <string>
#include <vector>

class HintData;
class HintPrefab;
class InventoryItemData;
enum class BuildingType : int;
enum Tab : int;

/// Shows short tips in a box over the town: it chooses them itself or takes them from others, one at a time.
class HintManager : public Object, public GameEventReceiver
{
public:
    static constexpr float HINT_SHOW_TIME = 20.0f;

    HintManager();
    ~HintManager() override;

    // --- Saved, in this order ---

    std::vector<Ref<HintData>> hints;
    std::vector<Tab> tabsWithNews;           // something came since the player was there
    std::vector<BuildingType> buildingsSeen; // the player knows what is new there

    // --- Not saved ---

    Link<HintData> currentHintShowing;
    Link<HintPrefab> currentHintShowingObject;
    float requestNextHintTimer = 0.0f; // runs while no box is up
    Link<HintData> queuedHint;
    float queuedHintDelay = 0.0f;

    void VisitFields(FieldVisitor& visit);

    void InitHintManager();
    void PrepareSaveGame() {}
    void PostLoadGame();
    void Dispose();
    void Update(float seconds);
    void OnEventReceived(const GameEvent& event) override;

    bool IsHintAvailable(HintType hint) const;
    /// Shows it now, if no other is up and it may be shown again.
    void RequestHint(HintType hint);
    /// Shows it after that time over the town, however often it was shown. Only one waits: the last.
    void QueueHint(HintType hint, float delay);
    /// The player has done what the hint suggests.
    void SolveHint(HintType hint);
    void SolveHintToBuild(BuildingType built);
    void RemoveHint();
    void SetTriggerMultipleSpecialHint() { triggerMultipleSpecialHint = true; }
    void ShowBossDefeatHint(const InventoryItemData& monster, int points);
    void ShowSuperVillainDefeatHint(const InventoryItemData& monster, int points);
    void ShowWorkerRequestFinished(int workerPoints, int trainingPoints);
    void ShowSeasonEndHint(int amount);

private:
    HintData* Find(HintType type) const;
    void Scan();
    void ShowHint(HintData& hint);

    // --- The hints and their limits: HintTable.cpp ---

    /// Adds the hints that are missing; the others keep their counters.
    void FillHintList();

    // --- When a hint fits, and what it says: HintRules.cpp ---

    bool Fits(HintType type) const;
    std::string ComposeText(const HintData& hint) const;

    bool triggerMultipleSpecialHint = false;
    int lastBossLevel = 0, lastBossHeroesDefeated = 0, lastBossAP = 0;
    int lastSeasonCurrency = 0;
    int lastSuperVillainAP = 0, lastSuperVillainLevel = 0;
    int lastWorkerRequestWP = 0, lastWorkerRequestIP = 0;
};
