/*
 * Gives, merges and counts the relics in the castle's inventory, and handles what follows when a
 * boss or super villain is beaten. A villain enters a building as a monster item; his defeat pays
 * honor, draws a relic and sends him off stronger. Villain rewards and merging both go through
 * GivePiece, which keeps one item per kind and counts further pieces in its stackSize. The castle
 * is looked up afresh for each operation, and without one no relic is given or merged.
 */
#include "buildings/Relics.h"

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/Currency.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "heroes/HeroManager.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "tutorial/HintManager.h"
#include "ui/effects/CurrencyEffects.h"

#include <algorithm>

namespace
{
using enum InventoryItem;

// CanBeMerged compares with "greater than", so a stack of 4 is the smallest that merges, and it
// leaves 1.
constexpr int PIECES_TO_MERGE = 3;

struct VillainMonster
{
    HeroRace race;
    HeroClass heroClass;
    InventoryItem monster;
};

// clang-format off
constexpr VillainMonster VILLAIN_MONSTERS[] = {
    { HeroRace::HUMAN, HeroClass::WARRIOR, VILLAIN_HUMAN_WARRIOR },
    { HeroRace::HUMAN, HeroClass::MAGE,    VILLAIN_HUMAN_MAGE },
    { HeroRace::ELF,   HeroClass::ARCHER,  VILLAIN_ELF_ARCHER },
    { HeroRace::ELF,   HeroClass::MAGE,    VILLAIN_ELF_MAGE },
    { HeroRace::DWARF, HeroClass::WARRIOR, VILLAIN_DWARF_WARRIOR },
    { HeroRace::DWARF, HeroClass::ARCHER,  VILLAIN_DWARF_ARCHER },
};
// clang-format on

InventoryItem MonsterOf(const HeroData& villain)
{
    // Only six pairs of race and class have a row; another pair, such as a human archer, gives
    // NONE.
    for (const VillainMonster& row : VILLAIN_MONSTERS)
        if (row.race == villain.heroRace && row.heroClass == villain.heroClass)
            return row.monster;
    return NONE;
}

InventoryItem FamilyOf(HeroClass heroClass)
{
    return heroClass == HeroClass::WARRIOR  ? RELIC_SHIELD_1
           : heroClass == HeroClass::ARCHER ? RELIC_QUIVER_1
                                            : RELIC_BOOK_1;
}

InventoryItem FamilyOf(HeroRace race)
{
    return race == HeroRace::HUMAN ? RELIC_SCEPTER_1 : race == HeroRace::ELF ? RELIC_HELMET_1 : RELIC_GLOVE_1;
}

// Relies on the levels of a family following each other in the enum: RELIC_SHIELD_1 plus 2 has to
// be the third shield.
InventoryItem LevelsAbove(InventoryItem relic, int levels)
{
    return static_cast<InventoryItem>(static_cast<int>(relic) + levels);
}

// May be null, so callers check the result before they use it.
BuildingData* Castle()
{
    return Game().buildingManager->GetBuildingByType(BuildingType::CASTLE);
}

InventoryItemData* FindRelic(const BuildingData& castle, InventoryItem kind)
{
    for (const Ref<InventoryItemData>& item : castle.inventoryList)
        if (item->inventoryItem == kind)
            return item;
    return nullptr;
}

/// A level that is missing below one that the castle holds comes first.
int FillGaps(const BuildingData& castle, InventoryItem family, int tier)
{
    // Tiers count from 0. With tier 2 drawn, the second level held and the first missing, lower =
    // 0 matches and the first level is given instead. Tier 0 has nothing below it and passes
    // unchanged.
    for (int lower = 0; lower < std::min(tier, 2); ++lower)
        if (FindRelic(castle, LevelsAbove(family, lower + 1)) && !FindRelic(castle, LevelsAbove(family, lower)))
            return lower;
    return tier;
}

Ref<InventoryItemData> ReadyItem(InventoryItem kind, int level)
{
    const auto item = Make<InventoryItemData>();
    // Each item takes the next number of the manager's shared counter, so no two items made here
    // get the same id.
    item->Create(kind, nullptr, level, 0, Game().buildingManager->currentUniqueItemIDCount++, 0);
    item->isReady = true;
    return item;
}

/// One more piece. Returns the relic if it is the first of its kind.
InventoryItemData* GivePiece(BuildingData& castle, InventoryItem kind, int level)
{
    // A held kind only grows its stack, and level is not used. The null result tells the caller
    // that there is no new item to select.
    if (InventoryItemData* held = FindRelic(castle, kind))
    {
        held->isNew = true;
        ++held->stackSize;
        return nullptr;
    }
    const Ref<InventoryItemData> relic = ReadyItem(kind, level);
    relic->isNew = true;
    relic->stackSize = 1;
    castle.AddInventoryItem(relic);
    SendEvent(GAME_EVENT_RELIC_ADDED, &castle);
    return relic;
}

void GiveHonorPoints(const BuildingData& over, int points)
{
    // The points count even when nobody is watching; only the spray needs a visible house and the
    // city tab. It shows the amount that AddHonorPoints returned, not the one asked for.
    const int given = Game().achievementManager->AddHonorPoints(points);
    if (!over.building || !Game().IsCityTabActive())
        return;
    SceneObject* house = over.building->sceneObject;
    SceneObject* spray = PrefabFactory::Create(PrefabFactory::HONOR_SPAWN, house);
    spray->SetPosition(0.0f, over.building->GetVisualHeight(), 0.1f);
    spray->Get<HonorSpawn>()->Create(house, given, 1.0f, 1.0f);
}

/// Honor counts once the city has its statue.
void HonorVictory(const BuildingData& dungeon, const InventoryItemData& beaten)
{
    if (!Game().achievementManager->IsEnabled())
        return;
    // A victory is worth as many points as the level of the beaten monster.
    GiveHonorPoints(dungeon, beaten.level);
    PlaySFX(SFX::TREASURE_MEDIUM);
}
}

