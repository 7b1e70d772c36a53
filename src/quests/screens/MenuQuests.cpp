/*
 * Fills the quests tab and changes it while it is open. InitComponents builds the boxes, and from
 * then until Dispose events add quests or bring and remove the one special offer. Whether the
 * goblin is offered hangs on flags and counters in PlayerData, which showing and refusing him
 * change in turn.
 */
#include "quests/screens/MenuQuests.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "items/screens/MenuComponentTreasure.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "quests/screens/MenuComponentQuest.h"
#include "shop/screens/MenuComponentSpecialOffer.h"

#include <algorithm>

namespace
{
/// The second goblin hasn't been bought, and the player hasn't just sent him away.
bool MayOfferGoblin(const PlayerData& player)
{
    return player.treasureRoomUnlocker <= 1 && !player.disableSpecialUnlockOffer;
}

bool IsRoomFull(const PlayerData& player)
{
    return player.GetUnusedTreasureSlot() <= 0;
}
}

void MenuQuests::InitComponents()
{
    const PlayerData& player = *Game().playerData;
    AddBox<MenuComponentTreasure>({ MenuBaseComponent::MENU_STONE_BOX, true });
    for (QuestData* quest : Game().questManager->slots)
        AddQuest(*quest, static_cast<int>(componentList.size()));
    // This goes before the goblin, and AddSpecialOffer does nothing while an offer stands, so a
    // running unique offer wins.
    if (player.uniqueSpecialOfferRunning)
        AddSpecialOffer(2, player.uniqueSpecialOfferSelection);
    // A full room brings the goblin until the refusals have reached two; the flag set in
    // OnEventReceived brings him whatever their count.
    if (MayOfferGoblin(player) && ((IsRoomFull(player) && player.disableSpecialUnlockOfferCount <= 1) ||
                                   player.showSpecialOfferBecauseOfTreasureLostReason))
        OfferGoblin();
    GameEventManager::instance->Register(this);
}

bool MenuQuests::AddQuest(QuestData& quest, int position)
{
    const bool belongsHere = quest.IsRegular() || quest.questType == QuestType::TUTORIAL_MISSION;
    // Compares the objects, not their contents. Entries aren't taken out of the list when a box
    // leaves, so the same object gets one box at most.
    if (!belongsHere || std::ranges::count(quests, &quest, &Link<QuestData>::Get) > 0)
        return false;
    quests.emplace_back(&quest);
    InsertQuestBox(*this, position, quest);
    return true;
}

void MenuQuests::AddSpecialOffer(int position, UniqueOfferType type)
{
    if (specialOffer)
        return;
    const bool isGoblin = type == UniqueOfferType::TREASURE_GOBLIN;
    specialOffer = &InsertBox<MenuComponentSpecialOffer>(
        position, isGoblin ? MenuBaseComponent::MENU_GOBLIN_BOX : MenuBaseComponent::MENU_OFFER_BOX,
        [&](auto& box) { box.offerType = type; });
    if (!isGoblin)
        return;
    PlayerData& player = *Game().playerData;
    ++player.specialUnlockOfferSessionShowCount;
    if (++player.specialUnlockOfferShowCount == 1)
        player.playTimeAtFirstUnlockOffer = player.totalPlayTime;
}

void MenuQuests::RemoveSpecialOffer(const GameEvent& event)
{
    // An offer with removeMe set is already leaving, and a second refusal of it must not count.
    if (!specialOffer || specialOffer->removeMe)
        return;
    if (event.eventType == GAME_EVENT_CLOSE_SPECIAL_OFFER)
    {
        PlayerData& player = *Game().playerData;
        player.disableSpecialUnlockOffer = true;
        player.showSpecialOfferBecauseOfTreasureLostReason = false;
        ++player.disableSpecialUnlockOfferCount;
        specialOffer->ShrinkAway();
    }
    else if (event.eventType == GAME_EVENT_SPECIAL_OFFER_TIME_OUT || specialOffer->IsBoughtBy(event))
        specialOffer->ShrinkAway();
}

void MenuQuests::OnEventReceived(const GameEvent& event)
{
    PlayerData& player = *Game().playerData;
    const bool needsGoblin = MayOfferGoblin(player) && IsRoomFull(player);
    if (event.eventType == GAME_EVENT_ADD_SPECIAL_OFFER_GOBLIN_TO_QUEST_SCREEN && needsGoblin)
    {
        OfferGoblin();
        // Brings the goblin back when the tab is next built, even after two refusals, as long as
        // MayOfferGoblin still agrees.
        player.showSpecialOfferBecauseOfTreasureLostReason = true;
    }
    else if (event.eventType == GAME_EVENT_ADD_QUEST)
    {
        QuestData* quest = event.Payload<QuestData>();
        // The quest goes in first and the goblin then takes position 1 above it, but only if he
        // hasn't been shown this session.
        if (quest && AddQuest(*quest, 1) && needsGoblin && player.specialUnlockOfferSessionShowCount == 0)
            OfferGoblin();
    }
    else
        RemoveSpecialOffer(event);
}

void MenuQuests::Dispose()
{
    ScrollableMenu::Dispose();
    GameEventManager::instance->Unregister(this);
}
