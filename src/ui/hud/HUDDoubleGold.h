#pragma once

#include "engine/Scene.h"

#include <vector>

class GoldFX;
class HUDManager;
class TextRenderer;
class TiledBar;

/// The two bars that slide in from the right while heroes pay double: the time left, and the second copy of the
/// earnings. Coins fly from it when it is paid out.
class HUDDoubleGold : public Component
{
public:
    /// Most coins in flight at once.
    static constexpr int POOL_SIZE_LIMIT = 50;

    void Create(HUDManager& hud, float hudWidth, float hudHeight);
    void Update(float seconds);

private:
    void UpdateEarnings();
    void UpdateTime();
    void PlaceBars();
    void CreateGoldFX(int gold);
    GoldFX& TakeCoin();
    void ReleaseCoins();

    Link<HUDManager> hud;
    float hudWidth = 0.0f, y = 0.0f, earnY = 0.0f;
    Link<TiledBar> timeBar, earnBar;
    Link<TextRenderer> timeText, earnText;
    Link<SceneObject> earnIcon;
    int visualDoubleGold = -1, visualDoubleTimer = -1; // so that the first step writes both
    float doubleGoldStatus = 0.0f, doubleGoldEarnStatus = 0.0f;
    std::vector<Link<GoldFX>> coins;
    int coinsInFlight = 0, goldForNextCoin = 0;
};
