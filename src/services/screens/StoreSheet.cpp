/*
 * Builds the sheet that asks about one product and hands the answer to the caller's function. The
 * buttons send events, OnEventReceived turns them into yes or no, and Decide passes on the first
 * one. The sheet keeps a reference to the product and not a copy, so the product has to outlive
 * it, as the rows of the product table do.
 */
#include "services/screens/StoreSheet.h"

#include "core/GameManager.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "ui/toolkit/Toolkit.h"

namespace
{
constexpr float SHEET_Z = -5.0f, SHEET_TOUCH_Z = -30.0f;
constexpr Color NOTICE{ 1.0f, 1.0f, 0.6f, 1.0f };

class MenuComponentStore : public MenuBaseComponent
{
public:
    // Set by StoreSheet::InitComponents; AddComponents reads through it, so it must be set by
    // then.
    const Product* product = nullptr;

    void AddComponents() override
    {
        AddButtons(2)
            .AddButton("BUY", GAME_EVENT_STORE_SHEET_BUY)
            .AddSecondaryButton("ABORT", GAME_EVENT_STORE_SHEET_CANCEL);
        AddParagraph("STORE_NO_MONEY", 28.0f).SetColor(NOTICE, SOFT_OUTLINE);
        AddPrice();
        AddParagraph(product->Description());
        AddHeadline("STORE_HEADLINE");
    }

private:
    void AddPrice()
    {
        const bool inVossiks = Game().edition.USE_VOSSIK_AS_CURRENCY;
        // The yuan price comes as text with its sign, such as ¥12 for specialoffer3; the Vossik
        // price is a bare number, so the icon below names the currency.
        const Filling price = inVossiks ? Filling("$PRICE", product->Vossiks())
                                        : Filling("$PRICE", Game().iapManager->GetPriceString(product->id));
        ComponentText& row = AddHeadline({ "STORE_PRICE", { price } }, 38.0f);
        if (inVossiks)
            SpriteAt(row.sceneObject, { TextWidth(*row.headerText) + 36.0f, row.height / 2.0f },
                     CurrencyIcon(Currency::VOSSIK), 0.4f);
    }
};
}

StoreSheet& StoreSheet::Open(const Product& product, OnAnswer onAnswer)
{
    StoreSheet& sheet = EmptyAt(nullptr, { 0.0f, 0.0f, SHEET_Z })->Add<StoreSheet>(product, std::move(onAnswer));
    sheet.sceneObject->Add<AsksPlayer>();
    sheet.CreateWithNoExit(SHEET_TOUCH_Z);
    return sheet;
}

void StoreSheet::InitComponents()
{
    AddBox<MenuComponentStore>({ MenuBaseComponent::MENU_WOODEN_BOX, true },
                               [&](auto& box) { box.product = &product; });
}

void StoreSheet::OnEventReceived(const GameEvent& event)
{
    if (event.eventType == GAME_EVENT_STORE_SHEET_BUY || event.eventType == GAME_EVENT_STORE_SHEET_CANCEL)
        Decide(event.eventType == GAME_EVENT_STORE_SHEET_BUY);
}

void StoreSheet::Decide(bool bought)
{
    // The flag is set before the call, so a second click, even one that arrives during onAnswer,
    // changes nothing.
    if (!std::exchange(closing, true))
        onAnswer(bought);
}
