#pragma once

#include <string>
#include <vector>

/// Two channels of samples at kSampleRate.
struct Stereo {
    std::vector<float> left;
    std::vector<float> right;
};

constexpr int kSampleRate = 44100;

/// Plays a score, the text described in assets/sound/README.md, with the sound font.
/// Throws std::runtime_error with the section and part at fault.
Stereo RenderScore(const std::string& text, const std::string& soundFont);
