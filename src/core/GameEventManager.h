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

    /// The payload if it is of that class, or else null. Numbers come out of their boxes by Unbox.
    template <class Record>
    Record* Payload() const
    {
        return dynamic_cast<Record*>(eventObject.Get());
    }
    template <class Record>
    Record* OptPayload() const
    {
        return dynamic_cast<Record*>(eventObjectOpt.Get());
    }
};

/// Whoever wants to hear events. One that goes without unregistering hears nothing more either.
class GameEventReceiver
{
public:
    virtual ~GameEventReceiver();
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
    struct Entry
    {
        GameEventReceiver* receiver; // null: unregistered during a delivery; closed after it
        const Object* object;        // the same, when it is an object that can leave the game
    };
    void Deliver(const GameEvent& event);

    std::vector<GameEvent> eventQueue, eventQueueT2;
    std::vector<Entry> receiverList;
    bool lockEventQueueT1 = false;
};

/// The short way to send.
void SendEvent(EventType type, Ref<Object> object = nullptr, Ref<Object> objectOpt = nullptr);
