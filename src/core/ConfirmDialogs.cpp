/*
 * Turns each question to the player into a Question and hands it to Ask, which fills the one
 * confirm dialog and opens it. No price is taken here: the button only sends the event of its
 * Accept together with the object, and whoever handles that event has to do the work. While a
 * dialog is open, Ask drops further questions silently, so a caller can't take for granted that
 * its question was seen. Prices and times are those of the moment at which the question is put
 * together.
 */
#include "core/ConfirmDialogs.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/Relics.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "core/PrefabFactory.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeePurchases.h"
#include "employees/requests/WorkerRequests.h"
#include "heroes/HeroManager.h"
#include "heroes/Inviting.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/screens/MenuConfirm.h"

#include <algorithm>
#include <charconv>

// ---- How a question is asked

namespace
{
/// The button that says yes, and what it sends.
struct Accept
{
    // Yes and YesFor fill these fields by position, so a new one belongs at the end, or the values
    // land in the wrong places.
    Words text; // empty: the price stands on the button
    EventType event = GAME_EVENT_NONE;
    Ref<Object> object;
    int price = 0;
    Currency currency = Currency::NONE;
    bool isNegative = false;
};

Accept Yes(const char* key, EventType event, Ref<Object> object = nullptr)
{
    return { key, event, std::move(object) };
}

/// Something is lost by it.
Accept YesAndLose(const char* key, EventType event, Ref<Object> object = nullptr)
{
    return { .text = key, .event = event, .object = std::move(object), .isNegative = true };
}

Accept YesFor(int price, Currency currency, EventType event, Ref<Object> object = nullptr)
{
    return { {}, event, std::move(object), price, currency };
}

struct Question
{
    Words headline, question;
    Accept accept;
    bool showAds = false;
    bool isNotice = false; // both buttons accept, and a tap beside it doesn't close it
    BuildingData* levelSelect = nullptr;
};

void Ask(const Question& ask)
{
    GameManager& game = Game();
    if (game.showMenuConfirm)
        return;
    SceneObject* object = PrefabFactory::Create(PrefabFactory::MENU_CONFIRM_UPGRADE);
    object->SetPosition(0.0f, 0.0f, CityMapManager::MENU_CONFIRM_Z);
    object->Add<PausesGame>();
    object->Add<AsksPlayer>();
    game.menuConfirm = object;
    game.showMenuConfirm = true;

    // All fields are set before Create is called, since Create itself is given nothing but the
    // layer.
    MenuConfirm& dialog = *object->Get<MenuConfirm>();
    dialog.headline = ask.headline.text;
    dialog.question = ask.question.text;
    dialog.acceptText = ask.accept.text.text;
    dialog.acceptEvent = ask.accept.event;
    dialog.acceptObject = ask.accept.object;
    dialog.acceptPrice = ask.accept.price;
    dialog.acceptCurrency = ask.accept.currency;
    dialog.isNegativeAccept = ask.accept.isNegative;
    dialog.showAds = ask.showAds;
    dialog.invertDeclineButton = dialog.dontCloseOnClickOutside = ask.isNotice;
    dialog.levelSelectBuilding = ask.levelSelect;
    dialog.Create(InputControlManager::CONFIRM_SELECTION_Z);
}

/// A number without separators.
std::string Plain(int number)
{
    return std::to_string(number);
}

std::string Plain(float number)
{
    char text[64];
    // to_chars writes the shortest digits that read back as the same float, and no closing zero,
    // so the string is built from both ends. 0.1f gives 0.1 and 12.0f gives 12, where to_string
    // would add zeros.
    return { text, std::to_chars(text, std::end(text), number).ptr };
}

std::string Countdown(int seconds)
{
    return HUDManager::CountdownToLongString(static_cast<float>(seconds));
}
}

// ---- Chests

