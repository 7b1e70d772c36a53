/*
 * Loads the texts from the XML files of the languages folder, settles on one language for the run
 * and answers look-ups by key. The constructor does the loading and the choice, and publishes
 * itself through the static instance, by which the free functions reach it. Those still work
 * without a manager: they give "Undefined", or the western sign. The second half fills
 * placeholders into finished texts and strips markup; it needs no manager.
 */
#include "core/LocalizationManager.h"

#include "core/Edition.h"
#include "engine/Engine.h"

#include <algorithm>
#include <array>
#include <filesystem>

#include <pugixml.hpp>

namespace
{
const std::string UNDEFINED = "Undefined";

/// By what a system calls its language. The Chinese edition knows only English beside the two kinds of Chinese.
int LanguageOf(const std::string& system, bool chineseEdition)
{
    // English is tested before the edition, so an English system gets English in the Chinese
    // edition too.
    if (system.starts_with("en"))
        return LocalizationManager::ENGLISH;
    // Here every other system ends up with Chinese: "zh_CN" gives the simplified kind, "zh_TW" the
    // traditional one, and so does "de".
    if (chineseEdition)
        return IsSimplifiedChinese(system) ? LocalizationManager::CHINESE_SIMPLIFIED
                                           : LocalizationManager::CHINESE_TRADITIONAL;
    // Chinese is not in this list, so outside the Chinese edition a "zh_CN" system falls through
    // to English.
    constexpr std::pair<const char*, int> LANGUAGES[] = {
        { "de", LocalizationManager::GERMAN },
        { "pt", LocalizationManager::PORTUGUESE },
        { "ru", LocalizationManager::RUSSIAN },
        { "es", LocalizationManager::SPANISH },
    };
    for (const auto& [name, id] : LANGUAGES)
        if (system.starts_with(name))
            return id;
    return LocalizationManager::ENGLISH;
}

bool WritesChinese(int language)
{
    return language == LocalizationManager::CHINESE_SIMPLIFIED || language == LocalizationManager::CHINESE_TRADITIONAL;
}
}

bool IsSimplifiedChinese(const std::string& system)
{
    const auto names = [&](const char* part) { return system.find(part) != system.npos; };
    // A bare "zh" counts as simplified; a region or script such as "zh_HK" or "zh-Hant" makes it
    // traditional.
    return system.starts_with("zh") && !names("TW") && !names("HK") && !names("MO") && !names("Hant");
}

LocalizationManager* LocalizationManager::instance = nullptr;

LocalizationManager::LocalizationManager() : chineseEdition(Edition::OfThisRun().CHINESE_VERSION)
{
    instance = this;
    const Engine& engine = Engine::Get();

    std::vector<std::filesystem::path> files;
    // With an error code the iterator of a folder that isn't there is simply empty; without it the
    // constructor would throw.
    std::error_code missing;
    for (const auto& entry : std::filesystem::directory_iterator(engine.options.assetFolder + "/languages", missing))
        if (entry.path().extension() == ".xml")
            files.push_back(entry.path());
    // A directory is listed in no fixed order. Sorting makes it certain which file wins when two
    // of them give the same key for the same language.
    std::ranges::sort(files);
    for (const auto& file : files)
        ReadLanguage(file.string());

    const int chosen = engine.preferences.GetInt("language_selected", AUTOMATIC);
    const int automatic = LanguageOf(SystemLanguage(), chineseEdition);
    // Rather a foreign language than none.
    const int anyLanguage = languages.empty() ? ENGLISH : languages.begin()->first;
    // The last loaded language in this list wins, so the order runs from the weakest wish to the
    // strongest. If the preference is AUTOMATIC (-1), no language normally has that ID, and the
    // system's language stands.
    for (const int language : { anyLanguage, ENGLISH, automatic, chosen })
        if (HasLanguage(language))
            currentLanguageID = language;
    if (!HasLanguage(ENGLISH))
        Log("The English texts are missing in " + engine.options.assetFolder + "/languages");
}

LocalizationManager::~LocalizationManager()
{
    // If a newer manager has already taken the place, it stays.
    if (instance == this)
        instance = nullptr;
}

