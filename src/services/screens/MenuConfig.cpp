/*
 * Lays out the options as rows that depend on the edition, and acts on the events those rows send.
 * AddComponents first fits the sizes to the screen, then adds the rows and at last registers for
 * events; Dispose takes the registration back. A click on a setting goes out as an event and
 * returns through OnEventReceived, in some cases as a second, confirming event. The Chinese
 * edition drops the community links and the choice about personal ads and gains more legal pages.
 */
#include "services/screens/MenuConfig.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "services/AnalyticsManager.h"
#include "services/NotificationManager.h"
#include "services/ServerConfig.h"
#include "shop/IAPManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr float CONTROL_SHARE = 0.7f; // of a row; its label has the rest

Ref<Object> Nothing()
{
    return Box(0);
}

// A language and the editions that list it. AddLanguages reads just one of the two flags, picked
// by CHINESE_VERSION, so German is missing from the Chinese list and both Chinese scripts from the
// other.
struct LanguageChoice
{
    int id;
    bool mainEdition, chineseEdition;
};
constexpr LanguageChoice LANGUAGES[] = {
    { LocalizationManager::AUTOMATIC, true, true },
    { LocalizationManager::ENGLISH, true, true },
    { LocalizationManager::GERMAN, true, false },
    { LocalizationManager::PORTUGUESE, true, false },
    { LocalizationManager::SPANISH, true, false },
    { LocalizationManager::RUSSIAN, true, false },
    { LocalizationManager::CHINESE_TRADITIONAL, false, true },
    { LocalizationManager::CHINESE_SIMPLIFIED, false, true },
};

std::string LanguageName(int id)
{
    return LocalizationManager::instance->GetLanguageStringByID(id);
}
}

void MenuConfig::InitComponents()
{
    AddBox<MenuComponentConfig>(MenuBaseComponent::MENU_WOODEN_BOX);
}

// ---- Rows, from the bottom up

void MenuComponentConfig::AddComponents()
{
    const Edition& edition = Game().edition;
    const float squat = GameManager::GetSquatness();
    // The sizes shrink before the first row is made, as the rows read them: a squatness of 0.5
    // leaves a font of 32 and a control height of 65. The members themselves are changed, so a
    // second run on the same object would shrink them again.
    spacer -= 8.0f * squat;
    fontSize -= 20.0f * squat;
    controlHeight -= 30.0f * squat;

    if (edition.CHINESE_VERSION)
        AddButtons(1, fontSize * 0.75f).AddNeutralButton("ICP_LINK", GAME_EVENT_ICP_LINK, Nothing());
    AddLegalLinks();
    AddButtons(1, fontSize).AddNegativeButton("STOP_GAME", GAME_EVENT_EXIT_GAME, Nothing());
    AddParagraph("SERVICE_EMAIL", fontSize * 0.8f);
    if (!edition.CHINESE_VERSION)
        AddRow<ComponentExternalLinks>().Create(width, fontSize * 0.8f, spacer, scale);
    if (edition.FIREBASE_VERSION || edition.GAMECENTER_VERSION)
        AddCloudSave();

    const auto addCheckbox = [&](const char* words, bool ticked, EventType on, EventType off) {
        auto& row = AddRow<ComponentCheckbox>();
        row.Create(words, fontSize * 0.9f, RowWidth(), spacer, ticked, on, off);
        return &row;
    };
    if (!edition.CHINESE_VERSION)
    {
        // With nothing stored, personal ads count as on.
        const bool personalAds = Engine::Get().preferences.GetInt("personal_ads", 1) == 1;
        personalAdsCheckbox = addCheckbox("PERSONALIZED_ADS", personalAds, GAME_EVENT_ENABLE_PERSONALIZED_ADS,
                                          GAME_EVENT_DISABLE_PERSONALIZED_ADS);
        // The tick does not follow the click. Turning off has to be confirmed first, so
        // SetPersonalAds moves the tick once the choice is settled.
        personalAdsCheckbox->toggleOnClick = false;
    }
    addCheckbox("ENABLE_NOTIFICATIONS", !Game().playerData->disableNotifications, GAME_EVENT_ENABLE_NOTIFICATIONS,
                GAME_EVENT_DISABLE_NOTIFICATIONS);
    if (edition.LANGUAGE_SELECTION_ENABLED)
        AddLanguages();
    if (edition.SOUNDS_ENABLED)
        AddSound();
    AddHeadline("OPTIONS", fontSize);
    GameEventManager::instance->Register(this);
}

