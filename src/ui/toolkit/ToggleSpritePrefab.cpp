/*
 * Keeps a list of sprites and shows one of them on a renderer that it adds when attached, so that
 * must happen before a picture is chosen. Both Create methods replace the list and show its first
 * entry, while AddVariation extends it without changing the picture.
 */
#include "ui/toolkit/ToggleSpritePrefab.h"

#include "core/GameManager.h"
#include "core/SpriteResourceManager.h"

void ToggleSpritePrefab::OnAttached()
{
    spriteRenderer = &sceneObject->Add<SpriteRenderer>();
}

void ToggleSpritePrefab::Create(const std::string& path)
{
    sprites = { Game().srm->Load(path) };
    SetVariation(0);
}

void ToggleSpritePrefab::CreateFromStrip(const std::string& path)
{
    sprites = Game().srm->LoadAll(path);
    SetVariation(0);
}

void ToggleSpritePrefab::AddVariation(const std::string& path)
{
    sprites.push_back(Game().srm->Load(path));
}

void ToggleSpritePrefab::SetVariation(int index)
{
    if (index >= 0 && index < static_cast<int>(sprites.size()))
        spriteRenderer->SetSprite(sprites[index]);
}

void ToggleSpritePrefab::SetSize(float width, float height)
{
    // The scale comes from the first sprite, so variations of another size come out larger or
    // smaller.
    const Sprite* first = sprites.empty() ? nullptr : sprites.front();
    if (first && first->width > 0.0f && first->height > 0.0f)
        sceneObject->SetScale(width / first->width, height / first->height);
}
