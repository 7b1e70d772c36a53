/*
 * Lets heroes fight monsters and collect loot within the service cycle of the base class.
 * ServiceCustomer is called at half service time, binds hero, monster and loot to the building and
 * starts a round. UpdateCombat then plays that round on its own timer while it holds the service
 * timer still. When the round is over it reopens the service, so ServiceCustomer is called again
 * and decides on another round, the loot or the hero's departure. The flags of the bound fight
 * live in BuildingData and carry what happened from one call to the next. A visiting super villain
 * is watched apart from this, in steps without customers.
 */
#include "buildings/behaviors/BuildingBehaviorDungeon.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/NeedOf.h"
#include "heroes/screens/AttackFX.h"
#include "items/InventoryItemData.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

using enum HeroNeed;
using enum SpecialStyle;

namespace
{

// The roll starts at 0 and the comparison is strict, so a chance of 0 never wins, and one above
// 100 always does.
bool Draw(float percent)
{
    return percent > static_cast<float>(Game().random.Range(0, 100));
}

/// What a royal employee adds, as a fraction.
float RoyalShare(int royalId)
{
    // An effect of 15 becomes 0.15. Callers multiply by 100 again before they pass it to Draw.
    return Game().employeeManager->GetRoyalEffect(royalId) * 0.01f;
}

/// Reward points with the bonuses of achievements and scepters.
int WithBonuses(float points, AchievementReward reward)
{
    // The scepter works on the points with the achievement bonus already added, and each bonus is
    // rounded down by itself. 55 points with 10 and 20 percent give 5 and then 12, so 72.
    const GameManager& game = Game();
    const float bonus =
        std::floor(points * static_cast<float>(game.achievementManager->GetAchievementReward(reward)) / 100.0f);
    const float scepter =
        std::floor((points + bonus) * static_cast<float>(game.playerData->relicEffectScepter) / 100.0f);
    return static_cast<int>(points + bonus + scepter);
}

/// A hero who runs dry drinks a potion, if it has one, and will want another.
bool Drink(HeroData& hero, HeroNeed kind, float& value, float maximum, int& potions)
{
    // The emptier the hero, the likelier the drink, and at 0 it is certain while a potion is left.
    // With 10 of 100 a roll of 40 leads to a drink and brings the value to 85.
    if (value > static_cast<float>(Game().random.Range(0, static_cast<int>(maximum))) || potions < 1)
        return false;
    value = std::min(value + 0.75f * maximum, maximum);
    --potions;
    NeedOf need(hero, kind);
    ++need.count;
    need.value = std::min(need.value + 0.2f, 1.0f);
    Game().questManager->TriggerConsumePotionsEvent(hero);
    return true;
}

Ref<ItemAPInformation> Reward(BuildingData* building, InventoryItemData* item, int points)
{
    const auto reward = Make<ItemAPInformation>();
    reward->buildingData = building;
    reward->inventoryItemData = item;
    reward->apGained = points;
    return reward;
}

// Emptied stacks stay in the inventory until the base cleans up, so they have to be filtered out
// here.
bool IsReadyStack(const InventoryItemData& item)
{
    return item.isReady && item.stackSize >= 1;
}

} // namespace

void BuildingBehaviorDungeon::Init()
{
    BuildingBehavior::Init();
    // Works on the price as the base Init leaves it, so the base call has to come first.
    parent->purchasePrice *= 2;
    parent->UpdateMaxCombatTime();
    if (parent->bType == BuildingType::DUNGEON_1 && Game().buildingManager->dungeon1SeasonUpgrade)
    {
        // Replaces the sprite and the special functions that the base Init has just written for
        // the ordinary dungeon.
        parent->gfxFileNameUnlocked = ICE_DUNGEON_SPRITE;
        parent->CreateSpecials(true);
    }
}

// A closed dungeon, a city below the minimum level and the potion shop step of the tutorial all
// make the dungeon worthless to heroes.
float BuildingBehaviorDungeon::GetValueForHero(HeroData* hero)
{
    const bool open = !parent->isClosed && Game().playerData->cityLevel >= parent->minLevel &&
                      Game().tutorialManager->GetCurrentTutorialEvent() != TutorialEvent::TUTORIAL_BUILD_POTION_SHOP;
    return open ? hero->GetNeed(MONSTER) : 0.0f;
}

std::string BuildingBehaviorDungeon::GetInventoryUseDescription() const
{
    return GetText("FOR_MONSTER") + LocalizationManager::instance->GetConnector() + GetText("AND_LOOT");
}

void BuildingBehaviorDungeon::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    hero->RequestEmote(Emote::NEED_FIGHT, false, buildingFull);
    // A hero who found nothing to fight merely shows it. One who met a full dungeon also loses
    // interest and has the failure counted, before UpdateNeedsByFailCheck looks at the needs.
    if (!buildingFull)
        return;
    NeedOf fight(*hero, MONSTER);
    fight.modifier = 0.0f;
    ++fight.fails;
    hero->UpdateNeedsByFailCheck();
    if (Game().playerData->cityLevel >= 3 && Game().playerData->gold >= 500)
        Game().hintManager->RequestHint(HintType::HINT_FULL_DUNGEON);
}

