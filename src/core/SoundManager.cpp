/*
 * Plays the game's music and effects through the engine's audio sources. Init preloads the clips
 * slice by slice and in its last slice fills the playlist, registers for events and lets the music
 * begin. From then on OnStep drives the music: it counts down the pause after a level-up, applies
 * fades and ducking, and starts the next piece once the source is silent and mayContinueMusic is
 * set. Effects are played at once on a voice that their priority group may use. Music volumes are
 * computed from musicDefaultVolume, which is why muting only has to set it to zero.
 */
#include "core/SoundManager.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundCatalogue.h"
#include "engine/Engine.h"
#include "heroes/HeroData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{
constexpr const char *INTRO = "Sound/tarnwick_intro2", *DIALOG = "Sound/tarnwick_dialog1",
                     *LEVEL_UP = "Sound/level_up2", *TREASURE_JINGLE = "Sound/truhenkobold_jingle",
                     *TREASURE_LOOP = "Sound/truhenkobold_loop";
constexpr int TRACKS = 3;
constexpr int LAST_STEP = 11;
// The last 0.75 seconds of ducking raise the factor by one per second, which takes it from 0.25 to
// exactly 1. A change to one of the two numbers needs the other to follow.
constexpr float DUCKED = 0.25f, DUCK_END = 0.75f;
// Whole length of the ducking in seconds: at 1.75 the music stays low for one second and then
// rises for 0.75.
constexpr float DUCK_QUEST_START = 1.75f, DUCK_QUEST_FINISH = 2.75f;
constexpr float PAUSE_AFTER_LEVEL_UP = 0.5f;

/// The first voice that each group may use: doors never take one from a chest.
constexpr int FIRST_SOURCE_LOW = 4, FIRST_SOURCE_MID = 2, FIRST_SOURCE_HIGH = 0;

bool IsSeason(SeasonType season)
{
    return Game().edition.CURRENT_SEASON_TYPE == season;
}

// Only track 1 changes with the season; 0 and 2 are the same all year.
std::string Track(int index)
{
    if (index == 0)
        return "Sound/tarnwick1";
    if (index == 2)
        return "Sound/tarnwick3";
    return IsSeason(SeasonType::HALLOWEEN) ? "Sound/halloween/tarnwick5"
           : IsSeason(SeasonType::WINTER)  ? "Sound/winter/tarnwick4"
                                           : "Sound/summer/tarnwick2";
}

std::string Clip(SFX effect)
{
    const EffectClip& clip = EFFECT_CLIPS[static_cast<int>(effect)];
    // The dereference tests for an empty text, so a row without a Halloween clip keeps its usual
    // one.
    return *clip.halloweenClip && IsSeason(SeasonType::HALLOWEEN) ? clip.halloweenClip : clip.clip;
}

Audio& Sounds()
{
    return Engine::Get().audio;
}

bool IsEnabled()
{
    return Game().edition.SOUNDS_ENABLED;
}

// True while a tutorial screen is open and also when one is about to come, so the dialog music
// doesn't stop between two screens.
bool IsStoryTold()
{
    const TutorialManager& tutorial = *Game().tutorialManager;
    return tutorial.tutorialScreen || tutorial.WillTriggerTutorial();
}

/// Voices of a people: two glad ones and a sorry one.
struct HeroVoice
{
    SFX glad[2], sorry;
};

// Race is asked before gender, so dwarves and elves sound the same for both genders; every other
// race takes a human voice.
HeroVoice VoiceOf(const HeroData& hero)
{
    if (hero.heroRace == HeroRace::DWARF)
        return { { SFX::DWARF_1A, SFX::DWARF_1B }, SFX::DWARF_2 };
    if (hero.heroRace == HeroRace::ELF)
        return { { SFX::ELF_1A, SFX::ELF_1B }, SFX::ELF_2 };
    if (hero.heroGender == HeroGender::MALE)
        return { { SFX::HUMAN_MALE_1A, SFX::HUMAN_MALE_1B }, SFX::HUMAN_MALE_2 };
    return { { SFX::HUMAN_FEMALE_1A, SFX::HUMAN_FEMALE_1B }, SFX::HUMAN_FEMALE_2 };
}
}

