/*
 * Works out how strongly a hero wants each thing and how that changes with gold, failures and
 * dungeon trips. The state sits in parallel arrays indexed by HeroNeed: needs is the raw strength,
 * needCount how many are wanted, needModifier a factor and needFails the failed tries. GetNeed
 * combines the first three, and both ranking methods read through it, so a need with a count below
 * 1, or one that no unlocked skill serves, ranks as 0. The dungeon methods raise or drop needs,
 * and the gold and fail checks remove them.
 */
#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroData.h"
#include "items/InventoryItemData.h"
#include "quests/QuestManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{
// Warriors and mages pass without a look at the skills. Dwarven archers depend on crossbows and
// the other archers on bows, so an unlocked crossbow skill doesn't help an elf.
bool CanBeArmed(const HeroData& hero)
{
    if (hero.heroClass != HeroClass::ARCHER)
        return true;
    if (hero.heroRace == HeroRace::DWARF)
        return IsAnySkillUnlocked({ Skills::CREATE_CROSSBOW, Skills::CREATE_CROSSBOW_CURSED });
    return IsAnySkillUnlocked({ Skills::CREATE_BOW, Skills::CREATE_BOW_IMPROVED });
}

/// Heroes don't long for what no employee can make.
bool IsServed(const HeroData& hero, HeroNeed need)
{
    // Both tables are indexed by enum value, so their order has to follow HeroRace and HeroClass.
    // A dwarven archer, race 2 and class 1, picks BLESS_HERO_DWARF and TRAIN_RANGED.
    constexpr Skills BLESSINGS[] = { Skills::BLESS_HERO_HUMAN, Skills::BLESS_HERO_ELF, Skills::BLESS_HERO_DWARF };
    constexpr Skills TRAININGS[] = { Skills::TRAIN_MELEE, Skills::TRAIN_RANGED, Skills::TRAIN_MAGIC };

    switch (need)
    {
    case HeroNeed::MANA_POTION:
        return IsAnySkillUnlocked({ Skills::CREATE_MANA_POTION, Skills::CREATE_MANA_POTION_IMPROVED });
    case HeroNeed::STAMINA_POTION:
        return IsAnySkillUnlocked({ Skills::CREATE_STAMINA_POTION, Skills::CREATE_STAMINA_POTION_IMPROVED });
    case HeroNeed::XP_POTION:
        return IsAnySkillUnlocked({ Skills::CREATE_LEVEL_UP_POTION });
    case HeroNeed::WEAPON:
        return CanBeArmed(hero);
    case HeroNeed::BLESSING:
        return IsAnySkillUnlocked({ Skills::BLESS_HERO_ALL, BLESSINGS[static_cast<int>(hero.heroRace)] });
    case HeroNeed::HEAL_DISEASE:
        return IsAnySkillUnlocked({ Skills::CREATE_CURE_DISEASE });
    case HeroNeed::HEAL_BONE_FRACTURE:
        return IsAnySkillUnlocked({ Skills::CREATE_CURE_BONE_FRACTURE });
    case HeroNeed::HEAL_BURN:
        return IsAnySkillUnlocked({ Skills::CREATE_CURE_BURN });
    case HeroNeed::TRAINING:
        return IsAnySkillUnlocked({ TRAININGS[static_cast<int>(hero.heroClass)] });
    // Health potions, drink, food, armor, monsters, rings and amulets land here and count as
    // served whatever the skills are.
    default:
        return true;
    }
}
}

float HeroData::GetNeed(int need) const
{
    // The range is tested first because the count is read with the same index. A count below 1
    // mutes a need even while its value and modifier are still set; ForgetFromLevel3On relies on
    // that.
    if (need < 0 || need >= static_cast<int>(needs.size()) || needCount[need] < 1)
        return 0.0f;
    // A value of 0.8 with a modifier of 0.5 gives 0.4; a modifier of 0 silences the need
    // altogether.
    return GetUnmodifiedNeed(need) * needModifier[need];
}

// Expects an index within range, which GetNeed has checked. The stored value isn't changed when no
// skill serves the need, so it shows again once one is unlocked.
float HeroData::GetUnmodifiedNeed(int need) const
{
    // The skills are only asked for a value that counts: this runs for every need of every hero in each step.
    const float value = needs[need];
    return value != 0.0f && IsServed(*this, static_cast<HeroNeed>(need)) ? value : 0.0f;
}

HeroNeed HeroData::GetHighestNeed() const
{
    int highest = 0;
    float highestValue = 0.0f;
    for (int need = 0; need < static_cast<int>(needs.size()); ++need)
    {
        const float value = GetNeed(need);
        // The strict comparison lets the first of equal needs win. A hero who wants nothing gets
        // index 0, HEALTH_POTION, so ask GetNeed for the result to tell that case from a real
        // wish.
        if (value > highestValue)
        {
            highest = need;
            highestValue = value;
        }
    }
    return static_cast<HeroNeed>(highest);
}

