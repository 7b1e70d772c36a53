/*
 * Shows two grids of employee tiles, the team and those who can still join, and keeps them in step
 * with the game's events. SetEmployeeRange fills the two lists, and AddComponents then turns each
 * list that isn't empty into a grid and a headline. Later arrivals and departures go through Add
 * and Remove, which change list and grid together. A new order is only asked for with
 * needsSorting, and the next Update carries it out. Taps and holds open a card or feed the mystery
 * box, depending on the manager's mysteryBoxMode.
 */
#include "employees/screens/MenuComponentEmployeeList.h"

#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <array>

namespace
{
using Section = MenuComponentEmployeeList::Section;

// What sets the two sections apart on screen. The toggleEvent has to be the one that
// OnEventReceived maps to the same section, or a button would sort the other grid.
struct SectionLook
{
    const char* headline;
    Color face, outline;
    EventType toggleEvent;
};

// clang-format off
constexpr SectionLook
    TEAM   { "IN_YOUR_TEAM",     { 0.8f, 0.9f,  1.0f, 1.0f }, { 0.0f, 0.0f, 0.1f }, GAME_EVENT_TOGGLE_EMPLOYEE_LIST_COLLECTED },
    OTHERS { "NOT_IN_YOUR_TEAM", { 0.7f, 0.85f, 1.0f, 0.9f }, { 0.0f, 0.0f, 0.3f }, GAME_EVENT_TOGGLE_EMPLOYEE_LIST_UNCOLLECTED };
// clang-format on

constexpr int SEASON_SHOP_EMPLOYEES[] = { 86, 87, 88 };

bool IsOfSeasonShop(const EmployeeData& employee)
{
    return std::ranges::count(SEASON_SHOP_EMPLOYEES, employee.uniqueID) > 0;
}

void Sort(Section& section)
{
    // Lowest index first. The sort isn't stable, so employees with equal indices may change
    // places.
    std::ranges::sort(section.employees, {},
                      [&](const EmployeeData* employee) { return employee->GetSortIndex(section.sortMode); });
    section.needsSorting = false;
}

const char* SortButtonOf(const Section& section)
{
    return section.sortMode == EmployeeSortMode::BY_BUILDING ? "GFX/HUD/button_toggle_employees_2"
                                                             : "GFX/HUD/button_toggle_employees_1";
}

/// Several employees each of at least two qualities.
bool IsWorthSorting(const Section& section)
{
    // The quality is used as an index, so it has to lie between 0 and QUALITY_ROYAL. Counts of 3,
    // 1 and 2 give two qualities with several employees, which is enough; 5, 1 and 1 give just
    // one.
    std::array<int, EmployeeData::QUALITY_ROYAL + 1> byQuality{};
    for (const EmployeeData* employee : section.employees)
        ++byQuality[employee->qualityLevel];
    return std::ranges::count_if(byQuality, [](int count) { return count > 1; }) >= 2;
}

void PutIntoMysteryBox(EmployeeData& employee, int points)
{
    // Points that are marked already still count as available, so they are taken off first. With 5
    // available and 3 marked, a wish for 4 puts in 2. With nothing left, no event is sent.
    const int left = employee.pointsAvailable - employee.markedForMysteryBox;
    if (left <= 0)
        return;
    Game().employeeManager->AddToMysteryBox(employee, std::min(points, left));
    SendEvent(GAME_EVENT_UPDATE_MYSTERY_CHEST, &employee);
}
}

bool Section::Has(const EmployeeData* employee) const
{
    return std::ranges::find(employees, employee, &Link<EmployeeData>::Get) != employees.end();
}

// ---- Rows

void MenuComponentEmployeeList::SetEmployeeRange(int minLevel, int maxLevel)
{
    // The lists are appended to and not cleared, so this is meant to run once for each box.
    const EmployeeManager& manager = *Game().employeeManager;
    const auto saved = [](EmployeeSortMode mode, EmployeeSortMode usual) {
        return mode == EmployeeSortMode::NONE ? usual : mode;
    };
    collected.sortMode = saved(manager.sortModeCollected, EmployeeSortMode::BY_BUILDING);
    notCollected.sortMode = saved(manager.sortModeUncollected, EmployeeSortMode::BY_QUALITY);
    // The level range, with both ends included, and the season shop matter just for those outside
    // the team; whoever is collected is listed regardless.
    for (EmployeeData* employee : manager.employeeList)
        if (employee->employeeCollected)
            collected.employees.emplace_back(employee);
        else if (minLevel <= employee->minLevel && employee->minLevel <= maxLevel && !IsOfSeasonShop(*employee))
            notCollected.employees.emplace_back(employee);
}

void MenuComponentEmployeeList::AddComponents()
{
    // Rows are stacked from the bottom up, so the team, added last, stands above the others. For
    // the same reason AddRows adds the grid before its headline.
    AddRows(notCollected);
    AddRows(collected);
}

