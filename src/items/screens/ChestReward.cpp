/*
 * Lists what a chest still owes, draws a card for a reward and pays it out. UnpaidOf turns the
 * chest's amounts and employee rows into rewards; the panel's Reveal shows one of them, and OnStep
 * then lets it rise, grow and count. For gold and other plain amounts the counting is only for
 * show and PayRest does the paying, while training points are paid one by one during the count and
 * PayRest adds what is left.
 */
#include "items/screens/ChestReward.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/screens/ItemEmployee.h"
#include "heroes/screens/ItemUnicorn.h"
#include "items/screens/ChestStage.h"
#include "items/screens/RewardTiles.h"
#include "items/TreasureData.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>

namespace
{
// The panel, from its middle
constexpr float CARD_X = -336.0f, CARD_Y = -126.0f, TEXT_X = -112.0f, FIRST_LINE_Y = 102.0f;
constexpr float FIRST_SCALE = 0.1f, SCALE_SPEED = 1.5f, RISE_SPEED = 1600.0f;
constexpr float GLOW_SIZE = 4.0f;
constexpr Color GOLDEN_GLOW{ 1.0f, 0.8f, 0.3f };

struct Rarity
{
    const char* name;
    Color color;
    float fontSize;
    SFX sound;
};

// clang-format off
constexpr Rarity RARITIES[] = {
    { "COMMON_CARD",    { 0.8f,  0.8f,   0.8f }, 34, SFX::TREASURE_SMALL },
    { "RARE_CARD",      { 0.55f, 0.755f, 0.9f }, 38, SFX::TREASURE_MEDIUM },
    { "LEGENDARY_CARD", { 0.75f, 0.5f,   1.0f }, 42, SFX::TREASURE_BIG },
};
// clang-format on

const Rarity& RarityOf(const EmployeeData& employee)
{
    // Royal employees use the first row whatever their quality, and a quality above legendary is
    // held to the last row.
    return RARITIES[employee.IsRoyal() ? 0 : std::min<int>(employee.qualityLevel, EmployeeData::QUALITY_LEGENDARY)];
}

float CountUpTime(ChestReward::Kind kind)
{
    // The card and the text beside it both take their time from here, so that they count together.
    return kind == ChestReward::UNICORN_FOOD ? 0.75f : 1.5f;
}

std::string SeasonCurrencyName()
{
    const PlayerData& player = *Game().playerData;
    if (player.IsFlowerSeason())
        return GetText("DARK_FLOWERS");
    if (player.IsWinterSeason())
        return GetText("SEASON_CURRENCY_WINTER");
    return player.IsHalloweenSeason() ? GetText("SEASON_CURRENCY_HALLOWEEN") : "";
}

std::string NameOf(ChestReward::Kind kind)
{
    if (kind == ChestReward::SEASON_CURRENCY)
        return SeasonCurrencyName();
    return GetText(kind == ChestReward::GOLD         ? "GOLD"
                   : kind == ChestReward::VIP_POINTS ? "VIP_POINTS"
                                                     : "UNICORN_FOOD");
}
}

// ---- A reward

std::vector<ChestReward> ChestReward::UnpaidOf(const TreasureData& chest)
{
    std::vector<ChestReward> rewards = { { GOLD, chest.gold, nullptr },
                                         { UNICORN_FOOD, chest.unicornFood, nullptr },
                                         { SEASON_CURRENCY, chest.seasonCurrency, nullptr },
                                         { VIP_POINTS, chest.vipPoints, nullptr } };
    // A paid amount has been set to 0 and drops out here, so the list can be built again for a
    // chest that is half emptied.
    std::erase_if(rewards, [](const ChestReward& reward) { return reward.amount <= 0; });
    // A new employee gets a card even with no points left to pay. Once the employee is collected,
    // the same row counts as training, and it is left out when its points are at 0.
    for (EmployeeReward* row : chest.employeeRewards)
        if (row->isNew && !row->employeeData->employeeCollected)
            rewards.push_back({ NEW_EMPLOYEE, row->remainingPayouts, row });
        else if (row->remainingPayouts > 0)
            rewards.push_back({ TRAINING, row->remainingPayouts, row });
    return rewards;
}

