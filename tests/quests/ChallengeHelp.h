#pragma once

#include "engine/Text.h"
#include "quests/QuestHelp.h"
#include "ui/hud/BottomBarManager.h"

#include <gtest/gtest.h>

inline void OpenSocialTab(Driver& game)
{
    game.Tap({ 980, 96 });
    game.Seconds(1);
    ASSERT_TRUE(Game().showMenuSocial);
}

/// Turns the wheel until that very text stands clear of HUD and bottom bar, and says where.
inline Vector2 ScrollToText(Driver& game, const std::string& text)
{
    for (int turn = 0; turn < 40; ++turn)
    {
        const TextRenderer* found = game.FindText(text);
        if (found && found->GetText() == text && found->GetBounds().center.y > 250)
            return { found->GetBounds().center.x, found->GetBounds().center.y };
        game.Wheel({ 540, 960 }, -1);
        game.Steps(60);
    }
    ADD_FAILURE() << "No \"" << text << "\" in the tab";
    return {};
}

/// As an impatient player does.
inline void TapThrice(Driver& game, const std::string& text)
{
    const Vector2 place = ScrollToText(game, text);
    for (int tap = 0; tap < 3 && Game().showMenuSocial; ++tap)
        game.Tap(place);
}

/// The running try of that challenge gains so much.
inline void Score(QuestData& quest, int points)
{
    quest.GetTask(0)->AddProgress(points);
    quest.UpdateSolved(*quest.GetTask(0));
}

inline void RunOutOfTime(Driver& game, QuestData& quest)
{
    quest.timeLeft = 0.0f;
    game.Steps(1);
}

/// The slots hold only the daily challenge of that kind, for a player with so many league points.
inline QuestData& NewDaily(Driver& game, int kind, int leaguePoints = 0)
{
    while (GameManager::Day() % QuestManager::MAX_DAILY_CHALLENGES != kind)
        game.engine->clock.Advance(86400.0);
    Game().playerData->SetChallengePoints(leaguePoints);
    Quests().slots.clear();
    Quests().CreateDailyChallenge();
    return *Quests().GetDailyQuest();
}
