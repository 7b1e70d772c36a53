/*
 * Checks how long sources play, loop, pause and stop, both with a device and without one. The
 * fixture encodes silent clips into a temporary folder, and Listen then steps an Audio until a
 * source falls silent. Without a device the steps alone move the sound on; with SDL's dummy driver
 * real time does, so the limits differ between the two.
 */
#include "engine/Audio.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>
#include <vector>

namespace
{
/// A folder with two clips: "Sound/short" of 0.25 s and "Sound/long" of 20 s.
class Sounds : public testing::Test
{
protected:
    // The driver is set before a test creates its Audio, because SDL reads the variable when it
    // opens the device.
    Sounds()
    {
        setenv("SDL_AUDIODRIVER", "dummy", 1); // takes the samples in time, but plays them nowhere
        // An array and not a literal, since mkdtemp writes the chosen name over the X's.
        char name[] = "/tmp/tarnwick-audio-XXXXXX";
        folder = mkdtemp(name);
        std::filesystem::create_directory(folder + "/Sound");
        // At 44,100 frames a second, 11,025 make 0.25 s.
        Write("short", 11025);
        Write("long", 20 * 44100);
        std::ofstream(folder + "/Sound/damaged.ogg") << "OggS and nothing else that makes sense in a sound file";
    }
    ~Sounds() override { std::filesystem::remove_all(folder); }

    // Pipes raw 16-bit mono silence into the encoder. Its exit code arrives only with pclose, so a
    // missing oggenc shows up there and not at popen.
    void Write(const std::string& clip, size_t frames) const
    {
        const std::string command = "oggenc -Q -r -C 1 -R 44100 -o " + folder + "/Sound/" + clip + ".ogg -";
        FILE* encoder = popen(command.c_str(), "w");
        ASSERT_TRUE(encoder);
        const std::vector<short> silence(frames);
        fwrite(silence.data(), sizeof(short), frames, encoder);
        ASSERT_EQ(pclose(encoder), 0) << "oggenc is needed";
    }

    std::string folder;
};

/// A device plays in real time, and a busy machine is late: only a sound that never ends is a fault.
constexpr double PATIENCE = 20.0;

/// Takes steps until the source is silent, or as many seconds are up; gives the seconds that the steps had.
double Listen(Audio& audio, const AudioSource& source, double most)
{
    // Counts the time given to the steps, not the time on the wall. A result of at least "most"
    // means that the source was still playing.
    double seconds = 0.0;
    for (; source.IsPlaying() && seconds < most; seconds += 0.01)
    {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        audio.Step(0.01f);
    }
    return seconds;
}
}

TEST_F(Sounds, PlayForTheirLengthWithAndWithoutADevice)
{
    using Time = std::chrono::steady_clock;
    for (const bool device : { false, true })
    {
        // Without a device the end is exact to a step or so: 0.25 s in steps of 0.01 s stays below
        // 0.27.
        const double latestEnd = device ? PATIENCE : 0.27;
        Audio audio(folder, device);
        AudioSource& effect = audio.effects[5];
        effect.SetClip("Sound/short");
        EXPECT_FALSE(effect.IsPlaying());
        const auto start = Time::now();
        effect.Play();
        const double steps = Listen(audio, effect, PATIENCE);
        const std::chrono::duration<double> passed = Time::now() - start;
        // Only the wall clock says anything about a device, and only the steps about playing
        // without one.
        EXPECT_GE(device ? passed.count() : steps, 0.2) << device;
        EXPECT_LT(steps, latestEnd) << device;

        effect.SetLoop(true);
        effect.Play();
        // Still playing after 0.6 s, more than twice the clip's length. Once the loop is off, the
        // pass under way must come to its end.
        EXPECT_GE(Listen(audio, effect, 0.6), 0.6) << device;
        effect.SetLoop(false);
        EXPECT_LT(Listen(audio, effect, PATIENCE), latestEnd) << device;

        effect.SetLoop(true);
        effect.Play();
        effect.Stop();
        EXPECT_FALSE(effect.IsPlaying());
    }
}

TEST_F(Sounds, MusicHoldsWhileTheGameIsAwayAndEndsWithIt)
{
    for (const bool device : { false, true })
    {
        Audio audio(folder, device);
        audio.music.SetClip("Sound/long");
        audio.music.Play();
        audio.SetPaused(true);
        // A paused source still counts as playing, so the music can go on afterwards.
        EXPECT_GE(Listen(audio, audio.music, 0.3), 0.3);
        audio.SetPaused(false);
        // A new clip stops the old one and waits for its own Play.
        audio.music.SetClip("Sound/short");
        EXPECT_FALSE(audio.music.IsPlaying());
        audio.music.SetClip("Sound/long"); // perhaps still being decoded when everything ends
        audio.music.Play();
        EXPECT_TRUE(audio.music.IsPlaying());
    }
}

TEST_F(Sounds, MissingClipsPlayNothingAndAreReportedOnce)
{
    Audio audio(folder, false);
    testing::internal::CaptureStderr();
    for (AudioSource& source : audio.effects)
        for (const char* path : { "Sound/missing", "Sound/damaged" })
        {
            source.SetClip(path);
            source.Play();
            EXPECT_FALSE(source.IsPlaying());
        }
    const std::string log = testing::internal::GetCapturedStderr();
    // Each source asks for both paths, but there are only two lines: one for each path, not for
    // each source.
    EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 2) << log;
}
