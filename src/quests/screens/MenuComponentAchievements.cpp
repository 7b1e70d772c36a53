/*
 * Fills a box with the achievements of one statue tier and keeps it true to the records by
 * comparing, not by being told. In each step a row checks the state it last drew against its
 * record and redraws on a difference; the header does the same with its count and lock. The button
 * only sends an event: once the record reads collected, the row drops the button and plays a short
 * pulse. Selecting a statue rebuilds the whole box.
 */
#include "quests/screens/MenuComponentAchievements.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/toolkit/ProgressBar.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float S = MenuBaseComponent::SPACER;
constexpr float ICON_SIZE = 168.0f, TEXT_X = ICON_SIZE + 2.0f * S;
constexpr float BUTTON_WIDTH = 168.0f, CHECK_BOX_SIZE = 48.0f, CHECK_BOX_SCALE = 0.75f;
constexpr const char* CHECKED = "GFX/Menu/button_checkbox3_checked_64";

struct Tier
{
    const char *headline, *frame;
};

// Indexed by statue level minus one, so the order matters and levels must run from 1 to 5.
constexpr Tier TIERS[] = {
    { "BRONZE_ACHIEVEMENTS", "GFX/HUD/button_achievement_bronze_168" },
    { "SILVER_ACHIEVEMENTS", "GFX/HUD/button_achievement_silver_168" },
    { "GOLD_ACHIEVEMENTS", "GFX/HUD/button_achievement_gold_168" },
    { "PLATINUM_ACHIEVEMENTS", "GFX/HUD/button_achievement_platin_168" },
    { "DEVELISH_ACHIEVEMENTS", "GFX/HUD/button_achievement_devil_168" },
};

constexpr Color Grey(float shade, float alpha = 1.0f)
{
    return { shade, shade, shade, alpha };
}

TextRenderer& ParagraphAt(SceneObject* parent, Place place, const std::string& text, float width)
{
    return TextAt(parent, place, text, 32.0f,
                  { .pivot = TextPivot::BOTTOM_LEFT, .face = LIGHT_GREY, .outline = SOFT_OUTLINE, .wrap = width });
}

bool IsUnlocked(int tier)
{
    return Game().achievementManager->statueLevel >= tier;
}
}

// ---- A row, built from the bottom up

void ComponentAchievement::Create(AchievementData& achievement)
{
    achievementData = &achievement;
    const float width = menuComponentParent->RowWidth(), room = width - TEXT_X - S;
    // Each part starts from the upper edge of the one below: bonus line, then bar and button, then
    // description. Only after that is the height known, which the backing bar and the centred
    // picture need. ShowState comes last because it touches the finished parts.
    const float barY = AddBonusLine(0.75f * S, room) + 0.5f * S, buttonX = width - S - BUTTON_WIDTH;
    bar = &ProgressBarAt(sceneObject, { TEXT_X, barY }, room - BUTTON_WIDTH - S);
    collectCheckMark =
        &SpriteAt(sceneObject, { buttonX + BUTTON_WIDTH / 2.0f, barY + ProgressBar::HEIGHT / 2.0f }, CHECKED);
    if (!achievement.collected)
        AddCollectButton({ buttonX, barY });
    const float textY = barY + ProgressBar::HEIGHT + 0.5f * S;
    height =
        textY + TextHeight(ParagraphAt(sceneObject, { TEXT_X, textY }, achievement.descriptionText, room)) + 0.75f * S;

    BarAt(sceneObject, { ICON_SIZE + S, 0.0f, 0.0f }, "HUD/default_brown_bar", width - ICON_SIZE - S, height);
    AddPicture();
    ShowState();
}

