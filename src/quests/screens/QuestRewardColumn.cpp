/*
 * Stacks what a quest pays from the bottom up: the parts are placed at a running height and raise
 * it by the room they take, so the order of calls in Build is the order on the card. UpdateRewards
 * refreshes the XP text and the dots at once, while OnStep compares the chest and points the quest
 * yields now with those on show and swaps them at scale zero. ShowPayout may set isPaid, after
 * which OnStep only fades the chest. Explain reads bossY and chestY, noted while building, to tell
 * what a tap hit.
 */
#include "quests/screens/QuestRewardColumn.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "items/InventoryItemData.h"
#include "items/ItemCatalogue.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float SPACER = MenuBaseComponent::SPACER, GAP = 16.0f;
constexpr float FOOT = 48.0f, BOSS_SIZE = 160.0f, AWARD_SIZE = 192.0f, POINTS_ROOM = 36.0f;
constexpr float CHEST_SCALE = 0.7f, CHEST_PICTURE = 300.0f * CHEST_SCALE;
constexpr float CHEST_SPEED = 6.0f, POINTS_SPEED = 9.0f, FADE_SPEED = 3.0f; // a second
constexpr Color CHOSEN_DOT = { 1.0f, 0.5f, 0.1f, 1.0f };                    // white on parchment would hardly show

// One row for each entry of QuestRewardColumn::Points, in the same order, since both are read with
// the same index.
struct PointsLook
{
    Currency currency;
    float iconScale;
    const char* spray;
    float sprayScale;
};
// clang-format off
constexpr PointsLook POINTS[] = {
    { Currency::HONOR_POINTS,    0.8f, PrefabFactory::HONOR_SPAWN,           1.0f },
    { Currency::SEASON_CURRENCY, 0.6f, PrefabFactory::SEASON_CURRENCY_SPAWN, 0.75f },
    { Currency::WORKER_POINTS,   0.5f, PrefabFactory::WORKER_POINTS_SPAWN,   0.6f },
};
// clang-format on

/// The pictures are equally large, the chests in them are not.
float HeightOfChest(int kind)
{
    // The empty part of each picture, from kind 1 on. Kind 1 is 210 - 80 = 130 high; a kind
    // outside 1 to 7 counts with the full 210.
    constexpr float AIR[] = { 80, 64, 64, 64, 64, 56, 56 };
    return CHEST_PICTURE - (kind >= 1 && kind <= std::ssize(AIR) ? AIR[kind - 1] : 0.0f);
}

/// At the hardest difficulty, which pays the most.
bool HasPointsAtAll(const QuestData& quest)
{
    const auto pays = [](const std::vector<int>& points) { return !points.empty() && points.back() > 0; };
    // Looks at the quest alone, not at the statue or the season as GetPoints does, so room can be
    // kept for points that are zero at the moment.
    return pays(quest.honorPointsReward) || pays(quest.seasonCurrencyReward) || pays(quest.workerPointsReward);
}

float AmountFontSize()
{
    return LocalizationManager::instance->IsChinese() ? 32.0f : 38.0f;
}

/// An amount and its picture side by side, from the entry's origin to the right. Returns their width.
float AmountAt(SceneObject* entry, const std::string& amount, const std::string& icon, float iconScale)
{
    constexpr float BETWEEN = 4.0f;
    const float text = TextWidth(TextAt(entry, {}, amount, AmountFontSize(), { .pivot = TextPivot::LEFT_MIDDLE }));
    // The picture has to stay the last child of the entry: ShowPayout takes the last child as the
    // place where the points fly off.
    SpriteRenderer& picture = SpriteAt(entry, {}, icon, iconScale);
    const float pictureWidth = picture.NativeWidth() * iconScale;
    // With a text 50 wide and a picture 80 wide, the picture's middle lies at 50 + 4 + 40 = 94 and
    // the whole is 134 wide.
    picture.sceneObject->SetPosition(text + BETWEEN + pictureWidth / 2, 0.0f, -0.1f);
    return text + BETWEEN + pictureWidth;
}

std::string Plus(int amount)
{
    return "+ " + HUDManager::GetNumberText(amount);
}
}

QuestRewardColumn::QuestRewardColumn() = default;
QuestRewardColumn::~QuestRewardColumn() = default;

// ---- What is paid

bool QuestRewardColumn::IsDaily() const
{
    return questData->questType == QuestType::DAILY_CHALLENGE;
}

