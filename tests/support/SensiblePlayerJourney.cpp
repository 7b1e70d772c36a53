/*
 * Plays the town for hours by repeating rounds of chores until a goal is reached, with a break
 * after about an hour of play. A round builds first, then looks after each building in turn, then
 * after the quest and the chests; rarer chores ask IsDue, which keeps their times in lastDone on
 * the clock of seconds played. Most spending of gold asks SpareGold, which holds back the price
 * that BuildWhatOpens left in savingFor, so building has to come first. The chores share one
 * pattern: go to a tab or enter a building, press, and move on when a step fails.
 */
#include "support/SensiblePlayer.h"

#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeePurchases.h"
#include "employees/screens/ItemEmployee.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "items/screens/ItemInventoryItem.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "quests/screens/MenuComponentStatueSelection.h"

#include <algorithm>

namespace
{
using enum BuildingType;

constexpr double MINUTE = 60.0, HOUR = 3600.0;
constexpr double SITTING = HOUR;
constexpr double BREAKS[] = { 4 * HOUR, 5 * HOUR, 12 * HOUR }; // with the sittings, a day
constexpr int MOST_TAPS = 60;                                  // on one button in one visit
constexpr int PACK = 1600;                                     // diamonds

/// In the order in which they are wanted; a second one waits for somebody to work in it.
constexpr BuildingType PLAN[] = { GRAVEYARD,   WEAPON_SMITH, MAGIC_SHOP, TEMPLE, TRAINER, QUARRY,      FIRE_PIT,
                                  STATUE,      BOTANIST,     CASTLE,     VAULT,  TAVERN,  POTION_SHOP, JUNK_FACTORY,
                                  ARMOR_SMITH, WEAPON_SMITH, MAGIC_SHOP, TEMPLE, TRAINER };

PlayerData& Player()
{
    return *Game().playerData;
}

bool Has(const BuildingData& building, MenuElements box)
{
    return std::ranges::count(building.menuElementList, box) > 0;
}

/// The skill with the fewest points that can take another, or -1.
int SkillToTrain(const EmployeeData& employee)
{
    int best = -1;
    // Without points to give, the loop doesn't start and the answer is -1. Among equals the first
    // slot wins: with 3, 1 and 1 points it is slot 1.
    for (int slot = 0; slot < std::ssize(employee.skills) && employee.pointsAvailable > 0; ++slot)
    {
        const Skill& skill = *employee.skills[slot];
        if (skill.skillKind <= SkillKind::SERVICE && employee.GetCardStackMultiplier(slot) > 0 &&
            (best < 0 || skill.skillPoints < employee.skills[best]->skillPoints))
            best = slot;
    }
    return best;
}
}

void SensiblePlayer::PlayUpToLevel(int level)
{
    PlayUntil([level] { return Player().cityLevel >= level; });
}

// The goal is looked at between rounds only, so a round may overshoot it, and a goal already
// reached plays nothing.
void SensiblePlayer::PlayUntil(const std::function<bool()>& isDone)
{
    constexpr double LONGEST_STANDSTILL = 2 * HOUR;
    int64_t points = -1;
    while (!isDone())
    {
        PlayRound();
        if (IsDue("progress", LONGEST_STANDSTILL) && std::exchange(points, Player().GetTotalXP()) == points)
            GiveUp("The town has gained nothing for hours");
        // The limit grows by an hour with each break, to 3600, 7200 and so on, so a round that
        // runs over shortens the next sitting.
        if (played > (sittings + 1) * SITTING)
            TakeBreak();
    }
}

/// Mostly the window is minimised; now and then it is closed, or the program is killed.
void SensiblePlayer::TakeBreak()
{
    // The count is raised here, before the choice below. The first break is 4 hours with
    // StartAgain(true), the second 5 hours with Away, the third 12 hours with StartAgain(false),
    // the fourth 4 hours with Away.
    const double seconds = BREAKS[sittings++ % std::size(BREAKS)];
    if (sittings % 2 == 0)
        Away(seconds);
    else
        StartAgain(sittings % 4 == 1, seconds);
    // A chore without an entry is due at once, so the first round after a break visits the shop.
    lastDone.erase("shop");
}

