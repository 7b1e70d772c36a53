#include "services/NotificationManager.h"

void NotificationManager::Init() {}

void NotificationManager::SetNotificationsActive(bool) {}

void NotificationManager::ToggleNotification(bool) {}

void NotificationManager::FireNotification(Notification, float) {}

void NotificationManager::CancelNotification(Notification) {}
