#pragma once

#include "core/EventType.h"
#include "engine/Text.h"
#include "ui/toolkit/Words.h"

#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

class DefaultButton;
class PurchaseDefaultButton;
class TiledBar;
class TiledBox;
class ToggleSpritePrefab;

// The words in which rows, tiles, cards and the HUD are written. Each puts one thing into an object and gives it back:
//
//     BoxAt(card, { 0, 0 }, "HUD/employee_normal_box", 300, 400);
//     SpriteAt(card, { 150, 260 }, "GFX/HUD/diamond");
//     TextAt(card, { 150, 100 }, "DIAMONDS_SHOP", 38);
//     IconButtonAt(card, { 220, 320 }, "GFX/Menu/button_close_64", 64, 64, scale, touchZ).SetClickEvent(GAME_EVENT_X);

/// Where a thing stands in its parent. Content lies a little in front of what carries it.
struct Place
{
    float x = 0.0f, y = 0.0f, z = -0.1f;
};

/// Text objects stand at this scale: a text's size times 12 is its size in the parent's units.
inline constexpr float TEXT_SCALE = 12.0f;

inline constexpr Color DARK_GREY{ 0.15f, 0.15f, 0.15f, 1.0f }, LIGHT_GREY{ 0.9f, 0.9f, 0.9f, 1.0f };
/// Of paragraphs, which would look heavy in black.
inline constexpr Color SOFT_OUTLINE{ 0.2f, 0.1f, 0.2f, 0.55f };
/// Of words on paper, and of the line that the pictures are drawn with.
inline constexpr Color INK{ 0.1f, 0.1f, 0.1f, 1.0f }, CONTOUR = Color::FromHex("#3a1f3d");
/// Of the screens that celebrate: their title, and what falls over the town behind them.
inline constexpr Color TITLE_GOLD{ 1.0f, 0.85f, 0.25f, 1.0f }, DUSK{ 0.12f, 0.06f, 0.2f, 0.8f };

struct TextStyle
{
    TextPivot pivot = TextPivot::CENTER;
    Color face = WHITE;
    Color outline = BLACK;
    bool outlined = true;
    /// One line shrinks to fit into this room, in the parent's units; 0: as wide as it is.
    float room = 0.0f;
    /// Several lines, wrapped at this width in the parent's units; 0: one line.
    float wrap = 0.0f;
};

/// Names of sheets below "GFX/": one, or several as { "HUD/a", "HUD/b" }, of which the first is shown and the others
/// are variations.
struct Sheets
{
    std::vector<std::string> names;

    Sheets(const char* name) : names{ name } {}
    Sheets(std::string name) : names{ std::move(name) } {}
    Sheets(std::initializer_list<const char*> names) : names(names.begin(), names.end()) {}
    Sheets(std::vector<std::string> names) : names(std::move(names)) {}
};

/// The bar of a button that says yes, and its look while it can't be used.
inline constexpr const char *GREEN_BAR = "HUD/default_green_bar5", *GREY_BAR = "HUD/default_green_gray_bar2";

/// Objects are places of their own; components stand for the object they sit on.
SceneObject* EmptyAt(SceneObject* parent, Place place);
TextRenderer& TextAt(SceneObject* parent, Place place, const Words& words, float fontSize, const TextStyle& style = {});
/// Path such as "GFX/HUD/diamond".
SpriteRenderer& SpriteAt(SceneObject* parent, Place place, const std::string& path, float scale = 1.0f);
/// A rectangle of one colour.
SpriteRenderer& SheetAt(SceneObject* parent, const Rect& area, float z, Color color);
/// A white sheet over the whole screen, to be coloured; the parent stands at the screen's lower left corner.
SpriteRenderer& ScreenSheetAt(SceneObject* parent, float z);
/// A picture with variations; the first is shown.
ToggleSpritePrefab& ToggleAt(SceneObject* parent, Place place, const std::vector<std::string>& paths);
TiledBar& BarAt(SceneObject* parent, Place place, const Sheets& sheets, float w, float h);
TiledBox& BoxAt(SceneObject* parent, Place place, const Sheets& sheets, float w, float h);

/// An empty button; put its content into it and call one of its Create operations.
DefaultButton& ButtonAt(SceneObject* parent, Place place);
PurchaseDefaultButton& PurchaseButtonAt(SceneObject* parent, Place place);
/// Ready to tap, and grey while its price can't be paid. Words and pictures go into its `contentHolder`.
PurchaseDefaultButton& GreenButtonAt(SceneObject* parent, Place place, float w, float h, float touchScale,
                                     float touchZ);
/// A picture to tap, touched over w x h at that scale and depth. Its place is where the picture's pivot comes to lie.
DefaultButton& IconButtonAt(SceneObject* parent, Place place, const std::string& path, float w, float h,
                            float touchScale, float touchZ, float borderScale = 1.0f);

/// Size in the parent's units.
float TextWidth(const TextRenderer& text);
float TextHeight(const TextRenderer& text);
/// A paragraph gets a smaller font until it is no taller than the room.
void ShrinkToHeight(TextRenderer& text, float room);