// The first question about a chore is answered yes. A yes also restarts its clock, whether or not
// the chore then succeeds, so callers should test their other conditions first. With 300 seconds,
// a yes at 100 is followed by no at 399 and yes at 400.
bool SensiblePlayer::IsDue(const std::string& chore, double everySeconds)
{
    const auto [last, isNew] = lastDone.try_emplace(chore, played);
    if (!isNew && played - last->second < everySeconds)
        return false;
    last->second = played;
    return true;
}

void SensiblePlayer::PlayRound()
{
    // Sets savingFor anew, on which the spending in the rest of the round depends.
    BuildWhatOpens();
    for (BuildingData* building : Standing())
    {
        // Asked before each building and not once a round, because the visits take time in which
        // heroes may leave.
        FillTown();
        Staff(*building);
        // Restocks up to three quarters full: of 8 slots, 6 filled still count as room and 7
        // don't.
        if (4 * std::ssize(building->inventoryList) <= 3 * building->inventorySlotsSize)
            Stock(*building);
        // The id gives each building a clock of its own.
        if (IsDue("improve " + std::to_string(building->uniqueID), 5 * MINUTE))
            Improve(*building);
    }
    TendQuest();
    OpenChests();
    if (IsDue("team", 5 * MINUTE))
        TendTeam();
    if (IsDue("challenges", 6 * MINUTE))
        TendChallenges();
    if (IsDue("shop", SITTING))
        VisitShop();
    if (IsDue("great buildings", 30 * MINUTE))
        TendGreatBuildings();
    if (IsDue("research", 2 * MINUTE))
        Research();
    GoTo(TAB_MY_CITY);
    Wait(10.0f);
}

/// A unicorn that is worn out gets its charge from a video, or where there are none, for diamonds.
void SensiblePlayer::FillTown()
{
    const PlayerData& player = Player();
    // Heroes still in the queue count as well, or too many would be called. There must be room for
    // two: with a limit of 10, 8 heroes let it go on and 9 don't.
    const int heroes = player.heroCount + static_cast<int>(Game().heroManager->spawningQueue.size());
    if (heroes + 2 > player.GetMaxHeroCount() || !player.unicornAvailable || Invite())
        return;
    // While some charge or food is left, neither a video nor diamonds are spent.
    if (player.sendUnicorn + player.unicornFood > 0 || !GoTo(TAB_MY_CITY) ||
        !Press(GAME_EVENT_UNICORN_CHECK_GET_HEROES))
        return;
    Wait(0.5f);
    if (ButtonFor(GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD))
        WatchVideo(GAME_EVENT_START_REQUEST_REWARDED_ENERGY_AD);
    else if (Game().showMenuConfirm && !Accept())
        BuyDiamonds();
}

// True means that the button was pressed; whether a reward came isn't checked. The screen is
// cleared so that the next chore can start.
bool SensiblePlayer::WatchVideo(EventType button)
{
    if (!Press(button))
        return false;
    Wait(8.0f);
    ClearScreen();
    return true;
}

// ---- Gold

/// The type and its price; the first is EMPTY_CITY when nothing is wanted.
std::pair<BuildingType, int> SensiblePlayer::NextToBuild()
{
    BuildingManager& buildings = *Game().buildingManager;
    // These types start at one, so their single entry in the plan asks for a second building.
    std::map<BuildingType, int> wanted = { { TAVERN, 1 }, { POTION_SHOP, 1 }, { JUNK_FACTORY, 1 }, { ARMOR_SMITH, 1 } };
    for (const BuildingType type : PLAN)
    {
        // The count goes up with each entry of a type, even one that is skipped. With one weapon
        // smith standing, the first entry is met (1 >= 1) and the second is still open (1 < 2).
        if (buildings.GetBuildingCountByType(type) >= ++wanted[type] || !PlotFor(type))
            continue;
        const BuildingData* first = Standing(type);
        if (first && (Player().cityLevel < 10 || !BestFreeFor(*first)))
            continue;
        // Made just to read the level and the price; nothing here puts it into the town.
        const Ref<BuildingData> sample = buildings.CreateBuildingDataByType(type);
        sample->Init();
        // An entry whose level isn't reached is passed over, so a later one in the plan can come
        // first.
        if (sample->minLevel <= Player().cityLevel)
            return { type, Player().HasFreeBuilding(type) ? 0 : sample->purchasePrice };
    }
    return { EMPTY_CITY, 0 };
}

