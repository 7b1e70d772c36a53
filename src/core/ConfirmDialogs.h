#pragma once

#include "core/player/Currency.h"

class BuildingData;
class EmployeeData;
class HonorPointsShopItem;
class InventoryItemData;
class Offer;
class QuestData;
class TreasureData;
class WorkerRewardData;

// Every yes-or-no question of the game. Each opens the dialog and does no more: accepting sends an event, and whoever
// handles that event pays and acts. While a question is open, another one is not asked.

/// The price of waiting time: one diamond for each started ten minutes.
int GetDiamondsToOpen(int seconds);
/// The other price of waiting time, for quests, mystery box and super trader: one more at whole multiples. Both are
/// free once the wait is over.
int GetDiamondsToSkip(int seconds);

/// A full set of charges for the unicorn.
int PriceOfUnicornRefill();
/// The player may take this super trader without paying.
bool IsFreePick(const EmployeeData& employee);
/// What an offer of the shop is paid with now.
Currency CurrencyOfOffer(const Offer& offer);

void CreateMenuConfirmStopCheating();
void CreateMenuConfirmReskillEmployee(EmployeeData* employee);
void CreateMenuConfirmBuyEmployeeFromCard(EmployeeData* employee);
void CreateMenuConfirmUseSuperTraderImprovement(EmployeeData* employee);
void CreateMenuConfirmBuyEmployeeSlotForDiamonds(BuildingData* building);
void CreateMenuConfirmBuyForHonorPoints(HonorPointsShopItem* item);
void CreateMenuConfirmBuyRoyalUpgrade(EmployeeData* employee);
void CreateMenuConfirmRestartQuest(QuestData* quest);
void CreateMenuConfirmQuestChangeFree(QuestData* quest);
void CreateMenuConfirmQuestChangePaid(QuestData* quest);
void CreateMenuConfirmMysteryPaid(int secondsToOpen);
void CreateMenuConfirmSuperTraderChallengePaid(int secondsToOpen, QuestData* quest);
void CreateMenuConfirmOpenChest(TreasureData* chest);
void CreateMenuCantOpenChest(TreasureData* chest);
void CreateMenuConfirmFinishQuestWithoutLoot(QuestData* quest);
void CreateMenuConfirmBuyOffer(Offer* offer);
void CreateMenuConfirmBuyOfferCantAfford(Offer* offer);
void CreateMenuRefillUnicorns();
void CreateMenuConfirmSetBoss(InventoryItemData* boss);
void CreateLanguageConfirmMenu(int languageID);
void CreateDisablePersonalAdsConfirmMenu();
void CreateDeleteItemMenu(BuildingData* building);
void CreateMenuConfirmConvertRelic(InventoryItemData* relic);
void CreateMenuConfirmResetSuperVillainTimer();
void CreateMenuConfirmGetAdditionalRelicSlot();
void CreateMenuConfirmStartWorkerRequest();
void CreateMenuConfirmCancelWorkerRequest();
void CreateMenuConfirmCollectWorkerReward(WorkerRewardData* reward);
void CreateMenuConfirmFinishWorkerRequestEarly();
