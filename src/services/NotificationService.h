#pragma once

#include <cstdint>
#include <string>

/// An outside service that shows a reminder at a later time, also when the game has ended by then.
class NotificationService
{
public:
    struct Channel
    {
        std::string id, name, description;
        int importance = 0;
    };
    struct Reminder
    {
        int kind = 0; // at most one of each kind waits
        std::string title, text, smallIcon, largeIcon;
        int64_t fireTime = 0; // on the game's clock
    };

    virtual ~NotificationService() = default;
    virtual void RegisterChannel(const Channel& channel) = 0;
    /// Answers an id, never 0.
    virtual int Schedule(const Reminder& reminder) = 0;
    virtual bool IsScheduledOrDelivered(int id) const = 0;
    virtual void Cancel(int id) = 0;
    virtual void CancelAll() = 0;
};
