/*
 * Sets up a local player without score or rank, and keeps the answer about cloud saves in a
 * preference.
 */
#include "services/ServerConfig.h"

#include "core/LocalizationManager.h"
#include "engine/Engine.h"

void ServerConfig::Init()
{
    userID = "local";
    userName = GetText("ME");
    globalMaxRank = globalScore = globalRank = 0;
    authStatus = Engine::Get().preferences.GetInt("use_auth");
    firebaseUserData = { userName, "none" };
}

void ServerConfig::SetAuthStatus(int status, bool save)
{
    authStatus = status;
    // Without saving, the status lasts only until Init reads the preference again.
    if (!save)
        return;
    Engine::Get().preferences.SetInt("use_auth", status);
    Engine::Get().preferences.Flush();
}
