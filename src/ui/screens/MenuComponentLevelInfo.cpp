/*
 * Shows the city level with a bar that runs after the player's real experience instead of jumping
 * to it. AddComponents starts the shown values at the real ones; Update then closes the gap bit by
 * bit and goes on to the next level when the bar is full. The bar and the player may change level
 * at different times, and rolledOverXP makes up for the difference.
 */
#include "ui/screens/MenuComponentLevelInfo.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ProgressBar.h"

void MenuComponentLevelInfo::AddComponents()
{
    constexpr float HEADLINE_HEIGHT = 104.0f, REST = 48.0f;
    const PlayerData& player = *Game().playerData;
    visualLevel = playerLevel = player.cityLevel;
    visualXP = player.cityLevelXPLong;

    bar = &ProgressBarAt(sceneObject, { spacer, spacer }, RowWidth());
    levelSubText =
        &TextAt(sceneObject, {}, std::string(), 30,
                { .pivot = TextPivot::LEFT_MIDDLE, .face = DARK_GREY, .outlined = false, .wrap = RowWidth() });
    levelText = &TextAt(sceneObject, {}, std::string(), 42, { .pivot = TextPivot::LEFT_MIDDLE, .room = RowWidth() });
    // UpdateTexts goes first because it sets visualMaxXP, by which UpdateBar divides. The text
    // must also be there before its height is measured below.
    UpdateTexts();
    UpdateBar();

    const float subTextHeight = TextHeight(*levelSubText);
    totalHeight = ProgressBar::HEIGHT + HEADLINE_HEIGHT + REST + subTextHeight;
    levelSubText->sceneObject->SetPosition(spacer, totalHeight - HEADLINE_HEIGHT - subTextHeight / 2.0f, -0.1f);
    levelText->sceneObject->SetPosition(spacer, totalHeight - HEADLINE_HEIGHT / 2.0f, -0.1f);
}

void MenuComponentLevelInfo::UpdateTexts()
{
    visualMaxXP = PlayerData::GetXPForLevel(visualLevel);
    levelText->SetText(GetText("INFO_CURRENT_LEVEL") + std::to_string(visualLevel));
    const bool isHighest = visualLevel >= Game().edition.MAX_LEVEL;
    levelSubText->SetText(isHighest ? GetText("INFO_HIGHEST_LEVEL")
                                    : Words("INFO_NEXT_LEVEL", { { "$NUMBER", visualMaxXP } }).text);
}

void MenuComponentLevelInfo::UpdateBar()
{
    bar->SetShare(static_cast<float>(visualXP) / static_cast<float>(visualMaxXP));
    bar->SetText(HUDManager::GetNumberText(visualXP) + " / " + HUDManager::GetNumberText(visualMaxXP) + " " +
                 GetText("RP"));
}

/// The bar goes on in the next level before the player has seen the level-up screen.
void MenuComponentLevelInfo::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    const PlayerData& player = *Game().playerData;
    // If the player leaves a level of 100 while the bar shows 90, and has 30 in the new one,
    // rolledOverXP becomes -100 and 30 + 100 - 90 = 40 are missing.
    for (; playerLevel < player.cityLevel; ++playerLevel)
        rolledOverXP -= PlayerData::GetXPForLevel(playerLevel);

    const int64_t missing = player.cityLevelXPLong - rolledOverXP - visualXP;
    if (missing == 0)
        return;
    // 40 missing give a step of 3. The + 1 brings in the last few one by one without passing the
    // goal.
    visualXP += missing / 17 + 1;
    if (visualXP >= visualMaxXP)
    {
        // Needs the maximum of the level just filled, so it comes before UpdateTexts.
        visualXP -= visualMaxXP;
        rolledOverXP += visualMaxXP;
        ++visualLevel;
        UpdateTexts();
    }
    UpdateBar();
}
