/*
 * Runs the staff box in a building's menu: a row for each open slot, offers for further ones, and
 * the tutorial's hand. WantedLines derives the list of rows from the building, and UpdateRows
 * brings the shown rows in line with it, keeping those that still fit. Update looks for changed
 * staff or a level gained and calls UpdateRows when needed. Taps in the rows arrive as events in
 * OnEventReceived, which buys slots, assigns employees or opens the selection. UpdateComponents
 * has to run first, as it makes the headline and the first rows.
 */
#include "employees/screens/MenuComponentEmployee.h"

#include "buildings/BuildingManager.h"
#include "city/screens/SlotOffers.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/ComponentEmployee.h"
#include "services/AnalyticsManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/RisingText.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
using enum TutorialPointer;

constexpr int TEASED_LEVELS_AHEAD = 4;
/// The city level from which the castle sells each of its further slots.
constexpr int DIAMOND_SLOT_LEVELS[] = { 21, 24, 27, 30 };

// The three tutorial pointers that concern one building. In buildings without an entry no hand
// appears.
struct PointersOfBuilding
{
    BuildingType type;
    TutorialPointer employee, produce, fill;
};

// clang-format off
constexpr PointersOfBuilding POINTERS[] = {
    { BuildingType::POTION_SHOP,  POINT_TO_POTION_SHOP_EMPLOYEE,  POINT_TO_POTION_SHOP_PRODUCE,  POINT_TO_POTION_SHOP_FILL_SLOTS },
    { BuildingType::GOBLIN_FARM,  POINT_TO_MONSTER_FARM_EMPLOYEE, POINT_TO_MONSTER_FARM_PRODUCE, POINT_TO_MONSTER_FARM_FILL_SLOTS },
    { BuildingType::JUNK_FACTORY, POINT_TO_JUNK_FACTORY_EMPLOYEE, POINT_TO_JUNK_FACTORY_PRODUCE, POINT_TO_JUNK_FACTORY_FILL_SLOTS },
    { BuildingType::TAVERN,       POINT_TO_TAVERN_EMPLOYEE,       POINT_TO_TAVERN_PRODUCE,       POINT_TO_TAVERN_FILL_SLOTS },
};
// clang-format on

bool IsCastle(const BuildingData& building)
{
    return building.bType == BuildingType::CASTLE;
}

/// The slots that weren't bought with diamonds; also the number of the next one for gold.
int NaturalSlots(const BuildingData& building)
{
    const int forDiamonds = IsCastle(building) ? Game().buildingManager->castleEmployeeSlotsBought : 0;
    // With 5 slots of which 2 were bought with diamonds the result is 3, and as slots count from
    // 0, slot 3 is the next for gold. It is never below 1.
    return std::max(building.employeeSlotsSize - forDiamonds, 1);
}

bool HasRoomForSlot(const BuildingData& building)
{
    return building.employeeSlotsSize < std::ssize(building.employees);
}

bool IsDiamondSlotDue(const BuildingData& building)
{
    const int bought = Game().buildingManager->castleEmployeeSlotsBought;
    // The range of bought is tested before it serves as an index. With one slot bought, the next
    // is due from city level 24.
    return IsCastle(building) && HasRoomForSlot(building) && bought >= 0 && bought < std::ssize(DIAMOND_SLOT_LEVELS) &&
           Game().playerData->cityLevel >= DIAMOND_SLOT_LEVELS[bought];
}

}

// ---- Rows

void MenuComponentEmployee::UpdateComponents()
{
    RemoveAllComponents();
    // The old rows are gone, so UpdateRows must not find them and use them again.
    lines.clear();
    // Worked out here and not in each update, so after a purchase the next diamond offer waits
    // until the box is built anew.
    offersDiamondSlot = IsDiamondSlotDue(*buildingData);
    const char* title = IsCastle(*buildingData) ? "YOUR_CASTLE_RESIDENTS" : "YOUR_PRODUCTION";
    if (buildingData->bType == BuildingType::BOTANIST)
        headerText = &AddHeadline(title, Currency::DARK_SEEDS, 35);
    else
        headerText = &AddHeadline(title, 35);
    UpdateRows();
}