EmployeeData* ChestReward::Employee() const
{
    return row ? row->employeeData.Get() : nullptr;
}

SceneObject* ChestReward::CreateCard(SceneObject* parent, bool countsUp) const
{
    SceneObject* card = EmptyAt(parent, {});
    const float time = countsUp ? CountUpTime(kind) : 0.0f;
    switch (kind)
    {
    case GOLD:
        card->Add<ItemGold>().Create(CARD_WIDTH, CARD_HEIGHT, amount, time, 0.0f);
        break;
    case UNICORN_FOOD:
        card->Add<ItemUnicornFood>().Create(CARD_WIDTH, CARD_HEIGHT, amount, time, 0.0f);
        break;
    case SEASON_CURRENCY:
        card->Add<ItemSeasonCurrency>().Create(CARD_WIDTH, CARD_HEIGHT, amount, time, 0.0f);
        break;
    case VIP_POINTS:
        card->Add<ItemVipPoints>().Create(CARD_WIDTH, CARD_HEIGHT, amount, time, 0.0f);
        break;
    case NEW_EMPLOYEE:
        card->Add<ItemEmployeeNew>().Create(Employee(), CARD_WIDTH, CARD_HEIGHT, 0, 0.0f);
        break;
    case TRAINING:
        // A counting tile starts at 0 because CountTraining raises its gain point by point.
        card->Add<ItemEmployee>().Create(Employee(), CARD_WIDTH, CARD_HEIGHT, countsUp ? 0 : amount, 0.0f);
        card->Get<ItemEmployee>()->RemoveNewBadge();
        break;
    }
    if (EmployeeTile* tile = countsUp ? nullptr : card->Get<EmployeeTile>())
        tile->SkipGrowing();
    return card;
}

// Pays what the chest's fields and the row hold now, not the amount noted when the list was made.
// With 10 training points of which 4 have been counted, the row still holds 6 and just those are
// added.
void ChestReward::PayRest(TreasureData& chest) const
{
    PlayerData& player = *Game().playerData;
    switch (kind)
    {
    case GOLD:
        // The exchange empties the field before the player is credited, so a second call adds 0.
        return player.AddGold(std::exchange(chest.gold, 0));
    case UNICORN_FOOD:
        return player.AddUnicornFood(std::exchange(chest.unicornFood, 0));
    case SEASON_CURRENCY:
        return player.AddSeasonCurrency(std::exchange(chest.seasonCurrency, 0));
    case VIP_POINTS:
        player.vipPointsFromVIPChest += std::exchange(chest.vipPoints, 0);
        // Comes after the points are added, so that the level takes them into account.
        return player.UpdateVIPLevel();
    case NEW_EMPLOYEE:
    case TRAINING:
        if (row->remainingPayouts > 0)
            Employee()->AddCollected(std::exchange(row->remainingPayouts, 0));
    }
}

// ---- The panel

void ChestRewardPanel::Create(float x, float y, float room)
{
    target = { x, y };
    textRoom = room;
}

void ChestRewardPanel::Clear()
{
    if (content)
        content->Destroy();
}

void ChestRewardPanel::Reveal(const ChestReward& next)
{
    // The old card and texts hang below the old content and go with it.
    Clear();
    reward = next;
    ticker = 0.0f;
    payoutCount = 0;
    // Starts at the height of the chest; OnStep brings it to the target and to full size.
    content = EmptyAt(sceneObject, { target.x, ChestStage::CHEST_Y, 0 });
    content->SetScale(FIRST_SCALE);
    card = reward.CreateCard(content, true);
    card->SetPosition(CARD_X, CARD_Y, -0.1f);
    // Half the card's width and height put the glow at its middle, as the card is placed by its
    // corner.
    EmptyAt(card, { ChestReward::CARD_WIDTH / 2, ChestReward::CARD_HEIGHT / 2, 0.5f })
        ->Add<ShinyFX>()
        .Create(GLOW_SIZE, 0.6f, reward.Employee() ? RarityOf(*reward.Employee()).color : GOLDEN_GLOW);
    if (reward.Employee())
        return ShowEmployee();

    countText = &TextAt(content, { TEXT_X, 0 }, {}, 44, { .pivot = TextPivot::LEFT_MIDDLE, .room = textRoom });
    // Writes the text at once, or it would stay empty until the first step.
    CountAmount(0.0f);
    if (reward.kind == ChestReward::SEASON_CURRENCY)
        PlaySFX(SFX::SEASON_COLLECT);
}

