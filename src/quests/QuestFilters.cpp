/*
 * Decides what counts for a quest task: which heroes, which goods, and whether the task depends on
 * the building of the current worker request. Goods are matched through a table from the task's
 * item to kinds of inventory items, and buildings through a second table from building to task
 * items. Heroes are tested against the task's two target groups. The tables are constant and the
 * methods change nothing, so they can be called in any order. QuestFactory uses the single-task
 * check while drawing quests, before a quest has been given its kind.
 */
#include "core/GameManager.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "items/InventoryItemData.h"
#include "quests/QuestData.h"

#include <algorithm>
#include <map>

namespace
{
/// One kind of item, or all from one to another.
struct Kinds
{
    // Both ends belong to the range; a single kind has the same value in both.
    InventoryItem first, last;

    // Not explicit, so that the lists below can name a bare item where a Kinds is expected.
    Kinds(InventoryItem only) : first(only), last(only) {}
    Kinds(InventoryItem first, InventoryItem last) : first(first), last(last) {}

    /// Without the two values that only bound the range.
    static Kinds Between(InventoryItem start, InventoryItem end)
    {
        // If the bounds were 10 and 20, the range would be 11 to 19.
        return { InventoryItem{ static_cast<int>(start) + 1 }, InventoryItem{ static_cast<int>(end) - 1 } };
    }
};

// clang-format off

namespace goods
{
using enum InventoryItem;

// Mind the braces: { FOOD_SNACK, DRINK_BOOZE } means just these two kinds, while { { FOOD_MEAT,
// DRINK_BOOZE } } means everything from the one to the other. Ranges go by the numeric order of
// InventoryItem, so a value added inside one is accepted at once, and moving a value can take it
// out of a range or into another. A range and single kinds can share a list where the kinds aren't
// neighbours. A new QuestItem needs a row here, or no item will count for it.
const std::map<QuestItem, std::vector<Kinds>> ACCEPTED = {
    { QuestItem::ARMOR_LIGHT,            { ARMOR_LIGHT, ARMOR_LIGHT_IMPROVED, ARMOR_LIGHT_CURSED } },
    { QuestItem::ARMOR_MEDIUM,           { ARMOR_MEDIUM, ARMOR_MEDIUM_IMPROVED, ARMOR_MEDIUM_CURSED } },
    { QuestItem::ARMOR_HEAVY,            { ARMOR_HEAVY, ARMOR_HEAVY_IMPROVED, ARMOR_HEAVY_CURSED } },
    { QuestItem::WEAPON_AXE,             { WEAPON_AXE, WEAPON_AXE_CURSED, WEAPON_AXE_IMPROVED } },
    { QuestItem::WEAPON_SWORD,           { WEAPON_SWORD, WEAPON_SWORD_CURSED, WEAPON_SWORD_IMPROVED } },
    { QuestItem::WEAPON_RANGED,          { { WEAPON_BOW, WEAPON_CROSSBOW_CURSED }, WEAPON_CROSSBOW_IMPROVED } },
    { QuestItem::WEAPON_BOW,             { WEAPON_BOW, WEAPON_BOW_IMPROVED } },
    { QuestItem::WEAPON_CROSSBOW,        { WEAPON_CROSSBOW, WEAPON_CROSSBOW_CURSED, WEAPON_CROSSBOW_IMPROVED } },
    { QuestItem::WEAPON_STAFF,           { { STAFF_ICE, STAFF_LIGHTNING }, STAFF_ICE_CURSED, STAFF_FIRE_CURSED } },
    { QuestItem::WEAPON_STAFF_ICE,       { STAFF_ICE, STAFF_ICE_CURSED } },
    { QuestItem::WEAPON_STAFF_FIRE,      { STAFF_FIRE, STAFF_FIRE_CURSED } },
    { QuestItem::WEAPON_STAFF_LIGHTNING, { STAFF_LIGHTNING } },
    { QuestItem::ALL_ITEMS,              { Kinds::Between(SALES_ITEM_START, SALES_ITEM_END) } },
    { QuestItem::ALL_WEAPONS,            { { MELEE_START, STAFF_FIRE_CURSED } } },
    { QuestItem::ALL_ARMORS,             { { ARMOR_LIGHT, ARMOR_HEAVY_CURSED } } },
    { QuestItem::ALL_POTIONS,            { { POTION_HEALTH, POTION_LOVE } } },
    { QuestItem::ALL_FOOD,               { { FOOD_MEAT, FOOD_SNACK } } },
    { QuestItem::ALL_DRINKS,             { { DRINK_BEER, DRINK_BOOZE } } },
    { QuestItem::ALL_FOOD_AND_DRINKS,    { { FOOD_MEAT, DRINK_BOOZE } } },
    { QuestItem::ALL_MONSTER,            { Kinds::Between(START_MONSTER, END_MONSTER), MIMIC_CHEST } },
    { QuestItem::ALL_TEMPLE,             { { START_CURE, END_CURE_USED } } },
    { QuestItem::DRINK_BOOZE,            { DRINK_BOOZE } },
    { QuestItem::FOOD_SNACK,             { FOOD_SNACK } },
    { QuestItem::JUNK_FOOD,              { FOOD_SNACK, DRINK_BOOZE } },
    { QuestItem::POTION_HEALTH,          { POTION_HEALTH, POTION_HEALTH_IMPROVED } },
    { QuestItem::POTION_MANA,            { POTION_MANA, POTION_MANA_IMPROVED } },
    { QuestItem::POTION_STAMINA,         { POTION_STAMINA, POTION_STAMINA_IMPROVED } },
    { QuestItem::MONSTER_RAT,            { MONSTER_RAT } },
    { QuestItem::MONSTER_GOBLIN,         { MONSTER_GOBLIN } },
    { QuestItem::MONSTER_SKELETON,       { MONSTER_SKELETON, MONSTER_SKELETON_IMPROVED } },
    { QuestItem::MONSTER_ZOMBIE,         { MONSTER_ZOMBIE, MONSTER_ZOMBIE_IMPROVED } },
    { QuestItem::MONSTER_MONSTER_FARM,   { { MONSTER_GOBLIN, MONSTER_IMP }, MONSTER_BOSS_ORC } },
    { QuestItem::MONSTER_UNDEAD,         { { MONSTER_SKELETON, MONSTER_MUMMY_IMPROVED }, MONSTER_BOSS_MUMMY, MONSTER_BOSS_MUMMY_ADVANCED } },
    { QuestItem::MONSTER_STONE,          { { MONSTER_GARGOYLE, MONSTER_TROLL }, MONSTER_BOSS_GOLEM, MONSTER_BOSS_GOLEM_ADVANCED } },
    { QuestItem::MONSTER_FIRE,           { { MONSTER_FIRE_ELEMENT, MONSTER_FIRE_DRAGON_IMPROVED }, MONSTER_BOSS_DRAGON } },
    { QuestItem::MONSTER_DRAGON,         { MONSTER_FIRE_DRAGON, MONSTER_FIRE_DRAGON_IMPROVED, MONSTER_BOSS_DRAGON } },
    { QuestItem::MONSTER_ORC,            { MONSTER_ORC, MONSTER_BOSS_ORC } },
    { QuestItem::MONSTER_IMP,            { MONSTER_IMP } },
    { QuestItem::MONSTER_MUMMY,          { MONSTER_MUMMY, MONSTER_MUMMY_IMPROVED, MONSTER_BOSS_MUMMY, MONSTER_BOSS_MUMMY_ADVANCED } },
    { QuestItem::MONSTER_GARGOYLE,       { MONSTER_GARGOYLE } },
    { QuestItem::MONSTER_GOLEM,          { MONSTER_GOLEM, MONSTER_GOLEM_IMPROVED, MONSTER_BOSS_GOLEM, MONSTER_BOSS_GOLEM_ADVANCED } },
    { QuestItem::MONSTER_TROLL,          { MONSTER_TROLL } },
    { QuestItem::MONSTER_FIRE_DEMON,     { MONSTER_FIRE_DEMON } },
    { QuestItem::MONSTER_FIRE_ELEMENT,   { MONSTER_FIRE_ELEMENT } },
    { QuestItem::CURE_DISEASE,           { CURE_DISEASE, CURE_DISEASE_USED } },
    { QuestItem::CURE_BURN,              { CURE_BURN, CURE_BURN_USED } },
    { QuestItem::CURE_BONE_FRACTURE,     { CURE_BONE_FRACTURE, CURE_BONE_FRACTURE_USED } },
    { QuestItem::BLESSING,               { { BLESSING_HUMAN, BLESSING_ALL } } },
    { QuestItem::TRAINING,               { { TRAIN_MELEE, TRAIN_UNIVERSAL } } },
    { QuestItem::ALL_JUNK,               { { JUNK_GOBLET, MIMIC_CHEST } } },
    { QuestItem::JUNK_CHEST,             { JUNK_CHEST, JUNK_CHEST_IMPROVED } },
    { QuestItem::JUNK_GOBLET,            { JUNK_GOBLET } },
    { QuestItem::JUNK_CROWN,             { JUNK_CROWN } },
    { QuestItem::JUNK_GOLD_BAG,          { JUNK_GOLD_BAG, JUNK_GOLD_BAG_IMPROVED } },
    { QuestItem::ALL_MAGIC_JUNK,         { MAGIC_RING, MAGIC_AMULET } },
    { QuestItem::MAGIC_RING,             { MAGIC_RING } },
    { QuestItem::MAGIC_AMULET,           { MAGIC_AMULET } },
    { QuestItem::WEAPON_SPECIAL_ELF,     { WEAPON_BOW, WEAPON_BOW_IMPROVED, STAFF_ICE, STAFF_ICE_CURSED } },
    { QuestItem::WEAPON_SPECIAL_HUMAN,   { WEAPON_SWORD, WEAPON_SWORD_CURSED, STAFF_FIRE, WEAPON_SWORD_IMPROVED, STAFF_FIRE_CURSED } },
    { QuestItem::ALL_WEAPON_SHOP,        { { MELEE_START, STAFF_START }, { STAFF_END, WEAPON_CROSSBOW_IMPROVED } } },
    { QuestItem::ALL_MAGIC_SHOP,         { { STAFF_ICE, STAFF_LIGHTNING }, STAFF_ICE_CURSED, STAFF_FIRE_CURSED, MAGIC_RING, MAGIC_AMULET } },
    { QuestItem::SUPER_VILLAIN,          { { VILLAIN_HUMAN_WARRIOR, VILLAIN_DWARF_ARCHER } } },
    { QuestItem::TRAINING_MELEE,         { TRAIN_MELEE } },
    { QuestItem::TRAINING_MAGIC,         { TRAIN_MAGIC } },
    { QuestItem::TRAINING_RANGED,        { TRAIN_RANGED } },
};
}

namespace workplaces
{
using enum QuestItem;

/// What becomes scarce while the people of that building are away.
const std::map<BuildingType, std::vector<QuestItem>> NEEDED_FOR = {
    { BuildingType::POTION_SHOP,  { ALL_POTIONS, POTION_HEALTH, POTION_MANA, POTION_STAMINA } },
    { BuildingType::ARMOR_SMITH,  { ARMOR_LIGHT, ARMOR_MEDIUM, ARMOR_HEAVY, ALL_ARMORS } },
    { BuildingType::TAVERN,       { ALL_FOOD, ALL_DRINKS, ALL_FOOD_AND_DRINKS, DRINK_BOOZE, FOOD_SNACK, JUNK_FOOD } },
    { BuildingType::MAGIC_SHOP,   { WEAPON_STAFF, WEAPON_STAFF_ICE, WEAPON_STAFF_FIRE, WEAPON_STAFF_LIGHTNING, ALL_WEAPONS,
                                    ALL_MAGIC_JUNK, MAGIC_RING, MAGIC_AMULET, WEAPON_SPECIAL_ELF, WEAPON_SPECIAL_HUMAN,
                                    ALL_MAGIC_SHOP } },
    { BuildingType::WEAPON_SMITH, { WEAPON_AXE, WEAPON_SWORD, WEAPON_RANGED, WEAPON_BOW, WEAPON_CROSSBOW, ALL_WEAPONS,
                                    WEAPON_SPECIAL_ELF, WEAPON_SPECIAL_HUMAN, ALL_WEAPON_SHOP } },
    { BuildingType::TRAINER,      { TRAINING, TRAINING_MELEE, TRAINING_MAGIC, TRAINING_RANGED } },
    { BuildingType::TEMPLE,       { ALL_TEMPLE, CURE_DISEASE, CURE_BURN, CURE_BONE_FRACTURE, BLESSING } },
    { BuildingType::GOBLIN_FARM,  { MONSTER_GOBLIN, MONSTER_MONSTER_FARM, MONSTER_ORC, MONSTER_IMP } },
    { BuildingType::GRAVEYARD,    { MONSTER_SKELETON, MONSTER_ZOMBIE, MONSTER_UNDEAD, MONSTER_MUMMY, CURE_DISEASE } },
    { BuildingType::QUARRY,       { MONSTER_STONE, MONSTER_GARGOYLE, MONSTER_GOLEM, MONSTER_TROLL, CURE_BONE_FRACTURE } },
    { BuildingType::FIRE_PIT,     { MONSTER_FIRE, MONSTER_DRAGON, MONSTER_FIRE_DEMON, MONSTER_FIRE_ELEMENT, CURE_BURN } },
    { BuildingType::JUNK_FACTORY, { ALL_JUNK, JUNK_CHEST, JUNK_GOBLET, JUNK_CROWN, JUNK_GOLD_BAG } },
};
}

// clang-format on
}

