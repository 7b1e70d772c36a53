/*
 * Shows a single unique offer as a box: a buy button, the goods with a picture, and a header on
 * top. The offer type leads to a product and the product to a row of LOOKS, which supplies style,
 * headline and picture. On a statue the offer can change while the box exists; UpdateComponents
 * then stores the new type and rebuilds the rows from it.
 */
#include "shop/screens/MenuComponentSpecialOffer.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"
#include "shop/Products.h"
#include "shop/screens/ComponentOffersHeader.h"
#include "shop/screens/ProductButton.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>

namespace
{
using enum UniqueOfferType;

// The statue offers must have consecutive values in the enum, because UpdateComponents counts on
// from the first.
constexpr int STATUE_OFFERS = 4;
constexpr float FONT_SIZE = 33.0f;

/// An offer's look; the first botanist and the first super trader stand for all of them.
struct Look
{
    UniqueOfferType offer;
    OfferStyle style;
    // The picture's name is completed with "ChestGoblin/" by AddComponents.
    const char *headline, *picture;
};

// clang-format off
constexpr Look LOOKS[] = {
    { TREASURE_GOBLIN,                    OfferStyle::NO_COUNTDOWN, "SPECIAL_OFFER_TREASURE_GOBLIN",  "double_treasure_goblin" },
    { ONE_TIME_OFFER_WITH_GOBLIN,         OfferStyle::SPECIAL,      "SPECIAL_OFFER_VALUE_X4",         "offer_1_with_goblins_a" },
    { ONE_TIME_OFFER_WITHOUT_GOBLIN,      OfferStyle::SPECIAL,      "SPECIAL_OFFER_VALUE_X4",         "offer_2_without_goblins_a" },
    { ONE_TIME_OFFER_LEVEL_12_NON_PAYING, OfferStyle::SPECIAL,      "SPECIAL_OFFER_VALUE_X6",         "offer_3" },
    { ONE_TIME_OFFER_LEVEL_12_MIX,        OfferStyle::SPECIAL,      "SPECIAL_OFFER_VALUE_X4",         "offer_4" },
    { ONE_TIME_OFFER_LEVEL_12_CHESTS,     OfferStyle::SPECIAL,      "SPECIAL_OFFER_VALUE_X4",         "offer_5" },
    { ONE_TIME_OFFER_LEVEL_20,            OfferStyle::SPECIAL,      "SPECIAL_OFFER_LVL_20",           "offer_6" },
    { ONE_TIME_OFFER_LEVEL_25,            OfferStyle::SPECIAL,      "SPECIAL_OFFER_LVL_25",           "offer_6" },
    { BOTANIST_SPRING_2024,               OfferStyle::SPECIAL,      "SPECIAL_OFFER_SEASON",           "offer_season" },
    { BLITZ_OFFER_UNICORN_CHEST_B,        OfferStyle::BLITZ,        "BLITZ_OFFER_1B",                 "blitz_offer_1d" },
    { BLITZ_OFFER_UNICORN_ENERGY_50,      OfferStyle::BLITZ,        "BLITZ_OFFER_2",                  "blitz_offer_2d" },
    { BLITZ_OFFER_DIAMONDS_400,           OfferStyle::BLITZ,        "BLITZ_OFFER_3A",                 "blitz_offer_5d" },
    { BLITZ_OFFER_4,                      OfferStyle::BLITZ,        "BLITZ_OFFER_4",                  "blitz_offer_pack_1" },
    { BLITZ_OFFER_5,                      OfferStyle::BLITZ,        "BLITZ_OFFER_5",                  "blitz_offer_pack_2" },
    { BLITZ_OFFER_6,                      OfferStyle::BLITZ,        "BLITZ_OFFER_6",                  "blitz_offer_pack_3" },
    { BLITZ_OFFER_7,                      OfferStyle::BLITZ,        "BLITZ_OFFER_7",                  "blitz_offer_treasure_goblin" },
    { BLITZ_OFFER_8,                      OfferStyle::BLITZ,        "BLITZ_OFFER_8",                  "blitz_offer_8" },
    { STATUE_OFFER_1,                     OfferStyle::STATUE,       "SPECIAL_OFFER_STATUE_1",         "offer_8" },
    { STATUE_OFFER_2,                     OfferStyle::STATUE,       "SPECIAL_OFFER_STATUE_2",         "offer_9" },
    { STATUE_OFFER_3,                     OfferStyle::STATUE,       "SPECIAL_OFFER_STATUE_3",         "offer_10" },
    { STATUE_OFFER_4,                     OfferStyle::STATUE,       "SPECIAL_OFFER_STATUE_4",         "offer_11" },
    { SANTA_WINTER_OFFER,                 OfferStyle::SANTA,        "SPECIAL_OFFER_SANTA_NON_WINTER", "offer_santa3" },
    { SUPER_EMPLOYEE_OFFER_ID_79,         OfferStyle::SUPER_TRADER, "SUPER_TRADER_OFFER",             "offer_supertrader" },
};
// clang-format on

const Look* LookOf(const Product& product)
{
    // Botanists and super traders are recognised by the kind of product, whatever their own offer
    // type, so a new one needs no row. Other products need a row under their own offer.
    const UniqueOfferType offer = product.kind == ProductKind::BOTANIST       ? BOTANIST_SPRING_2024
                                  : product.kind == ProductKind::SUPER_TRADER ? SUPER_EMPLOYEE_OFFER_ID_79
                                                                              : product.offer;
    const auto found = std::ranges::find(LOOKS, offer, &Look::offer);
    // Null tells AddComponents that there is nothing to show; otherwise the pointer leads into the
    // constant table and stays valid.
    return found == std::end(LOOKS) ? nullptr : found;
}

std::string Description(const Product& product)
{
    // The chest promises a new employee only while there is still one the player has not
    // collected.
    const bool bringsSomebody =
        product.offer == BLITZ_OFFER_UNICORN_CHEST_B && Game().employeeManager->notCollectedCount > 0;
    return product.Description() + (bringsSomebody ? Sign(" ") + GetText("CHEST_CONTENT_NEW_EMPLOYEE") : "");
}

/// The employee stands at the left of the picture, and a tap there opens its card.
void ShowEmployee(ComponentFullGFX& picture, const Product& product)
{
    // An unknown id leaves the picture plain, without a touch effect.
    EmployeeData* employee = Game().employeeManager->FindEmployeeById(product.goods.employee);
    if (!employee)
        return;
    picture.SetTouchEffect(GAME_EVENT_START_UPGRADE_EMPLOYEE, employee, 0.0f, 0.3f);
    // The card's file is chosen by id: employee 79 gets card_supertrader_79_200x264px.
    if (product.kind == ProductKind::SUPER_TRADER)
        picture.SetSideImage("ChestGoblin/card_supertrader_" + std::to_string(employee->uniqueID) + "_200x264px",
                             108.0f, 116.0f, 0.95f);
}

void AddGoods(MenuBaseComponent& box, const Product& product, const std::string& picture)
{
    constexpr float SHINE_HEIGHT = 1.95f; // any more would reach out of the box
    ComponentMultilineText& text = box.AddParagraph(Description(product), FONT_SIZE);
    text.SetColor(WHITE, BLACK);
    // Goblin and blitz offers carry the picture inside the paragraph. Others get a row of their
    // own for it, added after the text and so above it. This comes before the check for an
    // employee, so a goblin or blitz product that brings one has no tap on its picture.
    if (product.kind == ProductKind::GOBLIN || product.kind == ProductKind::BLITZ)
        text.SetPicture(picture, 1.0f, 0.5f);
    else if (product.goods.employee > 0)
        ShowEmployee(box.AddPicture(picture).SetShine(0.4f, SHINE_HEIGHT), product);
    else
        box.AddPicture(picture).SetShine(1.0f, SHINE_HEIGHT);
}
}