void SensiblePlayer::BuildWhatOpens()
{
    const auto [type, price] = NextToBuild();
    // Kept when the gold doesn't suffice or the building fails, so that SpareGold saves for it.
    // When nothing is wanted the price is 0 and nothing is held back.
    savingFor = price;
    if (type != EMPTY_CITY && Player().gold >= price && Build(type))
        savingFor = 0;
}

/// What can be spent without leaving the shelves empty or putting off the next building.
int SensiblePlayer::SpareGold() const
{
    // With 1000 gold, 600 being saved and level 6, this leaves 1000 - 600 - 180 = 220. It may be
    // negative, which stops the purchases that compare with it.
    return Player().gold - savingFor - 30 * Player().cityLevel;
}

// Buys what the level and the gold allow, then puts the building in order: staff, old goods, goods
// to repeat, services and the special. Slots come first so that the later steps can use them.
void SensiblePlayer::Improve(BuildingData& building)
{
    const auto buy = [&](MenuElements box, EventType event, int owned, int most, const auto& levels,
                         const auto& prices) {
        // The tables are indexed by what is owned, so entry 3 describes the fourth slot; owned <
        // most has to be tested before they are read. Entering comes after the cheap tests, so the
        // player doesn't walk in for nothing.
        return Has(building, box) && owned < most && building.level >= levels[owned] && prices[owned] <= SpareGold() &&
               Enter(building) && Press(event) && (Wait(0.5f), true);
    };
    // Makes one purchase at most, as the first success ends the chain. The order is the priority:
    // a place for somebody who is free, the shelf, the next special, customers. The next call
    // starts from the top with the new counts and gold.
    const auto buyOne = [&] {
        const int specials = static_cast<int>(
            std::ranges::count_if(building.specials, [](const Special* one) { return one && one->purchased; }));
        // The count of purchased specials serves as the index of the next one, which takes it that
        // they are bought in order. Where there is none, most equals owned and buy refuses.
        const bool hasNextSpecial = specials < std::ssize(building.specials) && building.specials[specials];
        return (BestFreeFor(building) &&
                buy(MenuElements::EMPLOYEES, GAME_EVENT_ADD_EMPLOYEE_SLOT, building.employeeSlotsSize,
                    BuildingData::EMPLOYEE_SLOTS_MAX, building.employeeSlotsAvailableLevelLookUp,
                    building.employeeSlotsAvailablePriceLookUp)) ||
               buy(MenuElements::INVENTORY, GAME_EVENT_ADD_INVENTORY_SLOT, building.inventorySlotsSize,
                   building.inventorySlotsSizeMax, building.inventorySlotsAvailableLevelLookUp,
                   building.inventorySlotsAvailablePriceLookUp) ||
               buy(MenuElements::SPECIAL, GAME_EVENT_ADD_SPECIAL, specials, specials + hasNextSpecial,
                   building.specialSlotsAvailableLevelLookUp, building.specialSlotsAvailablePriceLookUp) ||
               buy(MenuElements::CUSTOMERS, GAME_EVENT_ADD_CUSTOMER_SLOT, building.customerSlotsSize,
                   building.customerSlotsSizeMax, building.customerSlotsAvailableLevelLookUp,
                   building.customerSlotsAvailablePriceLookUp);
    };
    for (int taps = 0; taps < MOST_TAPS && buyOne(); ++taps)
        continue;
    Restaff(building);
    ClearOut(building);
    if (building.IsDungeon())
        MakeRoom(building);
    MarkGoods(building);
    SwitchOnService(building);
    FireSpecial(building);
    // The button toggles, so it is left alone once any flag is set.
    if (Has(building, MenuElements::AUTO_MOVE) && building.automoveFlags == 0 &&
        Game().buildingManager->HasActiveCastleEmployee(EmployeeManager::ROYAL_AUTOMOVE) && Enter(building))
        Press(GAME_EVENT_TOGGLE_AUTO_MOVE_FULL);
}

