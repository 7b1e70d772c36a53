/*
 * Turns numbers and spans of seconds into the text that a screen shows. SetNumberText writes the
 * result of GetNumberText straight into an object, and CountdownToLongString hands spans under an
 * hour to CountdownToString. Clock times drop part seconds, and negative time reads as zero.
 */
#include "core/LocalizationManager.h"
#include "engine/Clock.h"
#include "engine/Text.h"
#include "ui/hud/HUDManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int MOST_SEPARATORS = 3;
constexpr int HOURS_SHOWN_AS_DAYS = 72;

int64_t WholeSeconds(float seconds)
{
    return seconds > 0.0f ? static_cast<int64_t>(seconds) : 0;
}

std::string TwoDigits(int64_t number)
{
    return (number < 10 ? "0" : "") + std::to_string(number);
}
}

std::string HUDManager::GetNumberText(int64_t number)
{
    const LocalizationManager* texts = LocalizationManager::instance;
    const char separator = texts && texts->currentLanguageID == LocalizationManager::GERMAN ? '.' : ',';

    std::string text = std::to_string(number);
    const int firstDigit = number < 0 ? 1 : 0;
    int place = static_cast<int>(text.size()) - 3;
    // Inserting from the right leaves the places further left valid: 1234567 becomes 1234,567 and
    // then 1,234,567. The minus is no digit, so -123 gets no separator.
    for (int i = 0; i < MOST_SEPARATORS && place > firstDigit; ++i, place -= 3)
        text.insert(place, 1, separator);
    return text;
}

void HUDManager::SetNumberText(SceneObject* object, int number)
{
    if (TextRenderer* text = object->Get<TextRenderer>())
        text->SetText(GetNumberText(number));
}

std::string HUDManager::CountdownToString(float seconds)
{
    const int64_t whole = WholeSeconds(seconds);
    return std::to_string(whole / 60) + ":" + TwoDigits(whole % 60);
}

std::string HUDManager::CountdownToLongString(float seconds)
{
    const int64_t whole = WholeSeconds(seconds);
    const int64_t hours = whole / 3600;
    // Days round up, so 73 hours read as 4.
    if (hours >= HOURS_SHOWN_AS_DAYS)
        return std::to_string(static_cast<int64_t>(std::ceil(double(seconds) / SECONDS_PER_DAY))) + " " +
               GetText("DAYS");
    if (hours == 0)
        return CountdownToString(seconds);
    return std::to_string(hours) + ":" + TwoDigits(whole / 60 % 60) + ":" + TwoDigits(whole % 60);
}
