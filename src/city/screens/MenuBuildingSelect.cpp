/*
 * Lets the player fill a free plot. The kind of plot gives the types, each type gives one record
 * to show, and those worth listing become tiles. Selecting a tile puts its description and its
 * terms on the button; the button or a repeated tap leads to Build, which places a stored building
 * or sells a new one, removes the plot and reports the result to hints, quests and achievements.
 * The terms are worked out once for display and again on buying, so that the purchase goes by the
 * state of that moment.
 */
#include "city/screens/MenuBuildingSelect.h"

#include "buildings/BuildingManager.h"
#include "city/screens/ItemBuildingSelect.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ItemSlot.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
using enum BuildingType;

constexpr int LEVEL_THAT_SEES_GREAT_BUILDINGS = 10;
constexpr int BOTANIST_SEEDS = 100;

// clang-format off
constexpr std::pair<BuildingType, QuestTrigger> QUEST_TRIGGERS[] = {
    { POTION_SHOP,  QuestTrigger::TUTORIAL_BUILD_POTION_SHOP },
    { GOBLIN_FARM,  QuestTrigger::TUTORIAL_BUILD_GOBLIN_FARM },
    { JUNK_FACTORY, QuestTrigger::TUTORIAL_BUILD_JUNK_FACTORY },
    { TAVERN,       QuestTrigger::TUTORIAL_BUILD_TAVERN },
    { ARMOR_SMITH,  QuestTrigger::TUTORIAL_BUILD_ARMOR_SMITH },
};
// clang-format on

// ---- What is on offer

std::vector<BuildingType> TypesFor(const BuildingData& plot)
{
    // A plot of another kind leaves the list empty, which is what HasChoicesFor reports as false.
    std::vector<BuildingType> types;
    if (plot.bType == EMPTY_CITY)
        BuildingManager::AddAllCityBuildingTypes(types);
    else if (plot.bType == EMPTY_OUTSIDE)
        BuildingManager::AddAllOutsideBuildingTypes(types);
    return types;
}

/// The best one in store, or else a record that only shows what a new one would be.
Ref<BuildingData> ChoiceOf(BuildingType type)
{
    BuildingManager& buildings = *Game().buildingManager;
    Ref<BuildingData> best;
    // Since a later building must be strictly better, the first one wins a tie: of stored levels
    // 4, 7 and 7 it is the first 7.
    for (const Ref<BuildingData>& building : buildings.buildingList)
        if (building->bType == type && building->isStored && (!best || building->level > best->level))
            best = building;
    if (best)
        return best;
    // Build doesn't place this record itself. It asks for a new building of the same type, so
    // whatever is done to a new building must be done to the one on the list.
    best = buildings.CreateBuildingDataByType(type);
    best->Init();
    return best;
}

bool IsUnlocked(const BuildingData& choice)
{
    return Game().playerData->cityLevel >= choice.minLevel;
}

/// The great buildings are shown ahead of their time, as something to look forward to.
bool IsListed(const BuildingData& choice)
{
    const BuildingType type = choice.bType;
    const bool isGreat = type == CASTLE || type == STATUE || type == VAULT || type == BOTANIST;
    // A great building with a minimum level of 15 is listed from city level 10 on, and any other
    // one with that minimum from 15 on.
    return IsUnlocked(choice) || (isGreat && Game().playerData->cityLevel >= LEVEL_THAT_SEES_GREAT_BUILDINGS);
}

bool IsAtLimit(BuildingType type)
{
    return Game().buildingManager->GetBuildingCountByType(type) >=
           BuildingManager::GetMaxAvailableBuildingCountByType(type);
}

/// What the button says, and what the player must have for it.
struct Terms
{
    Words label;
    int price = 0;
    Currency currency = Currency::NONE;
};

// The first case that fits wins. The limit outranks everything, even a gift, and a gift outranks
// the level, so a free building can be had before the city is ready for it.
Terms TermsOf(const BuildingData& choice)
{
    if (IsAtLimit(choice.bType))
        return { "BUILDING_LIMIT_REACHED", 1, Currency::CONDITIONAL_ALWAYS_DISABLED };
    if (choice.isStored)
        return { "BUILDING_IS_STORED" };
    if (Game().playerData->HasFreeBuilding(choice.bType))
        return { "BUY_FOR_FREE" };
    // The amount here is a city level and not a sum of money; the currency says how it is to be
    // read.
    if (!IsUnlocked(choice))
        return { { "BUILDING_AVAILABLE_AT_LEVEL", { { "$NUMBER", choice.minLevel } } },
                 choice.minLevel,
                 Currency::CONDITIONAL_CITY_LEVEL };
    return { GetText("BUY_FOR") + " " + HUDManager::GetNumberText(choice.purchasePrice), choice.purchasePrice,
             Currency::GOLD };
}

