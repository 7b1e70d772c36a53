/*
 * Small value types for positions, boxes and colours, with the arithmetic they need. They are
 * plain aggregates that own nothing and are passed by value.
 */
#pragma once

#include <string_view>

struct Vector2
{
    float x = 0.0f, y = 0.0f;

    bool operator==(const Vector2&) const = default;
    Vector2 operator+(Vector2 o) const { return { x + o.x, y + o.y }; }
    Vector2 operator-(Vector2 o) const { return { x - o.x, y - o.y }; }
    Vector2 operator*(float f) const { return { x * f, y * f }; }
};

struct Vector3
{
    float x = 0.0f, y = 0.0f, z = 0.0f;

    bool operator==(const Vector3&) const = default;
    Vector3 operator+(Vector3 o) const { return { x + o.x, y + o.y, z + o.z }; }
    Vector3 operator-(Vector3 o) const { return { x - o.x, y - o.y, z - o.z }; }
    Vector3 operator*(float f) const { return { x * f, y * f, z * f }; }
};

/// Goes no further than the target.
constexpr float MoveTowards(float value, float target, float step)
{
    // With a step of 3, going from 0 to 10 gives 3, from 9 to 10 gives 10 and from 10 to 0 gives
    // 7. The step must not be negative.
    const float way = target - value;
    return way > step ? value + step : way < -step ? value - step : target;
}

struct Rect
{
    float x = 0.0f, y = 0.0f, width = 0.0f, height = 0.0f;
};

/// A box around something drawn, in world space.
struct Bounds
{
    Vector3 center, extents;
};

/// Straight (not premultiplied) colour, each channel 0 to 1.
struct Color
{
    float r = 1.0f, g = 1.0f, b = 1.0f, a = 1.0f;

    bool operator==(const Color&) const = default;
    Color WithAlpha(float alpha) const { return { r, g, b, alpha }; }

    /// "#rrggbb" or "#rrggbbaa"
    static constexpr Color FromHex(std::string_view hex)
    {
        // Setting bit 32 turns capitals into small letters, so 'F' and 'f' both give 15. The
        // characters are not checked.
        auto digit = [](char c) { return c <= '9' ? c - '0' : (c | 32) - 'a' + 10; };
        auto channel = [&](size_t i) {
            // A channel whose two digits are missing becomes 1. "#rrggbb" has 7 characters, so the
            // alpha pair at 7 and 8 is absent and the colour is opaque.
            return i + 1 < hex.size() ? (digit(hex[i]) * 16 + digit(hex[i + 1])) / 255.0f : 1.0f;
        };
        return { channel(1), channel(3), channel(5), channel(7) };
    }
};

inline constexpr Color WHITE{ 1.0f, 1.0f, 1.0f, 1.0f };
inline constexpr Color BLACK{ 0.0f, 0.0f, 0.0f, 1.0f };
