#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

/// What stands in a text in place of a placeholder; whole numbers get their thousands separated.
struct Filling
{
    std::string_view placeholder;
    std::string value;

    Filling(std::string_view placeholder, std::string value) : placeholder(placeholder), value(std::move(value)) {}
    Filling(std::string_view placeholder, int number);
    Filling(std::string_view placeholder, int64_t number);
};

/// Text for the player. A literal is a key of the language files, a std::string is the finished text:
///
///     "DOORS"   { "DOORS_DESC", { { "$NUMBER", doors } } }   employee.name
struct Words
{
    std::string text;

    Words() = default;
    Words(const char* key);
    Words(const char* key, std::initializer_list<Filling> fillings);
    Words(std::string text) : text(std::move(text)) {}
};

/// "Ends in 2:05:09"; from three days on it counts days.
std::string TimerLine(const Words& label, float seconds);
/// For a clock that is raced against: "Still 125:09".
std::string MinutesLine(const Words& label, float seconds);
