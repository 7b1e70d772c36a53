/*
 * Draws the title picture with its loading bar, hint and login buttons, and sets the pace of the
 * loading. Init builds the parts; after that OnStep lets the bar chase the loading step and allows
 * the next step once it has caught up. The hint appears as soon as the player's level or score
 * earns one, and the login buttons take the bar's place when the loading asks for them.
 * StartFadeOver ends all this: from then on only the fade runs, and it disposes of the screen.
 */
#include "core/LoadingScreen.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/PrefabFactory.h"
#include "engine/Curtain.h"
#include "engine/Engine.h"
#include "services/ServerConfig.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <span>

namespace
{
constexpr float SPACER = 32.0f, BAR_HEIGHT = 48.0f, BAR_FRAME = 8.0f;
constexpr float PICTURE_WIDTH = 1080.0f, PICTURE_HEIGHT = 1920.0f;
constexpr float ICON_SCALE = 0.15f;
constexpr float BUTTON_HEIGHT = 112.0f, LOGIN_HEIGHT = 264.0f;
constexpr int LAST_STEP_OF_BAR = 26;
constexpr const char* FILL = "GFX/Loading/fill32x32";
constexpr const char* CHINESE_NOTICE = "抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n"
                                       "适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。";

/// How many tips there are for a player who has come that far.
struct HintCount
{
    int reached, hints;
};
// The rows must go from high to low, because the first one that is reached counts: level 10 meets
// { 9, 12 } and gets 12 hints, level 1 meets none and gets 0.
constexpr HintCount HINTS_BY_LEVEL[] = { { 16, 17 }, { 11, 16 }, { 9, 12 }, { 7, 9 }, { 2, 8 } };
constexpr HintCount HINTS_BY_SCORE[] = { { 251, 12 }, { 51, 10 }, { 6, 6 } };

// The sprite sits by its centre and is only moved up. Above a y of 168, a picture 200 high at
// scale 0.5 needs its centre at 218, so one at 228 stays.
void PutAbove(SpriteRenderer& sprite, float y)
{
    SceneObject& object = *sprite.sceneObject;
    const Vector3 place = object.Position();
    object.SetPosition(place.x, std::max(place.y, y + sprite.NativeHeight() * object.Scale().y / 2.0f), place.z);
}

int HintsFor(int reached, std::span<const HintCount> table)
{
    const auto row = std::ranges::find_if(table, [&](const HintCount& r) { return reached >= r.reached; });
    return row == table.end() ? 0 : row->hints;
}
}

int LoadingHintNumber(int draw, bool chineseEdition)
{
    // Hints 12 and 13 are moved forward, so players with few hints can get them too: draws 0 to 7
    // give 1, 2, 3, 4, 5, 12, 13 and 6. Up to draw 16 no number comes twice, except in the Chinese
    // edition, where 10 stands in for 11.
    const int hint = draw == 5 || draw == 6 ? draw + 7 : draw >= 7 && draw <= 12 ? draw - 1 : draw + 1;
    return chineseEdition && hint == 11 ? 10 : hint;
}

// ---- Parts

SpriteRenderer& LoadingScreen::AddSprite(const char* path, float x, float y, float z, float spriteScale)
{
    return SpriteAt(splash, { x, y, z }, path, spriteScale);
}

SpriteRenderer& LoadingScreen::AddFill(Color color, float x, float y, float z, float width, float height)
{
    constexpr float NATIVE = 32.0f;
    SpriteRenderer& fill = AddSprite(FILL, x, y, z);
    fill.color = color;
    fill.sceneObject->SetScale(width / NATIVE, height / NATIVE);
    return fill;
}

void LoadingScreen::Init()
{
    scale = GameManager::GetDefaultScale();
    scaledWidth = Engine::Get().ScreenWidth() / scale;
    scaledHeight = Engine::Get().ScreenHeight() / scale;
    contentHolder = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    contentHolder->SetScale(scale);
    // What hangs on splash goes when the fade is darkest; login and fade hang on contentHolder, so
    // that they don't go with it.
    splash = EmptyAt(contentHolder, { 0.0f, 0.0f, 0.0f });

    const float pictureScale = PICTURE_WIDTH / scaledWidth;
    AddSprite("GFX/Loading/Splash_1080x1920_tarnwick_1", scaledWidth / 2.0f, 0.0f, 0.2f, pictureScale)
        .sceneObject->Add<Curtain>();
    const float room = scaledHeight - PICTURE_HEIGHT * pictureScale;
    if (room > 0.0f)
        AddFill(Color::FromHex("#012950"), 0.0f, PICTURE_HEIGHT, 0.2f, scaledWidth, room);
    if (room > -600.0f)
        AddLogo(room, pictureScale);
    AddAgeMark();
    AddBar();
}

