/*
 * Turns a text file into a played town. Read parses the file into a Plan, and Build carries it out
 * through the game's managers in passes: buildings and their levels, the city's level, slots,
 * specials and staff, then goods, and at last the purse. The passes depend on each other, since
 * goods need the employees of other buildings and the purse overwrites what the steps before it
 * changed. Apart from that, Open puts a component into the scene whose OnStep sends heroes and
 * refills dungeons through the same Stock that Build uses.
 */
#include "city/PreparedTown.h"

#include "buildings/BuildingCatalogue.h"
#include "buildings/BuildingManager.h"
#include "buildings/DungeonSupply.h"
#include "buildings/Special.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "employees/Skill.h"
#include "engine/Engine.h"
#include "heroes/HeroFactory.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <fstream>
#include <sstream>

// What the file asks for. The defaults apply to whatever it leaves out, so an empty plan is a town
// of level 1 without money or buildings.
struct PreparedTown::Plan
{
    struct Plot
    {
        BuildingType type = BuildingType::EMPTY_CITY;
        int slotID = 0, level = 1, staff = 0, goods = 0, customers = 0, specials = 0;
    };
    int level = 1, gold = 0, diamonds = 0, workerPoints = 0, honorPoints = 0;
    int training = 0; // points spent on each skill of each employee
    std::vector<Plot> plots;
};

