/*
 * Keeps the list of building records and ties them to their scene objects on the map. Creating a
 * building makes a record with a behavior, initialises it, gives it a tile and scene object, and
 * then adds it to the list. Storing it removes the scene object, puts an empty plot on the tile
 * and keeps the record, while removing it also drops the record. Lookups, looks and staff powers
 * work by scanning that list, so stored buildings and empty plots take part unless a method
 * filters them out. Init must run before events arrive, since it registers the receiver, and
 * Dispose undoes that registration.
 */
#include "buildings/BuildingManager.h"

#include "buildings/behaviors/BuildingBehavior.h"
#include "buildings/behaviors/BuildingBehaviorDungeon.h"
#include "buildings/behaviors/BuildingBehaviorProducer.h"
#include "buildings/behaviors/CityBuildings.h"
#include "buildings/behaviors/Shops.h"
#include "buildings/Special.h"
#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "items/InventoryItemData.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <cmath>

using enum BuildingType;
using Group = BuildingGroup;

namespace
{

// Building positions are kept in tiles; multiplying by this gives map pixels, and dividing a slot
// position by it gives tiles again.
constexpr float TILE = CityMapManager::TILESIZE;

/// Some houses stand a little beside their tile, so that the streets look right.
struct Nudge
{
    // Tile coordinates, compared as whole numbers.
    int x, y;
    // Shift in map pixels, added after the tile has been scaled, so it never enters the saved
    // position.
    float dx, dy;
};
constexpr Nudge NUDGES[] = {
    { 3, 13, 0, 8 },     { 3, 17, 0, 8 },  { 3, 22, 0, -12 }, { 6, 7, -8, 0 },     { 6, 10, -8, 0 },   { 6, 13, 0, 4 },
    { 9, 22, -12, -12 }, { 12, 13, 8, 0 }, { 12, 16, 12, 0 }, { 12, 22, -20, 16 }, { 12, 27, -8, 24 },
};

// Looks for an exact match on both coordinates. Tile (12, 22) moves by -20 and 16, while (12, 23)
// is not in the table and stays where it is.
Vector2 GetNudge(int x, int y)
{
    for (const Nudge& nudge : NUDGES)
        if (nudge.x == x && nudge.y == y)
            return { nudge.dx, nudge.dy };
    return {};
}

// Chooses the plot type that StoreBuilding leaves behind. The choice matters later, because
// GetFreeCitySpace and GetFreeOutsideSpace find plots by exactly this type: a stored vault must
// leave EMPTY_OUTSIDE, or its place would be offered to city buildings.
BuildingType EmptyPlotOf(Group group)
{
    switch (group)
    {
    case Group::MONSTER_FARM:
    case Group::LOOT_FACTORY:
    case Group::VAULT:
        return EMPTY_OUTSIDE;
    case Group::DUNGEON:
        return EMPTY_DUNGEON;
    default:
        return EMPTY_CITY;
    }
}

// Maps a type to its behavior class. There is no failure result: a type without its own case gets
// the plain base behavior, so a new building with special behavior needs a case here.
Ref<BuildingBehavior> CreateBehavior(BuildingType type)
{
    switch (type)
    {
    case POTION_SHOP:
        return Make<BuildingBehaviorPotionShop>();
    case TAVERN:
        return Make<BuildingBehaviorTavern>();
    case ARMOR_SMITH:
        return Make<BuildingBehaviorArmorSmith>();
    case WEAPON_SMITH:
        return Make<BuildingBehaviorWeaponSmith>();
    case MAGIC_SHOP:
        return Make<BuildingBehaviorMagicShop>();
    case TEMPLE:
        return Make<BuildingBehaviorTemple>();
    case TRAINER:
        return Make<BuildingBehaviorTrainer>();
    case DUNGEON_1:
    case DUNGEON_2:
    case DUNGEON_3:
    case DUNGEON_4:
        return Make<BuildingBehaviorDungeon>();
    case GOBLIN_FARM:
    case GRAVEYARD:
    case QUARRY:
    case FIRE_PIT:
    case JUNK_FACTORY:
        return Make<BuildingBehaviorProducer>();
    case CASTLE:
        return Make<BuildingBehaviorCastle>();
    case STATUE:
        return Make<BuildingBehaviorStatue>();
    default:
        return Make<BuildingBehavior>(); // the vault, the botanist and empty plots
    }
}

void ShowTooltip(const GameEvent& event, const std::string& headline, const std::string& text)
{
    // The event carries the tapped scene object as a boxed link. If that link is empty there is no
    // place to show the text, so neither the tooltip nor the click sound happens.
    const auto place = Unbox<Link<SceneObject>>(event.eventObjectOpt);
    if (!place)
        return;
    const Vector3 position = place->WorldPosition();
    InfoTouchText::Open(headline, text, position.x, position.y);
    PlaySFX(SFX::KLICK_1);
}

} // namespace

