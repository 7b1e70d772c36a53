/*
 * Lays out, measures and draws a text at its object. Setters whose value shapes the lines go
 * through Data::Set, which marks the layout stale; colours, outline and pivot are simply stored
 * and read when needed. Measuring and drawing ask Layout, directly or through Box, and it rebuilds
 * only when stale, so several setters in a row cost one layout. The layout counts in em;
 * multiplied by Data::em its numbers become local units.
 */
#include "engine/Text.h"

#include "engine/Engine.h"
#include "engine/GlyphAtlas.h"
#include "engine/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace
{
constexpr float UNITS_PER_FONT_SIZE = 0.1f;

struct PivotPlace
{
    float x, y; // 0 to 1 from the left and from the bottom
};

// Indexed by the value of TextPivot, so the order must follow that enum.
constexpr PivotPlace PIVOT_PLACES[] = {
    { 0.5f, 0.5f }, { 0.0f, 0.5f }, { 1.0f, 0.5f }, { 0.0f, 1.0f }, { 0.0f, 0.0f }
};
// Indexed by TextAlign: the share of a line's spare width that goes to its left.
constexpr float ALIGN_PLACES[] = { 0.0f, 0.5f, 1.0f };
}

struct TextRenderer::Data
{
    std::string text;
    float fontSize = 35.0f, containerWidth = 0.0f, maxWidth = 0.0f;
    TextPivot pivot = TextPivot::CENTER;
    TextAlign align = TextAlign::CENTER;
    bool outlined = true;
    Color face = WHITE, outline = BLACK;

    // True from the start, so that the first question builds a layout even if nothing was set.
    bool stale = true;
    TextLayout layout;
    /// Height of an em in local units, after shrinking to fit.
    float em = 0.0f;

    template <class T>
    void Set(T& field, T value)
    {
        // An earlier change must stay noted even if this value is the same as before. The
        // comparison has to come before the move, which overwrites the field.
        stale = stale || field != value;
        field = std::move(value);
    }

    const TextLayout& Layout()
    {
        if (!stale)
            return layout;
        // Starts from the font size each time, so that an earlier shrinking doesn't add up with
        // the next.
        em = std::max(fontSize, 0.0f) * UNITS_PER_FONT_SIZE;
        // The limit is wanted in em: font size 35 makes an em of 3.5, and a container of 70 then
        // holds 20 em. With an em of 0 the division is avoided and there is no limit. Only centred
        // text gets lines of balanced length.
        layout = TextLayout::Make(Engine::Get().fonts, text, em > 0.0f ? containerWidth / em : 0.0f,
                                  align == TextAlign::CENTER);
        const float width = layout.Width() * em;
        // Only without a container. Text 50 wide with a maximum of 40 gets 0.8 of its em; the
        // layout itself stays right, because it is counted in em.
        if (containerWidth <= 0.0f && maxWidth > 0.0f && width > maxWidth)
            em *= maxWidth / width;
        stale = false;
        return layout;
    }

    /// The container in the object's own space.
    Rect Box()
    {
        const float height = Layout().Height() * em;
        const float width = containerWidth > 0.0f ? containerWidth : layout.Width() * em;
        const PivotPlace place = PIVOT_PLACES[static_cast<int>(pivot)];
        // With TOP_LEFT, a box of 70 x 8.4 becomes { 0, -8.4, 70, 8.4 } and hangs below the
        // object's origin.
        return { -place.x * width, -place.y * height, width, height };
    }
};

TextRenderer::TextRenderer() : data(std::make_unique<Data>()) {}
TextRenderer::~TextRenderer() = default;

