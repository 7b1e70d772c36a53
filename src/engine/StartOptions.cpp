/*
 * Turns the command line into StartOptions. Read walks the arguments, deals with the options that
 * have no value, and hands the others to ReadValue, which picks the field and calls a helper where
 * the text must be checked or converted. Helpers report a bad value by throwing
 * std::invalid_argument with a sentence for the user. Read catches it in one place, prints it and
 * sets mistaken, which tells a mistake from --help, as both return false.
 */
#include "engine/Engine.h"

#include <charconv>
#include <cstdio>
#include <stdexcept>
#include <string_view>

namespace
{
constexpr const char* HELP = R"(Tarnwick, a city for heroes

  --screen WxH               size of the upright screen the game is laid out for (1080x1920)
  --data DIR                 where games and settings are kept
  --edition NAME             main, chinese or chat; without it, the one that speaks your language
  --help                     this text

For whoever tests:

  --season NAME              none, spring, summer, halloween or winter
  --town NAME                a new game starts with a prepared town: small or grown
  --tutorial on|off          off: a new game without intro, tutorial, story scenes and hints
  --host-messages FILE       each line of it is a message from the chat edition's host
  --headless                 without pictures and sound
  --offscreen                with pictures, but without a window
  --seed N                   chance always falls the same way
  --date "YYYY-MM-DD HH:MM"  start at that time
  --steps N                  run that many steps as fast as it goes, then end
  --screenshot FILE          write the last picture to that file (PNG) before ending
)";

// The whole text must be the number: for "12x" from_chars stops at the x, short of the end, and
// the text is refused. Numbers too large for T come back as an error code and are refused too.
template <class T>
T Number(std::string_view name, std::string_view text, T lowest)
{
    T number{};
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    if (result.ec != std::errc() || result.ptr != text.data() + text.size() || number < lowest)
        throw std::invalid_argument(std::string(name) + " needs a whole number, not \"" + std::string(text) + "\".");
    return number;
}

void ReadScreen(StartOptions& options, const std::string& text)
{
    constexpr int SMALLEST = 200, LARGEST = 8192;
    int width = 0, height = 0, length = 0;
    // %n stores how many characters were read, but only if both numbers and the x were found;
    // otherwise length stays 0. "1080x1920px" gives 9 of 11 characters and fails below. Five
    // digits at most keep the numbers within an int.
    std::sscanf(text.c_str(), "%5dx%5d%n", &width, &height, &length);
    // Two limits are enough for both sides: with 200 <= width <= height <= 8192 neither can leave
    // the range. A square still passes. Empty text has the matching length 0 but fails on its
    // width.
    if (length != static_cast<int>(text.size()) || width < SMALLEST || height > LARGEST || width > height)
        throw std::invalid_argument("--screen needs an upright size such as 1080x1920, not \"" + text + "\".");
    options.screenWidth = width;
    options.screenHeight = height;
}

void ReadDate(StartOptions& options, const std::string& text)
{
    const int64_t date = Clock::Parse(text.c_str());
    // A negative result stands for text that can't be read as a date.
    if (date < 0)
        throw std::invalid_argument("--date needs a date such as \"2026-10-31 18:00\", not \"" + text + "\".");
    options.date = date;
}

// Takes exactly these two spellings; "On" or "true" is refused.
bool Switch(const std::string& name, const std::string& text)
{
    if (text != "on" && text != "off")
        throw std::invalid_argument(name + " needs on or off, not \"" + text + "\".");
    return text == "on";
}

// Names of editions, seasons and towns as well as paths are stored as they come, without a check
// here. A new option with a value needs a branch in this chain, or it ends in the last throw.
void ReadValue(StartOptions& options, const std::string& name, const std::string& value)
{
    if (name == "--screen")
        ReadScreen(options, value);
    else if (name == "--data")
        options.dataFolder = value;
    else if (name == "--edition")
        options.edition = value;
    else if (name == "--season")
        options.season = value;
    else if (name == "--town")
        options.town = value;
    else if (name == "--tutorial")
        options.tutorial = Switch(name, value);
    else if (name == "--host-messages")
        options.hostMessages = value;
    else if (name == "--seed")
        options.seed = Number<uint64_t>(name, value, 0);
    else if (name == "--date")
        ReadDate(options, value);
    else if (name == "--steps")
        options.steps = Number(name, value, 0);
    else if (name == "--screenshot")
        options.screenshot = value;
    else
        throw std::invalid_argument("There is no option \"" + name + "\".");
}
}

// The catch belongs to the whole function. Fields set before a mistake was found keep their new
// values, so after false the options are not to be used for a start.
bool StartOptions::Read(int count, char** arguments)
try
{
    // arguments[0] is the program's own name.
    for (int i = 1; i < count; ++i)
    {
        const std::string name = arguments[i];
        // Ends the reading at once: options after it are not looked at, but a mistake before it is
        // reported instead of the help.
        if (name == "--help")
        {
            std::fputs(HELP, stdout);
            return false;
        }
        // Both options write the same field, so the later one wins.
        if (name == "--headless")
            mode = RunMode::HEADLESS;
        else if (name == "--offscreen")
            mode = RunMode::OFFSCREEN;
        else if (const size_t equals = name.find('='); equals != name.npos)
            ReadValue(*this, name.substr(0, equals), name.substr(equals + 1));
        else if (i + 1 < count)
            ReadValue(*this, name, arguments[++i]);
        else
        {
            ReadValue(*this, name, "1"); // says so when there is no such option
            // Reached when the option exists and took the "1"; the value it stored doesn't matter,
            // since Read returns false.
            throw std::invalid_argument(name + " needs a value.");
        }
    }
    // Checked after the loop because the two options may come in either order.
    if (mode == RunMode::HEADLESS && !screenshot.empty())
        throw std::invalid_argument("--headless draws no pictures; take --offscreen for a screenshot.");
    return true;
}
catch (const std::invalid_argument& mistake)
{
    std::fprintf(stderr, "%s\n--help shows what there is.\n", mistake.what());
    mistaken = true;
    return false;
}