/// Heroes take the best that they can use, so what is far below the rest of its kind would lie there for ever.
void SensiblePlayer::ClearOut(BuildingData& building)
{
    std::map<InventoryItem, int> best;
    for (const BuildingData* other : Standing())
        for (const Ref<InventoryItemData>& item : other->inventoryList)
            if (other == &building || building.IsDungeon())
                best[item->inventoryItem] = std::max(best[item->inventoryItem], item->level);
    const Wish isOutdated = [&](const InventoryItemData& item) {
        // With a best level of 9, level 5 goes (8 < 9) and level 6 stays. Unfinished goods, bosses
        // and super villains stay at any level.
        return item.isReady && !item.IsBoss() && !item.IsSuperVillain() && item.level + 3 < best[item.inventoryItem];
    };
    if (Has(building, MenuElements::INVENTORY))
        ThrowAway(building, isOutdated);
}

/// Half of the shelf at most is made again by itself; the rest follows the quests.
void SensiblePlayer::MarkGoods(BuildingData& building)
{
    // The marking happens inside the condition, and the first failure ends the method. The count
    // of used slots is read anew for each item, so it stops at the limit: a shelf of 5 gets 2 at
    // most. The loop runs over a copy because the taps may change the list.
    for (const Ref<InventoryItemData>& item : std::vector(building.inventoryList))
        if (Has(building, MenuElements::EMPLOYEES) && item->currentLocation == &building && item->producedBy &&
            !item->reproduceMe &&
            building.reproductionSlotsUsed <
                std::min(building.GetReproductionSlots(), building.inventorySlotsSize / 2) &&
            (!Enter(building) || !UseRing(item, GAME_EVENT_TOUCH_REPRODUCE)))
            return;
}

// Somebody with any active skill is passed over, so a running skill isn't disturbed. Places may be
// empty, hence the test for null.
void SensiblePlayer::SwitchOnService(BuildingData& building)
{
    for (const EmployeeData* employee : std::vector(building.employees))
    {
        if (!employee || std::ranges::any_of(employee->skills, &Skill::IsActive))
            continue;
        const auto service = std::ranges::find(employee->skills, SkillKind::SERVICE, &Skill::skillKind);
        if (service != employee->skills.end() && Enter(building))
            UseSkill(**service);
    }
}

/// A long press brings up the button, which floats where the gold does.
void SensiblePlayer::FireSpecial(BuildingData& building)
{
    if (!building.HasSpecialEvent() || building.GetModifiedSpecialCooldown() > 0 || !GoTo(TAB_MY_CITY))
        return;
    TouchBuilding(building, 0.5f, 0.8f);
    Wait(0.5f);
    TouchBuilding(building, 2.5f);
    Wait(0.5f);
    // The cooldown wasn't running at the start, so if it runs now the special has fired.
    specialsFired += building.GetModifiedSpecialCooldown() > 0;
}

/// What is left over raises the building whose next level is cheapest.
void SensiblePlayer::Research()
{
    for (int visit = 0; visit < 3; ++visit)
    {
        // Listed anew on each visit, since the last one may have raised a level and changed which
        // is cheapest.
        std::vector<BuildingData*> list = Standing();
        std::erase_if(list, [](const BuildingData* b) { return b->bType == STATUE || b->level >= b->GetMaxLevel(); });
        // The minimum of an empty list is undefined.
        if (list.empty())
            return;
        BuildingData& cheapest = *std::ranges::min(list, {}, &BuildingData::GetBuyXPProgressPrice);
        const int level = cheapest.level;
        // Starting takes four times the price, going on just once. At a price of 100 it starts
        // with 400 to spare and may go on while 100 are left.
        if (SpareGold() < 4 * cheapest.GetBuyXPProgressPrice() || !Enter(cheapest))
            return;
        // Stops when the level rises, so that Improve can buy what it opens before more gold goes
        // into progress.
        while (cheapest.level == level && SpareGold() >= cheapest.GetBuyXPProgressPrice() &&
               Press(GAME_EVENT_BUY_HOUSE_XP))
            continue;
        Improve(cheapest);
    }
}

// ---- Quests and challenges