std::vector<MenuComponentEmployee::Line> MenuComponentEmployee::WantedLines() const
{
    const BuildingData& building = *buildingData;
    std::vector<Line> wanted, teasers;
    for (int slot = 0; slot < std::min<int>(building.employeeSlotsSize, building.employees.size()); ++slot)
        wanted.push_back({ Line::SLOT, slot, building.employees[slot] });
    // On building level 10, a slot that opens at 8 is for sale, one that opens at 13 is teased,
    // and one that opens at 15 isn't shown yet.
    for (int slot = NaturalSlots(building); slot < BuildingData::EMPLOYEE_SLOTS_MAX; ++slot)
    {
        const int opensAt = building.employeeSlotsAvailableLevelLookUp[slot];
        if (building.level >= opensAt)
            wanted.push_back({ Line::FOR_GOLD, slot });
        else if (building.level >= opensAt - TEASED_LEVELS_AHEAD)
            teasers.push_back({ Line::TEASER, slot });
    }
    if (offersDiamondSlot)
        wanted.push_back({ Line::FOR_DIAMONDS });
    // The order is slots, gold, diamonds, teasers. SlotRow counts on the slots coming first.
    wanted.insert(wanted.end(), teasers.begin(), teasers.end());
    return wanted;
}

BaseComponent& MenuComponentEmployee::MakeRow(const Line& line)
{
    switch (line.kind)
    {
    case Line::SLOT:
        AddRow<ComponentEmployee>().Create(*buildingData, line.slot);
        break;
    case Line::FOR_GOLD:
        AddRow<ComponentAvailableNow>().CreateEmployeeAvailableGoldPurchase(*buildingData, line.slot);
        break;
    case Line::FOR_DIAMONDS:
        AddRow<ComponentAvailableNow>().CreateEmployeeAvailableDiamondPurchase(*buildingData, line.slot);
        break;
    case Line::TEASER:
        AddRow<ComponentAvailableSoon>().CreateEmployeeTeaser(*buildingData, line.slot);
        break;
    }
    // AddRow has just put the new row at the end of componentList. UpdateRows rebuilds that list
    // afterwards.
    return *componentList.back().component;
}

void MenuComponentEmployee::UpdateRows()
{
    constexpr float POP_UP_SCALE = 0.25f;
    // Taking the old lines out first lets each new line look for its row among them.
    std::vector<Line> old = std::exchange(lines, WantedLines());
    for (Line& line : lines)
    {
        const auto same = std::ranges::find_if(old, [&](const Line& other) {
            // The employee counts too, so a slot whose occupant changes gets a new row.
            return other.kind == line.kind && other.slot == line.slot && other.employee == line.employee;
        });
        // Taking a row over empties its old line, so the rows still held in old afterwards are
        // those that nobody wants any more.
        line.row = same != old.end() ? std::exchange(same->row, nullptr).Get() : &MakeRow(line);
        // An offer that turns up later pops in small, and Update lets it grow. When the box is
        // first built, old is empty and everything starts at full size.
        if (same == old.end() && !old.empty() && line.kind == Line::FOR_GOLD)
            line.row->sceneObject->SetScale(POP_UP_SCALE);
    }
    for (const Line& line : old)
        if (line.row)
            line.row->sceneObject->Destroy();

    const Vector3 place{ spacer, 0.0f, Place().z };
    componentList = { { headerText, place, place } };
    // Inserting at the front turns the order round: the headline stays last, with the first slot
    // just before it.
    for (const Line& line : lines)
        componentList.insert(componentList.begin(), { line.row, place, place });
    hasLevelledUp = false;
    UpdateHeight();
    UpdateBasePositions();
}

bool MenuComponentEmployee::ShowsOtherStaff() const
{
    return std::ranges::any_of(lines, [&](const Line& line) {
        return line.kind == Line::SLOT && line.employee != buildingData->employees[line.slot];
    });
}