BuildingManager::EmployeeSkillHelper::EmployeeSkillHelper(EmployeeData* employee, Skill* skill)
    : employeeData(employee), skill(skill)
{
}
// Defined here rather than in the header, which itself only forward-declares the employee and
// skill classes held by the two references.
BuildingManager::EmployeeSkillHelper::~EmployeeSkillHelper() = default;

BuildingManager::BuildingManager() = default;
BuildingManager::~BuildingManager() = default;

void BuildingManager::Init()
{
    // The id counters are left alone here; they belong to the saved fields.
    buildingList.clear();
    InitSuperTraderPowerActive();
    GameEventManager::instance->Register(this);
}

void BuildingManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
}

void BuildingManager::SetVisible(bool visible)
{
    // Stored buildings have no scene object, hence the check. Objects created later pick their own
    // visibility from the current tab in CreateBuilding.
    for (const Ref<BuildingData>& building : buildingList)
        if (building->building)
            building->building->SetVisible(visible);
}

// --- Building, storing, removing ---

Ref<BuildingData> BuildingManager::CreateBuildingDataByType(BuildingType type)
{
    const Ref<BuildingData> building = Make<BuildingData>();
    building->bType = type;
    AddBehaviorByType(building, type);
    return building;
}

void BuildingManager::AddBehaviorByType(BuildingData* building, BuildingType type)
{
    building->behavior = CreateBehavior(type);
    // The behavior needs the way back to its record, so both are set together; assigning a
    // behavior elsewhere would have to repeat this.
    building->behavior->parent = building;
}

Building* BuildingManager::CreateBuilding(float x, float y, BuildingType type, int slotID, bool instant)
{
    const Ref<BuildingData> building = CreateBuildingDataByType(type);
    // The id is taken before the counter moves on, so with the counter at 7 this building gets 7
    // and the next one 8.
    building->uniqueID = currentUniqueBuildingIDCount++;
    building->buildingSlotID = slotID;
    building->Init();
    // The record joins the list only after its scene object exists, so list lookups made while the
    // object is being created do not find it yet.
    Building* object = CreateBuilding(x, y, building, instant);
    buildingList.push_back(building);
    return object;
}

Building* BuildingManager::CreateBuilding(float x, float y, BuildingData* building, bool instant)
{
    GameManager& game = Game();
    // A slot id of zero or less means none is known, as after StoreBuilding, which resets it to 0.
    // The slot is then found from the pixel position of the requested tile.
    if (building->buildingSlotID <= 0)
        building->buildingSlotID = game.cityMapManager->GetBuildingSlotIDByPosition(x * TILE, y * TILE);
    const CityMapManager::BuildingSlot slot = game.cityMapManager->GetBuildingSlotBySlotID(building->buildingSlotID);
    // A known slot overrides the tile the caller passed. Its position is in pixels, so it is
    // divided by the tile size and cut to whole tiles: a slot at 4.5 tiles gives 4. Without a slot
    // the caller's coordinates are kept.
    if (slot.slotID > 0)
    {
        x = std::trunc(slot.position.x / TILE);
        y = std::trunc(slot.position.y / TILE);
    }
    building->positionX = x;
    building->positionY = y;
    building->isStored = false;

    Building* object = PrefabFactory::Create(PrefabFactory::BUILDING)->Get<Building>();
    // Record and scene object point at each other. Both links are set before Create runs, so the
    // object can already reach its data there.
    building->building = object;
    object->buildingData = building;
    const Vector2 nudge = GetNudge(static_cast<int>(x), static_cast<int>(y));
    // The nudge and the sprite offset only move the picture. The drawing order is computed from
    // the plain tile row, so a nudged house keeps its place among its neighbours.
    object->Create(x * TILE + nudge.x, y * TILE + building->offsetY + nudge.y,
                   CityMapManager::GetObjectZOrder(y * TILE), instant);
    object->SetVisible(game.GetCurrentTab() == BottomBarManager::TAB_MY_CITY);
    object->CreateOverlays();

    if (building->bType == VAULT)
    {
        const TutorialCondition placed = TutorialCondition::TUTORIAL_CONDITION_PLACE_ROYAL_VAULT;
        // Runs only until the tutorial condition counts as reached, so placing a vault after that
        // does not set the worker points again.
        if (!game.tutorialManager->HasTutorialConditionReached(placed))
        {
            game.tutorialManager->AddDelayedTutorialCondition(placed, 3.0f);
            game.playerData->SetWorkerPoints(100);
        }
    }
    // Instant placement, as used for the empty plot in StoreBuilding, skips the cooldown watch.
    if (!instant && building->HasSpecialEvent())
        building->WatchSpecialCooldown();
    return object;
}

