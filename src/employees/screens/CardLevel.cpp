/*
 * Shows an employee's level on the card and lets the display catch up with the real one step by
 * step. CardLevel keeps its own visible level and fill; Rise moves them towards Target and, at
 * each new level, redraws badge and bar, celebrates and sends an event. StartPulse sets a value to
 * 1 that Pulse then runs down, swelling badge and portrait on the way. Royal employees get no bar
 * from CardLevel, so its frame stays empty and is tested before use. Their bar, crowns and button
 * belong to CardRoyalLevel, which redraws when UpdateRoyalProgress is handed a changed state.
 */
#include "employees/screens/CardLevel.h"

#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeLooks.h"
#include "ui/effects/RisingText.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/LevelPrefab.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

using namespace Card;

namespace
{
constexpr float INSET = SPACER / 2.0f; // of badge and bar in the portrait
constexpr float BADGE_SCALE = 2.0f;
constexpr float BAR_WIDTH = ROW_WIDTH - 100.8f, LEVEL_BAR_HEIGHT = 64.0f, BORDER = 4.0f;
constexpr float RESKILL_ROOM = 64.0f, DIAMOND_ROOM = 42.0f;
constexpr float CROWN_SCALE = 0.8f;
constexpr int CROWNS = 10;

// True for 5, 15, 25 and so on.
bool IsSkillBoost(int level)
{
    return level % 10 == 5;
}

struct Preview
{
    std::string text;
    Color color = { 0.0f, 0.0f, 0.15f };
    bool isViolet = false;
};

// The order of the cases matters: a skill boost is announced even when its level was reached
// before, while a top bonus at 10, 20 or 30 gives way to the note about the highest level.
Preview PreviewOf(int next, int highestReached, EmployeeData::LevelReward reward)
{
    const std::string diamonds = reward.diamonds > 0 ? " + " + std::to_string(reward.diamonds) : "";
    const std::string bonus = ": + " + HUDManager::GetNumberText(reward.xp) + " " + GetText("RP") + diamonds;
    if (IsSkillBoost(next))
        return { GetText("SKILLBOOST") + diamonds, { 0.15f, 0.0f, 0.1f }, true };
    if (next <= highestReached)
        return { Words("NEXT_BONUS_LEVEL_TARGET", { { "$NUMBER", highestReached } }).text };
    if (next % 10 == 0)
        return { GetText("TOP_BONUS") + bonus, { 0.15f, 0.0f, 0.0f }, true };
    return { GetText("BONUS") + bonus };
}

/// Fills that share of a frame, inside its border.
void Fill(TiledBar& bar, const TiledBar& frame, float share)
{
    bar.sceneObject->SetActive(share > 0.0f);
    // A frame 508 wide has 500 inside its borders, so a share of 0.5 gives 250. Shares above 1 are
    // cut so that the bar stays in its frame.
    bar.SetWidth((frame.GetWidth() - 2.0f * BORDER) * std::min(share, 1.0f));
}
}

// ---- Badge and bar

void CardLevel::Create(EmployeeData* employee, SceneObject* picture, float portraitHeight, CardTouch touch)
{
    employeeData = employee;
    portrait = picture;
    // Pulse scales the portrait from this value, so that repeated pulses don't add up.
    portraitScale = picture->Scale().x;
    top = portraitHeight - INSET;
    // The display starts level with the employee, so opening a card celebrates nothing.
    visible = Target();
    visibleHighestLevel = employee->highestLevelReached;
    badge = &LevelBadgeAt(sceneObject, { ROW_WIDTH - INSET, top, -0.6f }, *employee, BADGE_SCALE);
    if (!employee->IsRoyal())
        AddBar(touch);
    ShowLevel();
}

