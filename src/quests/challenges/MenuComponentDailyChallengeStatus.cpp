/*
 * Shows league points that run after the real ones. AddComponents notes the old rank and points,
 * has the player data take in the outstanding points, and leaves the difference to Update, which
 * lets visualChallengePoints catch up and moves visualLeague along with it. Result text and bar
 * are worked out from the quest manager on each update, so a changed score appears without any
 * notice to this box.
 */
#include "quests/challenges/MenuComponentDailyChallengeStatus.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "quests/QuestManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ProgressBar.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float FONT_SIZE = 30.0f;

/// A first try that has only begun isn't told that it falls short.
int PointsOfToday()
{
    const QuestManager& quests = *Game().questManager;
    const int points = quests.GetDailyChallengePointsResult(*Game().playerData, quests.GetDailyChallengeScore());
    return quests.dailyChallengeBestScore > 0 ? points : std::max(points, 0);
}

Words ResultText()
{
    const QuestManager& quests = *Game().questManager;
    // The sign of today's points chooses the text: won, short of the mark, or neither, where the
    // score still needed is told if there is one.
    const int points = PointsOfToday(), needed = quests.GetScoreForImprovement(*Game().playerData);
    if (points > 0)
        return { "AWARD_DESC_QUEST_POSITIVE", { { "$NUMBER", points } } };
    if (points < 0)
    {
        // A try that is still running counts as a chance too, even if it was the last one.
        const bool mayImprove = quests.HasDailyTriesLeft() || quests.GetDailyQuestRunning();
        // Tells the gap, not the mark: 5000 needed and 4200 reached give 800.
        return { mayImprove ? "AWARD_DESC_QUEST_MORE_POINTS" : "AWARD_DESC_QUEST_NOT_ENOUGH_POINTS",
                 { { "$NUMBER", needed - quests.GetDailyChallengeScore() } } };
    }
    if (needed <= 0)
        return "AWARD_DESC_GENERAL";
    return GetText("AWARD_DESC_GENERAL") + Sign(" ") +
           Words("AWARD_DESC_QUEST_POINTS_REQUIRED", { { "$NUMBER", needed } }).text;
}
}

ComponentMultilineText& AddLeagueRow(MenuBaseComponent& box, League league)
{
    return box.AddParagraph(league.GetMedalTextDesc(), FONT_SIZE, INK)
        .SetPicture(league.GetMedalImageString(), 1.5f, 0.5f);
}

void MenuComponentDailyChallengeStatus::AddComponents()
{
    PlayerData& player = *Game().playerData;
    // Both must be copied before AddOutStandingChallengePoints; afterwards the old values would be
    // gone and there would be nothing to count.
    visualLeague = { player.challengeRank };
    visualChallengePoints = player.challengePoints;
    player.AddOutStandingChallengePoints();
    // The old value stays readable for a second before the count begins.
    updateDelay = player.challengePoints != visualChallengePoints ? 1.0f : 0.0f;

    AddButtons(1, 38).AddButton("AWARDS_OVERVIEW", GAME_EVENT_SHOW_DAILY_CHALLENGE_OVERVIEW);
    bar = &ProgressBarAt(AddSpace(ProgressBar::HEIGHT).sceneObject, {}, RowWidth());
    description = &AddLeagueRow(*this, visualLeague);
    resultText = ResultText().text;
    result = &AddParagraph(resultText, FONT_SIZE, INK);
    headline = &AddHeadline(Headline());
    UpdateBar();
}

void MenuComponentDailyChallengeStatus::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // The count, with its pause, stands still while the treasure is being collected.
    if (!Game().showTreasureCollect)
        CountPoints(seconds);
    UpdateChallengeResultText();
    UpdateBar();
}

void MenuComponentDailyChallengeStatus::CountPoints(float seconds)
{
    const int missing = Game().playerData->challengePoints - visualChallengePoints;
    updateDelay -= seconds;
    if (missing == 0 || updateDelay > 0.0f)
        return;
    // A seventeenth of the rest, and one more in the same direction so that it doesn't stall: 100
    // missing give 6, 1 gives 1, -100 give -6. The step is never larger than what is missing, so
    // it ends exactly on the target.
    visualChallengePoints += missing / 17 + (missing > 0 ? 1 : -1);

    // One league at most per call. In the last league there is no further border, and the points
    // just go on.
    if (!visualLeague.IsLast() && visualChallengePoints >= League{ visualLeague.rank + 1 }.GetFirstPoints())
    {
        ++visualLeague.rank;
        PlaySFX(SFX::TREASURE_BIG);
        UpdateMedal();
    }
    else if (visualLeague.rank > League::BRONZE && visualChallengePoints < visualLeague.GetFirstPoints())
    {
        --visualLeague.rank;
        UpdateMedal();
    }
}

std::string MenuComponentDailyChallengeStatus::Headline() const
{
    return GetText("AWARD") + Sign(": ") + visualLeague.GetMedalText();
}

void MenuComponentDailyChallengeStatus::UpdateMedal()
{
    headline->SetText(Headline());
    description->SetImage(visualLeague.GetMedalImageString());
    Rewrite(*description, visualLeague.GetMedalTextDesc());
}

void MenuComponentDailyChallengeStatus::UpdateChallengeResultText()
{
    // The exchange stores the new text and returns the old one for the comparison, so the box is
    // laid out anew just when the words differ.
    if (const std::string text = ResultText().text; text != std::exchange(resultText, text))
        Rewrite(*result, text);
}

void MenuComponentDailyChallengeStatus::Rewrite(ComponentMultilineText& paragraph, const std::string& text)
{
    paragraph.SetText(text);
    // The new text may take more or fewer lines, so the height is found first and the rows are
    // then placed again.
    UpdateHeight();
    UpdateBasePositions();
}

/// What is still to come is what the bar hasn't counted yet, or else what today has won so far.
void MenuComponentDailyChallengeStatus::UpdateBar()
{
    constexpr float SPAN = PlayerData::CHALLENGE_POINTS_PER_RANK;
    const int missing = Game().playerData->challengePoints - visualChallengePoints;
    const int toCome = missing != 0 ? missing : std::max(PointsOfToday(), 0);
    // Share of the way through the shown league. If the span were 100, 230 points in gold would
    // give 0.3, and 20 to come a preview up to 0.5.
    const float share = (visualChallengePoints - visualLeague.GetFirstPoints()) / SPAN;
    bar->SetShare(share);
    // A loss gets no preview; it is told in the text below with a minus.
    bar->SetPreview(toCome > 0 ? share + toCome / SPAN : 0.0f);

    std::string text = HUDManager::GetNumberText(visualChallengePoints);
    // The last league has no next border to name.
    if (!visualLeague.IsLast())
        text += " / " + HUDManager::GetNumberText(League{ visualLeague.rank + 1 }.GetFirstPoints());
    if (toCome != 0)
        text += (toCome > 0 ? " (+" : " (-") + HUDManager::GetNumberText(std::abs(toCome)) + ")";
    bar->SetText(text);
}

void MenuComponentDailyChallengeStatus::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_SHOW_DAILY_CHALLENGE_OVERVIEW)
        Game().CreateDailyChallengeOverviewMenu();
}