// ---- Building it

/// What only a new building brings, and not one that comes back from the store.
void WelcomeNew(BuildingData& building)
{
    // Expects the building that already stands on the map, not the record from the choice, and to
    // be called after CreateBuilding.
    GameManager& game = Game();
    building.UpdateRoyalSpeedEffect();
    game.hintManager->SolveHintToBuild(building.bType);
    if (building.bType == CASTLE)
        SendEvent(GAME_EVENT_CASTLE_BUILD);
    if (building.bType == VAULT)
        building.GainVaultLevelUpBonus();
    if (building.bType == BOTANIST)
    {
        game.playerData->AddDarkSeeds(BOTANIST_SEEDS);
        game.tutorialManager->AddTutorialCondition(TutorialCondition::TUTORIAL_CONDITION_BOTANIST_BUILT);
    }
    // The new building is already counted here, so 2 means that this one is the first repetition
    // of its type. Later ones don't solve the hint again.
    if (game.buildingManager->GetBuildingCountByType(building.bType) == 2)
        game.hintManager->SolveHint(HintType::HINT_MULTIPLE_BUILDINGS);
}

void ReportPlaced(BuildingType placed)
{
    GameManager& game = Game();
    game.tutorialManager->RemoveTutorialPointer(TutorialPointer::POINT_TO_FREE_CITY_FIELD);
    game.tutorialManager->RemoveTutorialPointer(TutorialPointer::POINT_TO_FREE_HIDDEN_FIELD);
    for (const auto& [type, trigger] : QUEST_TRIGGERS)
        if (type == placed)
            game.questManager->TriggerQuestTriggerEvent(trigger);
    if (placed == STATUE)
        game.achievementManager->PlaceStatue();
}

/// False when the player can't have it; nothing has happened then.
bool Build(BuildingData& choice, BuildingData& plot)
{
    BuildingManager& buildings = *Game().buildingManager;
    // A stored building comes back as the same record, with its level, and costs nothing. It
    // returns open, even if it was closed before.
    if (choice.isStored)
    {
        choice.isClosed = false;
        choice.buildingSlotID = 0;
        buildings.CreateBuilding(plot.positionX, plot.positionY, &choice, false);
    }
    else
    {
        const Terms terms = TermsOf(choice);
        // Payment comes before any change, so that a refusal leaves plot, gifts and buildings as
        // they were.
        if (!Pay(terms.currency, terms.price))
            return false;
        // A price of 0 is the sign that a gift was used up. Terms for anything else must therefore
        // not carry 0 unless they are meant to spend one.
        if (terms.price == 0)
            Game().playerData->RemoveFreeBuilding(choice.bType, 1);
        buildings.CreateBuilding(plot.positionX, plot.positionY, choice.bType, 0, false);
        // Relies on CreateBuilding adding the new building at the end of the list.
        WelcomeNew(*buildings.buildingList.back());
    }
    // The plot goes last because its position was needed until now. After this line the reference
    // must not be used.
    buildings.RemoveBuilding(&plot);
    ReportPlaced(choice.bType);
    return true;
}

// ---- The box

/// Its building is the plot, which is gone as soon as something is built: the box takes no second order.
class MenuComponentBuildingSelect : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override
    {
        // The choices come first: the description is measured with them and the tiles are filled
        // from them. Select comes last, as it writes to the text, the tiles and the button made in
        // between.
        for (const BuildingType type : TypesFor(*buildingData))
            if (Ref<BuildingData> choice = ChoiceOf(type); IsListed(*choice))
                choices.push_back(choice);

        buttonComponent = &AddButtons().AddPurchaseButton("SELECT", 0, Currency::GOLD, GAME_EVENT_SELECT_BUILDING);
        AddDescription();
        selectText = &AddRow<ComponentText>();
        selectText->Create(std::string("..."), 40.0f, RowWidth());
        AddTiles();
        AddHeadline("SELECT_A_BUILDING");
        Select(FirstSelection());
        // Select sets the count to 1, as if the tile had been tapped. Without this reset the first
        // tap on the preselected tile would already buy.
        sameClickCount = 0; // nobody has tapped it yet
    }

    /// The second tap on a tile buys it.
    void OnObjectClicked(SceneObject* tile) override
    {
        const int id = tile->Get<BaseItem>()->GetID();
        // Empty once the plot is gone, so taps during the closing of the menu buy nothing.
        if (!buildingData)
            return;
        if (id != selectedId)
            Select(id);
        else if (++sameClickCount > 1)
            ConfirmSelection();
    }

    void OnEventReceived(const GameEvent& event) override
    {
        if (event.eventType == GAME_EVENT_SELECT_BUILDING && buildingData)
            ConfirmSelection();
    }

