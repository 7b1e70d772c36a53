/*
 * Lets the player choose an employee for a building's slot or for a worker request. A Vacancy says
 * which of the two it is, and the helpers take it to decide who is offered, what the texts say and
 * what the button does. SetData has to come before InitComponents, which hands the vacancy to the
 * box. There a first tap selects a tile, and the button or a second tap acts on it. The choice
 * leaves as an event; nothing here changes the building.
 */
#include "employees/screens/MenuEmployeeSelect.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeCardOption.h"
#include "employees/screens/EmployeeLooks.h"
#include "employees/screens/ItemEmployeeSelect.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <array>

namespace
{
using Employees = std::vector<Link<EmployeeData>>;

constexpr float ITEM_SIZE = 150.0f;

/// For a slot, the last one is nobody: it leaves the slot empty.
Employees CandidatesFor(const Vacancy& vacancy)
{
    const EmployeeManager& manager = *Game().employeeManager;
    if (!vacancy.IsRequest())
    {
        Employees candidates = manager.GetEmployeeListForBuilding(*vacancy.building);
        candidates.emplace_back();
        return candidates;
    }
    Employees candidates = manager.GetEmployeeListForBuildingType(vacancy.requestType);
    std::vector<int> fixed = manager.workerRequestEmployeeID;
    // Only the first workerRequestEmployeeCount - 1 entries count as taken: with a count of 3 the
    // first two are left out of the offer, with 0 or 1 nobody is. Missing entries are filled up
    // with -1.
    fixed.resize(std::max(manager.workerRequestEmployeeCount - 1, 0), -1);
    std::erase_if(candidates, [&](const EmployeeData* e) { return std::ranges::count(fixed, e->uniqueID) > 0; });
    return candidates;
}

/// The holder of the slot comes first. Specialists who are at work already aren't offered for another slot.
Employees TilesFor(const Vacancy& vacancy, Employees candidates)
{
    if (!vacancy.IsRequest())
        std::erase_if(candidates, [&](const EmployeeData* e) {
            // The holder is taken out here and put in front below, so they appear once. The check
            // for null keeps the entry for nobody.
            return e && (e == vacancy.Holder() || (e->workSpace && e->qualificationList.size() < 2));
        });
    if (EmployeeData* holder = vacancy.Holder())
        candidates.emplace(candidates.begin(), holder);
    // Cuts from the end, so the holder in front stays.
    candidates.resize(std::min<size_t>(candidates.size(), MenuComponentEmployeeSelect::HARD_LIMIT));
    return candidates;
}

std::string GetEmployeeText(const EmployeeData* employee)
{
    if (!employee)
        return GetText("EMPLOYEE_SLOT_NO_SELECTION");
    if (!employee->employeeCollected)
        return employee->GetName() + " (" + GetText("EMPLOYEE_NOT_EMPLOYED") + ")";
    if (!HasLevels(*employee))
        return employee->GetName();
    return employee->GetName() + Sign(", ") + GetText("LEVEL") + " " + std::to_string(employee->level);
}

/// Whoever works there already, or has to be hired first, can only be looked at.
bool OnlyInspects(const Vacancy& vacancy, const EmployeeData* employee)
{
    // Nobody isn't inspected: null gives false, since leaving a slot empty is a real choice.
    return employee && (employee == vacancy.Holder() || !employee->employeeCollected);
}

/// Whoever leaves a place leaves the goods in the making behind.
bool LosesGoods(const Vacancy& vacancy, const EmployeeData* employee)
{
    if (vacancy.IsRequest() || OnlyInspects(vacancy, employee))
        return false;
    // A change can move two people: the holder leaves this slot, and the chosen one leaves their
    // present workplace. When the slot is to be emptied, only the holder counts.
    return std::ranges::any_of(std::array<const EmployeeData*, 2>{ vacancy.Holder(), employee }, [](const auto* mover) {
        return mover && mover->workSpace && mover->workSpace->HasUnfinishedGoodsOf(*mover);
    });
}

std::string GetDescriptionText(const Vacancy& vacancy, const EmployeeData* employee)
{
    if (!employee)
        return vacancy.IsRequest() ? std::string() : GetText("EMPLOYEE_SLOT_NO_SELECTION_DESC");
    // The holder's workplace is this very building, so it isn't pointed out.
    if (!employee->workSpace || employee == vacancy.Holder())
        return employee->GetDescription();
    return employee->GetDescription() + Sign(" ") +
           Replace(GetText("EMPLOYEE_ALREADY_IN_USE"), "$LOCATION", employee->workSpace->GetBuildingName());
}

const char* ButtonKey(const Vacancy& vacancy, const EmployeeData* employee)
{
    if (vacancy.IsRequest())
        return "WORKER_REQUEST_SELECT";
    if (OnlyInspects(vacancy, employee))
        return "INSPECT_EMPLOYEES";
    return vacancy.Holder() ? "CHANGE_EMPLOYEES" : "ASSIGN_EMPLOYEES";
}
}

