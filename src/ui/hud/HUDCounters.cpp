/*
 * Moves the numbers of the HUD towards the values in the player data, a little in each step, and
 * lets them grow for a moment on a gain. The visual... fields hold what is on screen; a method
 * compares them with the real value, takes a step and rewrites its texts. OnStep drives all this
 * in a fixed order, while a level-up event corrects the level bar. Boss glow, hero list button and
 * frame rate are brought up to date in the same step.
 */
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDDoubleGold.h"
#include "ui/hud/HUDManager.h"
#include "ui/hud/HUDQuestBox.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <numeric>

namespace
{
constexpr int MUCH_GOLD = 9'999'999, MANY_DIAMONDS = 99'999;
constexpr float GROWTH_OF_MUCH_GOLD = 1.2f, GROWTH_OF_MANY_DIAMONDS = 0.2f; // beside them is the green plus
constexpr float LARGEST_LIST_BUTTON = 0.6f;
constexpr float HERO_TEXT_Y = 32.0f;
constexpr Color LIGHT_GREEN{ 0.5f, 1.0f, 0.5f, 1.0f };

/// The next number on the way to the balance: large steps first, the last ones by one. Losses go down at any speed.
int Roll(int shown, int balance, int divisor, int largestGain)
{
    // With a divisor of 17, a gain of 1000 starts with 1000 / 17 + 1 = 59, and one of 5 goes by
    // one. The quotient is always smaller than what is missing, so the added 1 can't overshoot.
    // Losses mirror this, as integer division rounds towards zero.
    const int missing = balance - shown;
    if (missing > 0)
        return shown + std::min(missing / divisor, largestGain) + 1;
    return missing < 0 ? shown + missing / divisor - 1 : shown;
}

void MoveText(TextRenderer& text, float x, float y)
{
    text.sceneObject->SetPosition(x, y, text.sceneObject->Position().z);
}
}

// ---- Growing numbers

void CounterPop::Start()
{
    // A running pop isn't restarted. A rolling number calls this in every step and would otherwise
    // stay at the beginning of its growth.
    if (timeLeft <= 0.0f)
        timeLeft = DURATION;
}

void CounterPop::Update(TextRenderer& text, float seconds, float growth)
{
    if (timeLeft <= 0.0f)
        return;
    timeLeft = std::max(timeLeft - seconds, 0.0f);
    // The size peaks after about a third of DURATION, is back after two thirds and rests for the
    // last one. A number that keeps rolling therefore pulses with pauses, and the last update
    // leaves it at exactly TEXT_SCALE.
    float larger = 0.0f; // up, down again, and a rest
    if (timeLeft > 0.66f * DURATION)
        larger = DURATION - timeLeft;
    else if (timeLeft > 0.33f * DURATION)
        larger = timeLeft - 0.33f * DURATION;
    text.sceneObject->SetScale(TEXT_SCALE * (1.0f + larger * growth));
}

// ---- A step

void HUDManager::OnStep(float seconds)
{
    if (Game().isLoading || !playerData)
        return;
    // Sent once, in the first step with player data and loading finished.
    if (!std::exchange(hasStarted, true))
        SendEvent(GAME_EVENT_HUD_STARTED);
    UpdateDisplayMode(seconds);
    // The rolling comes before UpdatePops, so a pop started here shows in the same step. The one
    // for heroes is started later, in UpdateInviteLine, and shows from the next step on.
    RollCurrencies();
    RollUnicorns();
    RollXP(seconds);
    doubleGold->Update(seconds);
    UpdatePops(seconds);
    UpdateInviteLine();
    UpdateHeroListButton(seconds);
    UpdateBossGlow(seconds);
    questBox->Update(seconds);
    UpdateFps(seconds);
}

void HUDManager::RollCurrencies()
{
    const auto roll = [](int& shown, int balance, int divisor, int largestGain, TextRenderer& text, CounterPop& pop) {
        if (shown == balance)
            return;
        // Must be asked before shown moves; only a gain makes the number grow.
        if (shown < balance)
            pop.Start();
        shown = Roll(shown, balance, divisor, largestGain);
        text.SetText(GetNumberText(shown));
    };
    // Gold closes about a 17th of the gap in each step and at most 13378, diamonds about a 13th
    // and at most 74.
    roll(visualGold, playerData->gold, 17, 13377, *goldText, goldPop);
    roll(visualDiamonds, playerData->diamonds, 13, 73, *diamondText, diamondPop);
}

/// New ones are only counted in where the player sees them come.
void HUDManager::RollUnicorns()
{
    const int unicorns = playerData->sendUnicorn;
    if (visualUnicorns == unicorns || (visualUnicorns < unicorns && displayMode != MODE_FULL))
        return;
    if (visualUnicorns < unicorns)
        unicornPop.Start();
    // One in each step, up or down. Losses are shown in any display mode.
    visualUnicorns += visualUnicorns < unicorns ? 1 : -1;
    UpdateUnicornBox();
}

