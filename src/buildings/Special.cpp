/*
 * Runs the upgrades that a building can buy. CreateSpecials builds them from the catalogues, and
 * RestoreSpecials then applies the stored purchases and choices. A Special passes each question to
 * its selected function, which changes produced items, adjusts a value or fires a timed event;
 * without a selected function nothing changes. Two speed bonuses are instead kept as running sums
 * in the building, so selecting and deselecting must stay in balance. Timed events share one
 * cooldown per building, counted down by ReduceSpecialFunctionCooldown.
 */
#include "buildings/Special.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/SpecialCatalogue.h"
#include "city/Building.h"
#include "city/BuildingButtons.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "items/InventoryItemData.h"
#include "tutorial/HintManager.h"

#include <algorithm>
#include <utility>

using enum SpecialStyle;

namespace
{

// Being listed here is also what makes a style a timed event for Create, OnPurchased and
// OnActivate; a style without a row has cooldown 0 and cannot be fired.
constexpr std::pair<SpecialStyle, int> EVENT_COOLDOWNS[] = {
    { EVENT_BACON_FLAVOR, 180 }, { EVENT_HEALTH_PANIC, 120 }, { EVENT_WEAPON_CHECK, 50 }, { EVENT_MAGIC_CHECK, 40 },
    { EVENT_ARMOR_CURSE, 60 },   { EVENT_XP_BOOST, 40 },      { EVENT_HYPOCHONDER, 60 },  { EVENT_CALL_PLANTS, 100 },
};

/// Sales or fights until a timed event can be fired again; 0 for other styles.
int EventCooldown(SpecialStyle style)
{
    const auto* row = std::ranges::find(EVENT_COOLDOWNS, style, &std::pair<SpecialStyle, int>::first);
    return row == std::end(EVENT_COOLDOWNS) ? 0 : row->second;
}

/// The damage that a production style makes more likely.
MonsterSpecialEffect RaisedEffect(SpecialStyle style)
{
    switch (style)
    {
    case PRODUCTION_ADD_MONSTER_CHANCE_DISEASE:
        return MonsterSpecialEffect::DISEASE;
    case PRODUCTION_ADD_MONSTER_CHANCE_BONE_BREAK:
        return MonsterSpecialEffect::BONE_FRACTURE;
    case PRODUCTION_ADD_MONSTER_CHANCE_BURN:
        return MonsterSpecialEffect::BURN;
    default:
        return MonsterSpecialEffect::NONE;
    }
}

// Cuts off the fraction: 0.255 becomes "25".
std::string Percent(float share)
{
    return std::to_string(static_cast<int>(share * 100.0f));
}

} // namespace

void SpecialFunction::Create(Special* owner, std::string text, SpecialStyle newStyle, float newValue,
                             std::vector<InventoryItem> items, std::string icon)
{
    parent = owner;
    description = std::move(text);
    style = newStyle;
    value = newValue;
    itemArray = std::move(items);
    iconGfx = std::move(icon);
    // The cooldown belongs to the building, so the parent needs its buildingData by now. If
    // several functions are timed events, the one created last sets the length.
    if (const int cooldown = EventCooldown(style))
        parent->buildingData->specialFunctionMaxCooldown = cooldown;
}

bool SpecialFunction::HasItem(const InventoryItemData* item) const
{
    // An empty list accepts everything, even a null item; a list with entries rejects null.
    return itemArray.empty() || (item && std::ranges::find(itemArray, item->inventoryItem) != itemArray.end());
}

// Applies the gains that come once with the purchase. Special::OnPurchased calls this for every
// function of the special, not just for the selected one.
void SpecialFunction::OnPurchased()
{
    BuildingData& building = *parent->buildingData;
    PlayerData& player = *Game().playerData;
    const int amount = static_cast<int>(value);
    switch (style)
    {
    case ADD_REPRODUCTION_SLOTS:
        building.reproductionSlots += amount;
        SendEvent(GAME_EVENT_UPDATE_REPRODUCTION_SLOTS, &building);
        break;
    case ADD_HERO:
        player.AddBonusMaxHero();
        break;
    case VAULT_ADD_MAX_GOLD:
        // The value is in millions: 2 raises the limit by 2000000.
        player.AddBonusMaxGold(amount * 1000000);
        break;
    case VAULT_ADD_MAX_BOSSES:
        player.AddBonusMaxBosses(amount);
        break;
    case VAULT_ADD_MAX_UNICORN_FOOD:
        player.AddBonusMaxUnicornFood(amount);
        break;
    default:
        // A bought event has the building start watching for the moment it can be fired.
        if (EventCooldown(style))
            building.WatchSpecialCooldown();
    }
}

