/*
 * Builds a box from a 3 x 3 grid of tiles whose corners keep their native size while edges and
 * centre stretch, leaving the centre tile out when the first sheet does not hold nine sprites.
 */
#include "ui/TiledBox.h"

#include "ui/SpriteSheets.h"

#include <algorithm>

namespace
{
constexpr size_t CENTER = 4;
}

void TiledBox::Create(const std::vector<std::string>& variations, float w, float h, int shown)
{
    tileSprites = LoadSheets(variations);
    // Decided once from the first sheet and applied to every variation, so all sheets need the
    // same layout.
    emptyCenterElement = tileSprites.empty() || tileSprites.front().size() != tiles.size();
    for (size_t i = 0; i < tiles.size(); ++i)
        if (i != CENTER || !emptyCenterElement)
            tiles[i] = AddTile(*sceneObject);
    SetVariation(shown);
    const Vector2 size = TileSize(tileSprites);
    tileWidth = size.x;
    tileHeight = size.y;
    SetSize(w, h);
}

void TiledBox::SetSize(float w, float h)
{
    width = w;
    height = h;
    const float cornerWidth = std::min(tileWidth, w / 2.0f), cornerHeight = std::min(tileHeight, h / 2.0f);
    const float widths[] = { cornerWidth, w - 2.0f * cornerWidth, cornerWidth };
    const float heights[] = { cornerHeight, h - 2.0f * cornerHeight, cornerHeight };
    // Rows run from the top while y counts from the bottom. With 20 x 20 tiles, a box 60 high has
    // its rows at 40, 20 and 0.
    float top = h;
    for (size_t row = 0; row < 3; ++row)
    {
        top -= heights[row];
        float left = 0.0f;
        for (size_t column = 0; column < 3; ++column)
        {
            PlaceTile(tiles[3 * row + column], { left, top, widths[column], heights[row] }, { tileWidth, tileHeight });
            left += widths[column];
        }
    }
}

void TiledBox::SetVariation(int index)
{
    if (index < 0 || index >= static_cast<int>(tileSprites.size()))
        return;
    selected = index;
    // A sheet without a centre has no gap at 4, so tile 5 takes sprite 4 and tile 8 takes sprite
    // 7.
    for (size_t i = 0; i < tiles.size(); ++i)
        if (tiles[i])
            tiles[i]->SetSprite(SpriteOf(tileSprites[index], emptyCenterElement && i > CENTER ? i - 1 : i));
}

void TiledBox::SetOpacity(float alpha)
{
    for (const Link<SpriteRenderer>& tile : tiles)
        if (tile)
            tile->color.a = alpha;
}
