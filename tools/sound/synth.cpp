/*
 * Sound sources that mix by adding into one canvas, so calls overlap rather than replace each
 * other. A source gives Canvas::Add a function of the seconds since its start, and Add calls it
 * once per sample in time order; filters, phases and counters captured by these functions rely on
 * that order. Curves supply the values that change over time. The noise and the random phases draw
 * from the canvas's one generator, so reordering or adding such calls changes the sounds after
 * them.
 */
#include "synth.h"

namespace
{

constexpr double tau = 6.283185307179586;

/// State variable filter whose pitch may move from sample to sample.
struct Filter
{
    // Memory of the two integrators, carried between samples, so each stream of sound needs its
    // own Filter.
    double first = 0, second = 0;

    double Next(double in, double pitch, double sharp, Band band)
    {
        // The clamp keeps the pitch below half the sample rate, where the tangent would run off to
        // infinity. `sharp` must not be zero.
        const double g = std::tan(tau / 2 * std::clamp(pitch, 20.0, 18000.0) / kSampleRate), k = 1 / sharp;
        const double middle = (first + g * (in - second)) / (1 + g * (g + k));
        const double low = second + g * middle;
        first = 2 * middle - first;
        second = 2 * low - second;
        // Multiplying the middle band by k holds its peak at 1 whatever `sharp` is. The high band
        // is what remains of the input after the other two.
        return band == Band::Low ? low : band == Band::Middle ? middle * k : in - k * middle - low;
    }
};

struct Resonator
{
    double last = 0, beforeLast = 0;

    double Next(double in, double pitch, double width)
    {
        const double c = -std::exp(-tau * width / kSampleRate);
        const double b = 2 * std::exp(-tau / 2 * width / kSampleRate) * std::cos(tau * pitch / kSampleRate);
        // The factor 1 - b - c gives a steady input a gain of 1, so resonators can be chained
        // without changing the level of the deepest bass.
        const double out = (1 - b - c) * in + b * last + c * beforeLast;
        beforeLast = last;
        last = out;
        return out;
    }
};

struct Vowel
{
    char name;
    double formants[3];
};

constexpr Vowel vowels[] = {
    { 'a', { 750, 1180, 2500 } }, { 'A', { 640, 980, 2450 } },  { 'E', { 620, 1700, 2480 } },
    { 'e', { 450, 1950, 2550 } }, { 'i', { 300, 2250, 2950 } }, { 'o', { 480, 850, 2450 } },
    { 'u', { 330, 800, 2300 } },  { 'm', { 260, 1050, 2200 } },
};

const Vowel& VowelOf(char name)
{
    for (const Vowel& vowel : vowels)
        if (vowel.name == name)
            return vowel;
    // An unknown letter is voiced as 'a', the first entry.
    return vowels[0];
}

} // namespace

// Holds the first value before the first point and the last value after the last. There must be at
// least one point, and times must not fall.
double Curve::At(double t) const
{
    if (t <= points.front().first)
        return points.front().second;
    for (size_t i = 1; i < points.size(); ++i)
    {
        if (t >= points[i].first)
            continue;
        // Here t lies before point i and not before point i - 1, so the divisor is above zero even
        // if two points share a time, which makes a jump. With {0, 100} and {2, 300}, t = 0.5
        // gives share 0.25 and 150.
        const double share = (t - points[i - 1].first) / (points[i].first - points[i - 1].first);
        return points[i - 1].second + (points[i].second - points[i - 1].second) * share;
    }
    return points.back().second;
}

void Canvas::Add(double start, double length, const std::function<double(double)>& next)
{
    // A negative start is moved to 0, not trimmed: the sound still begins at its own time 0. The
    // buffer never grows, so whatever runs past its end is dropped.
    const size_t from = static_cast<size_t>(std::max(0.0, start) * kSampleRate);
    const size_t count = static_cast<size_t>(length * kSampleRate);
    for (size_t i = 0; i < count && from + i < samples.size(); ++i)
        samples[from + i] += next(static_cast<double>(i) / kSampleRate);
}

void Strike(Canvas& canvas, double start, double gain, const std::vector<Mode>& modes, double soft)
{
    for (const Mode& mode : modes)
    {
        const double phase = canvas.random.Next() * 0.5;
        canvas.Add(start, mode.seconds, [&](double t) {
            // exp(-6.9) is about 0.001, so a mode has all but vanished when Add stops it. The
            // factor with `soft` is 0 at t = 0, which hides the jump a random phase would cause.
            return gain * mode.strength * (1 - std::exp(-t / soft)) * std::exp(-6.9 * t / mode.seconds) *
                   std::sin(tau * (mode.pitch * t + phase));
        });
    }
}

void Bell(Canvas& canvas, double start, double gain, double pitch, double seconds)
{
    Strike(canvas, start, gain,
           { { pitch, seconds, 1 },
             { pitch * 1.003, seconds * 0.9, 0.35 },
             { pitch * 2.005, seconds * 0.6, 0.35 },
             { pitch * 3.01, seconds * 0.4, 0.16 },
             { pitch * 5.4, seconds * 0.18, 0.1 } },
           0.003);
}

