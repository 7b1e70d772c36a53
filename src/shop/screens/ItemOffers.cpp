/*
 * Draws the tile of one shop offer and moves it between three faces: thanks once it is bought, a
 * mystery while it waits for a video or a token, and otherwise the goods with their price. Create
 * picks the mode and BuildFace fills the face, which is built a second time when a mystery turns
 * over. The buttons only raise events that carry the offer; the box answers through StartToggleAd
 * and ToggleAdWaitState. Those two set state, and OnStep then does the moving, frame by frame.
 */
#include "shop/screens/ItemOffers.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/Offer.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <cmath>

namespace
{
using enum OfferType;

// In units of scale per second: growing from 0 to 1 takes 0.2 seconds, and turning a mystery over
// takes 0.2 to close and 0.2 to open again.
constexpr float SCALE_SPEED = 5.0f;
constexpr float MIDDLE = ShopTile::WIDTH / 2.0f, PICTURE_FOOT = 168.0f;
constexpr Color HIGHLIGHT{ 1.0f, 1.0f, 0.75f, 1.0f };
// A marker, not a path. AddGoods compares the pointer and not the letters, so a row must use this
// constant; the same word written out as a literal need not compare equal.
constexpr const char* PORTRAIT = "portrait";

// What the goods of one offer type look like. LookOf copies a row and may then change it for price
// or season.
struct Look
{
    OfferType type;
    const char* headline = nullptr;
    const char* picture = nullptr; // below "GFX/"
    // The drop lowers the picture from PICTURE_FOOT; the portraits' 168 brings them down to the
    // tile's lower edge.
    float scale = 1.0f, drop = 0.0f;
    const char* unit = nullptr; // behind the amount; null: no amount
    int chest = 0;              // number of its picture
};

// clang-format off
constexpr Look LOOKS[] = {
    { OFFER_TYPE_GOLD,                 "GOLD_SHOP",            "HUD/gold",                    1.0f,   0.0f, "" },
    { OFFER_TYPE_DIAMONDS,             "DIAMONDS_SHOP",        "HUD/diamond",                 1.0f,   0.0f, "" },
    { OFFER_TYPE_UNICORN_POWER,        "ENERGY",               "HUD/unicorn",                 1.0f,   0.0f, "x" },
    { OFFER_TYPE_DOUBLE_GOLD,          "GOLD_2X_SHOP",         "HUD/gold_2x",                 1.0f,   0.0f, ":00" },
    { OFFER_TYPE_DARK_SEEDS,           "DARK_SEEDS",           "HUD/currency_dark_seeds",     1.0f,   0.0f, "" },
    { OFFER_TYPE_UNICORN_FOOD,         "FOOD",                 "Items/icon_shop_candy_2_112", 1.2f,  20.0f, "x" },
    { OFFER_TYPE_CARD_STACK_NORMAL,    "FREE_OFFER_NORMAL",    PORTRAIT,                      1.0f, 168.0f, "x" },
    { OFFER_TYPE_CARD_STACK_RARE,      "FREE_OFFER_EXPERT",    PORTRAIT,                      1.0f, 168.0f, "x" },
    { OFFER_TYPE_CARD_STACK_LEGENDARY, "FREE_OFFER_LEGENDARY", PORTRAIT,                      1.0f, 168.0f, "x" },
    { OFFER_TYPE_NEW_EMPLOYEE,         nullptr,                PORTRAIT,                      1.0f, 168.0f },
    { OFFER_TYPE_CHEST_PLATIN,         "CHEST_PLATIN",         nullptr,                       0.6f, -10.0f, nullptr,  5 },
    { OFFER_TYPE_CHEST_MEGA,           "CHEST_DEVIL",          nullptr,                       0.6f,  -5.0f, nullptr,  6 },
    { OFFER_TYPE_CHEST_ULTRA,          "CHEST_UNICORN",        nullptr,                       0.6f,  -5.0f, nullptr,  7 },
    { OFFER_TYPE_CHEST_SEASON,         "CHEST_HALLOWEEN",      nullptr,                       0.6f,  -5.0f, nullptr,  9 },
    { OFFER_TYPE_CHEST_BOTANIST,       "CHEST_BOTANIST",       nullptr,                       0.6f,  -5.0f, nullptr, 11 },
    { OFFER_TYPE_BUILDING_ICE_DUNGEON, "ICE_DUNGEON",          "Buildings/common/objects_buildings_dungeon_1_upgrade", 0.7f, 152.0f },
};

struct Badge
{
    // Must match the offer's discount exactly: 20 finds a badge, 12 finds none.
    int discount;
    const char* picture;
    float scale;
};
constexpr Badge BADGES[] = {
    { 10, "GFX/HUD/offer_10",  0.45f },
    { 15, "GFX/HUD/offer_15",  0.5f },
    { 20, "GFX/HUD/offer2_20", 0.55f },
    { 25, "GFX/HUD/offer2_25", 0.6f },
};
// clang-format on

Look LookOf(const Offer& offer)
{
    // Both limits are inclusive: gold for 49 keeps the picture of its row, 50 to 299 shows the
    // heap, and 300 or more the hoard.
    constexpr int PRICE_OF_HEAP = 50, PRICE_OF_HOARD = 300;
    const OfferType type = offer.offerType;
    const auto found = std::ranges::find(LOOKS, type, &Look::type);
    // A type without a row gets an empty look, so its tile has no headline, picture or amount but
    // still a price button.
    Look look = found == std::end(LOOKS) ? Look{ type } : *found;
    if (type == OFFER_TYPE_GOLD && offer.offerPrice >= PRICE_OF_HEAP)
        look.picture = offer.offerPrice >= PRICE_OF_HOARD ? "HUD/gold_hoard" : "HUD/gold_heap";
    // The chest changes its name and picture together, so both must be replaced here.
    if (type == OFFER_TYPE_CHEST_SEASON && Game().playerData->IsWinterSeason())
    {
        look.headline = "CHEST_WINTER";
        look.chest = 10;
    }
    // This goes by the edition's season, whereas the chest above goes by the player's.
    if (type == OFFER_TYPE_BUILDING_ICE_DUNGEON && Game().edition.CURRENT_SEASON_TYPE == SeasonType::WINTER)
        look.picture = "Buildings/winter/objects_buildings_dungeon_1_upgrade_snow";
    return look;
}

bool IsFree(const Offer& offer)
{
    // Zero and negative prices both count as free.
    return offer.offerPrice < 1;
}

std::string BackgroundOf(const Offer& offer, bool isMystery)
{
    // The order decides: a mystery hides what kind of offer it is, and a special or free offer
    // keeps its own background even when it also belongs to the season.
    const PlayerData& player = *Game().playerData;
    if (isMystery)
        return "background_offer_special";
    // Pool 0 has a background of its own; the others are numbered from 4 on, so pool 1 gives
    // background_offer_mystery4 and pool 2 background_offer_mystery5.
    if (offer.isSpecialOffer || IsFree(offer))
        return offer.adOfferPool == 0 ? "background_offer_special4"
                                      : "background_offer_mystery" + std::to_string(offer.adOfferPool + 3);
    if (offer.isSeasonOffer && player.IsHalloweenSeason())
        return "background_offer_halloween";
    return offer.isSeasonOffer && player.IsWinterSeason() ? "background_offer_winter" : "background_offer_special";
}

SceneObject* PictureAt(SceneObject* face, const std::string& path, const Look& look)
{
    SpriteRenderer& picture = SpriteAt(face, {}, "GFX/" + path, look.scale);
    // The position is that of the picture's centre, hence half the height on top of the foot. At
    // scale 1 and without a drop, a picture 100 high is centred at 218 and its lower edge stands
    // at 168.
    const float y = PICTURE_FOOT - look.drop + picture.NativeHeight() * look.scale * look.scale / 2.0f;
    picture.sceneObject->SetPosition(MIDDLE, y, -0.1f);
    return picture.sceneObject;
}

/// The better the pool of a free offer, the brighter the light behind its button.
void AddShine(SceneObject* bar, int pool)
{
    for (const float share : { 0.05f, 0.35f, 0.65f, 0.95f })
    {
        // Greater z lies further back: 0.05 puts the lights behind the bar, while texts use
        // negative values to lie in front.
        SceneObject* place = EmptyAt(bar, { share * ShopTile::BUTTON_WIDTH, ShopTile::BUTTON_HEIGHT / 2.0f, 0.05f });
        place->SetScale(0.5f);
        // Pool 1 gives 1.65 and 0.3, pool 3 gives 1.85 and 0.7. Pool 0, which paid special offers
        // can have too, gets the same values as pool 2.
        EmptyAt(place, { 0.0f, 0.0f, 0.0f })
            ->Add<ShinyFX>()
            .Create(pool > 0 ? 1.55f + 0.1f * pool : 1.75f, pool > 0 ? 0.1f + 0.2f * pool : 0.5f);
    }
}

void GreyOutWhenUnaffordable(DefaultButton& button, std::initializer_list<Component*> parts)
{
    // A part may be null and is then skipped, so a caller can pass a label's icon without checking
    // whether there is one.
    for (const Component* part : parts)
        if (part)
            button.AddSwitchableComponent(part->sceneObject);
}
}

