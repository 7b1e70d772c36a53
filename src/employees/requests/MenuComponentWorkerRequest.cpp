/*
 * Shows the current worker request and passes the player's choices on to EmployeeManager. The rows
 * are built from a small snapshot of the request; Update compares it with the manager's state and
 * rebuilds them when something differs, so the event handlers just change the manager and leave
 * the rows alone. Starting, skipping and finishing early take two events: the first opens a
 * question, the second, ending in CONFIRM, does the work. Timers and employee marks refresh
 * themselves in OnStep without a rebuild.
 */
#include "employees/requests/MenuComponentWorkerRequest.h"

#include "core/ConfirmDialogs.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Prices.h"
#include "core/SoundManager.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "employees/requests/WorkerRequests.h"
#include "employees/screens/EmployeeMarks.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <optional>

namespace
{
EmployeeManager& Manager()
{
    return *Game().employeeManager;
}

// ---- Texts

struct Location
{
    BuildingType type;
    const char* key;
};

// clang-format off
constexpr Location LOCATIONS[] = {
    { BuildingType::POTION_SHOP,  "WORKER_REQUEST_LOCATION_POTION_SHIP" },
    { BuildingType::ARMOR_SMITH,  "WORKER_REQUEST_LOCATION_ARMOR_FORGE" },
    { BuildingType::TAVERN,       "WORKER_REQUEST_LOCATION_TAVERN" },
    { BuildingType::MAGIC_SHOP,   "WORKER_REQUEST_LOCATION_MAGIC_SHIP" },
    { BuildingType::WEAPON_SMITH, "WORKER_REQUEST_LOCATION_WEAPON_FORGE" },
    { BuildingType::TRAINER,      "WORKER_REQUEST_LOCATION_TRAINER" },
    { BuildingType::TEMPLE,       "WORKER_REQUEST_LOCATION_TEMPLE" },
    { BuildingType::GOBLIN_FARM,  "WORKER_REQUEST_LOCATION_GOBLIN_FARM" },
    { BuildingType::GRAVEYARD,    "WORKER_REQUEST_LOCATION_GRAVEYARD" },
    { BuildingType::QUARRY,       "WORKER_REQUEST_LOCATION_QUARRY" },
    { BuildingType::FIRE_PIT,     "WORKER_REQUEST_LOCATION_FIRE_PIT" },
    { BuildingType::JUNK_FACTORY, "WORKER_REQUEST_LOCATION_JUNK_FACTORY" },
};
// clang-format on

std::string GetLocationText()
{
    const auto location = std::ranges::find(LOCATIONS, Manager().workerRequestBuildingType, &Location::type);
    // A building type without an entry gives an empty place name instead of reading past the
    // table.
    return location != std::end(LOCATIONS) ? GetText(location->key) : std::string();
}

Words Description()
{
    return { Manager().workerRequestOffered ? "WORKER_REQUEST_DESC" : "WORKER_REQUEST_STARTED_DESC",
             { { "$NUMBER", Manager().workerRequestEmployeeCount }, { "$LOCATION", GetLocationText() } } };
}

std::string Summary()
{
    // The duration is kept in seconds, so 28800 is shown as 8 hours.
    const int hours = Round(Manager().workerRequestDuration / 3600.0f);
    return Words("WORKER_REQUEST_DURATION", { { "$TIME", hours } }).text + "\n" +
           Words("WORKER_REQUEST_REWARD", { { "$NUMBER", Manager().workerRequestBaseReward } }).text + "\n\n" +
           Words("WORKER_REQUEST_QUESTS", { { "$LOCATION", GetLocationText() } }).text;
}

// ---- Rows and tiles

/// The title, the time that is left, and while the employees are away the button that calls them back.
class ComponentWorkerRequestHeader : public BaseComponent
{
public:
    void Create(bool isRunning)
    {
        const MenuBaseComponent& box = *menuComponentParent;
        // A running request leaves 68 units at the right for the call-back button, so that the
        // timer ends to the left of it.
        const float width = box.RowWidth(), timerEnd = isRunning ? width - 68 : width;
        title = &TextAt(sceneObject, { 0, HEIGHT / 2 }, "WORKER_REQUEST", 42, { .pivot = TextPivot::LEFT_MIDDLE });
        timerText = &TextAt(sceneObject, { timerEnd, HEIGHT / 2 }, std::string(), 28,
                            { .pivot = TextPivot::RIGHT_MIDDLE, .face = LIGHT_GREY, .outlined = false });
        if (isRunning)
            IconButtonAt(sceneObject, { width - 56, HEIGHT - 56, -0.2f }, "GFX/Menu/button_close_64", 64, 64, box.scale,
                         box.TouchZ() + 1)
                .SetClickEvent(GAME_EVENT_FINISH_WORKER_REQUEST_EARLY);
        // Fills in the timer at once instead of leaving it empty until the next step.
        OnStep(0.0f);
    }

