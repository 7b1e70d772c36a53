/*
 * Lets the player choose which dungeons a building restocks by itself. The choice is kept in the
 * building's automoveFlags, one bit for each dungeon. The portrait and the dungeon buttons send
 * events; OnEventReceived changes the bits and then recolours the buttons from them.
 */
#include "employees/screens/MenuComponentAutoMove.h"

#include "buildings/BuildingData.h"
#include "buildings/DungeonSupply.h"
#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeLooks.h"
#include "ui/toolkit/DefaultButton.h"

namespace
{
/// The place of each dungeon's button, from the left: as the dungeons lie on the map.
constexpr int DUNGEON_BUTTON_ORDER[] = { 1, 2, 0, 3 };

/// The dungeons in which this building's products are at home; the lowest bit is the first dungeon.
int GetAvailableMask(const BuildingData& building)
{
    int mask = 0;
    for (int i = 0; i < std::ssize(DUNGEON_BUTTON_ORDER); ++i)
        if (SuppliesDungeon(building.bType, static_cast<BuildingType>(static_cast<int>(BuildingType::DUNGEON_1) + i)))
            mask |= 1 << i;
    return mask;
}
}

void ComponentAutoMove::Create(BuildingData& building)
{
    buildingData = &building;
    popUpSpeed = 7.0f;
    const EmployeeData* royal = Game().employeeManager->FindEmployeeById(EmployeeManager::ROYAL_AUTOMOVE);
    AddPortrait("GFX/HUD/button_brown_focus_168x168", royal, 0.0f).SetClickEvent(GAME_EVENT_TOGGLE_AUTO_MOVE_FULL);
    for (int i = 0; i < std::ssize(dungeons); ++i)
    {
        DungeonLook& look = dungeons[i];
        look.background = &AddActionButton(DUNGEON_BUTTON_ORDER[i], "GFX/HUD/shop_employee_skill_112");
        look.picture = &SpriteAt(look.background->sceneObject, { ART_SIZE / 2, 4 },
                                 "GFX/Buildings/common/objects_buildings_dungeon_" + std::to_string(i + 1), 0.35f);
        // The event carries the dungeon's index and not the button's place, since the bits go by
        // dungeon.
        actionButtonList.back()->SetClickEvent(GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE, Box(i));
    }
    UpdateButtonColors();
}

void ComponentAutoMove::UpdateButtonColors()
{
    constexpr Color ON{ 0.5f, 0.95f, 0.4f }, OFF{ 0.2f, 0.45f, 0.15f };
    for (int i = 0; i < std::ssize(dungeons); ++i)
    {
        const bool isAllowed = GetAvailableMask(*buildingData) & (1 << i);
        const bool isOn = buildingData->automoveFlags & (1 << i);
        dungeons[i].background->color = !isAllowed ? Grey(0.5f) : isOn ? ON : OFF;
        dungeons[i].picture->color = isAllowed ? WHITE : Grey(0.75f).WithAlpha(0.75f);
    }
}

void ComponentAutoMove::OnEventReceived(const GameEvent& event)
{
    if (!buildingData)
        return;
    int& flags = buildingData->automoveFlags;
    // With mask 5 and flags 1, a tap on the third dungeon gives 5; a tap on the second changes
    // nothing, because its bit is masked out.
    if (event.eventType == GAME_EVENT_TOGGLE_AUTO_MOVE_SINGLE)
        flags ^= GetAvailableMask(*buildingData) & (1 << Unbox<int>(event.eventObject));
    else if (event.eventType == GAME_EVENT_TOGGLE_AUTO_MOVE_FULL)
        flags = flags != 0 ? 0 : GetAvailableMask(*buildingData);
    else
        return;
    UpdateButtonColors();
}

void MenuComponentAutoMove::UpdateComponents()
{
    RemoveAllComponents();
    AddRow<ComponentAutoMove>().Create(*buildingData);
    AddHeadline("YOUR_AUTO_MOVE", 35);
}