// Must run before the first OnStep, which scales the holder made here. A bought offer never starts
// as a mystery, even if it has a video.
void ItemOffers::Create(Offer& shown, float startScale)
{
    offer = &shown;
    adMode = shown.hasAd && !shown.purchased;
    itemScale = startScale;
    holder = EmptyAt(sceneObject, { MIDDLE, HEIGHT / 2.0f, 0.0f });
    holder->SetScale(itemScale);
    BuildFace();
}

// The old face goes with all that hangs on it, including the mystery's button, text, icon and
// spinner. Their links are therefore used only while adMode is true, and adMode must be cleared
// before the goods are to be shown.
void ItemOffers::BuildFace()
{
    if (face)
        face->Destroy();
    // The holder's origin is the tile's middle, so that scaling keeps it centred. Moving the face
    // back by half the size lets everything on it count from the lower left corner.
    face = EmptyAt(holder, { -MIDDLE, -HEIGHT / 2.0f, 0.0f });
    BackgroundAt(face, BackgroundOf(*offer, adMode));
    if (offer->purchased)
        AddThanks();
    else if (adMode)
        AddMystery();
    else
        AddGoods();
}

void ItemOffers::AddThanks()
{
    // The number of purchases rotates through three texts: after 7 offers, 7 % 3 + 1 picks
    // THANKS_2.
    const std::string key =
        IsFree(*offer) ? "RETURN_FOR_FREE_GIFTS" : "THANKS_" + std::to_string(Game().playerData->offersBought % 3 + 1);
    BoxAt(face, { MARGIN, MARGIN }, "HUD/offer_box_text2", WIDTH - 2.0f * MARGIN, HEIGHT - 2.0f * MARGIN);
    TextAt(face, { MIDDLE, HEIGHT / 2.0f, -0.2f }, GetText(key), 24.0f,
           { .face = BLACK, .outlined = false, .wrap = WIDTH - 4.0f * MARGIN });
}