EmployeeData* Vacancy::Holder() const
{
    // Null for a request as well as for an empty slot. A slot number outside the building's list
    // makes at() throw.
    return building ? building->employees.at(slot).Get() : nullptr;
}

// ---- The box

void MenuComponentEmployeeSelect::AddComponents()
{
    const Employees candidates = CandidatesFor(vacancy);
    // Counts the candidates before TilesFor drops some, the entry for nobody included: 9
    // candidates get 12 cells even if only 7 tiles remain.
    const int cells = candidates.size() <= 8 ? 8 : candidates.size() <= 12 ? 12 : HARD_LIMIT;
    // The largest grid on a screen with a ratio of 1.5 or less leaves no room for the description.
    // The detailText then stays null, which UpdateTexts has to allow for.
    const bool reduceHeight = cells == HARD_LIMIT && GameManager::GetScreenRatio() <= 1.5f;

    // Rows are added from the bottom up: the button first, the headline last. Its text is
    // provisional until SelectEmployee sets the right one.
    buttonComponent = &AddButtons().AddButton(ButtonKey(vacancy, nullptr), GAME_EVENT_SELECT_EMPLOYEE);
    if (!reduceHeight)
        detailText = &AddParagraph(std::string());
    selectText = &AddParagraph(std::string(), 40);
    selectText->SetColor(WHITE, BLACK);
    itemList = &AddGrid(ITEM_SIZE, ITEM_SIZE, cells);
    itemList->Fill<ItemEmployeeSelect>(TilesFor(vacancy, candidates), [&](auto& tile, EmployeeData* employee) {
        tile.Create(employee, ITEM_SIZE, ITEM_SIZE, TouchZ());
        // Those with a single qualification who work elsewhere were dropped by TilesFor, so this
        // marks the ones who could move here.
        if (employee && employee != vacancy.Holder() && employee->workSpace && employee->qualificationList.size() > 1)
            tile.MarkAsFromOtherBuilding();
    });
    AddHeadline("SELECT_AN_EMPLOYEE");
    // Has to come last, as it writes to the texts and the button made above. Tile 0 is the holder
    // if the slot has one.
    SelectEmployee(0);
}

ItemEmployeeSelect* MenuComponentEmployeeSelect::SelectedTile() const
{
    const SceneObject* tile = itemList->GetItem(selectedId);
    return tile ? tile->Get<ItemEmployeeSelect>() : nullptr;
}

EmployeeData* MenuComponentEmployeeSelect::SelectedEmployee() const
{
    const ItemEmployeeSelect* tile = SelectedTile();
    // Null has two meanings: there is no tile, as with a request without candidates, or the tile
    // stands for nobody.
    return tile ? tile->employeeData.Get() : nullptr;
}

void MenuComponentEmployeeSelect::SelectEmployee(int index)
{
    // The old mark goes first, so choosing the same tile again still leaves it marked.
    if (ItemEmployeeSelect* before = SelectedTile())
        before->SetSelectedIndicator(false);
    selectedId = index;
    if (ItemEmployeeSelect* tile = SelectedTile())
        tile->SetSelectedIndicator(true);
    UpdateTexts();
}

