#pragma once

#include "core/GameManager.h"

// Reactions to events that belong to no single screen or manager. A subsystem adds its own when the game boots.

/// The reaction gets the event's record; an event without a record of that class does nothing.
template <class Record, class Reaction>
void On(EventType type, Reaction reaction)
{
    Game().On(type, [reaction](const GameEvent& event) {
        if (Record* record = event.Payload<Record>())
            reaction(*record);
    });
}

template <class Reaction>
void On(EventType type, Reaction reaction)
{
    Game().On(type, [reaction](const GameEvent&) { reaction(); });
}
