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
void CreateMenuConfirmSuperTraderChallengePaid(QuestData* quest);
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