void HUDManager::UpdatePops(float seconds)
{
    xpPop.Update(*levelText, seconds);
    diamondPop.Update(*diamondText, seconds,
                      visualDiamonds > MANY_DIAMONDS ? GROWTH_OF_MANY_DIAMONDS : CounterPop::GROWTH);
    goldPop.Update(*goldText, seconds, visualGold > MUCH_GOLD ? GROWTH_OF_MUCH_GOLD : CounterPop::GROWTH);
    heroPop.Update(*heroCountText, seconds);
    unicornPop.Update(*unicornCountText, seconds);
}

// ---- City level

void HUDManager::RollXP(float seconds)
{
    int64_t step = 0;
    if (visualXPMissing >= 1)
    {
        const int64_t largest = PlayerData::GetXPForLevel(visualLevel) / 10;
        // About a 23rd of what is missing, but at most a tenth of the level. With 460 missing and
        // 1000 for the level, 460 / 23 + 1 = 21 points move. Bar and number gain what
        // visualXPMissing loses, so the points still to come always stay right.
        step = visualXPMissing / 23 < largest ? visualXPMissing / 23 + 1 : largest;
        visualXPBar += step;
        visualXPNumber += step;
        visualXPMissing -= step;
        xpPop.Start();
        if (step > 0)
            levelFillTint = std::min(levelFillTint + seconds, 1.0f);
        UpdateLevelBar();
    }
    // Below 23 missing points the step is 1, and the colour already fades while the last ones come
    // in. It fades at twice the speed at which it rises, so it wins over the rise above.
    if (levelFillTint > 0.0f && (step == 1 || visualXPBar == playerData->cityLevelXPLong))
        levelFillTint = std::max(levelFillTint - 2.0f * seconds, 0.0f);
    levelFill->color = { 1.0f, 1.0f - 0.2f * levelFillTint, 1.0f - 0.4f * levelFillTint, 1.0f };
}

/// A full bar goes on in the next level, before the level-up screen has been seen.
void HUDManager::UpdateLevelBar()
{
    constexpr float LEFT = 20.0f, FULL_WIDTH = 260.0f, FILL_SIZE = 32.0f;
    const int levelBefore = visualLevel;
    // Takes off the cost of the old level before counting up, for as many levels as the points
    // fill. With 250 points and levels that cost 100 and 120, it ends two levels higher with 30.
    while (visualXPBar >= PlayerData::GetXPForLevel(visualLevel))
        visualXPBar -= PlayerData::GetXPForLevel(visualLevel++);
    // UpdateLevelText calls back into this method. The bar is now below the cost of its level, so
    // the second round changes no level and draws.
    if (visualLevel != levelBefore)
        return UpdateLevelText();

    const float full = static_cast<float>(PlayerData::GetXPForLevel(visualLevel));
    const float width = std::clamp(visualXPBar / full, 0.0f, 1.0f) * FULL_WIDTH;
    SceneObject& fill = *levelFill->sceneObject;
    // Moving the middle by half the width keeps the left end at 20. A half-full bar is 130 wide
    // with its middle at 85.
    fill.SetPosition(LEFT + width / 2.0f, fill.Position().y, fill.Position().z);
    fill.SetScale(width / FILL_SIZE, 1.25f);
    levelText->SetText(GetNumberText(visualXPNumber) + " " + GetText("RP"));
}

void HUDManager::UpdateLevelText()
{
    cityHeaderText->SetText(GetText("LEVEL") + " " + std::to_string(visualLevel));
    UpdateLevelBar();
}

// ---- Heroes and their unicorn

/// One centred text in two parts, of which only the first changes its colour and grows.
void HUDManager::UpdateHeroCount()
{
    constexpr float MIDDLE = 150.0f;
    const int heroes = playerData->heroCount, most = playerData->GetMaxHeroCount();
    maxVisitorChanged = true; // the line below the unicorn names it too
    heroCountText->SetText(std::to_string(heroes));
    maxHeroText->SetText("/" + std::to_string(most));
    heroCountText->SetFaceColor(heroes >= most ? LIGHT_GREEN : WHITE);
    // Each part is moved by half the width of the other, so both texts must be set before they are
    // measured. With widths 40 and 60 the middles are at 120 and 170, and the whole reaches from
    // 100 to 200 around 150.
    MoveText(*heroCountText, MIDDLE - TextWidth(*maxHeroText) / 2.0f, HERO_TEXT_Y);
    MoveText(*maxHeroText, MIDDLE + TextWidth(*heroCountText) / 2.0f, HERO_TEXT_Y);
}