void CardLevel::AddBar(CardTouch touch)
{
    frame = &BarAt(sceneObject, { INSET, top - LEVEL_BAR_HEIGHT, -0.2f }, "HUD/default_white_outline_bar_alpha127b",
                   BAR_WIDTH, LEVEL_BAR_HEIGHT);
    SceneObject* bar = frame->sceneObject;
    // The second picture, violet, is variation 1, which UpdateProgressText chooses for special
    // levels.
    fillBar = &BarAt(bar, { BORDER, BORDER }, { "HUD/default_yellow_bar2", "HUD/default_violet_bar2" }, BAR_WIDTH,
                     LEVEL_BAR_HEIGHT - 2.0f * BORDER);
    glare = &BarAt(bar, { 0, 0, -0.15f }, "HUD/default_white_outline_bar", BAR_WIDTH, LEVEL_BAR_HEIGHT);
    glare->sceneObject->SetActive(false);
    // Text and diamond start at 0, 0 because LineUp places them whenever the text changes.
    rewardText = &TextAt(bar, { 0, 0, -0.2f }, std::string(), 30,
                         { .outlined = false, .room = BAR_WIDTH - RESKILL_ROOM - DIAMOND_ROOM - SPACER });
    rewardIcon = &SpriteAt(bar, { 0, 0, -0.2f }, "GFX/HUD/diamond", 0.3f);
    reskillButton = &IconButtonAt(bar, { BAR_WIDTH - 58.0f, 6.4f, -0.2f }, "GFX/Menu/button_set_back_skillpoints_64",
                                  64, 64, touch.scale, touch.z - 0.02f);
    reskillButton->sceneObject->SetScale(0.8f);
    reskillButton->SetClickEvent(GAME_EVENT_START_RESKILL_EMPLOYEE, employeeData.Get());
}

RisingBar CardLevel::Target() const
{
    const EmployeeData& employee = *employeeData;
    if (!employee.IsRoyal())
        return { employee.level, employee.levelProgress };
    // At the highest royal level there is no next one to fill the bar for, so the target rests at
    // 0.
    return { employee.level, employee.level < employee.royalMaxLevel ? RoyalProgressOf(employee) : 0.0f };
}

void CardLevel::ShowLevel()
{
    badge->SetLevel(visible.level);
    if (!frame)
        return;
    // At level 1 there is no training to take back.
    reskillButton->sceneObject->SetActive(visible.level > 1);
    UpdateProgressText();
    ShowFill();
}

void CardLevel::ShowFill()
{
    // At the highest level the bar is full, whatever the fill says.
    if (frame)
        Fill(*fillBar, *frame, visible.level >= employeeData->GetMaxLevel() ? 1.0f : visible.fill);
}

EmployeeData::LevelReward CardLevel::NextReward() const
{
    // Compares with the highest level shown so far, not with the employee's, which may already be
    // further on. With 14 reached before and the bar at 12, levels 13 and 14 pay nothing; once the
    // bar stands at 14, the reward for 15 appears.
    const bool pays =
        !employeeData->IsRoyal() && visible.level >= visibleHighestLevel && visible.level < employeeData->GetMaxLevel();
    return pays ? EmployeeData::GetLevelReward(visible.level + 1) : EmployeeData::LevelReward{};
}

void CardLevel::UpdateProgressText()
{
    const EmployeeData::LevelReward reward = NextReward();
    const Preview preview = visible.level >= employeeData->GetMaxLevel()
                                ? Preview{ GetText("MAXIMUM_LEVEL_REACHED"), { 0.3f, 0.15f, 0.0f } }
                                : PreviewOf(visible.level + 1, visibleHighestLevel, reward);
    rewardText->SetText(preview.text);
    rewardText->SetFaceColor(preview.color);
    rewardIcon->enabled = reward.diamonds > 0;
    fillBar->SetVariation(preview.isViolet ? 1 : 0);
    // Where the reskill button shows, the text is centred in the room to its left.
    const float room = BAR_WIDTH - (visible.level > 1 ? RESKILL_ROOM - INSET : 0.0f);
    // Must come after the text and the icon's enabled flag are set, since LineUp measures the one
    // and skips a disabled other.
    LineUp({ room / 2.0f, LEVEL_BAR_HEIGHT / 2.0f }, 4.0f, { rewardText, rewardIcon });
}