void MenuComponentEmployeeSelect::UpdateTexts()
{
    const EmployeeData* employee = SelectedEmployee();
    const std::string warning = LosesGoods(vacancy, employee) ? GetText("EMPLOYEE_GOODS_LOST") : "";
    // Without a description row the warning about lost goods takes the place of the name;
    // otherwise it goes below the description.
    selectText->SetText(detailText || warning.empty() ? GetEmployeeText(employee) : warning);
    if (detailText)
        detailText->SetText(GetDescriptionText(vacancy, employee) + (warning.empty() ? "" : "\n" + warning));
    buttonComponent->SetText(0, GetText(ButtonKey(vacancy, employee)));
    // The new texts can need more or fewer lines, so the rows are measured and placed again.
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentEmployeeSelect::OnObjectClicked(SceneObject* tile)
{
    // A second tap on the same tile opens the card. Nobody has no card, so there it confirms the
    // choice.
    if (const int index = tile->Get<BaseItem>()->GetID(); index != selectedId)
        SelectEmployee(index);
    else if (EmployeeData* employee = SelectedEmployee())
        OpenCard(*employee);
    else
        ConfirmSelection();
}

void MenuComponentEmployeeSelect::ConfirmSelection()
{
    PlaySFX(SFX::KLICK_1);
    EmployeeData* employee = SelectedEmployee();
    // Here employee can't be null, since OnlyInspects is false for nobody. The box stays open
    // behind the card.
    if (OnlyInspects(vacancy, employee))
        return OpenCard(*employee);
    // For a slot, null is sent too and means that it is to be left empty. A request needs
    // somebody, so without an employee the menu just closes.
    if (!vacancy.IsRequest())
        SendEvent(GAME_EVENT_ASSIGN_EMPLOYEE, employee, Box(vacancy.slot));
    else if (employee)
        SendEvent(GAME_EVENT_SELECT_WORKER_REQUEST_EMPLOYEE_CONFIRM, employee);
    Close();
}

void MenuComponentEmployeeSelect::OpenCard(EmployeeData& employee) const
{
    if (vacancy.IsRequest())
        return Game().CreateEmployeeCard(&employee);
    // The card's option follows the employee's state: the holder can't be chosen again, someone
    // collected can be selected, and anyone else has to be bought first.
    const EmployeeCardOption option = &employee == vacancy.Holder() ? EmployeeCardOption::NONE
                                      : employee.employeeCollected  ? EmployeeCardOption::SELECT
                                                                    : EmployeeCardOption::BUY;
    Game().CreateEmployeeCardFromSelectScreen(&employee, vacancy.building, vacancy.slot, selectedId, option);
}

void MenuComponentEmployeeSelect::Close() const
{
    SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(TouchZ()));
}

void MenuComponentEmployeeSelect::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_SELECT_EMPLOYEE:
        return ConfirmSelection();
    case GAME_EVENT_CLOSE_EMPLOYEE_SELECT_START:
        return Close();
    case GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH:
    case GAME_EVENT_IMPROVE_EMPLOYEE_LEVEL:
    case GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN:
        // What happens in the card can change level or employment, and with them the name line,
        // the warning and the button, so they are worked out anew. The selection stays.
        return UpdateTexts();
    default:
        break;
    }
}

// ---- The overlay

void MenuEmployeeSelect::SetData(BuildingData* building, int slot)
{
    vacancy = { building, slot };
}

void MenuEmployeeSelect::SetData(int buildingType)
{
    // Without a building Holder gives null, so no tile counts as the present holder.
    vacancy = { nullptr, 0, static_cast<BuildingType>(buildingType) };
}

void MenuEmployeeSelect::InitComponents()
{
    // The box gets its own copy before its rows are built from it; a later SetData doesn't reach
    // it.
    AddBox<MenuComponentEmployeeSelect>(MenuBaseComponent::MENU_WOODEN_BOX, [&](auto& box) { box.vacancy = vacancy; });
}
