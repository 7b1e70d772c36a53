#include "support/ScreenCheck.h"

#include "core/LocalizationManager.h"
#include "engine/Text.h"
#include "support/LoadedGame.h"
#include "ui/BaseMenu.h"

#include <cmath>
#include <cstdlib>

#include <gtest/gtest.h>

namespace
{
constexpr std::pair<int, int> sizes[] = { { 1080, 1920 }, { 720, 1280 }, { 1080, 2340 }, { 1536, 2048 } };
constexpr int LANGUAGES = 7;

void CollectTexts(const SceneObject& object, std::vector<const TextRenderer*>& texts)
{
    if (object.HasLeft() || !object.IsActive())
        return;
    const TextRenderer* text = object.Get<TextRenderer>();
    if (text && text->enabled && !text->GetText().empty() && text->GetFaceColor().a > 0.0f)
        texts.push_back(text);
    for (const Ref<SceneObject>& child : object.Children())
        CollectTexts(*child, texts);
}

bool Overlap(const Bounds& a, const Bounds& b)
{
    constexpr float TOLERANCE = 4.0f; // lines have air above and below
    return std::abs(a.center.x - b.center.x) + TOLERANCE < a.extents.x + b.extents.x &&
           std::abs(a.center.y - b.center.y) + TOLERANCE < a.extents.y + b.extents.y;
}

void CheckTexts(const SceneObject& screen, float width, float height)
{
    std::vector<const TextRenderer*> texts;
    CollectTexts(screen, texts);
    const bool scrolls = screen.Get<ScrollableMenu>();
    for (size_t i = 0; i < texts.size(); ++i)
    {
        const std::string& text = texts[i]->GetText();
        const Bounds place = texts[i]->GetBounds();
        EXPECT_NE(text, "Undefined");
        EXPECT_EQ(text.find('$'), text.npos) << text;
        EXPECT_TRUE(place.center.x >= place.extents.x && place.center.x + place.extents.x <= width)
            << "Outside the screen: " << text;
        EXPECT_TRUE(scrolls || (place.center.y >= place.extents.y && place.center.y + place.extents.y <= height))
            << "Outside the screen: " << text;
        for (size_t k = 0; k < i; ++k)
            EXPECT_FALSE(Overlap(place, texts[k]->GetBounds())) << text << " / " << texts[k]->GetText();
    }
}
}

ScreenCheck::ScreenCheck(const StartOptions& options, int language) : game(options)
{
    constexpr float CURTAIN = 4.0f; // the loading picture fades
    LocalizationManager::instance->currentLanguageID = language;
    if (options.mode != RunMode::OFFSCREEN)
        return;
    pictureFolder = std::getenv("PICTURES");
    game.Seconds(CURTAIN);
}

void ScreenCheck::Look(const std::string& name, SceneObject* screen)
{
    const Engine& engine = *game.engine;
    const std::string size = std::to_string(engine.ScreenWidth()) + "x" + std::to_string(engine.ScreenHeight());
    SCOPED_TRACE(name + ", " + size + ", language " + std::to_string(LocalizationManager::instance->currentLanguageID));
    ASSERT_TRUE(screen) << "It doesn't open";
    const Ref<SceneObject> keep = screen;
    game.Seconds(0.5f);
    CheckTexts(*screen, engine.ScreenWidth(), engine.ScreenHeight());
    if (!pictureFolder.empty())
        game.Screenshot(pictureFolder + "/" + name + "-" + size + ".png");
}

void InEverySize(const std::function<void(ScreenCheck&)>& visit)
{
    for (const auto& [width, height] : sizes)
        for (int language = 0; language < LANGUAGES; ++language)
        {
            const bool takesPictures = std::getenv("PICTURES") && language == LocalizationManager::ENGLISH;
            StartOptions options;
            options.screenWidth = width;
            options.screenHeight = height;
            options.mode = takesPictures ? RunMode::OFFSCREEN : RunMode::HEADLESS;
            ScreenCheck check(options, language);
            if (LocalizationManager::instance->HasText("ABORT")) // else not translated yet
                visit(check);
        }
}
