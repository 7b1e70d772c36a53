/*
 * Plays Ogg clips through SDL_mixer, with one fixed channel for each source: 0 for the music, the
 * following ones for the effects. Find reads the length of a clip on the calling thread, caches it
 * by path and queues it; the decoding thread opens the device, loads the samples and marks the
 * clip ready. Step on the main thread notices the open device and starts sources that were
 * waiting. The mutex guards the queue and the ending flag, while the atomics opened and ready hand
 * over the device and the samples. Without a device, Step measures playing time against the length
 * of the clip.
 */
#include "engine/Audio.h"

#include "engine/Device.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <condition_variable>
#include <cstdint>
#include <deque>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>
#include <thread>
#include <vector>

namespace
{
constexpr int FREQUENCY = 44100;
/// Longer clips (music) leave the memory when nobody plays them any more.
constexpr double MAX_KEPT_SECONDS = 15.0;

// Goes from the last byte to the first, so 44 AC 00 00 (hex) gives 44100. The cast keeps bytes
// above 7F from being extended with their sign.
uint64_t LittleEndian(const char* bytes, int count)
{
    uint64_t value = 0;
    for (int i = count - 1; i >= 0; --i)
        value = value << 8 | static_cast<unsigned char>(bytes[i]);
    return value;
}

/// Length of an Ogg Vorbis file: the position of its last page over the sample rate of its first; 0 when it is damaged.
double OggSeconds(std::ifstream& file)
{
    // The first page has a header of 27 bytes and one segment length, which makes 28; the packet
    // behind it holds a type byte, "vorbis", the version, the channel count and then the rate at
    // offset 12. A page is at most 27 + 255 + 255 * 255 = 65307 bytes long.
    constexpr size_t VORBIS_HEADER = 28, MAX_PAGE = 65307;
    char head[VORBIS_HEADER + 16];
    if (!file.read(head, sizeof head) || std::string_view(head, 4) != "OggS" ||
        std::string_view(head + VORBIS_HEADER + 1, 6) != "vorbis")
        return 0.0;
    const uint64_t rate = LittleEndian(head + VORBIS_HEADER + 12, 4);

    file.seekg(0, std::ios::end);
    const std::streamoff size = file.tellg();
    std::string tail(static_cast<size_t>(std::min<std::streamoff>(size, MAX_PAGE)), '\0');
    file.seekg(size - static_cast<std::streamoff>(tail.size()));
    file.read(tail.data(), static_cast<std::streamsize>(tail.size()));
    const size_t page = tail.rfind("OggS");
    // The position takes 8 bytes from offset 6 of the page, so 14 bytes must be there. A position
    // of 441000 at a rate of 44100 gives 10 seconds.
    if (rate == 0 || page == tail.npos || page + 14 > tail.size())
        return 0.0;
    return static_cast<double>(LittleEndian(tail.data() + page + 6, 8)) / static_cast<double>(rate);
}

struct Clip
{
    std::string file;
    double seconds = 0.0;  // 0: missing, plays nothing
    bool expected = false; // read ahead and not used yet
    std::atomic<bool> ready = false;
    Mix_Chunk* chunk = nullptr; // belongs to the decoding thread until ready

    ~Clip()
    {
        if (chunk)
            Mix_FreeChunk(chunk);
    }
};
}

/// The device is opened and clips are decoded beside the main thread, from the first step on, so that the first picture
/// waits for neither. A source whose clip isn't there yet starts with a later step.
struct Audio::Data
{
    std::string folder;
    bool wantsDevice = false;
    bool hasSounds = false;
    std::atomic<bool> opened = false;
    /// The main thread has learnt that it's open.
    bool device = false;
    bool paused = false;
    std::map<std::string, std::shared_ptr<Clip>> clips;

    std::thread decoder;
    std::mutex mutex;
    std::condition_variable wake;
    std::deque<std::shared_ptr<Clip>> waiting;
    bool ending = false;

    ~Data();
    bool OpenDevice();
    void Decode();
    std::shared_ptr<Clip> Find(const std::string& path);
    void ForgetLongClips();
};

struct AudioSource::Data
{
    Audio::Data* audio = nullptr;
    int channel = 0;
    std::string path;
    std::shared_ptr<Clip> clip;
    float volume = 1.0f;
    bool loop = false;
    bool playing = false;
    bool sounding = false; // the mixer plays it; false while its clip is being decoded, and without a device
    double position = 0.0;

    void Start();
    void Step(float seconds);
};

