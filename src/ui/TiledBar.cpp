/*
 * Builds a bar from two caps and a stretched middle, where Create loads the sheets and fixes the
 * tile proportions that each later SetSize relies on.
 */
#include "ui/TiledBar.h"

#include "ui/SpriteSheets.h"

#include <algorithm>

void TiledBar::Create(const std::vector<std::string>& variations, float w, float h, int shown)
{
    tileSprites = LoadSheets(variations);
    for (Link<SpriteRenderer>& tile : tiles)
        tile = AddTile(*sceneObject);
    SetVariation(shown);
    const Vector2 size = TileSize(tileSprites);
    tileWidth = size.x;
    tileHeight = size.y;
    // Taken from the first height only: a later SetSize with another height stretches the caps
    // upwards but leaves their width.
    tileWidthMultiplier = h / tileHeight;
    SetSize(w, h);
}

void TiledBar::SetSize(float w, float h)
{
    width = w;
    height = h;
    // A 32 x 64 tile in a bar created 32 high gives caps 16 wide; a width of 100 then leaves 68
    // for the middle. At a width of 20 the caps shrink to 10 and the middle to 0.
    const float cap = std::min(tileWidth * tileWidthMultiplier, w / 2.0f);
    const float middle = w - 2.0f * cap;
    PlaceTile(tiles[0], { 0.0f, 0.0f, cap, h }, { tileWidth, tileHeight });
    PlaceTile(tiles[1], { cap, 0.0f, middle, h }, { tileWidth, tileHeight });
    PlaceTile(tiles[2], { cap + middle, 0.0f, cap, h }, { tileWidth, tileHeight });
}

void TiledBar::SetVariation(int index)
{
    // An unknown index leaves the pictures and selected as they were.
    if (index < 0 || index >= static_cast<int>(tileSprites.size()))
        return;
    selected = index;
    for (size_t i = 0; i < tiles.size(); ++i)
        if (tiles[i])
            tiles[i]->SetSprite(SpriteOf(tileSprites[index], i));
}

void TiledBar::SetOpacity(float alpha)
{
    for (const Link<SpriteRenderer>& tile : tiles)
        if (tile)
            tile->color.a = alpha;
}

void TiledBar::SetColor(Color color)
{
    for (const Link<SpriteRenderer>& tile : tiles)
        if (tile)
            tile->color = color;
}
