/*
 * Breaks a text into lines and gives each glyph its x, all in em. Read turns the bytes into
 * Characters, takes out the tags and marks where a line may begin. Make cuts these into paragraphs
 * and has each broken by BreakLines, which fills one line after another, or by BreakEvenly, which
 * repeats BreakLines with narrower limits. The lines are spans into the vector that Make holds, so
 * they must not outlive it.
 */
#include "engine/TextLayout.h"
#include "engine/Utf8.h"

#include <algorithm>
#include <span>
#include <string>

namespace
{
struct Character
{
    char32_t code;
    Glyph glyph;
    /// Inside <nobr>: no break between this one and the next.
    bool holdsNext;
    // Depends on the character before as well, so Read fills it in once all are known; the first
    // character keeps false.
    bool mayBeginLine = false;
};

using Characters = std::span<const Character>;

bool IsOneOf(char32_t code, std::u32string_view set)
{
    return set.find(code) != std::u32string_view::npos;
}

// Takes in everything from this code upwards, so Japanese, Korean and emoji are broken like
// Chinese too.
bool IsChinese(char32_t code)
{
    return code >= 0x2e80;
}

constexpr std::u32string_view NEVER_FIRST = U"!),.:;?]}%’”…、。〉》」』】〕〗！），．：；？］｝％·—";
constexpr std::u32string_view NEVER_LAST = U"([{‘“〈《「『【〔〖（［｛$";

// A break is possible after a blank or on either side of a Chinese character. In "a b" it lies
// before the b, not before the blank, so blanks stay at the end of the upper line. Closing marks
// don't begin a line, even after a blank.
bool MayBreakBetween(const Character& before, const Character& after)
{
    const bool isChinese = IsChinese(before.code) || IsChinese(after.code);
    const bool mayEnd = before.code == U' ' || (isChinese && !IsOneOf(before.code, NEVER_LAST));
    return mayEnd && !before.holdsNext && after.code != U' ' && !IsOneOf(after.code, NEVER_FIRST);
}

std::vector<Character> Read(FontStore& fonts, std::string_view text)
{
    std::vector<Character> characters;
    // No character takes less than one byte, so this is always enough.
    characters.reserve(text.size());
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
            // The last character inside the tag may be parted from what follows it; without this
            // the hold would reach one character too far.
            if (!characters.empty())
                characters.back().holdsNext = false;
        }
        else if (skip("<br>") || skip("<br/>"))
            characters.push_back({ U'\n', {}, false });
        else if (const char32_t code = TakeCharacter(text); code != U'\r')
            characters.push_back({ code, fonts.Find(code), holds });
    }
    // Waits for the whole text, because a closing tag still changes holdsNext of a character
    // already read.
    for (size_t i = 1; i < characters.size(); ++i)
        characters[i].mayBeginLine = MayBreakBetween(characters[i - 1], characters[i]);
    return characters;
}

/// How many characters stand in the first line of a paragraph.
size_t LengthOfLine(Characters paragraph, float widthLimit)
{
    // 0 means that no break was found yet; a line can't break before its first character.
    size_t lastBreak = 0;
    float width = 0.0f;
    for (size_t i = 0; i < paragraph.size(); ++i)
    {
        width += paragraph[i].glyph.advance;
        // The first character is taken however wide it is. Otherwise a line could be empty and
        // BreakLines would never end.
        if (i == 0)
            continue;
        // Noted before the width is tested, as the character that is too wide may itself begin the
        // next line. With advances of 1 and a limit of 5, "abc def" overflows at the e and breaks
        // before the d, after 4 characters.
        if (paragraph[i].mayBeginLine)
            lastBreak = i;
        // The small allowance absorbs rounding errors in the sum. A blank never overflows, but its
        // width counts for the characters after it.
        const bool tooWide = widthLimit > 0.0f && width > widthLimit + 0.001f && paragraph[i].code != U' ';
        if (!tooWide)
            continue;
        // A word wider than a whole line is broken where the line ends.
        if (lastBreak == 0 && !paragraph[i - 1].holdsNext)
            lastBreak = i;
        // Still 0 within a <nobr> that began with the line: the line then runs past the limit
        // until a break is allowed.
        if (lastBreak > 0)
            return lastBreak;
    }
    return paragraph.size();
}

std::vector<Characters> BreakLines(Characters paragraph, float widthLimit)
{
    std::vector<Characters> lines;
    for (;;)
    {
        Characters& line = lines.emplace_back(paragraph.first(LengthOfLine(paragraph, widthLimit)));
        // Has to come before the blanks are cut off, or they would begin the next line.
        paragraph = paragraph.subspan(line.size());
        if (paragraph.empty())
            return lines;
        // The last line has already returned and keeps its blanks. A line of nothing but blanks
        // keeps one.
        while (line.size() > 1 && line.back().code == U' ')
            line = line.first(line.size() - 1);
    }
}

// A word's trailing blanks count here, so with advances of 1 "ab cd" gives 3.
float WidthOfLongestWord(Characters paragraph)
{
    float longest = 0.0f, width = 0.0f;
    for (const Character& character : paragraph)
    {
        width = (character.mayBeginLine ? 0.0f : width) + character.glyph.advance;
        longest = std::max(longest, width);
    }
    return longest;
}

/// Within the narrowest limit that takes no further line and breaks no word, all lines are about equally long.
std::vector<Characters> BreakEvenly(Characters paragraph, float widthLimit)
{
    constexpr float CLOSE_ENOUGH = 0.2f;
    std::vector<Characters> lines = BreakLines(paragraph, widthLimit);
    // A single line has nothing to even out: equal bounds skip the loop. The same happens when a
    // word is wider than the limit, since the difference is then negative.
    float tooNarrow = lines.size() > 1 ? WidthOfLongestWord(paragraph) : widthLimit;
    while (widthLimit - tooNarrow > CLOSE_ENOUGH)
    {
        // Halves the range each time: the limit comes down while the number of lines stays the
        // same, otherwise the lower bound goes up. From 12 em apart it takes six rounds to get
        // below 0.2.
        const float middle = (tooNarrow + widthLimit) / 2.0f;
        std::vector<Characters> narrower = BreakLines(paragraph, middle);
        const bool fits = narrower.size() == lines.size();
        (fits ? widthLimit : tooNarrow) = middle;
        if (fits)
            lines = std::move(narrower);
    }
    return lines;
}
}

float TextLayout::Width() const
{
    float width = 0.0f;
    for (const Line& line : lines)
        width = std::max(width, line.width);
    return width;
}

TextLayout TextLayout::Make(FontStore& fonts, std::string_view text, float widthLimit, bool balanced)
{
    const std::vector<Character> characters = Read(fonts, text);
    TextLayout layout;
    for (Characters rest = characters;;)
    {
        const Characters paragraph(rest.begin(), std::ranges::find(rest, U'\n', &Character::code));
        for (const Characters& words :
             balanced ? BreakEvenly(paragraph, widthLimit) : BreakLines(paragraph, widthLimit))
        {
            Line& line = layout.lines.emplace_back();
            line.glyphs.reserve(words.size());
            for (const Character& character : words)
            {
                // The width so far is the x of the next glyph: advances of 0.5 give 0, 0.5 and 1.
                line.glyphs.push_back({ character.glyph, line.width });
                line.width += character.glyph.advance;
            }
        }
        // No line end is left. Empty text thus has one empty line, and text that ends in a line
        // end has an empty last one.
        if (paragraph.size() == rest.size())
            return layout;
        rest = rest.subspan(paragraph.size() + 1);
    }
}