ComponentEmployee* MenuComponentEmployee::SlotRow(int slot) const
{
    // The slots lead the list, so a slot's number is also its line's index. The kind has to be
    // checked before the cast, because offers have rows of other types.
    const bool isThere = slot < std::ssize(lines) && lines[slot].kind == Line::SLOT;
    return isThere ? static_cast<ComponentEmployee*>(lines[slot].row.Get()) : nullptr;
}

void MenuComponentEmployee::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // Until UpdateComponents has run there are no rows to compare or to scale.
    if (!buildingData || lines.empty())
        return;
    if (hasLevelledUp || ShowsOtherStaff())
        UpdateRows();
    for (const Line& line : lines)
        if (const float size = line.row->sceneObject->Scale().x; size < 1.0f)
            line.row->sceneObject->SetScale(std::min(size + SCALE_SPEED * seconds, 1.0f));
    UpdateTutorialPointer();
}

// ---- What the rows ask for

void MenuComponentEmployee::OnEventReceived(const GameEvent& event)
{
    if (!buildingData || requestHideMe)
        return;
    const bool isThisBuilding = event.eventObject.Get() == buildingData.Get();
    switch (event.eventType)
    {
    case GAME_EVENT_VISUAL_HOUSE_LVL_UP:
        // Just remembered here; the next Update rebuilds the rows and UpdateRows clears the flag.
        hasLevelledUp |= isThisBuilding;
        break;
    case GAME_EVENT_ADD_EMPLOYEE_SLOT:
        if (isThisBuilding)
            BuySlotForGold();
        break;
    case GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM:
        // This event isn't compared with the building. offersDiamondSlot decides instead, and it
        // can be true for the castle alone.
        BuySlotForDiamonds();
        break;
    case GAME_EVENT_START_EMPLOYEE_SELECTION:
        if (isThisBuilding)
            StartSelection(*buildingData, Unbox<int>(event.eventObjectOpt));
        break;
    case GAME_EVENT_ASSIGN_EMPLOYEE:
        Game().employeeManager->AssignEmployee(event.Payload<EmployeeData>(), *buildingData,
                                               Unbox<int>(event.eventObjectOpt));
        PlaySFX(SFX::KLICK_1);
        break;
    case GAME_EVENT_SHOW_EMPLOYEE_SKILL:
        if (const auto icon = Unbox<Link<SceneObject>>(event.eventObjectOpt); icon && event.Payload<Skill>())
            ExplainSkill(*event.Payload<Skill>(), *icon);
        break;
    default:
        break;
    }
}

/// Whichever offer was tapped, the slots open in their order.
void MenuComponentEmployee::BuySlotForGold()
{
    BuildingData& building = *buildingData;
    const int next = NaturalSlots(building);
    // All conditions are checked before Pay, so no gold is taken for a slot that can't be opened.
    if (next >= BuildingData::EMPLOYEE_SLOTS_MAX || !HasRoomForSlot(building) ||
        building.level < building.employeeSlotsAvailableLevelLookUp[next])
        return;
    const int price = building.employeeSlotsAvailablePriceLookUp[next];
    if (!Pay(Currency::GOLD, price))
        return;
    const int gained = building.GainXPOfPurchase(price);
    // The old size is the new slot's index: with 2 slots open, slot 2 is added. In the castle this
    // can differ from next, which leaves out the slots bought with diamonds.
    const int slot = building.employeeSlotsSize++;
    UpdateRows();
    PlaySFX(SFX::KACHING_2);
    const float middle = (StaffRow::HEIGHT + spacer) / 2;
    // The slot's row exists only after UpdateRows, so the points can't rise from it any earlier.
    RisingPointsAt(SlotRow(slot)->sceneObject, { middle, middle }, gained);
}