// Looks at one target only; CheckCondition joins the answers for the whole groups.
bool QuestTask::CheckTargetCondition(const HeroData& hero, QuestTarget target)
{
    // clang-format off
    switch (target)
    {
    case QuestTarget::ALL:           return true;
    case QuestTarget::RACE_ELF:      return hero.heroRace == HeroRace::ELF;
    case QuestTarget::RACE_DWARF:    return hero.heroRace == HeroRace::DWARF;
    case QuestTarget::RACE_HUMAN:    return hero.heroRace == HeroRace::HUMAN;
    case QuestTarget::GENDER_MALE:   return hero.heroGender == HeroGender::MALE;
    case QuestTarget::GENDER_FEMALE: return hero.heroGender == HeroGender::FEMALE;
    case QuestTarget::CLASS_WARRIOR: return hero.heroClass == HeroClass::WARRIOR;
    case QuestTarget::CLASS_MAGE:    return hero.heroClass == HeroClass::MAGE;
    case QuestTarget::CLASS_ARCHER:  return hero.heroClass == HeroClass::ARCHER;
    // A target without a case fits nobody: in the positive group it adds no heroes, and in the
    // negative group it keeps the whole group from fitting. A new target that should match someone
    // needs its own case.
    default:                         return false;
    }
    // clang-format on
}