namespace
{
using enum BuildingType;

const std::string& TownName()
{
    return Engine::Get().options.town;
}

/// The building on that plot; what stood there goes.
BuildingData* Place(BuildingType type, int slotID)
{
    BuildingManager& buildings = *Game().buildingManager;
    // Stored buildings are passed over, even if they carry the same slot number. For a slot that
    // nobody holds the result is null, and Build skips that plot.
    const auto onPlot = std::ranges::find_if(
        buildings.buildingList, [&](const auto& b) { return !b->isStored && b->buildingSlotID == slotID; });
    if (onPlot == buildings.buildingList.end())
        return nullptr;
    // A copy and not a reference into the list: the entry goes with RemoveBuilding, but the
    // position is still read for the new building.
    const Ref<BuildingData> standing = *onPlot;
    // The right building stays as it is, without counting as newly built for the achievement or
    // the hint.
    if (standing->bType == type)
        return standing;
    buildings.RemoveBuilding(standing);
    const Building* building = buildings.CreateBuilding(standing->positionX, standing->positionY, type, slotID, true);
    if (type == STATUE)
        Game().achievementManager->PlaceStatue();
    Game().hintManager->SolveHintToBuild(type);
    return building->buildingData;
}

void Improve(BuildingData& building, int level)
{
    // Each round gives exactly the XP missing to the next level. If the level didn't rise, before
    // equals it and the loop ends, so a wanted level beyond the highest can't run forever. From 1
    // to 3 takes two rounds.
    for (int before = 0; building.level < level && building.level != before;)
    {
        before = building.level;
        building.GainXP(building.GetCurrentLevelMaxXP() - building.levelXP);
    }
}

/// The XP of the buildings doesn't count: the city has exactly that level.
void LevelUpCity(int level)
{
    PlayerData& player = *Game().playerData;
    // The body runs at least once, so XP that came from improving the buildings is cleared even if
    // the city already has its level. Clearing it each round keeps a surplus from carrying over.
    do
    {
        player.cityLevelXPLong = 0;
        if (player.cityLevel < level)
            player.GainXP(player.GetCurrentLevelMaxXP());
        player.DoLevelUp();
    } while (player.cityLevel < level);
    Game().requestShowLevelUp = false;
}

void Employ(BuildingData& building, int count, int training)
{
    EmployeeManager& employees = *Game().employeeManager;
    // Slots are only ever widened. In the castle, those above EMPLOYEE_SLOTS_MAX are also noted as
    // bought: two above it give 2, fewer than the limit give 0.
    building.employeeSlotsSize = std::max(building.employeeSlotsSize, count);
    if (building.bType == CASTLE)
        Game().buildingManager->castleEmployeeSlotsBought = std::max(count - BuildingData::EMPLOYEE_SLOTS_MAX, 0);
    int slot = 0;
    for (EmployeeData* employee : employees.GetEmployeeListForBuilding(building))
    {
        if (slot == count)
            break;
        // Whoever works elsewhere is passed over without using up a slot. If the list ends first,
        // the building gets fewer people than planned.
        if (employee->workSpace)
            continue;
        employee->AddCollected(0);
        // Royal employees get no training. The level is updated after the points, as it would miss
        // them otherwise.
        if (!employee->IsRoyal())
            for (const Ref<Skill>& skill : employee->skills)
                skill->AddSkillPoints(*employee, training);
        employee->UpdateLevel();
        employees.AssignEmployee(employee, building, slot++);
    }
}

void FillPurse(int gold, int diamonds)
{
    PlayerData& player = *Game().playerData;
    player.SetGold(gold);
    player.diamonds = diamonds;
    // Needs the city's final level, so LevelUpCity must have run. The HUD keeps numbers of its own
    // for display, which are set to the same state here.
    player.totalCityXPLong = PlayerData::GetTotalXPForLevel(player.cityLevel - 1);
    player.showIntro = false;
    HUDManager& hud = *Game().hudManager;
    hud.visualXPNumber = player.totalCityXPLong;
    hud.visualXPBar = hud.visualXPMissing = 0;
    hud.visualUnicorns = player.sendUnicorn;
    hud.UpdateUnicornBox();
}

// One way to make an item: who makes it, with which skill, and where. The pointers are borrowed
// and used just while Stock runs.
struct Maker
{
    BuildingData* workplace;
    EmployeeData* employee;
    Skill* skill;
};

std::vector<Maker> MakersIn(BuildingData& workplace)
{
    std::vector<Maker> makers;
    // Free slots are null entries. An employee with two fitting skills gives two makers.
    for (EmployeeData* employee : workplace.employees)
        if (employee)
            for (const Ref<Skill>& skill : employee->skills)
                if (skill->skillKind == SkillKind::PRODUCE && skill->associatedItem != InventoryItem::NONE &&
                    skill->associatedItem != InventoryItem::UNICORN_FOOD)
                    makers.push_back({ &workplace, employee, skill });
    return makers;
}

/// The makers of each place that fills these shelves: the building itself, or a dungeon's own farms and the factories.
std::vector<std::vector<Maker>> SuppliersOf(BuildingData& building)
{
    std::vector<std::vector<Maker>> suppliers;
    for (const Ref<BuildingData>& workplace : Game().buildingManager->buildingList)
        if (building.IsDungeon() ? workplace->bType != BOTANIST && SuppliesDungeon(workplace->bType, building.bType)
                                 : workplace == &building)
            suppliers.push_back(MakersIn(*workplace));
    // Places without makers must go: Stock divides by the number of makers in each.
    std::erase_if(suppliers, [](const std::vector<Maker>& makers) { return makers.empty(); });
    return suppliers;
}

/// Fills the shelves with finished goods, of every supplier and kind in turn. What a shop sells is made again.
void Stock(BuildingData& building, int count)
{
    BuildingManager& buildings = *Game().buildingManager;
    const std::vector<std::vector<Maker>> suppliers = SuppliersOf(building);
    if (suppliers.empty())
        return;
    // Starts at what is already there, so the shelves are topped up and never exceed count by it.
    // The index also deals out the turns, first by supplier, then by maker: with suppliers A of
    // three makers and B of one, the items come from A0, B0, A1, B0, A2.
    for (size_t i = building.inventoryList.size(); i < static_cast<size_t>(count); ++i)
    {
        const std::vector<Maker>& makers = suppliers[i % suppliers.size()];
        const Maker& maker = makers[i / suppliers.size() % makers.size()];
        const Ref<InventoryItemData> item = buildings.CreateInventoryItem(maker.workplace, maker.employee, maker.skill,
                                                                          buildings.currentUniqueItemIDCount++);
        item->inProductionQueue = false;
        item->SetProductionTime(0.0f);
        building.AddItem(item);
        // Goods in a dungeon are not made again; OnStep refills them instead.
        if (building.IsDungeon())
            continue;
        item->reproduceMe = true;
        // The used slots are counted up first, then the slots follow if too few: with 2 of 2 in
        // use, both become 3.
        building.reproductionSlots = std::max(building.reproductionSlots, ++building.reproductionSlotsUsed);
    }
}
}

// Both are defined here because the header only declares HeroFactory, and unique_ptr needs the
// whole type to delete it.
PreparedTown::PreparedTown() = default;
PreparedTown::~PreparedTown() = default;

void PreparedTown::Open()
{
    if (!TownName().empty())
        Engine::Get().scene.Create("PreparedTown")->Add<PreparedTown>();
}

