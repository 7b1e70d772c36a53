/*
 * Builds finished text from keys, fillings and countdowns. A Filling turns its number into text as
 * it is made, so only strings are left when the placeholders are replaced. The two line functions
 * differ just in the countdown that they append.
 */
#include "ui/toolkit/Words.h"

#include "core/LocalizationManager.h"
#include "ui/hud/HUDManager.h"

namespace
{
/// The wide colon of Chinese brings its own room.
const char* BlankAfter(const std::string& label)
{
    return label.ends_with("：") ? "" : " ";
}
}

Filling::Filling(std::string_view placeholder, int number) : Filling(placeholder, int64_t{ number }) {}

Filling::Filling(std::string_view placeholder, int64_t number)
    : placeholder(placeholder), value(HUDManager::GetNumberText(number))
{
}

// An empty key gives empty text without a lookup.
Words::Words(const char* key) : text(*key ? GetText(key) : std::string()) {}

Words::Words(const char* key, std::initializer_list<Filling> fillings) : Words(key)
{
    // The constructor delegated to has already looked up the text that is filled here.
    std::vector<std::pair<std::string_view, std::string>> replacements;
    for (const Filling& filling : fillings)
        replacements.emplace_back(filling.placeholder, filling.value);
    text = FillPlaceholders(std::move(text), std::move(replacements));
}

std::string TimerLine(const Words& label, float seconds)
{
    return label.text + BlankAfter(label.text) + HUDManager::CountdownToLongString(seconds);
}

std::string MinutesLine(const Words& label, float seconds)
{
    return label.text + BlankAfter(label.text) + HUDManager::CountdownToString(seconds);
}
