/*
 * Copies the product table into a list by id and answers price questions from that list alone, so
 * before Init a price reads as 0 or as empty text. A purchase starts in BuyProductID and comes
 * back, once paid, through ProcessPurchaseWithID, which looks the id up in the table itself.
 * Prices are told in whole yuan.
 */
#include "shop/IAPManager.h"

#include "core/GameManager.h"
#include "services/AntiAddictionManager.h"
#include "services/DesktopStore.h"
#include "services/Pages.h"
#include "shop/Products.h"

#include <cmath>

namespace
{
std::string WholeYuan(float price, const char* before, const char* after)
{
    // diamond750 costs 68, which makes ¥68 for display and 68.00 for an order.
    return price > 0.0f ? before + std::to_string(static_cast<int>(price)) + after : std::string();
}
}

void IAPManager::Init()
{
    for (const Product& product : Products())
    {
        const Listing& listing = ListingOf(product);
        // The last field is an amount only for diamond packs: diamond300 gets 300, while
        // earlyoffer1 gets 1 although it holds 500 diamonds.
        productList[product.id] = { product.id,
                                    std::string(listing.name),
                                    std::string(listing.description),
                                    static_cast<float>(product.yuan),
                                    product.otherPrice,
                                    product.kind == ProductKind::DIAMONDS ? product.goods.diamonds : 1 };
    }
    store = &sceneObject->Add<DesktopStore>();
}

std::string IAPManager::GetPriceString(const std::string& product) const
{
    return WholeYuan(GetPriceForOrder(product), "¥", "");
}

float IAPManager::GetPriceForOrder(const std::string& product) const
{
    const auto found = productList.find(product);
    return found == productList.end() ? 0.0f : std::floor(found->second.price);
}

std::string IAPManager::GetPriceStringForOrder(const std::string& product) const
{
    return WholeYuan(GetPriceForOrder(product), "", ".00");
}

bool IAPManager::HasValidPriceString(const std::string& product) const
{
    const Edition& edition = Game().edition;
    return !edition.DEBUG_VERSION && !edition.USE_VOSSIK_AS_CURRENCY && GetPriceForOrder(product) > 0.0f;
}

void IAPManager::BuyProductID(const std::string& product)
{
    Game().antiAddictionManager->RequestPurchase(product);
}

void IAPManager::ProcessPurchaseWithID(const std::string& id)
{
    const Product* product = FindProduct(id);
    if (!product)
        return;
    // Marked as pending before the event goes out, so its receivers find it set. For diamond50 the
    // event carries 50 and 0.99.
    Game().SetPurchasePending(true);
    SendEvent(product->FinishEvent(), product->Number() > 0 ? Box(product->Number()) : nullptr,
              product->kind == ProductKind::DIAMONDS ? Box(product->otherPrice) : nullptr);
}

void IAPManager::IcpLink()
{
    OpenPage("icp");
}