// Jumps straight to the employee's state, because the rising bar can only gain levels and never
// lose them.
void CardLevel::Reset()
{
    visible = Target();
    visibleHighestLevel = employeeData->highestLevelReached;
    ShowLevel();
}

// ---- The next level

bool CardLevel::Rise(float seconds)
{
    constexpr float SPEED = 5.0f;
    if (visible == Target())
        return false;
    // Has to be fetched before the bar moves: on the way from 6 to 7 this is the reward for 7,
    // afterwards it would be the one for 8.
    const EmployeeData::LevelReward reward = NextReward();
    if (!visible.Rise(Target(), SPEED, seconds))
    {
        ShowFill();
        return false;
    }
    // Raised before ShowLevel, which needs it to preview the level after this one.
    visibleHighestLevel = std::max(visibleHighestLevel, visible.level);
    ShowLevel();
    Celebrate(reward);
    SendEvent(GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL, employeeData.Get());
    return true;
}

/// The rewards rise on both sides of the portrait, where no words stand.
void CardLevel::Celebrate(EmployeeData::LevelReward reward)
{
    constexpr float FROM_EDGE = 150.0f, START_Y = 70.0f;
    // Decides the sound: royal levels and every fifth level get the bigger one.
    const bool isGreat = employeeData->IsRoyal() || visible.level % 5 == 0;
    StartPulse();
    if (reward.xp > 0)
        RisingTextAt(sceneObject, { FROM_EDGE + 20.0f, START_Y, -2.0f },
                     "+ " + HUDManager::GetNumberText(reward.xp) + " " + GetText("RP"));
    if (reward.diamonds > 0)
        EmptyAt(sceneObject, { ROW_WIDTH - FROM_EDGE, START_Y, -1.5f })
            ->Add<DiamondSpawn>()
            .Create(nullptr, reward.diamonds, 0.7f, 4.0f);
    PlaySFX(isGreat ? SFX::BOOST_LVL_UP : SFX::KACHING_1);
}

void CardLevel::StartPulse()
{
    levelUpStatusValue = 1.0f;
    for (const float size : { 3.4f, 2.6f })
        FlashAt(sceneObject, { ROW_WIDTH / 2.0f, top / 2.0f, portrait->Position().z + 0.02f }, size, 1.1f);
    FlashAt(sceneObject, { ROW_WIDTH - INSET - 32.0f, top - 32.0f, -0.55f }, 1.6f, 0.6f);
}

float CardLevel::Pulse(float seconds)
{
    constexpr float SPEED = 3.0f;
    if (levelUpStatusValue <= 0.0f)
        return 0.0f;
    levelUpStatusValue = std::max(levelUpStatusValue - SPEED * seconds, 0.0f);
    // Rises from 0 to 0.75 at half time and falls back to 0. At the peak the badge has scale 2.75
    // and sits 12 further right and up, and the portrait is about 11 percent larger. The whole
    // takes a third of a second, and the last step puts both back at rest.
    const float pulse = 1.5f * std::min(levelUpStatusValue, 1.0f - levelUpStatusValue);
    badge->sceneObject->SetPosition(ROW_WIDTH - INSET + 16.0f * pulse, top + 16.0f * pulse, -0.6f);
    badge->sceneObject->SetScale(BADGE_SCALE + pulse);
    portrait->SetScale(portraitScale * (1.0f + 0.15f * pulse));
    if (frame)
    {
        // The glare fades with the value itself, not with the pulse, so it is brightest at the
        // start.
        glare->sceneObject->SetActive(levelUpStatusValue > 0.0f);
        glare->SetOpacity(levelUpStatusValue);
    }
    return pulse;
}

// ---- Royal levels