void BuildingManager::StoreBuilding(BuildingData* building)
{
    // A stored building has its position reset to zero, so running this twice would put an empty
    // plot on the wrong tile.
    if (!building || building->isStored)
        return;
    // The position is read and the plot created before the fields below are cleared, since the
    // plot takes over this tile and slot. The plot is a new record with its own id in the list.
    const float x = building->positionX, y = building->positionY;
    const int slot = Game().cityMapManager->GetBuildingSlotIDByPosition(x * TILE, y * TILE);
    CreateBuilding(x, y, EmptyPlotOf(building->bGroup), slot, true);

    if (building->building)
        building->building->Dispose();
    // A null scene object is what the other methods test for to skip buildings that are off the
    // map, so it must not keep pointing at the disposed one.
    building->building = nullptr;
    building->positionX = 0.0f;
    building->positionY = 0.0f;
    building->buildingSlotID = 0; // it may come back on another plot
    building->isStored = true;
    building->inService = false;
    building->currentCustomer = nullptr;
    building->RemoveAllCustomers();
    building->RemoveAllEmployees();
    // The castle keeps its items while stored; other types lose theirs.
    if (building->bType != CASTLE)
        building->RemoveAllItems();
}

void BuildingManager::RemoveBuilding(BuildingData* building)
{
    // Holds a reference of its own for the whole method. The list may own the last other one, and
    // erasing it would otherwise destroy the record before the cleanup below.
    const Ref<BuildingData> leaving = building;
    std::erase_if(buildingList, [&](const Ref<BuildingData>& other) { return other == leaving; });
    if (leaving->building)
        leaving->building->Dispose();
    leaving->building = nullptr;
    leaving->positionX = 0.0f;
    leaving->positionY = 0.0f;
    leaving->Leave();
}

void BuildingManager::RemoveAllBuildings()
{
    // Goes by the front element instead of iterating, because RemoveBuilding erases from the list.
    // The front is erased on each pass, so the loop ends. No empty plots are left behind.
    while (!buildingList.empty())
        RemoveBuilding(buildingList.front());
}

// --- Lookups ---

BuildingData* BuildingManager::GetBuildingByType(BuildingType type) const
{
    // Compares the type of each record through the projection and stops at the first match in list
    // order. With two shops of one type, the earlier one is returned.
    const auto building = std::ranges::find(buildingList, type, [](const auto& b) { return b->bType; });
    return building == buildingList.end() ? nullptr : building->Get();
}

BuildingData* BuildingManager::FindBuildingByID(int id) const
{
    const auto building = std::ranges::find(buildingList, id, [](const auto& b) { return b->uniqueID; });
    return building == buildingList.end() ? nullptr : building->Get();
}

int BuildingManager::GetBuildingCountByType(BuildingType type) const
{
    return static_cast<int>(
        std::ranges::count_if(buildingList, [&](const auto& b) { return b->bType == type && !b->isStored; }));
}

int BuildingManager::GetMaxAvailableBuildingCountByType(BuildingType type)
{
    // Relies on the order of the enum: the types from DUNGEON_1 to DUNGEON_4 and from CASTLE to
    // BOTANIST must stay contiguous. A type inserted inside either range becomes limited to one,
    // while others may have MAX_BUILDINGS_PER_TYPE.
    const bool only = (type >= DUNGEON_1 && type <= DUNGEON_4) || (type >= CASTLE && type <= BOTANIST);
    return only ? 1 : MAX_BUILDINGS_PER_TYPE;
}

