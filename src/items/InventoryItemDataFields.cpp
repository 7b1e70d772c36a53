/*
 * Hands the stored fields of an inventory item, one after another, to a visitor that gets each
 * member together with a text name.
 */
#include "items/InventoryItemData.h"

// The names match the member names exactly. Who made the item, where it was made and where it lies
// go out as unique IDs; the pointers producedBy, producedIn and currentLocation are not passed.
void InventoryItemData::VisitFields(FieldVisitor& visit)
{
    visit("uniqueID", uniqueID);
    visit("inventoryItem", inventoryItem);
    visit("producedByUniqueID", producedByUniqueID);
    visit("producedInUniqueID", producedInUniqueID);
    visit("currentLocationUniqueID", currentLocationUniqueID);
    visit("level", level);
    visit("productionTime", productionTime);
    visit("isReady", isReady);
    visit("inProduction", inProduction);
    visit("inProductionQueue", inProductionQueue);
    visit("deleteMe", deleteMe);
    visit("stackSize", stackSize);
    visit("isNew", isNew);
    visit("monsterHP", monsterHP);
    visit("monsterXP", monsterXP);
    visit("monsterDamage", monsterDamage);
    visit("monsterSpecialDamage", monsterSpecialDamage);
    visit("monsterSpecialDamageChance", monsterSpecialDamageChance);
    visit("monsterKills", monsterKills);
    visit("lootAP", lootAP);
    visit("reproduceMe", reproduceMe);
    visit("selected", selected);
}
