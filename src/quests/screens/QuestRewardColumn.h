#pragma once

#include "core/player/Currency.h"
#include "engine/Text.h"
#include "quests/QuestManager.h"

#include <vector>

class SpriteRenderer;
class ToggleSpritePrefab;

/// What a quest pays, from the bottom up: the dots of the difficulty or the place on the ladder, XP, gold, a boss, the
/// chest, and points over it. Its origin is the middle of its lower edge.
class QuestRewardColumn : public Component
{
public:
    static constexpr float WIDTH = 256.0f;

    QuestRewardColumn();
    ~QuestRewardColumn() override;

    void Create(QuestData& quest);
    /// Another difficulty swaps chest and points; another place of the daily challenge brings other prizes.
    void UpdateRewards();
    /// The points fly off and the chest fades. False when there are no points.
    bool ShowPayout();
    /// Opens a bubble about what lies at that place of the screen, if anything does.
    bool Explain(float x, float y) const;
    float GetHeight() const { return height; }
    void OnStep(float seconds) override;

private:
    using Points = std::array<int, 3>; // honor, season currency, worker points

    void Build();
    void AddDifficultyDots();
    void AddGold(int gold);
    void AddBoss();
    void AddChest();
    void AddSuperTraderAward();
    void ShowChest(int kind);
    void ShowPoints(Points points);
    bool IsDaily() const;
    int GetChestKind(int difficulty) const;
    Points GetPoints() const;
    std::string DescribeChest() const;

    Ref<QuestData> questData;
    DailyChallengePrices prizes;
    int visualRank = -1;
    float height = 0.0f, bossY = 0.0f, chestY = 0.0f;

    Link<SceneObject> content, chest, pointsRow;
    std::vector<Link<ToggleSpritePrefab>> dots;
    Link<TextRenderer> xpText;
    Link<SpriteRenderer> chestBottom, chestTop;
    std::array<Link<SceneObject>, 3> pointsEntries;

    int currentChest = 0; // 0: none
    Points currentPoints = {};
    float chestStatus = 1.0f, pointsStatus = 1.0f; // 0 to 1 while they are swapped
    float pointsScale = 1.0f;                      // at which the row fits
    bool isPaid = false;
};