/// Says where it ends.
float ComponentAchievement::AddBonusLine(float y, float width)
{
    constexpr float INDENT = CHECK_BOX_SIZE + S / 2.0f;
    // Made at the origin first, since its height is known only once it has wrapped. A text 38 high
    // gets a line of 48 and starts 5 above y, so that its middle meets that of the check box.
    TextRenderer& text = ParagraphAt(sceneObject, {}, achievementData->rewardText, width - INDENT);
    const float lineHeight = std::max(TextHeight(text), CHECK_BOX_SIZE), middle = y + lineHeight / 2.0f;
    text.sceneObject->SetPosition(TEXT_X + INDENT, middle - TextHeight(text) / 2.0f, -0.1f);
    rewardIcon = &ToggleAt(sceneObject, { TEXT_X + CHECK_BOX_SIZE / 2.0f, middle },
                           { "GFX/Menu/button_checkbox_empty_64", CHECKED });
    rewardIcon->sceneObject->SetScale(CHECK_BOX_SCALE);
    return y + lineHeight;
}

void ComponentAchievement::AddCollectButton(Place place)
{
    constexpr float H = ProgressBar::HEIGHT, COIN_X = BUTTON_WIDTH - 34.0f;
    const MenuBaseComponent& box = *menuComponentParent;
    collectButton = &GreenButtonAt(sceneObject, place, BUTTON_WIDTH, H, box.scale, box.TouchZ() + 1.0f);
    SceneObject* face = collectButton->contentHolder;
    SceneObject* points = TextAt(face, { 60.0f, H / 2.0f + 2.0f }, "+" + std::to_string(achievementData->honorPoints),
                                 38.0f, { .room = 96.0f })
                              .sceneObject;
    SceneObject* coin =
        SpriteAt(face, { COIN_X, H / 2.0f + 2.0f }, CurrencyIcon(Currency::HONOR_POINTS), 0.75f).sceneObject;
    for (SceneObject* part : { points, coin })
        collectButton->AddSwitchableComponent(part);
    collectButton->SetClickEvent(GAME_EVENT_COMPLETE_ACHIEVEMENT, achievementData.Get());
    // The condition is set before the button's look is refreshed.
    collectButton->SetAchievementCondition(achievementData);
    collectButton->UpdateVisibleAffordable();
}

void ComponentAchievement::AddPicture()
{
    SceneObject* picture = EmptyAt(sceneObject, { 0.0f, (height - ICON_SIZE) / 2.0f });
    // The first picture is the lock, the second the tier's own; ShowState picks by the unlocked
    // flag.
    frame = &ToggleAt(picture, {},
                      { "GFX/HUD/button_achievement_locked_168", TIERS[achievementData->statueLevel - 1].frame });
    highlight = &SpriteAt(picture, { 0.0f, 0.0f, -0.2f }, "GFX/HUD/button_achievement_overlay1_168");
    icon = &SpriteAt(picture, { ICON_SIZE / 2.0f, ICON_SIZE / 2.0f, -0.3f },
                     "GFX/Items/achievements/" + achievementData->gfx);
}

// ---- It follows its record

ComponentAchievement::State ComponentAchievement::StateNow() const
{
    const AchievementData& data = *achievementData;
    // An achieved goal never shows less than full, even if the amount is lower: 40 of 50 reads as
    // 50.
    return { data.achieved ? std::max(data.amount, data.amountRequirement) : data.amount, IsUnlocked(data.statueLevel),
             data.achieved, data.collected };
}

void ComponentAchievement::ShowState()
{
    shown = StateNow();
    bar->SetProgress(shown.progress, achievementData->amountRequirement);
    bar->SetLocked(!shown.unlocked);
    frame->SetVariation(shown.unlocked);
    // The lock picture keeps its full colour; only an open tier's unachieved frame is dimmed.
    frame->SetColor(shown.unlocked && !shown.achieved ? Grey(0.8f) : WHITE);
    icon->color = !shown.unlocked ? Grey(0.7f, 0.8f) : shown.achieved ? WHITE : Grey(0.9f, 0.9f);
    rewardIcon->SetVariation(shown.collected);
    highlight->enabled = collectCheckMark->enabled = shown.collected;
}

void ComponentAchievement::OnStep(float seconds)
{
    if (achievementData && StateNow() != shown)
        ShowState();
    // Runs once for each collecting, because Celebrate clears the button that is tested here. A
    // row created as already collected has no button and so never celebrates.
    if (shown.collected && collectButton)
        Celebrate();
    if (scaleUpCounter > 0.0f)
        Pulse(seconds);
}

