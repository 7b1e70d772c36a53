/*
 * Stops touches with an invisible rectangle and dims the screen with a black sheet; the
 * rectangle's numbers are stored because Hide unregisters it and Show must register it anew.
 */
#include "ui/toolkit/BlockingLayer.h"

#include "core/GameManager.h"
#include "ui/toolkit/Layout.h"

void BlockingLayer::Create(float x, float y, float w, float h, float z, EventType event)
{
    xPos = x;
    yPos = y;
    zPos = z;
    width = w;
    height = h;
    eventTriggerOnClick = event;
    Show();
}

void BlockingLayer::Show()
{
    Game().inputControlManager->Register(this, xPos, yPos, width, height, zPos);
}

void BlockingLayer::Hide()
{
    Game().inputControlManager->Unregister(this);
}

bool BlockingLayer::OnClick(float, float)
{
    // True is returned even without an event, so the tap is swallowed either way.
    if (eventTriggerOnClick != GAME_EVENT_NONE)
        SendEvent(eventTriggerOnClick);
    return true;
}

void VisualBlockingLayer::Create(float zOrder)
{
    sceneObject->SetPosition(0.0f, 0.0f, zOrder);
    spriteRenderer = &ScreenSheetAt(sceneObject, 1.0f);
    // Starts clear; SetAlpha does the dimming.
    SetAlpha(0.0f);
}

void VisualBlockingLayer::SetAlpha(float alpha)
{
    spriteRenderer->color = BLACK.WithAlpha(alpha);
}

void VisualBlockingLayer::Dispose()
{
    sceneObject->Destroy();
}
