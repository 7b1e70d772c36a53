/*
 * Lists the rewards that worker points buy and handles their purchase. UpdateComponents makes a
 * row for each reward on offer, and the row's button sends an event that carries the reward
 * itself. OnEventReceived answers the first event with a question and the confirmed one with the
 * purchase. Rows and balance aren't told about the result: in OnStep they compare what they show
 * with the current level, missing buildings and worker points.
 */
#include "employees/requests/MenuComponentWorkerReward.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/requests/WorkerRewards.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float SPACER = MenuBaseComponent::SPACER, ICON_SIZE = 88.0f;

// ---- Texts

/// What the reward gives now.
Words Effect(const WorkerRewardData& reward)
{
    const std::string key = reward.GetDescription();
    if (reward.workerReward == WorkerReward::GOLD)
        return { key.c_str(),
                 { { "$NR1", EmployeeManager::GOLD_TRADE_SOURCE }, { "$NR2", EmployeeManager::GOLD_TRADE_TARGET } } };
    // Rewards that depend on high buildings show their own level as the number; the others show
    // the building level that this level allows.
    const int number = NeedsHighBuildings(reward) ? reward.level : BuildingLevelAllowedBy(reward.level);
    return { key.c_str(), { { "$NR1", number } } };
}

/// What its next level gives, or what stands in the way of it.
Words Outlook(const WorkerRewardData& reward)
{
    // The next level's limit is used in two of the three texts: as the new maximum for rewards
    // without a building condition, and as the level the missing buildings must reach for a
    // blocked one.
    const int nextLimit = BuildingLevelAllowedBy(reward.level + 1);
    if (!NeedsHighBuildings(reward))
        return { "WORKER_REWARD_REQUIREMENT_CURRENT_MAX_LEVEL", { { "$NR2", nextLimit } } };
    // Blocked rewards name the number of buildings still missing; once it is down to 0, the text
    // below announces the next level instead.
    if (const int missing = MissingHighBuildings(reward); missing > 0)
        return { "WORKER_REWARD_REQUIREMENT_PLUS_ONE_BLOCKED", { { "$NR2", missing }, { "$NR3", nextLimit } } };
    return { "WORKER_REWARD_REQUIREMENT_PLUS_ONE_OK", { { "$NR2", reward.level + 1 } } };
}

std::string Description(const WorkerRewardData& reward)
{
    // The gold trade has no next level to announce, and a reward at its highest level has none
    // left, so both show just their effect.
    const bool grows = reward.workerReward != WorkerReward::GOLD && !IsAtHighestLevel(reward);
    return grows ? Effect(reward).text + Sign(" ") + Outlook(reward).text : Effect(reward).text;
}

std::string ButtonLabel(const WorkerRewardData& reward)
{
    if (reward.workerReward == WorkerReward::GOLD)
        return "+ " + GetText("GOLD");
    // The button names the level it leads to: a reward at level 3 shows "+ 4".
    return IsAtHighestLevel(reward) ? GetText("MAX") : "+ " + std::to_string(reward.level + 1);
}

// ---- Rows

/// The title, and the player's worker points, which roll to their number.
class ComponentWorkerRewardHeader : public BaseComponent
{
public:
    void Create()
    {
        constexpr float FONT_SIZE = 38.0f;
        const float width = menuComponentParent->RowWidth();
        TextRenderer& title = TextAt(sceneObject, {}, "WORKER_POINTS_REWARDS", FONT_SIZE,
                                     { .pivot = TextPivot::LEFT_MIDDLE, .room = 0.75f * width });
        // The row is as high as its title, so the text has to exist before the height is known.
        // Everything placed below, and GetHeight, depends on it.
        height = TextHeight(title);
        title.sceneObject->SetPosition(0, height / 2, -0.1f);
        // Starts at the real balance, so opening the menu shows no rolling; only later changes do.
        visualWorkerPoints = BalanceOf(Currency::WORKER_POINTS);
        // From the right edge come the icon, as wide as the row is high, then a small gap, then
        // the number. Its room is the quarter of the width that the title leaves, less the icon
        // and a spacer.
        balance = &TextAt(sceneObject, { width - height - SPACER / 2, height / 2 },
                          HUDManager::GetNumberText(visualWorkerPoints), FONT_SIZE,
                          { .pivot = TextPivot::RIGHT_MIDDLE, .room = 0.25f * width - height - SPACER });
        SpriteAt(sceneObject, { width - height / 2, height / 2 }, CurrencyIcon(Currency::WORKER_POINTS),
                 height / ICON_SIZE);
    }