// Runs on the decoding thread. Each failure takes back what had been started, and opened is set
// last, when the channels exist.
bool Audio::Data::OpenDevice()
{
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0)
    {
        Log(std::string("The game is silent, because there is no sound device: ") + SDL_GetError());
        return false;
    }
    Mix_Init(MIX_INIT_OGG);
    if (Mix_OpenAudioDevice(FREQUENCY, AUDIO_S16SYS, 2, 1024, nullptr, 0) != 0)
    {
        Log(std::string("The game is silent, because the sound device can't be opened: ") + Mix_GetError());
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        return false;
    }
    Mix_AllocateChannels(1 + EFFECT_SOURCES);
    opened = true;
    return true;
}

Audio::Data::~Data()
{
    {
        // The flag changes under the mutex, so the decoder can't miss it between its test and its
        // sleep. The lock must be gone before the join, because the decoder needs it to wake up.
        const std::lock_guard lock(mutex);
        ending = true;
    }
    wake.notify_one();
    if (decoder.joinable())
        decoder.join();
    if (!opened)
        return;
    // Freeing a clip calls the mixer, so the clips go before it is closed.
    waiting.clear();
    clips.clear();
    Mix_CloseAudio();
    Mix_Quit();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void Audio::Data::Decode()
{
    // Without a device the thread ends here and no clip becomes ready; the sources then run on
    // time alone.
    if (!OpenDevice())
        return;
    std::unique_lock lock(mutex);
    while (true)
    {
        wake.wait(lock, [this] { return ending || !waiting.empty(); });
        if (ending)
            return;
        // The copy keeps the clip alive while the mutex is free, so Find needn't wait for the
        // decoding. New clips join at the back, and only this thread removes the front.
        const std::shared_ptr<Clip> clip = waiting.front();
        lock.unlock();
        clip->chunk = Mix_LoadWAV(clip->file.c_str());
        if (!clip->chunk)
            Log("This sound is damaged: " + clip->file + " (" + Mix_GetError() + ")");
        // Set even if loading failed: the chunk is then null, and Start ends the source instead of
        // trying forever.
        clip->ready = true;
        lock.lock();
        waiting.pop_front();
    }
}

// Null only for an empty path. A missing or damaged clip is cached too, with length 0, so its file
// is opened and its message logged just once.
std::shared_ptr<Clip> Audio::Data::Find(const std::string& path)
{
    if (path.empty())
        return nullptr;
    std::shared_ptr<Clip>& clip = clips[path];
    if (clip)
        return clip;
    clip = std::make_shared<Clip>();
    clip->file = folder + "/" + path + ".ogg";
    std::ifstream file(clip->file, std::ios::binary);
    if (file)
        clip->seconds = OggSeconds(file);
    if (!hasSounds)
        return clip;
    if (clip->seconds <= 0.0)
        Log("This sound is " + std::string(file.is_open() ? "damaged: " : "missing: ") + path);
    else if (wantsDevice)
    {
        const std::lock_guard lock(mutex);
        waiting.push_back(clip);
        wake.notify_one();
    }
    return clip;
}

void Audio::Data::ForgetLongClips()
{
    // A use count of 1 means that only the map still holds the clip: no source, queue entry or
    // decoder does. The expected flag protects a clip that was preloaded but not yet set on a
    // source.
    std::erase_if(clips, [](const auto& entry) {
        const std::shared_ptr<Clip>& clip = entry.second;
        return clip->seconds > MAX_KEPT_SECONDS && clip->ready && !clip->expected && clip.use_count() == 1;
    });
}

void AudioSource::Data::Start()
{
    // Playing stays true here, so that Step tries again until the clip is ready.
    if (!audio->device || !clip->ready)
        return;
    sounding = clip->chunk && Mix_PlayChannel(channel, clip->chunk, loop ? -1 : 0) >= 0;
    // A clip that the mixer can't play ends at once.
    playing = sounding;
    // Pausing all channels reaches just those already active, so one started during a pause has to
    // be held by itself.
    if (sounding && audio->paused)
        Mix_Pause(channel);
}

void AudioSource::Data::Step(float seconds)
{
    if (!playing)
        return;
    // The position stands still while an open device waits for the clip to be decoded.
    if (audio->device && !sounding)
    {
        Start();
        return;
    }
    position += seconds;
    if (position >= clip->seconds && loop)
        position = std::fmod(position, clip->seconds);
    // A sounding source ends when the mixer says so, a silent one when its position reaches the
    // length. A silent loop wraps instead: 10.3 seconds into a clip of 10 becomes 0.3.
    if (sounding ? Mix_Playing(channel) != 0 : position < clip->seconds)
        return;
    playing = sounding = false;
    if (loop) // it was told to repeat when it had begun already
    {
        playing = true;
        Start();
    }
}

AudioSource::AudioSource() : data(std::make_unique<Data>()) {}
AudioSource::~AudioSource() = default;

void AudioSource::SetClip(const std::string& path)
{
    if (path == data->path)
        return;
    Stop();
    data->path = path;
    data->clip = data->audio->Find(path);
    if (data->clip)
        data->clip->expected = false;
    // Comes after the new clip is in place: the old one has lost this holder and can go, while the
    // new one is held.
    data->audio->ForgetLongClips();
}

const std::string& AudioSource::GetClip() const
{
    return data->path;
}

void AudioSource::Play()
{
    Stop();
    if (!data->clip || data->clip->seconds <= 0.0)
        return;
    // Set before Start, which may return early and leave the source waiting.
    data->playing = true;
    data->Start();
}

void AudioSource::Stop()
{
    if (data->sounding)
        Mix_HaltChannel(data->channel);
    data->playing = data->sounding = false;
    data->position = 0.0;
}

bool AudioSource::IsPlaying() const
{
    // Halfway between two steps a single pass that has ended already counts as over. A loop still
    // counts as playing, since Step starts it again.
    return data->playing && (!data->sounding || data->loop || Mix_Playing(data->channel) != 0);
}

void AudioSource::SetVolume(float volume)
{
    data->volume = std::clamp(volume, 0.0f, 1.0f);
    // Before the device is known the volume is just remembered, and Step passes it on later. 0.5
    // becomes 64 of the mixer's 128.
    if (data->audio->device)
        Mix_Volume(data->channel, static_cast<int>(std::lround(data->volume * MIX_MAX_VOLUME)));
}

float AudioSource::GetVolume() const
{
    return data->volume;
}

void AudioSource::SetLoop(bool repeats)
{
    if (repeats == data->loop)
        return;
    data->loop = repeats;
    // Minus one lifts the time limit. Otherwise the rest of the pass is the limit: 7.5 seconds
    // into a clip of 10 leaves 2500 ms.
    if (data->sounding) // the mixer can't be told, but it can end at the end of this pass
        Mix_ExpireChannel(data->channel,
                          repeats ? -1 : static_cast<int>(1000.0 * (data->clip->seconds - data->position)));
}

namespace
{
std::array<AudioSource*, 1 + Audio::EFFECT_SOURCES> SourcesOf(Audio& audio)
{
    AudioSource* const effects = audio.effects;
    // Written out by hand for six effects. A larger EFFECT_SOURCES would leave null pointers at
    // the end, which the loops over this list would follow.
    return { &audio.music, effects, effects + 1, effects + 2, effects + 3, effects + 4, effects + 5 };
}
}

Audio::Audio(const std::string& assetFolder, bool withDevice) : data(std::make_unique<Data>())
{
    data->folder = assetFolder;
    data->wantsDevice = withDevice;
    data->hasSounds = std::filesystem::exists(assetFolder + "/Sound");
    if (!data->hasSounds)
        Log("The game is silent, because its sounds haven't been built");
    music.data->audio = data.get();
    for (int i = 0; i < EFFECT_SOURCES; ++i)
    {
        effects[i].data->audio = data.get();
        effects[i].data->channel = i + 1;
    }
}

Audio::~Audio()
{
    // The sources are declared before data and so outlive it. They must let go of their clips
    // here, or a clip would be freed after the mixer has closed.
    for (AudioSource* source : SourcesOf(*this))
    {
        source->Stop();
        source->data->clip.reset();
    }
}

void Audio::Preload(const std::string& path)
{
    if (const std::shared_ptr<Clip> clip = data->Find(path))
        clip->expected = true;
}

void Audio::Step(float seconds)
{
    // A thread that has ended stays joinable until it is joined, so a failed opening isn't
    // repeated at each step.
    if (data->wantsDevice && !data->decoder.joinable())
        data->decoder = std::thread([this] {
            data->Decode();
            SDL_TLSCleanup();
        });
    if (data->opened && !data->device)
    {
        // Must be set before the calls below, which reach the mixer only with a known device. They
        // hand over the volumes and the pause that were chosen before it opened.
        data->device = true;
        for (AudioSource* source : SourcesOf(*this))
            source->SetVolume(source->GetVolume());
        SetPaused(data->paused);
    }
    music.data->Step(seconds);
    for (AudioSource& source : effects)
        source.data->Step(seconds);
}

void Audio::SetPaused(bool paused)
{
    data->paused = paused;
    if (data->device)
        paused ? Mix_Pause(-1) : Mix_Resume(-1);
}
