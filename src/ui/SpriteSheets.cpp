/*
 * Loads the sprite sheets of stretchable bars and boxes, looks sprites up in them without running
 * past the end, and creates and places the tiles that show them.
 */
#include "ui/SpriteSheets.h"

#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "core/SpriteResourceManager.h"

std::vector<std::vector<const Sprite*>> LoadSheets(const std::vector<std::string>& names)
{
    std::vector<std::vector<const Sprite*>> sheets;
    // The sheets keep the order of the names, so one variation index fits both.
    for (const std::string& name : names)
        sheets.push_back(Game().srm->LoadAll("GFX/" + name));
    return sheets;
}

Vector2 TileSize(const std::vector<std::vector<const Sprite*>>& sheets)
{
    const Sprite* first = sheets.empty() ? nullptr : SpriteOf(sheets.front(), 0);
    return first && first->width > 0.0f && first->height > 0.0f ? Vector2{ first->width, first->height }
                                                                : Vector2{ 1.0f, 1.0f };
}

const Sprite* SpriteOf(const std::vector<const Sprite*>& sheet, size_t index)
{
    return index < sheet.size() ? sheet[index] : nullptr;
}

SpriteRenderer* AddTile(SceneObject& parent)
{
    return PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB, &parent)->Get<SpriteRenderer>();
}

void PlaceTile(SpriteRenderer* tile, const Rect& place, Vector2 nativeSize)
{
    // A box with an empty centre passes a null tile here.
    if (!tile)
        return;
    tile->sceneObject->SetPosition(place.x, place.y, 0.0f);
    // A tile 32 wide over a width of 80 gets a scale of 2.5, so nativeSize must not hold 0.
    tile->sceneObject->SetScale(place.width / nativeSize.x, place.height / nativeSize.y);
}