void CreateMenuConfirmStopCheating()
{
    // A count of 1 gives the ONCE text, 2 or more the REPEAT text. Accepting only asks to close
    // the dialog; the boxed layer is the same one that Ask passes to Create.
    const bool isRepeated = Game().playerData->chestCheatCount > 1;
    Ask({ .headline = "TIME_CHEATING",
          .question = isRepeated ? "TIME_CHEATING_REPEAT" : "TIME_CHEATING_ONCE",
          .accept =
              Yes("ACCEPT", GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(InputControlManager::CONFIRM_SELECTION_Z)),
          .isNotice = true });
}

void CreateMenuConfirmOpenChest(TreasureData* chest)
{
    // Read once, so that the text and the button name the same price.
    const int seconds = chest->GetSecondsToOpen(), price = chest->GetDiamondsToOpenNow();
    Ask({ .headline = "CONFIRM_OPEN_CHEST_PAID",
          .question = { "CONFIRM_OPEN_CHEST_PAID_DESC",
                        { { "$NUMBER1", Countdown(seconds) }, { "$NUMBER2", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest) });
}

void CreateMenuCantOpenChest(TreasureData* chest)
{
    const int price = chest->GetDiamondsToOpenNow();
    Ask({ .headline = "CONFIRM_OPEN_CHEST_PAID",
          .question = { "CONFIRM_OPEN_CHEST_BUISY", { { "$NUMBER", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest) });
}

void CreateMenuConfirmMysteryPaid(int secondsToOpen)
{
    // The caller's seconds give both the countdown and the price, so the two can't disagree. The
    // event takes neither of them along.
    const int price = GetDiamondsToSkip(secondsToOpen);
    Ask({ .headline = "FILL_MYSTERY_BOX",
          .question = { "MYSTERY_BOX_NOT_READY",
                        { { "$NUMBER1", Countdown(secondsToOpen) }, { "$NUMBER2", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_CONFIRM_START_MYSTERY_BOX_PAID) });
}

// ---- Employees

void CreateMenuConfirmReskillEmployee(EmployeeData* employee)
{
    Ask({ .headline = "CONFIRM_RESET_IMPROVEMENTS",
          .question = "CONFIRM_RESET_IMPROVEMENTS_DESC",
          .accept = YesAndLose("CONFIRM_RESET", GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE, employee) });
}

void CreateMenuConfirmBuyEmployeeFromCard(EmployeeData* employee)
{
    // Both questions send the same event with the same employee, so its handler has to tell a free
    // pick from a purchase by itself.
    constexpr EventType EVENT = GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_CONFIRM;
    if (IsFreePick(*employee))
        Ask({ .headline = "CONFIRM_FREE_PICK_SUPER_TRADER",
              .question = "CONFIRM_FREE_PICK_SUPER_TRADER_DESC",
              .accept = Yes("CONFIRM_FREE_PICK_SUPER_TRADER_CONFIRM", EVENT, employee) });
    else
        Ask({ .headline = "CONFIRM_BUY_EMPLOYEE",
              .question = "CONFIRM_BUY_EMPLOYEE_DESC",
              .accept =
                  YesFor(employee->GetInstantUnlockCost(), employee->GetInstantUnlockCurrency(), EVENT, employee) });
}

void CreateMenuConfirmUseSuperTraderImprovement(EmployeeData* employee)
{
    const int improvements = Game().playerData->stImprovementsAvailable;
    if (improvements > 0)
        Ask({ .headline = { "SUPER_TRADER_IMPROVEMENT", { { "$NUMBER", Plain(improvements) } } },
              .question = "SUPER_TRADER_IMPROVEMENT_DESC",
              .accept =
                  Yes("SUPER_TRADER_IMPROVEMENT_CONFIRM", GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT, employee) });
}

void CreateMenuConfirmBuyEmployeeSlotForDiamonds(BuildingData* building)
{
    // The same price function as for the plus in the castle's menu. The slot that was boxed with
    // the starting event isn't passed on; the confirming event carries only the building.
    const int price = Game().buildingManager->GetPriceForAdditionalCastleSlot();
    Ask({ .headline = "SPACE_FOR_EMPLOYEES_CASTLE_CONFIRM",
          .question = { "SPACE_FOR_EMPLOYEES_CASTLE_CONFIRM_DESC", { { "$NUMBER", price } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_ADD_EMPLOYEE_SLOT_FOR_DIAMONDS_CONFIRM, building) });
}

namespace
{
/// A sentence about what the next level of a royal employee brings.
struct RoyalPreview
{
    int employee;
    const char* key;
};

// Looked up by employee in RoyalUpgradeText. An employee without an entry still gets the question,
// only without this sentence in front of it.
constexpr RoyalPreview ROYAL_PREVIEWS[] = {
    { EmployeeManager::ROYAL_THIEF, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_GOLD_NEW" },
    { EmployeeManager::ROYAL_COMBAT, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE" },
    { EmployeeManager::ROYAL_LOOT, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE" },
    { EmployeeManager::ROYAL_SUPER_HERO, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE" },
    { EmployeeManager::ROYAL_TEMPLE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_CHANCE" },
    { EmployeeManager::ROYAL_SERVICE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_BONUS" },
    { EmployeeManager::ROYAL_UNICORN_TRAINING, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_BONUS" },
    { EmployeeManager::ROYAL_TREASURE, "EMPLOYEE_ROYAL_NEXT_LEVEL_PREVIEW_REDUCTION" },
};

std::string RoyalUpgradeText(const EmployeeData& employee, int price)
{
    const float effect = employee.GetRoyalEffect(employee.level);
    // The next level has to exist; the caller has made sure of that with level < royalMaxLevel.
    const float nextEffect = employee.GetRoyalEffect(employee.level + 1);
    // The amount for the thief's text: the share over the devisor, cut to a whole number, so that
    // 7.9 reads 7.
    const auto stolen = [](float share) {
        return Plain(static_cast<int>(share / EmployeeManager::ROYAL_THIEF_STEAL_CHANCE_DEVISOR));
    };

    const auto preview = std::ranges::find(ROYAL_PREVIEWS, employee.uniqueID, &RoyalPreview::employee);
    std::string text = preview == std::end(ROYAL_PREVIEWS) ? "" : GetText(preview->key) + Sign(" ");
    text += GetText("CONFIRM_BUY_ROYAL_UPGRADE_DESC");
    text = Replace(std::move(text), "$NUMBER1", Plain(effect));
    text = Replace(std::move(text), "$NUMBER2", Plain(nextEffect));
    if (employee.uniqueID == EmployeeManager::ROYAL_THIEF)
    {
        text = Replace(std::move(text), "$NUMBER3", stolen(effect));
        text = Replace(std::move(text), "$NUMBER4", stolen(nextEffect));
    }
    // $NUMBER is also the beginning of $NUMBER1 to $NUMBER4 and so comes last. Replaced first, a
    // price of 250 would turn $NUMBER1 into 2501.
    return Replace(std::move(text), "$NUMBER", HUDManager::GetNumberText(price));
}
}

void CreateMenuConfirmBuyRoyalUpgrade(EmployeeData* employee)
{
    const int price = EmployeeManager::GetRoyalLevelMaxDiamondCost(*employee);
    // Rules out employees who aren't royal, who have a single level or who have reached their top:
    // with a top of 5, level 4 may rise and level 5 may not. A price of 0 keeps the dialog shut as
    // well.
    const bool canRise =
        employee->IsRoyal() && employee->royalMaxLevel > 1 && employee->level < employee->royalMaxLevel;
    if (canRise && price > 0)
        Ask({ .headline = "CONFIRM_BUY_ROYAL_UPGRADE",
              .question = RoyalUpgradeText(*employee, price),
              .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM, employee) });
}

// ---- Worker requests

void CreateMenuConfirmStartWorkerRequest()
{
    // Seconds become whole hours and the rest is cut off: 28800 gives 8, and 5400 gives 1.
    const int hours = static_cast<int>(Game().employeeManager->workerRequestDuration) / 3600;
    Ask({ .headline = "WORKER_REQUEST_START",
          .question = { "WORKER_REQUEST_START_DESC", { { "$NUMBER", hours } } },
          .accept = Yes("WORKER_REQUEST_START_CONFIRM", GAME_EVENT_START_WORKER_REQUEST_CONFIRM) });
}

void CreateMenuConfirmCancelWorkerRequest()
{
    const int seconds = SecondsLeftOfWorkerOffer();
    const int price = GetDiamondsToOpen(seconds);
    Ask({ .headline = "WORKER_REQUEST_CANCEL",
          .question = { "WORKER_REQUEST_CANCEL_DESC", { { "$TIME", Countdown(seconds) }, { "$NUMBER", price } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_CANCEL_WORKER_REQUEST_CONFIRM) });
}

void CreateMenuConfirmFinishWorkerRequestEarly()
{
    const int earned = Game().employeeManager->GetWPEarned(ShareOfWorkerRequestDone());
    Ask({ .headline = "END_HELP_REQUEST",
          .question = { "END_HELP_REQUEST_DESC", { { "$WP", earned } } },
          .accept = YesAndLose("END_HELP_REQUEST_CONFIRM", GAME_EVENT_FINISH_WORKER_REQUEST_EARLY_CONFIRM) });
}

void CreateMenuConfirmCollectWorkerReward(WorkerRewardData* reward)
{
    const int price = reward->GetCosts();
    Ask({ .headline = "WORKER_REWARD_COLLECT",
          .question = { "WORKER_REWARD_COLLECT_DESC", { { "$NUMBER", price } } },
          .accept = YesFor(price, Currency::WORKER_POINTS, GAME_EVENT_COLLECT_WORKER_REWARD_CONFIRM, reward) });
}

// ---- Quests

void CreateMenuConfirmRestartQuest(QuestData* quest)
{
    // Names no price. AskToChangeQuest comes here for an active quest with a time limit, before it
    // looks at the wait between changes.
    Ask({ .headline = "CONFIRM_RESET_QUEST",
          .question = "CONFIRM_RESET_QUEST_DESC",
          .accept = Yes("CONFIRM_RESET", GAME_EVENT_CONFIRM_RESTART_QUEST, quest) });
}

namespace
{
std::string HoursBetweenQuestChanges()
{
    // The constant counts minutes: 240 becomes 4.
    return Plain(QuestManager::QUEST_CHANGE_DURATION / 60);
}
}

void CreateMenuConfirmQuestChangeFree(QuestData* quest)
{
    Ask({ .headline = "CONFIRM_CHANGE_QUEST",
          .question = { "CONFIRM_CHANGE_QUEST_FREE", { { "$NUMBER", HoursBetweenQuestChanges() } } },
          .accept = Yes("CONFIRM_CHANGE_QUEST_ACCEPT", GAME_EVENT_CONFIRM_CHANGE_QUEST_FREE, quest) });
}

void CreateMenuConfirmQuestChangePaid(QuestData* quest)
{
    // The wait is read once and gives the price too. AskToChangeQuest comes here only while at
    // least 1 second is left; below that the change is free.
    const int seconds = Game().questManager->GetSecondsToNextChangeQuest(), price = GetDiamondsToSkip(seconds);
    Ask({ .headline = "CONFIRM_CHANGE_QUEST",
          .question = { "CONFIRM_CHANGE_QUEST_PAID",
                        { { "$NUMBER1", HoursBetweenQuestChanges() },
                          { "$NUMBER2", Countdown(seconds) },
                          { "$NUMBER3", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_CONFIRM_CHANGE_QUEST_PAID, quest) });
}

void CreateMenuConfirmSuperTraderChallengePaid(QuestData* quest)
{
    const QuestManager& quests = *Game().questManager;
    const int seconds = quests.GetSecondsToNextSuperTraderChallenge(), price = quests.GetPriceOfSuperTraderChallenge();
    Ask({ .headline = "CONTINUE_SUPER_TRADER_CHALLENGE",
          .question = { "SUPER_TRADER_CHALLENGE_NOT_READY",
                        { { "$NUMBER1", Countdown(seconds) }, { "$NUMBER2", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_CONFIRM_START_SUPER_TRADER_CHALLENGE_PAID, quest) });
}

namespace
{
/// How the texts name the season's reward.
const char* SeasonPartOfKey()
{
    // Each part brings its own underscore at the end, so that an empty one leaves no gap in the
    // key. Spring and summer share one name; without a season the result is empty.
    switch (Game().playerData->currentSeasonType)
    {
    case SeasonType::HALLOWEEN:
        return "PUMPKINS_";
    case SeasonType::WINTER:
        return "ICE_CRYSTALS_";
    case SeasonType::SPRING:
    case SeasonType::SUMMER:
        return "DARK_FLOWERS_";
    default:
        return "";
    }
}

/// The text names everything but the chest: CONFIRM_TREASURE_FULL[_HONOR][_AND][_<season>][_WP]_DESC.
std::string RewardsWithoutChest(const QuestData& quest)
{
    const int honor = quest.GetHonorPointsReward(), workerPoints = quest.GetWorkerPointsReward();
    // The season enters the key only if the quest gives some of its currency and the current
    // season has a name; otherwise the key leaves it out.
    const std::string season = quest.GetSeasonCurrencyReward() > 0 ? SeasonPartOfKey() : "";

    // Honor 5, 3 ice crystals and no worker points give
    // CONFIRM_TREASURE_FULL_HONOR_AND_ICE_CRYSTALS_DESC. AND_ stands only between honor and
    // season; honor with worker points alone gives HONOR_WP_. Two choices for honor, four for the
    // season and two for worker points make 16 keys, and each needs its text.
    std::string key = "CONFIRM_TREASURE_FULL_";
    key += honor > 0 ? "HONOR_" : "";
    key += honor > 0 && !season.empty() ? "AND_" : "";
    key += season;
    key += workerPoints > 0 ? "WP_" : "";
    key += "DESC";

    std::string text = GetText(key);
    const std::string xp = HUDManager::GetNumberText(quest.GetXpReward());
    // Texts with honor number their placeholders, the others have a plain $NUMBER for the XP. The
    // branches must stay apart: replacing $NUMBER in a numbered text would leave a stray 1 behind
    // the XP.
    if (honor > 0)
    {
        text = Replace(std::move(text), "$NUMBER1", xp);
        text = Replace(std::move(text), "$NUMBER2", HUDManager::GetNumberText(honor));
    }
    else
        text = Replace(std::move(text), "$NUMBER", xp);
    // These two run for each key, also with an amount of 0; a text without the placeholder stays
    // as it is.
    text = Replace(std::move(text), "$WPNUMBER", HUDManager::GetNumberText(workerPoints));
    return Replace(std::move(text), "$CURRENCY", HUDManager::GetNumberText(quest.GetSeasonCurrencyReward()));
}
}

void CreateMenuConfirmFinishQuestWithoutLoot(QuestData* quest)
{
    Ask({ .headline = "CONFIRM_TREASURE_FULL",
          .question = RewardsWithoutChest(*quest),
          .accept = YesAndLose("CONFIRM_FINISH", GAME_EVENT_CONFIRM_FINISH_QUEST, quest) });
}

// ---- Offers and honor points

void CreateMenuConfirmBuyOffer(Offer* offer)
{
    // A price of 0 makes the offer a gift, which is still accepted through the same event as a
    // purchase.
    const bool isGift = offer->offerPrice < 1;
    const bool isChest = offer->offerType == OfferType::OFFER_TYPE_CHEST_GOLD ||
                         offer->offerType == OfferType::OFFER_TYPE_CHEST_PLATIN ||
                         offer->offerType == OfferType::OFFER_TYPE_CHEST_MEGA ||
                         offer->offerType == OfferType::OFFER_TYPE_CHEST_ULTRA;
    // Only a chest that costs something gets a blank line before the closing sentence; a chest as
    // a gift and all other offers go on in the same paragraph.
    const std::string separator = isChest && !isGift ? "\n\n" : Sign(" ");
    Ask({ .headline = isGift ? "CONFIRM_ACCEPT_GIFT" : "CONFIRM_ACCEPT_OFFER",
          .question = DescribeOffer(*offer) + separator +
                      GetText(isGift ? "CONFIRM_ACCEPT_GIFT_DESC" : "CONFIRM_ACCEPT_OFFER_DESC"),
          .accept = YesFor(offer->offerPrice, CurrencyOfOffer(*offer), GAME_EVENT_BUY_OFFER_CONFIRM, offer) });
}

void CreateMenuConfirmBuyOfferCantAfford(Offer* offer)
{
    const SeasonType season = Game().playerData->currentSeasonType;
    // For a season offer outside of any season, the sentence about the missing currency is dropped
    // and the button gets Currency::NONE. The key that is picked below then stays unused.
    const bool isOutOfSeason = offer->isSeasonOffer && season == SeasonType::NONE;
    std::string missing = "CONFIRM_NEED_MORE_DIAMONDS";
    if (offer->isSeasonOffer)
        missing = season == SeasonType::HALLOWEEN ? "CONFIRM_NEED_MORE_PUMPKINS"
                  : season == SeasonType::WINTER  ? "CONFIRM_NEED_MORE_ICE_CRYSTALS"
                                                  : "CONFIRM_NEED_MORE_DARK_FLOWERS";
    // The button sends the same event as the question for those who can pay, so the event alone
    // doesn't prove that the balance suffices.
    Ask({ .headline = "CONFIRM_ACCEPT_OFFER",
          .question = DescribeOffer(*offer) + Sign(" ") + (isOutOfSeason ? "" : GetText(missing)),
          .accept = YesFor(offer->offerPrice, isOutOfSeason ? Currency::NONE : CurrencyOfOffer(*offer),
                           GAME_EVENT_BUY_OFFER_CONFIRM, offer) });
}

void CreateMenuConfirmBuyForHonorPoints(HonorPointsShopItem* item)
{
    Ask({ .headline = "BUY_FOR_HONOR_POINTS",
          .question = { "BUY_FOR_HONOR_POINTS_CONFIRM", { { "$NUMBER", item->price } } },
          .accept = YesFor(item->price, Currency::HONOR_POINTS, GAME_EVENT_BUY_HONOR_POINT_SHOP_ITEM_CONFIRM, item) });
}

// ---- Unicorn

void CreateMenuRefillUnicorns()
{
    const GameManager& game = Game();
    // The text with ads and the dialog's `showAds` hang on this one value, so they agree.
    const bool hasAds = game.edition.ENABLE_REWARDED_ADS && !game.edition.USE_VOSSIK_AS_CURRENCY;
    const int charges = game.playerData->sendUnicornMax, price = PriceOfUnicornRefill();
    const bool isLarge = charges > PlayerData::UNICORN_BASE_ENERGY;

    // Four keys are possible, and the order of the endings is fixed: with ads and more charges
    // than the base energy it ends in _DESC_WITH_ADS_MORE_ENERGY.
    std::string key = "CONFIRM_UNICORN_ENERGY_EMPTY_DESC";
    key += hasAds ? "_WITH_ADS" : "";
    key += isLarge ? "_MORE_ENERGY" : "";
    // c_str() hands the joined name over as a key, like the literals elsewhere; a std::string
    // given to Ask in this file is finished text. The boxed price tells the handler which price
    // was shown.
    Ask({ .headline = "CONFIRM_UNICORN_ENERGY_EMPTY",
          .question = { key.c_str(),
                        { { "$NR2", price },
                          { "$NR3", Plain(charges) },
                          { "$NUMBER", HUDManager::CountdownToLongString(game.playerData->sendUnicornCooldown) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_REQUEST_RECHARGE_UNICORN_CONFIRM, Box(price)),
          .showAds = hasAds });
}

// ---- Buildings and items

void CreateMenuConfirmSetBoss(InventoryItemData* boss)
{
    const bool givesHonor = Game().achievementManager->statueLevel > 0;
    Ask({ .headline = "BOSS_CONFIRM",
          .question = { givesHonor ? "BOSS_CONFIRM_HONOR_DESC" : "BOSS_CONFIRM_DESC",
                        { { "$NUMBER", Plain(boss->level) } } },
          .accept = Yes("BOSS_CONFIRM_SET", GAME_EVENT_CONFIRM_SET_BOSS, boss) });
}

void CreateDeleteItemMenu(BuildingData* building)
{
    // The group picks the beginning for both keys: a dungeon asks with DELETE_DUNGEON_ITEMS_HEADER
    // and DELETE_DUNGEON_ITEMS_DESC. A building that is neither dungeon nor monster farm falls to
    // DELETE_ITEMS_.
    const bool isDungeon = building->bGroup == BuildingGroup::DUNGEON;
    const bool isFarm = building->bGroup == BuildingGroup::MONSTER_FARM;
    const std::string key = isDungeon ? "DELETE_DUNGEON_ITEMS_" : isFarm ? "DELETE_MONSTER_" : "DELETE_ITEMS_";
    Ask({ .headline = GetText(key + "HEADER"),
          .question = GetText(key + "DESC"),
          .accept = Yes("DELETE_ITEMS_CONFIRM", GAME_EVENT_DELETE_ITEMS_CONFIRM, building),
          .levelSelect = building });
}

void CreateMenuConfirmConvertRelic(InventoryItemData* relic)
{
    // Below RELIC_LEVELS the text speaks of improving, from there on of converting. Both send the
    // same event, so its handler has to tell the two cases apart by itself.
    const bool rises = relic->level < PlayerData::RELIC_LEVELS;
    Ask({ .headline = "COMBINE_RELICS",
          .question = { rises ? "COMBINE_RELICS_IMRPOVE_DESC" : "COMBINE_RELICS_CONVERT_DESC",
                        { { "$NUMBER", PlayerData::RELIC_TO_HONOR_POINTS_CONVERT_VALUE } } },
          .accept = Yes("COMBINE", GAME_EVENT_TOUCH_IMRPOVE_CONFIRM, relic) });
}

void CreateMenuConfirmGetAdditionalRelicSlot()
{
    // The second number is the limit after the purchase: with 3 now, the text says 4.
    const int price = PriceOfRelicSlot();
    Ask({ .headline = "ADD_NEW_RELIC_SLOT",
          .question = { "ADD_NEW_RELIC_SLOT_DESC",
                        { { "$NUMBER1", price }, { "$NUMBER2", Plain(RelicSelectionLimit() + 1) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_ADD_RELIC_SLOT_CONFIRM) });
}

void CreateMenuConfirmResetSuperVillainTimer()
{
    const int seconds = Game().heroManager->GetSuperVillainCooldownLeft();
    const int price = GetDiamondsToOpen(seconds);
    Ask({ .headline = "SKIP_SUPER_VILLAIN_COOLDOWN",
          .question = { "SKIP_SUPER_VILLAIN_COOLDOWN_DESC",
                        { { "$TIME", Countdown(seconds) }, { "$NUMBER", Plain(price) } } },
          .accept = YesFor(price, Currency::DIAMONDS, GAME_EVENT_RESET_SUPER_VILLAIN_TIMER_CONFIRM) });
}

// ---- Options

void CreateLanguageConfirmMenu(int languageID)
{
    // The ID came boxed with the starting event, was unboxed by its handler and is boxed anew for
    // the confirming one.
    Ask({ .headline =
              GetText("LANGUAGE") + Sign(": ") + LocalizationManager::instance->GetLanguageStringByID(languageID),
          .question = "CHANGE_LANGUAGE_DESC",
          .accept = Yes("CHANGE_LANGUAGE_CONFIRM", GAME_EVENT_CHANGE_LANGUAGE_CONFIRM, Box(languageID)) });
}

void CreateDisablePersonalAdsConfirmMenu()
{
    // The button borrows its text from the language question, so a change to that text shows in
    // both dialogs.
    Ask({ .headline = "PERSONALIZED_ADS_HEADER",
          .question = "PERSONALIZED_ADS_DESC",
          .accept = YesAndLose("CHANGE_LANGUAGE_CONFIRM", GAME_EVENT_DISABLE_PERSONALIZED_ADS_CONFIRM) });
}
