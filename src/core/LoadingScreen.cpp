#include "core/LoadingScreen.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/PrefabFactory.h"
#include "core/SpriteResourceManager.h"
#include "services/ServerConfig.h"
#include "ui/InputControlManager.h"
#include "ui/TiledBar.h"

#include <algorithm>
#include <span>

namespace
{
constexpr float TEXT_SCALE = 12.0f;
constexpr float SPACER = 32.0f, BAR_HEIGHT = 48.0f, BAR_FRAME = 8.0f;
constexpr float PICTURE_WIDTH = 1080.0f, PICTURE_HEIGHT = 1920.0f;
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
constexpr HintCount hintsByLevel[] = { { 16, 17 }, { 11, 16 }, { 9, 12 }, { 7, 9 }, { 2, 8 } };
constexpr HintCount hintsByScore[] = { { 251, 12 }, { 51, 10 }, { 6, 6 } };

int HintsFor(int reached, std::span<const HintCount> table)
{
    const auto row = std::ranges::find_if(table, [&](const HintCount& r) { return reached >= r.reached; });
    return row == table.end() ? 0 : row->hints;
}

/// Takes touches, and may send an event for a tap.
class TouchArea : public Component, public InputControlElement
{
public:
    explicit TouchArea(EventType event) : event(event) {}

    bool OnClick(float, float) override
    {
        if (event != GAME_EVENT_NONE)
            SendEvent(event);
        return true;
    }
    bool OnMoveStop(float, float) override { return true; }
    bool OnPress(float, float) override { return true; }
    bool OnPressCanceled(float, float) override { return true; }
    bool OnMove(float, float, float) override { return true; }
    bool OnPinchZoom(float, float, float) override { return true; }

private:
    const EventType event;
};
}

int LoadingHintNumber(int draw, bool chineseEdition)
{
    const int hint = draw == 5 || draw == 6 ? draw + 7 : draw >= 7 && draw <= 12 ? draw - 1 : draw + 1;
    return chineseEdition && hint == 11 ? 10 : hint;
}

// ---- Parts

SpriteRenderer& LoadingScreen::AddSprite(const char* path, float x, float y, float z, float spriteScale)
{
    SceneObject* object = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB, splash);
    object->SetPosition(x, y, z);
    object->SetScale(spriteScale);
    SpriteRenderer& sprite = *object->Get<SpriteRenderer>();
    sprite.SetSprite(Game().srm->Load(path));
    return sprite;
}

SpriteRenderer& LoadingScreen::AddFill(Color color, float x, float y, float z, float width, float height)
{
    constexpr float native = 32.0f;
    SpriteRenderer& fill = AddSprite(FILL, x, y, z);
    fill.color = color;
    fill.sceneObject->SetScale(width / native, height / native);
    return fill;
}

TextRenderer& LoadingScreen::AddText(const std::string& text, float fontSize, float y, float z)
{
    SceneObject* object = PrefabFactory::Create(PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, splash);
    object->SetScale(TEXT_SCALE);
    object->SetPosition(scaledWidth / 2.0f, y, z);
    TextRenderer& renderer = *object->Get<TextRenderer>();
    renderer.SetFontSize(fontSize);
    renderer.SetContainerWidth(0.9f * scaledWidth / TEXT_SCALE);
    renderer.SetText(text);
    return renderer;
}