std::array<HeroNeed, 16> HeroData::GetHightestNeedsList() const
{
    std::array<float, 16> values;
    std::array<HeroNeed, 16> list;
    for (int need = 0; need < 16; ++need)
    {
        // Fetched once per need, as the sort compares entries repeatedly and GetNeed may have to
        // ask for skills.
        values[need] = GetNeed(need);
        list[need] = static_cast<HeroNeed>(need);
    }
    // Stable, so equal needs keep their enum order: DRINK 0.3, EAT 0.3 and WEAPON 0.9 come out as
    // WEAPON, DRINK, EAT, followed by the zeros.
    std::stable_sort(list.begin(), list.end(),
                     [&](HeroNeed a, HeroNeed b) { return values[static_cast<int>(a)] > values[static_cast<int>(b)]; });
    return list;
}

void HeroData::RemoveNeed(int need)
{
    if (need < 0 || need >= static_cast<int>(needs.size()))
        return;
    // needFails stays as it is; the dungeon methods that raise a need set it back themselves.
    needCount[need] = 0;
    needs[need] = 0.0f;
    needModifier[need] = 0.0f;
}

void HeroData::RemoveAllNeeds()
{
    for (int need = 0; need < static_cast<int>(needs.size()); ++need)
        RemoveNeed(need);
}

void HeroData::UpdateNeedsByGoldCheck()
{
    struct PriceClass
    {
        HeroNeed need;
        int gold;
    };
    constexpr PriceClass PRICE_CLASSES[] = {
        { HeroNeed::ARMOR, 100 },
        { HeroNeed::WEAPON, 70 },
        { HeroNeed::DRINK, 10 },
        { HeroNeed::EAT, 20 },
        { HeroNeed::HEALTH_POTION, 20 },
        { HeroNeed::MANA_POTION, 20 },
        { HeroNeed::STAMINA_POTION, 20 },
        { HeroNeed::XP_POTION, 40 },
        { HeroNeed::BLESSING, 50 },
        { HeroNeed::HEAL_DISEASE, 60 },
        { HeroNeed::HEAL_BONE_FRACTURE, 80 },
        { HeroNeed::HEAL_BURN, 100 },
        { HeroNeed::TRAINING, 80 },
        { HeroNeed::RING, 50 },
        { HeroNeed::AMULET, 60 },
    };
    // 100 is the highest amount in the table, so from there on no row can apply. A dearer row
    // would need this bound raised too.
    if (gold >= 100)
        return;
    // With 45 gold the hero keeps drink, food and the potions, and loses the other needs in the
    // table. Having exactly the amount is enough: 20 gold still keeps EAT. MONSTER has no row, so
    // an empty purse doesn't end the wish to fight.
    for (const PriceClass& priceClass : PRICE_CLASSES)
        if (gold < priceClass.gold && needCount[static_cast<int>(priceClass.need)] > 0)
            RemoveNeed(priceClass.need);
}

void HeroData::UpdateNeedsByFailCheck()
{
    // In a young town heroes never give up, unless the tutorial waits for them to spend their gold on something else or
    // to make room for more.
    const PlayerData& player = *Game().playerData;
    const int cityLevel = player.cityLevel;
    const TutorialEvent step = Game().tutorialManager->GetCurrentTutorialEvent();
    const bool lacksRoom = step == TutorialEvent::TUTORIAL_INVITE_MORE_HEROES &&
                           player.heroCount >= player.GetMaxHeroCount() &&
                           Game().questManager->GetTutorialQuestRunning();
    if (cityLevel < 3 && step != TutorialEvent::TUTORIAL_EARN_GOLD && !lacksRoom)
        return;
    for (int need = 0; need < static_cast<int>(needs.size()); ++need)
        if (needFails[need] >= GetFailLimit(cityLevel))
            RemoveNeed(need);
}

void HeroData::UpdateEquipmentNeed(HeroNeed need, Random& random)
{
    const int index = static_cast<int>(need);
    if (needCount[index] > 0)
    {
        // A roll of 5 gives 0.95. The modifier is kept here and still scales this in GetNeed.
        needs[index] = 0.9f + random.Range(1, 10) * 0.01f;
        return;
    }
    needs[index] = 0.0f;
    needModifier[index] = 0.0f;
}

void HeroData::UpdateWeaponNeed()
{
    UpdateEquipmentNeed(HeroNeed::WEAPON, Game().random);
}

void HeroData::UpdateArmorNeed()
{
    UpdateEquipmentNeed(HeroNeed::ARMOR, Game().random);
}

// --- What a visit to a dungeon leaves behind ---

void HeroData::EndDungeonVisit(int fails)
{
    constexpr int FIGHT = static_cast<int>(HeroNeed::MONSTER);
    // The trip uses up one wanted fight, and the modifier of 0 keeps MONSTER at 0 in GetNeed until
    // it is raised again.
    needFails[FIGHT] += fails;
    --needCount[FIGHT];
    needModifier[FIGHT] = 0.0f;
}

void HeroData::ForgetFromLevel3On(std::initializer_list<HeroNeed> unneeded)
{
    // Clearing the count is enough to mute a need, while its value, modifier and fails stay. Below
    // city level 3 nothing is forgotten.
    if (Game().playerData->cityLevel >= 3)
        for (HeroNeed need : unneeded)
            needCount[static_cast<int>(need)] = 0;
}

