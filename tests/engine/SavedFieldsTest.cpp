/*
 * Checks how records are turned into JSON text and back. A record names its fields once in
 * VisitFields, and that one list serves both Write and Read. The tests compare the exact text,
 * then feed Read with gaps, wrong kinds, numbers out of range and broken text. What cannot be used
 * leaves the default in place, and a text that is no record changes nothing.
 */
#include "engine/SavedFields.h"

#include <bit>
#include <cmath>
#include <limits>

#include <gtest/gtest.h>

namespace
{
enum class Mood
{
    CALM,
    ANGRY
};

// Derived from Object so that a Ref can hold it. Its defaults show up wherever a list element has
// no record of its own.
struct Ware : Object
{
    std::string name = "nothing";
    int amount = 1;

    void VisitFields(FieldVisitor& visit)
    {
        visit("name", name);
        visit("amount", amount);
    }
};

// The defaults of the single fields are not zero, so a kept default can be told from a value that
// was reset.
struct Stall
{
    bool open = true;
    int gold = 7;
    int64_t since = 8;
    float speed = 1.5f;
    double exact = 2.5;
    Mood mood = Mood::ANGRY;
    std::array<int, 3> doors{ 1, 2, 3 };
    std::vector<Ref<Ware>> wares;

    // The order of these calls is the order of the fields in the text; reading accepts any order.
    void VisitFields(FieldVisitor& visit)
    {
        visit("open", open);
        visit("gold", gold);
        visit("since", since);
        visit("speed", speed);
        visit("exact", exact);
        visit("mood", mood);
        visit("doors", doors);
        visit("wares", wares);
    }
};

// Reads into a fresh Stall, so whatever the text leaves out shows its default.
Stall ReadStall(std::string_view json)
{
    Stall stall;
    EXPECT_TRUE(SavedFields::Read(json, stall)) << json;
    return stall;
}
}

TEST(SavedFields, WritesInTheOrderOfTheListAndReadsTheSameBack)
{
    Stall stall;
    // A double cannot hold this number exactly, so its digits must be handled as an integer.
    stall.since = std::numeric_limits<int64_t>::max();
    // Expected as plain 0.1: the shortest digits that give the same float, not those of its value
    // as a double.
    stall.speed = 0.1f;
    stall.exact = 0.1 + 0.2;
    // The empty Ref is written as a record of defaults and comes back as an object, not as null.
    stall.wares = { Make<Ware>(), nullptr };
    stall.wares[0]->name = "Schwert \"\n\xE5\x89\x91";
    const std::string json = SavedFields::Write(stall);
    EXPECT_EQ(
        json,
        "{\"open\":true,\"gold\":7,\"since\":9223372036854775807,\"speed\":0.1,"
        "\"exact\":0.30000000000000004,\"mood\":1,\"doors\":[1,2,3],"
        "\"wares\":[{\"name\":\"Schwert \\\"\\n\xE5\x89\x91\",\"amount\":1},{\"name\":\"nothing\",\"amount\":1}]}");
    Stall back = ReadStall(json);
    EXPECT_EQ(SavedFields::Write(back), json);
}

TEST(SavedFields, KeepsTheDefaultOfWhatIsMissingOrOfAnotherKind)
{
    const Stall other =
        ReadStall(R"({"gold":"12","open":1,"speed":null,"new":[{}],"doors":{"0":4},"wares":5,"since":-3})");
    EXPECT_EQ(other.gold, 7);
    EXPECT_TRUE(other.open);
    EXPECT_EQ(other.speed, 1.5f);
    EXPECT_EQ(other.doors, (std::array{ 1, 2, 3 }));
    EXPECT_TRUE(other.wares.empty());
    // Stands last in the text, so it is reached only if the unknown and unfit values before it
    // were skipped correctly.
    EXPECT_EQ(other.since, -3);

    // Any order, lists of another length, elements that are no records.
    const Stall mixed = ReadStall(R"({"wares":[{"amount":3},"x"],"doors":[9,8,7,6],"gold":5,"open":false})");
    EXPECT_FALSE(mixed.open);
    EXPECT_EQ(mixed.gold, 5);
    // The array keeps its length of three and the fourth number is dropped.
    EXPECT_EQ(mixed.doors, (std::array{ 9, 8, 7 }));
    // The text "x" still takes up a place in the list, filled with a Ware of defaults.
    ASSERT_EQ(mixed.wares.size(), 2u);
    EXPECT_EQ(mixed.wares[0]->amount, 3);
    EXPECT_EQ(mixed.wares[1]->amount, 1);
}

TEST(SavedFields, ClampsNumbersThatAFieldCannotHold)
{
    // 3000000000 is above 2147483647, the largest int, and must not wrap round to a negative
    // number.
    const Stall high = ReadStall(R"({"gold":3000000000,"since":1e30,"speed":1e300})");
    EXPECT_EQ(high.gold, std::numeric_limits<int>::max());
    EXPECT_EQ(high.since, std::numeric_limits<int64_t>::max());
    EXPECT_EQ(high.speed, std::numeric_limits<float>::max());

    Stall broken;
    // JSON has no number for infinity or NaN. The first comes back as the largest float, the
    // second as 0 and not as the default 2.5.
    broken.speed = std::numeric_limits<float>::infinity();
    broken.exact = std::nan("");
    const Stall back = ReadStall(SavedFields::Write(broken));
    EXPECT_EQ(back.speed, std::numeric_limits<float>::max());
    EXPECT_EQ(back.exact, 0.0);
}

TEST(SavedFields, FloatsComeBackBitForBit)
{
    Stall stall;
    stall.speed = 7.038531e-26f;
    EXPECT_EQ(ReadStall(SavedFields::Write(stall)).speed, stall.speed);
    // Walks over about 21,000 positive floats, from the smallest subnormal up to just below
    // infinity, whose pattern is 0x7F800000.
    for (uint64_t bits = 1; bits < 0x7F800000; bits += 100'003)
    {
        stall.speed = std::bit_cast<float>(static_cast<uint32_t>(bits));
        const Stall back = ReadStall(SavedFields::Write(stall));
        ASSERT_EQ(std::bit_cast<uint32_t>(back.speed), bits);
    }
}

TEST(SavedFields, RefusesWhatIsNoRecord)
{
    Stall stall;
    stall.gold = 99;
    // A reader that calls itself for each bracket would run out of stack here.
    const std::string deep = "{\"wares\":" + std::string(5'000'000, '[');
    for (const std::string& text :
         { std::string(), std::string("[]"), std::string("{\"gold\":1"), std::string("{\"gold\":1}}"), deep })
        EXPECT_FALSE(SavedFields::Read(text, stall)) << text.substr(0, 20);
    // Two of the texts hold a readable gold of 1 before they go wrong, so nothing may be stored
    // until the whole text is known to be good.
    EXPECT_EQ(stall.gold, 99);
    // Deep, but well formed.
    EXPECT_TRUE(
        SavedFields::Read("{\"gold\":" + std::string(1'000'000, '[') + std::string(1'000'000, ']') + "}", stall));
}