// The two groups are joined differently: one fitting target is enough in the positive group, but
// in the negative group all of them must fit. Negative targets for elves and for mages thus hit
// only elven mages.
int QuestTask::CheckCondition(const HeroData& hero) const
{
    const auto fits = [&](QuestTarget target) { return CheckTargetCondition(hero, target); };
    // Each half is 0 or 1. With humans positive and mages negative, a human warrior gives 1, an
    // elven mage -1, and a human mage 1 - 1 = 0, as does an elven warrior. An empty positive group
    // gives 0 for its half, an empty negative group 1.
    return int{ std::ranges::any_of(positiveTargetGroup, fits) } -
           int{ std::ranges::all_of(negativeTargetGroup, fits) };
}

// Goes by the kind of the item alone; who buys or uses it is CheckCondition's matter.
bool QuestTask::CheckItem(const InventoryItemData& item) const
{
    const auto row = goods::ACCEPTED.find(questItem);
    // ALL has no row because it takes any item, even outside the sales range that ALL_ITEMS
    // covers. Other values without a row accept nothing.
    if (row == goods::ACCEPTED.end())
        return questItem == QuestItem::ALL;
    const InventoryItem kind = item.inventoryItem;
    // One matching entry is enough, so entries of a list may overlap without harm.
    return std::ranges::any_of(row->second, [&](Kinds kinds) { return kind >= kinds.first && kind <= kinds.last; });
}