void HeroData::UpdateHappynessAfterVictoryAndLoot(const InventoryItemData* monster)
{
    EndDungeonVisit(0);
    // No monster is treated like one that makes nobody hungry: the visit ends and no need is
    // added.
    const InventoryItem kind = monster ? monster->inventoryItem : InventoryItem::NONE;
    if (kind != InventoryItem::MONSTER_GOBLIN && kind != InventoryItem::MONSTER_ORC &&
        kind != InventoryItem::MONSTER_IMP)
        return;
    const int need = static_cast<int>(Game().random.Range(0, 2) != 0 ? HeroNeed::DRINK : HeroNeed::EAT);
    needCount[need] = std::min(needCount[need] + 1, 10);
    // A modifier of 0.1 gives 0.6, 0.5 gives 0.7 and 0.9 gives 1.0.
    needs[need] = std::clamp(needModifier[need] + 0.2f, 0.6f, 1.0f);
    needFails[need] = 0;
}

void HeroData::UpdateHappynessAfterNoCombatButLoot(const InventoryItemData*)
{
    // The two fails are only recorded here; they take effect at the next UpdateNeedsByFailCheck.
    EndDungeonVisit(2);
    ForgetFromLevel3On(
        { HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION, HeroNeed::XP_POTION });
}

void HeroData::UpdateHappynessAfterFleeingInCombat(const InventoryItemData*)
{
    constexpr int FIGHT = static_cast<int>(HeroNeed::MONSTER);
    needModifier[FIGHT] = 0.0f;
    // Who wanted no fight can't fail at one. Otherwise the count is kept, unlike in
    // EndDungeonVisit, so fleeing doesn't use up the wanted fight.
    if (needCount[FIGHT] <= 0)
        return;
    ++needFails[FIGHT];
    UpdateNeedsByFailCheck();
}

void HeroData::UpdateHappynessAfterVictoryAndMissingLoot()
{
    EndDungeonVisit(0);
    ForgetFromLevel3On({ HeroNeed::EAT, HeroNeed::DRINK });
}

void HeroData::UpdateHappynessAfterNoCombatNoLoot()
{
    EndDungeonVisit(2);
    ForgetFromLevel3On({ HeroNeed::HEALTH_POTION, HeroNeed::MANA_POTION, HeroNeed::STAMINA_POTION, HeroNeed::XP_POTION,
                         HeroNeed::DRINK, HeroNeed::EAT });
    // Comes after EndDungeonVisit so that its two fails already count towards the limit.
    UpdateNeedsByFailCheck();
}

void HeroData::UpdateEffectsAfterPlantDefeat(const InventoryItemData* monster, BuildingData* dungeon)
{
    struct PlantEffect
    {
        MonsterSpecialEffect effect;
        HeroNeed need;
        int more; // added to what the hero wants already; 0: wants one
        bool BuildingData::*flag;
    };
    // Each effect has one row, so at most one need changes per plant. Burn and disease share a
    // flag because both send the hero to the temple.
    constexpr PlantEffect EFFECTS[] = {
        { MonsterSpecialEffect::PLANT_BREAK_ARMOR, HeroNeed::ARMOR, 0, &BuildingData::heroLostArmor },
        { MonsterSpecialEffect::PLANT_BREAK_WEAPON, HeroNeed::WEAPON, 0, &BuildingData::heroLostWeapon },
        { MonsterSpecialEffect::PLANT_NEED_POTION, HeroNeed::HEALTH_POTION, 5, &BuildingData::heroHasPotionNeed },
        { MonsterSpecialEffect::PLANT_NEED_FOOD, HeroNeed::EAT, 5, &BuildingData::heroHasHunger },
        { MonsterSpecialEffect::PLANT_NEED_DRINK, HeroNeed::DRINK, 5, &BuildingData::heroHasThirst },
        { MonsterSpecialEffect::PLANT_BURN, HeroNeed::HEAL_BURN, 0, &BuildingData::heroNeedsTemple },
        { MonsterSpecialEffect::PLANT_DISEASE, HeroNeed::HEAL_DISEASE, 0, &BuildingData::heroNeedsTemple },
        { MonsterSpecialEffect::PLANT_TRAINING, HeroNeed::TRAINING, 0, &BuildingData::heroHasLevelUp },
    };
    if (!monster)
        return;
    for (const PlantEffect& row : EFFECTS)
    {
        if (row.effect != monster->monsterSpecialDamage)
            continue;
        const int need = static_cast<int>(row.need);
        // PLANT_NEED_FOOD turns a wish for 2 meals into 7, while a broken weapon sets the count to
        // 1 whatever it was.
        needCount[need] = row.more > 0 ? needCount[need] + row.more : 1;
        needs[need] = 1.0f;
        needFails[need] = 0;
        if (dungeon)
            dungeon->*row.flag = true;
    }
    if (monster->monsterSpecialDamage == MonsterSpecialEffect::PLANT_BREAK_WEAPON && dungeon && dungeon->combatHeroData)
        Game().questManager->TriggerBreakWeaponEvent(*dungeon->combatHeroData);
}