    float GetHeight() override { return height; }

    void OnStep(float) override
    {
        const int gap = BalanceOf(Currency::WORKER_POINTS) - visualWorkerPoints;
        if (gap == 0)
            return;
        // Large gaps close quickly and small ones one by one: a gap of 100 moves by 100 / 31 + 1 =
        // 4, a gap below 31 by 1, and from 1116 on the stride stays at 37. The stride is never
        // larger than the gap, so the number can't overshoot and swing back. It counts steps, not
        // seconds.
        const int stride = std::min(std::abs(gap) / 31 + 1, 37);
        visualWorkerPoints += gap > 0 ? stride : -stride;
        balance->SetText(HUDManager::GetNumberText(visualWorkerPoints));
    }

private:
    Link<TextRenderer> balance;
    float height = 0.0f;
    int visualWorkerPoints = 0;
};

/// One reward: its picture, what it does, and the button that raises it with the price below.
class ComponentWorkerRewardListItem : public BaseComponent
{
public:
    void Create(WorkerRewardData& data)
    {
        constexpr float BAR_HEIGHT = 80.0f;
        const MenuBaseComponent& box = *menuComponentParent;
        const float width = box.RowWidth();
        reward = &data;
        SpriteAt(sceneObject, { 0, 0, 0 }, "GFX/HUD/button_worker_168");
        SpriteAt(sceneObject, { HEIGHT / 2, HEIGHT / 2 }, data.GetImage());
        BarAt(sceneObject, { HEIGHT + SPACER, 0, 0 }, "HUD/default_brown_bar", width - HEIGHT - SPACER, HEIGHT);
        // The text is centred in the row and wraps before the square picture on the left and the
        // equally wide button on the right.
        infoText = &TextAt(sceneObject, { width / 2, HEIGHT / 2 }, std::string(), INFO_SIZE,
                           { .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .wrap = width - 2 * HEIGHT - 4 * SPACER });

        increaseButton = &GreenButtonAt(sceneObject, { width - HEIGHT - SPACER, HEIGHT - BAR_HEIGHT - SPACER }, HEIGHT,
                                        BAR_HEIGHT, box.scale, box.TouchZ() + 1);
        label = &TextAt(increaseButton->contentHolder, { HEIGHT / 2, BAR_HEIGHT / 2 }, std::string(), 38,
                        { .room = HEIGHT - 1.5f * SPACER });
        // The reward travels with the event, which is how OnEventReceived knows the row that was
        // clicked.
        increaseButton->SetClickEvent(GAME_EVENT_COLLECT_WORKER_REWARD, &data);
        increaseButton->AddSwitchableComponent(label->sceneObject);

        price = EmptyAt(sceneObject, { width - HEIGHT / 2 - SPACER, 0.2f * HEIGHT });
        priceText = &TextAt(price, { -21, 0 }, std::string(), 32);
        priceIcon = &SpriteAt(price, {}, CurrencyIcon(Currency::WORKER_POINTS), 0.25f * HEIGHT / ICON_SIZE);
        // Has to come last, because it fills the texts, button and price made above.
        UpdateItem();
    }

    float GetHeight() override { return HEIGHT; }

