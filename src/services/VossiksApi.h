#pragma once

#include "engine/Scene.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

/// The game's end of the link to the chat platform that hosts one edition. The host sends short texts, a key and its
/// arguments with ":" between them: who the player is, the parts of a save, a word from an administrator.
class VossiksApi : public Component
{
public:
    static constexpr int PARTS = 13;

    std::string savegameSlot, savegameVersion;
    bool versionReceived = false;
    std::array<bool, PARTS> partsReceived = {};
    std::array<std::string, PARTS> savegameParts;
    int maxParts = 8; // so many make a whole save
    bool startNewGame = false;
    bool privacyAccepted = false;
    bool mobileVersion = false;
    bool configReceived = false;
    bool errorMessageSent = false;
    bool exitOnSave = false;

    std::vector<std::string> adminMessages; // wait until nothing else is told

    void OnStep(float seconds) override;
    /// One message of the host.
    void OnEvent(const std::string& data);
    bool IsSaveGameAvailable() const;
    bool IsConfigReceived() const { return configReceived; }
    void SetExitOnSave() { exitOnSave = true; }

    // The way to the host. None of our editions has one that listens.
    void SaveGame(int64_t /*slot*/, const std::string& /*version*/, const std::array<std::string, 5>& /*blocks*/) {}
    void LoadGame(int /*slot*/) {}
    void SendLoadGameFail() { errorMessageSent = true; }
    void SendQuestSolved(const std::string& /*id*/) {}
    std::string SendFinishQuest(int id) const { return ResultText(id); }
    std::string SendDailyChallengeResult(int score) const { return ResultText(score); }
    std::string SendRequestDailyChallengePayout(int score) const { return ResultText(score); }
    void SendRequestCurrentDailyChallenge() {}
    void SendRequestLastDailyChallenge() {}
    void SendToggleNotifications(int /*status*/) {}
    void SendInfo(const std::string&) {}
    void SendFacebookExternal() {}
    void SendDiscordExternal() {}
    void TrackEvent(const std::string& /*item*/) {}

private:
    /// The value, and a check that only who knows the host's token can make.
    static std::string ResultText(int value);
    void ForgetParts();
    void KeepPart(const std::string& key, const std::string& text);
    void ReadConfig(const std::vector<std::string>& fields);
};

/// Stands in for the chat platform: it sends the player's configuration by itself, and then, one a step, the lines that
/// the file of --host-messages has or gains.
class DesktopChatHost : public Component
{
public:
    void OnStep(float seconds) override;

private:
    bool SendNextLine();

    bool hasGreeted = false;
    int64_t readUpTo = 0;
    float nextLook = 0.0f;
};
