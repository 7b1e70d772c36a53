#pragma once

#include "ui/toolkit/ComponentBaseItemList.h"

#include <algorithm>

/// Keeps the first cells of a grid in step with a list of records, and moves no tile without need: the tile of a record
/// that has left goes and the others close the gap, and a new record gets the first free cell. Cheap enough for every
/// step, so that no tile can outlive its record. `Tile::Record()` says what a tile shows.
///
///     FollowList<ItemDoor>(grid, cells, doors, [](ItemDoor&) { return 0.3f; }, [](ItemDoor& tile, Door* door) { ...
///     });
template <class Tile, class List, class GapDelay, class Setup>
void FollowList(ComponentBaseItemList& grid, int cells, const List& records, GapDelay gapDelay, Setup setup)
{
    int used = 0; // tiles stand without gaps
    std::vector<const void*> shown;
    shown.reserve(records.size());
    while (used < cells && grid.GetItem(used))
    {
        Tile& tile = *grid.GetItem(used)->template Get<Tile>();
        if (std::ranges::any_of(records, [&](const auto& record) { return record == tile.Record(); }))
        {
            shown.push_back(tile.Record());
            ++used;
        }
        else
            grid.RemoveItem(used, true, gapDelay(tile));
    }
    for (const auto& entry : records)
    {
        auto* record = entry ? &*entry : nullptr;
        if (!record || used == cells || std::ranges::find(shown, record) != shown.end())
            continue;
        for (ComponentBaseItemList::BaseItemStruct& cell : grid.itemList)
            cell.blockMovingDelay = 0.0f; // one of them may still stand where the new one comes
        Tile& tile = EmptyAt(grid.sceneObject, {})->template Add<Tile>();
        setup(tile, record);
        grid.AddItem(tile.sceneObject, used++);
    }
}
