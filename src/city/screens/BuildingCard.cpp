/*
 * Composes the pop-up card of a building and carries out what its button orders. Create works in
 * one pass: free functions turn the record into text, the height of that text decides the height
 * of the card, and this in turn the scale at which head, buttons and touch areas are made. Price
 * and map option have to be set before, since Create reads them. Afterwards events drive the card:
 * locking and unlocking write isClosed and start the closing, storing takes the card away at once,
 * and other events go on to PopUpCard.
 */
#include "city/screens/BuildingCard.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "tutorial/HintManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
// Measures in the card's own units; they become screen pixels when multiplied by scale.
constexpr float SPACER = 24.0f, PICTURE_SIZE = 260.0f, BUTTON_HEIGHT = 112.0f;
constexpr float TOUCH_Z = InputControlManager::EMPLOYEE_CARD_Z;
constexpr int FIRST_LEVEL_WITH_BONUS_LINE = 9, FIRST_CITY_LEVEL_THAT_STORES = 5;

// ---- What it says

bool MayStore()
{
    // Both the paragraph on storing and the button ask here, so that the text can't promise what
    // the button refuses.
    return Game().playerData->cityLevel >= FIRST_CITY_LEVEL_THAT_STORES;
}

/// " (Level 12, Bonus 15%)"
std::string Bonus(const BuildingData& building, int percentPerLevel, const std::string& more = {})
{
    // The bonus counts from level 9, so it is 0% there and would be negative below. Callers
    // therefore check the level first or drop the result.
    const int percent = percentPerLevel * (building.level - FIRST_LEVEL_WITH_BONUS_LINE);
    return " (" + GetText("LEVEL") + " " + std::to_string(building.level) + Sign(", ") +
           GetText("EMPLOYEE_ROYAL_BONUS") + " " + std::to_string(percent) + "%" + more + ")";
}

/// These two are empty where there is nothing to tell.
std::string AboutProduction(const BuildingData& building)
{
    // Dungeons, vaults, castles and statues get no paragraph on production, whatever their level.
    const BuildingType type = building.bType;
    if (building.IsDungeon() || building.bGroup == BuildingGroup::VAULT || type == BuildingType::CASTLE ||
        type == BuildingType::STATUE)
        return {};
    if (building.level < FIRST_LEVEL_WITH_BONUS_LINE)
        return GetText("BUILDING_GET_FREE_REPRODUCTION_SLOTS");
    if (type != BuildingType::BOTANIST)
        return GetText("BUILDING_GET_MORE_PRODUCTION_SPEED") + Bonus(building, 5);
    // One marker for each level above 9, with an upper limit: level 12 gives 3, and from level 20
    // on it stays at 11.
    const int markers = std::min(building.level - FIRST_LEVEL_WITH_BONUS_LINE, 11);
    return GetText("BUILDING_GET_MORE_PRODUCTION_SPEED_AND_MARKER") +
           Bonus(building, 5, " + " + std::to_string(markers));
}

// The order of the cases counts. Dungeons and vaults get their own text even while closed, and so
// does a castle from level 7. A castle up to level 6 falls through to the lines on storing, like a
// common building.
std::string AboutItsPlace(const BuildingData& building)
{
    const int level = building.level;
    if (building.IsDungeon())
    {
        // Built for low levels too, where Bonus gives a negative number, but the next line uses it
        // just from level 9 on.
        const std::string speed = GetText("BUILDING_GET_MORE_COMBAT_SPEED") + Bonus(building, 3) + "\n\n";
        return (level >= FIRST_LEVEL_WITH_BONUS_LINE ? speed : "") + GetText("BUILDING_LOCK_DUNGEON_DESCRIPTION");
    }
    if (building.bType == BuildingType::VAULT)
        return Words("BUILDING_GET_MORE_EXTRA_GOLD",
                     { { "$NR1", level },
                       { "$NR2", level * BuildingData::VAULT_LEVEL_INCREASE_MAX_GOLD },
                       { "$NR3", level * BuildingData::VAULT_LEVEL_INCREASE_HERO_GOLD } })
            .text;
    // At levels 7 to 9 the castle's text stands alone, because level 9 would announce 0%; level 10
    // adds 5%.
    if (building.bType == BuildingType::CASTLE && level > 6)
        return GetText("BUILDING_GET_MORE_ROYAL_XP") + (level > FIRST_LEVEL_WITH_BONUS_LINE ? Bonus(building, 5) : "");
    // A closed building is offered unlocking and not storing, so there is nothing to say about the
    // store.
    if (building.isClosed)
        return {};
    return GetText(MayStore() ? "BUILDING_STORE_BUILDINGS_AND_REBUILD"
                              : "BUILDING_STORE_BUILDINGS_AND_REBUILD_AT_LEVEL_5");
}

