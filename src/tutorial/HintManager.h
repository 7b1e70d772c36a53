#pragma once

#include "core/GameEventManager.h"
#include "engine/SavedFields.h"
#include "tutorial/HintType.h"

#include <vector>

class HintData;
class InventoryItemData;

/// Shows short tips in a box over the town: it will choose them itself or take them from others, one at a time.
class HintManager : public Object, public GameEventReceiver
{
public:
    static constexpr float HINT_SHOW_TIME = 20.0f;

    HintManager();
    ~HintManager() override;

    std::vector<Ref<HintData>> hints; // the only saved field

    Link<HintData> currentHintShowing;
    Link<SceneObject> currentHintShowingObject;
    float requestNextHintTimer = 0.0f;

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
    void QueueHint(HintType hint, float delay);
    /// The player has done what the hint suggests.
    void SolveHint(HintType hint);
    void RemoveHint();
    void SetTriggerMultipleSpecialHint();
    void ShowBossDefeatHint(const InventoryItemData& monster, int points);
    void ShowSuperVillainDefeatHint(const InventoryItemData& monster, int points);
    void ShowWorkerRequestFinished(int workerPoints, int trainingPoints);
    void ShowSeasonEndHint(int amount);
};