void TextRenderer::SetText(std::string text)
{
    data->Set(data->text, std::move(text));
}
const std::string& TextRenderer::GetText() const
{
    return data->text;
}
void TextRenderer::SetFontSize(float size)
{
    data->Set(data->fontSize, size);
}
float TextRenderer::GetFontSize() const
{
    return data->fontSize;
}
void TextRenderer::SetPivot(TextPivot pivot)
{
    // Moves the box but changes no line, so the layout needn't become stale.
    data->pivot = pivot;
}
void TextRenderer::SetAlign(TextAlign align)
{
    // Goes through Set because centred text is broken differently from the rest.
    data->Set(data->align, align);
}
void TextRenderer::SetContainerWidth(float width)
{
    data->Set(data->containerWidth, width);
}
void TextRenderer::SetMaxWidth(float width)
{
    data->Set(data->maxWidth, width);
}
void TextRenderer::SetOutlined(bool outlined)
{
    data->outlined = outlined;
}
void TextRenderer::SetFaceColor(Color color)
{
    data->face = color;
}
Color TextRenderer::GetFaceColor() const
{
    return data->face;
}
void TextRenderer::SetOutlineColor(Color color)
{
    data->outline = color;
}
void TextRenderer::SetAlpha(float alpha)
{
    data->face.a = data->outline.a = alpha;
}

float TextRenderer::Width() const
{
    return data->Layout().Width() * data->em;
}
float TextRenderer::Height() const
{
    return data->Layout().Height() * data->em;
}
float TextRenderer::BoxWidth() const
{
    return data->Box().width;
}

Bounds TextRenderer::GetBounds() const
{
    const Rect box = data->Box();
    constexpr float FAR = std::numeric_limits<float>::max();
    Vector2 low{ FAR, FAR }, high{ -FAR, -FAR };
    // Turned or mirrored, the box may have any of its corners outermost, so all four are
    // converted.
    for (const float x : { box.x, box.x + box.width })
        for (const float y : { box.y, box.y + box.height })
        {
            const Vector3 corner = sceneObject->ToWorld({ x, y, 0.0f });
            low = { std::min(low.x, corner.x), std::min(low.y, corner.y) };
            high = { std::max(high.x, corner.x), std::max(high.y, corner.y) };
        }
    return { { (low.x + high.x) / 2.0f, (low.y + high.y) / 2.0f, sceneObject->WorldPosition().z },
             { (high.x - low.x) / 2.0f, (high.y - low.y) / 2.0f, 0.0f } };
}

void TextRenderer::Draw(Renderer& renderer)
{
    // Must come before em and the lines are used: it brings both up to date.
    const Rect box = data->Box();
    const float em = data->em;
    const Renderer::Matrix& matrix = renderer.ObjectMatrix();
    // The length of (c, d) is used rather than d alone, so that a text turned on its side still
    // gets a size. The atlas is asked for glyphs of this height in pixels.
    const float pixels = em * std::hypot(matrix.c, matrix.d) * renderer.PixelScale();
    if (pixels <= 0.0f)
        return;

    // The outline of the whole text lies below all faces.
    GlyphAtlas& atlas = Engine::Get().fonts.Atlas();
    const auto drawAll = [&](bool outline, Color color) {
        if (color.a <= 0.0f)
            return;
        // y grows upwards: the first baseline lies 0.96 em below the top of the box, and each
        // further one 1.2 em lower.
        float baseline = box.y + box.height - TextLayout::ASCENT * em;
        for (const TextLayout::Line& line : data->layout.lines)
        {
            // In a box of 70 a line of 50 leaves 20: it starts at 0, 10 or 20 for left, centred or
            // right.
            const float left = box.x + ALIGN_PLACES[static_cast<int>(data->align)] * (box.width - line.width * em);
            for (const TextLayout::Placed& placed : line.glyphs)
            {
                const GlyphAtlas::Cell cell = atlas.Find(renderer, placed.glyph, pixels, outline);
                // A glyph without a texture leaves its gap, since the places of the others come
                // from the layout.
                if (!cell.texture)
                    continue;
                const Rect place{ left + (placed.x + cell.place.x) * em, baseline + cell.place.y * em,
                                  cell.place.width * em, cell.place.height * em };
                renderer.Quad(*cell.texture, place, cell.source, color);
            }
            baseline -= TextLayout::LINE_HEIGHT * em;
        }
    };
    if (data->outlined)
        drawAll(true, data->outline);
    drawAll(false, data->face);
}