std::string DetailText(const BuildingData& building, bool isOnMap)
{
    const char* improving = building.bType == BuildingType::STATUE
                                ? "IMPROVE_STATUE_DESCRIPTION"
                                : "BUILDING_IMPROVE_EXISTING_BUILDING_FOR_HIGHER_LEVELS";
    std::string text = building.GetBuildingDescription();
    // An empty paragraph is skipped together with its blank line, so that it leaves no double gap.
    // The part about the place is worth reading just for a building on the map, where the card has
    // the button it explains.
    for (const std::string& paragraph :
         { GetText(improving), AboutProduction(building), isOnMap ? AboutItsPlace(building) : "" })
        if (!paragraph.empty())
            text += "\n\n" + paragraph;
    return text;
}

std::string LevelText(const BuildingData& building)
{
    const std::string level = GetText("LEVEL") + Sign(": ") + std::to_string(building.level);
    if (building.IsDungeon())
        return level;
    // With a maximum of 3 and a count of 1 the line ends in "2 / 3". Dungeons have already
    // returned with their level alone.
    const int most = BuildingManager::GetMaxAvailableBuildingCountByType(building.bType);
    const int left = most - Game().buildingManager->GetBuildingCountByType(building.bType);
    return level + "\n" + GetText("BUILDINGS_AVAILABLE") + Sign(": ") + std::to_string(left) + " / " +
           std::to_string(most);
}

struct Action
{
    const char* label;
    EventType event;
    // The unlock action leaves this at its default, so a closed building can be unlocked without a
    // further condition.
    bool isUsable = true;
};

// Whether it is closed is asked before what it is: a closed dungeon must offer unlocking, and its
// lock option matters just while it is open.
Action ActionFor(const BuildingData& building)
{
    if (building.isClosed)
        return { building.IsDungeon() ? "BUILDING_UNLOCK_DUNGEON" : "BUILDING_UNLOCK_CITY_BUILDING",
                 GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_UNLOCK };
    if (building.IsDungeon())
        return { "BUILDING_LOCK_DUNGEON", GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK,
                 Game().buildingManager->HasLockOption(&building) };
    return { "BUILDING_STORE_BUILDING", GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_STORE, MayStore() };
}
}

// ---- How it looks

BuildingCard::BuildingCard()
    : PopUpCard(GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN, GAME_EVENT_CLOSE_BUILDING_CARD_SCREEN)
{
}

// Defined here because the header merely declares the types that the card's Ref and Link members
// point to.
BuildingCard::~BuildingCard() = default;

void BuildingCard::Create(BuildingData* building)
{
    buildingData = building;
    const float screenWidth = Engine::Get().ScreenWidth(), screenHeight = Engine::Get().ScreenHeight();
    scale = GameManager::GetDefaultScale();
    // Dividing by the scale gives the width in card units, so that on screen the card spans the
    // width less four scaled spacers.
    cardWidth = screenWidth / scale - 4.0f * SPACER;
    CreateFrame();

    SceneObject* card = BoxAt(contentHolder, {}, MenuBaseComponent::MENU_WOODEN_BOX, cardWidth, cardWidth).sceneObject;
    // The text starts above the button if there is one: at 36 without it, at 36 + 112 + 24 = 172
    // with it.
    const float bottom = 1.5f * SPACER + (onMapOption ? BUTTON_HEIGHT + SPACER : 0.0f);
    const TextRenderer& detail = TextAt(card, { 1.5f * SPACER, bottom }, DetailText(*building, onMapOption), 34.0f,
                                        { .pivot = TextPivot::BOTTOM_LEFT, .wrap = cardWidth - 3.0f * SPACER });
    // A text 400 high on a card with a button gives 172 + 400 + 260 + 48 = 880.
    cardHeight = bottom + TextHeight(detail) + PICTURE_SIZE + 2.0f * SPACER;
    card->Get<TiledBox>()->SetHeight(cardHeight);
    card->SetPosition(-cardWidth / 2.0f, -cardHeight / 2.0f, 0.0f);
    const float hud = Game().hudManager->GetMinimizedHudHeight();
    // A card too tall for the room between two HUD heights shrinks as a whole. The text keeps its
    // line breaks, as they were made in card units. This must come before the head and the button,
    // which take the final scale for their touch areas.
    scale = std::min(scale, (screenHeight - 2.0f * hud) / cardHeight);

    AddHead(card);
    if (onMapOption)
        AddActionButton(card);
    const float w = cardWidth * scale, h = cardHeight * scale;
    // The blocking layer covers the card's rectangle in screen pixels, while the card itself is
    // registered for the whole screen. That is how OnClick comes to mean a tap beside the card.
    sceneObject->Add<BlockingLayer>().Create((screenWidth - w) / 2.0f, (screenHeight - h) / 2.0f, w, h,
                                             TOUCH_Z - 0.01f);
    Game().inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight, TOUCH_Z);
    StartOpening(scale);
}

