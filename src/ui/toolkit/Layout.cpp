/*
 * Builds the small pieces that menus, rows and tiles are put together from: texts, sprites, bars,
 * boxes, buttons and coloured sheets. New objects come from a prefab through NewAt, and a builder
 * that returns a component sets it up first, so the caller can go on from there. The larger
 * builders rest on the smaller: a green button is a purchase button with a bar in it, a screen
 * sheet is a stretched sprite. No state is kept between calls.
 */
#include "ui/toolkit/Layout.h"

#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

namespace
{
SceneObject* NewAt(const char* path, SceneObject* parent, Place place)
{
    SceneObject* object = PrefabFactory::Create(path, parent);
    object->SetPosition(place.x, place.y, place.z);
    return object;
}

const char* TextTemplate(const TextStyle& style)
{
    // A wrap width above 0 picks the multiline prefab, and the outline then decides between the
    // two of that kind.
    if (style.wrap > 0.0f)
        return style.outlined ? PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB
                              : PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB;
    return style.outlined ? PrefabFactory::EMPTY_TEXT_PREFAB : PrefabFactory::EMPTY_PLAIN_TEXT_PREFAB;
}

// The text lines up on the side of its pivot; a pivot that is neither CENTER nor RIGHT_MIDDLE
// gives left.
TextAlign AlignOf(TextPivot pivot)
{
    if (pivot == TextPivot::CENTER)
        return TextAlign::CENTER;
    return pivot == TextPivot::RIGHT_MIDDLE ? TextAlign::RIGHT : TextAlign::LEFT;
}
}

SceneObject* EmptyAt(SceneObject* parent, Place place)
{
    return NewAt(PrefabFactory::EMPTY_PREFAB, parent, place);
}

TextRenderer& TextAt(SceneObject* parent, Place place, const Words& words, float fontSize, const TextStyle& style)
{
    SceneObject* object = NewAt(TextTemplate(style), parent, place);
    object->SetScale(TEXT_SCALE);
    TextRenderer& text = *object->Get<TextRenderer>();
    text.SetPivot(style.pivot);
    text.SetAlign(AlignOf(style.pivot));
    text.SetFontSize(fontSize);
    text.SetFaceColor(style.face);
    if (style.outlined)
        text.SetOutlineColor(style.outline);
    // The object is scaled by 12, so widths given in the parent's units are divided by 12 first: a
    // room of 240 becomes 20. A 0 stays 0 and keeps its meaning of no limit.
    text.SetMaxWidth(style.room / TEXT_SCALE);
    text.SetContainerWidth(style.wrap / TEXT_SCALE);
    text.SetText(words.text);
    return text;
}

SpriteRenderer& SpriteAt(SceneObject* parent, Place place, const std::string& path, float scale)
{
    SceneObject* object = NewAt(PrefabFactory::EMPTY_SPRITE_PREFAB, parent, place);
    object->SetScale(scale);
    SpriteRenderer& sprite = *object->Get<SpriteRenderer>();
    if (!path.empty())
        sprite.SetSprite(Engine::Get().sprites.Find(path));
    return sprite;
}

ToggleSpritePrefab& ToggleAt(SceneObject* parent, Place place, const std::vector<std::string>& paths)
{
    auto& toggle = *NewAt(PrefabFactory::TOGGLE_SPRITE_PREFAB, parent, place)->Get<ToggleSpritePrefab>();
    // There must be at least one path, since front() of an empty vector is undefined. The order of
    // the paths is the order of the variations.
    toggle.Create(paths.front());
    for (size_t i = 1; i < paths.size(); ++i)
        toggle.AddVariation(paths[i]);
    return toggle;
}

TiledBar& BarAt(SceneObject* parent, Place place, const Sheets& sheets, float w, float h)
{
    auto& bar = *NewAt(PrefabFactory::TILED_BAR, parent, place)->Get<TiledBar>();
    bar.Create(sheets.names, w, h, 0);
    return bar;
}

TiledBox& BoxAt(SceneObject* parent, Place place, const Sheets& sheets, float w, float h)
{
    auto& box = *NewAt(PrefabFactory::TILED_BOX, parent, place)->Get<TiledBox>();
    box.Create(sheets.names, w, h, 0);
    return box;
}

DefaultButton& ButtonAt(SceneObject* parent, Place place)
{
    return *NewAt(PrefabFactory::DEFAULT_BUTTON_PREFAB, parent, place)->Get<DefaultButton>();
}

PurchaseDefaultButton& PurchaseButtonAt(SceneObject* parent, Place place)
{
    return *NewAt(PrefabFactory::PURCHASE_DEFAULT_BUTTON_PREFAB, parent, place)->Get<PurchaseDefaultButton>();
}

PurchaseDefaultButton& GreenButtonAt(SceneObject* parent, Place place, float w, float h, float touchScale, float touchZ)
{
    PurchaseDefaultButton& button = PurchaseButtonAt(parent, place);
    // The bar has to exist before CreateDynamic, which takes it as the button's picture. Green
    // comes first and is what shows at the start; grey is its variation.
    SceneObject* bar = BarAt(button.sceneObject, {}, { GREEN_BAR, GREY_BAR }, w, h).sceneObject;
    button.CreateDynamic(bar, w, h, touchScale, touchZ);
    button.AddSwitchableComponent(bar);
    return button;
}

DefaultButton& IconButtonAt(SceneObject* parent, Place place, const std::string& path, float w, float h,
                            float touchScale, float touchZ, float borderScale)
{
    DefaultButton& button = ButtonAt(parent, place);
    SpriteRenderer& icon = SpriteAt(button.sceneObject, {}, path);
    // An icon without a sprite, as an empty path gives, counts as centred. Otherwise only a pivot
    // of exactly one half on both axes does.
    const bool centered = !icon.GetSprite() || icon.GetSprite()->pivot == Vector2{ 0.5f, 0.5f };
    button.CreateDynamic(icon.sceneObject, w, h, touchScale, touchZ, borderScale, centered);
    button.AddSwitchableComponent(icon.sceneObject);
    return button;
}

float TextWidth(const TextRenderer& text)
{
    return text.Width() * TEXT_SCALE;
}

float TextHeight(const TextRenderer& text)
{
    return text.Height() * TEXT_SCALE;
}

SpriteRenderer& SheetAt(SceneObject* parent, const Rect& area, float z, Color color)
{
    // The area is given by its lower left corner, while the sprite is placed by its middle and
    // stretched from 32 units. An area of 64 x 16 at the origin puts it at (32, 8) with a scale of
    // 2 x 0.5.
    SpriteRenderer& sheet =
        SpriteAt(parent, { area.x + area.width / 2.0f, area.y + area.height / 2.0f, z }, "GFX/HUD/white32x32");
    sheet.sceneObject->SetScale(area.width / 32.0f, area.height / 32.0f);
    sheet.color = color;
    return sheet;
}

SpriteRenderer& ScreenSheetAt(SceneObject* parent, float z)
{
    const Engine& engine = Engine::Get();
    const float w = static_cast<float>(engine.ScreenWidth()), h = static_cast<float>(engine.ScreenHeight());
    return SheetAt(parent, { 0.0f, 0.0f, w, h }, z, WHITE);
}

void ShrinkToHeight(TextRenderer& text, float room)
{
    // The height is measured again after each step of one, as a smaller font can also wrap into
    // fewer lines. The floor wins over the room: at 12 or below the loop stops, even if the text
    // is still too tall.
    constexpr float SMALLEST = 12.0f;
    while (TextHeight(text) > room && text.GetFontSize() > SMALLEST)
        text.SetFontSize(text.GetFontSize() - 1.0f);
}