void HUDManager::UpdateUnicornBox()
{
    const int most = playerData->sendUnicornMax, food = playerData->unicornFood;
    // Food takes the place of the count only when the shown count is down to zero, so the box
    // waits for the roll to finish.
    const bool livesOnFood = visualUnicorns <= 0 && food != 0;
    unicornFoodImage->sceneObject->SetActive(livesOnFood);
    unicornZeroText->sceneObject->SetActive(livesOnFood);
    if (livesOnFood)
    {
        unicornCountText->SetText(std::to_string(food));
        unicornImage->sceneObject->SetPosition(36, 100, -0.2f);
        unicornImage->sceneObject->SetScale(0.375f);
    }
    else
    {
        const std::string count = std::to_string(visualUnicorns);
        const bool isRecharging = visualUnicorns < most;
        // Three of five reads "3/5"; more than the maximum, such as seven, reads just "7". While
        // one is recharging the text moves up to make room for the countdown.
        unicornCountText->SetText(visualUnicorns > most ? count : count + "/" + std::to_string(most));
        MoveText(*unicornCountText, 120, isRecharging ? 146 : 126);
        unicornCooldownText->sceneObject->SetActive(isRecharging);
        unicornImage->sceneObject->SetPosition(64, 128, -0.2f);
        unicornImage->sceneObject->SetScale(0.75f);
    }
    UpdateUnicornCooldown();
}

void HUDManager::UpdateUnicornCooldown()
{
    unicornCooldownText->SetText(GetText("PLUS_ONE_IN") + CountdownToString(playerData->sendUnicornCooldown));
}

void HUDManager::UpdateInviteLine()
{
    const int heroes = playerData->heroCount, most = playerData->GetMaxHeroCount();
    const TutorialManager* tutorial = Game().tutorialManager;
    const bool isOffered = !tutorial || tutorial->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_POTION_SHOP);
    const bool isAway = !isOffered || !playerData->unicornAvailable;
    const UnicornFetchStatus status = isAway           ? UnicornFetchStatus::AWAY
                                      : heroes >= most ? UnicornFetchStatus::FULL
                                                       : UnicornFetchStatus::READY;
    // Must come before visualVisitors is overwritten below. The same goes for the comparison that
    // decides whether the line is written anew.
    if (visualVisitors < heroes)
        heroPop.Start();
    // Runs in every step, but the texts are only rebuilt when status, heroes or their maximum have
    // changed. UpdateHeroCount reports the maximum through maxVisitorChanged.
    const bool isUpToDate = unicornFetchStatus == status && visualVisitors == heroes && !maxVisitorChanged;
    unicornFetchStatus = status;
    visualVisitors = heroes;
    if (isUpToDate)
        return;
    maxVisitorChanged = false;

    if (isAway)
        unicornInviteText->SetText(isOffered ? GetText("ON_THE_WAY") : std::string());
    else if (status == UnicornFetchStatus::FULL)
        unicornInviteText->SetText(GetText("FULL") + " (" + std::to_string(heroes) + "/" + std::to_string(most) + ")");
    else
        unicornInviteText->SetText(GetText("INVITE"));

    // Without the icon the text starts further left and may be 248 wide instead of 188. The limit
    // is divided by TEXT_SCALE because it applies before scaling.
    const float x = isAway ? 28.0f : 88.0f, rightEnd = 276.0f;
    MoveText(*unicornInviteText, x, isAway ? 40.0f : 42.0f);
    unicornInviteText->SetMaxWidth((rightEnd - x) / TEXT_SCALE);
    unicornInviteIcon->enabled = !isAway;
    unicornInviteBar->sceneObject->SetActive(isOffered);
    unicornInviteBar->SetVariation(status == UnicornFetchStatus::READY ? 0 : 1);
}

void HUDManager::UpdateHeroListButton(float seconds)
{
    // Seconds serve directly as scale, so the button needs 0.6 s to reach its full size.
    const float change = Game().MayShowHeroListButton() ? seconds : -seconds;
    heroListScale = std::clamp(heroListScale + change, 0.0f, LARGEST_LIST_BUTTON);
    heroListButton->sceneObject->SetScale(heroListScale);
}

void HUDManager::UpdateBossGlow(float seconds)
{
    const bool isBossComing = Game().heroManager->bossMode;
    // The step that reaches 0 still gets through and hides the icon; after that nothing is left to
    // do.
    if (!isBossComing && bossModeStatus <= 0.0f)
        return;
    bossModeStatus = std::clamp(bossModeStatus + (isBossComing ? seconds : -seconds), 0.0f, 1.0f);
    bossModeIcon->SetVisible(bossModeStatus > 0.0f);
    bossModeIcon->SetBaseScale(bossModeStatus);
}

void HUDManager::UpdateFps(float seconds)
{
    if (!fpsText)
        return;
    // A ring of the latest step times. The number of entries divided by their sum is the mean
    // rate: steps of 0.03125 s give 32.
    fpsData[fpsCounter++ % fpsData.size()] = seconds;
    const float sum = std::accumulate(fpsData.begin(), fpsData.end(), 0.0f);
    fpsText->SetText(std::to_string(static_cast<int>(fpsData.size() / sum)));
}

// ---- Events

void HUDManager::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_SHOW_QUESTS_TOGGLE:
        questBox->ShowNextQuest();
        break;
    case GAME_EVENT_LEVEL_UP:
        visualLevel = playerData->cityLevel;
        // The bar stands as far behind the real points as there are points still to roll in. With
        // 30 points in the new level and 50 missing it starts at -20, which UpdateLevelBar draws
        // as empty until the roll has passed zero.
        visualXPBar = playerData->cityLevelXPLong - visualXPMissing;
        UpdateLevelText();
        break;
    default:
        break;
    }
}