    /// Buildings go on growing behind the menu.
    void OnStep(float) override
    {
        // Both values are compared because either can change alone: a purchase raises the level,
        // and a finished building lowers the number missing.
        if (reward && (reward->level != visualLevel || MissingHighBuildings(*reward) != visualMissing))
            UpdateItem();
    }

private:
    static constexpr float HEIGHT = 168.0f, INFO_SIZE = 24.0f;

    void UpdateItem()
    {
        // Remembers what is shown now, so that OnStep stays quiet until one of the two changes.
        visualLevel = reward->level;
        visualMissing = MissingHighBuildings(*reward);
        const bool isDone = IsAtHighestLevel(*reward);
        // Back to the full size first, so that a shorter text isn't left at the size an earlier,
        // longer one was shrunk to.
        infoText->SetFontSize(INFO_SIZE);
        infoText->SetText(Description(*reward));
        ShrinkToHeight(*infoText, HEIGHT - SPACER);
        label->SetText(ButtonLabel(*reward));
        // Three cases: at the highest level the button stays enabled but OnEventReceived ignores
        // its click, with buildings missing it is disabled, and otherwise it depends on the
        // player's worker points.
        increaseButton->SetCosts(reward->GetCosts(), isDone              ? Currency::CONDITIONAL_ALWAYS_ENABLED
                                                     : visualMissing > 0 ? Currency::CONDITIONAL_ALWAYS_DISABLED
                                                                         : Currency::WORKER_POINTS);
        price->SetActive(!isDone);
        priceText->SetText(HUDManager::GetNumberText(reward->GetCosts()));
        // The icon follows the end of the number, so it is placed after the text is set: a number
        // 60 wide puts it at 60 / 2 + 5 = 35.
        priceIcon->sceneObject->SetPosition(TextWidth(*priceText) / 2 + 5, 0, -0.1f);
    }

    Link<WorkerRewardData> reward;
    Link<PurchaseDefaultButton> increaseButton;
    Link<TextRenderer> infoText, label, priceText;
    Link<SceneObject> price;
    Link<SpriteRenderer> priceIcon;
    int visualLevel = 0, visualMissing = 0;
};

/// Only the leader of the werewolves trades for gold.
bool IsOnOffer(const WorkerRewardData& reward)
{
    return reward.workerReward != WorkerReward::GOLD ||
           Game().employeeManager->IsCollected(EmployeeManager::WEREWOLF_LEADER);
}
}

void MenuComponentWorkerReward::UpdateComponents()
{
    RemoveAllComponents();
    // A copy of the list, so sorting it leaves the manager's own order alone. The rows still refer
    // to the same reward objects.
    std::vector<Ref<WorkerRewardData>> bottomUp = Game().employeeManager->workerRewardData;
    // Sorted from the highest kind to the lowest, because the first row added ends up at the
    // bottom and the header, added last, on top.
    std::ranges::sort(bottomUp, std::greater(), [](const auto& reward) { return reward->workerReward; });
    for (WorkerRewardData* reward : bottomUp)
        if (IsOnOffer(*reward))
            AddRow<ComponentWorkerRewardListItem>().Create(*reward);
    AddRow<ComponentWorkerRewardHeader>().Create();
}

void MenuComponentWorkerReward::OnEventReceived(const GameEvent& event)
{
    auto* reward = event.Payload<WorkerRewardData>();
    // Events of other kinds come here as well, so a payload that is missing or of another type is
    // ignored. The level is tested for the confirmation too, as the reward may have changed since
    // the question was opened.
    if (!reward || IsAtHighestLevel(*reward))
        return;
    if (event.eventType == GAME_EVENT_COLLECT_WORKER_REWARD)
    {
        // The question appears only if the reward fits, but the click is heard either way.
        if (MakeSureRewardFits(*reward))
            CreateMenuConfirmCollectWorkerReward(reward);
        PlaySFX(SFX::KLICK_1);
    }
    else if (event.eventType == GAME_EVENT_COLLECT_WORKER_REWARD_CONFIRM && BuyWorkerReward(*reward))
        PlaySFX(SFX::KACHING_2);
}
