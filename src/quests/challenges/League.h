#pragma once

#include <string>

/// A league of the daily challenge: its name and medal, and what it adds to the prizes. Beyond platinum they are
/// numbered.
struct League
{
    static constexpr int BRONZE = 0, SILVER = 1, GOLD = 2, PLATINUM = 3;

    int rank = BRONZE;

    std::string GetMedalText() const;
    std::string GetMedalTextDesc() const;
    /// Below "GFX/".
    std::string GetMedalImageString() const;

    bool IsLast() const;
    int GetFirstPoints() const;
    /// What a result is worth here, against the base score of its day.
    float GetPointsFactor() const;
    int GetGoldBonusPercent() const;
    int GetBossBonusLevels() const;
};
