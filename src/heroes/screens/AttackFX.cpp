/*
 * Moves a picture in a straight line between two tiles and removes it when the time is up or the
 * menu it began in is no longer active. Fly creates the effect and sends it along with two events;
 * whoever shows the records answers with SetSourceObject and SetTargetObject.
 */
#include "heroes/screens/AttackFX.h"

#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "ui/toolkit/ComponentBaseItemList.h"

void AttackFX::Fly(Object* source, Object* target, float seconds, const std::string& picture)
{
    AttackFX& effect = EmptyAt(nullptr, {})->Add<AttackFX>();
    if (picture.empty())
        effect.Create(seconds);
    else
        effect.Create(seconds, picture);
    SendEvent(GAME_EVENT_ATTACK_SOURCE_REQUEST, source, &effect);
    SendEvent(GAME_EVENT_ATTACK_TARGET_REQUEST, target, &effect);
}

void AttackFX::Create(float seconds, const std::string& picture)
{
    maxDuration = seconds;
    buildingData = Game().menuBuildingData;
    mySprite = &SpriteAt(sceneObject, { 0.0f, 0.0f, 0.0f }, "GFX/" + picture, GameManager::GetDefaultScale());
    mySprite->enabled = false;
}

void AttackFX::Create(float seconds)
{
    Create(seconds, "Items/icon_shop_weapon_sword2_112");
    sceneObject->SetScale(0.75f);
    rotationSpeed = 720.0f;
}

void AttackFX::SetSourceObject(SceneObject* tile)
{
    source.tile = tile;
    source.Follow();
}

void AttackFX::SetTargetObject(SceneObject* tile)
{
    target.tile = tile;
    target.Follow();
}

void AttackFX::End::Follow()
{
    // Aims at the middle of the tile. If the tile or its BaseItem is gone, the last place stays.
    if (const BaseItem* item = tile ? tile->Get<BaseItem>() : nullptr)
        place = tile->ToWorld({ item->width / 2.0f, item->height / 2.0f, 0.0f });
}

void AttackFX::OnStep(float seconds)
{
    animationT += seconds;
    if (animationT >= maxDuration || !Game().IsMenuForgeActive(buildingData))
        return sceneObject->Destroy();
    source.Follow();
    target.Follow();
    // Stays hidden until both ends are known. The clock runs meanwhile, so a late answer makes the
    // picture appear part of the way along.
    if (!source.place || !target.place)
        return;
    const Vector3 place = *source.place + (*target.place - *source.place) * (animationT / maxDuration);
    mySprite->enabled = true;
    sceneObject->SetPosition(place.x, place.y, CityMapManager::BOTTOM_BAR_Z + 1.0f);
    sceneObject->SetRotation(rotationSpeed * animationT);
}
