/*
 * Slides two bars in from the right edge, one with the time left for bonus gold and one with the
 * amount, and lets coins fly when the amount drops. Update does it all in each step: it moves the
 * two slide states, refreshes the texts, places the bars and takes back coins that have finished.
 * PlaceBars comes after the texts, because the width of the one bar and the time on the other
 * decide how far they come in. Coins are kept in a list and used again.
 */
#include "ui/hud/HUDDoubleGold.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

namespace
{
constexpr float TIME_WIDTH = 280.0f, TIME_HEIGHT = 64.0f, EARN_WIDTH = 200.0f, EARN_HEIGHT = 52.0f;
constexpr float BEYOND_THE_EDGE = 16.0f; // hides the round ends
constexpr float ICON_WIDTH = 84.0f, RIGHT_OF_TIME = 48.0f;
constexpr float SLIDE_TIME = HUDManager::TOGGLE_DISPLAY_MODE_STATUS_TIME;
constexpr int GOLD_PER_COIN = 10;

/// How much of the bar the time needs, by its length.
float ShareForTime(int seconds)
{
    // A shorter time text needs less of the bar: below an hour 238 of the 280 come into view,
    // below ten hours 266.
    return seconds < 3600 ? 0.85f : seconds < 36000 ? 0.95f : 1.0f;
}

float Slide(float status, bool in, float seconds)
{
    // Status 0 is outside and 1 fully in. A bar that turns round midway goes on from where it is.
    return std::clamp(status + (in ? seconds : -seconds) / SLIDE_TIME, 0.0f, 1.0f);
}
}

void HUDDoubleGold::Create(HUDManager& owner, float w, float h)
{
    hud = &owner;
    hudWidth = w;
    y = h - 304.0f;
    earnY = h - 352.0f;
    const TextStyle right{ .pivot = TextPivot::RIGHT_MIDDLE };

    // Both bars start wholly beyond the edge, which matches the status 0 that PlaceBars works
    // with.
    timeBar = &BarAt(sceneObject, { w + BEYOND_THE_EDGE, y, 0 }, "HUD/default_HUD_alpha_bar", TIME_WIDTH, TIME_HEIGHT);
    SpriteAt(timeBar->sceneObject, { 32, 32 }, "GFX/HUD/gold_2x");
    timeText = &TextAt(timeBar->sceneObject, { 232, 32 }, std::string(), 35, right);

    earnBar =
        &BarAt(sceneObject, { w + BEYOND_THE_EDGE, earnY, 0.3f }, "HUD/default_brown_bar", EARN_WIDTH, EARN_HEIGHT);
    earnIcon = SpriteAt(earnBar->sceneObject, { 92, 26 }, "GFX/HUD/gold_64", 0.6f).sceneObject;
    earnText = &TextAt(earnBar->sceneObject, { 92, 26 }, "0", 28, right);
}

void HUDDoubleGold::Update(float seconds)
{
    const GameManager& game = Game();
    const PlayerData& player = *game.playerData;
    // It would lie on their close buttons.
    const bool isInTheWay = game.showHeroList || game.showBuildingSelectMenu || game.showMenuConfig;
    const bool mayShow = (player.bonusGoldActive || player.bonusGold > 0) &&
                         hud->targetDisplayMode == HUDManager::MODE_FULL && !isInTheWay &&
                         !game.showHeroSelectOverlay && !game.tutorialManager->tutorialScreen;
    doubleGoldStatus = Slide(doubleGoldStatus, mayShow, seconds);
    // The amount needs gold as well, so this bar leaves when the gold is used up, while the time
    // may stay.
    doubleGoldEarnStatus = Slide(doubleGoldEarnStatus, mayShow && player.bonusGold > 0, seconds);
    UpdateEarnings();
    UpdateTime();
    PlaceBars();
    ReleaseCoins();
}

void HUDDoubleGold::UpdateEarnings()
{
    const int gold = Game().playerData->bonusGold;
    if (visualDoubleGold == gold)
        return;
    // Only a drop makes coins, as many as the difference is worth. It needs the old amount, so it
    // comes before the assignment.
    if (visualDoubleGold > gold)
        CreateGoldFX(visualDoubleGold - gold);
    visualDoubleGold = gold;
    earnText->SetText(HUDManager::GetNumberText(gold));
    // The bar grows with the number but is at least 180 wide. A text of 120 gives 220, with the
    // right end of the text at 140 and the icon at 176.
    const float width = std::max(TextWidth(*earnText) + 100.0f, 0.9f * EARN_WIDTH);
    earnBar->SetWidth(width);
    earnText->sceneObject->SetPosition(width - 80.0f, 26.0f, -0.1f);
    earnIcon->SetPosition(width - 44.0f, 26.0f, -0.1f);
}

