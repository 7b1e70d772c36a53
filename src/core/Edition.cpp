#include "core/Edition.h"

#include "engine/Engine.h"

#include <algorithm>
#include <array>

namespace
{
Edition MainEdition()
{
    Edition edition;
    edition.CHINESE_VERSION = edition.BRANNOCK_VERSION = false;
    return edition;
}

Edition ChatEdition()
{
    Edition edition = MainEdition();
    edition.USE_VOSSIK_AS_CURRENCY = true;
    return edition;
}
}

Edition Edition::Choose(const std::string& name, const std::string& systemLanguage)
{
    if (name == "chinese")
        return {};
    if (name == "main")
        return MainEdition();
    if (name == "chat")
        return ChatEdition();
    if (!name.empty())
        Log("There is no edition \"" + name + "\": chinese, main or chat");
    return systemLanguage.starts_with("zh") ? Edition() : MainEdition();
}

Edition Edition::OfThisRun()
{
    const StartOptions& options = Engine::Get().options;
    Edition edition = Choose(options.edition, SystemLanguage());
    if (options.tutorial == false)
        edition.DEBUG_START_WITH_TUTORIAL = edition.SHOW_HINTS = false;
    constexpr std::array SEASONS = { "none", "spring", "summer", "halloween", "winter" };
    const auto season = std::ranges::find(SEASONS, options.season);
    if (season != SEASONS.end())
        edition.CURRENT_SEASON_TYPE = static_cast<SeasonType>(season - SEASONS.begin());
    else if (!options.season.empty())
        Log("There is no season \"" + options.season + "\": none, spring, summer, halloween or winter");
    return edition;
}

std::string Edition::Name() const
{
    return CHINESE_VERSION ? "chinese" : USE_VOSSIK_AS_CURRENCY ? "chat" : "main";
}

std::string Edition::SeasonName() const
{
    constexpr std::array NAMES = { "", "spring", "summer", "halloween", "winter" };
    return NAMES[static_cast<size_t>(CURRENT_SEASON_TYPE)];
}
