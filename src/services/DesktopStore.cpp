/*
 * A purchase goes from request to order to delivery. Buy only notes the product; a later step gets
 * the answer, from the sheet or from `answer`, and a success is written to the order file before
 * IAPManager is told. While no purchase is pending, a step delivers the lowest order above
 * `lastOrderGranted` again, until the player data has caught up.
 */
#include "services/DesktopStore.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "services/screens/StoreSheet.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"

#include <sstream>

namespace
{
// Keeps numbers from the file far below the limit of int, so that adding one for the next order
// can't overflow.
constexpr int HIGHEST_ORDER = 100'000'000;
}

void DesktopStore::OnStep(float)
{
    if (Game().isLoading)
        return;
    if (!request.empty())
        AnswerRequest();
    else if (!Game().playerData->purchasePending)
        DeliverOpenOrder();
}

void DesktopStore::AnswerRequest()
{
    if (answer == Answer::SILENCE)
        return;
    // Emptied first, so that later steps don't open a second sheet while this one waits for the
    // player.
    const std::string id = std::exchange(request, {});
    // An unknown product ends as a failure, whatever `answer` says.
    const Product* product = FindProduct(id);
    if (product && answer == Answer::ASK_THE_PLAYER)
        sheet = &StoreSheet::Open(*product, [this, id](bool bought) { Conclude(id, bought); });
    else
        Conclude(id, product && answer == Answer::SUCCESS);
}

void DesktopStore::Conclude(const std::string& product, bool bought)
{
    // A new order has the highest number, so it is the last in the map.
    if (bought && PlaceOrder(product))
        Deliver(orders.rbegin()->first);
    else
        Game().SetPurchasePending(false);
}

bool DesktopStore::OnBackKey()
{
    if (sheet)
        sheet->Decide(false);
    return sheet;
}

/// An order that can't be written isn't taken.
bool DesktopStore::PlaceOrder(const std::string& product)
{
    // Above both the granted and the open orders: with 4 granted and 5 and 6 open it is 7. Once
    // all are closed, the granted number alone keeps the count rising.
    const int number = std::max(Game().playerData->lastOrderGranted, orders.empty() ? 0 : orders.rbegin()->first) + 1;
    orders[number] = product;
    if (WriteOrders())
        return true;
    orders.erase(number);
    return false;
}

void DesktopStore::DeliverOpenOrder()
{
    if (const auto open = orders.upper_bound(Game().playerData->lastOrderGranted); open != orders.end())
        Deliver(open->first);
}

void DesktopStore::Deliver(int order)
{
    deliveredOrder = order;
    Game().iapManager->ProcessPurchaseWithID(orders.at(order));
}

void DesktopStore::CloseOrders(int last)
{
    // The file is written anew only if an order was removed.
    if (std::erase_if(orders, [&](const auto& order) { return order.first <= last; }) > 0)
        WriteOrders();
}

void DesktopStore::ReadOrders()
{
    std::istringstream lines(Engine::Get().files.Read(ORDER_FILE).value_or(""));
    int number = 0;
    // Reading ends at the first pair that doesn't parse; pairs with too high a number or an
    // unknown product are passed over.
    for (std::string product; lines >> number >> product;)
        if (number <= HIGHEST_ORDER && FindProduct(product))
            orders[number] = product;
    // The game may have ended between a save and the end of its order.
    CloseOrders(Game().playerData->lastOrderGranted);
}

bool DesktopStore::WriteOrders() const
{
    const Files& files = Engine::Get().files;
    std::string lines;
    for (const auto& [number, product] : orders)
        lines += std::to_string(number) + " " + product + "\n";
    // Without orders the file is removed, which ReadOrders takes for an empty list.
    return orders.empty() ? files.Delete(ORDER_FILE) : files.Write(ORDER_FILE, lines);
}