/// A quest that has led nowhere for a sitting is changed when that is free.
void SensiblePlayer::TendQuest()
{
    const QuestManager& quests = *Game().questManager;
    const Link<QuestData> quest = quests.GetRegularQuest();
    if (!quest)
        return;
    // Another roll is another quest, so its waiting time starts from now.
    if (std::exchange(questRoll, quest->randomRollID) != quest->randomRollID)
        questSince = played;
    // Going to the tab lets time pass in which the quest may vanish, so it is tested again before
    // the press.
    const auto press = [&](EventType event) { return GoTo(TAB_QUESTS) && quest && Press(event, quest); };
    if (quest->isSolved)
    {
        if (!quest->startAutoCollect && press(GAME_EVENT_FINISH_QUEST_SOLVED))
            Accept();
    }
    else if (played - questSince > 0.5 * SITTING && quests.GetSecondsToNextChangeQuest() < 1 &&
             !(quest->hasTimeLimit && quest->isActive))
    {
        if (press(GAME_EVENT_PRESS_QUEST_CANCEL_BUTTON))
            Accept();
    }
    else if (!quest->isActive && Player().heroCount >= Player().GetMaxHeroCount() / 2)
        press(GAME_EVENT_START_TIMED_QUEST);
}

void SensiblePlayer::TendChallenges()
{
    if (Player().cityLevel < QuestManager::DAILY_CHALLENGE_MIN_LEVEL || !GoTo(TAB_SOCIAL))
        return;
    for (const EventType event : { GAME_EVENT_FINISH_DAILY_CHALLENGE, GAME_EVENT_FINISH_QUEST_SOLVED })
        if (Press(event))
        {
            // Collecting may bring up something else, so it returns to the tab before looking for
            // the next button.
            Wait(1.5f);
            GoTo(TAB_SOCIAL);
        }
    const QuestManager& quests = *Game().questManager;
    for (const QuestData* challenge : { quests.GetDailyQuest(), quests.GetSuperTraderQuest() })
        if (challenge && Press(GAME_EVENT_START_TIMED_QUEST, challenge))
            GoTo(TAB_SOCIAL); // a question asks for diamonds: no
    Press(GAME_EVENT_GET_NEXT_SUPER_VILLAIN);
}

// ---- The team

/// Who works is trained; the points of the others go into the mystery box.
void SensiblePlayer::TendTeam()
{
    for (EmployeeData* employee : Game().employeeManager->employeeList)
    {
        // Asked again after each press, as points and gold have shrunk. The slot is chosen anew
        // too, which evens the skills out: from 1 and 3 points, the first is raised until it has
        // caught up.
        const auto canTrain = [&] {
            const int slot = SkillToTrain(*employee);
            return slot >= 0 && employee->GetPriceForUpgrade(slot, 1) <= SpareGold();
        };
        if (!employee->workSpace || !canTrain() || !OpenCard(*employee))
            continue;
        while (canTrain() && Press(ButtonForSlot(GAME_EVENT_UPGRADE_EMPLOYEE_SKILL, SkillToTrain(*employee))))
            continue;
    }
    UsePackages();
    if (IsDue("hire", SITTING))
        Hire();
    // The box is tested first: IsDue would otherwise use up its yes for the hour while the box is
    // still closed.
    if (Game().employeeManager->GetSecondsToMysteryBox() < 1 && IsDue("mystery box", SITTING))
        FillMysteryBox();
}

// The number of packages is read again for each employee, so the round ends quietly when they run
// out.
void SensiblePlayer::UsePackages()
{
    for (const EmployeeData* employee : Game().employeeManager->employeeList)
        if (Player().stImprovementsAvailable > 0 && employee->IsSuperTrader() && employee->workSpace &&
            OpenCard(*employee) && Press(GAME_EVENT_START_USE_SUPER_TRADER_IMPROVEMENT))
            Accept();
}

/// One who is free, or else the cheapest for diamonds.
void SensiblePlayer::Hire()
{
    if (!GoTo(TAB_EMPLOYEES))
        return;
    EmployeeData* best = nullptr;
    // One more than is owned, so that "less than" means affordable. With 50 diamonds it starts at
    // 51: a price of 60 fails, 40 is taken and 30 then replaces it.
    int least = Player().diamonds + 1;
    for (const ItemEmployee* tile : All<ItemEmployee>(Game().menuEmployees))
    {
        EmployeeData& employee = *tile->employeeData;
        const bool isForDiamonds =
            employee.minLevel <= Player().cityLevel && employee.GetInstantUnlockCurrency() == Currency::DIAMONDS;
        // Who can be had neither freely nor for diamonds gets the price to beat, and so never
        // wins. A free one costs 0 and can't be beaten.
        const int price = IsFreePick(employee) ? 0 : isForDiamonds ? employee.GetInstantUnlockCost() : least;
        if (!employee.employeeCollected && price < least)
            std::tie(best, least) = std::pair(&employee, price);
    }
    if (best && OpenCard(*best) && Press(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_START))
        Accept();
}

