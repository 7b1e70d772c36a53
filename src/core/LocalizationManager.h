#pragma once

#include "engine/Scene.h"

#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

/// Every text the player sees, by key, in the language of this run.
class LocalizationManager : public Component
{
public:
    static LocalizationManager* instance;

    static constexpr int AUTOMATIC = -1, GERMAN = 0, ENGLISH = 1, PORTUGUESE = 2, RUSSIAN = 3, CHINESE_SIMPLIFIED = 4,
                         CHINESE_TRADITIONAL = 5, SPANISH = 6;

    LocalizationManager();
    ~LocalizationManager() override;

    int currentLanguageID = ENGLISH;

    /// "Undefined" for a key that the language doesn't have.
    const std::string& GetText(std::string_view key) const;
    /// Takes effect at the next start.
    void SetLanguageID(int id);
    std::string GetLanguageStringByID(int id) const;
    /// The word that joins two items of a list.
    std::string GetConnector() const;
    /// One of the two Chinese languages in the Chinese edition: smaller fonts, other templates.
    bool IsChinese() const;

private:
    void ReadLanguage(const std::string& file);
    bool HasLanguage(int id) const { return languages.contains(id); }
    const std::string* Find(std::string_view key) const;

    const bool chineseEdition;
    std::map<int, std::unordered_map<std::string, std::string>> languages; // by language, then by key
};

/// Whether the name of a system's language, such as "zh_CN", means the simplified writing.
bool IsSimplifiedChinese(const std::string& systemLanguage);

/// The text of a key.
const std::string& GetText(std::string_view key);

/// Every occurrence of every placeholder replaced: GetText("X", {{"$NUMBER", "3"}}). Longer names go first, so that
/// "$NUMBER" leaves "$NUMBER1" alone.
std::string GetText(std::string_view key, std::initializer_list<std::pair<std::string_view, std::string>> replacements);
/// What stands between joined texts: ": ", ", " or ". ", for which Chinese has wide signs of its own, or the " "
/// between two sentences, which it leaves out.
std::string Sign(const std::string& western);
std::string FillPlaceholders(std::string text, std::vector<std::pair<std::string_view, std::string>> replacements);
/// What the player reads: without the marks that steer the line breaks.
std::string WithoutMarkup(std::string text);
std::string Replace(std::string text, std::string_view placeholder, std::string_view value);
