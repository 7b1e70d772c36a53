#pragma once

#include <string>
#include <vector>

/// Two channels of samples at kSampleRate.
struct Stereo
{
    std::vector<float> left;
    std::vector<float> right;
};

constexpr int kSampleRate = 44100;

/// Plays a score, the text described in assets/sound/README.md, with the sound font.
/// Throws std::runtime_error with the section and part at fault. With `solo` only that part is heard.
Stereo RenderScore(const std::string& text, const std::string& soundFont, const std::string& solo = "");

/// The names of a score's parts, in its order.
std::vector<std::string> PartsOf(const std::string& text);
