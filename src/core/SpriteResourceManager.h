#pragma once

#include "engine/Sprite.h"

#include <string>
#include <unordered_map>
#include <vector>

/// Sprites by path, such as "GFX/HUD/diamond".
class SpriteResourceManager : public Component
{
public:
    /// Null for a path that the catalogue doesn't list.
    const Sprite* Load(const std::string& path);
    /// All frames of a sheet; empty for an unknown path.
    const std::vector<const Sprite*>& LoadAll(const std::string& path);

private:
    std::unordered_map<std::string, std::vector<const Sprite*>> resourceMapMultiple;
};
