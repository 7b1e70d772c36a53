/*
 * Lays out a header line with a text at the left, and at the right a count with its icon and
 * perhaps a button. Create builds the parts and takes the width from the parent's row, so the
 * parent must be set before; later changes of count or button go through Layout, which shares out
 * the width again.
 */
#include "items/screens/ComponentCountHeader.h"

#include "ui/toolkit/DefaultButton.h"

namespace
{
constexpr float FONT_SIZE = 35.0f, BUTTON_ROOM = 72.0f;
}

void ComponentCountHeader::Create(const Words& words, const std::string& iconPath, float iconDistance)
{
    width = menuComponentParent->RowWidth();
    iconSpacer = iconDistance;
    headerText = &TextAt(sceneObject, {}, words, FONT_SIZE, { .pivot = TextPivot::LEFT_MIDDLE });
    countIcon = &SpriteAt(sceneObject, {}, iconPath, 0.35f);
    countText = &TextAt(sceneObject, {}, std::string("0"), FONT_SIZE, { .pivot = TextPivot::RIGHT_MIDDLE });
    baseHeight = TextHeight(*countText);
    // The remembered numbers start at -1, so this call isn't skipped as unchanged: it hides the
    // count and does the first layout.
    SetCount(0, 0);
}

void ComponentCountHeader::SetText(const std::string& text)
{
    headerText->SetText(text);
}

void ComponentCountHeader::SetCount(int used, int total)
{
    if (used == visualUsed && total == visualTotal)
        return;
    visualUsed = used;
    visualTotal = total;
    countText->SetText(std::to_string(used) + "/" + std::to_string(total));
    countText->sceneObject->SetActive(total > 0);
    countIcon->sceneObject->SetActive(total > 0);
    Layout();
}

void ComponentCountHeader::AddButton(const std::string& path, EventType event)
{
    const MenuBaseComponent& box = *menuComponentParent;
    constexpr float SIZE = 128.0f;
    button = &IconButtonAt(sceneObject, { width - 32.0f, baseHeight / 2.0f, -0.2f }, path, SIZE, SIZE, box.scale,
                           box.TouchZ() + 1.0f);
    // 128 at half scale is 64, which fits into the 72 of BUTTON_ROOM.
    button->sceneObject->SetScale(0.5f);
    button->SetClickEvent(event);
    Layout();
}

void ComponentCountHeader::RemoveButton()
{
    button->sceneObject->Destroy();
    Layout();
}

void ComponentCountHeader::Layout()
{
    constexpr float ICON_ROOM = 36.0f;
    const float y = baseHeight / 2.0f, right = width - (button ? BUTTON_ROOM : 0.0f);
    // In a row 600 wide with a button the count ends at 528; if it is 80 wide and the spacer 10,
    // the icon is at 438 and the text may reach 402.
    const float iconX = right - TextWidth(*countText) - iconSpacer;
    headerText->sceneObject->SetPosition(0.0f, y, -0.1f);
    headerText->SetMaxWidth((visualTotal > 0 ? iconX - ICON_ROOM : right) / TEXT_SCALE);
    countIcon->sceneObject->SetPosition(iconX, y, -0.2f);
    countText->sceneObject->SetPosition(right, y, -0.1f);
}

void ComponentCountHeader::Show()
{
    if (button)
        button->Show();
}

void ComponentCountHeader::Hide()
{
    if (button)
        button->Hide();
}