void ItemOffers::AddMystery()
{
    const Place place{ MIDDLE, HEIGHT / 2.0f + 40.0f };
    mysteryIcon = &ToggleAt(face, place, { "GFX/HUD/icon_offer_mystery", "GFX/HUD/icon_offer_mystery_2" });
    mysteryIcon->sceneObject->SetScale(1.25f);
    spinner = SpriteAt(face, { place.x, place.y, -0.2f }, "GFX/HUD/spinner2").sceneObject;

    adButton = &PurchaseButtonAt(face, {});
    const Label label = Dress(*adButton, { GREEN_BAR, GREY_BAR }, "WATCH_AD");
    GreyOutWhenUnaffordable(*adButton, { label.bar, label.text });
    adText = label.text;
    // Both calls come last because they use the button, spinner, icon and text made above. The
    // first enables the button and hides the spinner, the second sets the text and the click
    // event.
    ToggleAdWaitState(false);
    ShowWayToUncover();
}

void ItemOffers::AddGoods()
{
    const Look look = LookOf(*offer);
    const bool showsEmployee = look.picture == PORTRAIT;
    // The offer's detail is read as an employee's id only for types shown by a portrait. If nobody
    // has that id, the tile has no portrait and AddPrice disables its button.
    const EmployeeData* employee =
        showsEmployee ? Game().employeeManager->FindEmployeeById(offer->offerDetail) : nullptr;

    headerString = look.headline ? GetText(look.headline) : employee ? employee->GetName() : "";
    // Free offers from the better pools are not highlighted here; their background and shine set
    // them apart.
    const bool isHighlighted = offer->isSpecialOffer || (IsFree(*offer) && offer->adOfferPool == 0);
    TextAt(face, { MIDDLE, HEIGHT - 44.0f, -0.25f }, headerString, isHighlighted ? 32.0f : 30.0f,
           { .face = isHighlighted ? HIGHLIGHT : WHITE, .room = WIDTH - 3.5f * MARGIN });

    if (look.chest > 0)
    {
        const std::string number = std::to_string(look.chest);
        // The open lid hangs on the chest's lower part, so it shares its place and scale, and lies
        // behind it.
        SpriteAt(PictureAt(face, "Chests/chest_bottom_" + number, look), { 0.0f, 0.0f, 0.05f },
                 "GFX/Chests/chest_top_open_" + number);
        TextAt(face, { MIDDLE, 120.0f, -0.25f }, "CHEST_OPEN_INSTANT", 28.0f, { .room = BUTTON_WIDTH });
    }
    else if (employee || (look.picture && !showsEmployee))
        PictureAt(face, employee ? employee->imageFileNameSmall : look.picture, look);
    // Double gold of size 2 reads "2:00". Beside a portrait the amount moves to the right, where
    // it does not cover the face. New employees, chests and the dungeon have no unit and show no
    // amount.
    if (look.unit)
        TextAt(face, showsEmployee ? Place{ WIDTH - 60.0f, 124.0f, -0.25f } : Place{ MIDDLE, 144.0f, -0.25f },
               HUDManager::GetNumberText(offer->offerSize) + look.unit, 36.0f, { .room = BUTTON_WIDTH });
    AddBadge();
    AddPrice(employee || !showsEmployee);
}

