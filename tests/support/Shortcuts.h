#pragma once

#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "support/LoadedGame.h"
#include "ui/toolkit/BaseMenu.h"

// Short ways to what many tests look at.

inline PlayerData& Player()
{
    return *Game().playerData;
}

inline EmployeeData& Employee(int id)
{
    return *Game().employeeManager->FindEmployeeById(id);
}

/// The box comes to the top of its menu, as far as that goes.
inline void ScrollToBox(Driver& game, ScrollableMenu& menu, const SceneObject* box)
{
    for (const BaseMenu::ComponentListStruct& entry : menu.componentList)
        if (entry.component == box)
            menu.contentY = entry.y;
    game.Steps(2);
}
