#pragma once

#include "engine/Text.h"
#include "ui/ComponentBaseItemList.h"

/// A reward tile with unicorn food that counts up to its amount.
class ItemUnicornFood : public BaseItem
{
public:
    using BaseItem::Create;
    /// With a time of 0 the whole amount shows at once.
    void Create(float w, float h, int amount, float countUpTime, float touchDepth);
    void UpdateVisualFood();
    void OnStep(float seconds) override;

private:
    Link<TextRenderer> foodText;
    int food = 0;
    float maxShowTime = 0.0f, showTime = 0.0f;
};

/// A reward tile with unicorn charges.
class ItemUnicornPower : public BaseItem
{
public:
    using BaseItem::Create;
    /// A full tile shows that every charge is there.
    void Create(float w, float h, int charges, bool full, bool hasBorder, float touchDepth);
};
