#pragma once

#include "engine/SavedFields.h"
#include "tutorial/HintType.h"

#include <string>

/// One short tip, how often it was shown and whether the player has followed it.
class HintData : public Object
{
public:
    HintType hintType = {};
    std::string text;
    int showCount = 0;
    int maxShowCount = 3;
    int done = 0;
    int maxDone = 1;
    float maxCooldownTime = 600.0f;
    float cooldownTime = 0.0f; // since it was last shown

    void VisitFields(FieldVisitor& visit);

    /// Neither followed nor shown often enough.
    bool IsAvailable() const { return done < maxDone && showCount < maxShowCount; }
    bool MayShowHint() const { return IsAvailable() && cooldownTime >= maxCooldownTime; }
};
