/*
 * Checks which sounds play, which give way and what music follows, using a temporary folder of
 * made-up Ogg files. The fixture writes the clips before it creates the game, and the tests then
 * let time pass and look at the music source and the effect voices.
 */
#include "core/SoundManager.h"
#include "core/player/PlayerData.h"
#include "support/LoadedGame.h"
#include "tutorial/TutorialManager.h"

#include <cstring>
#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>

namespace
{
/// Sounds that are silent but have a length, so that time passes as if they played.
class Sound : public testing::Test
{
protected:
    Sound()
    {
        // mkdtemp writes the final name into this text, so it has to be an array that can be
        // changed.
        char name[] = "/tmp/tarnwick-sound-XXXXXX";
        options.assetFolder = mkdtemp(name);
        for (const char* clip : { "dooropen_1", "klick_1", "employee_new", "questnew", "kaching2_1" })
            Write(std::string("sfx/") + clip, 5);
        for (const char* clip :
             { "tarnwick1", "summer/tarnwick2", "tarnwick3", "level_up2", "truhenkobold_jingle", "tarnwick_dialog1" })
            Write(clip, 20);
        game = std::make_unique<LoadedGame>(options);
    }
    ~Sound() override
    {
        // The game goes first, since it may still use the files in the folder.
        game.reset();
        std::filesystem::remove_all(options.assetFolder);
    }

    void Write(const std::string& clip, uint64_t seconds) const
    {
        const std::filesystem::path file = options.assetFolder + "/Sound/" + clip + ".ogg";
        std::filesystem::create_directories(file.parent_path());
        constexpr uint32_t RATE = 44100;
        const uint64_t length = seconds * RATE;
        // A page header takes 27 bytes, and the first page has one more for its segment table.
        // Only the marker, the sample rate and the final position are filled in, which is enough
        // to work out a length.
        std::string page(28, '\0'), last(27, '\0');
        page.replace(0, 4, "OggS");
        page += "\1vorbis" + std::string(5, '\0') + std::string(reinterpret_cast<const char*>(&RATE), 4) +
                std::string(16, '\0');
        last.replace(0, 4, "OggS");
        // The position at byte 6 of the last page is the number of samples: 5 seconds give
        // 220,500. It is copied in the machine's byte order, which must be little endian as in
        // Ogg.
        std::memcpy(last.data() + 6, &length, sizeof length);
        std::ofstream(file, std::ios::binary) << page << last;
    }

    SoundManager& Sounds() { return *Game().soundManager; }
    const std::string& Music() { return game->engine->audio.music.GetClip(); }
    int Playing(const std::string& clip)
    {
        int count = 0;
        for (const AudioSource& source : game->engine->audio.effects)
            count += source.IsPlaying() && source.GetClip() == "Sound/sfx/" + clip;
        return count;
    }

    StartOptions options;
    std::unique_ptr<LoadedGame> game;
};
}

TEST_F(Sound, DoorsNeverTakeAVoiceFromAChest)
{
    game->Seconds(6); // the first quest announces itself
    // No time passes between the calls, so none of the clips can end and only the limit of two per
    // sound holds the number down.
    for (int i = 0; i < 7; ++i)
        Sounds().PlaySFX(SFX::DOOR_OPEN);
    EXPECT_EQ(Playing("dooropen_1"), 2);
    for (int i = 0; i < 7; ++i)
        Sounds().PlaySFX(SFX::KLICK_1);
    EXPECT_EQ(Playing("klick_1"), 2);
    // The chests take the voices they need, and one of the two doors is cut off for it.
    for (int i = 0; i < 3; ++i)
        Sounds().PlaySFX(SFX::TREASURE_NEW);
    EXPECT_EQ(Playing("employee_new"), 3);
    EXPECT_EQ(Playing("dooropen_1"), 1) << "the last voice gives way";
}

TEST_F(Sound, MusicGoesOnAfterJingles)
{
    game->Steps(2);
    EXPECT_EQ(Music(), "Sound/tarnwick1");
    // The pieces last 20 seconds, so the next one has begun by now.
    game->Seconds(21);
    EXPECT_EQ(Music(), "Sound/tarnwick3");

    Sounds().PlayLevelUp();
    // The jingle is over after 20 seconds, but its clip stays set until the screen closes.
    game->Seconds(30);
    EXPECT_EQ(Music(), "Sound/level_up2") << "nothing follows while the screen is open";
    SendEvent(GAME_EVENT_CLOSE_LEVEL_UP_SCREEN);
    game->Seconds(0.7f);
    EXPECT_EQ(Music(), "Sound/summer/tarnwick2");
}

TEST_F(Sound, TheMusicOfAStoryHasNoHoles)
{
    Game().tutorialManager->tutorialScreen = true;
    game->Seconds(21);
    ASSERT_EQ(Music(), "Sound/tarnwick_dialog1");
    int silent = 0;
    // The count goes up after each step, so a single silent step would show, also where the piece
    // ends and begins again.
    for (int step = 0; step < 25 * 60; ++step, silent += !game->engine->audio.music.IsPlaying())
        game->Steps(1);
    EXPECT_EQ(silent, 0);

    Game().tutorialManager->tutorialScreen = false;
    game->Seconds(1.2f);
    EXPECT_EQ(Music(), "Sound/tarnwick3");
}

TEST_F(Sound, VolumesSurviveAMuteAndAQuest)
{
    game->Steps(2);
    Sounds().SetVolume(0.8f, 0.4f);
    Sounds().PlaySFX(SFX::QUEST_START);
    game->Seconds(0.5f);
    // The music drops to a quarter, 0.8 to 0.2, while the quest sounds, and comes back by itself.
    EXPECT_NEAR(game->engine->audio.music.GetVolume(), 0.2f, 0.01f);
    game->Seconds(2);
    EXPECT_NEAR(game->engine->audio.music.GetVolume(), 0.8f, 0.01f);

    Sounds().Mute();
    // Muting silences the sources but leaves the chosen volumes alone, so Unmute can restore them.
    EXPECT_EQ(game->engine->audio.music.GetVolume(), 0.0f);
    EXPECT_EQ(Sounds().GetMusicVolume(), 0.8f);
    EXPECT_EQ(Sounds().GetSFXVolume(), 0.4f);
    Sounds().Unmute();
    EXPECT_EQ(game->engine->audio.effects[0].GetVolume(), 0.4f);
}