// Only the two speed styles act on selection, since they are sums in the building. The other
// styles are looked up through GetSelected when they are needed.
void SpecialFunction::OnSelect()
{
    if (style == IMPROVE_PRODUCTION_TIME)
        parent->buildingData->specialEffectProuctionSpeed += value;
    if (style == IMPROVE_SERVICE_TIME)
        parent->buildingData->specialEffectServiceSpeed += value;
}

// Takes back exactly what OnSelect added, so value must not change while the function is selected.
void SpecialFunction::OnDeselect()
{
    if (style == IMPROVE_PRODUCTION_TIME)
        parent->buildingData->specialEffectProuctionSpeed -= value;
    if (style == IMPROVE_SERVICE_TIME)
        parent->buildingData->specialEffectServiceSpeed -= value;
}

void SpecialFunction::OnActivate()
{
    BuildingData* building = parent->buildingData;
    // Styles that are not timed events stop here, and so does an event that is still cooling down.
    if (!EventCooldown(style) || building->GetModifiedSpecialCooldown() > 0)
        return;
    BuildingManager& buildings = *Game().buildingManager;
    buildings.RemoveSpecialAndLockButton();
    buildings.AddSpecialEventButton(building, style);
    if (building->building && building->building->buildingSpecialActivate)
        building->building->buildingSpecialActivate->Renew(); // it may have been there
    SendEvent(GAME_EVENT_CLOSE_BUILDING_MENU, building);
}

void SpecialFunction::ModifyProductionItem(InventoryItemData* item) const
{
    // For the multiplying styles value is a share: 0.5 gives factor 1.5 and turns 100 hit points
    // into 150. ADD_STACKSIZE uses value as a number of pieces instead, and is the only case here
    // that looks at itemArray.
    const float factor = 1.0f + value;
    const bool monster = item->IsMonster(), loot = item->IsLoot();
    switch (style)
    {
    case ADD_STACKSIZE:
        if (HasItem(item))
            item->stackSize += static_cast<int>(value);
        break;
    case PRODUCTION_ADD_MONSTER_HP:
        if (monster)
        {
            // Both are scaled, so the monster keeps the same share of its full health.
            item->monsterHP *= factor;
            item->monsterMaxHP *= factor;
        }
        break;
    case PRODUCTION_ADD_MONSTER_AP:
        if (monster)
            item->monsterXP *= factor;
        break;
    case PRODUCTION_ADD_MONSTER_DAMAGE:
        if (monster)
            item->monsterDamage *= factor;
        break;
    case PRODUCTION_ADD_LOOT_AP:
        if (loot)
            item->lootAP *= factor;
        // The mimic chest gets more monsterXP as well, whether or not it counts as loot.
        if (item->inventoryItem == InventoryItem::MIMIC_CHEST)
            item->monsterXP *= factor;
        break;
    default:
        // The chance is added to, not multiplied: 0.25 and a value of 0.25 give 0.5. Without the
        // test for NONE, unrelated styles would match monsters that have no special damage and
        // raise their chance too.
        if (RaisedEffect(style) != MonsterSpecialEffect::NONE && item->monsterSpecialDamage == RaisedEffect(style))
            item->monsterSpecialDamageChance += value;
    }
}

float SpecialFunction::ModifyValueBySpecial(SpecialStyle asked, const InventoryItemData* item, float amount) const
{
    // A question about another style, or about an item outside the list, gets its amount back
    // unchanged.
    if (asked != style || !HasItem(item))
        return amount;
    switch (style)
    {
    case DUNGEON_ADD_MONSTER_DAMAGE:
    case DUNGEON_ADD_MONSTER_AP:
    case DUNGEON_ADD_LOOT_AP:
    case DUNGEON_ADD_HERO_DAMAGE:
        // With value 0.5 an amount of 10 becomes 15, and in the removing case below it becomes 5.
        return amount * (1.0f + value);
    case DUNGEON_REMOVE_MONSTER_DAMAGE:
        return amount * (1.0f - value);
    default:
        // For the remaining styles value is in the same unit as the amount and is simply added.
        return amount + value;
    }
}

// Has to run before AddFunction, because a function may write its cooldown to buildingData as it
// is created. The purchased flag is left as it was.
void Special::Create(BuildingData* building, std::string newName, std::string description)
{
    buildingData = building;
    name = std::move(newName);
    additionalDescription = std::move(description);
    specialFunctions.clear();
    selected = -1;
}

void Special::AddFunction(std::string description, SpecialStyle style, float value, std::vector<InventoryItem> items,
                          std::string icon)
{
    specialFunctions.push_back(Make<SpecialFunction>());
    specialFunctions.back()->Create(this, std::move(description), style, value, std::move(items), std::move(icon));
}