int QuestRewardColumn::GetChestKind(int difficulty) const
{
    if (IsDaily())
        return prizes.dailyChallengeChestReward;
    const std::vector<Ref<TreasureData>>& chests = questData->treasureReward;
    // A difficulty past the end of the list, or one with an empty slot, pays no chest.
    if (difficulty >= std::ssize(chests) || !chests[difficulty])
        return 0;
    return chests[difficulty]->cursed ? TreasureData::CURSED : chests[difficulty]->visualChest;
}

QuestRewardColumn::Points QuestRewardColumn::GetPoints() const
{
    // These are asked anew on each call, so OnStep notices when the statue, the season or the
    // difficulty changes the amounts.
    const bool hasStatue = Game().achievementManager->statueLevel > 0;
    const bool isSeason = Game().playerData->currentSeasonType != SeasonType::NONE;
    return { hasStatue ? questData->GetHonorPointsReward() : 0, isSeason ? questData->GetSeasonCurrencyReward() : 0,
             questData->GetWorkerPointsReward() };
}

// ---- Building

void QuestRewardColumn::Create(QuestData& quest)
{
    questData = &quest;
    Build();
}

void QuestRewardColumn::Build()
{
    const QuestManager& quests = *Game().questManager;
    // UpdateRewards builds again when the rank of a daily challenge changes; without this the old
    // parts would stay under the new ones.
    if (content)
        content->Destroy();
    content = EmptyAt(sceneObject, {});
    if (questData->questType == QuestType::SUPER_TRADER_CHALLENGE)
        return AddSuperTraderAward();

    // The foot holds the dots at 24 or the rank at 28. What follows stands on top of it.
    height = questData->hasTimeLimit ? FOOT : 0.0f;
    if (questData->questType == QuestType::WITH_TIME_LIMIT)
        AddDifficultyDots();
    if (questData->xpReward > 0)
    {
        // Left empty here: the text appears with the first UpdateRewards. After a foot of 48 its
        // middle is at 88 and the next part starts at 120.
        xpText = &TextAt(content, { 0, height + GAP + 24 }, std::string(), AmountFontSize(), { .room = WIDTH });
        height += GAP + 56;
    }
    if (IsDaily())
    {
        visualRank = quests.dailyChallengeCurrentRank;
        // A rank past the end of the list leaves the prizes as they are.
        if (visualRank < std::ssize(quests.dailyChallengePrices))
            prizes = quests.dailyChallengePrices[visualRank];
        TextAt(content, { 0, 28 }, GetText("RANK") + Sign(": ") + std::to_string(visualRank + 1), 35,
               { .room = WIDTH });
        AddGold(prizes.dailyChallengeGoldReward);
        AddBoss();
    }
    AddChest();
}

void QuestRewardColumn::AddDifficultyDots()
{
    // From left to right difficulty 0, 1 and 2; UpdateRewards matches the index with the quest's
    // difficulty.
    for (const float x : { -44.0f, 0.0f, 44.0f })
        dots.emplace_back(&ToggleAt(content, { x, 24 }, { "GFX/HUD/white_dot_40", "GFX/HUD/white_dot_filled_40" }));
}

void QuestRewardColumn::AddGold(int gold)
{
    constexpr float COIN = 70.0f;
    SceneObject* entry = EmptyAt(content, {});
    // Shrinks what is too wide but never enlarges. A width of 320 gives 256 / 320 = 0.8, and the
    // entry then starts at -128, the left edge of the column.
    const float width = AmountAt(entry, Plus(gold), "GFX/HUD/gold", 0.55f), fit = std::min(WIDTH / width, 1.0f);
    entry->SetScale(fit);
    entry->SetPosition(-fit * width / 2, height + GAP + COIN / 2, -0.1f);
    height += GAP + COIN;
}

void QuestRewardColumn::AddBoss()
{
    const ItemRow* boss = FindItemRow(prizes.dailyChallengeBossKindReward);
    // Set before the check below. Without a boss the height doesn't grow, and the chest takes this
    // place.
    bossY = height + SPACER / 2;
    if (!boss || !boss->icon)
        return;
    // The position is the left and lower edge of the frame; Explain tests taps from the same bossY
    // upwards.
    SceneObject* frame =
        SpriteAt(content, { -BOSS_SIZE / 2, bossY }, "GFX/HUD/shop_square_item_dungeon_128", 1.25f).sceneObject;
    SpriteAt(frame, { 64, 64 }, std::string("GFX/Items/") + boss->icon);
    LevelBadgeAt(frame, { 120, 120, -0.15f }, prizes.dailyChallengeBossLevelReward);
    height = bossY + BOSS_SIZE + 4;
}

