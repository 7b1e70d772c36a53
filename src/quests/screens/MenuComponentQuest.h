#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class ComponentQuest;
class QuestData;

/// The box of one quest or challenge: its title, its card and the buttons for what can be done with it now. It follows
/// the quest by itself, and leaves its menu when the quest is finished.
class MenuComponentQuest : public MenuBaseComponent, public GameEventReceiver
{
public:
    MenuComponentQuest();
    ~MenuComponentQuest() override;

    Ref<QuestData> questData;

    void AddComponents() override;
    void Update(float seconds) override;
    void UpdateHeight() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    /// What the buttons below the card are for.
    enum class Status
    {
        NONE,
        START,
        NEW_TRY,
        WAIT_FOR_PRIZES,
        COLLECT_PRIZES,
        COLLECT,
    };

    Status GetStatus() const;
    void CheckForComponentUpdate();
    void AddStatusButtons();
    void RemoveStatusButtons();
    void Refresh();

    void AskToStart();
    bool MayStart() const { return GetStatus() == Status::START || GetStatus() == Status::NEW_TRY; }
    void StartQuest();
    void ChangeDifficulty();
    void PrepareRemove();

    Link<ComponentQuest> card;
    Link<ComponentFullButton> buttons;
    Status status = Status::NONE;
};

/// Position 0 is the top of the menu.
MenuComponentQuest& InsertQuestBox(BaseMenu& menu, int position, QuestData& quest);
