#pragma once

#include "core/player/Offer.h"
#include "ui/toolkit/BaseMenu.h"

class MenuComponentSpecialOffer;
class QuestData;

/// The quests tab: the treasure room, a box for each mission and quest, and at most one special offer. The challenges
/// stand in the social tab.
class MenuQuests : public ScrollableMenu, public GameEventReceiver
{
public:
    void InitComponents() override;
    void Dispose() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    /// False when it doesn't belong here or is here already.
    bool AddQuest(QuestData& quest, int position);
    void AddSpecialOffer(int position, UniqueOfferType type);
    void OfferGoblin() { AddSpecialOffer(1, UniqueOfferType::TREASURE_GOBLIN); }
    void RemoveSpecialOffer(const GameEvent& event);

    std::vector<Link<QuestData>> quests;
    Link<MenuComponentSpecialOffer> specialOffer;
};