void ComponentAchievement::Celebrate()
{
    collectButton->Dispose();
    collectButton->sceneObject->Destroy();
    // Show, Hide and OnStep test this link, so it must not outlive the button.
    collectButton = nullptr;
    const Vector3 mark = collectCheckMark->sceneObject->Position();
    EmptyAt(sceneObject, { mark.x, mark.y, -2.0f })
        ->Add<HonorSpawn>()
        .Create(sceneObject, achievementData->honorPoints, 1.0f, 1.0f);
    scaleUpCounter = 1.0f;
}

void ComponentAchievement::Pulse(float seconds)
{
    // Falls from 1 to 0 in a third of a second. The swell climbs to 0.5 halfway and returns to 0,
    // so the check mark peaks at 1.5 and the reward icon at 1.125, and both end at the scale they
    // began with.
    scaleUpCounter = MoveTowards(scaleUpCounter, 0.0f, 3.0f * seconds);
    const float swell = std::min(scaleUpCounter, 1.0f - scaleUpCounter);
    rewardIcon->sceneObject->SetScale(CHECK_BOX_SCALE * (1.0f + swell));
    collectCheckMark->sceneObject->SetScale(1.0f + swell);
    icon->sceneObject->SetScale(1.0f + 0.33f * swell);
}

void ComponentAchievement::Show()
{
    if (collectButton)
        collectButton->Show();
}

void ComponentAchievement::Hide()
{
    if (collectButton)
        collectButton->Hide();
}

// ---- The box

void ShowLockableHeadline(ComponentText& headline, const std::string& text, bool locked)
{
    const float alpha = locked ? 0.7f : 1.0f;
    headline.SetText(locked ? text + " (" + GetText("LOCKED") + ")" : text);
    headline.SetColor(WHITE.WithAlpha(alpha), BLACK.WithAlpha(alpha));
}

void MenuComponentAchievements::UpdateComponents()
{
    const auto& achievements = Game().achievementManager->achievementList;
    // The highlight counts from 0, the tiers from 1.
    levelSelection = Game().achievementManager->statueSelectionHighlight + 1;
    RemoveAllComponents();
    // Walked backwards, with the headline added last, as the box is stacked from the bottom up.
    for (auto achievement = achievements.rbegin(); achievement != achievements.rend(); ++achievement)
        if ((*achievement)->statueLevel == levelSelection)
            AddRow<ComponentAchievement>().Create(**achievement);
    // Taken before the headline is added, so it counts achievements alone.
    slots = static_cast<int>(componentList.size());
    headerText = &AddHeadline(TIERS[levelSelection - 1].headline, 41.0f);
    ShowHeader();
    ForceHeightCorrection();
    UpdateBasePositions();
}

int MenuComponentAchievements::CountCompleted() const
{
    // Counts what is achieved, whether or not it has been collected.
    return static_cast<int>(std::ranges::count_if(Game().achievementManager->achievementList, [this](const auto& a) {
        return a->statueLevel == levelSelection && a->achieved;
    }));
}

void MenuComponentAchievements::ShowHeader()
{
    // Both values are kept as what the header now shows, for Update to compare with.
    completed = CountCompleted();
    isLocked = !IsUnlocked(levelSelection);
    const std::string count = isLocked ? "" : " (" + std::to_string(completed) + "/" + std::to_string(slots) + ")";
    ShowLockableHeadline(*headerText, GetText(TIERS[levelSelection - 1].headline) + count, isLocked);
}

void MenuComponentAchievements::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // While nothing changes, isLocked is the opposite of IsUnlocked, so equal values mean that the
    // lock has changed. There is no header until UpdateComponents has run once.
    if (headerText && (completed != CountCompleted() || isLocked == IsUnlocked(levelSelection)))
        ShowHeader();
}

void MenuComponentAchievements::OnEventReceived(const GameEvent& event)
{
    // The event's payload isn't read: the new tier comes from the manager's highlight, which must
    // be set by then.
    if (event.eventType == GAME_EVENT_SELECT_STATUE)
        UpdateComponents();
}
