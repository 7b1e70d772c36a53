/*
 * Leads a real-money purchase from the wish to buy to the goods. RegisterPurchases ties two
 * handlers to each product: its start event runs StartPurchase, which checks what may be bought
 * and asks the store, and its finish event runs FinishPurchase, which grants the goods. The
 * purchasePending flag of the player joins the two: it holds back a second start and lets a finish
 * through only while it is set. After granting, the game is saved, and the orders are closed at
 * the store only when that save succeeded.
 */
#include "shop/Purchases.h"

#include "city/screens/MenuForge.h"
#include "core/GameManager.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/SaveGame.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "engine/Engine.h"
#include "items/TreasureData.h"
#include "quests/achievements/AchievementManager.h"
#include "services/AnalyticsManager.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
using enum ProductKind;

PlayerData& Player()
{
    return *Game().playerData;
}

/// Turns over a darkened screen while the store is asked, and gives up after a while.
class PurchaseSpinner : public Component
{
public:
    void OnAttached() override
    {
        const Engine& engine = Engine::Get();
        const float w = static_cast<float>(engine.ScreenWidth()), h = static_cast<float>(engine.ScreenHeight());
        darkness = &ScreenSheetAt(sceneObject, 1.0f);
        icon = SpriteAt(sceneObject, { w / 2.0f, h / 2.0f }, "GFX/HUD/spinner2").sceneObject;
        sceneObject->Add<BlockingLayer>().Create(0.0f, 0.0f, w, h, InputControlManager::CITY_MAP_INPUT_Z);
        // The step with no time passed sets scale and darkness to 0, so the first picture doesn't
        // show a full-sized icon before it grows.
        OnStep(0.0f);
    }

    void OnStep(float seconds) override
    {
        constexpr float PATIENCE = 20.0f;
        pendingStatus += seconds;
        // Grows by 5 a second and stops at 2, so it is full after 0.4 seconds; the darkness then
        // has an alpha of 2 * 0.25 = 0.5.
        const float size = std::min(pendingStatus * 5.0f, 2.0f);
        icon->SetScale(size * GameManager::GetDefaultScale());
        icon->SetRotation(-180.0f * pendingStatus);
        darkness->color = BLACK.WithAlpha(size * 0.25f);
        // Only the picture and its input block go. The purchase stays pending, so a late answer is
        // still granted.
        if (pendingStatus > PATIENCE)
            sceneObject->Destroy();
    }

private:
    Link<SpriteRenderer> darkness;
    Link<SceneObject> icon;
    float pendingStatus = 0.0f;
};

// ---- What may be bought

/// The botanist's offer stays its season's also in the last days, when no new one would start.
UniqueOfferType OfferOf(const Product& product)
{
    const PlayerData& player = Player();
    // Other kinds have one fixed offer. The botanist's product stands for several, so purchases
    // must be looked up under the one found here, not under product.offer.
    if (product.kind != BOTANIST)
        return product.offer;
    const bool runs = player.uniqueSpecialOfferRunning && IsBotanistOffer(player.uniqueSpecialOfferSelection);
    return runs ? player.uniqueSpecialOfferSelection : player.IsBotanistOfferAvailable(true);
}

bool WasBought(UniqueOfferType offer)
{
    return std::ranges::count(Player().uniqueSpecialOfferPurchaseList, offer) > 0;
}

// False for a product without the goblin, however many places the treasure room has.
bool OwnsItsGoblin(const Product& product)
{
    return product.goods.goblin && Player().treasureRoomUnlocker > 1;
}

