#include "engine/TextLayout.h"
#include "engine/Utf8.h"

#include <algorithm>
#include <string>

namespace
{
struct Character
{
    char32_t code;
    /// Inside <nobr>: no break between this one and the next.
    bool holdsNext;
};

std::vector<Character> Read(std::string_view text)
{
    std::vector<Character> characters;
    bool holds = false;
    while (!text.empty())
    {
        const auto skip = [&](std::string_view tag) {
            const bool found = text.starts_with(tag);
            text.remove_prefix(found ? tag.size() : 0);
            return found;
        };
        if (skip("<nobr>"))
            holds = true;
        else if (skip("</nobr>"))
        {
            holds = false;
            if (!characters.empty())
                characters.back().holdsNext = false;
        }
        else if (skip("<br>") || skip("<br/>"))
            characters.push_back({ U'\n', false });
        else if (const char32_t code = TakeCharacter(text); code != U'\r')
            characters.push_back({ code, holds });
    }
    return characters;
}

bool IsOneOf(char32_t code, std::u32string_view set)
{
    return set.find(code) != std::u32string_view::npos;
}

bool IsChinese(char32_t code)
{
    return code >= 0x2e80;
}

constexpr std::u32string_view NEVER_FIRST = U"!),.:;?]}%’”…、。〉》」』】〕〗！），．：；？］｝％·—";
constexpr std::u32string_view NEVER_LAST = U"([{‘“〈《「『【〔〖（［｛$";

bool MayBreakBetween(const Character& before, const Character& after)
{
    if (before.holdsNext || after.code == U' ')
        return false;
    if (before.code == U' ')
        return true;
    if (IsOneOf(after.code, NEVER_FIRST) || IsOneOf(before.code, NEVER_LAST))
        return false;
    return IsChinese(before.code) || IsChinese(after.code);
}
}

float TextLayout::Width() const
{
    float width = 0.0f;
    for (const Line& line : lines)
        width = std::max(width, line.width);
    return width;
}

TextLayout TextLayout::Make(FontStore& fonts, std::string_view text, float widthLimit)
{
    const std::vector<Character> characters = Read(text);
    TextLayout layout;

    const auto addLine = [&](size_t from, size_t to, bool broken) {
        while (broken && to > from + 1 && characters[to - 1].code == U' ')
            --to;
        Line& line = layout.lines.emplace_back();
        for (size_t i = from; i < to; ++i)
        {
            const Glyph& glyph = fonts.Find(characters[i].code);
            line.glyphs.push_back({ glyph, line.width });
            line.width += glyph.advance;
        }
    };

    size_t start = 0, lastBreak = 0;
    float width = 0.0f;
    for (size_t i = 0; i < characters.size(); ++i)
    {
        if (characters[i].code == U'\n')
        {
            addLine(start, i, false);
            start = lastBreak = i + 1;
            width = 0.0f;
            continue;
        }
        if (i > start && MayBreakBetween(characters[i - 1], characters[i]))
            lastBreak = i;
        width += fonts.Find(characters[i].code).advance;
        const bool tooWide = widthLimit > 0.0f && width > widthLimit + 0.001f && characters[i].code != U' ';
        if (!tooWide || i == start)
            continue;
        // A word wider than a whole line is broken where the line ends.
        if (lastBreak == start && !characters[i - 1].holdsNext)
            lastBreak = i;
        if (lastBreak == start)
            continue;
        addLine(start, lastBreak, true);
        start = i = lastBreak;
        width = fonts.Find(characters[i].code).advance;
    }
    addLine(start, characters.size(), false);
    return layout;
}
