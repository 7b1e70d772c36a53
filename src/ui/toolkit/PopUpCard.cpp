/*
 * Runs the life of a card through one value, statusValue, which sets both the dimming and the
 * scale. A subclass calls CreateFrame, adds its content and calls StartOpening. OnStep moves the
 * value, and Dispose ends it all.
 */
#include "ui/toolkit/PopUpCard.h"

#include "engine/Engine.h"
#include "ui/toolkit/Layout.h"

PopUpCard::PopUpCard(EventType startCloseEvent, EventType closedEvent)
    : startCloseEvent(startCloseEvent), closedEvent(closedEvent)
{
}

void PopUpCard::CreateFrame()
{
    const Engine& engine = Engine::Get();
    visualBlockingLayer = &ScreenSheetAt(sceneObject, 0.1f);
    contentHolder = EmptyAt(sceneObject, { engine.ScreenWidth() / 2.0f, engine.ScreenHeight() / 2.0f, 0.0f });
}

void PopUpCard::StartOpening(float scale)
{
    fullScale = scale;
    ApplyStatus();
    GameEventManager::instance->Register(this);
}

void PopUpCard::StartClosing()
{
    closing = true;
    OnClosing();
}

void PopUpCard::Dispose()
{
    SendEvent(closedEvent);
    sceneObject->Destroy();
}

void PopUpCard::ApplyStatus()
{
    visualBlockingLayer->color = BLACK.WithAlpha(0.5f * statusValue);
    contentHolder->SetScale(statusValue * fullScale);
}

void PopUpCard::OnStep(float seconds)
{
    // IsOpen is false while closing too, so this block serves both directions, at 0.2 seconds for
    // the whole way. Once open it is skipped, so OnOpened comes once.
    if (!IsOpen())
    {
        statusValue = MoveTowards(statusValue, closing ? 0.0f : 1.0f, FADE_SPEED * seconds);
        ApplyStatus();
        if (IsOpen())
            OnOpened();
    }
    Update(seconds);
    if (closing && statusValue <= 0.0f)
        Dispose();
}

void PopUpCard::OnEventReceived(const GameEvent& event)
{
    const EventType type = event.eventType;
    if (type == GAME_EVENT_STATIC_OVERLAY_MENU_KILL)
    {
        // The next OnStep finds the card closed and disposes of it, with no shrinking.
        closing = true;
        statusValue = 0.0f;
    }
    else if ((type == startCloseEvent || type == GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH) && IsOpen())
        StartClosing();
}
