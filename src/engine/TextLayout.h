#pragma once

#include "engine/Font.h"

#include <string_view>
#include <vector>

/// Where each glyph of a text stands, in em: lines from the top down, x from the left end of its own line.
struct TextLayout
{
    struct Placed
    {
        Glyph glyph;
        float x;
    };
    struct Line
    {
        std::vector<Placed> glyphs;
        float width = 0.0f;
    };

    static constexpr float LINE_HEIGHT = 1.2f;
    /// From the top of a line to its baseline: capitals and Chinese characters stand in the middle of the line.
    static constexpr float ASCENT = 0.96f;

    std::vector<Line> lines;

    float Width() const;
    float Height() const { return static_cast<float>(lines.size()) * LINE_HEIGHT; }

    /// Breaks at "\n" and <br>, and where a line would be wider than the limit (em, 0: none), but never inside
    /// <nobr>...</nobr>. The blanks at which a line is broken hang over its end and don't count. Balanced, the lines of
    /// a paragraph become about equally long, so that no word stands alone in the last one.
    static TextLayout Make(FontStore& fonts, std::string_view text, float widthLimit, bool balanced = false);
};
