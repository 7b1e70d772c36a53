#pragma once

#include "core/GameEventManager.h"

#include <cstdint>
#include <string>
#include <string>

class PlayerData;

/// The counters and buttons along the top of the screen.
class HUDManager : public Component, public GameEventReceiver
{
public:
    Link<PlayerData> playerData;
    int displayMode = 0, targetDisplayMode = 0;

    // What the counters show; they roll towards the player's balances.
    int visualGold = 0, visualDiamonds = 0, visualVisitors = 0, visualUnicorns = 0, visualLevel = 0;
    int64_t visualXPBar = 0, visualXPNumber = 0, visualXPMissing = 0;

    void Create();
    void Dispose();
    /// 0 full, 1 compact, 2 and 3 out of view.
    void SetDisplayMode(int mode, bool instant);
    void UpdateHeroCount();
    void UpdateUnicornBox();
    void UpdateUnicornCooldown();
    float GetHudHeight() const;
    float GetHudHeightNarrow() const;
    float GetMinimizedHudHeight() const;
    void OnEventReceived(const GameEvent& event) override;

    // --- Amounts and times as the player reads them; no HUD is needed ---

    /// Thousands separated in the way of the current language.
    static std::string GetNumberText(int64_t number);
    static void SetNumberText(SceneObject* text, int number);
    /// Minutes and seconds: 62:05.
    static std::string CountdownToString(float seconds);
    /// With hours: 1:02:05. From three days on only the days.
    static std::string CountdownToLongString(float seconds);
};
