#pragma once

#include "engine/Sprite.h"

#include <string>
#include <vector>

/// A picture of any size, made of the pieces of a sheet. Origin at the lower left. One of several sheets (variations)
/// is shown.
class TiledSheet : public Component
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
    void SetColor(Color color);

protected:
    explicit TiledSheet(size_t tileCount) : tiles(tileCount) {}
    /// For the size of now.
    virtual void PlaceTiles() = 0;
    void PlaceTile(size_t tile, const Rect& place);

    Vector2 tileSize{ 1.0f, 1.0f }; // native, of the first piece; never 0
    Vector2 firstSize;              // as it was created
    float width = 0.0f, height = 0.0f;

private:
    std::vector<std::vector<const Sprite*>> sheets; // of each variation
    std::vector<Link<SpriteRenderer>> tiles;
    bool emptyCenterElement = false; // the first sheet has only the frame of a box
    int selected = 0;
};
