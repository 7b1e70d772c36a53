/*
 * Leads from the game's page events to the browser. RegisterPages ties each event to a page name,
 * the two helpers choose by edition and language, and OpenPage looks the address up.
 */
#include "services/Pages.h"

#include "core/Reactions.h"
#include "engine/Engine.h"
#include "ui/toolkit/InfoTouchText.h"

namespace
{
void OpenLegalPage(const std::string& page)
{
    // In the Chinese edition "privacy" becomes "privacy_zh" or "privacy_zh_b"; elsewhere
    // "privacy_de" for a German system and "privacy_en" for all others.
    const Edition& edition = Game().edition;
    if (edition.CHINESE_VERSION)
        OpenPage(page + (edition.BRANNOCK_VERSION ? "_zh_b" : "_zh"));
    else
        OpenPage(page + (SystemLanguage().starts_with("de") ? "_de" : "_en"));
}

void OpenChinesePage(const std::string& page)
{
    // In other editions the event passes without a message.
    if (Game().edition.CHINESE_VERSION)
        OpenPage(page);
}
}

void OpenPage(const std::string& page)
{
    const std::string address = Engine::Get().preferences.GetString("address_" + page);
    // An address that can't be opened gives the same message as a missing one.
    if (address.empty() || !OpenURL(address))
        InfoTouchText::Toast("PAGE_NOT_AVAILABLE", 0.5f, 3.0f);
}

void RegisterPages()
{
    On(GAME_EVENT_SHOW_PRIVACY, [] { OpenLegalPage("privacy"); });
    On(GAME_EVENT_SHOW_TERMS, [] { OpenLegalPage("terms"); });
    On(GAME_EVENT_SHOW_SHARE_LIST, [] { OpenChinesePage("share_list"); });
    On(GAME_EVENT_SHOW_CHILD_PRIVACY, [] { OpenChinesePage("child_privacy"); });
    On(GAME_EVENT_SHOW_EXTERNAL_FACEBOOK, [] { OpenPage("community_page"); });
    On(GAME_EVENT_SHOW_EXTERNAL_DISCORD, [] { OpenPage("community_chat"); });
}