bool IsOnSale(const Product& product)
{
    const PlayerData& player = Player();
    switch (product.kind)
    {
    case ONE_TIME:
    case BOTANIST:
        // Needs some special offer to run, and this one not to have been bought yet.
        return player.uniqueSpecialOfferRunning && !WasBought(OfferOf(product));
    // The purchase list isn't asked, so a blitz bought once can be bought again while an offer
    // runs.
    case BLITZ:
        return player.uniqueSpecialOfferRunning;
    case STATUE:
    case SUPER_TRADER:
    case SANTA_OFFER:
        return !WasBought(product.offer);
    // Sold from the card until the employee is collected, by whatever way that happens.
    case SANTA:
        return !Game().employeeManager->FindEmployeeById(product.goods.employee)->employeeCollected;
    case EXTRA_TIME:
        return player.seasonRunning && player.currentSeasonType != SeasonType::NONE;
    default:
        return true;
    }
}

/// An old order may arrive while another offer runs, which then goes on.
void AcceptIfRunning(UniqueOfferType offer)
{
    if (Player().uniqueSpecialOfferRunning && Player().uniqueSpecialOfferSelection == offer)
        Player().SetUniqueOfferAccepted();
}

void StartPurchase(const Product& product)
{
    // One purchase at a time: FinishPurchase relies on a single flag, which a second start would
    // share.
    if (Player().purchasePending || !IsOnSale(product))
        return;
    // The store isn't asked for a goblin that the player already has. A one-time offer that is
    // running counts as accepted all the same.
    if (OwnsItsGoblin(product))
    {
        if (product.kind == ONE_TIME)
            AcceptIfRunning(product.offer);
        return;
    }
    // Has to come before the store is asked, since afterwards the gold is already paid for.
    if (product.goods.gold > 0 && !MakeSureGoldFits(product.goods.gold))
        return;
    Game().SetPurchasePending(true); // first, because the gate may refuse at once
    Game().iapManager->BuyProductID(product.id);
}

// ---- What it brings

void Remember(UniqueOfferType offer)
{
    // Keeps each offer in the list at most once. NONE and TREASURE_GOBLIN aren't entered, so
    // WasBought doesn't learn of them from here.
    if (offer != UniqueOfferType::NONE && offer != UniqueOfferType::TREASURE_GOBLIN && !WasBought(offer))
        Player().uniqueSpecialOfferPurchaseList.push_back(offer);
}

void CountMoney(const Product& product)
{
    Player().moneySpent += product.countedPrice;
    Player().lastPurchaseTime = GameManager::Now();
}

// The caller picks the number for the text: GrantDiamonds passes the amount with the VIP bonus,
// GrantSpecial the plain amount of the goods, which may be 0.
void Thank(const Product& product, int diamonds)
{
    const Product::Thanks& thanks = product.thanks;
    PlaySFX(SFX::KACHING_2);
    Game().ShowPaymentSuccessNotification(Words(thanks.key, { { "$NUMBER", diamonds } }).text, thanks.duration,
                                          thanks.heightShare);
}

/// A season that has ended while the store was asked comes back.
void ProlongSeason(int days)
{
    PlayerData& player = Player();
    // The start of the season stays as it is; the longer duration alone moves its end. A season of
    // 30 days that gets 7 more ends 37 days after its start.
    player.seasonDurationInDays += days;
    player.seasonGracePeriodUsed = false;
    if (player.currentSeasonType != SeasonType::NONE)
        return;
    // Type and year come from the same source, either the season played last or, for a player
    // without one, the edition's current season.
    const bool hasPlayed = player.lastSeasonTypePlayed != SeasonType::NONE;
    player.currentSeasonType = hasPlayed ? player.lastSeasonTypePlayed : Game().edition.CURRENT_SEASON_TYPE;
    player.currentSeasonYear = hasPlayed ? player.lastSeasonYearPlayed : Game().edition.CURRENT_SEASON_YEAR;
    player.seasonRunning = true;
    if (std::ssize(player.seasonOfferList) < Game().edition.SEASON_OFFER_LIST_REDUCED_SIZE)
        player.CreateFullSeasonOfferList();
}

void GiveEmployee(int id, int training)
{
    EmployeeManager& employees = *Game().employeeManager;
    // An unknown id gives nothing, but the count is brought up to date either way.
    if (EmployeeData* employee = employees.FindEmployeeById(id))
        employee->AddCollected(training);
    employees.UpdateNotCollectedCount();
}