void MenuComponentConfig::AddLegalLinks()
{
    const bool isChinese = Game().edition.CHINESE_VERSION;
    ComponentFullButton& links = AddButtons(isChinese ? 4 : 2, fontSize * 0.75f);
    links.AddNeutralButton("PRIVACY", GAME_EVENT_SHOW_PRIVACY, Nothing())
        .AddNeutralButton("TERMS", GAME_EVENT_SHOW_TERMS, Nothing());
    if (isChinese) // the other editions have no such pages
        links.AddNeutralButton("THIRD_SHARE_LIST", GAME_EVENT_SHOW_SHARE_LIST, Nothing())
            .AddNeutralButton("CHILD_PRIVACY", GAME_EVENT_SHOW_CHILD_PRIVACY, Nothing());
}

void MenuComponentConfig::AddCloudSave()
{
    constexpr int64_t HOUR = 3600, TOO_SOON = 36 * HOUR;
    const ServerConfig& server = *Game().serverConfig;
    const bool onApple = Game().edition.GAMECENTER_VERSION;
    const bool isSignedIn = server.authStatus > 0, hasBackup = server.firebaseUserData.sgd != 0;
    const bool isBigEnough = Game().playerData->IsPastTutorial();
    // Without a backup the stamp is 0 and this age means nothing, so each use below asks for
    // hasBackup first.
    const int64_t age = PlayerData::SecondsSince(server.firebaseUserData.sgd);

    // Stands for a player who is signed in and past the tutorial but has no backup yet; the
    // branches replace it in the other cases.
    Words state(onApple ? "ENABLE_CLOUD_SAVE_IOS_OFFLINE" : "ENABLE_CLOUD_SAVE_OFFLINE");
    // A backup of 9000 seconds, two and a half hours, is under 36 hours old, so the DISABLED text
    // comes first, and 9000 / 3600 + 1 gives 3 for the hours. At 3600 seconds or less the text
    // without a number is used.
    if (!isSignedIn)
        state = onApple ? "ENABLE_CLOUD_SAVE_IOS_DESC" : "ENABLE_CLOUD_SAVE_DESC";
    else if (!isBigEnough)
        state = "ENABLE_CLOUD_SAVE_NOT_ENABLED_YET";
    else if (hasBackup)
        state = (age < TOO_SOON ? GetText("ENABLE_CLOUD_SAVE_DISABLED") + Sign(" ") : std::string()) +
                (age > HOUR ? Words("CLOUD_SAVE_LAST_MORE", { { "$NUMBER", age / HOUR + 1 } }).text
                            : GetText("CLOUD_SAVE_LAST_ONE"));

    // An upload needs a backup at least an hour old and a player past the tutorial. A signed-in
    // player without a backup gets the paragraph alone.
    if (!isSignedIn)
        AddButtons(1, fontSize).AddButton("CONNECT_WITH_GOOGLE", GAME_EVENT_PLAY_WITH_CLOUD_CONNECT, Nothing());
    else if (hasBackup && age >= HOUR && isBigEnough)
        AddButtons(1, fontSize).AddButton("UPLOAD_SAVEGAME", GAME_EVENT_PUSH_UPLOAD_SAVEGAME, Nothing());
    AddParagraph(state, fontSize * 0.8f);
}

void MenuComponentConfig::AddLanguages()
{
    // The stored choice is shown at the top even when this edition's list does not hold it.
    const int chosen = Engine::Get().preferences.GetInt("language_selected", LocalizationManager::AUTOMATIC);
    languageSelection = &AddRow<ComponentDropdown>();
    languageSelection->Create("LANGUAGE", GAME_EVENT_CHANGE_LANGUAGE_START, LanguageName(chosen), CONTROL_SHARE,
                              RowWidth(), controlHeight * 1.15f);
    for (const LanguageChoice& language : LANGUAGES)
        if (Game().edition.CHINESE_VERSION ? language.chineseEdition : language.mainEdition)
            languageSelection->AddElement(LanguageName(language.id), language.id);
}

void MenuComponentConfig::AddSound()
{
    const SoundManager& sound = *Game().soundManager;
    AddRow<ComponentSlider>().Create("SFX", CONTROL_SHARE, RowWidth(), controlHeight, sound.GetSFXVolume(),
                                     GAME_EVENT_TOGGLE_SFX_VOLUME);
    AddRow<ComponentSlider>().Create("MUSIC", CONTROL_SHARE, RowWidth(), controlHeight, sound.GetMusicVolume(),
                                     GAME_EVENT_TOGGLE_MUSIC_VOLUME);
}

// Pairs with the Register at the end of AddComponents, so that a closed menu hears no more events.
void MenuComponentConfig::Dispose()
{
    MenuBaseComponent::Dispose();
    GameEventManager::instance->Unregister(this);
}