void ItemOffers::AddBadge()
{
    // Needs both the special flag and a discount from the table. Otherwise the badge link stays
    // empty, which OnStep checks before it lets the badge pulse.
    const auto found = std::ranges::find(BADGES, offer->specialOfferDiscount, &Badge::discount);
    if (!offer->isSpecialOffer || found == std::end(BADGES))
        return;
    badgeScale = found->scale;
    badge = SpriteAt(face, { 48.0f, HEIGHT - 128.0f, -0.6f }, found->picture, badgeScale).sceneObject;
}

/// Missing diamonds are explained by the question that follows, so only the season's prices turn grey.
void ItemOffers::AddPrice(bool isForSale)
{
    const Currency currency = CurrencyOfOffer(*offer);
    const Sheets bars = { GREEN_BAR, "HUD/default_green_gray_bar7" };
    PurchaseDefaultButton& buy = PurchaseButtonAt(face, {});
    const Label label =
        IsFree(*offer) ? Dress(buy, bars, offer->offerType == OFFER_TYPE_CHEST_PLATIN ? "FREE_PROMOTION_GIFT" : "FREE")
                       : Dress(buy, bars, HUDManager::GetNumberText(offer->offerPrice), CurrencyIcon(currency),
                               offer->isSeasonOffer ? 0.5f : 0.35f);
    // Parts that are not registered here keep their colour when the button is disabled.
    if (offer->isSeasonOffer || !isForSale)
        GreyOutWhenUnaffordable(buy, { label.bar, label.text, label.icon });
    // Goods whose employee was not found get a currency that keeps the button disabled whatever
    // the player owns.
    buy.SetCosts(offer->offerPrice, isForSale ? currency : Currency::CONDITIONAL_ALWAYS_DISABLED);
    // A free offer has nothing to pay and goes straight to the confirming event; a priced one
    // begins with the start event.
    buy.SetClickEvent(IsFree(*offer) ? GAME_EVENT_BUY_OFFER_CONFIRM : GAME_EVENT_BUY_OFFER_START, offer);
    if (IsFree(*offer) || offer->isSpecialOffer)
        AddShine(label.bar->sceneObject, offer->adOfferPool);
}

