/*
 * Gives shop tiles their common frame: touch data from the grid, a fitted background, an info
 * bubble and one dressed button. StandIn comes first, because Dress uses the touch values it
 * stores; Dress then sets the link that Hide and Show pass on to.
 */
#include "shop/screens/ShopTile.h"

#include "ui/effects/CurrencyEffects.h"

void ShopTile::StandIn(const ComponentBaseItemList& grid)
{
    Create(WIDTH, HEIGHT, grid.menuComponentParent->TouchZ());
    // Both scales count: 0.5 for the grid and 0.8 for its items make 0.4.
    touchScale = grid.scale * grid.itemScale;
}

void ShopTile::Explain(const Words& headline, const Words& description) const
{
    const Vector3 middle = sceneObject->ToWorld({ WIDTH / 2.0f, HEIGHT / 2.0f, 0.0f });
    InfoTouchText::Open(headline, description, middle.x, middle.y);
}

void ShopTile::Hide()
{
    if (button)
        button->Hide();
}

void ShopTile::Show()
{
    if (button)
        button->Show();
}

SpriteRenderer& ShopTile::BackgroundAt(SceneObject* parent, const std::string& name)
{
    SpriteRenderer& background = SpriteAt(parent, {}, "GFX/HUD/" + name + "_280x360");
    const Vector2 pivot = background.GetSprite()->pivot;
    // A sprite is placed by its pivot, so this fits the picture to the tile whatever the pivot is;
    // one of 0.5, 0.5 goes to 140, 180.
    background.sceneObject->SetPosition(pivot.x * WIDTH, pivot.y * HEIGHT, 0.0f);
    return background;
}

ShopTile::Label ShopTile::Dress(DefaultButton& bare, const Sheets& bar, const Words& words, const std::string& icon,
                                float iconScale)
{
    constexpr float ICON_ROOM = 52.0f, IN_FRONT_OF_SHINE = -0.2f;
    // With an icon the text moves from 124 to 98 and its room shrinks from 216 to 164.
    const float iconRoom = icon.empty() ? 0.0f : ICON_ROOM, middle = BUTTON_WIDTH / 2.0f, y = BUTTON_HEIGHT / 2.0f;
    Label label;
    label.bar = &BarAt(bare.sceneObject, {}, bar, BUTTON_WIDTH, BUTTON_HEIGHT);
    label.text = &TextAt(label.bar->sceneObject, { middle - iconRoom / 2.0f, y, IN_FRONT_OF_SHINE }, words, 34.0f,
                         { .room = BUTTON_WIDTH - 2.0f * MARGIN - iconRoom });
    if (!icon.empty())
        label.icon =
            &SpriteAt(label.bar->sceneObject, { middle + TextWidth(*label.text) / 2.0f + 4.0f, y, IN_FRONT_OF_SHINE },
                      icon, iconScale);
    bare.sceneObject->SetPosition(MARGIN, MARGIN, -0.3f);
    bare.CreateDynamic(label.bar->sceneObject, BUTTON_WIDTH, BUTTON_HEIGHT, touchScale, touchZ + 1.0f);
    button = &bare;
    return label;
}

void DiamondBurstAt(SceneObject* parent, Vector2 place, int diamonds)
{
    EmptyAt(parent, { place.x, place.y, -2.0f })->Add<DiamondSpawn>().Create(nullptr, diamonds, 0.5f, 1.0f);
}
