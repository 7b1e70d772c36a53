#pragma once

#include "engine/Sprite.h"

#include <array>
#include <string>
#include <vector>

/// A box of any size made of nine pieces, or of eight around an empty centre. Origin at the lower left. One of several
/// sheets (variations) is shown.
class TiledBox : public Component
{
public:
    /// Names of sheets below "GFX/".
    void Create(const std::vector<std::string>& variations, float width, float height, int selected = 0);
    void SetSize(float width, float height);
    void SetWidth(float newWidth) { SetSize(newWidth, height); }
    void SetHeight(float newHeight) { SetSize(width, newHeight); }
    float GetWidth() const { return width; }
    float GetHeight() const { return height; }
    void SetVariation(int index);
    int GetVariation() const { return selected; }
    void SetOpacity(float alpha);

private:
    std::vector<std::vector<const Sprite*>> tileSprites; // of each variation
    std::array<Link<SpriteRenderer>, 9> tiles;           // row by row from the top
    bool emptyCenterElement = false;
    int selected = 0;
    float tileWidth = 1.0f, tileHeight = 1.0f;
    float width = 0.0f, height = 0.0f;
};