/// With room for the tallest chest and the points of any difficulty: the card doesn't jump when that changes.
void QuestRewardColumn::AddChest()
{
    chestY = height;
    // Points stand on a chest. Without one neither is built, and OnStep returns at once because
    // chest is empty.
    currentChest = GetChestKind(questData->difficulty);
    if (currentChest <= 0)
        return;
    chest = EmptyAt(content, { 0, chestY + CHEST_PICTURE / 2 - 8, -0.2f });
    chest->SetScale(CHEST_SCALE);
    chestBottom = &SpriteAt(chest, {}, "");
    chestTop = &SpriteAt(chest, { 0, 0, IsDaily() ? 0.0f : -0.2f }, "");
    ShowChest(currentChest);
    ShowPoints(GetPoints());

    float tallest = IsDaily() ? CHEST_PICTURE - SPACER : 0.0f; // its lid stands open
    // With kinds 1 and 2 among the difficulties, 130 and 146 high, 146 is reserved even while kind
    // 1 is shown.
    for (int difficulty = 0; difficulty < std::ssize(questData->treasureReward); ++difficulty)
        tallest = std::max(tallest, HeightOfChest(GetChestKind(difficulty)));
    height += tallest;
    height += HasPointsAtAll(*questData) ? POINTS_ROOM : 0.0f;
}

void QuestRewardColumn::AddSuperTraderAward()
{
    // Explain makes the same distinction, so that the bubble fits the picture: a positive award is
    // a number of improvements, otherwise it is a choice.
    const int award = Game().questManager->GetSuperTraderAward();
    SpriteAt(content, {}, award > 0 ? "GFX/HUD/supertrader_improvement_192" : "GFX/HUD/supertrader_choice_192");
    if (award > 0)
        TextAt(content, { 0, 52, -0.2f }, "x" + HUDManager::GetNumberText(award), 42);
    height = AWARD_SIZE;
}

void QuestRewardColumn::ShowChest(int kind)
{
    currentChest = kind;
    const auto picture = [&](const char* part) {
        // Kind 3 has chest_bottom_3 and chest_top_3; a daily challenge takes chest_top_open_3 for
        // the lid.
        return Engine::Get().sprites.Find(std::string("GFX/Chests/chest_") + part + std::to_string(kind));
    };
    chestBottom->SetSprite(picture("bottom_"));
    chestTop->SetSprite(picture(IsDaily() ? "top_open_" : "top_"));
}

/// In one row over the chest; only the first amount has a sign.
void QuestRewardColumn::ShowPoints(Points points)
{
    constexpr float BETWEEN = 8.0f;
    currentPoints = points;
    if (pointsRow)
        pointsRow->Destroy();
    // Placed by the height of currentChest, so a new chest has to be set before its points. The
    // row exists even when all amounts are zero, because OnStep scales it without asking.
    pointsRow = EmptyAt(content, { 0, chestY + HeightOfChest(currentChest) + 18, -0.5f });
    SceneObject* line = EmptyAt(pointsRow, {});
    float x = 0.0f;
    for (size_t i = 0; i < points.size(); ++i)
        if (points[i] > 0)
        {
            pointsEntries[i] = EmptyAt(line, { x, 0 });
            // x is still 0 until the first amount above zero has been placed, which is how that
            // one gets the sign.
            x += BETWEEN + AmountAt(pointsEntries[i], x == 0.0f ? Plus(points[i]) : std::to_string(points[i]),
                                    CurrencyIcon(POINTS[i].currency), POINTS[i].iconScale);
        }
    // x ends with one gap too many. Entries 60 and 40 wide make x = 116, the row is really 108
    // wide, and it moves left by 54 to stand centred.
    line->SetPosition((BETWEEN - x) / 2, 0.0f, 0.0f);
    // The row may be 272 wide; at x = 340 it is scaled to 0.8. The factor is kept because OnStep
    // multiplies it with pointsStatus.
    pointsScale = x > WIDTH + GAP ? (WIDTH + GAP) / x : 1.0f;
    pointsRow->SetScale(pointsScale * pointsStatus);
}

// ---- Changes

void QuestRewardColumn::UpdateRewards()
{
    // Comes first, so that the lines below write into the new text and not into one that Build has
    // just destroyed.
    if (IsDaily() && visualRank != Game().questManager->dailyChallengeCurrentRank)
        Build();
    if (xpText)
        xpText->SetText(Plus(questData->GetXpReward()) + " " + GetText("RP"));
    for (int i = 0; i < std::ssize(dots); ++i)
    {
        dots[i]->SetVariation(i == questData->difficulty);
        dots[i]->SetColor(i == questData->difficulty ? CHOSEN_DOT : WHITE);
    }
}