void SensiblePlayer::FillMysteryBox()
{
    if (!GoTo(TAB_EMPLOYEES) || !Press(GAME_EVENT_START_MYSTERY_CHEST))
        return;
    Wait(0.5f);
    // Gives points only from those who have no workplace or nothing left to train, and no more
    // than are still unmarked.
    const auto hasSpare = [](const ItemEmployee& tile) {
        const EmployeeData& employee = *tile.employeeData;
        return employee.pointsAvailable > employee.markedForMysteryBox &&
               (!employee.workSpace || SkillToTrain(employee) < 0);
    };
    // A tile is tapped until its points are all marked, then the search finds the next. It ends
    // when no tile is left, the mode is over or 60 taps are made.
    for (int taps = 0; taps < MOST_TAPS && Game().employeeManager->mysteryBoxMode &&
                       PressTile(First<ItemEmployee>(Game().menuEmployees, hasSpare));
         ++taps)
        continue;
    // An empty box, or one that can't be accepted, is cancelled, so the employee tab doesn't stay
    // in this mode.
    if (Game().employeeManager->mysteryBoxInputTotal == 0 || !Press(GAME_EVENT_ACCEPT_MYSTERY_CHEST))
        Press(GAME_EVENT_CANCEL_MYSTERY_CHEST);
    Wait(1.0f);
}

// ---- The shop

void SensiblePlayer::BuyInStore(DefaultButton* button)
{
    if (!Press(button))
        return;
    // The first press opens the sheet, and the purchase is made there once it has had time to
    // appear.
    Wait(1.0f);
    Press(GAME_EVENT_STORE_SHEET_BUY);
    Wait(2.0f);
}

void SensiblePlayer::BuyDiamonds()
{
    if (GoTo(TAB_SHOP))
        BuyInStore(First<DefaultButton>(nullptr, [](const DefaultButton& button) {
            // The event is compared first because the object behind other buttons need not be a
            // number.
            return button.clickEvent == GAME_EVENT_BUY_DIAMONDS_START && Unbox<int>(button.clickEventObject) == PACK;
        }));
}

/// The second goblin, and diamonds for the castle's first rooms.
void SensiblePlayer::VisitStore()
{
    // The count is tested again for the second tab, so a purchase in the first isn't repeated when
    // it has brought the count to 2.
    for (const Tab tab : { TAB_QUESTS, TAB_SHOP })
        if (Player().treasureRoomUnlocker < 2 && GoTo(tab))
            BuyInStore(ButtonFor(GAME_EVENT_START_BUY_TREASURESLOT));
    if (Player().cityLevel >= 24 && Player().diamondsPurchased < PACK)
    {
        BuyDiamonds();
        // TendCastle buys one room at most in a call, so two rooms take two calls.
        for (int room = 0; room < 2; ++room)
            TendGreatBuildings();
    }
}

/// The gifts, what videos uncover, and cards or a chest when there are diamonds enough.
void SensiblePlayer::VisitShop()
{
    VisitStore();
    // Each turn takes one gift: an open offer first, then a video that can be skipped, then one
    // that is watched. The first turn that finds none of them ends the loop.
    for (int gift = 0; gift < 6 && GoTo(TAB_SHOP); ++gift)
    {
        if (!Press(GAME_EVENT_BUY_OFFER_CONFIRM) && !Press(GAME_EVENT_SKIP_REWARDED_SHOP_AD) &&
            !WatchVideo(GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD))
            break;
        Wait(2.0f);
    }
    // Looks at card stacks and the offer types that follow them in the enum. With 300 diamonds a
    // price of 99 is accepted and 100 isn't. The list is copied because a purchase may change it.
    for (const Ref<Offer>& offer : std::vector(Player().offerList))
        if (offer && offer->offerType >= OfferType::OFFER_TYPE_CARD_STACK_NORMAL && offer->offerPrice > 0 &&
            offer->offerPrice < Player().diamonds / 3 && GoTo(TAB_SHOP) && Press(GAME_EVENT_BUY_OFFER_START, offer))
            Accept();
    // The daily one is tried only if the reward couldn't be pressed.
    if (GoTo(TAB_SHOP) && !Press(GAME_EVENT_COLLECT_VIP_REWARD))
        Press(GAME_EVENT_COLLECT_VIP_DAILY);
}

