#pragma once

class TreasureData;

// What happens to a chest on its way to the chest screen.

/// It stands in the treasure room, and neither on the chest screen nor in the queue for it.
bool WaitsInRoom(const TreasureData& chest);
/// For diamonds, if it still waits and the player has them.
void OpenChestEarly(TreasureData& chest);
/// Content that has gone stale is rolled anew, and whoever has set the clock back gets a cursed chest. Null stands for
/// a reward without a chest.
void PrepareChestForScreen(TreasureData* chest);