// --- Who fights what ---

void BuildingBehaviorDungeon::BindHero(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    // The binding outlasts a single call: later rounds of the same fight come through here and
    // must keep their flags. A new binding starts with all traces of the last fight wiped.
    if (dungeon.combatHeroData)
        return;
    dungeon.UnbindCombat();
    dungeon.combatHeroData = hero;
    hero->treasuresLooted = 0;
    dungeon.monsterAttacked = dungeon.monsterKilled = dungeon.monsterLooted = dungeon.mimicCombat = false;
    dungeon.heroDown = dungeon.heroLostWeapon = dungeon.heroLostArmor = dungeon.heroNeedsTemple = false;
    dungeon.heroHasLevelUp = dungeon.heroHasPotionNeed = dungeon.heroHasHunger = dungeon.heroHasThirst = false;
}

// Binding is the real work here; Serve ignores the returned position. A monster that is already
// bound or killed is not chosen again, so a fight goes on with the same opponent. The monster
// comes first because BindLoot checks whether one is bound.
int BuildingBehaviorDungeon::GetBestItemPosition(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    int position = -1;
    if (!dungeon.combatMonsterData && !dungeon.monsterKilled)
        position = BindMonster(*hero);
    if (!dungeon.monsterLooted && !dungeon.combatLootData)
        position = BindLoot(*hero);
    return position;
}

// The level is the base and the factors set the order. Plants count fifty times, a visiting
// villain a hundred times. Where there are bosses, they are scaled down to a hundredth until the
// hero's first victory, and the other monsters after it.
float BuildingBehaviorDungeon::ScoreMonster(const HeroData& hero, const InventoryItemData& monster) const
{
    const bool villainAtHome = monster.IsSuperVillain() && parent->hasSuperVillain;
    // Between equal levels the smaller stack wins: level 5 with 3 pieces scores 4.997.
    float score = static_cast<float>(monster.level) - STACK_SIZE_PENALTY * static_cast<float>(monster.stackSize);
    if (monster.level > hero.level && !villainAtHome)
    {
        // Monsters above the hero's level lose value quickly. For a hero of level 4 a monster of
        // level 8 scores about 8 * 0.8 * 0.25 = 1.6, so one of level 4 is preferred.
        const float ratio = static_cast<float>(hero.level) / static_cast<float>(monster.level);
        score *= 0.8f * ratio * ratio;
    }
    // A boss comes second: first the hero warms up.
    if (parent->bossCount > 0 && monster.IsBoss() == (hero.monsterBeaten == 0))
        score *= 0.01f;
    if (monster.IsPlant())
        score *= 50.0f;
    return villainAtHome ? score * 100.0f : score;
}

int BuildingBehaviorDungeon::BindMonster(const HeroData& hero)
{
    int best = -1;
    float bestScore = -1.0f;
    for (size_t i = 0; i < parent->inventoryList.size(); ++i)
    {
        const InventoryItemData& item = *parent->inventoryList[i];
        if (!IsReadyStack(item) || !item.IsMonster() || item.deleteMe)
            continue;
        const float score = ScoreMonster(hero, item);
        if (score > bestScore)
        {
            best = static_cast<int>(i);
            bestScore = score;
        }
    }
    // Without a candidate the binding is cleared, which Serve reads as no fight.
    parent->combatMonsterData = best < 0 ? nullptr : parent->inventoryList[best];
    return best;
}

int BuildingBehaviorDungeon::BindLoot(const HeroData& hero)
{
    int best = -1;
    float bestScore = -1.0f;
    for (size_t i = 0; i < parent->inventoryList.size(); ++i)
    {
        const InventoryItemData& item = *parent->inventoryList[i];
        if (!IsReadyStack(item) || !item.IsLoot() || item.deleteMe)
            continue;
        float score = item.lootAP - STACK_SIZE_PENALTY * static_cast<float>(item.stackSize);
        // Loot above the hero's level counts half: 40 points at level 5 lose against 25 at level 3
        // for a hero of level 3.
        if (item.level > hero.level)
            score *= 0.5f;
        if (score > bestScore)
        {
            best = static_cast<int>(i);
            bestScore = score;
        }
    }
    parent->combatLootData = best < 0 ? nullptr : parent->inventoryList[best];
    if (best >= 0 && parent->combatLootData->inventoryItem == InventoryItem::MIMIC_CHEST)
    {
        // The chest is loot and opponent at once. If a monster is already bound, the chest waits
        // until MonsterDies puts it in the monster's place.
        parent->mimicCombat = true;
        if (!parent->combatMonsterData)
            parent->combatMonsterData = parent->combatLootData;
    }
    return best;
}

// --- The fight ---

