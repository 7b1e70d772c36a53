#pragma once

#include "engine/Text.h"
#include "ui/toolkit/ComponentBaseItemList.h"

/// The ground of a prize: a card like those of the employees. Its rays are blue behind what is golden itself.
SceneObject* PrizeCardAt(SceneObject* parent, float w, float h, bool isGolden = false);

/// A tile that shows how much of something the player gets. The number counts up in the given time; with 0 it is there
/// at once.
class RewardTile : public BaseItem
{
public:
    void OnStep(float seconds) override;

protected:
    struct Look
    {
        const char* picture;
        float y, scale, fontSize, textY;
        bool groupsDigits = true;
    };
    /// The content hangs below the given object.
    void Create(SceneObject* holder, const Look& look, int number, float countUpTime);

private:
    void ShowNumber();

    Link<TextRenderer> text;
    int amount = 0;
    float maxShowTime = 0.0f, showTime = 0.0f;
    bool groupsDigits = true;
};

class ItemGold : public RewardTile
{
public:
    void Create(float w, float h, int gold, float countUpTime, float touchDepth);
};

class ItemDiamonds : public RewardTile
{
public:
    void Create(float w, float h, int diamonds, float countUpTime, bool hasBorder, float touchDepth);
};

/// Shows the currency of the current season.
class ItemSeasonCurrency : public RewardTile
{
public:
    void Create(float w, float h, int amount, float countUpTime, float touchDepth);
};

class ItemVipPoints : public RewardTile
{
public:
    void Create(float w, float h, int points, float countUpTime, float touchDepth);
};