bool BuildingManager::HasActiveCastleEmployee(int employeeId) const
{
    const BuildingData* castle = GetBuildingByType(CASTLE);
    return castle && castle->FindEmployeeByID(employeeId);
}

Building* BuildingManager::GetBuildingByPixel(float x, float y) const
{
    for (const Ref<BuildingData>& building : buildingList)
    {
        if (building->isStored || !building->building)
            continue;
        // The touch area is two tiles wide and ends at the right edge of the building's own tile:
        // at positionX 5 it runs from tile 4 up to, but not including, the start of tile 6. Y
        // grows upwards from the bottom of the tile by the visual height.
        const float right = building->positionX * TILE + TILE, bottom = building->positionY * TILE;
        const float left = right - 2.0f * TILE, top = bottom + building->building->GetVisualHeight();
        // Left and bottom edges count as inside, right and top do not, so a point on the border of
        // two adjoining areas belongs to just one. Where areas overlap, the building earlier in
        // the list wins.
        if (x >= left && x < right && y >= bottom && y < top)
            return building->building;
    }
    return nullptr;
}

namespace
{

// Finds the plot of the given type that has the lowest unlock order, not the first in the list. It
// does not compare with the player's city level, so the result may still be locked; it is null
// when no plot of the type exists.
BuildingData* GetFreePlot(const BuildingManager& buildings, BuildingType type)
{
    BuildingData* first = nullptr;
    float lowest = 999.0f;
    for (const Ref<BuildingData>& building : buildings.buildingList)
    {
        // The level decides and the priority breaks ties: level 3 with priority 5 gives 3.05 and
        // goes before level 3 with priority 12 at 3.12, and both go before level 4. This holds as
        // long as priorities stay from 0 to 99.
        const float order = static_cast<float>(building->minLevel) + static_cast<float>(building->minLevelPrio) * 0.01f;
        if (building->bType == type && order < lowest)
        {
            lowest = order;
            first = building;
        }
    }
    return first;
}

} // namespace

BuildingData* BuildingManager::GetFreeCitySpace() const
{
    return GetFreePlot(*this, EMPTY_CITY);
}

BuildingData* BuildingManager::GetFreeOutsideSpace() const
{
    return GetFreePlot(*this, EMPTY_OUTSIDE);
}

bool BuildingManager::CheckForFullInventory(BuildingType type) const
{
    // One full building of the type is enough, even if another still has room.
    return std::ranges::any_of(buildingList, [&](const auto& b) { return b->bType == type && b->IsFull(); });
}

void BuildingManager::AddAllCityBuildingTypes(std::vector<BuildingType>& list)
{
    // Appends without clearing, so the three methods can be called in turn to fill one list.
    list.insert(list.end(),
                { POTION_SHOP, TAVERN, ARMOR_SMITH, WEAPON_SMITH, MAGIC_SHOP, TEMPLE, TRAINER, STATUE, CASTLE });
}

void BuildingManager::AddAllDungeonBuildingTypes(std::vector<BuildingType>& list)
{
    list.insert(list.end(), { DUNGEON_1, DUNGEON_2, DUNGEON_3, DUNGEON_4 });
}

void BuildingManager::AddAllOutsideBuildingTypes(std::vector<BuildingType>& list)
{
    list.insert(list.end(), { GOBLIN_FARM, JUNK_FACTORY, GRAVEYARD, QUARRY, FIRE_PIT, BOTANIST, VAULT });
}

bool BuildingManager::HasLockOption(const BuildingData* building) const
{
    const int cityLevel = Game().playerData->cityLevel;
    // City buildings depend on the city level alone, from 8 on; castle and statue are excluded at
    // any level.
    if (building->bGroup == Group::CITY_BUILDING)
        return building->bType != CASTLE && building->bType != STATUE && cityLevel >= 8;
    if (!building->IsDungeon())
        return false;

    int reached = 0, open = 0;
    // Counts the dungeons the city level has reached and, among them, those in use. A stored
    // dungeon counts as reached but not as open.
    for (const Ref<BuildingData>& dungeon : buildingList)
        if (dungeon->IsDungeon() && dungeon->minLevel <= cityLevel)
        {
            ++reached;
            open += !dungeon->isClosed && !dungeon->isStored;
        }
    // Keeps one dungeon open. With two reached and both open, either may be closed if it has no
    // boss. Once one is closed, open is 1, so the other has no lock option, while the closed one
    // can still be reopened. With a single dungeon reached there is never a choice.
    return reached >= 2 && ((open >= 2 && building->bossCount == 0) || building->isClosed);
}