// ---- Loading

void SoundManager::Init(int step)
{
    // With sounds off the manager isn't registered for events and mayContinueMusic stays false.
    if (!IsEnabled())
        return;
    // Slice 0 only sets the volumes; slices 1 to 3 load tracks 0 to 2.
    if (step == 0)
        SetVolume(MUSIC_DEFAULT_VOLUME, SFX_DEFAULT_VOLUME);
    else if (step <= TRACKS)
        Sounds().Preload(Track(step - 1));
    constexpr std::pair<int, const char*> MUSIC[] = {
        { 4, INTRO }, { 5, DIALOG }, { 6, LEVEL_UP }, { 7, TREASURE_JINGLE }, { 7, TREASURE_LOOP }
    };
    for (const auto& [musicStep, clip] : MUSIC)
        if (musicStep == step)
            Sounds().Preload(clip);
    // The check for step > 0 keeps slice 0 from asking for the empty clips of the markers, whose
    // loadStep is 0.
    for (int effect = 0; effect < static_cast<int>(SFX::MAX_SFX); ++effect)
        if (step > 0 && EFFECT_CLIPS[effect].loadStep == step)
            Sounds().Preload(Clip(static_cast<SFX>(effect)));
    if (step != LAST_STEP)
        return;
    // Reads the city level, so the player's data must be there before the last slice.
    const bool seasonFirst =
        (IsSeason(SeasonType::HALLOWEEN) || IsSeason(SeasonType::WINTER)) && Game().playerData->cityLevel >= 4;
    // Track 1 is the seasonal one: it opens the first round in season and closes it otherwise.
    // Later rounds come from RefillPool.
    musicPool = seasonFirst ? std::vector{ 1, 0, 2 } : std::vector{ 0, 2, 1 };
    GameEventManager::instance->Register(this);
    mayContinueMusic = true;
}

// ---- Effects

void SoundManager::PlaySFX(SFX effect)
{
    const std::string clip = Clip(effect);
    if (!IsEnabled() || clip.empty())
        return;
    // Relies on the order of the enum: whatever stands between two markers belongs to the group of
    // the first.
    const int first = effect < SFX::MID_PRIO    ? FIRST_SOURCE_LOW
                      : effect < SFX::HIGH_PRIO ? FIRST_SOURCE_MID
                                                : FIRST_SOURCE_HIGH;
    AudioSource* const end = std::end(Sounds().effects);
    // Low effects search voices 4 and 5, middle ones 2 to 5 and high ones all six, so voices 0 and
    // 1 stay free for the high group.
    AudioSource* source =
        std::find_if(Sounds().effects + first, end, [](const AudioSource& s) { return !s.IsPlaying(); });
    if (source == end)
    {
        // With no voice free, low and middle effects are dropped, while a high one cuts off
        // whatever the last voice is playing.
        if (effect < SFX::HIGH_PRIO)
            return;
        --source;
        source->Stop();
    }
    source->SetClip(clip);
    source->Play();

    if (effect == SFX::QUEST_START || effect == SFX::QUEST_FINISH)
    {
        // Only notes the ducking; UpdateVolume applies it in the next step and brings the volume
        // back.
        musicVolumeReduceValue = DUCKED;
        musicVolumeReduceTimer = effect == SFX::QUEST_START ? DUCK_QUEST_START : DUCK_QUEST_FINISH;
    }
}

void SoundManager::PlayHeroSound(const HeroData& hero, bool isPositive)
{
    const HeroVoice voice = VoiceOf(hero);
    // The index relies on Range leaving out its upper bound, as there are just two glad voices.
    PlaySFX(isPositive ? voice.glad[Game().decorationRandom.Range(0, 2)] : voice.sorry);
}