void Give(const Product::Goods& goods)
{
    PlayerData& player = Player();
    // The points are added before UpdateVIPLevel, so that this call already finds them. The calls
    // without a condition also run for goods of 0.
    Grow(player.vipPointsSpecial, goods.vipPoints);
    player.UpdateVIPLevel();
    player.AddDarkFlowers(goods.darkFlowers);
    player.AddDarkSeeds(goods.darkSeeds);
    player.AddUnicornSend(goods.charges);
    Grow(player.adToken, goods.adTokens);
    if (goods.diamonds > 0)
        player.AddDiamonds(goods.diamonds, true);
    if (goods.gold > 0)
        player.AddGold(goods.gold, true);
    // Hours become seconds: 2 hours are passed on as 7200.
    if (goods.doubleGoldHours > 0)
        player.AddBonusGoldTime(goods.doubleGoldHours * 3600.0f);
    if (goods.seasonDays > 0)
        ProlongSeason(goods.seasonDays);
    if (goods.employee > 0)
        GiveEmployee(goods.employee, goods.training);
    // The null test ends the loop before its first turn. The count alone wouldn't do, because
    // chests is 1 by default even for products without a chest.
    for (int i = 0; goods.chest && i < goods.chests; ++i)
        OpenNewChest(goods.chest, -1.0f);
}

void EndStatueOffer(const Product& product)
{
    GameManager& game = Game();
    // Counts the statues from 1: STATUE_OFFER_1 gives 1, and the value after it gives 2.
    const int statue = static_cast<int>(product.offer) - static_cast<int>(UniqueOfferType::STATUE_OFFER_1) + 1;
    game.analyticsManager->SendEventPurchaseStatueOffer(product.countedPrice, statue);
    if (game.achievementManager->lastStatueOffer != statue) // the next one has begun before the store answered
        return;
    // The forge is told only while its menu exists; the offer itself is stopped in both cases.
    if (game.menuBuilding)
        game.menuBuilding->Get<MenuForge>()->ToggleStatueOffer(false);
    game.achievementManager->StopStatueOffer();
}

/// The next offers are timed from here.
void EndOffer(const Product& product)
{
    PlayerData& player = Player();
    const ProductKind kind = product.kind;
    // These kinds share one mark of time. The others leave it alone, and a blitz or statue gets
    // its own treatment below as well.
    if (kind == ONE_TIME || kind == BOTANIST || kind == BLITZ || kind == STATUE || kind == SANTA_OFFER)
        player.uniqueSpecialOfferRemoveTimeTick = GameManager::Now();
    if (kind == GOBLIN)
        player.playTimeAtPurchaseTreasureRoomUnlocker = static_cast<float>(player.totalPlayTime);
    else if (kind == BLITZ)
        player.lastBlitzPurchaseTime = GameManager::Now();
    else if (kind == STATUE)
        EndStatueOffer(product);
    else if (kind == SUPER_TRADER)
        player.EndSuperTraderOffer();
    else if (kind == SANTA_OFFER)
        player.EndSantaOffer();
    else if (kind == SANTA)
        SendEvent(GAME_EVENT_BUY_EMPLOYEE_FROM_EMPLOYEE_CARD_FINISH);
}

void GrantDiamonds(const Product& pack)
{
    // The bonus is reckoned from the pack's size. With a pack of 100 and a bonus of 10, the player
    // gets and is thanked for 110, while analytics is told 100.
    const int size = pack.goods.diamonds, withBonus = size + Player().GetVIPDiamondBonus(size);
    Player().AddDiamonds(withBonus, true);
    CountMoney(pack);
    Game().analyticsManager->SendEventPurchaseDiamonds(pack.countedPrice, size);
    Thank(pack, withBonus);
}

