#pragma once

#include "core/GameEventManager.h"
#include "ui/toolkit/TouchShield.h"

class SpriteRenderer;

/// A card that grows out of nothing over the dimmed screen, and shrinks away when its closing event comes. Then it
/// sends the event that says so, and destroys itself.
class PopUpCard : public Component, public TouchShield, public GameEventReceiver
{
public:
    static constexpr float FADE_SPEED = 5.0f;

    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;

protected:
    PopUpCard(EventType startCloseEvent, EventType closedEvent);

    /// Before the content, which goes into `contentHolder` with its middle at the origin.
    void CreateFrame();
    /// After the content: it grows to that scale, and hears events.
    void StartOpening(float scale);
    void StartClosing();
    /// Goes at once.
    void Dispose();
    bool IsOpen() const { return statusValue >= 1.0f && !closing; }

    virtual void OnOpened() {}
    /// Touch areas don't shrink with the card, so its buttons should take no more taps.
    virtual void OnClosing() = 0;
    virtual void Update(float) {}

    Link<SceneObject> contentHolder;
    float statusValue = 0.0f; // 0 closed to 1 open
    bool closing = false;

private:
    void ApplyStatus();

    EventType startCloseEvent, closedEvent;
    Link<SpriteRenderer> visualBlockingLayer;
    float fullScale = 1.0f;
};