void BuildingBehaviorDungeon::Update(float seconds)
{
    // The base goes first, as its service can start a round that UpdateCombat then advances in the
    // same step.
    BuildingBehavior::Update(seconds);
    if (parent->combatHeroData)
        UpdateCombat(seconds);
    CheckSuperVillain(seconds);
}

void BuildingBehaviorDungeon::UpdateCombat(float seconds)
{
    BuildingData& dungeon = *parent;
    const Ref<HeroData> hero = dungeon.combatHeroData.Get();
    // Held for the whole call, because a victory can put the mimic chest in combatMonsterData. The
    // chest is met from the next round on.
    const Ref<InventoryItemData> monster = dungeon.combatMonsterData;
    const float length = dungeon.maxCombatTime;
    const bool shown = Game().IsMenuForgeActive(parent);

    dungeon.combatTimer -= seconds;
    if (dungeon.combatPhase <= CombatPhase::MONSTER_HAS_HIT)
        dungeon.currentServiceTime = 0.6f * dungeon.maxServiceTime; // the service waits for the end of the fight
    // The phases are separate tests, not alternatives, so a long step passes through several of
    // them and skips no blow. With a length of 4 the hero hits below 3, the monster swings below 2
    // and hits below 1, and the round ends at 0.
    if (dungeon.combatPhase == CombatPhase::BEGIN)
    {
        dungeon.combatPhase = CombatPhase::HERO_SWINGS;
        if (monster && shown)
        {
            // A quarter of the length is just the time between a swing and its hit.
            AttackFX::Fly(hero, monster, 0.25f * length);
            PlaySFX(SFX::WUUSCH_2);
        }
    }
    if (dungeon.combatPhase == CombatPhase::HERO_SWINGS && dungeon.combatTimer < 0.75f * length)
    {
        dungeon.combatPhase = CombatPhase::HERO_HAS_HIT;
        if (monster)
            HeroStrikes(*hero, *monster);
    }
    if (dungeon.combatPhase == CombatPhase::HERO_HAS_HIT && dungeon.combatTimer < 0.5f * length)
    {
        dungeon.combatPhase = CombatPhase::MONSTER_SWINGS;
        if (monster && !dungeon.monsterKilled && shown)
        {
            AttackFX::Fly(monster, hero, 0.25f * length);
            PlaySFX(SFX::WUUSCH_2);
        }
    }
    if (dungeon.combatPhase == CombatPhase::MONSTER_SWINGS && dungeon.combatTimer < 0.25f * length)
    {
        dungeon.combatPhase = CombatPhase::MONSTER_HAS_HIT;
        if (monster && !dungeon.monsterKilled)
            MonsterStrikes(*hero, *monster);
    }
    if (dungeon.combatPhase == CombatPhase::MONSTER_HAS_HIT && dungeon.combatTimer <= 0.0f)
    {
        dungeon.combatPhase = CombatPhase::OVER;
        // Puts the timer a little above the half at which the base calls ServiceCustomer, and
        // clears the flag that blocks the call. With a service time of 10 it stands at 6, and the
        // call follows once it is below 5.
        dungeon.currentServiceTime = 0.6f * dungeon.maxServiceTime;
        dungeon.serviceTried = false;
    }
}

void BuildingBehaviorDungeon::HeroStrikes(HeroData& hero, InventoryItemData& monster)
{
    BuildingData& dungeon = *parent;
    // A hero of level 12 with a weapon of level 5 strikes for 156 + 20 + 12 = 188, and the bonus
    // from level 11 on adds 4, which makes 192 before the specials.
    auto damage = static_cast<float>(13 * hero.level + 4 * hero.weaponLevel + 12);
    if (hero.level >= 11)
        damage += static_cast<float>(2 * hero.level - 20);
    damage = dungeon.ModifyValueBySpecial(DUNGEON_ADD_HERO_DAMAGE, &monster, damage);
    // Drinking comes before the checks below, so a potion can still avert the loss of a fifth.
    // With both mana and stamina at 0 the factor is 0.64. A maximum of 0 means that the hero does
    // not use that resource.
    DrinkForStrike(hero);
    if (hero.maxMana > 0.0f && hero.mana <= 0.0f)
        damage *= 0.8f;
    if (hero.maxStamina > 0.0f && hero.stamina <= 0.0f)
        damage *= 0.8f;

    monster.monsterHP = std::max(monster.monsterHP - damage, 0.0f);
    // The villain exists both as an inventory item and as a hero, and the two health values must
    // agree.
    if (monster.IsSuperVillain() && dungeon.superVillain)
        dungeon.superVillain->health = monster.monsterHP;
    // MonsterStrikes raises the counter. Once it has counted three blows in this service, the hero
    // can no longer lose equipment or fall ill.
    if (dungeon.combatCounter <= 2)
    {
        BreakEquipment(hero, monster);
        RollForAilment(hero, monster);
    }

    const auto splash = Make<ItemSplashInformation>();
    splash->buildingData = parent;
    splash->inventoryItemData = &monster;
    // Read before MonsterDies, which fills the health up again for the next monster of the stack.
    splash->bigSplash = monster.monsterHP <= 0.0f;
    SendEvent(GAME_EVENT_MONSTER_SPLASH, splash);
    if (monster.monsterHP <= 0.0f)
        MonsterDies(hero, monster);
}