/// Short screens get a smaller logo, and none of the chains that it hangs on.
void LoadingScreen::AddLogo(float room, float pictureScale)
{
    const bool chineseEdition = Game().edition.CHINESE_VERSION, simplified = IsSimplifiedChinese(SystemLanguage());
    const char* logo = !chineseEdition ? "GFX/Loading/Logo_splash"
                       : simplified    ? "GFX/Loading/Logo_splash_zh_simplified"
                                       : "GFX/Loading/Logo_splash_zh_traditional";
    // A room of -400 gives a factor of 0.8; from -100 up the logo keeps its full size.
    const float logoScale = pictureScale * (room >= -100.0f ? 1.0f : std::max(room / 2000.0f + 1.0f, 0.5f));
    AddSprite(logo, scaledWidth / 2.0f, scaledHeight, 0.1f, logoScale);
    if (room > -100.0f)
        AddSprite("GFX/Loading/Splash_1080x240_tarnwick_chain", scaledWidth / 2.0f, scaledHeight, 0.15f, pictureScale);

    const int language = LocalizationManager::instance->currentLanguageID;
    if (!chineseEdition || !simplified ||
        (language != LocalizationManager::GERMAN && !LocalizationManager::instance->IsChinese()))
        return;
    const TextStyle style{ .face = { 0.8f, 0.8f, 1.0f, 1.0f }, .wrap = 0.9f * scaledWidth };
    TextRenderer& notice = TextAt(splash, {}, std::string(CHINESE_NOTICE), 22.0f, style);
    const float height = TextHeight(notice), bottom = scaledHeight - 680.0f * logoScale - height;
    notice.sceneObject->SetPosition(scaledWidth / 2.0f, bottom + height / 2.0f, 0.1f);
    // The title picture is bright there.
    AddFill(BLACK.WithAlpha(0.5f), 0.0f, bottom - SPACER / 2.0f, 0.15f, scaledWidth, height + SPACER);
}

void LoadingScreen::AddAgeMark()
{
    if (Game().edition.CHINESE_VERSION && IsSimplifiedChinese(SystemLanguage()))
        ageMark =
            &AddSprite("GFX/Loading/cadpa_12", scaledWidth - 2.0f * SPACER - 60.0f, BAR_HEIGHT + 180.0f, 0.1f, 0.5f);
}

void LoadingScreen::AddBar()
{
    bar = BarAt(splash, { SPACER, SPACER, 0.1f }, "Loading/loadbar_outer", scaledWidth - 2.0f * SPACER, BAR_HEIGHT)
              .sceneObject;
    barFill = &AddSprite("GFX/Loading/loadbar_fill", SPACER + BAR_FRAME, SPACER + BAR_FRAME, 0.05f);
    barFill->sceneObject->SetScale(0.0f, 1.0f);
}

// ---- Steps

void LoadingScreen::OnStep(float seconds)
{
    // The fade destroys parts that the code below uses, so nothing else may run beside it.
    if (fade)
        return FadeOver(seconds);
    PaceLoading(seconds);
    if (!loadingHintCreated)
        AddHint();
    if (login)
        ShowLoginButtons(seconds);
}

void LoadingScreen::PaceLoading(float seconds)
{
    GameManager& game = Game();
    // loadingStep is already the next step here: once step 12 is done it is 13, and the bar goes
    // for 0.5. Numbers below 1 give 0 and pass at once, those above 26 stay at 1.
    const float target = std::clamp(game.loadingStep / static_cast<float>(LAST_STEP_OF_BAR), 0.0f, 1.0f);
    // The bar gains at most 1 a second, so the loading takes at least a second however fast the
    // steps are.
    if (currentPerc < target)
        currentPerc = std::min(currentPerc + seconds, target);
    // This also goes on while the bar is hidden and full, so a waiting step keeps being run again.
    if (currentPerc >= target)
        game.mayContinueLoading = true;
    if (barFill)
        barFill->sceneObject->SetScale(
            currentPerc * (scaledWidth - 2.0f * (SPACER + BAR_FRAME)) / std::max(barFill->NativeWidth(), 1.0f), 1.0f);
}

void LoadingScreen::AddHint()
{
    GameManager& game = Game();
    const int count = game.edition.USE_VOSSIK_AS_CURRENCY ? HintsFor(game.serverConfig->globalScore, HINTS_BY_SCORE)
                                                          : HintsFor(game.maxLevelReached, HINTS_BY_LEVEL);
    // loadingHintCreated stays false, so the next picture tries again, and a level or score set
    // meanwhile can still bring a hint.
    if (count == 0)
        return;
    loadingHintCreated = true;
    const int number = LoadingHintNumber(game.decorationRandom.Range(0, count), game.edition.CHINESE_VERSION);
    const TextStyle style{ .face = { 0.9f, 0.9f, 0.8f, 1.0f },
                           .outline = { 0.0f, 0.3f, 0.0f, 0.85f },
                           .wrap = 0.9f * scaledWidth };
    TextRenderer& text = TextAt(splash, {}, GetText("LOADING_HINT_" + std::to_string(number)), 34.0f, style);
    const float height = TextHeight(text);
    text.sceneObject->SetPosition(scaledWidth / 2.0f, SPACER + 72.0f + height / 2.0f, 0.05f);
    hint = text.sceneObject;
    // A text 40 high reaches from 104 to 144, above the bar that ends at 80, and the band behind
    // it goes up to 152.
    hintHeight = SPACER + BAR_HEIGHT + 32.0f + height;
    hintBand = &AddFill(BLACK.WithAlpha(0.5f), 0.0f, 0.0f, 0.15f, scaledWidth, hintHeight);
    if (ageMark)
        PutAbove(*ageMark, hintHeight + SPACER / 2.0f);
}

