/*
 * Lists the super traders who aren't collected yet and whose level the city has reached, above
 * them a text on picks, quests and improvements. If there are none when the box is built, it gets
 * no rows, and the empty links make Update and OnEventReceived do nothing. Otherwise Update
 * compares the numbers each frame and events add or remove tiles.
 */
#include "employees/screens/MenuComponentSuperEmployeeList.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "quests/QuestManager.h"
#include "ui/toolkit/ComponentText.h"

namespace
{
std::array<int, 3> Numbers()
{
    // GetDescString unpacks these by position, so the order must stay the same in both.
    const PlayerData& player = *Game().playerData;
    return { player.stFreePicksAvailable, Game().questManager->superTraderChallengesSolved,
             player.stImprovementsAvailable };
}

std::string Counted(int count, const char* one, const char* more)
{
    return Words(count == 1 ? one : more, { { "$NUMBER", count } }).text;
}

std::string GetDescString()
{
    const auto [picks, solved, improvements] = Numbers();
    std::string text;
    if (picks > 0)
        text = Counted(picks, "SUPER_TRADER_PICK_AVAILABLE_ONE", "SUPER_TRADER_PICK_AVAILABLE_MORE") + Sign(" ");
    // With 0 solved the remainder is 0, so the text for a pick is shown, with 1 as the number of
    // the next quest.
    text += GetText(solved % QuestManager::SUPER_TRADER_WINS_PER_PICK == 0 ? "SUPER_TRADER_QUEST_PICK"
                                                                           : "SUPER_TRADER_QUEST_IMPROVE",
                    { { "$NUMBER", std::to_string(solved + 1) } });
    if (improvements > 0)
        text += Sign(" ") + Counted(improvements, "SUPER_TRADER_IMPROVEMENT_AVAILABLE_ONE",
                                    "SUPER_TRADER_IMPROVEMENT_AVAILABLE_MORE");
    return text;
}
}

void MenuComponentSuperEmployeeList::AddComponents()
{
    EmployeeGrid::Employees traders;
    for (EmployeeData* employee : Game().employeeManager->employeeList)
        if (employee->IsSuperTrader() && !employee->employeeCollected &&
            employee->minLevel <= Game().playerData->cityLevel)
            traders.emplace_back(employee);
    if (traders.empty())
        return;
    visualNumbers = Numbers();
    grid = &EmployeeGrid::AddTo(*this, traders);
    descriptionText = &AddParagraph(GetDescString());
    AddHeadline("SUPER_TRADER").SetCloseButton(GAME_EVENT_CLOSE_SUPER_TRADER_LIST);
}

void MenuComponentSuperEmployeeList::Update(float seconds)
{
    MenuBaseComponent::Update(seconds);
    // The exchange stores the new numbers and hands back the old ones, so each change rewrites the
    // text once.
    if (!descriptionText || std::exchange(visualNumbers, Numbers()) == Numbers())
        return;
    descriptionText->SetText(GetDescString());
    UpdateHeight();
    UpdateBasePositions();
}

void MenuComponentSuperEmployeeList::OnObjectClicked(SceneObject* tile)
{
    Game().CreateEmployeeCard(tile->Get<ItemEmployee>()->employeeData);
}

void MenuComponentSuperEmployeeList::OnEventReceived(const GameEvent& event)
{
    const bool arrives = event.eventType == GAME_EVENT_SET_EMPLOYEE_AVAILABLE;
    // The payload is read for these two events alone, as others may carry something else.
    EmployeeData* trader =
        arrives || event.eventType == GAME_EVENT_MODIFY_EMPLOYEE ? event.Payload<EmployeeData>() : nullptr;
    if (!grid || !trader || !trader->IsSuperTrader())
        return;
    // Either event can remove a trader, but only an arrival adds one, and not twice.
    if (trader->employeeCollected)
        grid->Remove(trader);
    else if (arrives && !grid->FindTile(trader))
        grid->Append(trader);
}
