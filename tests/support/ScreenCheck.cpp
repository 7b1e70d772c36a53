/*
 * Runs a screen in a fresh game for a size and a language and reports misplaced texts as test
 * failures. InEverySize starts the game and hands a ScreenCheck to the visitor, which opens a
 * screen and calls Look or Glance. Look lets the game run for half a second, has Glance check and
 * then may save a picture. The checks gather the visible texts from the object tree, then compare
 * their bounds with the screen, with the nearest frame and with one another. Failures and pictures
 * are named by PlaceOf from the size and language in use.
 */
#include "support/ScreenCheck.h"

#include "core/LocalizationManager.h"
#include "engine/Text.h"
#include "support/LoadedGame.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/Scrolling.h"
#include "ui/toolkit/TiledSheet.h"

#include <cmath>
#include <cstdlib>
#include <optional>

#include <gtest/gtest.h>

namespace
{
constexpr std::pair<int, int> SIZES[] = { { 1080, 1920 }, { 720, 1280 }, { 1080, 2340 }, { 1536, 2048 } };
// InEverySize passes the index on as the language id and PlaceOf looks the id up here, so another
// order would mislabel every report.
constexpr const char* LANGUAGES[] = { "de", "en", "pt", "ru", "zh-simp", "zh-trad", "es" }; // by id

void CollectTexts(const SceneObject& object, std::vector<const TextRenderer*>& texts,
                  const ComponentScrollList* list = nullptr)
{
    // Returning here drops the children too, so nothing below a hidden or covered object is
    // checked.
    if (object.HasLeft() || !object.IsActive() || (list && list->IsCovered(object)))
        return;
    // The outermost list stays in charge of everything below it; a list inside it isn't asked.
    list = list ? list : object.Get<ComponentScrollList>();
    const TextRenderer* text = object.Get<TextRenderer>();
    if (text && text->enabled && !text->GetText().empty() && text->GetFaceColor().a > 0.0f)
        texts.push_back(text);
    for (const Ref<SceneObject>& child : object.Children())
        CollectTexts(*child, texts, list);
}

constexpr float INK = 0.85f; // lines have air above and below

bool Overlap(const Bounds& a, const Bounds& b)
{
    // Boxes may touch or cut into each other a little. Two lines with extents of 20 have 0.85 * 40
    // = 34 to keep: 31 apart they are clear (35), 29 apart they overlap (33).
    constexpr float TOLERANCE = 4.0f;
    return std::abs(a.center.x - b.center.x) + TOLERANCE < a.extents.x + b.extents.x &&
           std::abs(a.center.y - b.center.y) + TOLERANCE < INK * (a.extents.y + b.extents.y);
}

/// The frame around an object: the bar, the box or the panel that carries it.
std::optional<Rect> FrameAround(const SceneObject& object)
{
    // The search starts at the parent, so a sheet on the text's own object doesn't count, and the
    // nearest carrier wins.
    for (const SceneObject* carrier = object.Parent(); carrier; carrier = carrier->Parent())
    {
        Vector2 size;
        if (const TiledSheet* frame = carrier->Get<TiledSheet>())
            size = { frame->GetWidth(), frame->GetHeight() };
        else if (const MenuBaseComponent* panel = carrier->Get<MenuBaseComponent>())
            size = { panel->width, panel->GetHeight() };
        else
            continue;
        // Width and height are in the carrier's own units and need its scale before they can be
        // compared with world bounds.
        const Vector3 corner = carrier->WorldPosition(), scale = carrier->WorldScale();
        return Rect{ corner.x, corner.y, size.x * scale.x, size.y * scale.y };
    }
    return std::nullopt;
}

bool IsWithin(const TextRenderer& text, const Rect& frame)
{
    const Bounds place = text.GetBounds(); // lines may be shorter than their container
    const float left = place.center.x - place.extents.x, width = text.Width() * text.sceneObject->WorldScale().x;
    return left >= frame.x && left + width <= frame.x + frame.width &&
           place.center.y - INK * place.extents.y >= frame.y &&
           place.center.y + INK * place.extents.y <= frame.y + frame.height;
}

// For example "options-1080x1920-de".
std::string PlaceOf(const std::string& name)
{
    const Engine& engine = Engine::Get();
    return name + "-" + std::to_string(engine.ScreenWidth()) + "x" + std::to_string(engine.ScreenHeight()) + "-" +
           LANGUAGES[LocalizationManager::instance->currentLanguageID];
}

void CheckTexts(const SceneObject& screen, float width, float height)
{
    std::vector<const TextRenderer*> texts;
    CollectTexts(screen, texts);
    // What lies above or below the screen can be scrolled to, so such a menu is checked sideways
    // only.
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
        const std::optional<Rect> frame = FrameAround(*texts[i]->sceneObject);
        EXPECT_TRUE(!frame || IsWithin(*texts[i], *frame)) << "Outside its frame: " << text;
        // Comparing with earlier texts alone takes each pair once and no text with itself.
        for (size_t k = 0; k < i; ++k)
            EXPECT_FALSE(Overlap(place, texts[k]->GetBounds())) << text << " / " << texts[k]->GetText();
    }
}

