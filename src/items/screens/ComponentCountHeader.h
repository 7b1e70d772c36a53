#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// The line over a grid of items: what they are at the left, and at the right how many of something are in use, with
/// its picture and perhaps a round button.
class ComponentCountHeader : public BaseComponent
{
public:
    void SetText(const std::string& text);

    float GetHeight() override { return baseHeight; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;

    Link<DefaultButton> button;

protected:
    /// The picture stands so far left of the count.
    void Create(const Words& words, const std::string& iconPath, float iconDistance);
    /// Without a total nothing is shown.
    void SetCount(int used, int total);
    void AddButton(const std::string& path, EventType event);
    void RemoveButton();

    float width = 0.0f, baseHeight = 0.0f;

private:
    void Layout();

    Link<TextRenderer> headerText, countText;
    Link<SpriteRenderer> countIcon;
    float iconSpacer = 0.0f;
    int visualUsed = -1, visualTotal = -1;
};
