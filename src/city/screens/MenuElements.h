#pragma once

/// The boxes of the building menu.
enum class MenuElements : int
{
    INFO_HEADER = 0,
    STATUE_SELECT,
    STATUE_OFFER,
    ACHIEVEMENTS,
    HONOR_POINTS_SHOP,
    CUSTOMERS,
    INVENTORY,
    MONSTER_SELECT,
    LOOT_SELECT,
    AUTO_MOVE,
    EMPLOYEES,
    RELICS,
    WORKER_REQUEST,
    WORKER_REWARD,
    SPECIAL,
    MAX_ELEMENT, // how many there are; new ones go before it
};
