#include "heroes/screens/AttackFX.h"

#include "core/GameEventManager.h"
#include "core/PrefabFactory.h"

void AttackFX::Fly(Object* source, Object* target, float seconds, const std::string& picture)
{
    if (!PrefabFactory::Exists(PrefabFactory::ATTACK_FX))
        return;
    auto* effect = PrefabFactory::Create(PrefabFactory::ATTACK_FX)->Get<AttackFX>();
    if (picture.empty())
        effect->Create(seconds);
    else
        effect->Create(seconds, picture);
    SendEvent(GAME_EVENT_ATTACK_SOURCE_REQUEST, source, effect);
    SendEvent(GAME_EVENT_ATTACK_TARGET_REQUEST, target, effect);
}

void AttackFX::Create(float, const std::string&) {}

void AttackFX::Create(float) {}

void AttackFX::SetSourceObject(SceneObject*) {}

void AttackFX::SetTargetObject(SceneObject*) {}
