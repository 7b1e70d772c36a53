#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

#include "score.h"

/// The building blocks of the sound effects: struck things, moving air, tones, voices and a small band.
/// Each adds itself to a canvas at a time in seconds. Seeds are fixed, so a sound is the same in every build.

struct Random
{
    uint32_t state;
    explicit Random(uint32_t seed) : state(seed * 2654435761u + 12345u) {}
    double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 4294967296.0;
    }
    double Between(double low, double high) { return low + (high - low) * Next(); }
    double Noise() { return Next() * 2 - 1; }
};

/// A value that moves evenly from point to point: {seconds, value}.
struct Curve
{
    std::vector<std::pair<double, double>> points;
    Curve(double constant) : points{ { 0, constant } } {}
    Curve(std::initializer_list<std::pair<double, double>> list) : points(list) {}
    double At(double t) const;
};

struct Canvas
{
    std::vector<double> samples;
    Random random{ 1 };
    std::string soundFont;

    /// Calls `next` with the time since `start` for each sample and adds what it returns.
    void Add(double start, double length, const std::function<double(double)>& next);
};

/// One resonance of a struck thing: pitch in hertz, seconds until it has died away, strength.
struct Mode
{
    double pitch, seconds, strength;
};

/// Something is struck. `soft` is how long the blow takes, in seconds.
void Strike(Canvas& canvas, double start, double gain, const std::vector<Mode>& modes, double soft = 0.0015);

/// A bell or chime with the partials of a small bar.
void Bell(Canvas& canvas, double start, double gain, double pitch, double seconds);

enum class Band
{
    Low,
    Middle,
    High
};

/// Filtered noise: air, paper, leaves, breath. `sharp` is the filter's resonance.
void Air(Canvas& canvas, double start, double length, double gain, const Curve& pitch, double sharp, const Curve& loud,
         Band band = Band::Middle);

/// A round tone with the given strengths of its harmonics.
void Tone(Canvas& canvas, double start, double length, double gain, const Curve& pitch, const Curve& loud,
          const std::vector<double>& harmonics = { 1 });

/// A throat: `size` 1 is a man's, smaller is a smaller head and higher resonances.
struct Throat
{
    double size = 1;
    double open = 0.6;    ///< share of each cycle in which the cords are open: more is softer
    double rough = 0;     ///< growl, 0 to 1
    double bright = 6500; ///< hertz above which the voice grows dull
    double vibrato = 0;   ///< share of the pitch
    double vibratoRate = 5.5;
};

/// What the mouth does at a time: pitch, loudness, breath and one of the vowels a e i o u E(open) A(dark) m.
struct Mouth
{
    double time, pitch, loud, breath;
    char vowel;
};

void Speak(Canvas& canvas, double start, double gain, const Throat& throat, const std::vector<Mouth>& mouths);

/// A few bars of a score, mixed in at `start` with its loudest sample at `gain`.
void Play(Canvas& canvas, double start, double gain, const std::string& score);

/// The sound effect of a catalogue path, not yet levelled. Throws when nobody has written one.
std::vector<double> MakeEffect(const std::string& path, double seconds, const std::string& soundFont);