void BuildingCard::AddHead(SceneObject* card)
{
    constexpr float TEXT_X = 2.5f * SPACER + PICTURE_SIZE, EXIT_INSET = 88.0f;
    const float top = cardHeight - SPACER;
    SpriteRenderer& picture = SpriteAt(card, { SPACER + PICTURE_SIZE / 2.0f, top - PICTURE_SIZE },
                                       "GFX/Buildings/common/" + buildingData->GetPictureName());
    // Brings pictures of any size to the same height: one 520 high is scaled by 0.5. The lower
    // limit of 1 avoids a division by zero.
    picture.sceneObject->SetScale(PICTURE_SIZE / std::max(picture.NativeHeight(), 1.0f));
    // The name has to end before the exit button, so its room is shorter than the width at which
    // the level text below it wraps.
    TextAt(card, { TEXT_X, top - 36.0f }, buildingData->GetBuildingName(), 46.0f,
           { .pivot = TextPivot::LEFT_MIDDLE, .room = cardWidth - TEXT_X - EXIT_INSET - SPACER });
    TextAt(card, { TEXT_X, top - 76.0f }, LevelText(*buildingData), 34.0f,
           { .pivot = TextPivot::TOP_LEFT, .wrap = cardWidth - TEXT_X - SPACER });
    IconButtonAt(card, { cardWidth - EXIT_INSET, cardHeight - EXIT_INSET }, "GFX/Menu/button_close_64", 64.0f, 64.0f,
                 scale, TOUCH_Z - 0.02f, 2.0f)
        .SetClickEvent(GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
}

void BuildingCard::AddActionButton(SceneObject* card)
{
    const Action action = ActionFor(*buildingData);
    const float w = cardWidth - 2.0f * SPACER;
    actionButton = &GreenButtonAt(card, { SPACER, SPACER }, w, BUTTON_HEIGHT, scale, TOUCH_Z - 1.0f);
    TextRenderer& label = TextAt(actionButton->contentHolder, { w / 2.0f, BUTTON_HEIGHT / 2.0f }, action.label, 42.0f,
                                 { .room = w - 2.0f * SPACER });
    actionButton->SetClickEvent(action.event, buildingData, Box(buyPrice));
    actionButton->AddSwitchableComponent(label.sceneObject);
    // Whether the button works is told through the currency: the two conditional ones switch it on
    // or off whatever the price.
    actionButton->SetCosts(buyPrice, action.isUsable ? Currency::CONDITIONAL_ALWAYS_ENABLED
                                                     : Currency::CONDITIONAL_ALWAYS_DISABLED);
    // Its touch area doesn't shrink with the card: while that grows, it would lie under the finger that opened it.
    actionButton->Hide();
}

// ---- What happens

void BuildingCard::OnOpened()
{
    // There is no button unless the map option was set before Create.
    if (actionButton)
        actionButton->Show();
}

void BuildingCard::OnClosing()
{
    if (actionButton)
        actionButton->Hide();
}

bool BuildingCard::OnClick(float, float)
{
    // A tap during the closing is still taken, so that it doesn't reach what lies behind, but it
    // asks for no second closing.
    if (!closing)
        SendEvent(GAME_EVENT_START_CLOSE_BUILDING_CARD_SCREEN);
    return true;
}

void BuildingCard::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_UNLOCK:
    case GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK:
        // The state comes from the kind of event and isn't toggled, so the same event arriving
        // twice does no harm.
        buildingData->isClosed = event.eventType == GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_LOCK;
        StartClosing();
        break;
    case GAME_EVENT_SELECT_BUILDING_FROM_BUILDING_CARD_STORE:
        Store();
        break;
    default:
        PopUpCard::OnEventReceived(event);
    }
}

void BuildingCard::Store()
{
    // The card goes without the closing that locking starts. The record is still read after this,
    // so Dispose has to leave buildingData in place.
    Dispose();
    Game().triggerHideMenuBuilding = true; // an event would come a picture later than the card goes
    Game().buildingManager->StoreBuilding(buildingData);
    PlaySFX(SFX::RASCHEL_1);
    Game().hintManager->SolveHint(HintType::HINT_STORE_BUILDING);
}
