#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// The worker request in the vault's menu: who is asked for, for how long and for what, and what the player can do
/// about it. The rows follow the request while the box is seen.
class MenuComponentWorkerRequest : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<ComponentBaseItemList> itemList; // the places

private:
    /// What the rows are made for.
    struct State
    {
        bool offered = false, started = false, finished = false;
        int64_t offeredAt = 0;
        int lastEmployeeID = -1;

        bool operator==(const State&) const = default;
    };
    static State CurrentState();

    void AddActions();
    void AddPlaces();
    void AddNote(const Words& words);

    State shown;
};
