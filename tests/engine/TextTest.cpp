/*
 * Checks how text is broken into lines, measured and fitted into a box. The layout tests call
 * TextLayout directly and compare the number of glyphs in each line, with limits given as sample
 * texts instead of numbers, so they do not hang on exact letter widths. The last test puts a
 * TextRenderer into a running engine and follows its size through changes of font size, limits,
 * pivot and alignment.
 */
#include "engine/Text.h"
#include "engine/TextLayout.h"
#include "support/Driver.h"

#include <gtest/gtest.h>
#include <string>

namespace
{
// Built at the first use and shared by the tests that lay out text directly.
FontStore& Fonts()
{
    static FontStore fonts;
    return fonts;
}

// A limit of zero means a single unbroken line; the width is in units of the font size.
float Measure(std::string_view text)
{
    return TextLayout::Make(Fonts(), text, 0.0f).Width();
}

/// Glyphs a line: enough to see where it was broken.
std::string LineLengths(std::string_view text, std::string_view limit, bool balanced = false)
{
    std::string lengths;
    // The limit is as wide as this sample text, and an empty sample stands for no limit.
    const float widthLimit = limit.empty() ? 0.0f : Measure(limit);
    for (const TextLayout::Line& line : TextLayout::Make(Fonts(), text, widthLimit, balanced).lines)
        lengths += (lengths.empty() ? "" : " ") + std::to_string(line.glyphs.size());
    return lengths;
}
}

TEST(Text, BreaksLinesWhereReadersExpectIt)
{
    // The blank at a break belongs to neither line: "one two three" has 13 glyphs but breaks into
    // 7 and 5. Tags are not counted. A word that is too long is cut, 6 and 5, unless nobr keeps it
    // whole and lets it stick out.
    const struct
    {
        // A Chinese full stop may not begin a line, so one character moves down with it: 3 4 1
        // instead of 4 4. The digits of 100 stay together, and a dash stays behind the word before
        // it. An empty text still has one line.
        const char *text, *limit, *lengths;
    } cases[] = {
        { "one two three", "", "13" },
        { "one two three", "one two", "7 5" },
        { "one two three", "one two ", "7 5" },
        { "one <nobr>two three</nobr> four", "one two three", "13 4" },
        { "one <nobr>two three</nobr> four", "one two thre", "3 9 4" },
        { "one<br>two\n\nthree", "", "3 3 0 5" },
        { "unbreakable", "unbrea", "6 5" },
        { "<nobr>unbreakable</nobr> word", "unbrea", "11 4" },
        { "获得金币和经验", "获得金", "3 3 1" },
        { "获得金币。和经验", "获得金币", "3 4 1" },
        { "获得100金币", "获得10", "2 4 1" },
        { "one two — three", "one two", "3 5 5" },
        { "", "abc", "0" },
    };
    for (const auto& [text, limit, lengths] : cases)
        EXPECT_EQ(LineLengths(text, limit), lengths) << text << " / " << limit;
}

TEST(Text, LeavesNoWordAloneInTheLastOfCentredLines)
{
    const struct
    {
        // Filling each line would give 13 and 4; instead "three" moves down and the lines become 7
        // and 10. Each paragraph is evened out for itself. Where the long word already fills the
        // limit, nothing can move and "word" stays alone.
        const char *text, *limit, *lengths;
    } cases[] = {
        { "one two three", "one two three four", "13" },
        { "one two three four", "one two three", "7 10" },
        { "one two three<br>five six seven eight", "five six seven eigh", "13 8 11" },
        { "my unbreakable word", "unbreakable", "2 11 4" },
        { "one two <nobr>three four</nobr>", "one two three", "7 10" },
        { "获得金币和经验", "获得金币和经", "4 3" },
    };
    for (const auto& [text, limit, lengths] : cases)
        EXPECT_EQ(LineLengths(text, limit, true), lengths) << text << " / " << limit;
}

TEST(Text, MeasuresWithTheRealFonts)
{
    // Leaves out the 1, which is the measure for the others.
    for (const char digit : std::string("023456789"))
        EXPECT_FLOAT_EQ(Measure(std::string(1, digit)), Measure("1")) << digit;
    EXPECT_GT(Measure(" a "), Measure("a") + 0.3f) << "blanks count";
    // The parts use different scripts, and the width of the whole must be the plain sum of theirs.
    EXPECT_FLOAT_EQ(Measure("Gold Золото 金幣"), Measure("Gold ") + Measure("Золото") + Measure(" 金幣"));

    for (const char32_t character : { U'a', U'Ж', U'獲', U'获' })
        EXPECT_GE(Fonts().Find(character).font, 0) << static_cast<uint32_t>(character);
    EXPECT_NEAR(Measure("Gold Золото"), 5.959f, 0.001f) << "not in the extra bold letters that boxes are laid out for";
    // A byte that is invalid in UTF-8 and a character cut off after two of its three bytes must
    // still take up room.
    EXPECT_GT(Measure("a\xff\xe4\xb8"), Measure("a")) << "damaged text is still a text";
}

TEST(Text, StandsAtItsPivotAndShrinksToFit)
{
    Driver driver({}, [](Engine&) {});
    SceneObject* object = driver.engine->scene.Create("label");
    object->SetScale(12.0f);
    object->SetPosition(100.0f, 200.0f, 0.0f);
    TextRenderer& text = object->Add<TextRenderer>();
    text.SetFontSize(35.0f);
    text.SetText("Gold 金幣");

    const float width = text.Width();
    // A font size of 10 makes one unit of the object: 12 x 35 x 0.1 = 42.
    EXPECT_NEAR(width * 12.0f, 42.0f * Measure("Gold 金幣"), 0.01f);
    text.SetFontSize(70.0f);
    EXPECT_NEAR(text.Width(), 2.0f * width, 0.001f);
    // At size 70 the text is twice as wide as allowed, so it is drawn at half size and its line is
    // as high as at 35. GetFontSize still tells the 70 that was asked for.
    text.SetMaxWidth(width);
    EXPECT_NEAR(text.Width(), width, 0.001f);
    EXPECT_NEAR(text.Height() * 12.0f, 42.0f * TextLayout::LINE_HEIGHT, 0.01f);
    EXPECT_EQ(text.GetFontSize(), 70.0f);

    text.SetPivot(TextPivot::TOP_LEFT);
    const Bounds bounds = text.GetBounds();
    EXPECT_NEAR(bounds.center.x - bounds.extents.x, 100.0f, 0.01f);
    EXPECT_NEAR(bounds.center.y + bounds.extents.y, 200.0f, 0.01f);

    text.SetContainerWidth(width / 2.0f);
    EXPECT_EQ(text.BoxWidth(), width / 2.0f);
    // 84 is 12 x 70 x 0.1, the height of a full-size line before the line spacing. Two lines at
    // half size would not reach this.
    EXPECT_GT(text.Height() * 12.0f, 1.5f * 84.0f * TextLayout::LINE_HEIGHT) << "more than one line";

    text.SetText("one two three four");
    // The same factor of 0.1 turns the measured width into units of the object. Left-aligned, the
    // first line keeps "one two three"; centred, "three" moves down and the longest line is the
    // shorter "three four".
    text.SetContainerWidth(0.1f * text.GetFontSize() * Measure("one two three"));
    const float centred = text.Width();
    text.SetAlign(TextAlign::LEFT);
    EXPECT_GT(text.Width(), centred) << "Only centred lines become equally long";
}