    float GetHeight() override { return HEIGHT; }

    void OnStep(float) override
    {
        const bool isOffer = Manager().workerRequestOffered;
        // A started request goes before an offer, and with neither of them the time is 0, which
        // shows no text.
        const int left = Manager().workerRequestStarted ? SecondsLeftOfWorkerRequest()
                         : isOffer                      ? SecondsLeftOfWorkerOffer()
                                                        : 0;
        // The text is set again only when the second changes. The optional starts out empty, which
        // equals no number, so the first call gets through even when 0 seconds are left.
        if (std::exchange(visualRemainingTime, left) == left)
            return;
        timerText->SetText(left > 0 ? TimerLine(isOffer ? "STILL" : "COMPLETED_IN", static_cast<float>(left))
                                    : std::string());
        // The title gets the room between the left edge and the start of the timer text. It is
        // measured again with each new text, because the timer's width changes with its digits and
        // words. Dividing by TEXT_SCALE turns the room into the title's own units.
        const float room = timerText->sceneObject->Position().x - TextWidth(*timerText) - MenuBaseComponent::SPACER;
        title->SetMaxWidth(room / TEXT_SCALE);
    }

private:
    static constexpr float HEIGHT = 48.0f;

    Link<TextRenderer> title, timerText;
    std::optional<int> visualRemainingTime;
};

/// One place of the request: who goes, or the button that asks for somebody.
class ItemWorkerRequestSelect : public BaseItem
{
public:
    static constexpr float SIZE = 150.0f;

    void Create(EmployeeData* employee, float touchScale, float touchDepth)
    {
        constexpr float BORDER = 8.0f, BUTTON_ART_SIZE = 168.0f;
        BaseItem::Create(SIZE, SIZE, touchDepth);
        employeeData = employee;
        PortraitBackgroundAt(sceneObject, { SIZE / 2, SIZE / 2, -0.05f }, employee, SIZE - 2 * BORDER);
        if (!employee)
        {
            // The picture is larger than the place, so it is scaled by 150 / 168, about 0.89. The
            // touch area gets the same factor on top of the menu's scale, or it would reach beyond
            // the tile.
            DefaultButton& button =
                IconButtonAt(sceneObject, { 0, 0, -0.2f }, "GFX/HUD/button_employee_168x168", BUTTON_ART_SIZE,
                             BUTTON_ART_SIZE, touchScale * SIZE / BUTTON_ART_SIZE, touchDepth - 0.02f);
            button.sceneObject->SetScale(SIZE / BUTTON_ART_SIZE);
            button.SetClickEvent(GAME_EVENT_SELECT_WORKER_REQUEST_EMPLOYEE);
            // An open place has no indicator, which is why OnStep leaves early without an
            // employee.
            return;
        }
        PortraitAt(sceneObject, { SIZE / 2, BORDER, -0.2f }, employee, SIZE - 2 * BORDER);
        EmployeeLevelAt(sceneObject, { SIZE - 12, SIZE - 12, -0.3f }, *employee);
        inWorkIndicator = &ToggleAt(sceneObject, { 24, SIZE - 24, -0.3f },
                                    { "GFX/HUD/employee_card_on_64", "GFX/HUD/employee_card_away_64" });
        inWorkIndicator->sceneObject->SetScale(0.5f);
        OnStep(0.0f);
    }

