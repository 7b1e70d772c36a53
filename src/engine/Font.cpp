/*
 * Finds the glyph for a character in a fixed list of fonts and turns it into a picture of
 * coverage, either the face or the outline around it. Find asks Look the first time a character
 * comes up and keeps the answer; advances are in em and hold for every size, while Rasterise works
 * in pixels. Both use the faces that the constructor opens. A font that doesn't open is passed
 * over, and without FreeType texts still have widths but no pictures.
 */
#include "engine/Font.h"

#include "engine/Device.h"
#include "engine/FontFile.h"
#include "engine/GlyphAtlas.h"

#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <algorithm>
#include <array>
#include <cmath>
#include <string>
#include <unordered_map>

namespace
{
struct FontFile
{
    const char* name;
    /// How far the outline reaches beyond the face, in em.
    float outline;
    /// How much thicker than in the file the strokes are drawn, in em, so that all scripts look equally strong.
    float bolder;
};

// The order is the preference: Look takes the first font that has the character. The place in this
// list is also the index into faces and digitAdvances.
constexpr FontFile FONT_FILES[] = {
    { "Cantarell-ExtraBold.otf", 0.08f, 0.0f },
    { "wqy-microhei.ttc", 0.07f, 0.02f },
};

/// The glyphs of the digits that are made for columns of numbers.
constexpr const char* TABULAR_DIGITS[] = {
    "zero.tf", "one.tf", "two.tf", "three.tf", "four.tf", "five.tf", "six.tf", "seven.tf", "eight.tf", "nine.tf",
};

constexpr float ADVANCE_WITHOUT_FONT = 0.6f;
constexpr char32_t FIRST_WIDE_CHARACTER = 0x2e80;

/// What the glyph covers, cut to the given box of pixels (y up).
void Cover(FT_Glyph glyph, GlyphPicture& picture, std::vector<uint8_t>& coverage)
{
    coverage.assign(static_cast<size_t>(picture.width) * picture.height, 0);
    // With false the caller's glyph lives on, and the local pointer moves to a new bitmap glyph,
    // which is freed below. On failure the coverage stays zero.
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, false) != 0)
        return;
    const auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
    // The shift from bitmap to picture: with picture.left -3 and drawn->left 1, x0 is 4 and column
    // 0 lands in column 4. The loops leave out what falls outside the box.
    const int x0 = drawn->left - picture.left, y0 = picture.top - drawn->top;
    const int rows = static_cast<int>(drawn->bitmap.rows), columns = static_cast<int>(drawn->bitmap.width);
    for (int y = std::max(0, -y0); y < std::min(rows, picture.height - y0); ++y)
        for (int x = std::max(0, -x0); x < std::min(columns, picture.width - x0); ++x)
            coverage[static_cast<size_t>(y + y0) * picture.width + x + x0] =
                drawn->bitmap.buffer[y * drawn->bitmap.pitch + x];
    FT_Done_Glyph(glyph);
}
}

struct FontStore::Data
{
    FT_Library library = nullptr;
    FT_Stroker stroker = nullptr;
    std::array<FT_Face, std::size(FONT_FILES)> faces{};
    std::array<float, std::size(FONT_FILES)> digitAdvances{};
    std::unordered_map<char32_t, Glyph> glyphs;

    void Open(size_t font);
    Glyph Look(char32_t character) const;
    float Advance(size_t font, uint32_t index) const;
};

void FontStore::Data::Open(size_t font)
{
    faces[font] = OpenFont(library, FONT_FILES[font].name);
    if (!faces[font])
    {
        Log(std::string("Font not found or damaged: ") + FONT_FILES[font].name);
        return;
    }
    // The widest digit sets the width for all ten, so that columns of numbers line up even without
    // glyphs made for them.
    for (char32_t digit = U'0'; digit <= U'9'; ++digit)
        digitAdvances[font] = std::max(digitAdvances[font], Advance(font, FT_Get_Char_Index(faces[font], digit)));
}

float FontStore::Data::Advance(size_t font, uint32_t index) const
{
    if (FT_Load_Glyph(faces[font], index, FT_LOAD_NO_SCALE) != 0)
        return ADVANCE_WITHOUT_FONT;
    // Both are in the font's own units: 600 with 1000 to the em make 0.6.
    return static_cast<float>(faces[font]->glyph->metrics.horiAdvance) / faces[font]->units_per_EM;
}