bool MenuComponentSpecialOffer::IsBoughtBy(const GameEvent& event) const
{
    // The offer type is looked up anew each time, so the answer follows a change of statue offer.
    // A type without a product counts as not bought.
    const Product* product = FindProduct(offerType);
    return product && event.eventType == product->FinishEvent();
}

void MenuComponentSpecialOffer::AddComponents()
{
    const Product* product = FindProduct(offerType);
    const Look* look = product ? LookOf(*product) : nullptr;
    // Without a product or a look the box stays without rows, instead of showing half an offer.
    if (!look)
        return;
    AddRow<ProductButton>().Create(*product, GetText("BUY_FOR") + " $PRICE");
    AddGoods(*this, *product, std::string("ChestGoblin/") + look->picture);
    // The treasure goblin's offer has no countdown, so it gets a plain headline with a button to
    // close it.
    if (offerType == TREASURE_GOBLIN)
        AddHeadline(look->headline).SetCloseButton(GAME_EVENT_CLOSE_SPECIAL_OFFER);
    else
        AddOffersHeader(*this, look->style, look->headline, "STILL");
}

void MenuComponentSpecialOffer::UpdateComponents()
{
    const int statue = Game().achievementManager->lastStatueOffer;
    // Applies only to a box that belongs to a statue. A number outside 1 to 4, such as 0, leaves
    // the present offer in place.
    if (!buildingData || buildingData->bType != BuildingType::STATUE || statue < 1 || statue > STATUE_OFFERS)
        return;
    // Statue numbers start at 1: for 3 this gives STATUE_OFFER_1 + 3 - 1, which is STATUE_OFFER_3.
    const auto offer = static_cast<UniqueOfferType>(static_cast<int>(STATUE_OFFER_1) + statue - 1);
    // The new type is stored before the rebuild because AddComponents reads it. If it is the same
    // as before, the rows are left alone.
    if (std::exchange(offerType, offer) == offer)
        return;
    // The order matters: the new rows determine the height, and the positions depend on that
    // height.
    RebuildComponents();
    ForceHeightCorrection();
    UpdateBasePositions();
    // The rows are new, so a box that was meant to be hidden has to be hidden again.
    if (hideMe)
        Hide();
}
