#pragma once

#include "core/GameEventManager.h"

#include <string>
#include <vector>

class HeroData;

/// Every effect by name. The markers LOW_PRIO, MID_PRIO, HIGH_PRIO and MAX_SFX begin the groups and have no sound.
enum class SFX : int
{
    LOW_PRIO = 0,
    DOOR_OPEN,
    DOOR_CLOSE,
    DWARF_1A,
    DWARF_1B,
    DWARF_2,
    ELF_1A,
    ELF_1B,
    ELF_2,
    HUMAN_MALE_1A,
    HUMAN_MALE_1B,
    HUMAN_MALE_2,
    HUMAN_FEMALE_1A,
    HUMAN_FEMALE_1B,
    HUMAN_FEMALE_2,
    KACHING_1,
    MID_PRIO,
    PLOPP_1,
    PLOPP_2,
    BLING_2,
    WUUSCH_1,
    WUUSCH_2,
    SPLASH_1,
    KILL_SPLASH,
    KACHING_2,
    RASCHEL_1,
    BOOST_1,
    KLICK_1,
    WUUMP_1,
    UNLOCK,
    LOCK,
    KOBOLD_1,
    KOBOLD_2,
    KOBOLD_3,
    KOBOLD_4,
    UNICORN_2,
    UNICORN_3,
    UNICORN_4,
    PLOPP_DOWN,
    CAT_1,
    SEASON_MALE,
    SEASON_FEMALE,
    SEASON_COLLECT,
    PLANT_HIT,
    PLANT_START,
    PLANT_END,
    HIGH_PRIO,
    BOOST_2,
    BOOST_LVL_UP,
    UNICORN_1,
    STONE_RAIN,
    GOLD_GAIN,
    TREASURE_SMALL,
    TREASURE_MEDIUM,
    TREASURE_BIG,
    TREASURE_NEW,
    QUEST_START,
    QUEST_FINISH,
    MAX_SFX,
};

/// Music and effects. Music is one piece after another; effects share six voices, of which the more important ones
/// always find one.
class SoundManager : public Component, public GameEventReceiver
{
public:
    static constexpr float MUSIC_DEFAULT_VOLUME = 0.5f, SFX_DEFAULT_VOLUME = 0.75f;
    static constexpr float MUSIC_FADE_OUT_SPEED = 1.0f;

    float musicDefaultVolume = MUSIC_DEFAULT_VOLUME, sfxDefaultVolume = SFX_DEFAULT_VOLUME;

    /// One slice of the loading, 0 to 11.
    void Init(int step);

    void PlaySFX(SFX effect);
    void PlayHeroSound(const HeroData& hero, bool isPositive);
    /// The music waits until the level-up screen closes.
    void PlayLevelUp();
    void PlayUnlockVIPLevel();
    void PlayTreasureCollect();
    void StopMusic();
    void FadeOutMusic();

    void SetVolume(float music, float effects);
    void Mute();
    void Unmute();
    bool IsMuted() const { return isMuted; }
    /// What the player has chosen, also while the sound is muted: to be saved and shown.
    float GetMusicVolume() const { return isMuted ? musicDefaultVolumeBeforeMute : musicDefaultVolume; }
    float GetSFXVolume() const { return isMuted ? sfxDefaultVolumeBeforeMute : sfxDefaultVolume; }

    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    void SetMusicVolume(float volume);
    void SetEffectVolume(float volume);
    void PlayMusic(const std::string& clip, bool repeats = false);
    void PlayNextMusic();
    void RefillPool();
    void UpdateVolume(float seconds);

    int musicSelection = 0;
    std::vector<int> musicPool; // tracks of the playlist still to come
    bool introPlayed = false;
    bool standardLoopPlaying = false;
    bool mayContinueMusic = false;
    bool delayedContinueMusic = false;
    float continueMusicDelay = 0.0f;
    bool fadeOutMusic = false;
    float musicVolumeMultiplier = 1.0f;
    float musicVolumeReduceValue = 1.0f, musicVolumeReduceTimer = 0.0f;
    bool isMuted = false;
    float musicDefaultVolumeBeforeMute = 0.0f, sfxDefaultVolumeBeforeMute = 0.0f;
};

/// The short way to play an effect, wherever there is sound.
void PlaySFX(SFX effect);
/// Only heard while the city is on the screen.
void PlayCitySFX(SFX effect);
