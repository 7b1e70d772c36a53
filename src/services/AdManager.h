#pragma once

#include "engine/Scene.h"

/// Rewarded videos: it will show one on request and pay its reward.
class AdManager : public Component
{
public:
    void Init();
    bool HasAdInProgress() const;
};