    void OnStep(float) override
    {
        if (!employeeData)
            return;
        // Away wins over working. An employee who is neither away nor assigned to a building shows
        // no mark at all.
        inWorkIndicator->SetVariation(employeeData->isAway ? 1 : 0);
        inWorkIndicator->sceneObject->SetActive(employeeData->isAway || employeeData->workSpace);
    }

    Link<EmployeeData> employeeData;

private:
    Link<ToggleSpritePrefab> inWorkIndicator;
};

// ---- What the player can do

void SelectWorkerRequestEmployee()
{
    Game().CreateEmployeeSelectForWorkerRequestMenu(static_cast<int>(Manager().workerRequestBuildingType));
}

void SendEmployeesOff()
{
    // Checked again because the question was open in between. StartWorkerRequest itself tests just
    // for an offer, so the check for a full team has to be made here.
    if (!Manager().workerRequestOffered || !IsWorkerRequestStaffed())
        return;
    Manager().StartWorkerRequest();
    PlaySFX(SFX::QUEST_START);
}

void BuyNextOffer()
{
    // The order matters: Pay is reached only while there is an offer, so nothing is charged
    // without one. The price follows from the seconds the offer still has.
    if (!Manager().workerRequestOffered || !Pay(Currency::DIAMONDS, GetDiamondsToOpen(SecondsLeftOfWorkerOffer())))
        return;
    // Must be set before the draw, which skips the previous building; otherwise the player could
    // pay and get the same place again.
    Manager().workerRequestPreviousBuildingType = Manager().workerRequestBuildingType;
    Manager().CreateWorkerRequestOffer();
    PlaySFX(SFX::RASCHEL_1);
}
}

// ---- The box

MenuComponentWorkerRequest::State MenuComponentWorkerRequest::CurrentState()
{
    const EmployeeManager& manager = Manager();
    return { .offered = manager.workerRequestOffered,
             .started = manager.workerRequestStarted,
             .finished = manager.workerRequestStarted ? manager.workerRequestEnded : !manager.workerRequestOffered,
             .offeredAt = manager.workerRequestOfferedTimeTick,
             .lastEmployeeID = manager.workerRequestEmployeeID.empty() ? -1 : manager.workerRequestEmployeeID.back() };
}

void MenuComponentWorkerRequest::UpdateComponents()
{
    RemoveAllComponents();
    // Taken before the rows are made, because AddActions and the header read it. If it kept its
    // old value, Update would rebuild the rows on every call.
    shown = CurrentState();
    // Rows are stacked from the bottom up, so the buttons come first and the header last.
    AddActions();
    AddNote(Summary());
    AddPlaces();
    AddNote(Description());
    AddRow<ComponentWorkerRequestHeader>().Create(shown.started && !shown.finished);
    ForceHeightCorrection();
    UpdateBasePositions();
}

void MenuComponentWorkerRequest::AddActions()
{
    // Accepting costs nothing. These two currencies serve to switch the purchase button on or off,
    // depending on whether the team is complete. A request that is still running gets no button
    // row; its button sits in the header.
    constexpr Currency ENABLED = Currency::CONDITIONAL_ALWAYS_ENABLED, DISABLED = Currency::CONDITIONAL_ALWAYS_DISABLED;
    if (shown.offered)
        AddButtons(2)
            .AddPurchaseButton("WORKER_REQUEST_ACCEPT", 0, IsWorkerRequestStaffed() ? ENABLED : DISABLED,
                               GAME_EVENT_START_WORKER_REQUEST)
            .AddButton("WORKER_REQUEST_SKIP", GAME_EVENT_CANCEL_WORKER_REQUEST);
    else if (shown.finished)
        AddButtons().AddButton("WORKER_REQUEST_COLLECT", GAME_EVENT_COLLECT_WORKER_REQUEST);
}

