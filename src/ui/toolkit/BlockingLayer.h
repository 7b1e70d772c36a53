#pragma once

#include "core/GameEventManager.h"
#include "engine/Sprite.h"
#include "ui/toolkit/InputControlManager.h"

/// An invisible rectangle that swallows every touch, and may send an event on a tap.
class BlockingLayer : public Component, public InputControlElement
{
public:
    void Create(float x, float y, float w, float h, float z, EventType event = GAME_EVENT_NONE);
    void Dispose() { Hide(); }
    void Hide();
    void Show();

    bool OnClick(float x, float y) override;
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float, float, float) override { return true; }
    bool OnPinchZoom(float, float, float) override { return true; }

    EventType eventTriggerOnClick = GAME_EVENT_NONE;
    float xPos = 0.0f, yPos = 0.0f, zPos = 0.0f, width = 0.0f, height = 0.0f;
};

/// A black sheet over the whole screen that dims what lies behind it.
class VisualBlockingLayer : public Component
{
public:
    void Create(float zOrder);
    void SetAlpha(float alpha);
    void Dispose();

private:
    Link<SpriteRenderer> spriteRenderer;
};
