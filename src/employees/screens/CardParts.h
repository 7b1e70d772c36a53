#pragma once

#include "core/player/Currency.h"
#include "ui/toolkit/Layout.h"

// What the parts of the employee card are made of. All lengths are design pixels.

class EmployeeData;

namespace Card
{
inline constexpr float WIDTH = 800.0f, SPACER = 24.0f, ROW_WIDTH = WIDTH - 2.0f * SPACER, BUTTON_HEIGHT = 96.0f;
}

/// Where the card's touch areas lie, and how large it is on this screen.
struct CardTouch
{
    float scale = 1.0f, z = 0.0f;
    bool staysPut = false; // the areas don't follow their buttons

    CardTouch InFront(float by) const { return { scale, z - by, staysPut }; }
};

/// A green button with words and perhaps the picture of a currency; grey while it can't be paid.
struct CardButton
{
    void Create(SceneObject* parent, Place place, float w, float h, float fontSize, CardTouch touch);
    /// A condition in place of a currency has no picture.
    void Show(const Words& words, int price = 0, Currency currency = Currency::CONDITIONAL_ALWAYS_ENABLED);

    Link<PurchaseDefaultButton> button;
    Link<TextRenderer> text;
    Link<SpriteRenderer> icon;
};

/// A bar that runs after its target, fast at first, and starts anew at every level on the way.
struct RisingBar
{
    int level = 0;
    float fill = 0.0f;

    /// True when it has just reached another level.
    bool Rise(const RisingBar& target, float speed, float seconds);
    bool operator==(const RisingBar&) const = default;
};

/// Texts and pictures side by side, centred on that point together. What is hidden takes no room.
void LineUp(Vector2 middle, float gap, std::initializer_list<Renderable*> parts);
/// Whether a point of the screen lies in that rectangle of an object.
bool IsOn(const SceneObject& object, const Rect& area, Vector2 point);
/// A picture of a skill (path below "GFX/") made that wide.
SpriteRenderer& SkillIconAt(SceneObject* parent, Place place, const std::string& path, float width);
/// A light that swells and goes.
void FlashAt(SceneObject* parent, Place place, float size, float seconds);
