#pragma once

#include "engine/Scene.h"

enum class Notification : int
{
    TREASURE1 = 0,
    TREASURE2,
    FREE,
    LONG_TERM,
    WORKER,
    UNICORN_FOOD,
};

/// Reminds the player of what becomes ready while the game is away: it will schedule the reminders on leaving and
/// cancel them on return.
class NotificationManager : public Component
{
public:
    void Init();
    void SetNotificationsActive(bool active);
    void ToggleNotification(bool active);
    void FireNotification(Notification notification, float seconds);
    void CancelNotification(Notification notification);
};
