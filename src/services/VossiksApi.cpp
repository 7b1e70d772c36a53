/*
 * Messages of the host arrive as text, a key and its arguments parted by colons. OnEvent splits
 * them and sets flags, fills ServerConfig or keeps a part of the savegame, which is available once
 * its version and the first `maxParts` parts are in. Admin messages wait in a queue that OnStep
 * shows one by one. DesktopChatHost plays the host: it sends a configuration on its first step,
 * then lines from a file, all through the same OnEvent.
 */
#include "services/VossiksApi.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "services/ServerConfig.h"
#include "ui/toolkit/InfoTouchText.h"

#include <algorithm>
#include <charconv>
#include <fstream>

namespace
{
// A part of the savegame by the key of its message. Its place in the table is its index in
// `savegameParts` and `partsReceived`, so the order matters. `partsAtLeast` is how many parts must
// be expected once this one turns up: "s1d" raises the count to 11, "s1a" leaves it alone.
struct SavePart
{
    std::string_view key;
    int partsAtLeast;
};

constexpr SavePart SAVE_PARTS[VossiksApi::PARTS] = {
    { "s1a", 0 }, { "s1b", 0 }, { "s2", 0 },   { "s3", 0 },   { "s4", 0 },   { "s5", 0 },  { "s6", 0 },
    { "s7", 0 },  { "s1c", 9 }, { "s1d", 11 }, { "s4b", 11 }, { "s2b", 12 }, { "s8", 13 },
};

std::vector<std::string> Fields(const std::string& message)
{
    // Starts with one field, so even an empty message has a key. Empty fields are kept: "a::b"
    // gives three.
    std::vector<std::string> fields(1);
    for (const char letter : message)
        if (letter == ':')
            fields.emplace_back();
        else
            fields.back() += letter;
    return fields;
}

/// What isn't a number leaves the old one.
template <class Number>
void ReadNumber(const std::string& text, Number& number)
{
    Number read = 0;
    const char* end = text.data() + text.size();
    // The whole text has to be a number: "12x" or one out of range changes nothing.
    if (const auto result = std::from_chars(text.data(), end, read); result.ec == std::errc() && result.ptr == end)
        number = read;
}

void SaveSoon()
{
    constexpr double SOON = 10.0;
    // Moves the mark of the last autosave back so that the interval ends in ten seconds of play:
    // at 500 with an interval of 60 it becomes 450, and the interval is over at 510.
    if (PlayerData* player = Game().playerData)
        player->lastAutosaveUsedGameTime = player->sessionPlayTime - Game().edition.AUTOSAVE_INTERVAL + SOON;
}

void ShowAdminMessage(const std::string& text)
{
    const Engine& engine = Engine::Get();
    InfoTouchText* bubble =
        InfoTouchText::Open(WithoutMarkup(text), {}, engine.ScreenWidth() / 2.0f, engine.ScreenHeight() / 2.0f);
    if (!bubble)
        return;
    bubble->SetAutoTimeout(7.5f);
    bubble->maxScale = 1.5f;
    bubble->RemoveTouch();
}
}

void VossiksApi::OnStep(float)
{
    // The next message waits until no info text is left on screen.
    if (adminMessages.empty() || Game().globalInfoTextCount > 0)
        return;
    ShowAdminMessage(adminMessages.front());
    adminMessages.erase(adminMessages.begin());
}

void VossiksApi::OnEvent(const std::string& data)
{
    const std::vector<std::string> fields = Fields(data);
    // Each message needs an argument, even "startNewGame", which doesn't use it.
    if (fields.size() < 2 || fields[1].empty())
        return;
    const std::string &key = fields[0], &argument = fields[1];
    if (key == "slot")
    {
        savegameSlot = argument;
        // Parts received for the former slot must not count towards the new one.
        ForgetParts();
    }
    else if (key == "version")
    {
        versionReceived = true;
        savegameVersion = argument;
        // The maximum keeps a higher count that a part has set before the version came. Version 7
        // needs all parts, version 4 the first nine, and others leave the count as it is.
        maxParts = std::max(maxParts, argument == "7" ? PARTS : argument == "4" ? 9 : 0);
    }
    else if (key == "startNewGame")
    {
        startNewGame = true;
        ForgetParts();
    }
    else if (key == "requestredosavegame")
        SaveSoon();
    else if (key == "config")
        ReadConfig(fields);
    else if (key == "adminmessage")
        adminMessages.push_back(argument);
    else
        KeepPart(key, argument);
}

