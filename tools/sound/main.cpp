// Renders the game's sounds from their sources and measures finished ones.
//   render_sounds score FILE.score OUT.wav LOUDNESS FONT
//   render_sounds effect PATH SECONDS OUT.wav LOUDNESS FONT
//   render_sounds measure FILE.wav...
//   render_sounds balance FILE.score FONT      how loud each part is beside the whole, in dB

#include <cstdio>
#include <cstring>
#include <fstream>
#include <iostream>
#include <sstream>
#include <stdexcept>

#include "synth.h"

namespace
{

// A full turn in radians; the filters below use half of it.
constexpr double tau = 6.283185307179586;

// A second-order filter. It remembers the last two inputs and outputs, so samples must come in
// order and each channel needs a filter of its own.
struct Biquad
{
    double b0, b1, b2, a1, a2;
    double x1 = 0, x2 = 0, y1 = 0, y2 = 0;

    double Next(double x)
    {
        const double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        // The older value has to move first, or it would be overwritten by the newer one.
        x2 = x1, x1 = x, y2 = y1, y1 = y;
        return y;
    }
};

/// The ear's weighting of ITU-R BS.1770: a lift of the treble, then a cut of the lowest bass.
std::pair<Biquad, Biquad> EarFilters()
{
    // The coefficients are worked out from the sample rate, so the weighting also holds when that
    // changes. Dividing by n scales them so that the newest output has the factor 1, which Next
    // relies on.
    const double k = std::tan(tau / 2 * 1681.974 / kSampleRate), q = 0.7071752, high = std::pow(10, 3.99984 / 20);
    const double mid = std::pow(high, 0.4996667), n = 1 + k / q + k * k;
    const Biquad shelf{ (high + mid * k / q + k * k) / n, 2 * (k * k - high) / n, (high - mid * k / q + k * k) / n,
                        2 * (k * k - 1) / n, (1 - k / q + k * k) / n };
    const double k2 = std::tan(tau / 2 * 38.13547 / kSampleRate), q2 = 0.5003270, n2 = 1 + k2 / q2 + k2 * k2;
    const Biquad cut{ 1, -2, 1, 2 * (k2 * k2 - 1) / n2, (1 - k2 / q2 + k2 * k2) / n2 };
    return { shelf, cut };
}

/// Energy as the ear weighs it in blocks of a twentieth of a second, channels summed.
std::vector<double> Energies(const Stereo& sound)
{
    constexpr size_t block = kSampleRate / 20;
    // One block more for the rest at the end. It is divided by the full block length too, so a
    // short rest counts for less.
    std::vector<double> energies(sound.left.size() / block + 1);
    for (const auto* channel : { &sound.left, &sound.right })
    {
        // New filters for each channel, so that the end of the left one doesn't ring on into the
        // right.
        auto [shelf, cut] = EarFilters();
        for (size_t i = 0; i < channel->size(); ++i)
        {
            const double heard = cut.Next(shelf.Next((*channel)[i]));
            energies[i / block] += heard * heard / block;
        }
    }
    return energies;
}

// Takes an energy, that is a square, so callers with an amplitude double the result. The tiny
// addend keeps the logarithm finite: silence gives -120.
double Decibels(double energy)
{
    return 10 * std::log10(energy + 1e-12);
}

/// Sounds up to three seconds: their loudest fifth of a second. Longer ones: the whole without its silences.
double Loudness(const Stereo& sound)
{
    const std::vector<double> energies = Energies(sound);
    if (sound.left.size() <= 3 * kSampleRate)
    {
        double loudest = 0;
        for (size_t i = 0; i < energies.size(); ++i)
        {
            // Four blocks of a twentieth make a fifth of a second. Blocks missing at the end count
            // as silence.
            double sum = 0;
            for (size_t n = i; n < i + 4 && n < energies.size(); ++n)
                sum += energies[n] / 4;
            loudest = std::max(loudest, sum);
        }
        return Decibels(loudest) - 0.7;
    }
    double gate = 1e-7;
    // The first round averages all blocks above -70 dB and sets the gate 10 dB below that mean;
    // the second averages what passes it. With as many blocks of 0.01 as of 0.0001 the first mean
    // is 0.00505 and the gate 0.000505. Only the loud ones remain, and their mean 0.01 is -20 dB.
    for (int round = 0; round < 2; ++round)
    {
        double sum = 0;
        int count = 0;
        for (double energy : energies)
            if (energy > gate)
                sum += energy, ++count;
        // Nothing passes the gate, so the sound is as good as silent; this also avoids dividing by
        // zero.
        if (count == 0)
            return -120;
        gate = sum / count * (round == 0 ? 0.1 : 1);
    }
    return Decibels(gate) - 0.7;
}

/// Brings a sound to its loudness; what would come too near to clipping is bent, not cut.
void Level(Stereo& sound, double loudness)
{
    // Divided by 20, not 10, because the gain acts on amplitudes: 6 dB more is a factor of about
    // 2.
    const double gain = std::pow(10, (loudness - Loudness(sound)) / 20);
    // Up to 0.6 a sample is only multiplied. Above, the curve goes on with the same slope and
    // nears 0.6 + 0.28 = 0.88 without passing it: 1.0 becomes about 0.85.
    constexpr double knee = 0.6, room = 0.28;
    for (auto* channel : { &sound.left, &sound.right })
        for (float& sample : *channel)
        {
            const double value = sample * gain, size = std::abs(value);
            sample = static_cast<float>(
                size <= knee ? value : std::copysign(knee + room * std::tanh((size - knee) / room), value));
        }
}

/// Softens the first moment, cuts the silence after the end and lets the last moment fade.
void Finish(Stereo& sound, double fadeSeconds)
{
    float peak = 0;
    for (size_t i = 0; i < sound.left.size(); ++i)
        peak = std::max({ peak, std::abs(sound.left[i]), std::abs(sound.right[i]) });
    size_t end = sound.left.size();
    // Cuts what is below a thousandth of the peak, or -60 dB, in both channels. One sample always
    // stays, and a wholly silent sound isn't cut, as nothing is below 0.
    while (end > 1 && std::max(std::abs(sound.left[end - 1]), std::abs(sound.right[end - 1])) < peak * 0.001f)
        --end;
    const size_t fade = std::min(end, static_cast<size_t>(fadeSeconds * kSampleRate));
    for (auto* channel : { &sound.left, &sound.right })
    {
        channel->resize(end);
        // About 3 ms. The first sample becomes 0, so the sound doesn't start with a click.
        constexpr size_t soft = kSampleRate / 330;
        for (size_t i = 0; i < std::min(soft, end); ++i)
            (*channel)[i] *= static_cast<float>(i) / soft;
        // Counts back from the last sample, which becomes 0. The curve is flat at both ends and
        // gives a half at the middle, so the fade has no audible corner.
        for (size_t i = 0; i < fade; ++i)
        {
            const float share = static_cast<float>(i) / static_cast<float>(fade);
            (*channel)[end - 1 - i] *= share * share * (3 - 2 * share);
        }
    }
}

// Writes 16-bit samples after a header of 44 bytes, the layout that ReadWave expects. With one
// channel only the left is written.
void WriteWave(const std::string& path, const Stereo& sound, int channels)
{
    const uint32_t bytes = static_cast<uint32_t>(sound.left.size() * 2 * channels);
    std::string data;
    // Puts the lowest byte first, as the format asks, whatever the machine's own order is.
    auto number = [&](uint32_t value, int size) {
        for (int i = 0; i < size; ++i)
            data += static_cast<char>(value >> (8 * i));
    };
    data += "RIFF", number(36 + bytes, 4), data += "WAVEfmt ", number(16, 4), number(1, 2), number(channels, 2);
    number(kSampleRate, 4), number(kSampleRate * 2 * channels, 4), number(2 * channels, 2), number(16, 2);
    data += "data", number(bytes, 4);
    data.reserve(data.size() + bytes);
    for (size_t i = 0; i < sound.left.size(); ++i)
    {
        // Samples must lie between -1 and 1, where Level keeps them. Negative ones pass as their
        // two low bytes: -0.5 becomes -16384, written as 00 C0.
        number(static_cast<uint32_t>(std::lround(sound.left[i] * 32767)), 2);
        if (channels == 2)
            number(static_cast<uint32_t>(std::lround(sound.right[i] * 32767)), 2);
    }
    std::ofstream file(path, std::ios::binary);
    file.write(data.data(), static_cast<std::streamsize>(data.size()));
    if (!file)
        throw std::runtime_error("cannot write " + path);
}

// Reads only files whose samples start at byte 44, as those of WriteWave do; with other chunks
// before the data it throws.
Stereo ReadWave(const std::string& path)
{
    std::ifstream file(path, std::ios::binary);
    std::stringstream all;
    all << file.rdbuf();
    const std::string data = all.str();
    if (data.size() < 44 || data.compare(36, 4, "data") != 0)
        throw std::runtime_error("no plain wave file: " + path);
    const int channels = data[22];
    Stereo sound;
    for (size_t at = 44; at + 2 * channels <= data.size(); at += 2 * channels)
    {
        int16_t pair[2];
        std::memcpy(pair, &data[at], 2 * channels);
        sound.left.push_back(pair[0] / 32768.0f);
        // With one channel this is the same sample again, so a mono file is measured as it was
        // levelled, with both sides alike.
        sound.right.push_back(pair[channels - 1] / 32768.0f);
    }
    return sound;
}

std::string ReadText(const std::string& path)
{
    std::ifstream file(path);
    std::stringstream text;
    text << file.rdbuf();
    if (!file)
        throw std::runtime_error("cannot read " + path);
    return text.str();
}

// Renders the score once whole and once more for each part alone. A part at -6 is 6 dB quieter
// than the whole.
void Balance(const std::string& source, const std::string& font)
{
    const std::string text = ReadText(source);
    const double whole = Loudness(RenderScore(text, font));
    for (const std::string& part : PartsOf(text))
        std::printf("%-10s %6.1f\n", part.c_str(), Loudness(RenderScore(text, font, part)) - whole);
}

void RenderMusic(const std::string& source, const std::string& target, double loudness, const std::string& font)
{
    const std::string text = ReadText(source);
    Stereo sound = RenderScore(text, font);
    // A score with a line that starts with "loop" keeps its exact length and its ends, because a
    // fade or a cut would be heard where it starts again.
    if (text.find("\nloop") == std::string::npos)
        Finish(sound, 1.5);
    // Comes after Finish, since cutting the silence and fading change the loudness that is
    // measured.
    Level(sound, loudness);
    WriteWave(target, sound, 2);
}

void RenderEffect(const std::string& path, double seconds, const std::string& target, double loudness,
                  const std::string& font)
{
    const std::vector<double> samples = MakeEffect(path, seconds, font);
    Stereo sound;
    sound.left.assign(samples.begin(), samples.end());
    // Both sides are alike, so that the steps for stereo can be used; the file then gets one
    // channel.
    sound.right = sound.left;
    // The fade takes 15 percent of the length asked for: 0.3 seconds for a sound of 2.
    Finish(sound, seconds * 0.15);
    Level(sound, loudness);
    WriteWave(target, sound, 1);
}

/// One line a file: path, seconds, peak in dB, loudness, level of the first and the last 2 ms in dB, and how the
/// step from the last sample to the first compares with the largest step near the ends.
void Measure(const std::string& path)
{
    const Stereo sound = ReadWave(path);
    const size_t count = sound.left.size(), edge = std::min<size_t>(count, kSampleRate / 500);
    double peak = 0, first = 0, last = 0, seam = 0;
    for (const auto* channel : { &sound.left, &sound.right })
    {
        // Never 0, so that the division below also works for silence.
        double step = 1e-4;
        for (float sample : *channel)
            peak = std::max<double>(peak, std::abs(sample));
        for (size_t i = 0; i < edge; ++i)
        {
            first = std::max<double>(first, std::abs((*channel)[i]));
            last = std::max<double>(last, std::abs((*channel)[count - 1 - i]));
        }
        const size_t near = std::min<size_t>(count - 1, kSampleRate / 20);
        // Looks for the largest step between neighbours in the first and the last twentieth of a
        // second.
        for (size_t i = 1; i < near; ++i)
        {
            step = std::max<double>(step, std::abs((*channel)[i] - (*channel)[i - 1]));
            step = std::max<double>(step, std::abs((*channel)[count - i] - (*channel)[count - i - 1]));
        }
        // Up to about 1 the jump from the end to the start is no rougher than the sound around it.
        // A jump of 0.02 beside steps of 0.01 gives 2, which may click in a loop.
        seam = std::max(seam, std::abs(channel->front() - channel->back()) / step);
    }
    // Peaks are amplitudes, so their decibels are doubled: 0.5 gives twice -3.01, about -6.
    std::printf("%s\t%.3f\t%.2f\t%.2f\t%.1f\t%.1f\t%.2f\n", path.c_str(), static_cast<double>(count) / kSampleRate,
                2 * Decibels(peak), Loudness(sound), 2 * Decibels(first), 2 * Decibels(last), seam);
}

} // namespace

int main(int count, char** arguments)
try
{
    // Leaves out the program's name. The first word and the exact number of words choose the
    // command; anything else, like text where a number belongs, ends in the handler below with
    // exit code 1.
    const std::vector<std::string> words(arguments + 1, arguments + count);
    if (words.size() == 5 && words[0] == "score")
        RenderMusic(words[1], words[2], std::stod(words[3]), words[4]);
    else if (words.size() == 6 && words[0] == "effect")
        RenderEffect(words[1], std::stod(words[2]), words[3], std::stod(words[4]), words[5]);
    else if (words.size() > 1 && words[0] == "measure")
        for (size_t i = 1; i < words.size(); ++i)
            Measure(words[i]);
    else if (words.size() == 3 && words[0] == "balance")
        Balance(words[1], words[2]);
    else
        throw std::runtime_error("score, effect, measure or balance");
    return 0;
}
catch (const std::exception& error)
{
    std::cerr << "render_sounds: " << error.what() << "\n";
    return 1;
}
