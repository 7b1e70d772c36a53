#pragma once

#include "quests/challenges/League.h"
#include "ui/toolkit/MenuBaseComponent.h"

class ProgressBar;

/// The player's league: its medal, a bar of league points, and what today's result adds to them. Points that were won
/// become the player's when this box is built, and the bar counts up to them.
class MenuComponentDailyChallengeStatus : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void CountPoints(float seconds);
    std::string Headline() const;
    void UpdateMedal();
    void UpdateChallengeResultText();
    void Rewrite(ComponentMultilineText& paragraph, const std::string& text);
    void UpdateBar();

    Link<ComponentText> headline;
    Link<ComponentMultilineText> result, description;
    Link<ProgressBar> bar;
    std::string resultText;
    League visualLeague;
    int visualChallengePoints = 0;
    float updateDelay = 0.0f;
};

/// The league's medal, and beside it what the league brings.
ComponentMultilineText& AddLeagueRow(MenuBaseComponent& box, League league);
