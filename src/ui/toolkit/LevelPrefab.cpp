/*
 * Shows a level on a plate that comes in three widths, in regular or royal colours. Both ways of
 * creating a badge end in SetLevel, which writes the text and changes the plate only when the
 * text's length does. Create has to run first, because it makes the text and the sprite that the
 * other methods use.
 */
#include "ui/toolkit/LevelPrefab.h"

#include "core/PrefabFactory.h"
#include "employees/EmployeeData.h"
#include "engine/Engine.h"

void LevelPrefab::Create(const std::string& level, bool regular)
{
    // Set before SetLevel, which chooses the plate by it.
    isRoyal = !regular;
    backgroundObject = &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.0f }, "GFX/HUD/level_button_64_dark_alpha", 0.5f);
    levelText = &TextAt(sceneObject, { -16.0f, -16.0f, -0.1f }, std::string(), 18,
                        { .face = isRoyal ? BLACK : WHITE, .outline = isRoyal ? WHITE : BLACK });
    SetLevel(level);
}

void LevelPrefab::Create(const std::string& level, const EmployeeData* employee)
{
    Create(level, employee->qualityLevel != EmployeeData::QUALITY_ROYAL);
}

void LevelPrefab::SetLevel(const std::string& level)
{
    struct Plate
    {
        const char *regular, *royal;
        float textX;
    };
    constexpr Plate PLATES[] = {
        { "GFX/HUD/level_button_64_dark_alpha", "GFX/HUD/level_button_64_royal", -16.0f },
        { "GFX/HUD/level_button_96_dark_alpha", "GFX/HUD/level_button_96_royal", -24.0f },
        { "GFX/HUD/level_button_128_dark_alpha", "GFX/HUD/level_button_128_dark_alpha", -32.0f },
    };
    constexpr float RIM = 4.5f;
    // "12" counts 2 and takes the small plate, "50%" counts 4 and takes the middle one, "100%"
    // counts 5 and takes the widest.
    const int length = static_cast<int>(level.size()) + level.ends_with('%'); // which is as wide as two digits
    levelText->SetText(level);
    if (length == visualLevelStringLength)
        return;
    visualLevelStringLength = length;
    const Plate& plate = PLATES[length <= 2 ? 0 : length <= 4 ? 1 : 2];
    backgroundObject->SetSprite(Engine::Get().sprites.Find(isRoyal ? plate.royal : plate.regular));
    levelText->sceneObject->SetPosition(plate.textX, -16.0f, -0.1f);
    // The text is centred on the plate, so its room is twice the distance to the edge less the
    // rim: 2 * (16 - 4.5) = 23 on the small plate. Dividing by the scale turns that into the
    // text's own units.
    levelText->SetMaxWidth(2.0f * (-plate.textX - RIM) / levelText->sceneObject->Scale().x);
}

void LevelPrefab::SetVivid(float value)
{
    backgroundObject->color = { value, value, value, value };
}

LevelPrefab& LevelBadgeAt(SceneObject* parent, Place place, int level)
{
    SceneObject* object = PrefabFactory::Create(PrefabFactory::LEVEL_PREFAB, parent);
    object->SetPosition(place.x, place.y, place.z);
    LevelPrefab& badge = *object->Get<LevelPrefab>();
    badge.Create(level);
    return badge;
}
