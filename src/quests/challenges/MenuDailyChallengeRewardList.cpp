/*
 * Builds the ranking of the daily challenge as a scrolling list: a line per place with score and
 * prizes, column titles in the head, and the player's own results in the foot. Create makes the
 * lines empty and scrolls to the player's place; OnStep then fills those that are active. A rank
 * counts from 0 and is the index of the line, of dailyChallenges and of dailyChallengePrices
 * alike, so there must be prices for every place listed; 1 is added where a rank is shown.
 */
#include "quests/challenges/MenuDailyChallengeRewardList.h"

#include "core/GameManager.h"
#include "engine/Utf8.h"
#include "items/ItemCatalogue.h"
#include "quests/QuestManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Scrolling.h"

namespace
{
constexpr float GAP = ComponentScrollList::LINE_GAP, HEIGHT = ComponentScrollList::LINE_HEIGHT, MIDDLE = HEIGHT / 2;
constexpr float SCORE_X = HEIGHT + GAP, PRIZES_WIDTH = 510.0f;
constexpr Color PLATE = { 0.62f, 0.42f, 0.27f, 1.0f };

std::string Shortened(const std::string& name)
{
    constexpr int MOST_LETTERS = 26;
    std::string_view rest = name;
    // Counts characters, not bytes, so that a letter of several bytes isn't cut apart. What is
    // left in rest tells how many bytes to keep: 30 in the name and 2 in rest keep 28.
    for (int letter = 0; letter < MOST_LETTERS && !rest.empty(); ++letter)
        TakeCharacter(rest);
    return name.substr(0, name.size() - rest.size());
}

/// With what today has added to it.
std::string PersonalBest(const QuestManager& quests)
{
    const int before = quests.GetDailyChallengeTodaysPersonalBest(), today = quests.dailyChallengeBestScore;
    const std::string best = HUDManager::GetNumberText(std::max(before, today));
    // 400 before and 450 today give 450 with + 50 behind it. Without an earlier best there is
    // nothing to compare with, and the number stands alone.
    return before > 0 && before < today ? best + " ( + " + HUDManager::GetNumberText(today - before) + ")" : best;
}

/// Boss, chest and gold stand in columns, so that the eye sees where each gets better.
void PrizesAt(SceneObject* parent, const DailyChallengePrices& prizes)
{
    // Reckoned from the right: the gap, the coin, 6 units of air, and there the amount ends. It is
    // aligned to the right and may reach back to GOLD_X before it has to fit itself in.
    constexpr float COIN = 56.0f, GOLD_X = 256.0f, GOLD_END = PRIZES_WIDTH - GAP - COIN - 6.0f;
    // A boss that isn't in the catalogue or has no icon leaves its column empty; chest and gold
    // keep their places.
    if (const ItemRow* boss = FindItemRow(prizes.dailyChallengeBossKindReward); boss && boss->icon)
    {
        SceneObject* frame = SpriteAt(parent, { 0, 3 }, "GFX/HUD/shop_square_item_dungeon_128", 0.8f).sceneObject;
        // Boss and badge hang on the frame, so their positions count from the frame and not from
        // the line.
        SpriteAt(frame, { 64, 64 }, std::string("GFX/Items/") + boss->icon);
        LevelBadgeAt(frame, { 132, 128, -0.2f }, prizes.dailyChallengeBossLevelReward).sceneObject->SetScale(1.4f);
    }
    if (const int grade = prizes.dailyChallengeChestReward; grade > 0)
        SpriteAt(parent, { 184, 6 }, "GFX/Chests/icon_daily_chest_" + std::to_string(grade) + "_112");
    TextAt(parent, { GOLD_END, MIDDLE }, "+" + HUDManager::GetNumberText(prizes.dailyChallengeGoldReward), 34,
           { .pivot = TextPivot::RIGHT_MIDDLE, .room = GOLD_END - GOLD_X });
    SpriteAt(parent, { PRIZES_WIDTH - GAP - COIN / 2, MIDDLE }, "GFX/HUD/gold", COIN / 128.0f);
}

class ComponentDailyChallengeRewardList : public ComponentScrollList
{
public:
    void Create()
    {
        ComponentScrollList::Create();
        const QuestManager& quests = *Game().questManager;
        const int rank = quests.dailyChallengeCurrentRank, score = quests.dailyChallengeBestScore;
        const TextStyle wholeLine = { .pivot = TextPivot::LEFT_MIDDLE, .room = width };

        TextAt(head, { 0, HEIGHT - 22 }, "DAILY_CHALLENGE_WINS", 34,
               { .pivot = TextPivot::LEFT_MIDDLE, .room = width - 96 });
        TextAt(head, { MIDDLE, 24 }, "RANK", 32, { .room = HEIGHT + GAP });
        TextAt(head, { ScoreMiddle(), 24 }, "POINTS", 32, { .room = ScoreWidth() });
        TextAt(head, { width - PRIZES_WIDTH / 2, 24 }, "PRICES", 32, { .room = PRIZES_WIDTH - 192 });
        // One line for each place, but without content yet. This has to come before ScrollTo,
        // which needs the lines to be there.
        while (lines.size() < quests.dailyChallenges.size())
            AddLine();
        // Without a score today the list starts at the top, whatever the current rank says.
        ScrollTo(score > 0 ? rank : 0, 1);
        TextAt(foot, { 0, HEIGHT - 34 },
               { "YOUR_BEST_TRY_AND_RANK", { { "$NUMBER1", score }, { "$NUMBER2", rank + 1 } } }, 32, wholeLine);
        TextAt(foot, { 0, HEIGHT - 84 }, { "YOUR_PERSONAL_BEST", { { "$NUMBER", PersonalBest(quests) } } }, 32,
               wholeLine);
    }