/// "Name, rare, new in the team", or "3x training for, name, rare".
void ChestRewardPanel::ShowEmployee()
{
    EmployeeData& employee = *reward.Employee();
    const Rarity& rarity = RarityOf(employee);
    const bool isNew = reward.kind == ChestReward::NEW_EMPLOYEE;
    // The distance is taken off FIRST_LINE_Y: the lines of a new employee are at 102, 46 and -38,
    // those of a training card at 102, 26 and -30, with the count on top.
    const auto line = [&](float below, const Words& words, float fontSize, Color face = WHITE) {
        return &TextAt(content, { TEXT_X, FIRST_LINE_Y - below }, words, fontSize,
                       { .pivot = TextPivot::LEFT_MIDDLE, .face = face, .room = textRoom });
    };
    line(isNew ? 0 : 76, employee.GetName(), 44);
    line(isNew ? 56 : 132, rarity.name, rarity.fontSize, rarity.color);
    // The training count starts empty and is filled by the first payout, which comes with the next
    // step because the ticker begins at 0.
    countText = isNew ? line(140, "NEW_IN_TEAM", 38) : line(0, {}, 38);

    PlaySFX(isNew ? SFX::TREASURE_NEW : rarity.sound);
    // Passes no points: those of the row wait for PayRest, since OnStep counts nothing for a new
    // employee.
    if (isNew)
        employee.AddCollected(0);
}

void ChestRewardPanel::OnStep(float seconds)
{
    if (!content)
        return;
    // From 0.1 to 1 at 1.5 a second takes 0.6 seconds.
    content->SetScale(MoveTowards(content->Scale().x, 1.0f, SCALE_SPEED * seconds));
    content->SetPosition(target.x, MoveTowards(content->Position().y, target.y, RISE_SPEED * seconds), 0.0f);
    if (reward.kind == ChestReward::TRAINING)
        CountTraining(seconds);
    else if (reward.kind != ChestReward::NEW_EMPLOYEE)
        CountAmount(seconds);
}

void ChestRewardPanel::CountAmount(float seconds)
{
    const float time = CountUpTime(reward.kind);
    // With 200 gold and a time of 1.5 seconds, 100 are shown after 0.75. From the end of that time
    // the amount itself is used, so rounding down can't leave the number short.
    const int shown = ticker < time ? static_cast<int>(ticker / time * reward.amount) : reward.amount;
    countText->SetText(HUDManager::GetNumberText(shown) + " " + NameOf(reward.kind));
    ticker += seconds; // last, to keep in step with the card, which begins a step later
}

void ChestRewardPanel::CountTraining(float seconds)
{
    constexpr float SLOWEST = 0.25f;
    // The remaining points are tested first, so the ticker stands still once all are paid.
    if (reward.row->remainingPayouts <= 0 || (ticker -= seconds) >= 0.0f)
        return;
    // The pace comes from the full amount and so stays even: 10 points come 0.1 seconds apart, 2
    // points 0.25. A step pays one point at most, so a large amount needs at least as many steps
    // as it has points.
    ticker = std::min(1.0f / reward.amount, SLOWEST);
    --reward.row->remainingPayouts;
    reward.Employee()->AddCollected(1);

    ItemEmployee& tile = *card->Get<ItemEmployee>();
    tile.stackSizeGain = ++payoutCount;
    tile.UpdateStackSize();
    countText->SetText(std::to_string(payoutCount) + "x " + GetText("EMPLOYEE_TRAINING_FOR"));
}
