#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/Words.h"

class TiledBox;

/// A bubble with a headline and perhaps a description: as a tooltip it stands at what was tapped and goes with the next
/// touch, as a toast it also goes by itself. At most two are open.
class InfoTouchText : public Component, public InputControlElement
{
public:
    static constexpr float SCALE_SPEED = 7.0f;
    static constexpr float TOUCH_TOLLERANCY = 256.0f;
    /// In front of every screen and the HUD.
    static constexpr float FRONT_Z = -20.0f;

    /// Opens a bubble there (pixels of the screen). Null when two are open already.
    static InfoTouchText* Open(const Words& headline, const Words& description, float x, float y,
                               float touchDepth = FRONT_Z, float widthFactor = 0.45f);
    /// A short message at that share of the screen's height, for so many seconds.
    static void Toast(const Words& message, float heightShare, float seconds);

    void Create(const std::string& headline, const std::string& description, float x, float y, float touchDepth,
                float widthFactor = 0.45f);
    void SetAutoTimeout(float seconds);
    /// Starts closing.
    void PrepareDispose();
    /// Touches go through; the bubble stays until its time is over or the back key.
    void RemoveTouch();
    void Dispose();

    bool OnClick(float x, float y) override;
    bool OnMoveStop(float x, float y) override;
    bool OnPress(float x, float y) override;
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float dx, float dy, float dt) override;
    bool LetsTapsThrough() const override { return true; }
    void OnStep(float seconds) override;
    void OnDestroyed() override;

    float boxWidth = 0.0f, boxHeight = 0.0f;
    float maxScale = 1.0f;

private:
    bool IsInside(float x, float y) const;
    void ApplyStatus();
    void StopCounting();

    Link<TiledBox> textBox;
    float scale = 1.0f;
    Vector2 center;
    float status = 0.0f;
    bool fadeIn = false, fadeOut = false;
    float sumDX = 0.0f, sumDY = 0.0f;
    int tickCounter = 0;
    bool firstStateIsPressed = false;
    bool counted = false; // in globalInfoTextCount
    bool autoTimeOut = false;
    float autoTimeOutDelay = 0.0f;
};