void MenuComponentEmployeeList::AddRows(Section& section)
{
    if (section.employees.empty())
        return;
    // The section is recognised by its address, so it has to be one of the two members and not a
    // copy.
    const SectionLook& look = &section == &collected ? TEAM : OTHERS;
    Sort(section);
    section.grid = &EmployeeGrid::AddTo(*this, section.employees);
    section.header = &AddHeadline(look.headline).SetButton(SortButtonOf(section), 128, 64, look.toggleEvent);
    section.header->SetButtonOffsetCorrectionX(64);
    section.header->SetColor(look.face, look.outline);
    UpdateSortButtons();
    // Grid and headline are the last two entries. If the team is there already, [team grid, team
    // headline, grid, headline] becomes [grid, headline, team grid, team headline].
    if (&section == &notCollected) // at the bottom, also when it comes later
        std::rotate(componentList.begin(), componentList.end() - 2, componentList.end());
}

void MenuComponentEmployeeList::UpdateSortButtons()
{
    // A section without rows has no header, hence the checks. The team's button depends on who is
    // in it, the other one on the city level: it appears from level 6.
    if (collected.header)
        collected.header->ShowButton(IsWorthSorting(collected));
    if (notCollected.header)
        notCollected.header->ShowButton(Game().playerData->cityLevel > 5);
}

void MenuComponentEmployeeList::Show()
{
    isShown = true;
    MenuBaseComponent::Show();
    // After the base call, so that the rules for the sort buttons have the last word on what is
    // visible.
    UpdateSortButtons();
}

void MenuComponentEmployeeList::Hide()
{
    isShown = false;
    MenuBaseComponent::Hide();
}

void MenuComponentEmployeeList::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // However many employees came or went since the last frame, each grid is sorted and arranged
    // once. Sort clears the flag.
    for (Section* section : { &collected, &notCollected })
        if (section->needsSorting && section->grid)
        {
            Sort(*section);
            section->grid->Arrange(section->employees);
            UpdateSortButtons();
        }
    // Without a bonus the next hold starts again at one point a time.
    if (hold.Step())
        holdItemSizeBonus = 0.0f;
    UpdateTutorialPointer();
}

void MenuComponentEmployeeList::UpdateTutorialPointer()
{
    // Checked every frame, so the hand comes and goes with the tutorial's state without an event.
    // If the grid or the tile isn't there yet, the next frame tries again.
    const TutorialManager& tutorial = *Game().tutorialManager;
    const bool isWanted = tutorial.GetTutorialEventRunning() == TutorialEvent::TUTORIAL_OPEN_CHEST &&
                          tutorial.GetCurrentTutorialPointer() == TutorialPointer::POINT_TO_EMPLOYEE_TAB;
    // The link is emptied at once, so the removal is triggered a single time even if the hand
    // takes a while to go.
    if (!isWanted && tutorialPointer)
        std::exchange(tutorialPointer, nullptr)->TriggerRemoveMe();
    if (!isWanted || tutorialPointer || !collected.grid)
        return;
    if (const ItemEmployee* first = collected.grid->FindTile(Game().employeeManager->FindEmployeeById(0)))
    {
        constexpr float MIDDLE = EmployeeTile::WIDTH / 2.0f;
        tutorialPointer = &EmptyAt(first->sceneObject, { MIDDLE, MIDDLE - 160.0f, -5.0f })->Add<TutorialPointerHand>();
        tutorialPointer->sceneObject->SetScale(0.8f);
        tutorialPointer->Create(90.0f, PointerLocation::EMPLOYEES);
    }
}

// ---- Who comes and goes, also while another tab is shown

void MenuComponentEmployeeList::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_MODIFY_EMPLOYEE:
        return MoveEmployeeToTeam(event.Payload<EmployeeData>());
    case GAME_EVENT_SET_EMPLOYEE_AVAILABLE:
        return MoveEmployeeToNotInTeam(event.Payload<EmployeeData>());
    case GAME_EVENT_SEASON_SHOP_TIME_OUT:
        return UpdateNotCollectedList();
    case GAME_EVENT_TOGGLE_EMPLOYEE_LIST_COLLECTED:
        return ToggleSorting(collected, Game().employeeManager->sortModeCollected);
    case GAME_EVENT_TOGGLE_EMPLOYEE_LIST_UNCOLLECTED:
        return ToggleSorting(notCollected, Game().employeeManager->sortModeUncollected);
    default:
        return;
    }
}

void MenuComponentEmployeeList::MoveEmployeeToTeam(EmployeeData* employee)
{
    // The event can also concern someone who is in the team already; they must not get a second
    // tile.
    if (!employee || collected.Has(employee))
        return;
    // Does nothing if the employee wasn't listed, so someone can join the team directly.
    Remove(notCollected, employee);
    Add(collected, employee);
    // The tile exists right after Add, even for the first employee of a section; just its place in
    // the order waits for Update.
    if (employee->minLevel >= PlayerData::FIRST_LEVEL_AFTER_TUTORIAL)
        collected.grid->FindTile(employee)->AddNewBadge(true);
}

