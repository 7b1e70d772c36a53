#pragma once

#include "engine/Text.h"

#include <vector>

class EmployeeData;
class EmployeeReward;
class TreasureData;

/// One card that comes out of a chest. Whatever is paid leaves the chest at the same moment, so the game may end at any
/// tap.
struct ChestReward
{
    static constexpr float CARD_WIDTH = 200.0f, CARD_HEIGHT = 264.0f;

    enum Kind
    {
        GOLD,
        UNICORN_FOOD,
        SEASON_CURRENCY,
        VIP_POINTS,
        NEW_EMPLOYEE,
        TRAINING,
    };

    Kind kind = GOLD;
    int amount = 0;
    Ref<EmployeeReward> row; // of an employee's card

    /// All that the chest hasn't paid yet, in the order in which it is shown.
    static std::vector<ChestReward> UnpaidOf(const TreasureData& chest);

    /// Null for gold and the like.
    EmployeeData* Employee() const;
    /// Its tile, with the number at 0 if it is to count up.
    SceneObject* CreateCard(SceneObject* parent, bool countsUp) const;
    void PayRest(TreasureData& chest) const;
};

/// A reward rises out of the chest with its name beside it, and counts up. Training points are paid as they count.
class ChestRewardPanel : public Component
{
public:
    /// It rises to that place; its texts have so much room.
    void Create(float x, float y, float room);
    void Reveal(const ChestReward& next);
    /// Nothing more comes.
    void Clear();
    void OnStep(float seconds) override;

    Link<SceneObject> card;

private:
    void ShowEmployee();
    void CountAmount(float seconds);
    void CountTraining(float seconds);

    ChestReward reward;
    Link<SceneObject> content;
    Link<TextRenderer> countText;
    Vector2 target;
    float textRoom = 0.0f;
    float ticker = 0.0f;
    int payoutCount = 0;
};