void Air(Canvas& canvas, double start, double length, double gain, const Curve& pitch, double sharp, const Curve& loud,
         Band band)
{
    // Two filters in a row, each with its own memory, cut twice as steeply as one.
    Filter filter, again;
    canvas.Add(start, length, [&](double t) {
        const double hertz = pitch.At(t);
        const double once = filter.Next(canvas.random.Noise(), hertz, sharp, band);
        return gain * loud.At(t) * again.Next(once, hertz, sharp, band);
    });
}

void Tone(Canvas& canvas, double start, double length, double gain, const Curve& pitch, const Curve& loud,
          const std::vector<double>& harmonics)
{
    double phase = 0;
    canvas.Add(start, length, [&](double t) {
        // Phase is summed in cycles, because pitch times t would jump about when the pitch glides.
        phase += pitch.At(t) / kSampleRate;
        double sum = 0;
        for (size_t n = 0; n < harmonics.size(); ++n)
            sum += harmonics[n] * std::sin(tau * phase * static_cast<double>(n + 1));
        return gain * loud.At(t) * sum;
    });
}

void Speak(Canvas& canvas, double start, double gain, const Throat& throat, const std::vector<Mouth>& mouths)
{
    // Curve has no empty constructor, so the placeholder points are cleared before the real ones
    // go in. `mouths` must not be empty, and its last time sets the length.
    Curve pitch{ 0.0 }, loud{ 0.0 }, breath{ 0.0 };
    Curve formants[3] = { 0.0, 0.0, 0.0 };
    pitch.points.clear(), loud.points.clear(), breath.points.clear();
    for (Curve& formant : formants)
        formant.points.clear();
    for (const Mouth& mouth : mouths)
    {
        pitch.points.emplace_back(mouth.time, mouth.pitch);
        loud.points.emplace_back(mouth.time, mouth.loud);
        breath.points.emplace_back(mouth.time, mouth.breath);
        for (int i = 0; i < 3; ++i)
            formants[i].points.emplace_back(mouth.time, VowelOf(mouth.vowel).formants[i] / throat.size);
    }

    Random& random = canvas.random;
    Resonator resonators[5];
    Filter tilt;
    double phase = 0, drift = 0, wander = 0, cycleStrength = 1, smoothLoud = 0, last = 0;
    int cycle = 0;
    canvas.Add(start, mouths.back().time, [&](double t) {
        drift += (random.Noise() - drift * 0.002) * 0.002; // no throat holds a pitch exactly
        wander = wander * 0.9995 + drift * 0.0005;
        const double vibrato = throat.vibrato * std::min(1.0, t / 0.25) * std::sin(tau * throat.vibratoRate * t);
        phase += pitch.At(t) * (1 + vibrato + wander * 0.25) / kSampleRate;
        if (phase >= 1)
        {
            // Keeping the remainder instead of resetting to 0 keeps the pitch exact.
            phase -= 1;
            ++cycle;
            // Strength is drawn once per cycle. Weakening the odd cycles makes the pattern repeat
            // every two, which adds a growl an octave below.
            cycleStrength = 1 + 0.04 * random.Noise() - throat.rough * (cycle % 2 ? 0.55 : 0.0) -
                            throat.rough * 0.35 * random.Next();
        }
        const double u = phase / throat.open;
        // The pulse rises to 1/3 at u = 1/3, crosses 0 at 2/3 and falls to -1 at u = 1, then snaps
        // to 0 while the cords are closed. That snap excites the resonators.
        const double cords = u < 1 ? (2 * u - 3 * u * u) * cycleStrength : 0;
        const double wind = random.Noise() * (u < 1 ? 0.5 : 0.2);
        const double share = breath.At(t);
        double out = tilt.Next(cords * (1 - share) + wind * share, throat.bright, 0.7, Band::Low);
        const double widths[5] = { 80 + 120 * share, 100 + 100 * share, 150, 250, 350 };
        const double upper[2] = { 3500 / throat.size, 4400 / throat.size };
        for (int i = 0; i < 5; ++i)
            out = resonators[i].Next(out, std::min(16000.0, i < 3 ? formants[i].At(t) : upper[i - 3]), widths[i]);
        // Follows the loudness with a lag of about 250 samples, starting from 0, so steps in the
        // curve don't click.
        smoothLoud += (loud.At(t) - smoothLoud) * 0.004;
        const double clear = out - 0.85 * last; // the lips let the treble through better than the bass
        last = out;
        return gain * smoothLoud * clear;
    });
}

void Play(Canvas& canvas, double start, double gain, const std::string& score)
{
    const Stereo band = RenderScore(score, canvas.soundFont);
    // Starting just above 0 avoids dividing by zero when the score is silent.
    float peak = 1e-9f;
    for (size_t i = 0; i < band.left.size(); ++i)
        peak = std::max(peak, std::abs(band.left[i] + band.right[i]));
    size_t i = 0;
    canvas.Add(start, static_cast<double>(band.left.size()) / kSampleRate, [&](double) {
        const double both = band.left[i] + band.right[i];
        ++i;
        return gain * both / peak;
    });
}
