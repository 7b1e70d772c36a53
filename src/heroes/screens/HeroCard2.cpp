/*
 * Builds a hero's card once from the HeroData, with no updates afterwards. Create makes a scaled
 * holder and the background, then each Add method hangs its own section on that holder. Positions
 * are in unscaled card units, measured from the lower left corner with y going up, and the
 * constants below split the height into boxes. The hero must not be null.
 */
#include "heroes/screens/HeroCard2.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroNeedBar.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/LevelPrefab.h"

// The card from the top down: title, portrait, gold, needs.
constexpr float WIDTH = HeroCard2::CARD_DEFAULT_WIDTH, HEIGHT = HeroCard2::CARD_DEFAULT_HEIGHT;
constexpr float TOP_BOX = 100.0f, PORTRAIT_BOX = 240.0f, GOLD_BOX = 70.0f, BORDER = 22.0f;
// Counted down from the top edge, so the portrait ends 340 below it. AddGold hangs its row from
// this line, and changing a box height moves what lies beneath.
constexpr float PORTRAIT_TOP = HEIGHT - TOP_BOX, PORTRAIT_BOTTOM = PORTRAIT_TOP - PORTRAIT_BOX;

namespace
{
/// Two cards side by side fit on the screen.
float CardScale()
{
    const float w = static_cast<float>(Engine::Get().ScreenWidth()),
                h = static_cast<float>(Engine::Get().ScreenHeight());
    constexpr float TWO_CARDS = (WIDTH + 16.0f) * 1.1f * 2.0f;
    // Follows the screen height, with 7.5 percent more on small screens that aren't tall. For 540
    // by 800 the ratio is 1.48, so 0.417 becomes about 0.448. If two cards would then be too wide,
    // the width decides instead.
    const float scale = h / 1920.0f * (h / w < 1.6f && w <= 599.0f ? 1.075f : 1.0f);
    return TWO_CARDS * scale > w ? w / TWO_CARDS : scale;
}

ShinyFX& ShineAt(SceneObject* parent, Place place, float size, float intensity)
{
    SceneObject* object = PrefabFactory::Create(PrefabFactory::SHINY_FX, parent);
    object->SetPosition(place.x, place.y, place.z);
    ShinyFX& shine = *object->Get<ShinyFX>();
    shine.Create(size, intensity);
    shine.SetBaseScale(0.5f);
    return shine;
}
}

void HeroCard2::Create(const HeroData* hero)
{
    cardScaler = CardScale();
    heroCardHolder = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    heroCardHolder->SetScale(cardScaler);
    // A super hero's background wins if both flags are set.
    SpriteAt(heroCardHolder, { WIDTH / 2.0f, HEIGHT / 2.0f, 0.0f },
             hero->isSuperHero      ? "GFX/HeroCard/herocard_special_432x592"
             : hero->isSuperVillain ? "GFX/HeroCard/herocard_evil_432x592"
                                    : "GFX/HeroCard/herocard_420x552");
    AddPortrait(*hero);
    AddTitle(*hero);
    AddGold(*hero);
    AddNeeds(*hero);
}

void HeroCard2::AddPortrait(const HeroData& hero)
{
    // Scales a picture to the card's width less 36, whatever its own size. A width of 0 is left
    // unscaled to avoid dividing by it.
    const auto fitted = [&](float z, const std::string& path) -> SpriteRenderer& {
        SpriteRenderer& picture = SpriteAt(heroCardHolder, { WIDTH / 2.0f, PORTRAIT_BOTTOM, z }, path);
        if (picture.NativeWidth() > 0.0f)
            picture.sceneObject->SetScale((WIDTH - 2.0f * BORDER + 8.0f) / picture.NativeWidth());
        return picture;
    };
    fitted(-0.01f, "GFX/HeroCard/portrait_heroes_gradient").color = hero.cardBackgroundColor;
    fitted(-0.02f, "GFX/" + hero.cardPortrait);

    const Place corner{ WIDTH - BORDER, PORTRAIT_TOP, -0.04f };
    // A hero above the city's level gets a shine, placed behind the badge.
    if (hero.level > Game().playerData->cityLevel)
        ShineAt(heroCardHolder, { corner.x - 22.0f, corner.y - 22.0f, -0.03f }, 1.5f, 0.65f);
    LevelBadgeAt(heroCardHolder, corner, hero.level).sceneObject->SetScale(1.4f);
}