// ---- Statue, castle and vault

void SensiblePlayer::TendGreatBuildings()
{
    for (BuildingData* building : Standing())
    {
        if (building->bType == STATUE)
            TendStatue(*building);
        if (building->bType == CASTLE)
            TendCastle(*building);
        if (Has(*building, MenuElements::WORKER_REQUEST))
            TendWorkers(*building);
    }
}

void SensiblePlayer::TendStatue(BuildingData& statue)
{
    const AchievementManager& honor = *Game().achievementManager;
    // Includes the card after the current level, up to the maximum: level 2 visits cards 0, 1 and
    // 2.
    for (int card = 0; card < std::min(honor.statueLevel + 1, AchievementManager::MAX_STATUE_LEVEL); ++card)
    {
        if (!Enter(statue) || !ShowStatue(card))
            continue;
        for (const Ref<AchievementData>& achievement : honor.achievementList)
            if (achievement->achieved && !achievement->collected && Press(GAME_EVENT_COMPLETE_ACHIEVEMENT, achievement))
                Wait(1.0f);
        // Gives while a donation is less than a fifth of the spare gold, at most ten times a
        // visit: with 500 to spare, 99 is given and 100 isn't.
        for (int taps = 0; taps < 10 && honor.TakesDonations(card) && 5 * honor.GetDonationSize(card) < SpareGold() &&
                           Press(ButtonForSlot(GAME_EVENT_DONATE_AT_STATUE, card));
             ++taps)
            continue;
        // Filtering by CanPress finds an item that can be bought even behind others that can't.
        if (Press(First<DefaultButton>(BoxOf(MenuElements::HONOR_POINTS_SHOP), [](const DefaultButton& button) {
                return button.clickEvent == GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_START && CanPress(&button);
            })))
            Accept();
    }
}

bool SensiblePlayer::ShowStatue(int card)
{
    // A second tap would put that statue up, which does no harm.
    const bool isShown = PressTile(First<ItemStatueSelect>(BoxOf(MenuElements::STATUE_SELECT),
                                                           [&](const auto& tile) { return tile.GetID() == card; }));
    Wait(1.0f);
    return isShown;
}

/// Buys a room for whoever waits for one, and merges relics.
void SensiblePlayer::TendCastle(BuildingData& building)
{
    // Somebody must be waiting before diamonds are spent, and one call buys a single room.
    if (BestFreeFor(building) && Player().diamonds >= Game().buildingManager->GetPriceForAdditionalCastleSlot() &&
        Enter(building) && Press(GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_START))
        Accept();
    // Four of a relic are the least that it merges. Each merge enters the castle again, as the one
    // before may have closed it.
    for (const Ref<InventoryItemData>& relic : std::vector(building.inventoryList))
        if (relic->stackSize > 3 && Enter(building) && UseRing(relic, GAME_EVENT_TOUCH_IMPROVE, MenuElements::RELICS))
            Accept();
}

// Goes through a request from its end to its beginning: collect the finished one, choose somebody
// for the next and start it, then take a reward. The vault is entered again between these steps
// because each may leave another screen open.
void SensiblePlayer::TendWorkers(BuildingData& vault)
{
    if (!Enter(vault))
        return;
    if (Press(GAME_EVENT_COLLECT_WORKER_REQUEST))
        Wait(2.0f);
    // Without an offered request there is nobody to choose, and the method goes straight to the
    // reward.
    if (Game().employeeManager->workerRequestOffered && Enter(vault) &&
        Press(GAME_EVENT_SELECT_WORKER_REQUEST_EMPLOYEE))
    {
        Wait(0.5f);
        Press(GAME_EVENT_SELECT_EMPLOYEE);
        Wait(0.5f);
        if (Enter(vault) && Press(GAME_EVENT_START_WORKER_REQUEST))
            Accept();
    }
    // Several reward buttons may be shown, so the first that can be pressed is looked for.
    if (Enter(vault) && Press(First<DefaultButton>(BoxOf(MenuElements::WORKER_REWARD), [](const DefaultButton& button) {
            return button.clickEvent == GAME_EVENT_COLLECT_WORKER_REWARD && CanPress(&button);
        })))
        Accept();
}
