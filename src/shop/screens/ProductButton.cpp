/*
 * Makes a purchase row whose label is worked out anew at each Show, with the price in Vossiks or
 * from the store catalogue.
 */
#include "shop/screens/ProductButton.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "ui/hud/HUDManager.h"

void ProductButton::Create(const Product& sold, const Words& words)
{
    // Both fields are set before Label reads them. Just the address is kept, so the product has to
    // outlive the row.
    product = &sold;
    label = words.text;
    const MenuBaseComponent& box = *menuComponentParent;
    ComponentFullButton::Create(1, 38.0f, box.RowWidth(), box.spacer, box.scale);
    if (Game().edition.USE_VOSSIK_AS_CURRENCY)
        AddPurchaseButton(Label(), sold.Vossiks(), Currency::VOSSIK, sold.startEvent, Box(sold.Number()));
    else
        AddButton(Label(), sold.startEvent, Box(sold.Number()));
}

void ProductButton::Show()
{
    ComponentFullButton::Show();
    SetText(0, Label());
}

std::string ProductButton::Label() const
{
    if (Game().edition.USE_VOSSIK_AS_CURRENCY)
        return Replace(label, "$PRICE", HUDManager::GetNumberText(product->Vossiks()));
    const IAPManager* catalogue = Game().iapManager;
    // Without a price the whole label gives way to the plain word, so "$PRICE" is not left
    // standing in it.
    if (!catalogue || !catalogue->HasValidPriceString(product->id))
        return GetText("BUY");
    return Replace(label, "$PRICE", catalogue->GetPriceString(product->id));
}