// ---- Music

void SoundManager::PlayMusic(const std::string& clip, bool repeats)
{
    if (!IsEnabled())
        return;
    AudioSource& source = Sounds().music;
    source.Stop();
    source.SetClip(clip);
    source.SetLoop(repeats);
    // Starts at full music volume, whatever a fade or ducking left on the source.
    source.SetVolume(musicDefaultVolume);
    source.Play();
    // Cleared for every piece; PlayNextMusic sets it again after this call when the piece is from
    // the playlist.
    standardLoopPlaying = false;
}

void SoundManager::PlayLevelUp()
{
    PlayMusic(LEVEL_UP);
    // Keeps OnStep from starting another piece when this one ends. The event for the closed screen
    // lifts this after half a second.
    mayContinueMusic = false;
}

void SoundManager::PlayUnlockVIPLevel()
{
    PlayMusic(LEVEL_UP);
    // Same piece as for a level-up, but the next music follows as soon as it ends.
    mayContinueMusic = true;
}

void SoundManager::PlayTreasureCollect()
{
    PlaySFX(SFX::KACHING_2);
    // Doesn't loop: when it ends, PlayNextMusic goes on with the treasure loop if
    // showTreasureCollect is set.
    PlayMusic(TREASURE_JINGLE);
}

// Leaves mayContinueMusic alone, so if that is set, OnStep soon starts another piece.
void SoundManager::StopMusic()
{
    if (IsEnabled())
        Sounds().music.Stop();
}

void SoundManager::FadeOutMusic()
{
    if (!IsEnabled() || !Sounds().music.IsPlaying())
        return;
    fadeOutMusic = true;
    musicVolumeMultiplier = 1.0f;
}

void SoundManager::OnStep(float seconds)
{
    if (!IsEnabled() || Game().isLoading)
        return;
    if (delayedContinueMusic)
    {
        continueMusicDelay -= seconds;
        if (continueMusicDelay < 0.0f)
        {
            mayContinueMusic = true;
            delayedContinueMusic = false;
        }
    }
    // Without the check of fadeOutMusic each step would set the multiplier back to 1 and the fade
    // would never end.
    if (Sounds().music.GetClip() == DIALOG && !fadeOutMusic && !IsStoryTold())
        FadeOutMusic();
    // Comes before the check for silence, so that music stopped by a finished fade can be followed
    // in the same step.
    UpdateVolume(seconds);
    if (mayContinueMusic && !Sounds().music.IsPlaying())
        PlayNextMusic();
}

void SoundManager::UpdateVolume(float seconds)
{
    if (fadeOutMusic)
    {
        // At a speed of 1 the fade lasts one second. It goes before ducking, which waits in the
        // other branch and is dropped when the fade ends.
        musicVolumeMultiplier = std::max(musicVolumeMultiplier - seconds * MUSIC_FADE_OUT_SPEED, 0.0f);
        Sounds().music.SetVolume(musicVolumeMultiplier * musicDefaultVolume);
        if (musicVolumeMultiplier > 0.0f)
            return;
        fadeOutMusic = false;
        Sounds().music.Stop();
        musicVolumeReduceTimer = 0.0f;
    }
    else if (musicVolumeReduceTimer > 0.0f)
    {
        musicVolumeReduceTimer -= seconds;
        // For a started quest the timer runs from 1.75 and the factor stays at 0.25 until 0.75 is
        // left. With a music volume of 0.5 that is 0.125, rising back to 0.5.
        if (musicVolumeReduceTimer <= DUCK_END)
            musicVolumeReduceValue = std::min(musicVolumeReduceValue + seconds, 1.0f);
        if (musicVolumeReduceTimer <= 0.0f)
            musicVolumeReduceValue = 1.0f;
        Sounds().music.SetVolume(musicVolumeReduceValue * musicDefaultVolume);
    }
}

