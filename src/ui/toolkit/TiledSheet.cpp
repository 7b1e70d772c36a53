/*
 * Loads one list of sprites for each variation and shows one list at a time on a fixed set of
 * renderers. Create makes the renderers first and sets the size last, because PlaceTiles needs
 * tileSize. After that, size, variation and tint can change independently.
 */
#include "ui/toolkit/TiledSheet.h"

#include "core/GameManager.h"
#include "core/SpriteResourceManager.h"
#include "ui/toolkit/Layout.h"

namespace
{
constexpr size_t BOX_TILES = 9, CENTER = 4;
}

void TiledSheet::Create(const std::vector<std::string>& variations, float w, float h, int shown)
{
    for (const std::string& name : variations)
        sheets.push_back(Game().srm->LoadAll("GFX/" + name));
    // Only the first variation decides this, for all of them; tile 4 then gets no renderer.
    emptyCenterElement = tiles.size() == BOX_TILES && (sheets.empty() || sheets.front().size() != BOX_TILES);
    for (size_t i = 0; i < tiles.size(); ++i)
        if (i != CENTER || !emptyCenterElement)
            tiles[i] = &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.0f }, {});
    SetVariation(shown);
    // Reads the sprite that SetVariation has just set. Without a usable size tileSize stays 1, so
    // PlaceTile has no zero to divide by.
    if (const Sprite* first = tiles.front()->GetSprite(); first && first->width > 0.0f && first->height > 0.0f)
        tileSize = { first->width, first->height };
    firstSize = { w, h };
    SetSize(w, h);
}

void TiledSheet::SetSize(float w, float h)
{
    width = w;
    height = h;
    PlaceTiles();
}

void TiledSheet::PlaceTile(size_t tile, const Rect& place)
{
    if (!tiles[tile])
        return;
    SceneObject& object = *tiles[tile]->sceneObject;
    object.SetPosition(place.x, place.y, 0.0f);
    object.SetScale(place.width / tileSize.x, place.height / tileSize.y);
}

void TiledSheet::SetVariation(int index)
{
    if (index < 0 || index >= static_cast<int>(sheets.size()))
        return;
    selected = index;
    const std::vector<const Sprite*>& sheet = sheets[index];
    for (size_t i = 0; i < tiles.size(); ++i)
    {
        // With the centre left out, the pieces after it move up by one: tile 5 shows piece 4, and
        // tile 8 shows piece 7.
        const size_t piece = emptyCenterElement && i > CENTER ? i - 1 : i;
        if (tiles[i])
            tiles[i]->SetSprite(piece < sheet.size() ? sheet[piece] : nullptr);
    }
}

void TiledSheet::SetOpacity(float alpha)
{
    for (const Link<SpriteRenderer>& tile : tiles)
        if (tile)
            tile->color.a = alpha;
}

void TiledSheet::SetColor(Color color)
{
    for (const Link<SpriteRenderer>& tile : tiles)
        if (tile)
            tile->color = color;
}
