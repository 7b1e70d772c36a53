#pragma once

#include "engine/SavedFields.h"

#include <string>

enum class VIPReward : int
{
    ENERGY = 0,
    SPAWN_RANDOM_HERO,
    DOUBLE_GOLD,
    IMPROVED_HERO,
    VIP_CHEST,
    VIP_EMPLOYEE,
};

/// One VIP tier of the player.
class VIPData : public Object
{
public:
    static constexpr int DAILY_HERO_LIMIT = 50;

    VIPData() = default;
    VIPData(int level, VIPReward reward, bool daily, bool switchable)
        : vipReward(reward), vipLevel(level), isDailyCollect(daily), hasDisableOption(switchable)
    {
    }

    bool unlocked = false;
    bool disabled = false;
    VIPReward vipReward = VIPReward::ENERGY;
    int vipLevel = 0;
    bool collectedToday = false;
    bool isDailyCollect = false;
    bool hasDisableOption = false;

    void VisitFields(FieldVisitor& visit);

    std::string GetGFX() const;
    float GetScale() const;
    float GetOffsetY() const;
    std::string GetDescription() const;

    /// What the tier does once, when its level is reached.
    void Unlock();
    /// The gift of a daily tier; false when there is none to take.
    bool Collect();
    void Toggle();
};

/// Takes the next VIP level if the points are enough. The diamonds that it paid, or 0.
int CollectVIPLevel();