// The order of the checks is the priority: intro, tutorial dialog, treasure loop, playlist.
void SoundManager::PlayNextMusic()
{
    const GameManager& game = Game();
    if (game.playerData->showIntro)
    {
        // The intro plays once; if it ends while showIntro is still set, there is silence.
        if (!introPlayed)
            PlayMusic(INTRO);
        introPlayed = true;
        return;
    }
    // A looping piece doesn't end by itself; OnStep fades this one out when the tutorial is over.
    if (IsStoryTold())
        return PlayMusic(DIALOG, true);
    if (game.showTreasureCollect)
        return PlayMusic(TREASURE_LOOP, true);
    if (musicPool.empty())
        RefillPool();
    musicSelection = musicPool.front();
    musicPool.erase(musicPool.begin());
    PlayMusic(Track(musicSelection));
    // Must follow PlayMusic, which clears it.
    standardLoopPlaying = true;
}

/// All tracks in a random order that doesn't begin with the one just played.
void SoundManager::RefillPool()
{
    while (musicPool.size() < TRACKS)
    {
        const int track = Game().decorationRandom.Range(0, TRACKS);
        // The first draw must differ from the last track played, later ones from those already in
        // the pool. After track 1 the draws 1, 0, 0, 2, 1 give 0, 2, 1.
        const bool again = musicPool.empty() ? track == musicSelection : std::ranges::count(musicPool, track) > 0;
        if (!again)
            musicPool.push_back(track);
    }
}

// ---- Volume

void SoundManager::SetMusicVolume(float volume)
{
    musicDefaultVolume = std::clamp(volume, 0.0f, 1.0f);
    Sounds().music.SetVolume(musicDefaultVolume);
}

void SoundManager::SetEffectVolume(float volume)
{
    sfxDefaultVolume = std::clamp(volume, 0.0f, 1.0f);
    for (AudioSource& source : Sounds().effects)
        source.SetVolume(sfxDefaultVolume);
}

void SoundManager::SetVolume(float music, float effects)
{
    SetMusicVolume(music);
    SetEffectVolume(effects);
}

void SoundManager::Mute()
{
    // A second call would otherwise save the muted zero as the player's volume.
    if (isMuted)
        return;
    musicDefaultVolumeBeforeMute = musicDefaultVolume;
    sfxDefaultVolumeBeforeMute = sfxDefaultVolume;
    isMuted = true;
    SetVolume(0.0f, 0.0f);
}

void SoundManager::Unmute()
{
    // Without a Mute before it there are no saved volumes to go back to.
    if (!isMuted)
        return;
    isMuted = false;
    SetVolume(musicDefaultVolumeBeforeMute, sfxDefaultVolumeBeforeMute);
}

void SoundManager::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_FINISH_TUTORIAL:
        // Fades out tutorial music, but lets a track of the playlist play on.
        if (!standardLoopPlaying)
            FadeOutMusic();
        break;
    case GAME_EVENT_CLOSE_LEVEL_UP_SCREEN:
        // OnStep counts the pause down and then sets mayContinueMusic, which PlayLevelUp had
        // cleared.
        delayedContinueMusic = true;
        continueMusicDelay = PAUSE_AFTER_LEVEL_UP;
        break;
    case GAME_EVENT_TOGGLE_MUSIC_VOLUME:
        SetMusicVolume(Unbox<float>(event.eventObject, musicDefaultVolume));
        break;
    case GAME_EVENT_TOGGLE_SFX_VOLUME:
        SetEffectVolume(Unbox<float>(event.eventObject, sfxDefaultVolume));
        break;
    default:
        break;
    }
}

void PlaySFX(SFX effect)
{
    // Does nothing while the game has no sound manager, so callers needn't check.
    if (SoundManager* sound = Game().soundManager)
        sound->PlaySFX(effect);
}

void PlayCitySFX(SFX effect)
{
    if (Game().IsCityTabActive())
        PlaySFX(effect);
}
