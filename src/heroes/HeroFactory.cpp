/*
 * Builds a new hero from random draws: kind, rank, level, gold, then needs. CreateHero calls the
 * steps in an order where later ones use what earlier ones stored in the hero, such as level
 * before gold and motivationCut before ChooseNeeds. The needs are drawn as a whole and thrown away
 * until their number suits the hero, with MOST_DRAWS as the limit. The draws share one random
 * source, which SetSeed exchanges for a seeded one, so a draw that is added, dropped or moved
 * changes what a seed yields. Lookups by gender and class also serve saved heroes that are being
 * mended.
 */
#include "heroes/HeroFactory.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/Sums.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "quests/achievements/AchievementManager.h"
#include "shop/VIPData.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

namespace
{
/// Gender and class make the kind; the race follows.
struct HeroKind
{
    HeroGender gender;
    HeroClass heroClass;
    HeroRace race;
    const char* portrait;
    Color cardColor;
};

constexpr Color HUMAN_COLOR{ 0.75f, 0.5f, 0.875f }, ELF_COLOR{ 0.5f, 0.82f, 0.49f }, DWARF_COLOR{ 0.95f, 0.62f, 0.4f };

// One row for each of the six pairs of gender and class, which FindKind relies on. The row number
// also picks the pool of visuals in ChooseKind.
constexpr HeroKind HERO_KINDS[] = {
    { HeroGender::MALE, HeroClass::MAGE, HeroRace::HUMAN, "human_male_mage_", HUMAN_COLOR },
    { HeroGender::FEMALE, HeroClass::WARRIOR, HeroRace::HUMAN, "human_female_melee_", HUMAN_COLOR },
    { HeroGender::FEMALE, HeroClass::ARCHER, HeroRace::ELF, "elf_female_range_", ELF_COLOR },
    { HeroGender::FEMALE, HeroClass::MAGE, HeroRace::ELF, "elf_female_mage_", ELF_COLOR },
    { HeroGender::MALE, HeroClass::WARRIOR, HeroRace::DWARF, "dwarf_male_melee_", DWARF_COLOR },
    { HeroGender::MALE, HeroClass::ARCHER, HeroRace::DWARF, "dwarf_male_range_", DWARF_COLOR },
};

int FindKind(HeroGender gender, HeroClass heroClass)
{
    int kind = 0;
    // There is no end check, so the pair must be in the table; MendAfterReading clamps both values
    // and ChooseKind draws them in range.
    while (HERO_KINDS[kind].gender != gender || HERO_KINDS[kind].heroClass != heroClass)
        ++kind;
    return kind;
}

/// A young city draws its heroes as if it were no older than this.
constexpr int GROWN_CITY_LEVEL = 25;
constexpr int MOST_NEEDS = 4;
constexpr int MOST_DRAWS = 50;

int EffectiveCityLevel()
{
    // City level 40 counts as 25, while level 3 stays 3.
    return std::min(Game().playerData->cityLevel, GROWN_CITY_LEVEL);
}

int LevelSpread(int cityLevel)
{
    return cityLevel <= 2 ? 0 : cityLevel <= 5 ? 1 : cityLevel <= 11 ? 2 : 3;
}

int AchievementBonus(AchievementReward reward)
{
    return Game().achievementManager->GetAchievementReward(reward);
}

int& Count(HeroData& hero, HeroNeed need)
{
    return hero.needCount[static_cast<int>(need)];
}

float& Value(HeroData& hero, HeroNeed need)
{
    return hero.needs[static_cast<int>(need)];
}

bool UsesMana(const HeroData& hero)
{
    return hero.heroClass == HeroClass::MAGE || (hero.heroClass == HeroClass::ARCHER && hero.heroRace == HeroRace::ELF);
}
} // namespace

HeroFactory::HeroFactory() : random(&Game().random)
{
    for (std::vector<int>& pool : visualPool)
        pool = { 0, 1, 2, 3 };
}

HeroRace HeroFactory::GetRace(HeroGender gender, HeroClass heroClass)
{
    return HERO_KINDS[FindKind(gender, heroClass)].race;
}

void HeroFactory::SetSeed(int seed)
{
    // Switched first, so that the seeding below hits the board's source and not the game's general
    // one. The factory goes on drawing from it afterwards.
    random = &Game().heroBoardRandom;
    *random = Random(static_cast<uint32_t>(seed));
}

