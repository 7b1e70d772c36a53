#pragma once

#include <algorithm>
#include <string_view>

/// How long a text is for its reader, whatever its letters take in UTF-8.
inline int CountLetters(std::string_view text)
{
    return static_cast<int>(std::ranges::count_if(text, [](char c) { return (c & 0xC0) != 0x80; }));
}