Glyph FontStore::Data::Look(char32_t character) const
{
    const bool isDigit = character >= U'0' && character <= U'9';
    for (size_t font = 0; font < faces.size(); ++font)
    {
        if (!faces[font])
            continue;
        uint32_t index = 0;
        // Index 0 means that the glyph is missing, and the search goes on with the plain digit.
        if (isDigit && FT_HAS_GLYPH_NAMES(faces[font]))
            index = FT_Get_Name_Index(faces[font], TABULAR_DIGITS[character - U'0']);
        if (index != 0)
            return { static_cast<int>(font), index, Advance(font, index) };
        index = FT_Get_Char_Index(faces[font], character);
        if (index != 0)
            return { static_cast<int>(font), index, isDigit ? digitAdvances[font] : Advance(font, index) };
    }
    // Font -1 marks a character that no open font has, for which Rasterise gives an empty picture.
    // It still takes up room: a full em from FIRST_WIDE_CHARACTER on, 0.6 below.
    return { -1, 0, character >= FIRST_WIDE_CHARACTER ? 1.0f : ADVANCE_WITHOUT_FONT };
}

FontStore::FontStore() : data(std::make_unique<Data>()), atlas(std::make_unique<GlyphAtlas>(*this))
{
    if (FT_Init_FreeType(&data->library) != 0)
    {
        Log("Texts can't be drawn: FreeType doesn't start");
        return;
    }
    FT_Stroker_New(data->library, &data->stroker);
    for (size_t font = 0; font < std::size(FONT_FILES); ++font)
        data->Open(font);
}

FontStore::~FontStore()
{
    // The stroker was made with the library and must go before it.
    if (data->stroker)
        FT_Stroker_Done(data->stroker);
    if (data->library)
        FT_Done_FreeType(data->library); // closes the faces too
}

const Glyph& FontStore::Find(char32_t character)
{
    const auto known = data->glyphs.find(character);
    if (known != data->glyphs.end())
        return known->second;
    // Misses are kept too. References into an unordered_map outlast later insertions, so the
    // result stays valid while the store lives.
    return data->glyphs.emplace(character, data->Look(character)).first->second;
}

GlyphPicture FontStore::Rasterise(const Glyph& glyph, float pixels, bool outline)
{
    GlyphPicture picture;
    if (glyph.font < 0 || !data->stroker)
        return picture;
    const FT_Face face = data->faces[glyph.font];
    // FreeType counts in 64ths of a point, and at 72 dpi a point is a pixel: 50 pixels are 3200.
    const auto size = static_cast<FT_F26Dot6>(std::lround(pixels * 64.0f));
    FT_Glyph inner = nullptr;
    if (FT_Set_Char_Size(face, size, size, 72, 72) != 0 ||
        FT_Load_Glyph(face, glyph.index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0 ||
        face->glyph->format != FT_GLYPH_FORMAT_OUTLINE)
        return picture;
    const long bolder = std::lround(FONT_FILES[glyph.font].bolder * pixels * 64.0f);
    FT_Outline_Embolden(&face->glyph->outline, bolder);
    // Emboldening grows the shape to the right and upwards; moving it back by half keeps it
    // centred.
    FT_Outline_Translate(&face->glyph->outline, -bolder / 2, -bolder / 2);
    if (FT_Get_Glyph(face->glyph, &inner) != 0)
        return picture;

    // The same glyph as inner until stroking makes a new one. If that fails, the plain face is
    // drawn instead.
    FT_Glyph line = inner;
    if (outline)
    {
        const float radius = FONT_FILES[glyph.font].outline * pixels;
        FT_Stroker_Set(data->stroker, std::lround(radius * 64.0f), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND,
                       0);
        if (FT_Glyph_Stroke(&line, data->stroker, false) != 0)
            line = inner;
    }

    FT_BBox box;
    // Taken from the line, the larger shape, so that both coverages fit one box. The mode rounds
    // outwards to whole pixels.
    FT_Glyph_Get_CBox(line, FT_GLYPH_BBOX_PIXELS, &box);
    picture = { static_cast<int>(box.xMin),
                static_cast<int>(box.yMax),
                static_cast<int>(box.xMax - box.xMin),
                static_cast<int>(box.yMax - box.yMin),
                {} };

    if (line != inner)
    {
        // The line keeps clear of the face, so that fading texts don't turn grey, but is whole below its soft edge.
        std::vector<uint8_t> covered;
        Cover(line, picture, picture.coverage);
        Cover(inner, picture, covered);
        // The stroke is a ring, so max fills it with the face first. The second factor then cuts
        // the face out: where covered is 191 it is 255, at 223 it is 128, and at 255 nothing is
        // left.
        for (size_t i = 0; i < covered.size(); ++i)
            picture.coverage[i] = static_cast<uint8_t>(std::max(picture.coverage[i], covered[i]) *
                                                       std::min(255, 4 * (255 - covered[i])) / 255);
    }
    else
        Cover(inner, picture, picture.coverage);

    // Without an outline both names mean one glyph, which must be freed only once.
    if (line != inner)
        FT_Done_Glyph(line);
    FT_Done_Glyph(inner);
    return picture;
}