int HeroFactory::Draw(int lower, int upper)
{
    // The upper bound is left out: Draw(0, 2) gives 0 or 1.
    return random->Range(lower, upper);
}

int HeroFactory::GetVisualFromPool(int pool)
{
    // Drawn without putting back, so from a full pool the next four heroes of a kind look
    // different.
    std::vector<int>& left = visualPool.at(pool);
    if (left.empty())
        left = { 0, 1, 2, 3 };
    const auto drawn = left.begin() + Draw(0, static_cast<int>(left.size()));
    const int visual = *drawn;
    left.erase(drawn);
    return visual;
}

Ref<HeroData> HeroFactory::CreateHero(bool isSuperVillain)
{
    HeroManager& heroes = *Game().heroManager;
    Ref<HeroData> hero = Make<HeroData>();
    hero->Init();
    hero->uniqueID = heroes.currentUniqueIDCount;
    hero->isSuperVillain = isSuperVillain;

    ChooseKind(*hero);
    RollForSuperHero(*hero);
    ChooseLevel(*hero);
    ChooseGold(*hero);

    hero->motivationCut = 0.5f;
    hero->goldMax = hero->gold;
    hero->endurance = isSuperVillain ? 10000.0f : 100.0f;
    hero->weaponLevelMax = hero->armorLevelMax = hero->level;
    hero->health = hero->maxHealth = (hero->level - 1) * 25.0f + 100.0f;
    // At level 5 this is 150 times 0.50 to 1.49, so 75 to 223.5.
    hero->missingXP = ((hero->level - 1) * 25 + 50) * Draw(50, 150) * 0.01f;
    if (hero->isSuperHero)
        hero->missingXP *= 0.7f;
    if (isSuperVillain)
        hero->missingXP *= 100.0f;

    ChooseNeeds(*hero);
    ++heroes.currentUniqueIDCount;
    return hero;
}

void HeroFactory::ChooseKind(HeroData& hero)
{
    int gender = Draw(0, 2), heroClass = Draw(0, 3);
    std::vector<int>& villains = Game().heroManager->superVillainIDQueue;
    if (hero.isSuperVillain && !villains.empty())
    {
        const int kind = std::clamp(villains.front(), 0, 5);
        villains.erase(villains.begin());
        // Kind 5 is class 2 and gender 1, a female mage; the clamp to 0..5 keeps both within what
        // FindKind can find.
        heroClass = kind / 2;
        gender = kind % 2;
    }
    hero.heroGender = static_cast<HeroGender>(gender);
    hero.heroClass = static_cast<HeroClass>(heroClass);

    const int pool = FindKind(hero.heroGender, hero.heroClass);
    const HeroKind& kind = HERO_KINDS[pool];
    hero.heroRace = kind.race;
    hero.cardBackgroundColor = kind.cardColor;
    hero.visualVariation = hero.isSuperVillain ? SUPER_VILLAIN_VISUAL_ID : GetVisualFromPool(pool);
    SetPortraits(hero);
}

void HeroFactory::SetPortraits(HeroData& hero)
{
    const HeroKind& kind = HERO_KINDS[FindKind(hero.heroGender, hero.heroClass)];
    // Pictures count from 1, variations from 0: an elf mage of variation 0 gets elf_female_mage_1.
    const std::string picture = kind.portrait + std::to_string(hero.visualVariation + 1);
    hero.miniPortrait = "HeroShopPortraits/portrait_shop_heroes_" + picture;
    hero.cardPortrait = "HeroCard/portrait_heroes_" + picture;
}

void HeroFactory::RollForSuperHero(HeroData& hero)
{
    if (hero.isSuperVillain)
        return;
    // Rolled in tenths of a percent: 2.5 percent means 25 chances in 1000. Without the effect
    // nothing is drawn.
    if (const float percent = Game().employeeManager->GetRoyalEffect(EmployeeManager::ROYAL_SUPER_HERO); percent > 0.0f)
        hero.isSuperHero = Draw(0, 1000) < static_cast<int>(10.0f * percent);
}