// --- Buttons over buildings ---

void BuildingManager::AddSpecialEventButton(BuildingData* building, SpecialStyle style)
{
    if (!building->building)
        return;
    building->building->CreateBuildingSpecialActivate(style);
    // Remembered so that RemoveSpecialEventButton can find the building again without a parameter.
    buildingSpecialActivate = building;
}

void BuildingManager::AddLockEventButton(BuildingData* building)
{
    if (!building->building)
        return;
    building->building->CreateBuildingLockActivate();
    buildingLockActivate = building;
}

void BuildingManager::RemoveSpecialEventButton()
{
    // The building may have been stored or removed since the button appeared, which leaves it
    // without a scene object. The link is cleared in either case.
    if (buildingSpecialActivate && buildingSpecialActivate->building)
        buildingSpecialActivate->building->CancelSpecialAction();
    buildingSpecialActivate = nullptr;
}

void BuildingManager::RemoveLockActivateButton()
{
    if (buildingLockActivate && buildingLockActivate->building)
        buildingLockActivate->building->CancelLockAction();
    buildingLockActivate = nullptr;
}

void BuildingManager::RemoveSpecialAndLockButton()
{
    RemoveSpecialEventButton();
    RemoveLockActivateButton();
}

// --- Looks and upgrades ---

void BuildingManager::UpdateBuildingUnlockStatus()
{
    for (const Ref<BuildingData>& building : buildingList)
        if (building->building)
            building->building->UpdateBuildingGFX();
}

void BuildingManager::UpdateDungeon1()
{
    // The flag is set even when there is no such dungeon yet, because it is saved with the manager
    // and not with the building.
    dungeon1SeasonUpgrade = true;
    BuildingData* dungeon = GetBuildingByType(DUNGEON_1);
    if (!dungeon)
        return;
    // The sprite name lives in the record, so a stored dungeon is changed too; only the redraw
    // below needs a scene object.
    dungeon->gfxFileNameUnlocked = BuildingBehaviorDungeon::ICE_DUNGEON_SPRITE;
    dungeon->CreateSpecials(true);
    dungeon->RestoreSpecials();
    if (dungeon->building)
        dungeon->building->SetupBuildingGFX();
}

void BuildingManager::UpdateCastle(bool improved)
{
    castleGoldUpgrade = improved;
    BuildingData* castle = GetBuildingByType(CASTLE);
    if (!castle)
        return;
    // The sprite is chosen from the flag in both directions, so passing false brings back the
    // ordinary castle.
    castle->gfxFileNameUnlocked = BuildingBehaviorCastle::GetSprite(improved);
    if (castle->building)
    {
        castle->building->SetupBuildingGFX();
        castle->building->ReplaceBuildingAnimationOverlay();
    }
}

void BuildingManager::UpdateUnicornStatue(bool improved)
{
    unicornStatueUpgrade = improved;
    const BuildingData* statue = GetBuildingByType(STATUE);
    if (statue && statue->building)
        statue->building->SetupBuildingGFX();
}

void BuildingManager::ForgetHero(const HeroData* hero)
{
    // Includes stored buildings and empty plots, so that no record in the list is passed over.
    for (const Ref<BuildingData>& building : buildingList)
        building->ForgetHero(hero);
}

// --- Staff ---

void BuildingManager::UpdateRoyalSpeedEffect()
{
    for (const Ref<BuildingData>& building : buildingList)
        building->UpdateRoyalSpeedEffect();
}

void BuildingManager::InitSuperTraderPowerActive()
{
    // Assigning the whole map resets the powers to inactive and also fixes which ones exist.
    // UpdateSuperTraderPower goes through these keys only, so a power missing here never becomes
    // active.
    superTraderPowerActive = {
        { Skills::SPECIAL_POTION_SERVICE, false },
        { Skills::SPECIAL_FOOD_PRODUCTION, false },
        { Skills::SPECIAL_FASTER_ARMOR_BUILDING_SPECIAL, false },
        { Skills::SPECIAL_LARGER_WEAPON_BUILDING_SPECIAL, false },
        { Skills::SPECIAL_ADVANCED_MAGIC_BUILDING_SPECIAL, false },
        { Skills::SPECIAL_FASTER_TEMPLE_BUILDING_SPECIAL, false },
        { Skills::SPECIAL_LARGER_TRAINER_BUILDING_SPECIAL, false },
    };
}

