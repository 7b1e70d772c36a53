/*
 * Queues events and hands them to the registered receivers once per step. The lock flag, set only
 * while OnStep delivers, sends new events to the second queue and makes Unregister blank entries
 * instead of erasing them. After the delivery the second queue becomes the first and the blanks
 * are removed.
 */
#include "core/GameEventManager.h"

#include "core/GameManager.h"

#include <algorithm>

GameEventManager* GameEventManager::instance = nullptr;

GameEventReceiver::~GameEventReceiver()
{
    if (GameEventManager::instance)
        GameEventManager::instance->Unregister(this);
}

GameEventManager::GameEventManager()
{
    instance = this;
}

GameEventManager::~GameEventManager()
{
    if (instance == this)
        instance = nullptr;
}

void GameEventManager::SendEvent(EventType type, Ref<Object> object, Ref<Object> objectOpt)
{
    (lockEventQueueT1 ? eventQueueT2 : eventQueue).push_back({ type, std::move(object), std::move(objectOpt) });
}

void GameEventManager::Register(GameEventReceiver* receiver)
{
    if (std::ranges::find(receiverList, receiver, &Entry::receiver) == receiverList.end())
        receiverList.push_back({ receiver, dynamic_cast<const Object*>(receiver) });
}

void GameEventManager::Unregister(GameEventReceiver* receiver)
{
    const auto found = std::ranges::find(receiverList, receiver, &Entry::receiver);
    if (found == receiverList.end())
        return;
    // Erasing during a delivery would shift the later entries down, and the loop in Deliver would
    // skip one.
    if (lockEventQueueT1)
        *found = {};
    else
        receiverList.erase(found);
}

void GameEventManager::Clear()
{
    eventQueue.clear();
    eventQueueT2.clear();
}

void GameEventManager::OnStep(float)
{
    // Until loading ends or its prompt opens, events stay queued in order.
    if (const GameManager* game = GameManager::instance; game && game->isLoading && !game->IsLoadingPromptOpen())
        return;
    lockEventQueueT1 = true;
    // The copy keeps the event and its payloads alive if a receiver calls Clear.
    for (size_t i = 0; i < eventQueue.size(); ++i) // a receiver may clear the queue
        Deliver(GameEvent(eventQueue[i]));
    eventQueue = std::exchange(eventQueueT2, {});
    lockEventQueueT1 = false;
    std::erase_if(receiverList, [](const Entry& entry) { return !entry.receiver; });
}

void GameEventManager::Deliver(const GameEvent& event)
{
    // Copies the entry, as a Register during the call may reallocate the list.
    for (size_t i = 0; i < receiverList.size(); ++i)
        if (const Entry entry = receiverList[i]; entry.receiver && !(entry.object && entry.object->HasLeft()))
            entry.receiver->OnEventReceived(event);
}

void SendEvent(EventType type, Ref<Object> object, Ref<Object> objectOpt)
{
    if (GameEventManager::instance)
        GameEventManager::instance->SendEvent(type, std::move(object), std::move(objectOpt));
}