// Each strike costs 20 mana and 20 stamina, for whichever the hero has. Both potions can be drunk
// in one strike, because the second Drink runs whatever the first returned.
void BuildingBehaviorDungeon::DrinkForStrike(HeroData& hero)
{
    bool drunk = false;
    if (hero.maxMana > 0.0f)
    {
        hero.mana = std::max(hero.mana - 20.0f, 0.0f);
        drunk |= Drink(hero, MANA_POTION, hero.mana, hero.maxMana, hero.manaPotions);
    }
    if (hero.maxStamina > 0.0f)
    {
        hero.stamina = std::max(hero.stamina - 20.0f, 0.0f);
        drunk |= Drink(hero, STAMINA_POTION, hero.stamina, hero.maxStamina, hero.staminaPotions);
    }
    if (!drunk || hero.drinkNeedChance <= 0.0f)
        return;
    if (Game().random.Range(0, 100) < static_cast<int>(hero.drinkNeedChance * 100.0f))
    {
        NeedOf thirst(hero, DRINK);
        thirst.count += Game().random.Range(2, 5);
        // The need rises by half but ends between 0.75 and 1: 0.1 becomes 0.75 and 0.4 becomes
        // 0.9.
        thirst.value = std::clamp(thirst.value + 0.5f, 0.75f, 1.0f);
    }
    // The chance is spent by one roll, whether or not the hero became thirsty.
    hero.drinkNeedChance = 0.0f;
}

void BuildingBehaviorDungeon::BreakEquipment(HeroData& hero, const InventoryItemData& monster)
{
    BuildingData& dungeon = *parent;
    // Four tenths of the chance apply to a single blow, so 0.25 gives 10 percent. Values of 100 or
    // more break without a roll. What is already lost in this fight cannot break twice.
    const auto breaks = [](float chance, bool lost) {
        return chance > 0.0f && !lost && (chance >= 100.0f || Draw(chance * 100.0f * 0.4f));
    };
    const float weaponChance =
        dungeon.ModifyValueBySpecial(DUNGEON_ADD_MONSTER_CHANCE_WEAPON_BREAK, &monster, hero.weaponDestructionChance);
    if (breaks(weaponChance, dungeon.heroLostWeapon))
    {
        // The damage of this strike is already dealt, so the loss is felt from the next one on.
        hero.weaponLevel = 0;
        NeedOf(hero, WEAPON).Wake();
        dungeon.heroLostWeapon = true;
        Game().questManager->TriggerBreakWeaponEvent(hero);
    }
    const float armorChance =
        dungeon.ModifyValueBySpecial(DUNGEON_ADD_MONSTER_CHANCE_ARMOR_BREAK, &monster, hero.armorDestructionChance) +
        hero.armorDestructionChance;
    if (breaks(armorChance, dungeon.heroLostArmor))
    {
        // The monster's blow comes later in the round, so the hero already takes it without armor.
        hero.armorLevel = 0;
        NeedOf(hero, ARMOR).Wake();
        hero.armorDestructionChance = 0.0f;
        dungeon.heroLostArmor = true;
    }
}

void BuildingBehaviorDungeon::RollForAilment(HeroData& hero, const InventoryItemData& monster)
{
    if (Game().playerData->cityLevel < 7)
        return;
    struct Ailment
    {
        MonsterSpecialEffect effect;
        SpecialStyle raisedBy;
        HeroNeed need;
    };
    static constexpr Ailment AILMENTS[] = {
        { MonsterSpecialEffect::BONE_FRACTURE, DUNGEON_ADD_MONSTER_CHANCE_BONE_BREAK, HEAL_BONE_FRACTURE },
        { MonsterSpecialEffect::BURN, DUNGEON_ADD_MONSTER_CHANCE_BURN, HEAL_BURN },
        { MonsterSpecialEffect::DISEASE, DUNGEON_ADD_MONSTER_CHANCE_DISEASE, HEAL_DISEASE },
    };
    // The first match wins. A monster with an effect of its own fits its own row alone, while a
    // harmless one takes the first ailment that the dungeon's specials raise above 0.
    const Ailment* caught = nullptr;
    float chance = 0.0f;
    for (const Ailment& ailment : AILMENTS)
    {
        // A harmless monster can still be made harmful by the dungeon.
        const bool harmless = monster.monsterSpecialDamage == MonsterSpecialEffect::NONE;
        if (caught || (!harmless && monster.monsterSpecialDamage != ailment.effect))
            continue;
        chance = parent->ModifyValueBySpecial(ailment.raisedBy, &monster,
                                              harmless ? 0.0f : monster.monsterSpecialDamageChance);
        if (!harmless || chance > 0.0f)
            caught = &ailment;
    }
    // As with equipment, four tenths of the chance count for each blow: 0.5 gives 20 percent.
    if (!Draw(chance * 0.4f * 100.0f) || !caught)
        return;

    // The roll depends on the monster: level 6 gives the bounds 3 and 7. An ailment no worse than
    // the one the hero already has changes nothing.
    const int severity = Game().random.Range((monster.level + 1) / 2, monster.level + 1);
    NeedOf need(hero, caught->need);
    if (severity <= need.count)
        return;
    need.Wake();
    need.count = std::min(severity, 25 + Game().employeeManager->GetWorkerRewardLevel(WorkerReward::ALL_ITEMS));
    parent->heroNeedsTemple = true;
}

