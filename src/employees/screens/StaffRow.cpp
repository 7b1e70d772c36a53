/*
 * Builds a row from a portrait button, a bar over the rest of the width and action buttons on that
 * bar. Derived rows place the parts through AddPortrait and AddActionButton; the buttons start at
 * scale zero, and OnStep lets them grow in the order in which they were added.
 */
#include "employees/screens/StaffRow.h"

#include "employees/screens/EmployeeMarks.h"
#include "ui/toolkit/DefaultButton.h"

#include <algorithm>

DefaultButton& StaffRow::AddPortrait(const char* frame, const EmployeeData* employee, float touchOffset)
{
    const MenuBaseComponent& box = *menuComponentParent;
    employeeButton = &IconButtonAt(sceneObject, {}, frame, HEIGHT, HEIGHT, box.scale, box.TouchZ() + touchOffset);
    if (employee)
    {
        constexpr float RIM = 9.0f, INSIDE = HEIGHT - 2 * RIM;
        PortraitBackgroundAt(employeeButton->contentHolder, { HEIGHT / 2, HEIGHT / 2, -0.05f }, employee, INSIDE);
        PortraitAt(employeeButton->contentHolder, { HEIGHT / 2, RIM }, employee, INSIDE);
    }
    BarAt(sceneObject, { HEIGHT + SPACER, 0, 0 }, "HUD/shop_bar_skills_128", box.RowWidth() - SPACER - HEIGHT, HEIGHT);
    return *employeeButton;
}

Vector2 StaffRow::MiddleOfButton(int place)
{
    // The bar starts at HEIGHT + SPACER, so the first button begins half a SPACER inside it.
    // Neighbouring middles lie HEIGHT + SPACER apart.
    return { HEIGHT + 1.5f * SPACER + place * (HEIGHT + SPACER) + BUTTON_SIZE / 2, HEIGHT / 2 };
}

SpriteRenderer& StaffRow::AddActionButton(int place, const char* picture)
{
    const MenuBaseComponent& box = *menuComponentParent;
    const Vector2 middle = MiddleOfButton(place);
    DefaultButton& button = ButtonAt(sceneObject, { middle.x, middle.y });
    SceneObject* content = EmptyAt(button.sceneObject, {});
    button.CreateDynamic(content, BUTTON_SIZE, BUTTON_SIZE, box.scale, box.TouchZ() + 1, true);
    button.SetScale(0.0f);
    actionButtonList.emplace_back(&button);
    return SpriteAt(content, { -BUTTON_SIZE / 2, -BUTTON_SIZE / 2, 0 }, picture, ART_SCALE);
}

/// The last tenth of the way each button grows by itself, as after a press.
void StaffRow::OnStep(float seconds)
{
    constexpr float POP_UP_DELAY = 0.15f;
    age += seconds;
    float delay = 0.0f;
    for (DefaultButton* button : actionButtonList)
    {
        // Button n waits n * 0.15 seconds, so the third starts after 0.3. From MIN_SCALE on the
        // row leaves the scale alone, and the min keeps a long step from overshooting.
        if (age > delay && button->GetScale() < DefaultButton::MIN_SCALE)
            button->SetScale(std::min(button->GetScale() + popUpSpeed * seconds, DefaultButton::MIN_SCALE));
        delay += POP_UP_DELAY;
    }
}