void CardRoyalLevel::Create(EmployeeData* employee, CardTouch touch)
{
    constexpr float BUTTON_WIDTH = 180.0f;
    employeeData = employee;
    for (int i = 0; i < CROWNS; ++i)
        crowns.emplace_back(&ToggleAt(sceneObject, { ROW_WIDTH * (i + 0.5f) / CROWNS, HEIGHT - CROWNS_HEIGHT / 2.0f },
                                      { "GFX/HUD/employee_skill_crown_empty", "GFX/HUD/employee_skill_crown_filled" }));

    // Levels are for sale only to those who are in the team.
    const float width = ROW_WIDTH - (employee->employeeCollected ? BUTTON_WIDTH + INSET : 0.0f);
    frame = &BarAt(sceneObject, {}, "HUD/default_white_outline_bar", width, BAR_HEIGHT);
    fillBar = &BarAt(frame->sceneObject, { BORDER, BORDER }, "HUD/default_yellow_bar2", width, BAR_HEIGHT - 2 * BORDER);
    scoreText = &TextAt(frame->sceneObject, { width / 2.0f, BAR_HEIGHT / 2.0f, -0.2f }, std::string(), 35,
                        { .face = Grey(0.25f), .outline = WHITE.WithAlpha(0.6f), .room = width - 2.0f * SPACER });
    if (employee->employeeCollected)
    {
        buyButton.Create(sceneObject, { ROW_WIDTH - BUTTON_WIDTH, 0 }, BUTTON_WIDTH, BAR_HEIGHT, 35, touch.InFront(1));
        buyButton.button->SetClickEvent(GAME_EVENT_BUY_ROYAL_UPGRADE_START, employee);
    }
    // The level of -1 that shown starts with makes this first call draw in any case.
    UpdateRoyalProgress({ employee->level, RoyalProgressOf(*employee) });
    ShowPulse(0.0f);
}

void CardRoyalLevel::UpdateRoyalProgress(const RisingBar& visible)
{
    // Stores the new state and compares it with the old one in one go, so an unchanged bar costs
    // no redraw.
    if (std::exchange(shown, visible) == visible)
        return;
    const EmployeeData& employee = *employeeData;
    const bool isHighest = visible.level >= employee.royalMaxLevel;
    // While the bar is still moving, score and price are worked out from its fill: half of 30
    // shows 15. Once it has arrived, the employee's exact values are used, free of rounding.
    const bool isSettled = visible == RisingBar{ employee.level, RoyalProgressOf(employee) };
    const int needed = EmployeeManager::GetRoyalLevelMaxCollectValue(employee.uniqueID, visible.level);
    const int score = isSettled ? employee.royalLevelCollect : static_cast<int>(visible.fill * needed);

    for (int i = 0; i < CROWNS; ++i)
        crowns[i]->SetVariation(i < visible.level ? 1 : 0);
    Fill(*fillBar, *frame, isHighest ? 1.0f : visible.fill);
    scoreText->SetText(isHighest ? GetText("MAX")
                                 : HUDManager::GetNumberText(score) + "/" + HUDManager::GetNumberText(needed));
    // Employees outside the team have no button to update.
    if (!buyButton.button)
        return;
    const int price = isSettled ? EmployeeManager::GetRoyalLevelMaxDiamondCost(employee)
                                : EmployeeManager::GetRoyalLevelMaxDiamondCost(visible.level, visible.fill);
    if (isHighest)
        buyButton.Show(std::string(), 0, Currency::CONDITIONAL_ALWAYS_DISABLED);
    else
        buyButton.Show(HUDManager::GetNumberText(price), price, Currency::DIAMONDS);
}

void CardRoyalLevel::ShowPulse(float pulse)
{
    // The crown of the current level swells most: at a pulse of 0.75 it reaches 1.325, the others
    // 1.025. At level 0 none stands out.
    for (int i = 0; i < CROWNS; ++i)
        crowns[i]->sceneObject->SetScale(CROWN_SCALE + (i == shown.level - 1 ? 0.7f : 0.3f) * pulse);
}
