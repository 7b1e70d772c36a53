/*
 * Sells packs of diamonds: each diamond product becomes a tile in a grid, with its amount, the VIP
 * bonus and a price. The buy button raises the pack's start event, and a tap on the tile explains
 * the pack. Tiles also listen for the finished purchase and answer with a burst of diamonds.
 */
#include "shop/screens/MenuComponentDiamonds.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "shop/screens/ShopTile.h"
#include "ui/hud/HUDManager.h"

namespace
{
constexpr float MIDDLE = ShopTile::WIDTH / 2.0f, PICTURE_Y = 180.0f, AMOUNT_Y = 316.0f;
constexpr Color LIGHT_YELLOW{ 1.0f, 1.0f, 0.6f, 1.0f };

class ItemDiamondsSale : public ShopTile, public GameEventReceiver
{
public:
    void Create(const Product& pack)
    {
        ammount = pack.goods.diamonds;
        const float fontSize = LocalizationManager::instance->IsChinese() ? 37.0f : 40.0f;
        const TextRenderer& amount =
            TextAt(sceneObject, { MIDDLE - 24.0f, AMOUNT_Y, -0.2f }, HUDManager::GetNumberText(ammount), fontSize);
        // The amount must exist first, as its width decides where the icon goes: just behind the
        // last digit.
        SpriteAt(sceneObject, { MIDDLE + TextWidth(amount) / 2.0f + 4.0f, AMOUNT_Y + 1.0f, -0.2f }, "GFX/HUD/diamond",
                 0.375f);
        bonusText =
            &TextAt(sceneObject, { MIDDLE - 24.0f, AMOUNT_Y - 42.0f, -0.2f }, {}, 26.0f, { .face = LIGHT_YELLOW });
        // Pictures are numbered from 1, so the tile with id 0 shows diamond_bundle1.
        SpriteAt(sceneObject, { MIDDLE, PICTURE_Y }, "GFX/Items/diamonds/diamond_bundle" + std::to_string(id + 1),
                 0.75f);

        DefaultButton& buy =
            ButtonAt(sceneObject, {}).SetClickEvent(pack.startEvent, Box(ammount), Box(pack.otherPrice));
        if (Game().edition.USE_VOSSIK_AS_CURRENCY)
            Dress(buy, GREEN_BAR, HUDManager::GetNumberText(pack.Vossiks()), CurrencyIcon(Currency::VOSSIK), 0.35f);
        else
            Dress(buy, GREEN_BAR, Game().iapManager->GetPriceString(pack.id));
        // Fills in the bonus at once, so that the tile is complete before its first frame.
        OnStep(0.0f);
        GameEventManager::instance->Register(this);
    }

    void ExplainPack() const
    {
        // The bonus text already begins with a plus, so 500 diamonds with 50 extra are announced
        // as "500 (+50)" and the word for diamonds.
        const std::string bonus = visualBonus > 0 ? " (" + bonusText->GetText() + ") " : " ";
        Explain(HUDManager::GetNumberText(ammount) + bonus + GetText("DIAMONDS"), "DIAMONDS_SHOP_DESCRIPTION");
    }

    void OnStep(float) override
    {
        // The bonus can change while the shop is open. It is asked for each frame, but the text is
        // set only when the number differs.
        const int bonus = Game().playerData->GetVIPDiamondBonus(ammount);
        if (std::exchange(visualBonus, bonus) != bonus)
            bonusText->SetText("+" + HUDManager::GetNumberText(bonus));
    }

    void OnEventReceived(const GameEvent& event) override
    {
        // The event carries just an amount, by which a tile knows its own pack, so packs need
        // different amounts. The type is checked first because other events may carry something
        // else.
        if (event.eventType == GAME_EVENT_BUY_DIAMONDS_FINISH && Unbox<int>(event.eventObject) == ammount)
            DiamondBurstAt(sceneObject, { MIDDLE, PICTURE_Y }, ammount + visualBonus);
    }

private:
    int ammount = 0, visualBonus = 0;
    Link<TextRenderer> bonusText;
};
}

void MenuComponentDiamonds::AddComponents()
{
    std::vector<const Product*> packs;
    for (const Product& product : Products())
        if (product.kind == ProductKind::DIAMONDS)
            packs.push_back(&product);
    ComponentBaseItemList& grid = AddGrid(ShopTile::WIDTH, ShopTile::HEIGHT, 0, "background_diamond_blue_280x360");
    grid.Fill<ItemDiamondsSale>(packs, [&](ItemDiamondsSale& tile, const Product* pack) {
        tile.StandIn(grid);
        tile.Create(*pack);
    });
    // Rows are added from the bottom up, so the headline comes last.
    AddHeadline("BUY_DIAMONDS");
}

void MenuComponentDiamonds::OnObjectClicked(SceneObject* tile)
{
    tile->Get<ItemDiamondsSale>()->ExplainPack();
}
