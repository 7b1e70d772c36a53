/*
 * Creates objects from registered templates and swaps a text template for the variant that suits
 * the current language. Callers name the standard path; Create passes it through ForLanguage,
 * which leaves all other paths as they are. RegisterTexts must have run before texts are created,
 * and it registers every variant that ForLanguage can return.
 */
#include "core/PrefabFactory.h"

#include "core/LocalizationManager.h"
#include "engine/Engine.h"
#include "engine/Text.h"

#include <string_view>

namespace
{
/// A text template and its variants for writings that need settings of their own.
struct TextTemplate
{
    const char *standard, *russian, *korean, *simplified, *traditional;
};

// VARIANTS(EMPTY_TEXT_PREFAB) lists that name and the same with _RU, _KO, _CH and _CH_TD, in the
// order of the fields of TextTemplate.
constexpr TextTemplate TEXT_TEMPLATES[] = {
#define VARIANTS(name)                                                                                                 \
    {                                                                                                                  \
        PrefabFactory::name, PrefabFactory::name##_RU, PrefabFactory::name##_KO, PrefabFactory::name##_CH,             \
            PrefabFactory::name##_CH_TD                                                                                \
    }
    VARIANTS(BOTTOM_BAR_TEXT),   VARIANTS(EMPTY_MULTILINE_TEXT_PREFAB), VARIANTS(EMPTY_MULTILINE_PLAIN_TEXT_PREFAB),
    VARIANTS(EMPTY_TEXT_PREFAB), VARIANTS(EMPTY_PLAIN_TEXT_PREFAB),
#undef VARIANTS
};

const char* ForLanguage(const char* path)
{
    constexpr int KOREAN = 8;
    const LocalizationManager* texts = LocalizationManager::instance;
    for (const TextTemplate& text : TEXT_TEMPLATES)
    {
        // Compared as string_view, by content; two plain pointers would be compared by address.
        if (!texts || text.standard != std::string_view(path))
            continue;
        if (texts->currentLanguageID == LocalizationManager::RUSSIAN)
            return text.russian;
        if (texts->currentLanguageID == KOREAN)
            return text.korean;
        // True only in the Chinese edition; elsewhere Chinese texts use the standard template.
        if (texts->IsChinese())
            return texts->currentLanguageID == LocalizationManager::CHINESE_SIMPLIFIED ? text.simplified
                                                                                       : text.traditional;
    }
    return path;
}
}

SceneObject* PrefabFactory::Create(const char* path, SceneObject* parent)
{
    return Engine::Get().scene.prefabs.Create(ForLanguage(path), parent);
}

void PrefabFactory::RegisterTexts()
{
    Prefabs& prefabs = Engine::Get().scene.prefabs;
    const auto add = [&](const char* path, bool outlined) {
        // The flag is captured by value, because the reaction runs when an object is created, long
        // after this call.
        prefabs.Register(path, [outlined](SceneObject& object) { object.Add<TextRenderer>().SetOutlined(outlined); });
    };
    add(EMPTY_NUMBER_TEXT_PREFAB, true);
    // The standard path decides for its whole row: with "Plain" in it, all five go without
    // outline.
    for (const TextTemplate& text : TEXT_TEMPLATES)
        for (const char* path : { text.standard, text.russian, text.korean, text.simplified, text.traditional })
            add(path, std::string_view(text.standard).find("Plain") == std::string_view::npos);
}
