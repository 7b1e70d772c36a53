/*
 * Holds the shared parts of the employee card: a button with a price, the arithmetic of a rising
 * bar, and helpers for placing, hit testing, icons and flashes. LineUp centres texts and icons as
 * one group and relies on WidthOf for their sizes, so contents and scales have to be set before it
 * is called, as CardButton::Show does.
 */
#include "employees/screens/CardParts.h"

#include "engine/Engine.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>

namespace
{
// A part without a text must have a sprite on the same object.
float WidthOf(const Renderable& part)
{
    if (const TextRenderer* text = part.sceneObject->Get<TextRenderer>())
        return TextWidth(*text);
    return part.sceneObject->Get<SpriteRenderer>()->NativeWidth() * part.sceneObject->Scale().x;
}
}

void CardButton::Create(SceneObject* parent, Place place, float w, float h, float fontSize, CardTouch touch)
{
    button = &PurchaseButtonAt(parent, place);
    SceneObject* bar = BarAt(button->sceneObject, {}, { GREEN_BAR, GREY_BAR }, w, h).sceneObject;
    text = &TextAt(bar, {}, std::string(), fontSize);
    icon = &SpriteAt(bar, {}, {});
    if (touch.staysPut)
        button->CreateStatic(bar, w, h, false, touch.scale, touch.z);
    else
        button->CreateDynamic(bar, w, h, touch.scale, touch.z);
    for (SceneObject* part : { bar, text->sceneObject, icon->sceneObject })
        button->AddSwitchableComponent(part);
}

void CardButton::Show(const Words& words, int price, Currency currency)
{
    constexpr float ICON_SIZE = 51.2f, MARGIN = 16.0f, ABOVE_LIP = 3.0f;
    const std::string picture = CurrencyIcon(currency);
    icon->enabled = !picture.empty();
    if (icon->enabled)
    {
        icon->SetSprite(Engine::Get().sprites.Find(picture));
        // Brings pictures of different sizes to one width: a native width of 128 gets scale 0.4.
        icon->sceneObject->SetScale(ICON_SIZE / icon->NativeWidth());
    }
    text->SetMaxWidth((button->width - 2.0f * MARGIN - (icon->enabled ? ICON_SIZE : 0.0f)) / TEXT_SCALE);
    text->SetText(words.text);
    LineUp({ button->width / 2.0f, button->height / 2.0f + ABOVE_LIP }, 6.0f, { text, icon });
    button->SetCosts(price, currency);
}

bool RisingBar::Rise(const RisingBar& target, float speed, float seconds)
{
    constexpr float LAST_BIT = 0.02f; // is run at an even pace, or it would never end
    // The distance counts whole levels as 1: from level 3 to level 5 with fill 0.2 the goal is
    // 2.2. The step grows with the gap, so the bar slows down as it arrives.
    const float goal = target.fill + static_cast<float>(target.level - level);
    fill = MoveTowards(fill, goal, speed * std::max(goal - fill, LAST_BIT) * seconds);
    if (fill < 1.0f || level >= target.level)
        return false;
    // The surplus carries over, so 1.05 becomes 0.05 of the next level. One call gains at most one
    // level.
    fill -= 1.0f;
    ++level;
    return true;
}

void LineUp(Vector2 middle, float gap, std::initializer_list<Renderable*> parts)
{
    // Starts at minus one gap because each part adds one too many. Widths 100 and 40 with gap 6
    // make 146, so the centres land 23 left and 53 right of the middle.
    float whole = -gap;
    for (const Renderable* part : parts)
        whole += part->enabled ? WidthOf(*part) + gap : 0.0f;
    float x = middle.x - whole / 2.0f;
    for (const Renderable* part : parts)
    {
        if (!part->enabled)
            continue;
        const float width = WidthOf(*part);
        part->sceneObject->SetPosition(x + width / 2.0f, middle.y, part->sceneObject->Position().z);
        x += width + gap;
    }
}

bool IsOn(const SceneObject& object, const Rect& area, Vector2 point)
{
    // Measured in the object's own space, so the area moves and scales with it. Points exactly on
    // the edge don't count.
    const Vector3 local = object.ToLocal({ point.x, point.y, 0.0f });
    return area.x < local.x && local.x < area.x + area.width && area.y < local.y && local.y < area.y + area.height;
}

SpriteRenderer& SkillIconAt(SceneObject* parent, Place place, const std::string& path, float width)
{
    SpriteRenderer& icon = SpriteAt(parent, place, "GFX/" + path);
    // Without a sprite there is no width to scale by.
    if (icon.GetSprite())
        icon.sceneObject->SetScale(width / icon.NativeWidth());
    return icon;
}

void FlashAt(SceneObject* parent, Place place, float size, float seconds)
{
    ShinyFX& light = EmptyAt(parent, place)->Add<ShinyFX>();
    light.Create(size, 1.0f);
    light.SetBaseScale(0.0f);
    // Tied to the size, so large flashes open as quickly as small ones.
    light.SetScaleSpeed(6.0f * size);
    light.SetLifeTime(seconds);
}
