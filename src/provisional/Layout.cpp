/*
 * Builds UI pieces from prefabs. NewAt creates an object under the parent and places it; each
 * public helper then fetches the component it needs, sets it up and returns a reference, so
 * callers can go on adjusting it. The component is dereferenced unchecked, so the prefab must
 * carry it.
 */
#include "ui/Layout.h"

#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "ui/TiledBar.h"
#include "ui/ToggleSpritePrefab.h"

static SceneObject* NewAt(const char* path, SceneObject* parent, Place place)
{
    SceneObject* object = PrefabFactory::Create(path, parent);
    object->SetPosition(place.x, place.y, place.z);
    return object;
}

TextRenderer& TextAt(SceneObject* parent, Place place, const Words& words, float fontSize, const TextStyle& style)
{
    SceneObject* object = NewAt(PrefabFactory::EMPTY_TEXT_PREFAB, parent, place);
    object->SetScale(TEXT_SCALE);
    TextRenderer& text = *object->Get<TextRenderer>();
    text.SetPivot(style.pivot);
    text.SetFontSize(fontSize);
    text.SetFaceColor(style.face);
    text.SetOutlineColor(style.outline);
    text.SetText(words.text);
    return text;
}

SpriteRenderer& SpriteAt(SceneObject* parent, Place place, const std::string& path, float scale)
{
    SceneObject* object = NewAt(PrefabFactory::EMPTY_SPRITE_PREFAB, parent, place);
    object->SetScale(scale);
    SpriteRenderer& sprite = *object->Get<SpriteRenderer>();
    // An empty path skips the lookup and leaves the sprite as the prefab made it.
    if (!path.empty())
        sprite.SetSprite(Engine::Get().sprites.Find(path));
    return sprite;
}

ToggleSpritePrefab& ToggleAt(SceneObject* parent, Place place, const std::vector<std::string>& paths)
{
    auto& toggle = *NewAt(PrefabFactory::TOGGLE_SPRITE_PREFAB, parent, place)->Get<ToggleSpritePrefab>();
    // There must be at least one path: the first creates the toggle, the others become variations
    // in list order.
    toggle.Create(paths.front());
    for (size_t i = 1; i < paths.size(); ++i)
        toggle.AddVariation(paths[i]);
    return toggle;
}

TiledBar& BarAt(SceneObject* parent, Place place, const std::string& sheet, float w, float h)
{
    auto& bar = *NewAt(PrefabFactory::TILED_BAR, parent, place)->Get<TiledBar>();
    bar.Create({ sheet }, w, h, 0);
    return bar;
}