void HeroFactory::ChooseLevel(HeroData& hero)
{
    const int city = EffectiveCityLevel(), spread = LevelSpread(Game().playerData->cityLevel);
    if (hero.isSuperVillain)
    {
        hero.level = Game().heroManager->GetSuperVillainLevel(&hero);
        return;
    }
    if (hero.isSuperHero)
        hero.level = std::min(city + Draw(1, spread + 2), 30);
    else
    {
        // In a city of level 10 without the bonus, lowest is 4 and the spread 2, so the draw gives
        // 4 to 11 and the level is 5 to 12.
        const int lowest = AchievementBonus(AchievementReward::BONUS_HERO_MIN_LEVEL) + (city - 1) / 2;
        hero.level = std::min(Draw(lowest, city + spread) + 1, 28);
    }
    // Added after the caps of 30 and 28, so a level can pass them; a super villain has returned
    // before this.
    hero.level += Game().employeeManager->GetWorkerRewardLevel(WorkerReward::ALL_HEROES);
}

void HeroFactory::ChooseGold(HeroData& hero)
{
    const int level = hero.level;
    int unit = 50;
    float target = 100.0f * level;
    if (hero.isSuperHero)
    {
        hero.gold = Draw(3 * level, static_cast<int>(3.5f * level)) * 50;
        target = 3.25f * level * 50.0f;
    }
    else if (hero.isSuperVillain)
    {
        hero.gold = Draw(static_cast<int>(1.25f * level) + 70, 2 * level + 90) * 100;
        unit = 250;
        target = 150.0f * level + 80.0f;
    }
    else
        hero.gold = Draw(level + 1, 3 * level) * 50;

    hero.gold += AchievementBonus(AchievementReward::BONUS_HERO_MIN_GOLD) + Game().playerData->bonusHeroGold;
    if (Game().playerData->HasVIPReward(VIPReward::IMPROVED_HERO))
        hero.gold = Round(hero.gold * 1.25f);

    // An odd sum becomes a round one, towards what is usual for the level.
    const int odd = hero.gold % unit;
    // At level 10 an ordinary hero with 1375 is 25 over and has a target of 1000, so it drops to
    // 1350; 730 would rise to 750.
    if (odd != 0)
        hero.gold += target > hero.gold ? unit - odd : -odd;
}

/// A locked potion kind can leave a super villain or a super hero short of needs for ever, so the last draw holds.
void HeroFactory::ChooseNeeds(HeroData& hero)
{
    for (int draw = 1;; ++draw)
    {
        const int needs = DrawNeeds(hero);
        // An ordinary hero may have fewer needs; a super hero or super villain must have exactly
        // four.
        const bool accepted = hero.isSuperHero || hero.isSuperVillain ? needs == MOST_NEEDS : needs <= MOST_NEEDS;
        if (accepted || draw == MOST_DRAWS)
            return;
        // Some counts are written only when a wish comes up, so an old wish would survive into the
        // next draw.
        hero.needCount = {};
        hero.needs = {};
    }
}

/// Returns how many needs there are besides the fight.
int HeroFactory::DrawNeeds(HeroData& hero)
{
    // The order matters: potions are chosen before their gaps are counted, the fight gets its
    // value before ChooseMagic reads it, and trimming comes before ValueNeeds, so that a dropped
    // need is valued at 0.
    ChooseEquipment(hero);
    ChooseCombatPotions(hero);
    ChooseHealthPotions(hero);
    CountMissingPotions(hero);
    if (!hero.isSuperVillain)
        ChoosePleasures(hero);

    Count(hero, HeroNeed::MONSTER) = 1;
    Value(hero, HeroNeed::MONSTER) = Draw(50, 100) * 0.01f;
    if (Draw(0, 5) == 0)
        Value(hero, HeroNeed::MONSTER) = 0.99f;
    if (hero.isSuperVillain)
        Value(hero, HeroNeed::MONSTER) = 0.5f;
    else
        ChooseMagic(hero);

    const int needs = TrimNeeds(hero);
    ValueNeeds(hero);
    hero.needModifier.fill(1.0f);

    // The missing potions are already counted, so emptying the bags doesn't raise the number
    // wanted.
    if (!Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_SEND_UNICORN))
        hero.healthPotions = hero.manaPotions = hero.staminaPotions = 0;
    return needs;
}

