#pragma once

#include "core/EventType.h"
#include "engine/Scene.h"

#include <vector>

/// One thing that happened, with up to two payloads: records, boxed numbers, or a boxed link to a scene object.
struct GameEvent
{
    EventType eventType = GAME_EVENT_NONE;
    Ref<Object> eventObject;
    Ref<Object> eventObjectOpt;
};

class GameEventReceiver
{
public:
    virtual ~GameEventReceiver() = default;
    virtual void OnEventReceived(const GameEvent& event) = 0;
};

/// Carries events between all parts of the game: sending only queues, and once per step every queued event goes to
/// every receiver in the order of registration. What is sent during a delivery waits for the next step.
class GameEventManager : public Component
{
public:
    static GameEventManager* instance;

    GameEventManager();
    ~GameEventManager() override;

    void SendEvent(EventType type, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
    /// A receiver that registers during a delivery gets the event that is being delivered once, after the others.
    void Register(GameEventReceiver* receiver);
    /// Takes effect at once, also during a delivery.
    void Unregister(GameEventReceiver* receiver);
    /// Drops every event that hasn't been delivered.
    void Clear();

    StepStage GetStepStage() const override { return StepStage::EVENTS; }
    void OnStep(float seconds) override;

private:
    std::vector<GameEvent> eventQueue, eventQueueT2;
    std::vector<GameEventReceiver*> receiverList; // empty places are closed after a delivery
    bool lockEventQueueT1 = false;
};

/// The short way to send.
void SendEvent(EventType type, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
