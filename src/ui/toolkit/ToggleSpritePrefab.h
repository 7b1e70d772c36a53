#pragma once

#include "engine/Sprite.h"

#include <string>
#include <vector>

/// One picture out of several (variations).
class ToggleSpritePrefab : public Component
{
public:
    void OnAttached() override;

    void Create(const std::string& path);
    /// Every frame of a sheet becomes a variation.
    void CreateFromStrip(const std::string& path);
    void AddVariation(const std::string& path);
    void SetVariation(int index);
    void SetOpacity(float alpha) { SetColor(WHITE.WithAlpha(alpha)); }
    void SetColor(Color color) { spriteRenderer->color = color; }
    void SetSize(float width, float height);
    Bounds GetBounds() const { return spriteRenderer->GetBounds(); }

private:
    std::vector<const Sprite*> sprites;
    Link<SpriteRenderer> spriteRenderer;
};
