/*
 * Opens the game's confirmation dialogs and checks that they fit the screen, pause the game and go
 * away again, and that hasty or repeated answers cost no more than one purchase. The first test
 * shows the dialogs one after another in every screen size. The second answers a dialog by touch
 * and looks at the timing, while the third skips the dialogs and sends the purchase events twice.
 * The last one pins down how waiting time turns into diamonds.
 */
#include "core/ConfirmDialogs.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "core/player/Prices.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Text.h"
#include "heroes/Inviting.h"
#include "items/InventoryItemData.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "support/ScreenCheck.h"

#include <gtest/gtest.h>

namespace
{
// Throws out all other treasures, so this chest is the only one. The caller gets the same object
// as the player and sees what a purchase does to it.
Ref<TreasureData> PutChestIntoRoom()
{
    const Ref<TreasureData> chest = Make<TreasureData>();
    chest->CreateSilverChest(1, -1.0f);
    Game().playerData->treasures.assign(1, chest);
    return chest;
}
}

TEST(ConfirmDialogs, EveryQuestionIsWhole)
{
    // Everything is made inside the lambda, so each size starts with its own quest, offer and
    // items. The employee and the building come from the loaded game, whose lists must not be
    // empty.
    InEverySize([](ScreenCheck& check) {
        const Ref<TreasureData> chest = PutChestIntoRoom();
        const Ref<QuestData> quest = Make<QuestData>();
        const Ref<Offer> offer = Make<Offer>();
        const Ref<InventoryItemData> item = Make<InventoryItemData>();
        const Ref<HonorPointsShopItem> shopItem = Make<HonorPointsShopItem>();
        const Ref<WorkerRewardData> reward = Make<WorkerRewardData>();
        EmployeeData* employee = Game().employeeManager->employeeList.front();
        BuildingData* building = Game().buildingManager->buildingList.front();
        Game().employeeManager->workerRequestDuration = 28800.0f;
        Game().playerData->stImprovementsAvailable = 1;
        Game().questManager->superTraderChallengeTimeTick = GameManager::Now();

        // The name becomes part of the picture's name, such as question-hire, so it must differ
        // from row to row. Dialogs without arguments stand there directly, the others are wrapped
        // to get their data.
        const std::pair<const char*, std::function<void()>> questions[] = {
            { "cheating", CreateMenuConfirmStopCheating },
            { "reskill", [&] { CreateMenuConfirmReskillEmployee(employee); } },
            { "hire", [&] { CreateMenuConfirmBuyEmployeeFromCard(employee); } },
            { "improvement", [&] { CreateMenuConfirmUseSuperTraderImprovement(employee); } },
            { "castle-slot", [&] { CreateMenuConfirmBuyEmployeeSlotForDiamonds(building); } },
            { "honor-item", [&] { CreateMenuConfirmBuyForHonorPoints(shopItem); } },
            { "quest-restart", [&] { CreateMenuConfirmRestartQuest(quest); } },
            { "quest-free", [&] { CreateMenuConfirmQuestChangeFree(quest); } },
            { "quest-paid", [&] { CreateMenuConfirmQuestChangePaid(quest); } },
            { "mystery-box", [&] { CreateMenuConfirmMysteryPaid(601); } },
            { "super-trader", [&] { CreateMenuConfirmSuperTraderChallengePaid(quest); } },
            { "chest", [&] { CreateMenuConfirmOpenChest(chest); } },
            { "chest-busy", [&] { CreateMenuCantOpenChest(chest); } },
            { "treasure-full", [&] { CreateMenuConfirmFinishQuestWithoutLoot(quest); } },
            { "offer", [&] { CreateMenuConfirmBuyOffer(offer); } },
            { "offer-poor", [&] { CreateMenuConfirmBuyOfferCantAfford(offer); } },
            { "unicorn", CreateMenuRefillUnicorns },
            { "boss", [&] { CreateMenuConfirmSetBoss(item); } },
            { "language", [&] { CreateLanguageConfirmMenu(LocalizationManager::GERMAN); } },
            { "personal-ads", CreateDisablePersonalAdsConfirmMenu },
            { "delete", [&] { CreateDeleteItemMenu(building); } },
            { "relic", [&] { CreateMenuConfirmConvertRelic(item); } },
            { "super-villain", CreateMenuConfirmResetSuperVillainTimer },
            { "relic-slot", CreateMenuConfirmGetAdditionalRelicSlot },
            { "worker-start", CreateMenuConfirmStartWorkerRequest },
            { "worker-cancel", CreateMenuConfirmCancelWorkerRequest },
            { "worker-reward", [&] { CreateMenuConfirmCollectWorkerReward(reward); } },
            { "worker-end", CreateMenuConfirmFinishWorkerRequestEarly },
        };
        for (const auto& [name, ask] : questions)
        {
            ask();
            check.Look(std::string("question-") + name, Game().menuConfirm);
            EXPECT_TRUE(Game().IsPaused());
            // Back must close the dialog and end the pause. A dialog that stayed open would also
            // spoil the picture of the next question.
            check.game.PressBack();
            check.game.Seconds(0.3f);
            EXPECT_FALSE(Game().showMenuConfirm || Game().IsPaused()) << name;
        }
    });
}

