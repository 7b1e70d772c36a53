#pragma once

#include "engine/Sprite.h"

#include <memory>
#include <string>

enum class TextPivot
{
    CENTER,
    LEFT_MIDDLE,
    RIGHT_MIDDLE,
    TOP_LEFT,
    BOTTOM_LEFT
};
enum class TextAlign
{
    LEFT,
    CENTER,
    RIGHT
};

/// Shows a text. The em height is font size x 0.1 local units; text objects stand at scale 12.
/// Width and height are right as soon as anything is set.
class TextRenderer : public Renderable
{
public:
    TextRenderer();
    ~TextRenderer() override;

    void SetText(std::string text);
    const std::string& GetText() const;
    void SetFontSize(float size);
    float GetFontSize() const;
    void SetPivot(TextPivot pivot);
    void SetAlign(TextAlign align);
    /// Several lines, broken at this width in local units; 0: as wide as the text, broken only where the text says so.
    void SetContainerWidth(float width);
    /// One line that would be wider than this (local units) is drawn with a smaller font; 0 switches it off.
    void SetMaxWidth(float width);
    void SetOutlined(bool outlined);

    /// Each has an alpha of its own.
    void SetFaceColor(Color color);
    Color GetFaceColor() const;
    void SetOutlineColor(Color color);
    /// Both alphas at once, as fading texts need it.
    void SetAlpha(float alpha);

    /// Size of the laid-out text in local units (times 12 in units of the object around it).
    float Width() const;
    float Height() const;
    /// Width of the container, or of the text where it is fitted.
    float BoxWidth() const;
    Bounds GetBounds() const;

    void Draw(Renderer& renderer) override;

private:
    struct Data;
    std::unique_ptr<Data> data;
};
