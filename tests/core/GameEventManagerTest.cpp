/*
 * Checks how the event bus delivers: sending queues an event, and the next step of the game hands
 * it to the registered receivers in the order in which they registered. The Listeners write into
 * one shared string, so its text shows both who heard an event and when. A listener's react can
 * send events or change the set of receivers in the middle of a delivery.
 */
#include "core/GameEventManager.h"
#include "support/Driver.h"

#include <functional>

#include <gtest/gtest.h>

namespace
{
void PutBus(Engine& engine)
{
    engine.scene.Create()->Add<GameEventManager>();
}

/// Writes down what it hears, and may do something about it.
struct Listener : GameEventReceiver
{
    Listener(std::string& heard, char name) : heard(heard), name(name) { GameEventManager::instance->Register(this); }

    void OnEventReceived(const GameEvent& event) override
    {
        heard += name + std::to_string(static_cast<int>(event.eventType)) + " ";
        if (react)
            react(event);
    }

    std::string& heard;
    const char name;
    std::function<void(const GameEvent&)> react;
};

class Events : public testing::Test
{
protected:
    std::string HeardInNextStep()
    {
        heard.clear();
        game.Steps(1);
        return heard;
    }

    Driver game{ {}, PutBus };
    std::string heard;
};
constexpr EventType ONE = static_cast<EventType>(1), TWO = static_cast<EventType>(2);
}

TEST_F(Events, ReachEverybodyInOrderOnceAStep)
{
    Listener a(heard, 'a'), b(heard, 'b');
    GameEventManager::instance->Register(&a); // a second time changes nothing
    a.react = [](const GameEvent& event) {
        if (event.eventType == ONE)
            SendEvent(TWO);
    };
    SendEvent(ONE, Box(5));
    EXPECT_EQ(heard, "") << "Sending alone must not deliver";
    // While ONE is delivered, a sends TWO, which waits for the next step instead of following at
    // once.
    EXPECT_EQ(HeardInNextStep(), "a1 b1 ");
    EXPECT_EQ(HeardInNextStep(), "a2 b2 ");
    EXPECT_EQ(HeardInNextStep(), "");
    SendEvent(ONE);
    // Drops the waiting ONE but keeps the receivers, as the next line of hearing shows.
    GameEventManager::instance->Clear();
    SendEvent(TWO);
    EXPECT_EQ(HeardInNextStep(), "a2 b2 ");
}

TEST_F(Events, NobodyIsSkippedWhenReceiversComeAndGoMeanwhile)
{
    Listener a(heard, 'a'), c(heard, 'c');
    auto b = std::make_unique<Listener>(heard, 'b');
    std::unique_ptr<Listener> late;
    a.react = [&](const GameEvent& event) {
        if (event.eventType != ONE)
            return;
        GameEventManager::instance->Unregister(&a);
        b.reset(); // goes without a word
        late = std::make_unique<Listener>(heard, 'd');
    };
    SendEvent(ONE);
    SendEvent(TWO);
    // Both events arrive in one step. Listener a hears only ONE, b is gone before its turn, c
    // isn't skipped, and d, registered during the delivery, still hears the event under way.
    EXPECT_EQ(HeardInNextStep(), "a1 c1 d1 c2 d2 ");
}

TEST_F(Events, WhatHasLeftTheSceneHearsNothing)
{
    struct Screen : Component, GameEventReceiver
    {
        void OnEventReceived(const GameEvent&) override { ++count; }
        int count = 0;
    };
    const Ref<Screen> screen = &game.engine->scene.Create()->Add<Screen>();
    GameEventManager::instance->Register(screen);
    Listener a(heard, 'a');
    SendEvent(ONE);
    game.Steps(1);
    // The Ref keeps the screen alive and nothing unregisters it here; leaving the scene is enough
    // to end its events.
    screen->sceneObject->Destroy();
    SendEvent(ONE);
    game.Steps(1);
    EXPECT_EQ(screen->count, 1);
}
