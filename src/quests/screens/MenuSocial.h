#pragma once

#include "ui/toolkit/BaseMenu.h"

class MenuComponentQuest;
class QuestData;

/// The social tab: the city's level, the super villain, both challenges and the player's league, each from the level
/// on that brings it.
class MenuSocial : public ScrollableMenu, public GameEventReceiver
{
public:
    static constexpr bool SHOW_SUPER_TRADER_SPOILER = false;

    void InitComponents() override;
    void Update(float seconds) override;
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

    /// Tells of a challenge that the city is too small for.
    struct Spoiler;

private:
    int End() const { return static_cast<int>(componentList.size()); }
    void AddChallenge(QuestData* quest, int position);
    void AddSpoiler(const Spoiler& spoiler, int position);
    void AddSuperTraderSpoilerIfDue(int position);
    void AddSuperVillainIfDue();

    Link<MenuComponentQuest> dailyQuestBox, superTraderQuestBox;
    Link<MenuBaseComponent> spoilerBox, superVillainBox;
    int spoilerEndLevel = 0;
};