// ---- Cloud or not

DefaultButton& LoadingScreen::AddButton(const char* text, float y, float width, EventType event)
{
    DefaultButton& button = ButtonAt(login, { (scaledWidth - width) / 2.0f, y });
    TiledBar& look = BarAt(button.sceneObject, {}, GREEN_BAR, width, BUTTON_HEIGHT);
    TextAt(look.sceneObject, { width / 2.0f, BUTTON_HEIGHT / 2.0f }, text, 40.0f,
           { .room = width - 2.0f * BUTTON_HEIGHT });
    button.CreateDynamic(look.sceneObject, width, BUTTON_HEIGHT, scale,
                         InputControlManager::CONFIRM_SELECTION_Z - 2.0f);
    button.SetClickEvent(event);
    // The order counts: ShowLoginButtons fades by index, and its table has room for two.
    loginButtons.emplace_back(look.sceneObject);
    return button;
}

void LoadingScreen::CreateLoginButtons()
{
    bar->SetActive(false);
    // The fill hangs on splash, not on the bar, so it has to be hidden by itself.
    barFill->enabled = false;
    if (hint)
        hint->SetActive(false);
    if (!hintBand)
        hintBand = &AddFill(BLACK.WithAlpha(0.5f), 0.0f, 0.0f, 0.15f, scaledWidth, 0.0f);

    login = EmptyAt(contentHolder, {});
    const float width = scaledWidth - SPACER;
    AddButton("CLOUD_SAVE_CONNECT", 136.0f, width, GAME_EVENT_PLAY_WITH_CLOUD_CONNECT);
    loginIcon =
        SpriteAt(loginButtons.front(), { 80.0f, BUTTON_HEIGHT / 2.0f }, "GFX/HUD/games_controller_grey").sceneObject;
    AddButton("CLOUD_SAVE_NO_CONNECT", 12.0f, 0.75f * width, GAME_EVENT_PLAY_WITHOUT_CLOUD_CONNECT);
    loginButtons.back()->GetInChildren<TextRenderer>()->SetFaceColor({ 0.8f, 0.8f, 0.8f, 1.0f });

    // The layer covers the whole screen, in screen pixels, and lies one behind the buttons, so
    // that they still get their touches.
    PrefabFactory::Create(PrefabFactory::BLOCKING_LAYER, login)
        ->Get<BlockingLayer>()
        ->Create(0.0f, 0.0f, scaledWidth * scale, scaledHeight * scale,
                 InputControlManager::CONFIRM_SELECTION_Z - 1.0f);
}

/// The band grows, then one button after the other appears.
void LoadingScreen::ShowLoginButtons(float seconds)
{
    // Runs to 1.5 in 0.375 seconds. At 1.0 the band and the lower button are done, while the upper
    // one is half seen and its text, which starts at half, is still invisible.
    loginButtonStatus = std::min(loginButtonStatus + 4.0f * seconds, 1.5f);
    const float grown = std::min(loginButtonStatus, 1.0f);
    hintBand->sceneObject->SetScale(scaledWidth / 32.0f, (hintHeight + (LOGIN_HEIGHT - hintHeight) * grown) / 32.0f);
    loginIcon->SetScale(ICON_SCALE, ICON_SCALE * loginButtonStatus / 1.5f);
    const float seen[] = { std::max(loginButtonStatus - 0.5f, 0.0f), grown };
    for (size_t i = 0; i < loginButtons.size(); ++i)
    {
        loginButtons[i]->Get<TiledBar>()->SetOpacity(seen[i]);
        loginButtons[i]->GetInChildren<TextRenderer>()->SetAlpha(std::max(2.0f * seen[i] - 1.0f, 0.0f));
    }
}

// ---- The way into the game

void LoadingScreen::StartFadeOver()
{
    fade = &SpriteAt(contentHolder, { 0.0f, 0.0f, -1.0f }, FILL);
    fade->sceneObject->SetScale(scaledWidth / 32.0f, scaledHeight / 32.0f);
    fade->color = BLACK.WithAlpha(0.0f);
}

void LoadingScreen::FadeOver(float seconds)
{
    fadeOverState = std::min(fadeOverState + seconds, 1.0f);
    // Dark at 0.5 and clear again at 1.0: 0.25 and 0.75 both give an alpha of 0.5.
    fade->color.a = fadeOverState <= 0.5f ? 2.0f * fadeOverState : 2.0f * (1.0f - fadeOverState);
    // The title goes while the black hides it, and the second half uncovers the game.
    if (fadeOverState >= 0.5f && splash)
    {
        splash->Destroy();
        if (login)
            login->Destroy();
    }
    if (fadeOverState >= 1.0f)
        Dispose();
}

void LoadingScreen::OnDestroyed()
{
    Log("=============");
}
