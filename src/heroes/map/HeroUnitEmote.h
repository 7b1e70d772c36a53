#pragma once

#include "engine/Sprite.h"
#include "heroes/Emote.h"

class HeroData;
class HeroUnit;

/// The thought bubble over a hero.
class HeroUnitEmote : public Component
{
public:
    static constexpr float DEFAULT_MAX_DURATION = 3.5f;
    static constexpr float FINAL_RESULT_MAX_DURATION = 35.0f;

    void CreateEmote(Emote emote, bool isPositive, HeroUnit* parent);
    void SetVisible(bool visible);
    /// At 0 the bubble ends.
    void SetOpacity(float alpha);
    void SetMaxDuration(float seconds) { maxDuration = seconds; }
    /// Stays that much longer from now.
    void SetLifeTime(float seconds) { maxDuration = duration + seconds; }
    /// How long it stays in all.
    float GetDuration() const { return maxDuration; }
    void ForceRemove() { duration = maxDuration; }

    void OnStep(float seconds) override;

private:
    Link<HeroUnit> parent;
    Link<SpriteRenderer> bubble, content;
    float duration = 0.0f, maxDuration = DEFAULT_MAX_DURATION;
    float lean = 0.0f; // -1 to the left, 1 to the right
    bool currentVisibilty = true;
};