    /// A line is filled when it first comes into the window.
    void OnStep(float seconds) override
    {
        ComponentScrollList::OnStep(seconds);
        for (int rank = 0; rank < std::ssize(lines); ++rank)
            if (lines[rank]->IsActive() && lines[rank]->Children().empty())
                FillLine(lines[rank], rank);
    }

private:
    // What the square of the rank, the prizes and the gaps leave over. Title, name and score all
    // use it and so stay in one column.
    float ScoreWidth() const { return width - PRIZES_WIDTH - SCORE_X - GAP; }
    float ScoreMiddle() const { return SCORE_X + ScoreWidth() / 2; }

    void FillLine(SceneObject* line, int rank) const
    {
        const QuestManager& quests = *Game().questManager;
        const DailyChallenge& place = quests.dailyChallenges[rank];
        const bool hasName = !place.dailyChallengeDisplayName.empty();
        if (rank == quests.dailyChallengeCurrentRank)
            Underlay(line, "HUD/default_blue_bar");
        SpriteAt(line, { 0, 0, 0 }, "GFX/HUD/shop_employee_skill_112", HEIGHT / 112.0f).color = PLATE;
        TextAt(line, { MIDDLE, MIDDLE }, std::to_string(rank + 1) + ".", 34, { .room = HEIGHT - GAP });
        if (hasName)
            TextAt(line, { ScoreMiddle(), MIDDLE + 24 }, Shortened(place.dailyChallengeDisplayName), 24,
                   { .room = ScoreWidth() });
        // Without a name above it, the score moves to the middle of the line.
        TextAt(line, { ScoreMiddle(), hasName ? MIDDLE - 20 : MIDDLE },
               HUDManager::GetNumberText(place.dailyChallengeScore), 34, { .room = ScoreWidth() });
        // An empty parent at the left edge of the prizes, so that PrizesAt can count from 0 in
        // every line.
        PrizesAt(EmptyAt(line, { width - PRIZES_WIDTH, 0, 0 }), quests.dailyChallengePrices[rank]);
    }
};

class MenuComponentDailyChallengeRewardList : public MenuBaseComponent
{
public:
    // The list is the box's single row, and Create must be called here to give it its lines.
    void AddComponents() override { AddRow<ComponentDailyChallengeRewardList>().Create(); }
};
}

void MenuDailyChallengeRewardList::InitComponents()
{
    AddBox<MenuComponentDailyChallengeRewardList>(MenuBaseComponent::MENU_HERO_LIST_BOX);
}