void MenuComponentWorkerRequest::AddPlaces()
{
    std::vector<int> ids = Manager().workerRequestEmployeeID;
    // Open places are filled up with -1: three places with the ids 12 and 40 become 12, 40, -1. A
    // negative count is raised to 0 first, since as a size it would turn into a huge number.
    ids.resize(std::max(Manager().workerRequestEmployeeCount, 0), -1);
    // Has to be assigned before Fill, because the function passed to it reads itemScale from the
    // list.
    itemList = &AddGrid(ItemWorkerRequestSelect::SIZE, ItemWorkerRequestSelect::SIZE);
    itemList->Fill<ItemWorkerRequestSelect>(ids, [&](ItemWorkerRequestSelect& tile, int id) {
        tile.Create(Manager().FindEmployeeById(id), scale * itemList->itemScale, TouchZ());
    });
}

void MenuComponentWorkerRequest::AddNote(const Words& words)
{
    AddParagraph(words).SetColor(LIGHT_GREY, { 0.3f, 0.3f, 0.3f, 0.5f });
}

void MenuComponentWorkerRequest::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // Choices, confirmed questions, expired offers and finished requests all come to the rows by
    // this comparison.
    if (shown != CurrentState())
        UpdateComponents();
}

void MenuComponentWorkerRequest::OnObjectClicked(SceneObject* tile)
{
    const auto& place = *tile->Get<ItemWorkerRequestSelect>();
    // While the offer stands, the last place belongs to the player, also when somebody is in it
    // already; with three places that is id 2. The others were picked by the game, so a click on
    // them opens the employee's card.
    if (Manager().workerRequestOffered && place.GetID() == Manager().workerRequestEmployeeCount - 1)
        SelectWorkerRequestEmployee();
    else if (place.employeeData)
        Game().CreateEmployeeCard(place.employeeData);
}

void MenuComponentWorkerRequest::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_SELECT_WORKER_REQUEST_EMPLOYEE:
        SelectWorkerRequestEmployee();
        return PlaySFX(SFX::KLICK_1);
    case GAME_EVENT_SELECT_WORKER_REQUEST_EMPLOYEE_CONFIRM:
        // The choice takes effect without a further question, as it can be changed until the
        // request starts.
        if (const auto* employee = event.Payload<EmployeeData>())
            ChooseForWorkerRequest(*employee);
        return PlaySFX(SFX::PLOPP_2);
    case GAME_EVENT_START_WORKER_REQUEST:
        CreateMenuConfirmStartWorkerRequest();
        return PlaySFX(SFX::KLICK_1);
    case GAME_EVENT_START_WORKER_REQUEST_CONFIRM:
        return SendEmployeesOff();
    case GAME_EVENT_CANCEL_WORKER_REQUEST:
        CreateMenuConfirmCancelWorkerRequest();
        return PlaySFX(SFX::KLICK_1);
    case GAME_EVENT_CANCEL_WORKER_REQUEST_CONFIRM:
        return BuyNextOffer();
    case GAME_EVENT_COLLECT_WORKER_REQUEST:
        // The full share, since this button is shown once the request is over. The manager ignores
        // the call when no request is started, so a second click pays nothing.
        Manager().CollectWorkerRequestWorkerPoints(1.0f);
        return PlaySFX(SFX::KACHING_1);
    case GAME_EVENT_FINISH_WORKER_REQUEST_EARLY:
        CreateMenuConfirmFinishWorkerRequestEarly();
        return PlaySFX(SFX::KLICK_1);
    case GAME_EVENT_FINISH_WORKER_REQUEST_EARLY_CONFIRM:
        // The request may have run out while the question was open; the manager tells the two
        // cases apart.
        Manager().FinishWorkerRequestEarly();
        return PlaySFX(SFX::RASCHEL_1);
    default:
        break;
    }
}