void GrantSpecial(const Product& product)
{
    // Read once at the start, because OfferOf depends on the running offer, which the next steps
    // deal with.
    const UniqueOfferType offer = OfferOf(product);
    const bool isPointless = OwnsItsGoblin(product);
    // A goblin that is already owned ends the matter here, except for a blitz, which is still
    // accepted and remembered before it stops below.
    if (isPointless && product.kind != BLITZ)
        return;
    AcceptIfRunning(offer);
    const bool hasGoods = Player().IsPastTutorial(); // before, only diamond packs and the goblin arrive
    if (hasGoods || product.kind == BLITZ || product.goods.goblin)
        Remember(offer);
    if (isPointless)
        return;
    if (product.goods.goblin)
        Player().AddSecondTreasureSlot();
    // Before the end of the tutorial a goblin has its slot by now, and the rest of this method is
    // passed over.
    if (!hasGoods)
        return;

    CountMoney(product);
    Give(product.goods);
    Game().analyticsManager->SendEventPurchaseItem(product.id, product.countedPrice);
    EndOffer(product);
    Thank(product, product.goods.diamonds);
}

void FinishPurchase(const Product& product)
{
    PlayerData& player = Player();
    // A finish event without a pending purchase is ignored, so a repeated one doesn't grant the
    // goods twice.
    if (!player.purchasePending)
        return;
    Game().SetPurchasePending(false);
    product.kind == DIAMONDS ? GrantDiamonds(product) : GrantSpecial(product);

    Store& store = *Game().iapManager->store;
    // Goes into the same save as the goods, and max keeps the number from falling.
    player.lastOrderGranted = std::max(player.lastOrderGranted, store.DeliveredOrder());
    // The order matters: save first, then close. If the save fails, the orders stay open at the
    // store, so a paid order isn't written off while its goods are missing from the save.
    if (SaveGame().Save(SaveGame::AUTOSAVE, true))
        store.CloseOrders(player.lastOrderGranted);
}
}

void RegisterPurchases(GameManager& game)
{
    // The handlers keep a reference to the product, so the table behind Products() must outlive
    // them.
    const auto on = [&](EventType type, const Product& product, void (*react)(const Product&)) {
        game.On(type, [&product, react](const GameEvent& event) {
            // Products that share an event are told apart by number: a pack numbered 500 reacts to
            // an event carrying 500 and not to one carrying 1200. With number 0 the event's object
            // isn't unboxed at all.
            if (product.Number() == 0 || product.Number() == Unbox<int>(event.eventObject))
                react(product);
        });
    };
    for (const Product& product : Products())
    {
        on(product.startEvent, product, StartPurchase);
        on(product.FinishEvent(), product, FinishPurchase);
    }
}

void GameManager::SetPurchasePending(bool pending)
{
    if (!pending)
        RemoveVisualPending();
    else if (!playerData->purchasePending && !pendingSpinner)
        pendingSpinner = EmptyAt(nullptr, { 0.0f, 0.0f, 0.0f })->Add<PurchaseSpinner>().sceneObject;
    // Set last, because the branch above needs the old value to tell whether a purchase is just
    // beginning.
    playerData->purchasePending = pending;
}

void GameManager::RemoveVisualPending()
{
    if (pendingSpinner)
        pendingSpinner->Destroy();
}

void GameManager::ShowPaymentSuccessNotification(const std::string& text, float duration, float heightShare)
{
    const Engine& engine = Engine::Get();
    const Words headline = "THANK_YOU_FOR_YOUR_PURCHASE";
    // A text equal to the headline is left out, so the toast doesn't say the same thing twice. A
    // heightShare of 0.5 puts it at half the screen's height.
    if (InfoTouchText* toast = InfoTouchText::Open(headline, text == headline.text ? std::string() : text,
                                                   static_cast<float>(engine.ScreenWidth() / 2),
                                                   engine.ScreenHeight() * heightShare, InfoTouchText::FRONT_Z, 0.7f))
        toast->SetAutoTimeout(duration * 2.25f);
}