private:
    /// With room for the longest, so that the button stays where it is while the player looks through them.
    void AddDescription()
    {
        detailText = &AddParagraph({});
        for (const Ref<BuildingData>& choice : choices)
        {
            // Each description is set just to have its height measured; Select puts in the right
            // one afterwards.
            detailText->SetText(choice->GetBuildingDescription());
            detailHeight = std::max(detailHeight, detailText->height);
        }
    }

    void AddTiles()
    {
        const bool isInCity = buildingData->bType == EMPTY_CITY;
        // A city plot on a less elongated screen gets smaller tiles: at a ratio of 1.33 they
        // measure 135 and not 150.
        const bool isTight = isInCity && GameManager::GetScreenRatio() < 1.55f;
        const float size = isTight ? 135.0f : 150.0f;
        itemList = &AddGrid(size, size, isTight ? 10 : isInCity ? 12 : 8);
        itemList->Fill<ItemBuildingSelect>(choices, [&](ItemBuildingSelect& tile, const Ref<BuildingData>& choice) {
            tile.Create(choice, size, size, TouchZ(), false);
        });
        constexpr float QUIET = 0.3f; // or a dozen empty cells drown the one building of a new town
        for (const ComponentBaseItemList::BaseItemStruct& cell : itemList->itemList)
            if (!cell.item)
                cell.slot->Get<ItemSlot>()->SetOpacity(QUIET);
    }

    /// The last gift, unless it stands before the first type that can still be built.
    int FirstSelection() const
    {
        // Ids start at 0, so -1 marks that no open type was found. With a gift at 4 and the first
        // open type at 1 the result is 4; with the gift at 1 and the first open type at 3 it is 3.
        // With neither, tile 0 is selected.
        int gift = 0, firstOpen = -1;
        for (int id = 0; id < static_cast<int>(choices.size()); ++id)
        {
            if (Game().playerData->HasFreeBuilding(choices[id]->bType))
                gift = id;
            if (firstOpen < 0 && !IsAtLimit(choices[id]->bType))
                firstOpen = id;
        }
        return std::max(gift, firstOpen);
    }

    void Select(int id)
    {
        // The old frame is switched off before the new one goes on, so that selecting the same
        // tile again, as at the start, leaves it lit.
        itemList->GetItem(selectedId)->Get<ItemBuildingSelect>()->SetSelectedIndicator(false);
        itemList->GetItem(id)->Get<ItemBuildingSelect>()->SetSelectedIndicator(true);
        selectedId = id;
        sameClickCount = 1;

        const BuildingData& choice = *choices[id];
        const std::string level = Sign(", ") + GetText("LEVEL") + " " + std::to_string(choice.level);
        // The level is left out for a building that the city can't have yet, just as its tile has
        // no badge.
        selectText->SetText(choice.GetBuildingName() + (IsUnlocked(choice) ? level : ""));
        detailText->SetText(choice.GetBuildingDescription());
        // SetText has fitted the height to this one description, so the common height is restored
        // and the header moved back to its top.
        detailText->height = detailHeight;
        detailText->headerText->sceneObject->SetPosition(0.0f, detailHeight, -0.1f);

        const Terms terms = TermsOf(choice);
        buttonComponent->SetText(0, terms.label.text);
        // The coin belongs to a price in gold. A gift, a stored building, a reached limit or a
        // required level is told in words alone.
        buttonComponent->SetIconVisiblity(0, terms.currency == Currency::GOLD);
        buttonComponent->SetPrice(0, terms.price, terms.currency);
    }

    void ConfirmSelection()
    {
        // If Build refuses, the menu stays open with the same selection. After a success
        // buildingData no longer has a plot to offer.
        if (Build(*choices[selectedId], *buildingData))
            SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(TouchZ()));
    }

    // A tile's id is used as the index here, so the order must not change after AddTiles.
    std::vector<Ref<BuildingData>> choices; // by tile
    Link<ComponentBaseItemList> itemList;
    Link<ComponentText> selectText;
    Link<ComponentMultilineText> detailText;
    Link<ComponentFullButton> buttonComponent;
    float detailHeight = 0.0f;
    int selectedId = 0;
    int sameClickCount = 0; // taps on the selected tile
};
}

bool MenuBuildingSelect::HasChoicesFor(const BuildingData& plot)
{
    return !TypesFor(plot).empty();
}

void MenuBuildingSelect::InitComponents()
{
    // The box needs the plot before its AddComponents runs, because the choices depend on it.
    AddBox<MenuComponentBuildingSelect>(MenuBaseComponent::MENU_WOODEN_BOX,
                                        [&](auto& box) { box.buildingData = buildingData; });
}