// ---- What the rows ask for

void MenuComponentConfig::OnEventReceived(const GameEvent& event)
{
    GameManager& game = Game();
    switch (event.eventType)
    {
    case GAME_EVENT_SAVE_GAME:
    case GAME_EVENT_LOAD_GAME:
    case GAME_EVENT_PLAY_WITH_CLOUD_CONNECT:
    case GAME_EVENT_PUSH_UPLOAD_SAVEGAME:
        SendEvent(GAME_EVENT_CLOSE_STATIC_OVERLAY_MENU_START, Box(TouchZ()));
        break;
    case GAME_EVENT_ENABLE_NOTIFICATIONS:
        game.playerData->disableNotifications = false;
        break;
    case GAME_EVENT_DISABLE_NOTIFICATIONS:
        game.playerData->disableNotifications = true;
        game.notificationManager->ToggleNotification(false);
        break;
    case GAME_EVENT_ICP_LINK:
        game.iapManager->IcpLink();
        break;
    case GAME_EVENT_CHANGE_LANGUAGE_CONFIRM: {
        const int language = Unbox<int>(event.eventObject, LocalizationManager::AUTOMATIC);
        LocalizationManager::instance->SetLanguageID(language);
        // Asked for after the change, so the name is looked up under the new language.
        languageSelection->UpdateTopElement(LanguageName(language));
        break;
    }
    case GAME_EVENT_ENABLE_PERSONALIZED_ADS:
        SetPersonalAds(true);
        break;
    case GAME_EVENT_DISABLE_PERSONALIZED_ADS_CONFIRM:
        SetPersonalAds(false);
        break;
    default:
        break;
    }
}

void MenuComponentConfig::SetPersonalAds(bool on)
{
    Preferences& preferences = Engine::Get().preferences;
    preferences.SetInt("personal_ads", on ? 1 : 0);
    preferences.Flush();
    Game().analyticsManager->SetPersonalAds(on);
    // The checkbox exists only outside the Chinese edition. The toggle flips, so it runs only when
    // tick and choice differ, and without an event, which would come back to this class.
    if (personalAdsCheckbox && personalAdsCheckbox->status != on)
        personalAdsCheckbox->ToggleWithoutEvent();
}

// ---- Community pages

void ComponentExternalLinks::Create(float w, float fontSize, float spacer, float scale)
{
    constexpr float BUTTON_SIZE = 168.0f, ICON_SCALE = 0.65f;
    // Leaves room for two buttons with a gap after each: a spacer of 24 gives 2 * (24 + 168) =
    // 384, and a width of 900 then wraps the text at 900 - 48 - 384 = 468.
    const float textX = 2.0f * (spacer + BUTTON_SIZE);
    TextRenderer& text = TextAt(sceneObject, {}, "EXTERNAL_LINK_TEXT", fontSize,
                                { .pivot = TextPivot::TOP_LEFT,
                                  .face = LIGHT_GREY,
                                  .outline = SOFT_OUTLINE,
                                  .wrap = w - 2.0f * spacer - textX });
    // Known only once the text is wrapped, so the text is made first and moved to the top
    // afterwards. The buttons hang from the same height, which is at least their own.
    height = std::max(TextHeight(text), BUTTON_SIZE);
    text.sceneObject->SetPosition(textX, height, -0.1f);

    const auto addButton = [&](float x, const char* icon, EventType event) {
        DefaultButton& button = ButtonAt(sceneObject, { x, height - BUTTON_SIZE });
        SceneObject* background =
            SpriteAt(button.sceneObject, { 0, 0, 0 }, "GFX/HUD/button_brown_focus_168x168").sceneObject;
        SpriteAt(background, { BUTTON_SIZE / 2.0f, BUTTON_SIZE / 2.0f }, icon, ICON_SCALE);
        button.CreateDynamic(background, BUTTON_SIZE, BUTTON_SIZE, scale, menuComponentParent->TouchZ());
        button.AddSwitchableComponent(background);
        button.SetClickEvent(event, Nothing());
        return &button;
    };
    communityButton = addButton(0, "GFX/HUD/facebook_logo", GAME_EVENT_SHOW_EXTERNAL_FACEBOOK);
    chatButton = addButton(spacer + BUTTON_SIZE, "GFX/HUD/discord_logo", GAME_EVENT_SHOW_EXTERNAL_DISCORD);
}

// Create has to run before this or Hide, since it makes the two buttons they reach through.
void ComponentExternalLinks::Show()
{
    communityButton->Show();
    chatButton->Show();
}

void ComponentExternalLinks::Hide()
{
    communityButton->Hide();
    chatButton->Hide();
}
