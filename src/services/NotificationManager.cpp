/*
 * Switching reminders on turns the countdowns that are running into reminders, at most one of each
 * kind; switching them off cancels all. FireAll works out the seconds for each kind, and
 * FireNotification replaces the earlier reminder and keeps the service's id in the player data,
 * where 0 means none. Init has to come first, since it makes the service that the other methods
 * use.
 */
#include "services/NotificationManager.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/requests/WorkerRequests.h"
#include "engine/Clock.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "services/DesktopNotifications.h"
#include "tutorial/TutorialManager.h"

#include <cmath>

namespace
{
struct Kind
{
    const char *title, *text;
    // The field of the player data that holds this kind's id; it lets one piece of code serve all
    // kinds.
    int PlayerData::*id;
};

// clang-format off
constexpr Kind KINDS[] = { // by Notification
    { "NOTIFICATION_CHEST",        "NOTIFICATION_CHEST_DESC",        &PlayerData::notificationIDtreasure1 },
    { "NOTIFICATION_CHEST",        "NOTIFICATION_CHEST_DESC",        &PlayerData::notificationIDtreasure2 },
    { "NOTIFICATION_FREE",         "NOTIFICATION_FREE_DESC",         &PlayerData::notificationIDfree },
    { "NOTIFICATION_UNICORN",      "NOTIFICATION_UNICORN_DESC",      &PlayerData::notificationIDlongTerm },
    { "NOTIFICATION_WORKER",       "NOTIFICATION_WORKER_DESC",       &PlayerData::notificationIDworker },
    { "NOTIFICATION_UNICORN_FOOD", "NOTIFICATION_UNICORN_FOOD_DESC", &PlayerData::notificationIDunicornFood },
};
// clang-format on

/// By the clock: the player's own countdown stands still while the game is minimised, and it may be closed from there.
float SecondsUntilNewOffers()
{
    const PlayerData& player = *Game().playerData;
    // Before this tutorial is solved the answer is 0, which FireAll takes for no reminder.
    if (!Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_GET_QUEST))
        return 0.0f;
    // With a duration of 3600 that began 600 seconds ago, 3000 are left. It goes below zero once
    // the time is over.
    return player.offerMaxDuration - static_cast<float>(PlayerData::SecondsSince(player.offerStartTime));
}

int SecondsUntilWorkersReturn()
{
    return Game().employeeManager->workerRequestStarted ? SecondsLeftOfWorkerRequest() : 0;
}

/// All that Santa has yet to make, up to his last unicorn food.
float SecondsUntilUnicornFood()
{
    const EmployeeData* santa = Game().employeeManager->FindEmployeeById(EmployeeManager::SPECIAL_LEGENDARY_SANTA);
    if (!santa || !santa->workSpace)
        return 0.0f;
    // The items are taken as made one after another. With 100 seconds, then a food of 50, then
    // another item of 70, the answer is 150: what follows the last food doesn't count.
    float sum = 0.0f, untilFood = 0.0f;
    for (const Ref<InventoryItemData>& item : santa->workSpace->inventoryList)
    {
        // Only what Santa makes himself and hasn't finished takes up his time.
        if (item->producedBy != santa || item->isReady)
            continue;
        sum += item->GetProductionTime();
        if (item->inventoryItem == InventoryItem::UNICORN_FOOD)
            untilFood = sum;
    }
    // Whole seconds only; less than one becomes 0 and gives no reminder.
    return std::trunc(untilFood);
}
}

void NotificationManager::Init()
{
    constexpr int HIGH_IMPORTANCE = 4;
    service = std::make_unique<DesktopNotifications>();
    // Before any reminder, because the channel's name becomes the application name in the timer's
    // command.
    service->RegisterChannel({ "tarnwick_id", "Tarnwick", "Benachrichtigungen", HIGH_IMPORTANCE });
    // Clears the timers that an earlier run has left, unless the player has switched reminders
    // off.
    SetNotificationsActive(false);
}

void NotificationManager::SetNotificationsActive(bool active)
{
    if (!Game().playerData->disableNotifications)
        ToggleNotification(active);
}

// Called directly, this cancels even when the player wants no reminders; scheduling is still
// refused then, in FireNotification.
void NotificationManager::ToggleNotification(bool active)
{
    if (active)
        return FireAll();
    service->CancelAll();
    // The stored ids mean nothing after CancelAll, so they go back to 0.
    for (const Kind& kind : KINDS)
        *Game().playerData.*kind.id = 0;
}

void NotificationManager::FireAll()
{
    const PlayerData& player = *Game().playerData;
    // A chest opened by 0 uses the first chest reminder, any higher number the second; a negative
    // one is left out.
    for (const TreasureData* chest : player.treasures)
        if (chest && chest->isOpening && chest->isOpenedBy >= 0)
            FireNotification(chest->isOpenedBy == 0 ? Notification::TREASURE1 : Notification::TREASURE2,
                             static_cast<float>(chest->GetSecondsToOpen()));
    if (const float seconds = SecondsUntilNewOffers(); seconds > 1.0f)
        FireNotification(Notification::FREE, seconds);
    if (const int64_t seconds = SecondsUntilWorkersReturn(); seconds > 0)
        FireNotification(Notification::WORKER, static_cast<float>(seconds));
    if (const float seconds = SecondsUntilUnicornFood(); seconds > 0.0f)
        FireNotification(Notification::UNICORN_FOOD, seconds);
    // Needs no condition: a day after leaving it comes whatever else is scheduled.
    FireNotification(Notification::LONG_TERM, static_cast<float>(SECONDS_PER_DAY));
}

void NotificationManager::FireNotification(Notification notification, float seconds)
{
    constexpr double LONGEST = 1e9; // an item that was never started takes for ever
    PlayerData& player = *Game().playerData;
    if (player.disableNotifications)
        return;
    // Before the look at the seconds, so a call with 0 seconds simply removes the reminder of that
    // kind.
    CancelNotification(notification);
    if (seconds <= 0.0f)
        return;
    // Serves both as the index into KINDS and as the reminder's kind, so the table must keep the
    // order of the enum.
    const int number = static_cast<int>(notification);
    const Kind& kind = KINDS[number];
    // The limit is applied before the conversion, because an infinite value doesn't fit an integer
    // and the cast would be undefined. Infinity thus becomes 1e9 seconds, some 31 years.
    const auto wait = static_cast<int64_t>(std::min<double>(seconds, LONGEST) * TICKS_PER_SECOND);
    player.*kind.id = service->Schedule({ number, GetText(kind.title), GetText(kind.text), "icon_android_small",
                                          "icon_android_big", GameManager::Now() + wait });
}

void NotificationManager::CancelNotification(Notification notification)
{
    // A reference, so that the exchange below clears the id in the player data itself.
    int& id = *Game().playerData.*KINDS[static_cast<int>(notification)].id;
    if (id != 0 && service->IsScheduledOrDelivered(id))
        service->Cancel(std::exchange(id, 0));
}