// Doesn't ask whether a request is running, only which building it names. Callers see to that: the
// overload below checks it first, and Draw in QuestFactory has no tries to spend when none runs.
bool QuestData::IsRelatedToWorkerRequest(const QuestTask& task)
{
    const BuildingType type = Game().employeeManager->workerRequestBuildingType;
    const bool makesWeapons = type == BuildingType::MAGIC_SHOP || type == BuildingType::WEAPON_SMITH;
    // Comes before the table because such a task counts for its kind, whatever its item is.
    if (makesWeapons && task.questKind == QuestKind::BREAK_WEAPON)
        return true;
    const auto row = workplaces::NEEDED_FOR.find(type);
    // A building without a row has no related items. An item may stand under several buildings:
    // CURE_BURN is related to the TEMPLE as well as to the FIRE_PIT, and ALL_WEAPONS to both
    // makers of weapons.
    return row != workplaces::NEEDED_FOR.end() && std::ranges::count(row->second, task.questItem) > 0;
}

bool QuestData::IsRelatedToWorkerRequest() const
{
    const EmployeeManager& employees = *Game().employeeManager;
    // The request's state is checked first, since the building type says nothing about whether a
    // request still runs. One related task is enough here, and a quest without tasks is never
    // related.
    return employees.workerRequestStarted && !employees.workerRequestEnded &&
           std::ranges::any_of(tasks, [](const QuestTask* task) { return IsRelatedToWorkerRequest(*task); });
}