void MenuComponentEmployee::BuySlotForDiamonds()
{
    BuildingManager& buildings = *Game().buildingManager;
    // Read before the count of bought slots goes up, so that the payment and the report name the
    // same price.
    const int price = buildings.GetPriceForAdditionalCastleSlot();
    // Pay comes last, so diamonds are spent only if the offer stands and there is room.
    if (!offersDiamondSlot || !HasRoomForSlot(*buildingData) || !Pay(Currency::DIAMONDS, price))
        return;
    // Both counts rise together, which leaves NaturalSlots as it was: 5 - 2 and 6 - 3 are both 3.
    // The next slot for gold therefore stays the same.
    ++buildingData->employeeSlotsSize;
    ++buildings.castleEmployeeSlotsBought;
    offersDiamondSlot = false;
    UpdateRows();
    Game().analyticsManager->SendEventBuyProduct("unlock_castle_slot_" + std::to_string(price), price);
    PlaySFX(SFX::KACHING_2);
    PlaySFX(SFX::TREASURE_NEW);
}

/// Where there is nothing to choose, nobody is asked; but nobody is hired, or taken from other work, without asking.
void MenuComponentEmployee::StartSelection(BuildingData& building, int slot) const
{
    const auto candidates = Game().employeeManager->GetEmployeeListForBuilding(building);
    // Assigns at once if the slot is empty and the one candidate is hired and has no work.
    // Otherwise the selection menu opens, also when there are no candidates.
    if (!building.employees.at(slot) && candidates.size() == 1 && candidates.front()->employeeCollected &&
        !candidates.front()->workSpace)
        SendEvent(GAME_EVENT_ASSIGN_EMPLOYEE, candidates.front().Get(), Box(slot));
    else
        Game().CreateEmployeeSelectMenu(&building, slot);
    PlaySFX(SFX::KLICK_1);
}

void MenuComponentEmployee::ExplainSkill(const Skill& skill, const SceneObject& icon) const
{
    const Vector3 place = icon.WorldPosition();
    // The event names the skill but not its owner, whom title and description need. So the skill
    // is looked up by its address among the staff, passing over empty slots.
    for (EmployeeData* employee : buildingData->employees)
        for (int index = 0; employee && index < std::ssize(employee->skills); ++index)
            if (employee->skills[index] == &skill)
                InfoTouchText::Open(employee->GetSkillTitle(index), skill.GetSkillDescription(employee), place.x,
                                    place.y);
}

// ---- The tutorial's hand

MenuComponentEmployee::Pointing MenuComponentEmployee::WantedPointing() const
{
    const auto pointers = std::ranges::find(POINTERS, buildingData->bType, &PointersOfBuilding::type);
    const TutorialPointer current = Game().tutorialManager->currentTutorialPointer;
    if (pointers == std::end(POINTERS))
        return Pointing::NOWHERE;
    const bool asksForGoods = current == pointers->produce || current == pointers->fill;
    // Goods can't be made without staff, so while the first slot is empty the hand points to the
    // portrait, even if the tutorial already asks for goods.
    if (current == pointers->employee || (asksForGoods && !buildingData->employees.front()))
        return Pointing::AT_PORTRAIT;
    return asksForGoods ? Pointing::AT_SKILL : Pointing::NOWHERE;
}

/// The hand at the skill comes anew for each piece that the tutorial asks for.
void MenuComponentEmployee::UpdateTutorialPointer()
{
    const Pointing wanted = WantedPointing();
    const int task = Game().tutorialManager->currentTutorialTaskCounter;
    // Kept apart from the condition below, so that the counter is remembered in every step,
    // wherever the hand points.
    const bool isNextTask = std::exchange(lastCurrentTutorialTaskCounter, task) != task;
    const bool isOutdated = std::exchange(pointing, wanted) != wanted || (wanted == Pointing::AT_SKILL && isNextTask);
    // Letting go of the old hand here allows a new one to be made in the same step.
    if (tutorialPointer && isOutdated)
        std::exchange(tutorialPointer, nullptr)->TriggerRemoveMe();
    if (tutorialPointer || wanted == Pointing::NOWHERE || !SlotRow(0))
        return;
    const float x = wanted == Pointing::AT_SKILL ? 274.0f : 84.0f;
    // The hand hangs on the first slot's row and so moves along with it.
    tutorialPointer = &EmptyAt(SlotRow(0)->sceneObject, { x, 272, -1.5f })->Add<TutorialPointerHand>();
    tutorialPointer->Create(270.0f, PointerLocation::SHOP);
}
