#pragma once

#include "employees/screens/CardParts.h"

/// The training points on the employee card, and the little box in which single ones are bought.
class CardTraining : public Component
{
public:
    static constexpr float HEIGHT = 72.0f;

    void Create(EmployeeData* employee, CardTouch cardTouch);
    /// Tells what the points are for, if that tap lies on the bar.
    void Explain(Vector2 tap) const;
    void ToggleInstantBuy();
    void CloseInstantBuy();
    void BuyPoint();
    void OnStep(float seconds) override;

    int visibleCardCount = 0;
    Link<DefaultButton> instantButton; // only for those who can buy
    CardButton buyButton;

private:
    void UpdateTrainingText();
    void UpdateColors();
    void CountPoints(float seconds);
    void CreateBuyInstantBuyPoints();
    void UpdatePointsBuyable();
    void PlaceInstantBox();

    Link<EmployeeData> employeeData;
    CardTouch touch;
    Link<TiledBar> bar;
    Link<TextRenderer> label, number, priceText;
    Link<SpriteRenderer> icon, priceIcon;
    int visibleTrainingPoints = -1;
    float updateVisibleCardCountTimer = 0.0f;
    Link<SceneObject> instantBox;
    bool showBuyInstantBuyPoints = false; // false while the box shrinks away
    float buyInstantButtonState = 0.0f, buyInstantState = 0.0f;
};
