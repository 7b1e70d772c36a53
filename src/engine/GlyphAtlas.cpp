/*
 * Draws a glyph once for each size step and outline choice, packs it onto a shared texture page
 * and answers later requests from a map. On a miss, Find calls Make, which rasterises the glyph,
 * gets a place from Reserve and uploads the pixels. Entries refer to pages by index. Pages are
 * therefore emptied and reused but not removed, and emptying one has to drop its entries as well.
 */
#include "engine/GlyphAtlas.h"

#include "engine/Renderer.h"

#include <algorithm>
#include <chrono>
#include <cmath>

namespace
{
constexpr int PAGE_SIZE = 2048;
constexpr size_t PAGES_BEFORE_RENEWAL = 3;
constexpr double SECONDS_UNUSED = 5.0;
/// Steps of the square root of 2, from 8 to 256 pixels an em.
constexpr int SMALLEST_STEP = 6, LARGEST_STEP = 16;

int StepFor(float pixels)
{
    // Rounds up, so that a glyph is scaled down rather than up: 30 pixels give 9.81, thus step 10,
    // which is 32 pixels. The 0.01 keeps an exact 32 from landing on step 11 through a rounding
    // error. Beyond 256 pixels the largest step is scaled up.
    const float step = std::ceil(2.0f * std::log2(std::max(pixels, 1.0f)) - 0.01f);
    return std::clamp(static_cast<int>(step), SMALLEST_STEP, LARGEST_STEP);
}

double Now()
{
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
}

GlyphAtlas::GlyphAtlas(FontStore& fonts) : fonts(fonts) {}
GlyphAtlas::~GlyphAtlas() = default;

GlyphAtlas::Cell GlyphAtlas::Find(Renderer& renderer, const Glyph& glyph, float pixels, bool outline)
{
    if (glyph.font < 0)
        return {};
    const int step = StepFor(pixels);
    // Bit 0 is the outline, the step starts at bit 1, the font at bit 8 and the index at bit 16.
    // Index 5 of font 1 at step 10 with outline gives 327957. Fonts must stay below 256 to keep
    // keys distinct, and a negative one has been turned away above.
    const uint64_t key = static_cast<uint64_t>(glyph.index) << 16 | glyph.font << 8 | step << 1 | (outline ? 1 : 0);
    auto known = entries.find(key);
    if (known == entries.end())
    {
        // Made before it is put into the map, because Make may erase entries when it renews a
        // page.
        const Entry made = Make(renderer, glyph, step, outline);
        known = entries.emplace(key, made).first;
    }
    // Entries without a picture are kept too, with page -1, so they aren't rasterised again. For
    // the others, the time protects the page from renewal.
    if (known->second.page >= 0)
        pages[known->second.page].lastUse = Now();
    return known->second.cell;
}

GlyphAtlas::Entry GlyphAtlas::Make(Renderer& renderer, const Glyph& glyph, int step, bool outline)
{
    const float pixels = std::exp2(step * 0.5f);
    const GlyphPicture picture = fonts.Rasterise(glyph, pixels, outline);
    // An empty pixel all around keeps neighbours out and edges soft when the glyph is scaled.
    const int width = picture.width + 2, height = picture.height + 2;
    if (picture.coverage.empty() || width > PAGE_SIZE || height > PAGE_SIZE)
        return {};

    int x = 0, y = 0;
    const int page = Reserve(renderer, width, height, x, y);
    // Starts out as zeros, which leaves the border transparent. The multiplication then copies the
    // coverage into all four bytes: 0x80 becomes 0x80808080.
    std::vector<uint32_t> rows(static_cast<size_t>(width) * height, 0);
    for (int row = 0; row < picture.height; ++row)
        for (int column = 0; column < picture.width; ++column)
            rows[static_cast<size_t>(row + 1) * width + column + 1] =
                picture.coverage[static_cast<size_t>(row) * picture.width + column] * 0x01010101u;
    pages[page].texture->Update(x, y, width, height, rows.data());

    // Drawn from the middle of that empty pixel, so that nothing beyond it is ever mixed in.
    const Rect source{ x + 0.5f, y + 0.5f, width - 1.0f, height - 1.0f };
    // Covers the same half pixel of border as the source, turned into em. At 32 pixels an em, a
    // picture with left 2 and width 10 starts at 1.5 / 32 and is 11 / 32 wide.
    const Rect place{ (picture.left - 0.5f) / pixels, (picture.top - picture.height - 0.5f) / pixels,
                      source.width / pixels, source.height / pixels };
    return { { pages[page].texture.get(), source, place }, page };
}

int GlyphAtlas::Reserve(Renderer& renderer, int width, int height, int& x, int& y)
{
    for (size_t i = 0; i < pages.size(); ++i)
        if (Fit(pages[i], width, height, x, y))
            return static_cast<int>(i);

    const auto oldest = std::min_element(pages.begin(), pages.end(),
                                         [](const Page& a, const Page& b) { return a.lastUse < b.lastUse; });
    int page = static_cast<int>(oldest - pages.begin());
    // The size is tested first, as there is no oldest page to look at while the list is empty. If
    // even the oldest page was used within the last seconds, another is added, so the count can
    // exceed three.
    if (pages.size() >= PAGES_BEFORE_RENEWAL && oldest->lastUse + SECONDS_UNUSED < Now())
    {
        oldest->shelves.clear();
        // These entries point at places that other glyphs are about to overwrite.
        std::erase_if(entries, [&](const auto& entry) { return entry.second.page == page; });
    }
    else
    {
        page = static_cast<int>(pages.size());
        pages.push_back({ renderer.CreateTexture(PAGE_SIZE, PAGE_SIZE), {}, Now() });
    }
    // Finds room for certain: the page has no shelves, and Make has refused anything larger than a
    // page.
    Fit(pages[page], width, height, x, y);
    return page;
}

bool GlyphAtlas::Fit(Page& page, int width, int height, int& x, int& y)
{
    const auto take = [&](Shelf& shelf) {
        x = shelf.used;
        y = shelf.y;
        shelf.used += width;
        return true;
    };
    // A shelf takes glyphs of at least three quarters of its height, to waste little: one of 32
    // pixels takes heights from 24 to 32.
    for (Shelf& shelf : page.shelves)
        if (height <= shelf.height && height * 4 >= shelf.height * 3 && shelf.used + width <= PAGE_SIZE)
            return take(shelf);
    const int top = page.shelves.empty() ? 0 : page.shelves.back().y + page.shelves.back().height;
    // Rounding up to a multiple of 8 lets similar heights share a shelf: 21 becomes 24. The last
    // shelf gets what is left of the page, and if that is too low, the page is full.
    const int rounded = std::min((height + 7) / 8 * 8, PAGE_SIZE - top);
    if (rounded < height)
        return false;
    return take(page.shelves.emplace_back(Shelf{ top, rounded, 0 }));
}