// Null before the purchase and for an index outside the list. Callers take null to mean that the
// special has no effect.
SpecialFunction* Special::GetSelected() const
{
    const bool any = purchased && selected >= 0 && selected < static_cast<int>(specialFunctions.size());
    return any ? specialFunctions[selected].Get() : nullptr;
}

std::string Special::GetName() const
{
    if (!purchased || specialFunctions.size() < 2)
        return name;
    // Counts from one for the player: the second of three functions shows as "[2/3]".
    return name + "  [" + std::to_string(selected + 1) + "/" + std::to_string(specialFunctions.size()) + "]";
}

// Prefers the selected function's text, then the summary of a special with several functions, then
// the first function's text. The last step needs at least one function.
std::string Special::GetDescription() const
{
    if (const SpecialFunction* function = GetSelected())
        return function->description;
    if (specialFunctions.size() > 1 && !additionalDescription.empty())
        return additionalDescription;
    return specialFunctions.front()->description;
}

std::string Special::GetIconFileString() const
{
    const SpecialFunction* function = GetSelected();
    return function ? function->iconGfx : specialFunctions.front()->iconGfx;
}

void Special::OnPurchased()
{
    if (purchased)
        return;
    // Must be set before OnSelect(0), which ignores specials that are not bought.
    purchased = true;
    for (const Ref<SpecialFunction>& function : specialFunctions)
        function->OnPurchased();
    if (specialFunctions.size() > 1)
        Game().hintManager->SetTriggerMultipleSpecialHint();
    // As selected is still -1 at a first purchase, this counts as a change and the first function
    // starts to act.
    OnSelect(0);
}

void Special::OnSelect(int position)
{
    // Choosing the same function again does nothing; otherwise a speed bonus would be added twice.
    if (!purchased || position == selected)
        return;
    // The old function is released before selected changes, since GetSelected goes by that index.
    // On the first selection there is none to release.
    if (SpecialFunction* function = GetSelected())
        function->OnDeselect();
    selected = position;
    if (SpecialFunction* function = GetSelected())
        function->OnSelect();
}

void Special::Toggle()
{
    // Wraps around: with three functions, index 2 is followed by 0. The count is the divisor, so
    // the list must not be empty.
    OnSelect((selected + 1) % static_cast<int>(specialFunctions.size()));
    Game().hintManager->SolveHint(HintType::HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION);
}

void Special::OnActivate()
{
    if (SpecialFunction* function = GetSelected())
        function->OnActivate();
}

void Special::ModifyProductionItem(InventoryItemData* item) const
{
    if (const SpecialFunction* function = GetSelected())
        function->ModifyProductionItem(item);
}

float Special::ModifyValueBySpecial(SpecialStyle style, const InventoryItemData* item, float value) const
{
    const SpecialFunction* function = GetSelected();
    return function ? function->ModifyValueBySpecial(style, item, value) : value;
}

// --- The specials of a building. Empty plots and the statue have five empty places. ---

void BuildingData::CreateSpecials(bool upgraded)
{
    // The speed sums restart at zero together with the new specials, none of which is selected
    // yet. Bonuses left over from the old ones would otherwise be counted again on the next
    // selection.
    specials.assign(SPECIAL_SLOTS_MAX, nullptr);
    specialEffectProuctionSpeed = 0.0f;
    specialEffectServiceSpeed = 0.0f;
    if (bType == BuildingType::BOTANIST) // its event lies in no slot
        specialFunctionMaxCooldown = EventCooldown(EVENT_CALL_PLANTS);
    for (const SpecialRow& row : SpecialCatalogue())
    {
        if (row.building != bType)
            continue;
        // The pointers are still used after the search loop, so the catalogue rows must outlive
        // it. Their order becomes the order of the functions, and with it the meaning of the index
        // in specialFunctionSelected.
        std::vector<const SpecialFunctionRow*> functions;
        for (const SpecialFunctionRow& function : SpecialFunctionCatalogue(upgraded))
            if (function.building == bType && function.slot == row.slot)
                functions.push_back(&function);

        const Ref<Special> special = Make<Special>();
        std::string description;
        // The summary names the first and the last function's share, for example 10 and 30 for
        // values of 0.1 and 0.3. It needs at least one function row for the slot.
        if (*row.description)
            description = GetText(row.description, { { "$NUMBER1", Percent(functions.front()->value) },
                                                     { "$NUMBER2", Percent(functions.back()->value) } });
        special->Create(this, GetText(row.name), std::move(description));
        for (const SpecialFunctionRow* function : functions)
        {
            // Both placeholders get the same number, because a single function has just one value.
            const std::string percent = Percent(function->value);
            special->AddFunction(GetText(function->description, { { "$NUMBER1", percent }, { "$NUMBER2", percent } }),
                                 function->style, function->value, { function->items.begin(), function->items.end() },
                                 std::string("Items/specials/icons_specials_") + function->icon);
        }
        specials[row.slot] = special;
    }
}