TEST(ConfirmDialogs, QuickTapsPayOnce)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    player.diamonds = 1000;
    player.unicornAvailable = true;
    game.Steps(1);
    // Read before the purchase, so that the checks below compare with the price that was shown.
    const int price = PriceOfUnicornRefill();
    // Works only while the dialog is open, as the text is looked up on the screen.
    const auto placeOf = [&](const std::string& answer) {
        const Vector3 place = game.FindText(answer)->sceneObject->WorldPosition();
        return Vector2{ place.x, place.y };
    };

    // The second tap of a double click comes too early for an answer, however long it lasts.
    const std::string yes = std::to_string(price), video = GetText("REWARDED_ADS_BUTTON_TEXT"), no = GetText("ABORT");
    for (const std::string& answer : { yes, video, no })
    {
        CreateMenuRefillUnicorns();
        // The press begins a quarter second after the dialog opens and ends at three quarters. It
        // must count by its beginning, or a long press would slip through as an answer.
        game.Seconds(0.25f);
        game.Hold(placeOf(answer), 0.5f);
        game.Seconds(0.3f);
        // The video button is used as the sign that the dialog is still open, whichever answer was
        // pressed.
        EXPECT_TRUE(game.Shows(video)) << answer;
        game.TapText(no);
        game.Seconds(0.3f);
    }
    EXPECT_EQ(player.diamonds, 1000);

    CreateMenuRefillUnicorns();
    // Twice the wait of the loop above, after which an answer is accepted.
    game.Seconds(0.5f);
    ASSERT_TRUE(Game().showMenuConfirm);
    // Kept for all four taps, because the text may be gone after the first one.
    const Vector2 place = placeOf(yes);
    for (int tap = 0; tap < 4; ++tap)
        game.Hold(place, 1.0f / 60.0f);
    game.Seconds(0.5f);
    // One payment for four taps: at a price of 50 this would be 950, not 800.
    EXPECT_EQ(player.diamonds, 1000 - price);
    EXPECT_FALSE(player.unicornAvailable);
    EXPECT_FALSE(Game().showMenuConfirm);
}

TEST(ConfirmDialogs, NothingIsSoldTwice)
{
    LoadedGame game;
    PlayerData& player = *Game().playerData;
    player.diamonds = 1000;

    const Ref<TreasureData> chest = PutChestIntoRoom();
    // Taken while the chest is still closed, as an opened one has no time left to pay for. A price
    // of 0 would let a double sale go unnoticed, hence the ASSERT.
    const int chestPrice = GetDiamondsToOpen(chest->GetSecondsToOpen());
    ASSERT_GT(chestPrice, 0);
    const Ref<Offer> offer = Make<Offer>();
    offer->offerType = OfferType::OFFER_TYPE_UNICORN_FOOD;
    offer->offerSize = 3;
    offer->offerPrice = 40;
    offer->offerSlot = 2;
    const int food = player.unicornFood;
    // The second round sends the same chest and the same offer again, and neither may be charged
    // or handed out a second time. With a chest price of 10 the player must end with 950 diamonds,
    // not 900.
    for (int again = 0; again < 2; ++again)
    {
        SendEvent(GAME_EVENT_OPEN_CHEST_WITH_DIAMONDS, chest);
        SendEvent(GAME_EVENT_BUY_OFFER_CONFIRM, offer);
        game.Steps(2);
    }
    EXPECT_EQ(player.diamonds, 1000 - chestPrice - 40);
    EXPECT_EQ(player.unicornFood, food + 3);
    EXPECT_EQ(player.offersBought, 1);
    EXPECT_TRUE(chest->isOpening && chest->notified);
    EXPECT_LE(chest->GetSecondsToOpen(), 0) << "ready, even if the game ends now";
}

TEST(ConfirmDialogs, WaitingTimeHasTwoPrices)
{
    LoadedGame game;
    // Both give 0 when no time is left and otherwise count blocks of 600 seconds, but they part at
    // the full block. Opening rounds up, so 600 costs 1 and 601 costs 2. Skipping is already at 2
    // for exactly 600.
    for (const auto& [seconds, toOpen, toSkip] :
         { std::tuple{ -1, 0, 0 }, { 0, 0, 0 }, { 1, 1, 1 }, { 599, 1, 1 }, { 600, 1, 2 }, { 601, 2, 2 } })
    {
        EXPECT_EQ(GetDiamondsToOpen(seconds), toOpen) << seconds;
        EXPECT_EQ(GetDiamondsToSkip(seconds), toSkip) << seconds;
    }
}
