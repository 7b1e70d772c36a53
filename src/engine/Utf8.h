#pragma once

#include <string_view>

inline constexpr char32_t REPLACEMENT_CHARACTER = 0xFFFD;

/// Takes the next character off the front of a text that isn't empty; a malformed byte counts as one replacement
/// character.
char32_t TakeCharacter(std::string_view& utf8);
/// How long a text is for its reader, however many bytes its letters take.
int CountLetters(std::string_view utf8);