void BuildingData::RestoreSpecials()
{
    for (int slot = 0; slot < SPECIAL_SLOTS_MAX; ++slot)
    {
        Special* special = specials[slot];
        if (!special)
            continue;
        const int functions = static_cast<int>(special->specialFunctions.size());
        // A stored index that does not fit the list, such as 2 with only two functions, falls back
        // to the first function.
        if (specialFunctionSelected[slot] < 0 || specialFunctionSelected[slot] >= functions)
            specialFunctionSelected[slot] = 0;
        // Sets the flag directly instead of calling OnPurchased, which would hand out the one-time
        // gains, such as reproduction slots, again. OnSelect then brings back the speed bonus, and
        // does nothing for a special that is not bought.
        special->purchased = specialPurchased[slot];
        special->OnSelect(specialFunctionSelected[slot]);
    }
}

bool BuildingData::HasSpecialEvent() const
{
    if (bType == BuildingType::BOTANIST)
        return true;
    // Looks at the first function only, so an event placed later in a special's list would not be
    // found.
    return std::ranges::any_of(specials, [](const Ref<Special>& special) {
        return special && special->purchased && IsEventStyle(special->specialFunctions.front()->style);
    });
}

void BuildingData::WatchSpecialCooldown()
{
    if (!building)
        return;
    building->canSpecialActivateTimerCheck = true;
    // A roll of 4 gives a delay of 0.9. The draw comes from decorationRandom, so it does not move
    // on the generator that picks the relics.
    building->showCanSpecialActivateTimer = 0.5f + 0.1f * static_cast<float>(Game().decorationRandom.Range(0, 10));
}

float BuildingData::ModifyValueBySpecial(SpecialStyle style, const InventoryItemData* item, float value) const
{
    // Each special works on the result of the one before, so shares multiply: two bonuses of 0.5
    // turn 10 into 15 and then 22.5.
    for (const Ref<Special>& special : specials)
        if (special)
            value = special->ModifyValueBySpecial(style, item, value);
    return value;
}

int BuildingData::GetModifiedSpecialCooldown() const
{
    const BuildingManager& buildings = *Game().buildingManager;
    const bool shorter = (bType == BuildingType::ARMOR_SMITH &&
                          buildings.HasSuperTraderPowerActive(Skills::SPECIAL_FASTER_ARMOR_BUILDING_SPECIAL)) ||
                         (bType == BuildingType::TEMPLE &&
                          buildings.HasSuperTraderPowerActive(Skills::SPECIAL_FASTER_TEMPLE_BUILDING_SPECIAL));
    // The stored counter stays as it is; only the answer is lower. With the matching power a
    // counter of 50 reads as 30, and from 20 down the event counts as ready.
    return std::max(specialFunctionCooldown - (shorter ? 20 : 0), 0);
}

std::string DescribeSpecialCooldown(const BuildingData& building)
{
    // The botanist's cooldown is worded in combats, that of other buildings with the general text.
    const bool countsFights = building.bType == BuildingType::BOTANIST;
    return GetText("AVAILABLE_IN_PRE") + " " + std::to_string(building.GetModifiedSpecialCooldown()) + " " +
           GetText(countsFights ? "AVAILABLE_IN_POST_COMBATS" : "AVAILABLE_IN_POST");
}

void BuildingData::ReduceSpecialFunctionCooldown()
{
    // Read before the counter drops, so it is true only on the step from 1 to 0. Later calls at 0
    // do not announce the plants again.
    const bool plantsGetReady = bType == BuildingType::BOTANIST && specialFunctionCooldown == 1;
    specialFunctionCooldown = std::max(specialFunctionCooldown - 1, 0);
    if (plantsGetReady)
        AddNews(bType);
    // The hints below are only for a building that is being watched and whose event is ready, with
    // a shortened cooldown taken into account.
    if (!building || !building->canSpecialActivateTimerCheck || GetModifiedSpecialCooldown() > 0)
        return;

    HintManager& hints = *Game().hintManager;
    // The hint about the upgrade's action goes first while it is available. After that, and at the
    // botanist, the long press is explained instead.
    const bool explainsUpgrade =
        bType != BuildingType::BOTANIST && hints.IsHintAvailable(HintType::HINT_BUILDING_SPECIAL_ACTION);
    hints.RequestHint(explainsUpgrade ? HintType::HINT_BUILDING_SPECIAL_ACTION : HintType::HINT_BUILDING_LONG_PRESS);
    if (plantsGetReady)
        hints.QueueHint(HintType::HINT_CALL_EVIL_PLANTS_READY, 0.0f);
}