void LocalizationManager::ReadLanguage(const std::string& file)
{
    pugi::xml_document document;
    // Spaces around a text belong to it.
    const auto result = document.load_file(file.c_str(), pugi::parse_default | pugi::parse_ws_pcdata_single);
    const pugi::xml_node root = document.child("Language");
    if (!result || !root.attribute("ID"))
    {
        Log("This language file can't be read: " + file);
        return;
    }
    // Files with the same ID add to one another, as the entry is made only once.
    auto& texts = languages[root.attribute("ID").as_int()];
    for (const pugi::xml_node text : root.children())
        if (text.type() == pugi::node_element)
        {
            // A text may come in several nodes, such as plain text beside CDATA, so their values
            // are joined. A key without content gets an empty text, not "Undefined".
            std::string value;
            for (const pugi::xml_node part : text.children())
                value += part.value();
            texts.emplace(text.attribute("key").value(), std::move(value)); // the first text of a key holds
        }
}

const std::string* LocalizationManager::Find(std::string_view key) const
{
    // The pointer leads into the map, which is filled only by the constructor, so it holds as long
    // as the manager does.
    const auto language = languages.find(currentLanguageID);
    if (language == languages.end())
        return nullptr;
    const auto text = language->second.find(std::string(key));
    return text == language->second.end() ? nullptr : &text->second;
}

const std::string& LocalizationManager::GetText(std::string_view key) const
{
    const std::string* text = Find(key);
    return text ? *text : UNDEFINED;
}

void LocalizationManager::SetLanguageID(int id)
{
    // currentLanguageID stays as it is; only the constructor reads this preference.
    Preferences& preferences = Engine::Get().preferences;
    preferences.SetInt("language_selected", id);
    preferences.Flush();
}

std::string LocalizationManager::GetLanguageStringByID(int id) const
{
    // The place in the list is the ID: 4 gives "LANGUAGE_ZH_SIMP". AUTOMATIC and all IDs from 7 up
    // get the automatic entry.
    constexpr std::array NAMES = { "LANGUAGE_DE",      "LANGUAGE_EN",      "LANGUAGE_PT", "LANGUAGE_RU",
                                   "LANGUAGE_ZH_SIMP", "LANGUAGE_ZH_TRAD", "LANGUAGE_ES" };
    return GetText(id >= 0 && id < static_cast<int>(NAMES.size()) ? NAMES[id] : "LANGUAGE_AUTOMATIC");
}

std::string LocalizationManager::GetConnector() const
{
    return currentLanguageID == RUSSIAN ? " и " : " & ";
}

bool LocalizationManager::IsChinese() const
{
    return chineseEdition && WritesChinese(currentLanguageID);
}

const std::string& GetText(std::string_view key)
{
    return LocalizationManager::instance ? LocalizationManager::instance->GetText(key) : UNDEFINED;
}

std::string GetText(std::string_view key, std::initializer_list<std::pair<std::string_view, std::string>> replacements)
{
    return FillPlaceholders(GetText(key), replacements);
}

std::string Sign(const std::string& western)
{
    const LocalizationManager* texts = LocalizationManager::instance;
    if (!texts || !WritesChinese(texts->currentLanguageID))
        return western;
    // The whole string must match. ":" and ": " share one wide sign without a space after it; a
    // sign that isn't listed comes back unchanged.
    constexpr std::pair<const char*, const char*> CHINESE[] = {
        { ":", "：" }, { ": ", "：" }, { ", ", "，" }, { ". ", "。" }, { " ", "" },
    };
    for (const auto& [sign, wide] : CHINESE)
        if (western == sign)
            return wide;
    return western;
}

std::string FillPlaceholders(std::string text, std::vector<std::pair<std::string_view, std::string>> replacements)
{
    // Names of equal length keep the caller's order. A value already put in is searched again for
    // the names that follow.
    std::ranges::stable_sort(replacements, std::greater(), [](const auto& entry) { return entry.first.size(); });
    for (const auto& [placeholder, value] : replacements)
        text = Replace(std::move(text), placeholder, value);
    return text;
}

std::string WithoutMarkup(std::string text)
{
    // "<no<nobr>br>" becomes "<nobr>" in the first pass and empty in the second. The loop ends
    // when a pass takes nothing out.
    for (size_t before = 0; before != text.size();) // taking one out may put another together
    {
        before = text.size();
        text = Replace(Replace(std::move(text), "<nobr>", ""), "</nobr>", "");
    }
    return text;
}

std::string Replace(std::string text, std::string_view placeholder, std::string_view value)
{
    // The search goes on behind the inserted value, so a value that contains its own placeholder
    // can't keep the loop running. The placeholder itself must not be empty, as that is found
    // everywhere.
    for (size_t at = text.find(placeholder); at != text.npos; at = text.find(placeholder, at + value.size()))
        text.replace(at, placeholder.size(), value);
    return text;
}