void HeroFactory::ChooseEquipment(HeroData& hero)
{
    // The chance in percent of coming without the item; at 100 a super villain wants both weapon
    // and armour.
    const int chance = hero.isSuperHero ? 65 : hero.isSuperVillain ? 100 : 55;
    auto choose = [&](HeroNeed need, int& carried, int best) {
        carried = Draw(0, 100) < chance ? 0 : best;
        if (carried == 0)
            Count(hero, need) = hero.isSuperVillain ? Draw(3, 6) : 1;
    };
    choose(HeroNeed::WEAPON, hero.weaponLevel, hero.weaponLevelMax);
    choose(HeroNeed::ARMOR, hero.armorLevel, hero.armorLevelMax);

    // The armour smith's first days need customers.
    if (hero.uniqueID % 2 == 0 &&
        Game().tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_BUILD_ARMOR_SMITH)
    {
        hero.armorLevel = 0;
        Count(hero, HeroNeed::ARMOR) = std::max(Count(hero, HeroNeed::ARMOR), 1);
    }
    hero.UpdateEquipmentNeed(HeroNeed::WEAPON, *random);
    hero.UpdateEquipmentNeed(HeroNeed::ARMOR, *random);
}

/// Some heroes like potions more than others.
int HeroFactory::VaryPotionMaximum(const HeroData& hero, int maximum)
{
    // Of five rolls one raises the maximum by half, 3 to 4 after cutting, and one halves it. A
    // maximum of 1 isn't halved, which would leave 0.
    const int roll = Draw(0, 5);
    if (roll == 4)
        return static_cast<int>(maximum * 1.5f);
    if (roll == 0 && maximum >= 2 && !hero.isSuperHero)
        return maximum / 2;
    return maximum;
}

/// Mana or stamina.
void HeroFactory::ChooseCombatPotions(HeroData& hero)
{
    const bool mana = UsesMana(hero);
    int& maximum = mana ? hero.manaPotionsMax : hero.staminaPotionsMax;
    int& carried = mana ? hero.manaPotions : hero.staminaPotions;
    (mana ? hero.mana : hero.stamina) = 100.0f;
    (mana ? hero.maxMana : hero.maxStamina) = 100.0f;

    if (hero.isSuperVillain)
    {
        maximum = Draw(10, 21);
        carried = 0;
        return;
    }
    maximum = VaryPotionMaximum(hero, Draw(2, 5) + (hero.isSuperHero ? 3 : 0));
    if (EffectiveCityLevel() <= 1)
        maximum = std::min(maximum, mana ? 3 : 2);
    // From 1 up to the full maximum; a hero who comes full has no need for more.
    carried = Draw(1, maximum + 1);
}

void HeroFactory::ChooseHealthPotions(HeroData& hero)
{
    if (hero.isSuperVillain)
    {
        hero.healthPotionsMax = Draw(10, 21);
        hero.healthPotions = 0;
        return;
    }
    hero.healthPotionsMax = VaryPotionMaximum(hero, Draw(2, 5) + (hero.isSuperHero ? 3 : 0));
    if (EffectiveCityLevel() >= 2)
    {
        hero.healthPotions = Draw(1, hero.healthPotionsMax + 1);
        return;
    }

    struct FirstHero
    {
        int potions, potionsMax, gold;
    };
    // In a city of level 1 the first heroes are fixed by uniqueID: number 2 comes with 0 of 2
    // potions and 100 gold. This gold replaces what ChooseGold drew.
    constexpr FirstHero FIRST_HEROES[] = { { 1, 3, 150 }, { 1, 2, 100 }, { 0, 2, 100 },
                                           { 0, 3, 150 }, { 1, 3, 100 }, { 1, 3, 150 } };
    if (hero.uniqueID < static_cast<int>(std::size(FIRST_HEROES)))
    {
        const FirstHero& first = FIRST_HEROES[hero.uniqueID];
        hero.healthPotions = first.potions;
        hero.healthPotionsMax = first.potionsMax;
        hero.gold = first.gold;
        return;
    }
    hero.healthPotionsMax = std::clamp(hero.healthPotionsMax, 1, 3);
    // The maximum itself is left out, so at least one potion is missing.
    hero.healthPotions = Draw(0, hero.healthPotionsMax);
    hero.gold = Draw(2, 4) * 50;
}

void HeroFactory::CountMissingPotions(HeroData& hero)
{
    const bool mana = IsAnySkillUnlocked({ Skills::CREATE_MANA_POTION, Skills::CREATE_MANA_POTION_IMPROVED });
    const bool stamina = IsAnySkillUnlocked({ Skills::CREATE_STAMINA_POTION, Skills::CREATE_STAMINA_POTION_IMPROVED });
    Count(hero, HeroNeed::HEALTH_POTION) = hero.healthPotionsMax - hero.healthPotions;
    // A gap in mana or stamina becomes a need only when a skill for that potion is unlocked;
    // health potions count in any case.
    Count(hero, HeroNeed::MANA_POTION) = mana ? hero.manaPotionsMax - hero.manaPotions : 0;
    Count(hero, HeroNeed::STAMINA_POTION) = stamina ? hero.staminaPotionsMax - hero.staminaPotions : 0;
}