void HUDDoubleGold::UpdateTime()
{
    const int seconds = Game().playerData->GetBonusGoldTimeRemaining();
    // The text is only rebuilt when the second changes. The stored time may be negative; the shown
    // one stops at zero.
    if (std::exchange(visualDoubleTimer, seconds) != seconds)
        timeText->SetText(HUDManager::CountdownToLongString(static_cast<float>(std::max(seconds, 0))));
}

void HUDDoubleGold::PlaceBars()
{
    const float shown = ShareForTime(visualDoubleTimer) * TIME_WIDTH;
    // Fully in, the bar still has BEYOND_THE_EDGE of its shown length outside. Below an hour its
    // left end stands 222 from the edge.
    timeBar->sceneObject->SetPosition(hudWidth + BEYOND_THE_EDGE - shown * doubleGoldStatus, y, 0.0f);
    timeText->sceneObject->SetPosition(shown - RIGHT_OF_TIME, 32.0f, -0.1f);
    timeText->SetMaxWidth((shown - RIGHT_OF_TIME - ICON_WIDTH) / TEXT_SCALE);
    earnBar->sceneObject->SetPosition(hudWidth + BEYOND_THE_EDGE - earnBar->GetWidth() * doubleGoldEarnStatus, earnY,
                                      0.3f);
}

// ---- Coins

/// At most one coin at a time; the rest of the gold is kept for the next ones.
void HUDDoubleGold::CreateGoldFX(int gold)
{
    constexpr int MOST_SPREAD_COINS = 20;
    constexpr float WIDEST_START = 30.0f;
    // At the limit the gold is dropped before it is added, so it brings no coin later either.
    if (coinsInFlight >= POOL_SIZE_LIMIT)
        return;
    if (coinsInFlight > POOL_SIZE_LIMIT / 2)
    {
        // With more than half of the limit in flight, the saved gold is cut to a tenth and the new
        // gold to half, which thins out the coins.
        goldForNextCoin /= 10;
        gold /= 2;
    }
    goldForNextCoin += gold;
    if (goldForNextCoin < GOLD_PER_COIN)
        return;

    // With 25 gold saved the reach is 3 * 20 + 20 = 80. An offset of 70 is split into a start 30
    // beside the middle and 40 handed to the coin. This coin uses 10 gold and leaves 15 for the
    // next call.
    const int reach = 3 * std::min(goldForNextCoin, MOST_SPREAD_COINS) + 20;
    const float offset = static_cast<float>(Game().decorationRandom.Range(-reach, reach));
    const float start = std::clamp(offset, -WIDEST_START, WIDEST_START);
    GoldFX& coin = TakeCoin();
    coin.SetupForCityMap(offset - start);
    const Vector3 bar = earnBar->sceneObject->Position();
    coin.sceneObject->SetPosition(start + bar.x + EARN_WIDTH / 2.0f, bar.y + TIME_HEIGHT / 2.0f, bar.z - 1.0f);
    goldForNextCoin -= GOLD_PER_COIN;
    ++coinsInFlight;
}

GoldFX& HUDDoubleGold::TakeCoin()
{
    // A coin that has been given back is taken first; a new one is made only when there is none,
    // and stays in the list for later flights.
    for (const Link<GoldFX>& coin : coins)
        if (coin->markedAsUnused)
            return *coin;
    GoldFX& coin = *PrefabFactory::Create(PrefabFactory::GOLD_FX, sceneObject)->Get<GoldFX>();
    coin.CreateGold();
    coins.emplace_back(&coin);
    return coin;
}

void HUDDoubleGold::ReleaseCoins()
{
    // The second test lets a finished coin lower coinsInFlight only once, and not again in every
    // step while it waits.
    for (const Link<GoldFX>& coin : coins)
        if (coin->animationDone && !coin->markedAsUnused)
        {
            coin->markedAsUnused = true;
            --coinsInFlight;
        }
}
