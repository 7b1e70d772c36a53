/*
 * Each reminder is handed to systemd as a timer of its own, so it fires even when the game has
 * ended. `scheduled` is kept in any case, while programs are started only if `errands` exists.
 * Unit names consist of a prefix and the id, and stopping goes by a pattern over these names, not
 * by what `scheduled` holds.
 */
#include "services/DesktopNotifications.h"

#include "core/LocalizationManager.h"
#include "engine/Engine.h"

#include <ctime>
#include <filesystem>

namespace
{
// The prefix comes from the data folder, so that cancelling everything for one folder leaves the
// timers of another alone. The canonical path makes different spellings of a folder count as one.
std::string UnitPrefix()
{
    std::error_code ignored;
    const std::string folder = std::filesystem::weakly_canonical(Engine::Get().files.Folder(), ignored).string();
    return "tarnwick-" + std::to_string(std::hash<std::string>()(folder) % 1'000'000'000) + "-";
}

/// A moment of the calendar, unlike a delay, also comes while the computer sleeps.
std::string CalendarTime(int64_t fireTime)
{
    // Rounded up, plus one second because std::time drops the fraction, so it never comes early:
    // at 10.9 a wait of 2.3 becomes 3 + 1, which gives 14 and not 13.2.
    const int64_t wait = (fireTime - Engine::Get().clock.Now() + TICKS_PER_SECOND - 1) / TICKS_PER_SECOND;
    const std::time_t moment = std::time(nullptr) + wait + 1;
    std::tm parts;
    char text[32];
    std::strftime(text, sizeof text, "%F %T UTC", gmtime_r(&moment, &parts));
    return text;
}

/// systemd would put its variables in place of a single $.
std::string Literal(const std::string& text)
{
    return Replace(text, "$", "$$");
}
}

DesktopNotifications::DesktopNotifications() : unitPrefix(UnitPrefix())
{
    if (Engine::Get().options.mode != RunMode::WINDOW)
        return;
    notifier = FindProgram("notify-send");
    if (notifier.empty() || FindProgram("systemd-run").empty())
        Log("There will be no reminders: they need notify-send and systemd-run");
    else
        errands = std::make_unique<Errands>();
}

std::vector<std::string> DesktopNotifications::CommandFor(const Reminder& reminder) const
{
    // The first "--" ends the options of systemd-run, the second those of notify-send, so a title
    // may begin with a dash. With --collect a failed unit is unloaded too, and its name is free
    // again.
    return { "systemd-run",
             "--user",
             "--quiet",
             "--collect",
             "--unit=" + unitPrefix + std::to_string(reminder.kind + 1),
             "--on-calendar=" + CalendarTime(reminder.fireTime),
             "--timer-property=AccuracySec=1s",
             "--",
             notifier,
             "--app-name=" + appName,
             Literal("--icon=" + Engine::Get().options.assetFolder + "/icon.png"),
             "--",
             Literal(WithoutMarkup(reminder.title)),
             Literal(WithoutMarkup(reminder.text)) };
}

int DesktopNotifications::Schedule(const Reminder& reminder)
{
    // One more than the kind, because 0 stands for no reminder.
    const int id = reminder.kind + 1;
    // The unit name is the same for each reminder of a kind, and systemd-run refuses a name that
    // is in use.
    if (scheduled.contains(id))
        Cancel(id);
    scheduled[id] = reminder;
    if (errands)
        errands->Run(CommandFor(reminder));
    return id;
}

void DesktopNotifications::Cancel(int id)
{
    scheduled.erase(id);
    // Brackets make the id a pattern: [3] matches just 3. This holds for ids of one digit, as [12]
    // would match 1 or 2.
    StopTimers("[" + std::to_string(id) + "]");
}

void DesktopNotifications::CancelAll()
{
    scheduled.clear();
    StopTimers("*");
}

/// By a pattern, so that a timer that has gone already is no failure.
void DesktopNotifications::StopTimers(const std::string& pattern)
{
    if (errands)
        errands->Run({ "systemctl", "--user", "--quiet", "stop", unitPrefix + pattern + ".timer" });
}
