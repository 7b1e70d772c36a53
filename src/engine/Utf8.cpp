/*
 * Decodes UTF-8 from the front of a view, one character at a time. Each call takes at least one
 * byte, which is what ends the loop of CountLetters.
 */
#include "engine/Utf8.h"

#include <cstdint>

char32_t TakeCharacter(std::string_view& utf8)
{
    const uint8_t first = utf8[0];
    const size_t length = first < 0x80   ? 1
                          : first < 0xC2 ? 0
                          : first < 0xE0 ? 2
                          : first < 0xF0 ? 3
                          : first < 0xF5 ? 4
                                         : 0;
    // Keeps the bits that belong to the character: 0xE2 has length 3, and 0xE2 & 0x0F leaves 2.
    char32_t character = length < 2 ? first : first & (0x7F >> length);
    bool valid = length > 0 && length <= utf8.size();
    for (size_t i = 1; valid && i < length; ++i)
    {
        valid = (utf8[i] & 0xC0) == 0x80;
        character = character << 6 | (utf8[i] & 0x3F);
    }
    // Indexed by length; refuses characters written with more bytes than they need.
    constexpr char32_t SMALLEST[] = { 0, 0, 0x80, 0x800, 0x10000 };
    const bool surrogate = character >= 0xD800 && character < 0xE000;
    valid = valid && character >= SMALLEST[length] && character <= 0x10FFFF && !surrogate;
    // After a malformed start only one byte goes, so a good character right behind it is still
    // found.
    utf8.remove_prefix(valid ? length : 1);
    return valid ? character : REPLACEMENT_CHARACTER;
}

int CountLetters(std::string_view utf8)
{
    int count = 0;
    for (; !utf8.empty(); ++count)
        TakeCharacter(utf8);
    return count;
}
