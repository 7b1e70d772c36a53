/*
 * Sets up the castle's look and staff limit, and lets the statue curse heroes near it. The
 * statue's Update checks a single hero per call, so the cost stays the same however many heroes
 * there are.
 */
#include "buildings/behaviors/CityBuildings.h"

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "quests/achievements/AchievementManager.h"

constexpr int CURSING_STATUE = 5;
constexpr float CURSE_RANGE = 1.5f * CityMapManager::TILESIZE;
constexpr float CURSED_ARMOR_CHANCE = 0.25f;

const char* BuildingBehaviorCastle::GetSprite(bool golden)
{
    return golden ? "objects_buildings_castle_golden" : "objects_buildings_schloss";
}

void BuildingBehaviorCastle::Init()
{
    BuildingBehavior::Init();
    parent->gfxFileNameUnlocked = GetSprite(Game().buildingManager->castleGoldUpgrade);
}

int BuildingBehaviorCastle::GetMaxEmployeeSlots() const
{
    return BuildingData::EMPLOYEE_SLOTS_MAX + BuildingData::EMPLOYEE_SLOTS_CASTLE_ADDITIONAL;
}

void BuildingBehaviorStatue::Update(float seconds)
{
    BuildingBehavior::Update(seconds);
    const GameManager& game = Game();
    const auto& heroes = game.heroManager->heroList;
    if (game.IsPaused() || game.achievementManager->statueSelected != CURSING_STATUE || heroes.empty())
        return;
    // The modulo uses the current list size, so the index stays valid after heroes have left the
    // list.
    controlCounter = (controlCounter + 1) % static_cast<int>(heroes.size());
    HeroData* hero = heroes[controlCounter];
    // A chance above zero, from a curse or from the armour itself, shields the hero from a new
    // curse.
    if (!hero->unit || !parent->building || hero->armorDestructionChance > 0.0f)
        return;
    const float dx = hero->unit->GetPositionX() - parent->positionX * CityMapManager::TILESIZE;
    const float dy = hero->unit->GetPositionY() - parent->positionY * CityMapManager::TILESIZE;
    // Squared distances are compared, which spares the square root; the reach is 1.5 tiles.
    if (dx * dx + dy * dy >= CURSE_RANGE * CURSE_RANGE)
        return;
    hero->armorDestructionChance = CURSED_ARMOR_CHANCE;
    hero->EndEmote();
    hero->RequestEmote(Emote::NEED_CURSED, true);
}
