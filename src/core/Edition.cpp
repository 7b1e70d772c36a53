/*
 * Builds the table of switches for one run. Choose maps a name to an edition, each variant being a
 * few changes to the defaults, and OfThisRun then applies the tutorial and season start options on
 * top.
 */
#include "core/Edition.h"

#include "engine/Engine.h"

#include <algorithm>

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
    // A name that matches none, empty or not, ends here: "zh-TW" gets the defaults, "en" gets
    // main.
    return systemLanguage.starts_with("zh") ? Edition() : MainEdition();
}

Edition Edition::OfThisRun()
{
    const StartOptions& options = Engine::Get().options;
    Edition edition = Choose(options.edition, SystemLanguage());
    if (options.tutorial == false)
        edition.DEBUG_START_WITH_TUTORIAL = edition.SHOW_HINTS = false;
    const auto season = std::ranges::find(SEASON_NAMES, options.season);
    // The index is the enum value: "halloween" is entry 3, HALLOWEEN. An unknown name keeps the
    // default season.
    if (season != std::end(SEASON_NAMES))
        edition.CURRENT_SEASON_TYPE = static_cast<SeasonType>(season - SEASON_NAMES);
    return edition;
}

std::string Edition::Name() const
{
    return CHINESE_VERSION ? "chinese" : USE_VOSSIK_AS_CURRENCY ? "chat" : "main";
}

std::string Edition::SeasonName() const
{
    return CURRENT_SEASON_TYPE == SeasonType::NONE ? "" : SEASON_NAMES[static_cast<size_t>(CURRENT_SEASON_TYPE)];
}