int BuildingBehaviorDungeon::GetMonsterRP(const InventoryItemData& monster) const
{
    return WithBonuses(parent->ModifyValueBySpecial(DUNGEON_ADD_MONSTER_AP, &monster, monster.monsterXP),
                       AchievementReward::BONUS_MONSTER_RP);
}

namespace
{

/// What a hero learns from a victory; boosts and potions are used up.
void GainHeroXP(HeroData& hero, const InventoryItemData& monster)
{
    Random& random = Game().random;
    // 50 monster XP at level 3 give 10 + 60 + 20 = 90, and a boost of 0.5 makes that 135.
    float xp = 0.2f * monster.monsterXP + 20.0f * static_cast<float>(monster.level) + 20.0f;
    xp += xp * std::max(hero.xpBoost, 0.0f);
    hero.xpBoost = 0.0f;
    if (hero.hasXpPotion)
    {
        Game().questManager->TriggerConsumePotionsEvent(hero);
        // The potion at most doubles the gain. Level 5 for a hero of level 10 multiplies by 1.5,
        // so 135 becomes 202 after the fraction is cut.
        xp *= 1.0f + std::min(static_cast<float>(hero.xpPotionLevel) / static_cast<float>(hero.level), 1.0f);
        xp = std::trunc(xp);
        hero.hasXpPotion = false;
        if (hero.missingXP > xp && random.Range(0, 100) < 40)
            xp = hero.missingXP + 1.0f;
    }
    // The value counts down, and 0 or less means that a level is due. The extra point granted
    // above makes up for the fraction cut off here.
    hero.missingXP -= std::trunc(xp);

    // The first victory of a visit can teach everything at once.
    if (hero.missingXP > 0.0f && hero.monsterBeaten == 0)
    {
        const float ratio = static_cast<float>(monster.level) / static_cast<float>(hero.level);
        // The chance grows with the monster's level relative to the hero's. Level 5 against 10
        // gives 0.25 * 40 + 10 = 20, and the most is 42. The victory itself is counted later, in
        // MonsterDies, so monsterBeaten is still 0 here.
        if (ratio > 0.25f && random.Range(0, 100) < static_cast<int>(std::min(ratio - 0.25f, 0.8f) * 40.0f) + 10)
            hero.missingXP = 0.0f;
    }
}

/// One level for a victory; what is left over counts for the next.
bool GainHeroLevel(HeroData& hero)
{
    if (hero.missingXP > 0.0f)
        return false;
    NeedOf training(hero, TRAINING);
    training.count = 1;
    training.value = 0.9f + 0.01f * static_cast<float>(Game().random.Range(0, 10));
    // Uses the level before the increase. A hero of level 3 with 30 points too many gets -30 + 350
    // = 320 still to earn.
    hero.missingXP += static_cast<float>(100 * (hero.level - 1) + 150);
    ++hero.level;
    return true;
}

} // namespace