PreparedTown::Plan PreparedTown::Read(const std::string& name)
{
    Plan plan;
    std::ifstream file(Engine::Get().options.assetFolder + "/towns/" + name + ".txt");
    // Without the file the loop below has nothing to read, and Build carries on with a plan of
    // defaults.
    if (!file)
        Log("There is no town \"" + name + "\"");
    for (std::string line; std::getline(file, line);)
    {
        std::istringstream words(line);
        std::string word;
        if (!(words >> word) || word.front() == '#')
            continue;
        if (const BuildingRow* building = FindBuildingRow(word))
        {
            Plan::Plot plot{ building->type };
            // Six numbers in this order. If a line is too short, the plot is still kept with the
            // defaults for the rest, and the line is logged below.
            words >> plot.slotID >> plot.level >> plot.staff >> plot.goods >> plot.customers >> plot.specials;
            plan.plots.push_back(plot);
        }
        else if (word == "level")
            words >> plan.level;
        else if (word == "gold")
            words >> plan.gold;
        else if (word == "diamonds")
            words >> plan.diamonds;
        else if (word == "workers")
            words >> plan.workerPoints;
        else if (word == "honor")
            words >> plan.honorPoints;
        else if (word == "training")
            words >> plan.training;
        else
            words.setstate(std::ios::failbit);
        // Catches unreadable numbers as well as unknown words, for which failbit was set by hand.
        if (!words)
            Log("Town \"" + name + "\": \"" + line + "\" says nothing");
    }
    return plan;
}

void PreparedTown::Build()
{
    if (TownName().empty())
        return;
    const Plan plan = Read(TownName());
    Game().tutorialManager->SkipUpToLevel(plan.level);
    // The pointers lead into plan.plots, which stays unchanged until the end of Build.
    std::vector<std::pair<BuildingData*, const Plan::Plot*>> town;
    for (const Plan::Plot& plot : plan.plots)
        if (BuildingData* building = Place(plot.type, plot.slotID))
        {
            Improve(*building, plot.level);
            town.emplace_back(building, &plot);
        }
    LevelUpCity(plan.level);
    for (const auto& [building, plot] : town)
    {
        building->inventorySlotsSize = std::max(building->inventorySlotsSize, plot->goods);
        building->customerSlotsSize = std::max(building->customerSlotsSize, plot->customers);
        // The file may ask for more specials than the building has, and an entry may be null.
        for (int i = 0; i < std::min<int>(plot->specials, building->specials.size()); ++i)
            if (Special* special = building->specials[i])
            {
                special->OnPurchased();
                building->specialPurchased[i] = true;
            }
        Employ(*building, plot->staff, plan.training);
    }
    // A pass of its own, after everyone is employed: a dungeon's goods are made by the staff of
    // other buildings, which may come later in the file.
    for (const auto& [building, plot] : town)
        Stock(*building, plot->goods);
    FillPurse(plan.gold, plan.diamonds);
    Game().playerData->SetWorkerPoints(plan.workerPoints);
    // The statue keeps honor points as its levelXP. Without a statue the number is dropped.
    if (BuildingData* statue = Game().buildingManager->GetBuildingByType(STATUE))
        statue->levelXP = plan.honorPoints;
    Game().achievementManager->UpdateLevelStatus();
}

void PreparedTown::OnStep(float seconds)
{
    constexpr float REFILL_TIME = 10.0f;
    constexpr int INVITED = 3; // room for those whom the player brings in
    if (Game().isLoading || Game().IsPaused())
        return;
    HeroManager& manager = *Game().heroManager;
    const PlayerData& player = *Game().playerData;
    // One hero a step at most. With room for 10, heroes are sent until 7 are here or on their way,
    // and three places stay free.
    if (manager.CountHeroesAndComing() + INVITED < player.GetMaxHeroCount())
    {
        if (!heroes)
            heroes = std::make_unique<HeroFactory>();
        manager.AddToSpawningQueue(heroes->CreateHero());
    }
    timeToRefill -= seconds;
    if (timeToRefill > 0.0f)
        return;
    // timeToRefill starts at 0, so the dungeons are looked at in the first step that isn't loading
    // or paused, then every ten seconds.
    timeToRefill = REFILL_TIME;
    // Refilled to the full when less than half is left: with 12 slots at 5 items, but not at 6.
    // Dungeons still locked for the city's level are left out.
    for (const Ref<BuildingData>& building : Game().buildingManager->buildingList)
        if (building->IsDungeon() && !building->isStored && player.cityLevel >= building->minLevel &&
            2 * static_cast<int>(building->inventoryList.size()) < building->inventorySlotsSize)
            Stock(*building, building->inventorySlotsSize);
}