/// Each costs a second or more, so only those that were asked for.
bool TakesPictures(const std::string& language)
{
    // The name is searched for within the list, so it must be there in full: "zh" doesn't select
    // "zh-simp".
    const char* wanted = std::getenv("PICTURE_LANGUAGES");
    return std::getenv("PICTURES") && std::string(wanted ? wanted : "en").find(language) != std::string::npos;
}
}

ScreenCheck::ScreenCheck(const StartOptions& options, int language) : game(options, language)
{
    constexpr float CURTAIN = 4.0f; // the loading picture fades
    if (options.mode != RunMode::OFFSCREEN)
        return;
    // OFFSCREEN needs PICTURES to be set, as TakesPictures makes sure: a string can't be assigned
    // from null.
    pictureFolder = std::getenv("PICTURES");
    game.Seconds(CURTAIN);
}

void ScreenCheck::Look(const std::string& name, SceneObject* screen)
{
    // This leaves Look alone; the visitor goes on with its next screen.
    ASSERT_TRUE(screen) << PlaceOf(name) << " doesn't open";
    // Holds on to the screen while the game runs, as Glance still needs it afterwards.
    const Ref<SceneObject> keep = screen;
    game.Seconds(0.5f);
    Glance(name, *screen);
    if (!pictureFolder.empty())
        game.Screenshot(pictureFolder + "/" + PlaceOf(name) + ".png");
}

void ScreenCheck::Glance(const std::string& name, const SceneObject& screen) const
{
    SCOPED_TRACE(PlaceOf(name));
    CheckTexts(screen, game.engine->ScreenWidth(), game.engine->ScreenHeight());
}

void InEverySize(const std::function<void(ScreenCheck&)>& visit, const std::string& town)
{
    for (const auto& [width, height] : SIZES)
        for (size_t language = 0; language < std::size(LANGUAGES); ++language)
        {
            // Language 0 gets the first size, 3 the fourth, 4 the first again. With FEW_SCREENS
            // that makes 7 games instead of 28, and more where pictures are wanted.
            const bool isSample = SIZES[language % std::size(SIZES)] == std::pair(width, height);
            if (std::getenv("FEW_SCREENS") && !isSample && !TakesPictures(LANGUAGES[language]))
                continue;
            StartOptions options;
            options.screenWidth = width;
            options.screenHeight = height;
            options.town = town;
            options.edition = std::string_view(LANGUAGES[language]).starts_with("zh") ? "chinese" : "main";
            options.mode = TakesPictures(LANGUAGES[language]) ? RunMode::OFFSCREEN : RunMode::HEADLESS;
            ScreenCheck check(options, static_cast<int>(language));
            visit(check);
        }
}
