#pragma once

#include "engine/Sprite.h"

#include <string>
#include <vector>

// What bars and boxes made of tiles have in common.

/// The sprites of each sheet below "GFX/".
std::vector<std::vector<const Sprite*>> LoadSheets(const std::vector<std::string>& names);
/// Native size of the first sprite; 1 x 1 for an unknown sheet, so that nobody divides by 0.
Vector2 TileSize(const std::vector<std::vector<const Sprite*>>& sheets);
/// Null where the sheet has fewer sprites.
const Sprite* SpriteOf(const std::vector<const Sprite*>& sheet, size_t index);
SpriteRenderer* AddTile(SceneObject& parent);
/// Stretches a tile of that native size over a rectangle.
void PlaceTile(SpriteRenderer* tile, const Rect& place, Vector2 nativeSize);