// Settles a victory: stack, events, hero XP, reward points and the next opponent. The XP is given
// before the level check, which depends on it.
void BuildingBehaviorDungeon::MonsterDies(HeroData& hero, InventoryItemData& monster)
{
    BuildingData& dungeon = *parent;
    GameManager& game = Game();
    const bool mimic = monster.inventoryItem == InventoryItem::MIMIC_CHEST;
    if (!mimic)
        --monster.stackSize; // the chest itself goes as loot
    if (monster.IsPlant() && game.random.Range(0, 100) <= monster.GetPlantChance())
        hero.UpdateEffectsAfterPlantDefeat(&monster, parent);

    dungeon.monsterKilled = true;
    game.questManager->TriggerDefeatHPEvent(hero, monster, static_cast<int>(monster.monsterMaxHP));
    game.employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_COMBAT, 1);
    if (game.IsMenuForgeActive(parent))
        game.soundManager->PlayHeroSound(hero, true);
    if (BuildingData* botanist = game.buildingManager->GetBuildingByType(BuildingType::BOTANIST))
        botanist->ReduceSpecialFunctionCooldown();

    GainHeroXP(hero, monster);
    const int rp = GetMonsterRP(monster);
    SendEvent(GAME_EVENT_MONSTER_DEFEATED, Reward(parent, &monster, rp));
    // The next monster of the stack begins with full health. An emptied stack stays at 0 until the
    // base clears it away.
    if (monster.stackSize > 0)
        monster.monsterHP = monster.monsterMaxHP;
    // The level is gained in any city, because the call comes first. Just the flag for the emote
    // waits for city level 9.
    if (GainHeroLevel(hero) && game.playerData->cityLevel >= 9)
        dungeon.heroHasLevelUp = true;

    if (monster.IsBoss())
        game.buildingManager->OnBossDefeated(parent, rp);
    if (monster.IsSuperVillain())
        game.buildingManager->OnSuperVillainDefeated(parent, rp);
    game.questManager->TriggerDefeatEvent(hero, monster, rp);
    game.achievementManager->AddValue(AchievementType::DEFEAT_MONSTER, 1);

    // With the chest beaten the mimic fight is over. If another monster fell first, the chest
    // takes its place, and the flag that is still set makes Serve start a further round.
    if (mimic)
        dungeon.mimicCombat = false;
    else if (dungeon.mimicCombat)
        dungeon.combatMonsterData = dungeon.combatLootData;
    // A victory without reward points does not count among the hero's beaten monsters.
    if (rp >= 1)
    {
        dungeon.AddPlayerXP(rp);
        ++hero.monsterBeaten;
        if (hero.monsterBeaten == 2)
            game.questManager->TriggerDefeatTwiceEvent(hero);
    }
}

void BuildingBehaviorDungeon::MonsterStrikes(HeroData& hero, InventoryItemData& monster)
{
    BuildingData& dungeon = *parent;
    float damage = dungeon.ModifyValueBySpecial(DUNGEON_ADD_MONSTER_DAMAGE, &monster, monster.monsterDamage);
    damage = dungeon.ModifyValueBySpecial(DUNGEON_REMOVE_MONSTER_DAMAGE, &monster, damage);
    // Full armor halves the damage, and half of it takes off a quarter: 40 becomes 30. The test
    // also keeps a hero without an armor maximum from causing a division by zero.
    if (hero.armorLevelMax > 0)
        damage -= 0.5f * damage * static_cast<float>(hero.armorLevel) / static_cast<float>(hero.armorLevelMax);
    hero.health = std::max(hero.health - std::max(damage, 0.0f), 0.0f);
    // Comes before the check for defeat, so a hero struck down to 0 who still has a potion gets up
    // again.
    Drink(hero, HEALTH_POTION, hero.health, hero.maxHealth, hero.healthPotions);
    if (hero.health <= 0.0f)
    {
        dungeon.heroDown = true;
        ++monster.monsterKills;
    }
    ++dungeon.combatCounter;
}

// --- The service around the fight ---

bool BuildingBehaviorDungeon::ServiceCustomer(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    dungeon.noServiceDone = false;
    BindHero(hero);
    const Ref<HeroData> fighter = dungeon.combatHeroData.Get();
    Outcome outcome = Serve(hero);

    if (dungeon.noServiceDone)
    {
        hero->forceRandomPositionForBadService = 2;
        const bool learning =
            Game().tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_PUT_RATS_INTO_DUNGEON;
        // Spares the mood of a hero who at least carried off a treasure, and of heroes who come
        // during the tutorial step about the rats.
        if (!learning && fighter->treasuresLooted == 0)
            fighter->UpdateHappynessAfterNoCombatNoLoot();
        outcome = Outcome::LEAVES;
    }
    else
        hero->forceRandomPositionAfterService = 1;

    // A defeat overrides whatever Serve decided. If the monster was the villain and his time is
    // up, he leaves as well.
    if (dungeon.heroDown)
    {
        Game().questManager->TriggerFleeEvent(*fighter);
        fighter->UpdateHappynessAfterFleeingInCombat(dungeon.combatMonsterData);
        CheckRemoveSuperVillain(dungeon.combatMonsterData);
        outcome = Outcome::LEAVES;
    }
    // The mark for a second fight survives a new binding and ends with the visit, so the extra
    // fight is granted once.
    if (outcome == Outcome::LEAVES)
        fighter->doubleCombat = false;
    if (outcome != Outcome::STAYS)
        dungeon.UnbindCombat();
    return outcome == Outcome::LEAVES;
}