void BuildingManager::UpdateSuperTraderPower()
{
    // Starts from scratch, so a power whose last holder has gone drops back to false. One building
    // reporting the power is enough to turn it on.
    InitSuperTraderPowerActive();
    for (auto& [power, active] : superTraderPowerActive)
        active =
            std::ranges::any_of(buildingList, [wanted = power](const auto& b) { return b->HasLegendaryPower(wanted); });
}

bool BuildingManager::HasSuperTraderPowerActive(Skills power) const
{
    // Uses find because the method is const and must not add keys; a power that is not in the map
    // counts as inactive.
    const auto active = superTraderPowerActive.find(power);
    return active != superTraderPowerActive.end() && active->second;
}

// --- Events ---

void BuildingManager::OnEventReceived(const GameEvent& event)
{
    // Read once for the two tooltip cases, which test it before use; the other cases fetch their
    // own payload or need none.
    const auto* employee = event.Payload<EmployeeData>();
    switch (event.eventType)
    {
    case GAME_EVENT_LEVEL_UP:
        UpdateBuildingUnlockStatus();
        break;
    case GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL:
        OnSkillActivated(event);
        break;
    case GAME_EVENT_SHOW_SPECIAL_SKILL:
        if (employee)
            ShowTooltip(event, GetText("LEGENDARY_FEATURE"), employee->GetLegendaryDescription());
        break;
    case GAME_EVENT_SHOW_ROYAL_SKILL:
        if (employee)
            ShowTooltip(event, GetText("ROYAL_SKILL"), employee->DescribeNextRoyalLevel());
        break;
    case GAME_EVENT_TOUCH_IMRPOVE_CONFIRM:
        if (auto* relic = event.Payload<InventoryItemData>())
            ImproveRelic(relic);
        break;
    case GAME_EVENT_CHOOSE_STATUE:
        if (const BuildingData* statue = GetBuildingByType(STATUE); statue && statue->building)
            statue->building->SetupBuildingGFX();
        break;
    case GAME_EVENT_UPDATE_RELICS_SELECTED:
        Game().playerData->UpdateRelicEffects();
        break;
    default:
        break;
    }
}

void BuildingManager::OnSkillActivated(const GameEvent& event)
{
    const auto* tapped = event.Payload<EmployeeSkillHelper>();
    // The employee's workplace decides where the skill takes effect. An employee without one ends
    // the method here, with no sound.
    BuildingData* building = tapped ? tapped->employeeData->workSpace.Get() : nullptr;
    if (!building)
        return;
    EmployeeData* employee = tapped->employeeData;
    Skill* skill = tapped->skill;

    // Producing needs room in the building, a producing skill and an item to make. When one is
    // missing the tap is not rejected: the code goes on to the service check and the sound.
    if (!building->IsFull() && skill->skillKind == SkillKind::PRODUCE && skill->associatedItem != InventoryItem::NONE)
    {
        // Only the botanist is checked for dark seeds here. With 3 seeds and a cost of 4 the hint
        // appears and nothing is made; 4 seeds are enough.
        if (building->bType == BOTANIST && Game().playerData->darkSeeds < skill->productionCost)
            ShowTooltip(event, GetText("INFO_PURCHASE_DARK_SEEDS_MISSING"), "");
        else
        {
            AddInventoryItem(building, employee, skill);
            // The hint for producing goes away only on the path that starts production, so a tap
            // that fails for lack of room or seeds leaves the pointer in place.
            for (const auto& [type, pointer] :
                 { std::pair(POTION_SHOP, TutorialPointer::POINT_TO_POTION_SHOP_PRODUCE),
                   std::pair(GOBLIN_FARM, TutorialPointer::POINT_TO_MONSTER_FARM_PRODUCE),
                   std::pair(JUNK_FACTORY, TutorialPointer::POINT_TO_JUNK_FACTORY_PRODUCE),
                   std::pair(TAVERN, TutorialPointer::POINT_TO_TAVERN_PRODUCE) })
                if (building->bType == type)
                    Game().tutorialManager->RemoveTutorialPointer(pointer);
        }
    }
    if (skill->skillKind == SkillKind::SERVICE)
        building->UpdateServiceSkillBonus(employee, skill);
    PlaySFX(SFX::PLOPP_1);
}
