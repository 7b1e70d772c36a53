/*
 * Checks the encodings in both directions: text to UTF-16, cipher, Base64 and gzip. Decoders
 * return an empty optional for input they can't accept, so the tests compare whole results or
 * expect nothing.
 */
#include "engine/Codecs.h"

#include <gtest/gtest.h>

using namespace codecs;

namespace
{
constexpr DesKey KEY{ 0x01, 0x23, 0x45, 0x67, 0x89, 0xAB, 0xCD, 0xEF };
}

TEST(Codecs, CipherGivesTheKnownValue)
{
    // The 11 characters become 22 bytes in UTF-16, 24 after padding and 32 in Base64.
    const std::string line = ToBase64(Encipher(ToUtf16("{\"gold\":40}"), KEY));
    EXPECT_EQ(line, "eCRq713jzZLFflML4uYV3B/jREzrt2Uz");
    EXPECT_EQ(FromUtf16(*Decipher(*FromBase64(line), KEY)), "{\"gold\":40}");
}

TEST(Codecs, EveryLengthAndByteComesBack)
{
    std::string bytes;
    // Covers the lengths 0 to 299. Since 7 is odd, i * 7 runs through all 256 byte values.
    for (int i = 0; i < 300; ++i)
    {
        EXPECT_EQ(Decipher(Encipher(bytes, KEY), KEY), bytes);
        EXPECT_EQ(FromBase64(ToBase64(bytes)), bytes);
        EXPECT_EQ(Gunzip(Gzip(bytes)), bytes);
        bytes += static_cast<char>(i * 7);
    }
}

TEST(Codecs, Utf16HoldsEveryScript)
{
    const std::string text = "a\xC3\xA9\xD0\x96\xE5\x89\x91\xF0\x9F\x98\x80";
    // The length is given because the text contains zero bytes.
    EXPECT_EQ(ToUtf16(text), std::string("a\0\xE9\0\x16\x04\x51\x52\x3D\xD8\x00\xDE", 12));
    EXPECT_EQ(FromUtf16(ToUtf16(text)), text);
    // Malformed bytes, an overlong form and a cut-off character become replacement characters.
    EXPECT_EQ(FromUtf16(ToUtf16("x\xFF\xC0\x80y\xE5\x89")),
              "x\xEF\xBF\xBD\xEF\xBF\xBD\xEF\xBF\xBDy\xEF\xBF\xBD\xEF\xBF\xBD");
}

TEST(Codecs, MalformedInputGivesNothing)
{
    // An odd number of bytes, then half a surrogate pair, then a pair in the wrong order.
    EXPECT_FALSE(FromUtf16("abc"));
    EXPECT_FALSE(FromUtf16(std::string("\x3D\xD8", 2)));
    EXPECT_FALSE(FromUtf16(std::string("\x00\xDE\x3D\xD8", 4)));
    EXPECT_FALSE(FromBase64("ab$d"));
    EXPECT_FALSE(FromBase64("abc"));

    EXPECT_FALSE(Decipher("", KEY));
    EXPECT_FALSE(Decipher("1234567", KEY));
    // A whole block this time, but its padding doesn't come out right.
    EXPECT_FALSE(Decipher("12345678", KEY));

    const std::string packed = Gzip(std::string(100'000, 'x'));
    EXPECT_FALSE(Gunzip("no gzip at all"));
    EXPECT_FALSE(Gunzip(packed.substr(0, packed.size() - 1)));
    EXPECT_FALSE(Gunzip(packed + "x"));
    // The limit applies to the unpacked size: 100,000 bytes fit exactly and one less is too few.
    EXPECT_FALSE(Gunzip(packed, 99'999));
    EXPECT_TRUE(Gunzip(packed, 100'000));
}