void ItemOffers::StartToggleAd()
{
    if (!adMode)
        return;
    // Only starts the turn. OnStep narrows the tile and swaps the face at zero width; the button
    // is hidden at once so that it cannot be pressed meanwhile.
    fadeOut = true;
    adButton->Hide();
}

void ItemOffers::ToggleAdWaitState(bool waiting)
{
    if (!adMode)
        return;
    // The button costs nothing either way; the two conditional currencies serve purely as a switch
    // to enable or disable it.
    adButton->SetCosts(0, waiting ? Currency::CONDITIONAL_ALWAYS_DISABLED : Currency::CONDITIONAL_ALWAYS_ENABLED);
    spinner->SetActive(waiting);
    // Starting from zero lets UpdateMystery grow the spinner each time a wait begins.
    spinner->SetScale(0.0f);
}

void ItemOffers::UpdateMystery(float seconds)
{
    spinner->SetScale(MoveTowards(spinner->Scale().x, 1.25f, SCALE_SPEED * seconds));
    // One full turn takes two seconds: at an age of 0.5 the angle is -90, and at 2 it is back at 0
    // without a jump.
    spinner->SetRotation(static_cast<float>(-180.0 * std::fmod(age, 2.0)));
    // Tokens can be bought or spent while the tile is on screen, so the way is checked each frame
    // but rewritten only when it changes.
    if (visualSkipAd != (Game().playerData->adToken > 0))
        ShowWayToUncover();
}

/// By a token while there is one, otherwise by a video.
void ItemOffers::ShowWayToUncover()
{
    // Remembers what is shown, for UpdateMystery to compare. Text, icon and click event must
    // change together, or the button would do something other than it says.
    visualSkipAd = Game().playerData->adToken > 0;
    mysteryIcon->SetVariation(visualSkipAd);
    adText->SetText(GetText(visualSkipAd ? "USE_SKIP_TOKEN" : "WATCH_AD"));
    adButton->SetClickEvent(visualSkipAd ? GAME_EVENT_SKIP_REWARDED_SHOP_AD : GAME_EVENT_START_REQUEST_REWARDED_SHOP_AD,
                            offer);
}

void ItemOffers::OnStep(float seconds)
{
    constexpr int PULSING_DISCOUNT = 20;
    age += seconds;
    itemScale = MoveTowards(itemScale, scaleDown ? 0.0f : 1.0f, SCALE_SPEED * seconds);
    flip = MoveTowards(flip, fadeOut ? 0.0f : 1.0f, SCALE_SPEED * seconds);
    // The flip narrows the width alone, which looks like a card turning; itemScale acts on both
    // sides.
    holder->SetScale(itemScale * flip, itemScale);
    // The exact comparison relies on MoveTowards ending on its target instead of stopping just
    // short of it.
    if (fadeOut && flip == 0.0f)
    {
        // With both flags cleared, BuildFace chooses the goods and the flip runs back to 1 in the
        // next frames. The swap itself is unseen, as the tile has no width at that moment.
        fadeOut = adMode = false;
        BuildFace();
    }
    if (adMode)
        UpdateMystery(seconds);
    // The sine is shifted so that the badge never gets smaller than its normal size: a discount of
    // 20 swings between 0.55 and 0.65.
    if (badge && offer->specialOfferDiscount >= PULSING_DISCOUNT)
        badge->SetScale(badgeScale + 0.05f + 0.05f * static_cast<float>(std::sin(age)));
}