// Decides what comes next from the flags of the bound fight. The first call usually starts a round
// and keeps the hero. While both live, each further call starts another round. After the victory
// the fight is off and the hero goes on to the loot. A beaten hero is reported as staying, which
// ServiceCustomer then turns into leaving.
BuildingBehaviorDungeon::Outcome BuildingBehaviorDungeon::Serve(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    if (dungeon.inventoryList.empty() && !dungeon.monsterKilled)
    {
        dungeon.noServiceDone = true;
        SetNegativeEffect(hero, false);
        return Outcome::LEAVES;
    }
    GetBestItemPosition(hero);

    // A killed monster is fought no more, unless a mimic chest is still waiting as the next
    // opponent.
    const bool fights =
        dungeon.combatMonsterData && (!dungeon.monsterKilled || dungeon.mimicCombat) && !dungeon.heroDown;
    if (fights)
    {
        dungeon.monsterAttacked = true;
        dungeon.combatPhase = CombatPhase::BEGIN;
        dungeon.combatTimer = dungeon.maxCombatTime;
    }
    // A hero who already has a treasure comes back for the second one that the royal loot employee
    // grants.
    if (dungeon.combatHeroData->treasuresLooted > 0)
        return TakeLoot(hero);
    // The monster can be gone: the player has thrown it out, and a load has ended the fight.
    if (!dungeon.monsterKilled && (fights || dungeon.heroDown))
        return Outcome::STAYS;
    if (fights || dungeon.monsterLooted)
    {
        if (dungeon.monsterAttacked)
            return Outcome::STAYS;
        dungeon.noServiceDone = true;
        SetNegativeEffect(hero, false);
        return Outcome::LEAVES;
    }
    return TakeLoot(hero);
}

// Takes one piece of the bound loot, pays its points and decides whether the hero may loot or
// fight again.
BuildingBehaviorDungeon::Outcome BuildingBehaviorDungeon::TakeLoot(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    const Ref<InventoryItemData> loot = dungeon.combatLootData;
    if (!loot)
        return AfterLoot(hero);
    GameManager& game = Game();
    dungeon.monsterLooted = true;
    --loot->stackSize;

    // The chest's value starts from 0, because its reward came with the victory over it.
    const float value = loot->inventoryItem == InventoryItem::MIMIC_CHEST ? 0.0f : loot->lootAP;
    const int rp =
        WithBonuses(dungeon.ModifyValueBySpecial(DUNGEON_ADD_LOOT_AP, loot, value), AchievementReward::BONUS_LOOT_RP);
    SendEvent(GAME_EVENT_LOOT_COLLECTED, Reward(parent, loot, rp));
    if (game.IsMenuForgeActive(parent))
    {
        AttackFX::Fly(loot, hero, 0.35f * dungeon.maxCombatTime, loot->imageFileName);
        PlaySFX(SFX::WUUSCH_1);
    }
    if (rp > 0)
    {
        game.questManager->TriggerFindLootEvent(*hero, *loot, rp);
        game.achievementManager->AddValue(AchievementType::COLLECT_LOOT, 1);
        game.employeeManager->UpdateRoyalProgress(EmployeeManager::ROYAL_LOOT, 1);
        ++hero->treasuresLooted;
        dungeon.AddPlayerXP(rp);
    }
    // Granted after the first paid treasure alone, since treasuresLooted is already raised.
    // Clearing the binding and monsterLooted lets the next call bind new loot.
    if (Draw(RoyalShare(EmployeeManager::ROYAL_LOOT) * 100.0f) && hero->treasuresLooted <= 1 && rp > 0)
    {
        dungeon.combatLootData = nullptr; // once more
        dungeon.monsterLooted = false;
        return Outcome::STAYS;
    }

    HeroData& fighter = *dungeon.combatHeroData;
    // Loot without a victory pleases the hero a little, but AfterLoot still treats the visit as no
    // service if there was no fight.
    if (!dungeon.monsterKilled)
    {
        fighter.UpdateHappynessAfterNoCombatButLoot(loot);
        if (game.playerData->cityLevel >= 3)
            game.hintManager->RequestHint(HintType::HINT_FILL_DUNGEON_WITH_MONSTER);
        fighter.RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
        return AfterLoot(hero);
    }
    const InventoryItemData* monster = dungeon.combatMonsterData;
    fighter.UpdateHappynessAfterVictoryAndLoot(monster);
    ShowWhatHappened(fighter);
    // With a boss in the dungeon the hero stays and is bound anew, so that it can go on to the
    // next monster.
    if (dungeon.bossCount >= 1)
        return Outcome::STAYS_UNBOUND;
    // The royal employee's share is the starting value and the dungeon's special changes it: 0.1
    // in the end means 10 percent.
    const float again = dungeon.ModifyValueBySpecial(DUNGEON_ADD_MONSTER_CHANCE_SECOND_ATTACK, monster,
                                                     RoyalShare(EmployeeManager::ROYAL_COMBAT));
    if (Draw(again * 100.0f) && !fighter.doubleCombat)
    {
        fighter.doubleCombat = true;
        return Outcome::STAYS_UNBOUND;
    }
    return Outcome::LEAVES;
}