void MenuComponentEmployeeList::MoveEmployeeToNotInTeam(EmployeeData* employee)
{
    if (employee && !collected.Has(employee) && !notCollected.Has(employee))
        Add(notCollected, employee);
}

void MenuComponentEmployeeList::UpdateNotCollectedList()
{
    // SetEmployeeRange leaves these out, so they get into the list by becoming available later.
    // Remove ignores those who aren't in it.
    for (const int id : SEASON_SHOP_EMPLOYEES)
        Remove(notCollected, Game().employeeManager->FindEmployeeById(id));
}

void MenuComponentEmployeeList::Add(Section& section, EmployeeData* employee)
{
    // The list comes first, because AddRows builds the grid from it and returns at once if it is
    // empty.
    section.employees.emplace_back(employee);
    section.needsSorting = true;
    if (section.grid)
    {
        section.grid->Append(employee);
        return;
    }
    // The section's first employee: grid and headline have to be built now, and the box has to
    // make room for them.
    AddRows(section);
    ForceHeightCorrection();
    UpdateBasePositions();
    // Rows built while another tab is open would otherwise appear on top of it.
    if (!isShown)
        Hide();
}

void MenuComponentEmployeeList::Remove(Section& section, const EmployeeData* employee)
{
    if (std::erase_if(section.employees, [&](const EmployeeData* other) { return other == employee; }) == 0)
        return;
    // Relies on a section with employees having a grid, which AddRows sees to.
    section.grid->Remove(employee);
    if (!section.employees.empty())
        return;
    // Destroying comes before erase_if, which finds the dead rows by their empty component links.
    // Add likewise looks at the section's grid link to tell whether rows must be built again.
    section.grid->sceneObject->Destroy();
    section.header->sceneObject->Destroy();
    std::erase_if(componentList, [](const BaseComponentStruct& row) { return !row.component; });
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentEmployeeList::ToggleSorting(Section& section, EmployeeSortMode& savedMode)
{
    if (!section.header)
        return;
    const bool byQuality = section.sortMode == EmployeeSortMode::BY_BUILDING;
    // The savedMode refers to the manager's own field, from which SetEmployeeRange reads it back,
    // so the choice outlasts this box.
    savedMode = section.sortMode = byQuality ? EmployeeSortMode::BY_QUALITY : EmployeeSortMode::BY_BUILDING;
    section.needsSorting = true;
    section.header->SetButtonGfx(SortButtonOf(section));
    InfoTouchText::Toast(byQuality ? "SORT_ORDER_RARITY" : "SORT_ORDER_BUILDING", 0.5f, 1.5f);
}

// ---- Taps

void MenuComponentEmployeeList::OnObjectClicked(SceneObject* tile)
{
    EmployeeData& employee = *tile->Get<ItemEmployee>()->employeeData;
    if (!Game().employeeManager->mysteryBoxMode)
        Game().CreateEmployeeCard(&employee);
    else if (employee.pointsAvailable > 0)
        PutIntoMysteryBox(employee, 1);
    else
    {
        const Vector3 place = tile->ToWorld({ EmployeeTile::WIDTH / 2.0f, 2.0f * spacer, 0.0f });
        if (InfoTouchText* note = InfoTouchText::Open("MYSTERY_BOX_NO_IMPROVEMENT", {}, place.x, place.y))
            note->SetAutoTimeout(2.5f);
    }
}

/// Into the mystery box ever faster, and in the end several points at a time.
void MenuComponentEmployeeList::OnObjectPressed(SceneObject* object)
{
    constexpr float FASTEST = 0.02f, MOST_BONUS = 5.0f;
    ItemEmployee& tile = *object->Get<ItemEmployee>();
    if (!Game().employeeManager->mysteryBoxMode)
    {
        tile.OnTouchHold();
        return;
    }
    if (!hold.Hold(Engine::Get().StepSeconds()))
        return;
    PutIntoMysteryBox(*tile.employeeData, static_cast<int>(holdItemSizeBonus) + 1);
    // The delay shrinks by 0.1 while it is above 0.15 and by 0.02 after that: from 0.3 it goes to
    // 0.2, 0.1, 0.08 and on down to 0.02.
    const float delay = hold.LastDelay() - (hold.LastDelay() > 0.15f ? 0.1f : 0.02f);
    // At full speed the bonus grows instead. It is cut to a whole number when used, so about five
    // repeats add one point, up to 6 points at a time.
    if (delay <= FASTEST)
        holdItemSizeBonus = std::min(holdItemSizeBonus + 0.2f, MOST_BONUS);
    hold.RepeatAfter(std::max(delay, FASTEST));
}