void LoadingScreen::Init()
{
    scale = GameManager::GetDefaultScale();
    scaledWidth = Engine::Get().ScreenWidth() / scale;
    scaledHeight = Engine::Get().ScreenHeight() / scale;
    contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB, sceneObject);
    contentHolder->SetScale(scale);
    splash = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB, contentHolder);

    const float pictureScale = PICTURE_WIDTH / scaledWidth;
    AddSprite("GFX/Loading/Splash_1080x1920_tarnwick_1", scaledWidth / 2.0f, 0.0f, 0.2f, pictureScale);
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
    const float logoScale = pictureScale * (room >= -100.0f ? 1.0f : std::max(room / 2000.0f + 1.0f, 0.5f));
    AddSprite(logo, scaledWidth / 2.0f, scaledHeight, 0.1f, logoScale);
    if (room > -100.0f)
        AddSprite("GFX/Loading/Splash_1080x240_tarnwick_chain", scaledWidth / 2.0f, scaledHeight, 0.15f, pictureScale);

    const int language = LocalizationManager::instance->currentLanguageID;
    if (!chineseEdition || !simplified ||
        (language != LocalizationManager::GERMAN && !LocalizationManager::instance->IsChinese()))
        return;
    TextRenderer& notice = AddText(CHINESE_NOTICE, 22.0f, 0.0f, 0.1f);
    notice.SetFaceColor({ 0.8f, 0.8f, 1.0f, 1.0f });
    const float height = notice.Height() * TEXT_SCALE;
    notice.sceneObject->SetPosition(scaledWidth / 2.0f, scaledHeight - 680.0f * logoScale - height / 2.0f, 0.1f);
}

void LoadingScreen::AddAgeMark()
{
    if (Game().edition.CHINESE_VERSION && IsSimplifiedChinese(SystemLanguage()))
        AddSprite("GFX/Loading/cadpa_12", scaledWidth - 2.0f * SPACER - 60.0f, BAR_HEIGHT + 180.0f, 0.1f, 0.5f);
}

void LoadingScreen::AddBar()
{
    bar = PrefabFactory::Create(PrefabFactory::TILED_BAR, splash);
    bar->SetPosition(SPACER, SPACER, 0.1f);
    bar->Get<TiledBar>()->Create({ "Loading/loadbar_outer" }, scaledWidth - 2.0f * SPACER, BAR_HEIGHT);
    barFill = &AddSprite("GFX/Loading/loadbar_fill", SPACER + BAR_FRAME, SPACER + BAR_FRAME, 0.05f);
    barFill->sceneObject->SetScale(0.0f, 1.0f);
}

// ---- Steps

void LoadingScreen::OnStep(float seconds)
{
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
    const float target = std::clamp(game.loadingStep / static_cast<float>(LAST_STEP_OF_BAR), 0.0f, 1.0f);
    if (currentPerc < target)
        currentPerc = std::min(currentPerc + seconds, target);
    if (currentPerc >= target)
        game.mayContinueLoading = true;
    if (barFill)
        barFill->sceneObject->SetScale(
            currentPerc * (scaledWidth - 2.0f * (SPACER + BAR_FRAME)) / std::max(barFill->NativeWidth(), 1.0f), 1.0f);
}

void LoadingScreen::AddHint()
{
    GameManager& game = Game();
    const int count = game.edition.USE_VOSSIK_AS_CURRENCY ? HintsFor(game.serverConfig->globalScore, hintsByScore)
                                                          : HintsFor(game.maxLevelReached, hintsByLevel);
    if (count == 0)
        return;
    loadingHintCreated = true;
    const int number = LoadingHintNumber(game.decorationRandom.Range(0, count), game.edition.CHINESE_VERSION);
    TextRenderer& text = AddText(GetText("LOADING_HINT_" + std::to_string(number)), 34.0f, 0.0f, 0.05f);
    text.SetFaceColor({ 0.9f, 0.9f, 0.8f, 1.0f });
    text.SetOutlineColor({ 0.0f, 0.3f, 0.0f, 0.85f });
    const float height = text.Height() * TEXT_SCALE;
    text.sceneObject->SetPosition(scaledWidth / 2.0f, SPACER + 72.0f + height / 2.0f, 0.05f);
    hint = text.sceneObject;
    hintHeight = SPACER + BAR_HEIGHT + 32.0f + height;
    hintBand = &AddFill(black.WithAlpha(0.5f), 0.0f, 0.0f, 0.15f, scaledWidth, hintHeight);
}

// ---- Cloud or not

