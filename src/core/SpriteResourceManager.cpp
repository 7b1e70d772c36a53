/*
 * Looks up sprites by path in the engine's catalogue and keeps the frame lists of whole sheets.
 */
#include "core/SpriteResourceManager.h"

#include "engine/Engine.h"

const Sprite* SpriteResourceManager::Load(const std::string& path)
{
    return Engine::Get().sprites.Find(path);
}

const std::vector<const Sprite*>& SpriteResourceManager::LoadAll(const std::string& path)
{
    // One lookup both finds and reserves the entry, so FindAll runs once per path, even if it
    // finds nothing.
    const auto [sheet, isNew] = resourceMapMultiple.try_emplace(path);
    if (isNew)
        sheet->second = Engine::Get().sprites.FindAll(path);
    return sheet->second;
}
