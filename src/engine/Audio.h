#pragma once

#include <memory>
#include <string>

/// One voice: plays one clip at a time. Without a device it is silent and time passes as if it played.
class AudioSource
{
public:
    AudioSource();
    ~AudioSource();

    /// Path as in the catalogue of sounds, without an ending; an unknown or missing clip plays nothing.
    void SetClip(const std::string& path);
    const std::string& GetClip() const;
    void Play();
    void Stop();
    bool IsPlaying() const;
    void SetVolume(float volume);
    float GetVolume() const;
    void SetLoop(bool repeats);

private:
    friend class Audio;
    struct Data;
    std::unique_ptr<Data> data;
};

class Audio
{
public:
    static constexpr int EFFECT_SOURCES = 6;

    Audio(const std::string& assetFolder, bool withDevice);
    ~Audio();

    AudioSource music;
    AudioSource effects[EFFECT_SOURCES];

    /// Reads a clip ahead of its first use.
    void Preload(const std::string& path);
    /// Time passes for sources without a device.
    void Step(float seconds);
    /// Away from the game: everything holds.
    void SetPaused(bool paused);

private:
    friend class AudioSource;
    struct Data;
    std::unique_ptr<Data> data;
};