bool CanBeMerged(const InventoryItemData& relic)
{
    return relic.stackSize > PIECES_TO_MERGE;
}

int CountSelectedRelics()
{
    const BuildingData* castle = Castle();
    return castle ? static_cast<int>(std::ranges::count_if(castle->inventoryList, &InventoryItemData::selected)) : 0;
}

int RelicSelectionLimit()
{
    return PlayerData::MAX_RELICS_SELECTED + Game().playerData->additionalRelicsSelectable;
}

bool HasAllRelicSlots()
{
    return Game().playerData->additionalRelicsSelectable >= PlayerData::MAX_EXTRA_RELICS;
}

int PriceOfRelicSlot()
{
    // The number of slots bought so far is the index, so the first extra slot costs entry 0. The
    // clamp keeps the index inside the table, whatever the player data holds.
    constexpr int LAST = std::size(PlayerData::ADDITIONAL_PRICE_PER_EXTRA_RELIC) - 1;
    return PlayerData::ADDITIONAL_PRICE_PER_EXTRA_RELIC[std::clamp(Game().playerData->additionalRelicsSelectable, 0,
                                                                   LAST)];
}

void BuyRelicSlot()
{
    // The limit is tested before Pay, so no diamonds are taken once every slot is owned.
    if (HasAllRelicSlots() || !Pay(Currency::DIAMONDS, PriceOfRelicSlot()))
        return;
    ++Game().playerData->additionalRelicsSelectable;
    PlaySFX(SFX::KACHING_2);
}

InventoryItemData* BuildingManager::AddSuperVillain(BuildingData* building, HeroData* hero)
{
    const Ref<InventoryItemData> monster = ReadyItem(MonsterOf(*hero), hero->level);
    // The villain takes over the hit points of his monster, as both current and maximum health.
    hero->maxHealth = hero->health = monster->monsterHP;
    // Room is made before the monster goes to the front; the other way round, the monster itself
    // would be the one discarded.
    if (building->IsFull())
        building->DiscardItem(building->inventoryList.front(), false);
    building->InsertInventoryItem(monster, 0);
    SendEvent(GAME_EVENT_INVENTORY_ITEM_ADDED, building);
    return monster;
}

