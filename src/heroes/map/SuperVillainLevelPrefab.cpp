/*
 * Draws a badge with a level and, if asked for, a countdown and a life bar. Create has to run
 * before the first step that finds superVillain set, since the updates write to the texts it
 * makes. Each step compares the villain and the HeroManager's clock with the values last shown,
 * and touches text or bar only when they differ.
 */
#include "heroes/map/SuperVillainLevelPrefab.h"

#include "core/GameManager.h"
#include "heroes/HeroManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>

namespace
{
constexpr const char* WHITE_SQUARE = "GFX/HUD/white32x32";
constexpr float BAND_WIDTH = 64.0f, BAND_Y = 32.0f, LIFE_BAR_HEIGHT = 4.0f;
constexpr Color OUTLINE{ 0.1f, 0.1f, 0.1f, 1.0f };
}

void SuperVillainLevelPrefab::Create(int level, bool hasTimer)
{
    visualLevel = level;
    rootObject = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    SpriteAt(rootObject, { 0.0f, 0.0f, -0.02f }, "GFX/HUD/level_button_64_dark_alpha_evil", 0.75f);
    levelText = &TextAt(rootObject, { 0.0f, 0.0f, -0.03f }, std::to_string(level), 18.0f, { .outline = OUTLINE });
    if (!hasTimer)
        return;
    SpriteRenderer& band = SpriteAt(rootObject, { 0.0f, BAND_Y, 0.0f }, WHITE_SQUARE);
    band.sceneObject->SetScale(BAND_WIDTH / 32.0f, 1.0f);
    band.color = BLACK.WithAlpha(0.5f);
    timerText = &TextAt(rootObject, { 0.0f, BAND_Y, -0.03f }, std::string("5:00"), 16.0f, { .outline = OUTLINE });
    SpriteRenderer& life = SpriteAt(rootObject, {}, WHITE_SQUARE, 0.0f);
    life.color = { 1.0f, 0.75f, 0.0f, 0.5f };
    timerLifeBar = life.sceneObject;
}

void SuperVillainLevelPrefab::SetVisible(bool visible)
{
    rootObject->SetActive(visible);
}

void SuperVillainLevelPrefab::OnStep(float seconds)
{
    if (!superVillain)
        return;
    UpdateLevel(seconds);
    // timerText exists only if Create was told to add a timer, so it also tells whether there is a
    // life bar.
    if (timerText)
        UpdateTimer();
}

void SuperVillainLevelPrefab::UpdateLevel(float seconds)
{
    if (superVillain->level != visualLevel)
    {
        visualLevel = superVillain->level;
        levelText->SetText(std::to_string(visualLevel));
        levelScaleFX = 0.25f;
    }
    if (levelScaleFX <= 0.0f)
        return;
    // A new level starts at 1.25 times the normal size and shrinks back within a quarter of a
    // second.
    levelScaleFX = std::max(levelScaleFX - seconds, 0.0f);
    levelText->sceneObject->SetScale(TEXT_SCALE * (1.0f + levelScaleFX));
}

void SuperVillainLevelPrefab::UpdateTimer()
{
    const float timeLeft = Game().heroManager->superVillainCombatTimeLeft;
    if (const int whole = static_cast<int>(timeLeft); std::exchange(visualTimer, whole) != whole)
        timerText->SetText(HUDManager::CountdownToString(timeLeft));

    // The lower bound of 1 avoids a division by zero when maxHealth is 0.
    const float life = std::clamp(superVillain->health / std::max(superVillain->maxHealth, 1.0f), 0.0f, 1.0f);
    if (std::exchange(visualLifePercentage, life) == life)
        return;
    // The bar scales around its centre, so it also moves left to keep its left edge in place. At
    // half life it is 32 wide and centred at -16, and reaches from -32 to 0.
    timerLifeBar->SetScale(BAND_WIDTH * life / 32.0f, LIFE_BAR_HEIGHT / 32.0f);
    timerLifeBar->SetPosition(-BAND_WIDTH / 2.0f * (1.0f - life), BAND_Y + 16.0f - LIFE_BAR_HEIGHT / 2.0f, -0.01f);
}
