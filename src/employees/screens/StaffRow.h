#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;
class EmployeeData;
class SpriteRenderer;

/// A row with an employee's portrait at the left and, on a bar beside it, square buttons that pop up one after another.
class StaffRow : public BaseComponent
{
public:
    static constexpr float HEIGHT = 168.0f;

    float GetHeight() override { return HEIGHT; }
    void OnStep(float seconds) override;

    Link<DefaultButton> employeeButton;
    std::vector<Link<DefaultButton>> actionButtonList;

protected:
    static constexpr float SPACER = MenuBaseComponent::SPACER, BUTTON_SIZE = HEIGHT - SPACER;
    /// The pictures of the buttons are drawn for a square of this size.
    static constexpr float ART_SIZE = 112.0f, ART_SCALE = BUTTON_SIZE / ART_SIZE;

    /// The frame to tap, with the employee in it if there is one, and the bar.
    DefaultButton& AddPortrait(const char* frame, const EmployeeData* employee, float touchOffset);
    /// One more of actionButtonList at that place of the bar, from the left. Gives its picture, which carries the rest.
    SpriteRenderer& AddActionButton(int place, const char* picture);
    static Vector2 MiddleOfButton(int place);

    float popUpSpeed = 5.0f;

private:
    float age = 0.0f; // seconds
};