void HeroFactory::ChoosePleasures(HeroData& hero)
{
    if (EffectiveCityLevel() < 2)
        return;
    const int more = hero.isSuperHero ? 4 : 0;
    Count(hero, HeroNeed::DRINK) = Draw(0, 6) + more;
    Count(hero, HeroNeed::EAT) = Draw(0, 6) + more;
}

void HeroFactory::ChooseMagic(HeroData& hero)
{
    if (IsAnySkillUnlocked({ Skills::CREATE_LEVEL_UP_POTION }))
    {
        Count(hero, HeroNeed::XP_POTION) = Draw(0, 3) == 0 ? 1 : 0;
        // Just above the fight, so that the potion ranks before it: 0.70 makes 0.71.
        Value(hero, HeroNeed::XP_POTION) = std::min(Value(hero, HeroNeed::MONSTER) + 0.01f, 1.0f);
    }
    if (!IsAnySkillUnlocked({ Skills::CREATE_MAGIC_AMULET }) || !IsAnySkillUnlocked({ Skills::CREATE_MAGIC_RING }))
        return;
    const int roll = Draw(0, 6);
    // Rolls 0 and 1 of six give a ring or an amulet, so one hero in three wants a jewel and none
    // wants both.
    if (roll > 1)
        return;
    const HeroNeed jewel = roll == 0 ? HeroNeed::RING : HeroNeed::AMULET;
    Count(hero, jewel) = 1;
    Value(hero, jewel) = Draw(50, 100) * 0.01f;
}

/// A hero with too many wishes gives up one pleasure and one kind of potion.
int HeroFactory::TrimNeeds(HeroData& hero)
{
    constexpr int TOO_MANY = MOST_NEEDS + 1;
    int needs = 0;
    for (int need = 0; need < static_cast<int>(HeroNeed::MAX_NEEDS); ++need)
        needs += need != static_cast<int>(HeroNeed::MONSTER) && hero.needCount[need] > 0;

    int &drink = Count(hero, HeroNeed::DRINK), &eat = Count(hero, HeroNeed::EAT);
    // Up to eight needs can come together; this and the next step bring them down to six, and
    // ChooseNeeds then draws again. Six become four and are accepted.
    if (needs >= TOO_MANY && drink > 0 && eat > 0)
    {
        (Draw(0, 2) == 0 ? drink : eat) = 0;
        --needs;
    }
    int &health = Count(hero, HeroNeed::HEALTH_POTION), &mana = Count(hero, HeroNeed::MANA_POTION),
        &stamina = Count(hero, HeroNeed::STAMINA_POTION);
    // Mana and stamina count as one, since ChooseCombatPotions gives a hero a maximum for just one
    // of them.
    if (needs >= TOO_MANY && health > 0 && (mana > 0 || stamina > 0))
    {
        if (Draw(0, 2) == 0)
        {
            health = 0;
            // Lowered to what is carried, so the hero no longer looks short of potions.
            hero.healthPotionsMax = hero.healthPotions;
        }
        else
        {
            mana = stamina = 0;
            hero.manaPotionsMax = hero.manaPotions;
            hero.staminaPotionsMax = hero.staminaPotions;
        }
        --needs;
    }
    return needs;
}

void HeroFactory::ValueNeeds(HeroData& hero)
{
    auto value = [&](HeroNeed need, float each, float most) {
        const int count = Count(hero, need);
        // Three health potions give 0.3 + 0.5 + 0 to 0.09, so 0.80 to 0.89; five would pass 0.95
        // and are cut there.
        Value(hero, need) = count > 0 ? std::min(count * each + hero.motivationCut + Draw(0, 10) * 0.01f, most) : 0.0f;
    };
    value(HeroNeed::EAT, 0.075f, 0.9f);
    value(HeroNeed::DRINK, 0.075f, 0.9f);
    value(HeroNeed::HEALTH_POTION, 0.1f, 0.95f);
    value(HeroNeed::MANA_POTION, 0.1f, 0.95f);
    value(HeroNeed::STAMINA_POTION, 0.1f, 0.95f);
}
