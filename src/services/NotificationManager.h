#pragma once

#include "engine/Scene.h"
#include "services/NotificationService.h"

#include <memory>

enum class Notification : int
{
    TREASURE1 = 0,
    TREASURE2,
    FREE,
    LONG_TERM,
    WORKER,
    UNICORN_FOOD,
};

/// Reminds the player of what becomes ready while the game is away: it schedules the reminders on leaving and
/// cancels them on return.
class NotificationManager : public Component
{
public:
    std::unique_ptr<NotificationService> service;

    void Init();
    /// The same as ToggleNotification, unless the player wants no reminders.
    void SetNotificationsActive(bool active);
    /// Schedules all that applies, or cancels all.
    void ToggleNotification(bool active);
    void FireNotification(Notification notification, float seconds);
    void CancelNotification(Notification notification);

private:
    void FireAll();
};