InventoryItem BuildingManager::AddSuperVillainRelic(HeroData* hero)
{
    constexpr int LEVELS_PER_TIER = 25, HIGHEST_TIER = 3;
    BuildingData* castle = Castle();
    if (!castle)
        return NONE;
    Random& random = Game().random;
    // The roll blurs the border between tiers. At level 60 a roll of 10 gives (10 + 35) / 25 = 1,
    // and a roll of 20 gives 55 / 25 = 2. Low levels can go below zero and high ones above 3,
    // hence the clamp further down.
    const int drawn = (random.Range(0, LEVELS_PER_TIER) + hero->level - LEVELS_PER_TIER) / LEVELS_PER_TIER;
    // Roughly an even chance between the relic family of his class and that of his race.
    const InventoryItem family = random.Range(0, 100) < 50 ? FamilyOf(hero->heroClass) : FamilyOf(hero->heroRace);
    const int tier = FillGaps(*castle, family, std::clamp(drawn, 0, HIGHEST_TIER));

    const InventoryItem kind = LevelsAbove(family, tier);
    if (InventoryItemData* first = GivePiece(*castle, kind, tier + 1))
    {
        // A relic of a new kind is worn at once if a slot is free; another piece of a held kind
        // leaves the selection alone.
        first->selected = CountSelectedRelics() < RelicSelectionLimit();
        SendEvent(GAME_EVENT_UPDATE_RELICS_SELECTED);
    }
    AddNews(BuildingType::CASTLE);
    return kind;
}

void BuildingManager::ImproveRelic(InventoryItemData* relic)
{
    BuildingData* castle = Castle();
    if (!castle || !CanBeMerged(*relic))
        return;
    // The pieces are used up first, then pay for one piece of the next level. At the top level
    // there is no next one, so they turn into honor points.
    relic->stackSize -= PIECES_TO_MERGE;
    if (relic->level < PlayerData::RELIC_LEVELS)
        GivePiece(*castle, LevelsAbove(relic->inventoryItem, 1), relic->level + 1);
    else
        GiveHonorPoints(*castle, PlayerData::RELIC_TO_HONOR_POINTS_CONVERT_VALUE);
    PlaySFX(SFX::TREASURE_BIG);
}

void BuildingManager::OnBossDefeated(BuildingData* building, int rp)
{
    // Needs combatMonsterData to be set, as it is read without a check.
    const InventoryItemData& boss = *building->combatMonsterData;
    HonorVictory(*building, boss);
    Game().hintManager->ShowBossDefeatHint(boss, rp);
    PlaySFX(SFX::BOOST_LVL_UP);
}

void BuildingManager::OnSuperVillainDefeated(BuildingData* building, int rp)
{
    // This reference keeps the villain alive to the end of the method, even after the building
    // lets go of him.
    const Ref<HeroData> villain = building->superVillain.Get();
    if (!villain)
        return;
    const InventoryItemData& monster = *building->combatMonsterData;
    HonorVictory(*building, monster);
    villain->RemoveAllNeeds();
    // The relic is drawn from the level at which he was beaten, so this has to come before
    // IncreaseSuperVillainLevel.
    AddSuperVillainRelic(villain);
    Game().hintManager->ShowSuperVillainDefeatHint(monster, rp);
    PlaySFX(SFX::BOOST_LVL_UP);

    HeroManager& heroes = *Game().heroManager;
    heroes.FindDestination(villain);
    heroes.FinishSuperVillainCombat(true);
    villain->SetInBuilding(false);
    villain->RequestEmote(Emote::RESULT_ANGRY, false);
    PlayCitySFX(SFX::DOOR_CLOSE);
    heroes.IncreaseSuperVillainLevel(villain);
    building->hasSuperVillain = false;
    building->superVillain = nullptr;
}
