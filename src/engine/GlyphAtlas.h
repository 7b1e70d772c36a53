#pragma once

#include "engine/Font.h"
#include "engine/Geometry.h"

#include <memory>
#include <unordered_map>
#include <vector>

class Renderer;
class Texture;

/// Keeps drawn glyphs on textures. Sizes go in steps of the square root of 2, so that a text that grows or shrinks
/// needs few of them. When there are many pages, one that hasn't been used for seconds is filled anew.
class GlyphAtlas
{
public:
    explicit GlyphAtlas(FontStore& fonts);
    ~GlyphAtlas();

    struct Cell
    {
        const Texture* texture = nullptr; // null: nothing to draw
        Rect source;                      // pixels of the texture
        Rect place;                       // em, from the pen on the baseline, y up
    };

    /// At least that many pixels an em. The cell is good for the picture that is being drawn.
    Cell Find(Renderer& renderer, const Glyph& glyph, float pixels, bool outline);

private:
    struct Shelf
    {
        int y, height, used;
    };
    struct Page
    {
        std::unique_ptr<Texture> texture;
        std::vector<Shelf> shelves;
        double lastUse = 0.0;
    };
    struct Entry
    {
        Cell cell;
        int page = -1;
    };

    Entry Make(Renderer& renderer, const Glyph& glyph, int step, bool outline);
    /// The page that has room, with the place in it.
    int Reserve(Renderer& renderer, int width, int height, int& x, int& y);
    static bool Fit(Page& page, int width, int height, int& x, int& y);

    FontStore& fonts;
    std::vector<Page> pages;
    std::unordered_map<uint64_t, Entry> entries;
};