void HeroCard2::AddTitle(const HeroData& hero)
{
    constexpr Color NEAR_BLACK{ 0.15f, 0.15f, 0.15f }, GREY{ 0.25f, 0.25f, 0.25f };
    constexpr float ROOM = WIDTH - 4.0f * BORDER;
    // Both lines lie within the 100 units of TOP_BOX, 42 and 76 below the upper edge.
    TextAt(heroCardHolder, { WIDTH / 2.0f, HEIGHT - 42.0f, -0.03f }, hero.GetClassAsString(), 32,
           { .face = NEAR_BLACK, .outlined = false, .room = ROOM });
    TextAt(heroCardHolder, { WIDTH / 2.0f, HEIGHT - 76.0f, -0.03f },
           hero.GetRaceAsString() + Sign(", ") + Words("LEVEL").text + " " + std::to_string(hero.level), 26,
           { .face = GREY, .outlined = false, .room = ROOM });
}

void HeroCard2::AddGold(const HeroData& hero)
{
    constexpr Color YELLOW{ 1.0f, 1.0f, 0.0f };
    constexpr float Y = PORTRAIT_BOTTOM - GOLD_BOX / 2.0f, GAP = 40.0f;
    const TextRenderer& text = TextAt(heroCardHolder, { WIDTH / 2.0f, Y, -0.03f }, HUDManager::GetNumberText(hero.gold),
                                      28, { .face = YELLOW });
    // The icons sit 40 beyond the ends of the text, so the text has to exist before they can be
    // placed. An 80 wide number puts them 80 from the centre.
    const float half = TextWidth(text) / 2.0f;
    SpriteAt(heroCardHolder, { WIDTH / 2.0f + half + GAP, Y, -0.03f }, "GFX/HUD/gold", 0.42f);
    SpriteAt(heroCardHolder, { WIDTH / 2.0f - half - GAP, Y, -0.03f }, "GFX/Items/icon_shop_loot6_112", 0.55f);

    // With 650 gold at level 5 in a city of level 8, only the first holds (over 500, not over
    // 800), and the shine is the weaker one. With 900 both hold and it is stronger. Exactly 500
    // doesn't count.
    const bool richForLevel = hero.gold > 100 * hero.level,
               richForCity = hero.gold > 100 * Game().playerData->cityLevel;
    if (richForLevel || richForCity)
        ShineAt(heroCardHolder, { WIDTH / 2.0f + half + GAP, Y, -0.02f }, 1.25f,
                richForLevel && richForCity ? 0.85f : 0.65f);
}

void HeroCard2::AddNeeds(const HeroData& hero)
{
    constexpr Color GREY{ 0.3f, 0.3f, 0.3f };
    TextRenderer& headline = TextAt(heroCardHolder, { WIDTH / 2.0f, 124.0f, -0.03f },
                                    Words("HERO_NEEDS").text + Sign(":"), 36, { .face = GREY, .outlined = false });
    headline.sceneObject->SetScale(9.6f);
    SceneObject* bar = PrefabFactory::Create(PrefabFactory::HERO_NEED_BAR, heroCardHolder);
    bar->SetPosition(34.0f, 38.0f, 0.0f);
    // Passes a fifth of the width that is left after 72 and both borders.
    bar->Get<HeroNeedBar>()->CreateNeedBar(&hero, (WIDTH - 72.0f - 2.0f * BORDER) / 5.0f, 12.0f);
}
