#pragma once

#include "core/GameEventManager.h"
#include "engine/Geometry.h"

#include <array>
#include <cstdint>
#include <string>

class DefaultButton;
class HUDDoubleGold;
class HUDQuestBox;
class PlayerData;
class ShinyFX;
class SpriteRenderer;
class TextRenderer;
class TiledBar;
class TiledBox;
class TutorialPointerHand;

enum class UnicornFetchStatus : int
{
    READY = 0, // it can be sent
    FULL,      // the city has no room for more heroes
    AWAY,      // it is out, fetching heroes
};

/// A number that grows for a moment when there is more of it.
class CounterPop
{
public:
    static constexpr float DURATION = 0.4f, GROWTH = 1.33f;

    /// Goes on with the growing that runs already.
    void Start();
    void Update(TextRenderer& text, float seconds, float growth = GROWTH);

private:
    float timeLeft = 0.0f;
};

/// The counters and buttons along the top of the screen. They stay over the city and over every tab; the numbers roll
/// towards the player's balances.
class HUDManager : public Component, public GameEventReceiver
{
public:
    static constexpr float HUD_DEFAULT_HEIGHT = 320.0f;
    /// Display modes, the bottom bar's too: in full, compact over a tab's screen, and the same out of view.
    enum DisplayMode : int
    {
        MODE_FULL,
        MODE_COMPACT,
        MODE_AWAY,
        MODE_AWAY_COMPACT
    };
    static constexpr int MAX_DISPLAY_MODES = 4;
    static constexpr float TOGGLE_DISPLAY_MODE_STATUS_TIME = 0.15f;

    Link<PlayerData> playerData;
    DisplayMode displayMode = MODE_FULL, targetDisplayMode = MODE_FULL; // the one shown, and the one it changes to
    UnicornFetchStatus unicornFetchStatus = UnicornFetchStatus::READY;
    bool hasTutorialPointer = false;

    // What the counters show
    int visualGold = 0, visualDiamonds = 0, visualVisitors = 0, visualUnicorns = 0, visualLevel = 0;
    int64_t visualXPBar = 0, visualXPNumber = 0, visualXPMissing = 0;

    void Create();
    void Dispose();
    void SetDisplayMode(DisplayMode mode, bool instant);
    static bool IsInView(DisplayMode mode) { return mode == MODE_FULL || mode == MODE_COMPACT; }
    /// Points at the unicorn box.
    void AddTutorialPointer();
    void RemoveTutorialPointer();

    // --- Height of the screen that the HUD covers, in pixels ---

    float GetHudHeight() const { return hudHeight * hudScale; }
    float GetHudHeightNarrow() const { return (hudHeight - 100.0f) * hudScale; }
    /// In the compact mode.
    float GetMinimizedHudHeight() const { return 120.0f * hudScale + hudUpperSpacing; }

    // --- Counters: HUDCounters.cpp ---

    void UpdateHeroCount();
    void UpdateUnicornBox();
    void UpdateUnicornCooldown();
    void UpdateLevelBar();
    void UpdateLevelText();
    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    // --- Amounts and times as the player reads them; no HUD is needed ---

    /// Thousands separated in the way of the current language.
    static std::string GetNumberText(int64_t number);
    static void SetNumberText(SceneObject* text, int number);
    /// Minutes and seconds: 62:05.
    static std::string CountdownToString(float seconds);
    /// With hours: 1:02:05. From three days on only the days.
    static std::string CountdownToLongString(float seconds);

private:
    /// One of the blocks that change their place with the display mode.
    struct Block
    {
        Link<SceneObject> object;
        std::array<Vector2, MAX_DISPLAY_MODES> places;
    };
    enum BlockName
    {
        CITY,
        HEROES,
        DIAMONDS,
        GOLD,
        UNICORN,
        BLOCK_COUNT
    };

    void MeasureScreen();
    void PlaceBlocks();
    SceneObject* HoldBlock(BlockName name, float width, float height);
    void CreateCityBox();
    void CreateHeroBox();
    void CreateCurrencyBars();
    void CreateUnicornBox();
    void UpdateDisplayMode(float seconds);
    void ShowBlocks(int from, int to, float blend);
    void SetCityElementsVisible(bool visible);

    void RollCurrencies();
    void RollUnicorns();
    void RollXP(float seconds);
    void UpdatePops(float seconds);
    void UpdateInviteLine();
    void UpdateHeroListButton(float seconds);
    void UpdateBossGlow(float seconds);
    void UpdateFps(float seconds);

    float hudScale = 1.0f, hudWidth = 0.0f, hudHeight = HUD_DEFAULT_HEIGHT, hudUpperSpacing = 0.0f;
    std::array<Block, BLOCK_COUNT> blocks;
    float toggleDisplayModeStatus = 0.0f;

    Link<SceneObject> hudHolder;
    Link<TiledBox> cityBox;
    Link<DefaultButton> configButton, heroListButton, addDiamondsButton, unicornButton;
    Link<TextRenderer> cityHeaderText, levelText, heroCountText, maxHeroText, diamondText, goldText;
    Link<SpriteRenderer> levelFill;
    Link<ShinyFX> bossModeIcon;
    Link<SpriteRenderer> unicornImage, unicornFoodImage, unicornInviteIcon;
    Link<TextRenderer> unicornCountText, unicornCooldownText, unicornZeroText, unicornInviteText;
    Link<TiledBar> unicornInviteBar;
    Link<HUDDoubleGold> doubleGold;
    Link<HUDQuestBox> questBox;
    Link<TutorialPointerHand> tutorialPointer;

    CounterPop goldPop, diamondPop, heroPop, unicornPop, xpPop;
    bool hasStarted = false;
    bool maxVisitorChanged = false;
    float levelFillTint = 0.0f; // how orange the fill is while it grows
    float heroListScale = 0.0f;
    float bossModeStatus = 0.0f;
    Link<TextRenderer> fpsText;
    std::array<float, 30> fpsData = {};
    int fpsCounter = 0;
};