SceneObject* LoadingScreen::AddButton(const char* text, float y, float width, int event)
{
    SceneObject* button = PrefabFactory::Create(PrefabFactory::TILED_BAR, login);
    button->SetPosition((scaledWidth - width) / 2.0f, y, -0.1f);
    button->Get<TiledBar>()->Create({ "HUD/default_green_bar5" }, width, BUTTON_HEIGHT);
    SceneObject* label = PrefabFactory::Create(PrefabFactory::EMPTY_TEXT_PREFAB, button);
    label->SetPosition(width / 2.0f, BUTTON_HEIGHT / 2.0f, -0.1f);
    label->SetScale(TEXT_SCALE);
    TextRenderer& renderer = *label->Get<TextRenderer>();
    renderer.SetFontSize(40.0f);
    renderer.SetMaxWidth((width - 160.0f) / TEXT_SCALE);
    renderer.SetText(GetText(text));
    TouchArea& touch = button->Add<TouchArea>(static_cast<EventType>(event));
    Game().inputControlManager->Register(&touch, button, width * scale, BUTTON_HEIGHT * scale,
                                         InputControlManager::CONFIRM_SELECTION_Z - 2.0f, false, 0.0f);
    loginButtons.emplace_back(button);
    return button;
}

void LoadingScreen::CreateLoginButtons()
{
    for (const Link<SceneObject>& hidden : { bar, Link<SceneObject>(barFill ? barFill->sceneObject : nullptr), hint })
        if (hidden)
            hidden->SetActive(false);
    login = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB, contentHolder);
    if (!hintBand)
        hintBand = &AddFill(black.WithAlpha(0.5f), 0.0f, 0.0f, 0.15f, scaledWidth, 0.0f);

    const float width = scaledWidth - SPACER;
    SceneObject* connect = AddButton("CLOUD_SAVE_CONNECT", 136.0f, width, GAME_EVENT_PLAY_WITH_CLOUD_CONNECT);
    SceneObject* icon = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB, connect);
    icon->Get<SpriteRenderer>()->SetSprite(Game().srm->Load("GFX/HUD/games_controller_grey"));
    icon->SetPosition(64.0f, BUTTON_HEIGHT / 2.0f, -0.1f);
    SceneObject* without =
        AddButton("CLOUD_SAVE_NO_CONNECT", 12.0f, 0.75f * width, GAME_EVENT_PLAY_WITHOUT_CLOUD_CONNECT);
    without->GetInChildren<TextRenderer>()->SetFaceColor({ 0.8f, 0.8f, 0.8f, 1.0f });

    TouchArea& blocker = login->Add<TouchArea>(GAME_EVENT_NONE);
    const Engine& engine = Engine::Get();
    Game().inputControlManager->Register(&blocker, 0.0f, 0.0f, static_cast<float>(engine.ScreenWidth()),
                                         static_cast<float>(engine.ScreenHeight()),
                                         InputControlManager::CONFIRM_SELECTION_Z - 1.0f);
}

/// The band grows, then one button after the other appears.
void LoadingScreen::ShowLoginButtons(float seconds)
{
    loginButtonStatus = std::min(loginButtonStatus + 4.0f * seconds, 1.5f);
    const float grown = std::min(loginButtonStatus, 1.0f);
    hintBand->sceneObject->SetScale(scaledWidth / 32.0f, (hintHeight + (LOGIN_HEIGHT - hintHeight) * grown) / 32.0f);
    const float seen[] = { std::clamp(loginButtonStatus - 0.5f, 0.0f, 1.0f), grown };
    for (size_t i = 0; i < loginButtons.size(); ++i)
    {
        loginButtons[i]->Get<TiledBar>()->SetOpacity(seen[i]);
        loginButtons[i]->GetInChildren<TextRenderer>()->SetAlpha(seen[i]);
    }
}

// ---- The way into the game

void LoadingScreen::StartFadeOver()
{
    SceneObject* object = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB, contentHolder);
    object->SetPosition(0.0f, 0.0f, -1.0f);
    object->SetScale(scaledWidth / 32.0f, scaledHeight / 32.0f);
    fade = object->Get<SpriteRenderer>();
    fade->SetSprite(Game().srm->Load(FILL));
    fade->color = black.WithAlpha(0.0f);
}

void LoadingScreen::FadeOver(float seconds)
{
    fadeOverState = std::min(fadeOverState + seconds, 1.0f);
    fade->color.a = fadeOverState <= 0.5f ? 2.0f * fadeOverState : 2.0f * (1.0f - fadeOverState);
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