/// What is no longer true shrinks, is replaced, and grows again.
void QuestRewardColumn::OnStep(float seconds)
{
    if (!chest)
        return;
    if (isPaid)
    {
        chestBottom->color.a = chestTop->color.a = MoveTowards(chestTop->color.a, 0.0f, FADE_SPEED * seconds);
        return;
    }
    const int kind = GetChestKind(questData->difficulty);
    // A difficulty without a chest doesn't count as another one: the present chest stays.
    const bool isOtherChest = kind > 0 && kind != currentChest;
    chestStatus = MoveTowards(chestStatus, isOtherChest ? 0.0f : 1.0f, CHEST_SPEED * seconds);
    // Comparing with zero relies on MoveTowards ending exactly on its target.
    if (isOtherChest && chestStatus == 0.0f)
        ShowChest(kind);
    chest->SetScale(CHEST_SCALE * chestStatus);

    // isOtherChest is still true in the step that swaps the chest, so a row already at zero is
    // built once more, now at the new chest's height. From full size the points need 1/9 of a
    // second to vanish and the chest 1/6, so they are gone in time.
    const bool areOtherPoints = isOtherChest || GetPoints() != currentPoints;
    pointsStatus = MoveTowards(pointsStatus, areOtherPoints ? 0.0f : 1.0f, POINTS_SPEED * seconds);
    if (areOtherPoints && pointsStatus == 0.0f)
        ShowPoints(GetPoints());
    pointsRow->SetScale(pointsScale * pointsStatus);
}

bool QuestRewardColumn::ShowPayout()
{
    // Each entry gives way to its spray. With no entry isPaid stays false and the chest doesn't
    // fade.
    for (size_t i = 0; i < pointsEntries.size(); ++i)
        if (SceneObject* entry = pointsEntries[i])
        {
            const Vector3 place = entry->Children().back()->WorldPosition();
            SceneObject* spray = PrefabFactory::Create(POINTS[i].spray);
            spray->SetPosition(place.x, place.y, -1.0f);
            spray->Get<CurrencySpawn>()->Create(nullptr, currentPoints[i],
                                                GameManager::GetDefaultScale() * POINTS[i].sprayScale, 1.0f);
            entry->Destroy();
            isPaid = true;
        }
    return isPaid;
}

// ---- Taps

std::string QuestRewardColumn::DescribeChest() const
{
    // Size and level come from the rolled treasure, the kind from the chest on show. A daily
    // challenge gets the general text instead.
    const TreasureData* rolled = questData->GetTreasureReward();
    if (IsDaily() || !rolled)
        return PlayerData::GetTreasureDescriptionFull(currentChest, false) + "\n\n" +
               GetText("YOU_GET_THE_CHEST_AS_REWARD_FOR_DAILY_CHALLENGE");
    return GetText("CHEST_CONTAINS_MINIMUM") + DescribeChestContent(currentChest, rolled->isXXL, rolled->level) +
           "\n\n" + GetText("YOU_GET_THE_CHEST_AS_REWARD_FOR_QUEST");
}

bool QuestRewardColumn::Explain(float x, float y) const
{
    const Vector3 origin = sceneObject->WorldPosition();
    // Turns the tap into the column's own units: at a scale of 0.5, a tap 60 above the origin is
    // 120 up the column.
    const float scale = sceneObject->WorldScale().x, above = (y - origin.y) / scale;
    if ((x - origin.x) / scale < -WIDTH / 2 - SPACER)
        return false;
    // The chest is tested first and has no upper limit, so a tap on the points above it explains
    // the chest too.
    if (chest && above >= chestY)
        InfoTouchText::Open(PlayerData::GetTreasureName(currentChest), DescribeChest(), x, y);
    else if (prizes.dailyChallengeBossKindReward != InventoryItem::NONE && above >= bossY && above <= bossY + BOSS_SIZE)
    {
        // Made only to have its name and description read.
        const auto boss = Make<InventoryItemData>();
        boss->Create(prizes.dailyChallengeBossKindReward, nullptr, prizes.dailyChallengeBossLevelReward, 0, -1, 0);
        boss->SetProductionTime(0.0f);
        InfoTouchText::Open(boss->GetItemName(), boss->GetItemDescription(), x, y);
    }
    else if (questData->questType == QuestType::SUPER_TRADER_CHALLENGE)
    {
        const int award = Game().questManager->GetSuperTraderAward();
        const char* key = award > 0 ? "QUEST_REWARD_FREE_IMPROVEMENT" : "QUEST_REWARD_FREE_PICK";
        InfoTouchText::Open("SUPER_TRADER", { key, { { "$NUMBER", award } } }, x, y);
    }
    else
        return false;
    return true;
}
