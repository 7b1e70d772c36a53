/*
 * Builds the hero list screen: a head with the hero count, one line per hero with portrait, level,
 * gold and needs, and a foot with two averages. InitComponents adds a single box and hands it the
 * hero to show first; the box adds one list row and passes that hero on to its Create. Create then
 * reads the player data and the hero manager as they stand at that moment and fills head, lines
 * and foot from them.
 */
#include "heroes/screens/MenuHeroList.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroManager.h"
#include "heroes/screens/HeroNeedBar.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Scrolling.h"

namespace
{
constexpr float GAP = ComponentScrollList::LINE_GAP, HEIGHT = ComponentScrollList::LINE_HEIGHT;
constexpr float STATUS_X = HEIGHT + GAP;
// Room for five needs side by side, each with its gap. FillLine gives the need bar the same size
// and gap, so the column and the bar have to change together.
constexpr float NEED_SIZE = HEIGHT - 8.0f, NEED_GAP = 2.0f, NEEDS_WIDTH = 5.0f * (NEED_SIZE + NEED_GAP);

// Stretches the plate to the given width and the full line height, whatever the native size of the
// sprite.
void TintedPlateAt(SceneObject* line, float x, float width, Color color)
{
    SpriteRenderer& plate = SpriteAt(line, { x, 0, 0 }, "GFX/HUD/shop_employee_skill_112");
    plate.sceneObject->SetScale(width / plate.NativeWidth(), HEIGHT / plate.NativeHeight());
    plate.color = color;
}

/// A coin of that size, a little to the right of the x.
void CoinAt(SceneObject* parent, float x, float y, float size)
{
    // With x at 100 and a size of 40 the coin is placed at 124, so 4 pixels stay free before it.
    SpriteRenderer& coin = SpriteAt(parent, { x + 4.0f + size / 2.0f, y }, "GFX/HUD/gold");
    coin.sceneObject->SetScale(size / coin.NativeHeight());
}

class ComponentHeroList : public ComponentScrollList
{
public:
    void Create(const HeroData* focus)
    {
        // Goes first, because the steps below fill the head, window, lines and foot that belong to
        // the base list.
        ComponentScrollList::Create();
        const PlayerData& player = *Game().playerData;
        AddHead(player);
        AddHeroes(focus);
        AddAverage(HEIGHT - 34, "LAST_HEROES_ASSETS", player.GetAverageHeroGoldMax());
        AddAverage(HEIGHT - 84, "LAST_HEROES_SPENT", player.GetAverageHeroGoldSpent());
    }

private:
    // What the portrait and the needs leave over; the status plate ends one GAP before the needs
    // begin.
    float StatusWidth() const { return width - NEEDS_WIDTH - STATUS_X - GAP; }

    void AddHead(const PlayerData& player)
    {
        const auto title = [&](Place place, const Words& words, float fontSize, float room) {
            TextAt(head, place, words, fontSize, { .pivot = TextPivot::LEFT_MIDDLE, .room = room });
        };
        const std::string count = std::to_string(player.heroCount) + "/" + std::to_string(player.GetMaxHeroCount());
        title({ 0, HEIGHT - 22 }, GetText("HERO_LIST") + " (" + count + ")", 34, width - 96);
        title({ 0, 24 }, "HERO", 28, HEIGHT);
        title({ STATUS_X, 24 }, "HERO_STATUS", 28, StatusWidth());
        title({ width - NEEDS_WIDTH, 24 }, "HERO_NEEDS", 28, NEEDS_WIDTH - 96);
    }

    /// Whoever came last stands on top.
    void AddHeroes(const HeroData* focus)
    {
        const auto& heroes = Game().heroManager->heroList;
        int focusLine = 0;
        for (auto hero = heroes.rbegin(); hero != heroes.rend(); ++hero)
        {
            // The size before AddLine is the index of the line about to come. With heroes A, B, C
            // and A as focus the lines run C, B, A and focusLine becomes 2; a focus that is empty
            // or not in the list leaves it at 0.
            if (*hero == focus)
                focusLine = static_cast<int>(lines.size());
            SceneObject* line = AddLine();
            // The focus bar wins if the focused hero is a super villain as well.
            if (*hero == focus || (*hero)->isSuperVillain)
                Underlay(line, *hero == focus ? "HUD/default_blue_bar" : "HUD/default_green_gray_bar");
            FillLine(line, **hero);
        }
        ScrollTo(focusLine, 1);
        if (heroes.empty())
            TextAt(window, { width / 2, windowHeight / 2 }, "HINT_SEND_UNICORN", 38, { .wrap = 0.75f * width });
    }

    void FillLine(SceneObject* line, const HeroData& hero) const
    {
        constexpr float COIN = 0.3f * HEIGHT;
        // The gold text moves left by half the coin and its distance, so that text and coin are
        // centred as a pair. A text 60 wide with a coin of 30 makes 94, reaching 47 to either side
        // of the middle.
        const float middle = STATUS_X + StatusWidth() / 2.0f, goldX = middle - (COIN + 4.0f) / 2.0f;
        TintedPlateAt(line, 0, HEIGHT, hero.cardBackgroundColor);
        SpriteAt(line, { HEIGHT / 2 + 2, 4 }, "GFX/" + hero.miniPortrait, HEIGHT / 136.0f);
        TintedPlateAt(line, STATUS_X, StatusWidth(), hero.cardBackgroundColor);
        TextAt(line, { middle, 78 }, GetText("LEVEL") + " " + std::to_string(hero.level), 30,
               { .room = StatusWidth() - GAP });
        const TextRenderer& gold = TextAt(line, { goldX, 32 }, HUDManager::GetNumberText(hero.gold), 30,
                                          { .room = StatusWidth() - GAP - COIN });
        CoinAt(line, goldX + TextWidth(gold) / 2.0f, 32, COIN);
        EmptyAt(line, { width - NEEDS_WIDTH, 4 })->Add<HeroNeedBar>().CreateNeedBar(&hero, NEED_SIZE, NEED_GAP);
    }

    void AddAverage(float y, const char* key, int gold)
    {
        constexpr float COIN = 40.0f;
        // The text leaves just enough room for the coin and the 4 pixels before it, so the coin
        // still ends within the list.
        const TextRenderer& text = TextAt(foot, { 0, y }, GetText(key) + HUDManager::GetNumberText(gold), 32,
                                          { .pivot = TextPivot::LEFT_MIDDLE, .room = width - COIN - 4 });
        CoinAt(foot, TextWidth(text), y, COIN);
    }
};

class MenuComponentHeroList : public MenuBaseComponent
{
public:
    // Reads focus once, so it has to be set before this runs; InitComponents does that in its
    // callback.
    void AddComponents() override { AddRow<ComponentHeroList>().Create(focus); }

    Link<HeroData> focus;
};
}

void MenuHeroList::InitComponents()
{
    AddBox<MenuComponentHeroList>(MenuBaseComponent::MENU_HERO_LIST_BOX, [&](auto& box) { box.focus = focus; });
}