BuildingBehaviorDungeon::Outcome BuildingBehaviorDungeon::AfterLoot(HeroData* hero)
{
    BuildingData& dungeon = *parent;
    // The monster is beaten but there was nothing to take. Where a boss waits, the hero stays
    // without complaint.
    if (dungeon.monsterKilled && !dungeon.monsterLooted)
    {
        HeroData& fighter = *dungeon.combatHeroData;
        fighter.UpdateHappynessAfterVictoryAndMissingLoot();
        if (dungeon.bossCount >= 1)
            return Outcome::STAYS_UNBOUND;
        if (Game().playerData->cityLevel >= 3)
            Game().hintManager->RequestHint(HintType::HINT_FILL_DUNGEON_WITH_LOOT);
        fighter.RequestEmote(Emote::NEED_LOOT, false);
    }
    if (!dungeon.monsterAttacked)
    {
        dungeon.noServiceDone = true;
        SetNegativeEffect(hero, false);
    }
    return Outcome::LEAVES;
}

// One emote is shown, so the order is a ranking: losses and ailments come before the new level,
// and needs come last. If nothing happened, the hero is simply happy.
void BuildingBehaviorDungeon::ShowWhatHappened(HeroData& hero) const
{
    const BuildingData& dungeon = *parent;
    Emote emote = Emote::NEED_HAPPY_SERVICE;
    if (dungeon.heroLostWeapon)
        emote = HeroManager::GetWeaponEffectEmote(&hero);
    else if (dungeon.heroLostArmor)
        emote = HeroManager::GetArmorEffectEmote(&hero);
    else if (dungeon.heroNeedsTemple)
        emote = HeroManager::GetTempleEffectEmote(&hero);
    else if (dungeon.heroHasLevelUp)
        emote = Emote::EFFECT_LEVEL_UP;
    else if (dungeon.heroHasPotionNeed)
        emote = Emote::NEED_POTION_HEALTH;
    else if (dungeon.heroHasThirst)
        emote = Emote::NEED_TAVERN_DRINK;
    else if (dungeon.heroHasHunger)
        emote = Emote::NEED_TAVERN_FOOD;
    hero.RequestEmote(emote, true);
}

/// Heroes come for monsters and for loot. How many kinds there are is the player's choice.
int BuildingBehaviorDungeon::GetWarning() const
{
    int monsters = 0, loot = 0;
    for (const Ref<InventoryItemData>& item : parent->inventoryList)
        if (IsReadyStack(*item))
        {
            monsters += item->IsMonster() ? item->stackSize : 0;
            loot += item->IsLoot() ? item->stackSize : 0;
        }
    // Loot alone draws nobody to fight, so a lack of monsters is the strongest warning. Otherwise
    // pieces are counted, not kinds: 3 monsters and 1 piece of loot give 1.
    if (monsters == 0)
        return 2;
    return parent->RunsLow() || monsters < 2 || loot < 2 ? 1 : 0;
}

// --- The super villain ---

void BuildingBehaviorDungeon::CheckSuperVillain(float seconds)
{
    BuildingData& dungeon = *parent;
    if (!dungeon.hasSuperVillain)
        return;
    // The timer keeps growing while customers are present, so the check follows at once when the
    // last of them has gone.
    superVillainCheckTimer += seconds;
    if (superVillainCheckTimer <= 2.0f || !dungeon.customers.empty())
        return;
    superVillainCheckTimer = 0.0f;
    const auto monster = std::ranges::find_if(dungeon.inventoryList, [](const auto& i) { return i->IsSuperVillain(); });
    // The villain is marked as present but his inventory item is gone, so he is sent off without a
    // triumph.
    if (monster == dungeon.inventoryList.end())
        RemoveFaultedSuperVillain();
    else
        CheckRemoveSuperVillain(*monster);
}

void BuildingBehaviorDungeon::CheckRemoveSuperVillain(InventoryItemData* monster)
{
    const bool over = Game().heroManager->superVillainCombatTimeLeft <= 0.0f;
    // Also called after a hero's defeat, when the monster can be null or an ordinary one. The
    // villain stays until his fighting time has run out.
    if (!monster || !monster->IsSuperVillain() || !over || !parent->superVillain)
        return;
    --monster->stackSize;
    SendSuperVillainAway(true);
    PlayCitySFX(SFX::DOOR_CLOSE);
}

void BuildingBehaviorDungeon::RemoveFaultedSuperVillain()
{
    if (parent->superVillain)
        SendSuperVillainAway(false);
}

void BuildingBehaviorDungeon::SendSuperVillainAway(bool victorious)
{
    // Fetched before the link is cleared, as he is still needed below. Both callers have checked
    // that the villain exists, and this method relies on it.
    const Ref<HeroData> villain = parent->superVillain.Get();
    HeroManager& heroes = *Game().heroManager;
    parent->superVillain = nullptr;
    parent->superVillainID = -1;
    parent->hasSuperVillain = false;
    villain->RemoveAllNeeds();
    heroes.FindDestination(villain);
    heroes.FinishSuperVillainCombat(false);
    villain->SetInBuilding(false);
    if (victorious)
        villain->RequestEmote(Emote::RESULT_VERY_HAPPY, true);
}
