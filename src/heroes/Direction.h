#pragma once

/// Where somebody on the map looks. The order is that of the rows in the walking pictures, and it is saved.
enum Direction : int
{
    SOUTH,
    NORTH,
    EAST,
    WEST
}; // towards smaller y, larger y, larger x, smaller x

inline bool IsVertical(Direction direction)
{
    return direction == SOUTH || direction == NORTH;
}