void VossiksApi::ForgetParts()
{
    // Only the marks are cleared; the old texts stay until new ones replace them.
    partsReceived = {};
    versionReceived = false;
}

void VossiksApi::KeepPart(const std::string& key, const std::string& text)
{
    constexpr size_t SHORTEST = 10;
    const SavePart* part = std::ranges::find(SAVE_PARTS, key, &SavePart::key);
    // Unknown keys end here too, since OnEvent passes on whatever it doesn't handle itself.
    if (part == std::end(SAVE_PARTS) || text.size() < SHORTEST)
        return;
    savegameParts[part - SAVE_PARTS] = text;
    partsReceived[part - SAVE_PARTS] = true;
    maxParts = std::max(maxParts, part->partsAtLeast);
}

void VossiksApi::ReadConfig(const std::vector<std::string>& fields)
{
    // The places of the fields in the message; COUNT is how many it must have at least.
    enum Field
    {
        KEY,
        PRIVACY,
        PHONE,
        CLOCK,
        TOKEN,
        USER_ID,
        SCORE,
        RANK,
        HIGHEST_RANK,
        MODE,
        USER_NAME,
        COUNT
    };
    // A message that is too short changes nothing, so no half of a configuration is taken over.
    if (fields.size() < COUNT)
        return Log("The host's configuration has too few fields");
    privacyAccepted = fields[PRIVACY] == "true";
    mobileVersion = fields[PHONE] == "true";
    if (mobileVersion)
    {
        Game().inputControlManager->invertYAxis = true;
        Game().inputControlManager->SetVossiksMobileTouchScale();
    }
    ServerConfig& server = *Game().serverConfig;
    ReadNumber(fields[TOKEN], server.sessionToken);
    server.userID = fields[USER_ID];
    ReadNumber(fields[SCORE], server.globalScore);
    ReadNumber(fields[RANK], server.globalRank);
    ReadNumber(fields[HIGHEST_RANK], server.globalMaxRank);
    // Either way not 0, the value it has before any configuration.
    server.dailyChallengeMode = fields[MODE] == "full" ? 2 : 1;
    server.userName = WithoutMarkup(fields[USER_NAME]);
    configReceived = true;
}

bool VossiksApi::IsSaveGameAvailable() const
{
    // With a count of 9 the parts from "s1a" to "s1c" must be there; later ones aren't asked for.
    return versionReceived && std::all_of(partsReceived.begin(), partsReceived.begin() + maxParts, std::identity());
}

std::string VossiksApi::ResultText(int value)
{
    constexpr uint64_t MIXER = 0x9E3779B97F4A7C15;
    // Unsigned, so the product wraps round instead of overflowing. For a value of 0 the check is
    // the session token itself.
    const uint64_t check =
        (static_cast<uint64_t>(value) * MIXER) ^ static_cast<uint64_t>(Game().serverConfig->sessionToken);
    return std::to_string(value) + "," + std::to_string(check);
}

// ---- The stand-in

void DesktopChatHost::OnStep(float seconds)
{
    // After a line the next one follows on the next step; after a look without one it waits half a
    // second.
    constexpr float LOOK_EVERY = 0.5f;
    if (!std::exchange(hasGreeted, true))
        Game().vossiksApi->OnEvent("config:true:false:0:0:local:0:0:0:local:" + GetText("ME"));
    else if ((nextLook -= seconds) <= 0.0f)
        nextLook = SendNextLine() ? 0.0f : LOOK_EVERY;
}

bool DesktopChatHost::SendNextLine()
{
    const std::string& path = Engine::Get().options.hostMessages;
    if (path.empty())
        return false;
    // Opened anew for each look, so lines added while the game runs are found.
    std::ifstream file(path);
    std::string line;
    if (!file.seekg(readUpTo) || !std::getline(file, line) ||
        file.eof()) // a line without its end is still being written
        return false;
    // Moves on only after a complete line, so an unfinished one is read again from its start.
    readUpTo = file.tellg();
    Game().vossiksApi->OnEvent(line);
    return true;
}
