#pragma once

#include "engine/Errands.h"
#include "services/NotificationService.h"

#include <map>

/// Reminders as the desktop shows them: for each kind a transient timer of the user's systemd that runs notify-send.
class DesktopNotifications : public NotificationService
{
public:
    /// Without a window no program is started, and reminders are only noted.
    DesktopNotifications();

    std::map<int, Reminder> scheduled; // by id

    void RegisterChannel(const Channel& channel) override { appName = channel.name; }
    int Schedule(const Reminder& reminder) override;
    bool IsScheduledOrDelivered(int id) const override { return scheduled.contains(id); }
    void Cancel(int id) override;
    void CancelAll() override;

    /// The program and arguments that set a reminder's timer.
    std::vector<std::string> CommandFor(const Reminder& reminder) const;

private:
    void StopTimers(const std::string& pattern);

    std::string appName;
    std::string unitPrefix; // another one for each data folder
    std::string notifier;   // where notify-send is
    std::unique_ptr<Errands> errands;
};
