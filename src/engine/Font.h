#pragma once

#include <cstdint>
#include <memory>
#include <vector>

class GlyphAtlas;

/// One character of one of the fonts. Lengths are in em and the same for every size.
struct Glyph
{
    int font = -1; // -1: no font has it; it takes room and draws nothing
    uint32_t index = 0;
    float advance = 0.0f;
};

/// A glyph in pixels: how much of each pixel it covers. Left and top count from the pen on the baseline, y up.
struct GlyphPicture
{
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<uint8_t> coverage;
};

/// The game's fonts, one standing in for the characters that the one before doesn't have.
class FontStore
{
public:
    FontStore();
    ~FontStore();

    /// All digits are equally wide.
    const Glyph& Find(char32_t character);
    /// The face, or the line around it with the face cut out, at that many pixels an em.
    GlyphPicture Rasterise(const Glyph& glyph, float pixels, bool outline);
    /// The glyphs that the renderer has already.
    GlyphAtlas& Atlas() { return *atlas; }

private:
    struct Data;
    std::unique_ptr<Data> data;
    std::unique_ptr<GlyphAtlas> atlas;
};
