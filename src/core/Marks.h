#pragma once

class BuildingData;
enum Tab : int;
enum class BuildingType : int;

// The marks on the tabs and over buildings tell the player where something waits. The state of the game says so, each
// time anew: nothing is lost by a restart, and none stays when everything is collected. What only wants to be looked at
// is remembered until then, with the hints.

/// A reward waits on that tab, or something new that the player hasn't seen.
bool HasMark(Tab tab);
/// Something came that the player should see there. It counts as seen while the tab is open.
void AddNews(Tab tab);
void MarkAsSeen(Tab tab);

/// The sign over such a building says that something waits there; over all others it speaks of their goods.
bool BringsNews(BuildingType type);
/// How strong the sign over the building is: 0 to 2.
int GetMark(const BuildingData& building);
/// What comes next there is new again.
void AddNews(BuildingType type);
void MarkAsSeen(BuildingType type);
