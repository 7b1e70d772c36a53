/*
 * Gives each shop its own taste, sale and aftermath on top of the common counter. Need values and
 * availability decide how attractive a shop is; once a hero is inside, GetScore ranks the goods,
 * Sell changes the hero and lowers its wishes, and SetNegativeEffect records a failed visit.
 * Heroes' needs are the state that all shops work on. The tavern and the magic shop also keep
 * random moods that PrepareChoice must draw before scoring, and the temple remembers the chosen
 * need between the choice and the sale.
 */
#include "buildings/behaviors/Shops.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/NeedOf.h"
#include "items/InventoryItemData.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>

using enum InventoryItem;
using enum HeroNeed;
using enum HeroClass;
using enum HeroRace;

namespace
{

constexpr HeroNeed POTION_NEEDS[] = { HEALTH_POTION, MANA_POTION, STAMINA_POTION, XP_POTION };
constexpr HeroNeed TAVERN_NEEDS[] = { DRINK, EAT };
constexpr HeroNeed ARMOR_NEEDS[] = { HeroNeed::ARMOR };
constexpr HeroNeed WEAPON_NEEDS[] = { HeroNeed::WEAPON };
constexpr HeroNeed AILMENTS[] = { HEAL_DISEASE, HEAL_BONE_FRACTURE, HEAL_BURN };
constexpr HeroNeed TRAINING_NEEDS[] = { TRAINING };

/// What a kind of goods is for, and how much better it is than the plain one.
struct Use
{
    InventoryItem kind;
    HeroNeed need;
    float factor;
};

constexpr Use POTION_USES[] = {
    { POTION_HEALTH, HEALTH_POTION, 1 },   { POTION_HEALTH_IMPROVED, HEALTH_POTION, 1.2f },
    { POTION_MANA, MANA_POTION, 1 },       { POTION_MANA_IMPROVED, MANA_POTION, 1.2f },
    { POTION_STAMINA, STAMINA_POTION, 1 }, { POTION_STAMINA_IMPROVED, STAMINA_POTION, 1.2f },
    { POTION_LEVEL_UP, XP_POTION, 1 },
};
// Booze and snacks have a tiny factor because GetScore multiplies it by an appetite of 76 or more;
// it isn't a sign that they are hardly ever bought.
constexpr Use TAVERN_USES[] = {
    { DRINK_BEER, DRINK, 1 }, { DRINK_BEER_IMPROVED, DRINK, 1.2f }, { DRINK_BOOZE, DRINK, 0.01f },
    { FOOD_MEAT, EAT, 1 },    { FOOD_MEAT_IMPROVED, EAT, 1.2f },    { FOOD_SNACK, EAT, 0.01f },
};
// Used cures serve the same need as fresh ones. The temple's score reads only the need from this
// table, not the factor.
constexpr Use TEMPLE_USES[] = {
    { CURE_BONE_FRACTURE, HEAL_BONE_FRACTURE, 1 },
    { CURE_BONE_FRACTURE_USED, HEAL_BONE_FRACTURE, 1 },
    { CURE_BURN, HEAL_BURN, 1 },
    { CURE_BURN_USED, HEAL_BURN, 1 },
    { CURE_DISEASE, HEAL_DISEASE, 1 },
    { CURE_DISEASE_USED, HEAL_DISEASE, 1 },
    { BLESSING_ALL, BLESSING, 1 },
    { BLESSING_HUMAN, BLESSING, 1 },
    { BLESSING_ELF, BLESSING, 1 },
    { BLESSING_DWARF, BLESSING, 1 },
};

// The result points into the constant table and is null for a kind that isn't listed. The Sell
// methods use it without a check, which holds because GetScore has already refused unlisted kinds.
template <size_t SIZE>
const Use* FindUse(const Use (&uses)[SIZE], InventoryItem kind)
{
    const Use* use = std::ranges::find(uses, kind, &Use::kind);
    return use == std::end(uses) ? nullptr : use;
}

constexpr bool IsSword(InventoryItem kind)
{
    return kind == WEAPON_SWORD || kind == WEAPON_SWORD_CURSED || kind == WEAPON_SWORD_IMPROVED;
}
constexpr bool IsAxe(InventoryItem kind)
{
    return kind == WEAPON_AXE || kind == WEAPON_AXE_CURSED || kind == WEAPON_AXE_IMPROVED;
}
constexpr bool IsBow(InventoryItem kind)
{
    return kind == WEAPON_BOW || kind == WEAPON_BOW_IMPROVED;
}
constexpr bool IsCrossbow(InventoryItem kind)
{
    return kind == WEAPON_CROSSBOW || kind == WEAPON_CROSSBOW_CURSED || kind == WEAPON_CROSSBOW_IMPROVED;
}
constexpr bool IsIceStaff(InventoryItem kind)
{
    return kind == STAFF_ICE || kind == STAFF_ICE_CURSED;
}
constexpr bool IsFireStaff(InventoryItem kind)
{
    return kind == STAFF_FIRE || kind == STAFF_FIRE_CURSED;
}

/// A need that is too weak to act on counts as none.
float PressingNeed(const HeroData& hero, HeroNeed need)
{
    const float value = hero.GetNeed(need);
    return value < hero.motivationCut ? 0.0f : value;
}

// Goes by the count of each wish, not by its strength, so a wish below motivationCut still keeps
// the hero in the shop.
bool WantsAny(const HeroData& hero, std::span<const HeroNeed> needs)
{
    return std::ranges::any_of(needs, [&](HeroNeed need) { return NeedCount(hero, need) > 0; });
}

/// The need has failed; a full house is forgiven sooner than an empty shelf.
void Fail(HeroData& hero, HeroNeed need, bool buildingFull)
{
    NeedOf(hero, need).fails += buildingFull ? 1 : 2;
}

void FailIfWanted(HeroData& hero, HeroNeed need, bool buildingFull)
{
    if (NeedCount(hero, need) > 0)
        Fail(hero, need, buildingFull);
}

// The shops' refusal handlers need this themselves: ServiceCustomer clears modifiers only for a
// hero at the counter, and never reports a full building.
void LosePatience(HeroData& hero, std::span<const HeroNeed> needs)
{
    for (const HeroNeed need : needs)
        NeedOf(hero, need).modifier = 0.0f;
}

/// The hero goes without what it came for.
void Disappoint(HeroData& hero, HeroNeed need, Emote emote, bool buildingFull)
{
    hero.RequestEmote(emote, false, buildingFull);
    Fail(hero, need, buildingFull);
    NeedOf(hero, need).modifier = 0.0f;
    hero.UpdateNeedsByFailCheck();
}

// Level and destruction chance are copied from the item, so this comes before SellItemToHero. The
// count drops before UpdateWeaponNeed runs, so that the update sees the wish as served.
void Arm(HeroData& hero, const InventoryItemData& weapon)
{
    hero.weaponLevel = weapon.level;
    hero.weaponDestructionChance = weapon.destructionChance;
    --NeedOf(hero, HeroNeed::WEAPON).count;
    hero.UpdateWeaponNeed();
}

/// A hero who leaves with a wish that the last purchase was for hasn't found enough.
void CountUnfulfilled(HeroData& hero, const Use* lastPurchase)
{
    // After a sale that met the last wish the count is zero and nothing happens. It matters for a
    // hero who was served before, finds nothing more, and leaves with the wish still open. Kinds
    // without a table entry arrive as null and are ignored.
    if (!lastPurchase || NeedCount(hero, lastPurchase->need) <= 0)
        return;
    NeedOf need(hero, lastPurchase->need);
    ++need.fails;
    need.modifier = 0.0f;
}

bool TeachesEarningGold()
{
    return Game().tutorialManager->GetCurrentTutorialEvent() == TutorialEvent::TUTORIAL_EARN_GOLD;
}

} // namespace

// --- Potion shop ---

std::span<const HeroNeed> BuildingBehaviorPotionShop::GetNeeds() const
{
    return POTION_NEEDS;
}

float BuildingBehaviorPotionShop::GetValueForHero(HeroData* hero)
{
    float best = 0.0f;
    // The needs aren't added up: one urgent wish with good stock decides the value, however many
    // weaker ones there are.
    for (const Use& use : POTION_USES)
        best = std::max(best, PressingNeed(*hero, use.need) * HasItem(use.kind));
    return best;
}

float BuildingBehaviorPotionShop::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const Use* use = FindUse(POTION_USES, item.inventoryItem);
    // A hero carries one XP potion at most, so while hasXpPotion is set another one isn't for sale
    // to it. With a need of 0.5, a level 10 improved potion scores 0.5 * 1.2 * 10 = 6 before
    // penalties, and the plain one 5.
    const bool wanted = use && NeedCount(hero, use->need) > 0 && !(use->need == XP_POTION && hero.hasXpPotion);
    return wanted ? ScoreByLevel(hero, item, hero.GetNeed(use->need) * use->factor) : NOT_FOR_SALE;
}

bool BuildingBehaviorPotionShop::Sell(HeroData& hero, InventoryItemData& item)
{
    const HeroNeed need = FindUse(POTION_USES, item.inventoryItem)->need;
    --NeedOf(hero, need).count;
    switch (need)
    {
    case HEALTH_POTION:
        ++hero.healthPotions;
        break;
    case MANA_POTION:
        ++hero.manaPotions;
        break;
    case STAMINA_POTION:
        ++hero.staminaPotions;
        break;
    // XP_POTION is the only need left in the table here. It is a flag with a level rather than a
    // stock, and its need is put to rest at once.
    default:
        hero.hasXpPotion = true;
        hero.xpPotionLevel = item.level;
        NeedOf(hero, need).value = 0.0f;
        NeedOf(hero, need).modifier = 0.0f;
    }
    // The higher chance is kept, so a weaker potion can't lower what an earlier purchase has set.
    hero.drinkNeedChance = std::max(hero.drinkNeedChance, item.drinkNeedChance);
    GrowVillain(hero, item, 300.0f);
    parent->SellItemToHero(&hero, &item);
    return !WantsAny(hero, POTION_NEEDS);
}

void BuildingBehaviorPotionShop::AfterGoodService(HeroData& hero, bool leaves)
{
    if (!leaves)
        return;
    BeHappy(hero);
    // A second XP potion is refused while the first is carried, so an open XP wish after that
    // purchase isn't held against the shop.
    if (hero.lastServicedItem != POTION_LEVEL_UP)
        CountUnfulfilled(hero, FindUse(POTION_USES, hero.lastServicedItem));
}

void BuildingBehaviorPotionShop::AfterWarningCheck(int warning)
{
    if (warning > 0 && TeachesEarningGold())
        Game().hintManager->RequestHint(HintType::HINT_TUTORIAL_EARN_GOLD);
}

void BuildingBehaviorPotionShop::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    // The emote picks the single need that fails, and only if the hero still wants it. The
    // modifiers of all four potion needs are cleared regardless.
    const Emote emote = HeroManager::GetPotionShopEmote(hero);
    hero->RequestEmote(emote, false, buildingFull);
    switch (emote)
    {
    case Emote::NEED_POTION_HEALTH:
        FailIfWanted(*hero, HEALTH_POTION, buildingFull);
        break;
    case Emote::NEED_POTION_MANA:
        FailIfWanted(*hero, MANA_POTION, buildingFull);
        break;
    case Emote::NEED_POTION_STAMINA:
        FailIfWanted(*hero, STAMINA_POTION, buildingFull);
        break;
    case Emote::NEED_POTION_XP:
        FailIfWanted(*hero, XP_POTION, buildingFull);
        break;
    default:
        break;
    }
    LosePatience(*hero, POTION_NEEDS);
    hero->UpdateNeedsByFailCheck();
}

// --- Tavern ---

std::span<const HeroNeed> BuildingBehaviorTavern::GetNeeds() const
{
    return TAVERN_NEEDS;
}

float BuildingBehaviorTavern::GetValueForHero(HeroData* hero)
{
    // Snacks and booze count for three quarters of their availability, so the same supply of
    // proper food or beer attracts more heroes.
    const float food = std::max(HasAny({ FOOD_MEAT, FOOD_MEAT_IMPROVED }), 0.75f * HasItem(FOOD_SNACK));
    const float drinks = std::max(HasAny({ DRINK_BEER, DRINK_BEER_IMPROVED }), 0.75f * HasItem(DRINK_BOOZE));
    return std::max(PressingNeed(*hero, EAT) * food, PressingNeed(*hero, DRINK) * drinks);
}

void BuildingBehaviorTavern::PrepareChoice(HeroData&)
{
    // Now and then nothing but booze or snacks will do.
    const auto draw = [] {
        // Up to 75 GetScore refuses the goods. From 76 to 125 the appetite times the factor of
        // 0.01 gives a weight of 0.76 to 1.25, close to plain beer or meat. From 126 the jump by
        // 15 gives 18.9 and more, which beats ordinary goods of similar level.
        const int appetite = Game().random.Range(0, 150);
        return appetite >= 126 ? appetite * 15 : appetite;
    };
    // Drawn once for each choice and not for each item, so all booze on the shelves is judged by
    // the same appetite, and likewise all snacks.
    boozeAppetite = draw();
    snackAppetite = draw();
}

float BuildingBehaviorTavern::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const Use* use = FindUse(TAVERN_USES, item.inventoryItem);
    // This also refuses booze to a hero without a wish to drink, and snacks to one without a wish
    // to eat, whatever the appetite.
    if (!use || NeedCount(hero, use->need) <= 0)
        return NOT_FOR_SALE;
    float weight = hero.GetNeed(use->need) * use->factor;
    if (item.inventoryItem == DRINK_BOOZE || item.inventoryItem == FOOD_SNACK)
    {
        const int appetite = item.inventoryItem == DRINK_BOOZE ? boozeAppetite : snackAppetite;
        if (appetite <= 75)
            return NOT_FOR_SALE;
        weight *= static_cast<float>(appetite);
    }
    return ScoreByLevel(hero, item, weight);
}

bool BuildingBehaviorTavern::Sell(HeroData& hero, InventoryItemData& item)
{
    // The kind is copied first because it is still needed after the item has gone through
    // SellItemToHero.
    const InventoryItem kind = item.inventoryItem;
    GrowVillain(hero, item, 300.0f);
    parent->SellItemToHero(&hero, &item);

    // Booze and snacks don't still anything.
    const bool stills = kind != DRINK_BOOZE && kind != FOOD_SNACK;
    // With booze or a snack the wish stays open, so Sell returns false and the hero isn't done
    // here yet.
    if (stills)
        --NeedOf(hero, FindUse(TAVERN_USES, kind)->need).count;
    hero.busyTimer = kind == FOOD_MEAT || kind == FOOD_MEAT_IMPROVED ? 3.0f : 1.5f;
    // Plain meat and snacks keep a chance of 0, with which RollForFight never succeeds: no draw
    // from 0 upwards lies below it.
    int fightChance = 0;
    if (kind == DRINK_BEER || kind == DRINK_BEER_IMPROVED)
        fightChance = 10;
    if (kind == DRINK_BOOZE)
        fightChance = 15;
    if (kind == FOOD_MEAT_IMPROVED)
        fightChance = 25;
    if (!hero.isSuperVillain)
        RollForFight(hero, fightChance);
    return !WantsAny(hero, TAVERN_NEEDS);
}

void BuildingBehaviorTavern::AfterGoodService(HeroData& hero, bool leaves)
{
    if (!leaves)
        return;
    BeHappy(hero);
    // Booze and snacks are in the table too, and they leave the count as it was. A hero whose last
    // purchase was one of them and who then leaves therefore counts as unfulfilled.
    CountUnfulfilled(hero, FindUse(TAVERN_USES, hero.lastServicedItem));
}

void BuildingBehaviorTavern::AfterWarningCheck(int warning)
{
    // Empty shelves bring the hint at any time, while low stock or frequent disappointment does so
    // only during the gold tutorial.
    if (warning == 2 || (warning == 1 && TeachesEarningGold()))
        Game().hintManager->RequestHint(HintType::HINT_TUTORIAL_EARN_GOLD);
}

void BuildingBehaviorTavern::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    const Emote emote = HeroManager::GetTavernEmote(hero);
    hero->RequestEmote(emote, false, buildingFull);
    if (emote == Emote::NEED_TAVERN_DRINK)
        FailIfWanted(*hero, DRINK, buildingFull);
    if (emote == Emote::NEED_TAVERN_FOOD)
        FailIfWanted(*hero, EAT, buildingFull);
    LosePatience(*hero, TAVERN_NEEDS);
    hero->UpdateNeedsByFailCheck();
    const PlayerData& player = *Game().playerData;
    if (buildingFull && player.cityLevel > 1 && player.gold >= 1000)
        Game().hintManager->RequestHint(HintType::HINT_FULL_TAVERN);
}

// --- Armour smith ---

namespace
{

/// How a class likes a weight of armour; 0 can't wear it. Columns: warrior, archer, mage.
struct ArmorKind
{
    InventoryItem plain, cursed, improved;
    float weight;
    float taste[3];
};
// The weight favours heavier armour and the taste then scales the whole score. For an archer,
// level 10 light armour comes to 10 * 1 * 0.25 = 2.5 and medium to 10 * 1.25 * 1 = 12.5, before
// penalties.
constexpr ArmorKind ARMOR_KINDS[] = {
    { ARMOR_LIGHT, ARMOR_LIGHT_CURSED, ARMOR_LIGHT_IMPROVED, 1, { 0.25f, 0.25f, 1 } },
    { ARMOR_MEDIUM, ARMOR_MEDIUM_CURSED, ARMOR_MEDIUM_IMPROVED, 1.25f, { 0.25f, 1, 0 } },
    { ARMOR_HEAVY, ARMOR_HEAVY_CURSED, ARMOR_HEAVY_IMPROVED, 1.5f, { 1, 0, 0 } },
};

} // namespace

std::span<const HeroNeed> BuildingBehaviorArmorSmith::GetNeeds() const
{
    return ARMOR_NEEDS;
}

float BuildingBehaviorArmorSmith::GetValueForHero(HeroData* hero)
{
    const float light = HasAny({ ARMOR_LIGHT, ARMOR_LIGHT_CURSED, ARMOR_LIGHT_IMPROVED });
    const float medium = 1.05f * HasAny({ ARMOR_MEDIUM, ARMOR_MEDIUM_CURSED, ARMOR_MEDIUM_IMPROVED });
    const float heavy = 1.1f * HasAny({ ARMOR_HEAVY, ARMOR_HEAVY_CURSED, ARMOR_HEAVY_IMPROVED });
    // Light armour counts for everyone, medium for all but mages, heavy for warriors alone. This
    // follows the zeros in ARMOR_KINDS, and the two must change together, or heroes are drawn to a
    // shop that won't sell to them.
    float best = light;
    if (hero->heroClass != MAGE)
        best = std::max(best, medium);
    if (hero->heroClass == WARRIOR)
        best = std::max(best, heavy);
    return PressingNeed(*hero, HeroNeed::ARMOR) * best;
}

float BuildingBehaviorArmorSmith::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const InventoryItem kind = item.inventoryItem;
    for (const ArmorKind& armor : ARMOR_KINDS)
    {
        if (kind != armor.plain && kind != armor.cursed && kind != armor.improved)
            continue;
        // The class serves as the column index, so the order of HeroClass must stay warrior,
        // archer, mage.
        const float taste = armor.taste[static_cast<int>(hero.heroClass)];
        if (taste == 0.0f || NeedCount(hero, HeroNeed::ARMOR) <= 0)
            return NOT_FOR_SALE;
        // Cursed armour gets the same bonus as improved armour: heavy armour of either sort weighs
        // 1.5 * 1.2 = 1.8 per level.
        return ScoreByLevel(hero, item, kind == armor.plain ? armor.weight : armor.weight * 1.2f) * taste;
    }
    return NOT_FOR_SALE;
}

bool BuildingBehaviorArmorSmith::Sell(HeroData& hero, InventoryItemData& item)
{
    hero.armorLevel = item.level;
    // This replaces the old chance, including one set by the statue's curse. If the new armour's
    // chance is zero, the statue can curse the hero again.
    hero.armorDestructionChance = item.destructionChance;
    --NeedOf(hero, HeroNeed::ARMOR).count;
    hero.UpdateArmorNeed();
    GrowVillain(hero, item, 2000.0f);
    parent->SellItemToHero(&hero, &item);
    return !WantsAny(hero, ARMOR_NEEDS);
}

void BuildingBehaviorArmorSmith::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    Disappoint(*hero, HeroNeed::ARMOR, HeroManager::GetArmorEmote(hero), buildingFull);
}

// --- Weapon smith ---

std::span<const HeroNeed> BuildingBehaviorWeaponSmith::GetNeeds() const
{
    return WEAPON_NEEDS;
}

float BuildingBehaviorWeaponSmith::GetValueForHero(HeroData* hero)
{
    // A negative value sets mages apart from heroes who merely have no pressing need, for whom the
    // result is 0.
    if (hero->heroClass == MAGE)
        return -1.0f;
    const float swords = HasAny({ WEAPON_SWORD, WEAPON_SWORD_CURSED, WEAPON_SWORD_IMPROVED });
    const float axes = HasAny({ WEAPON_AXE, WEAPON_AXE_CURSED, WEAPON_AXE_IMPROVED });
    const float bows = HasAny({ WEAPON_BOW, WEAPON_BOW_IMPROVED });
    const float crossbows = HasAny({ WEAPON_CROSSBOW, WEAPON_CROSSBOW_CURSED, WEAPON_CROSSBOW_IMPROVED });
    const bool dwarf = hero->heroRace == DWARF;
    // Archers are settled by this line: dwarves look for crossbows, the others for bows. Warriors
    // replace it with the better of swords and axes, with a tenth extra for axes among dwarves and
    // for swords among the rest.
    float best = dwarf ? crossbows : bows;
    if (hero->heroClass == WARRIOR)
        best = dwarf ? std::max(1.1f * axes, swords) : std::max(1.1f * swords, axes);
    return PressingNeed(*hero, HeroNeed::WEAPON) * best;
}

float BuildingBehaviorWeaponSmith::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const InventoryItem kind = item.inventoryItem;
    const bool dwarf = hero.heroRace == DWARF;
    // Taste stays 0 for whatever the hero can't use, which also covers mages. Dwarf warriors take
    // swords at a quarter and human warriors axes at a quarter, so to a dwarf a level 8 improved
    // sword is worth 8 * 1.2 * 0.25 = 2.4, less than a plain level 3 axe, before penalties.
    float taste = 0.0f;
    if (hero.heroClass == WARRIOR && IsSword(kind))
        taste = dwarf ? 0.25f : 1.0f;
    if (hero.heroClass == WARRIOR && IsAxe(kind))
        taste = hero.heroRace == HUMAN ? 0.25f : 1.0f;
    if (hero.heroClass == ARCHER && (dwarf ? IsCrossbow(kind) : IsBow(kind)))
        taste = 1.0f;
    if (taste == 0.0f || NeedCount(hero, HeroNeed::WEAPON) <= 0)
        return NOT_FOR_SALE;
    const bool plain = kind == WEAPON_SWORD || kind == WEAPON_AXE || kind == WEAPON_BOW || kind == WEAPON_CROSSBOW;
    return ScoreByLevel(hero, item, plain ? 1.0f : 1.2f) * taste;
}

bool BuildingBehaviorWeaponSmith::Sell(HeroData& hero, InventoryItemData& item)
{
    const InventoryItem kind = item.inventoryItem;
    Arm(hero, item);
    // Unlike the potion shop, this overwrites the old chance, even with a lower one.
    hero.drinkNeedChance = item.drinkNeedChance;
    GrowVillain(hero, item, 2000.0f);

    // Elves have no favourite here, yet a bow or crossbow still earns its buyer the roll for a
    // fight below.
    const bool favourite = (hero.heroRace == HUMAN && IsSword(kind)) || (hero.heroRace == DWARF && IsAxe(kind));
    parent->SellItemToHero(&hero, &item, favourite ? 0.2f : 0.0f);
    if (favourite || IsBow(kind) || IsCrossbow(kind))
        RollForFight(hero, 50);
    return !WantsAny(hero, WEAPON_NEEDS);
}

void BuildingBehaviorWeaponSmith::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    Disappoint(*hero, HeroNeed::WEAPON, HeroManager::GetWeaponEmote(hero), buildingFull);
}

// --- Magic shop ---

std::span<const HeroNeed> BuildingBehaviorMagicShop::GetNeeds() const
{
    return WEAPON_NEEDS;
}

float BuildingBehaviorMagicShop::GetValueForHero(HeroData* hero)
{
    const bool mage = hero->heroClass == MAGE;
    const float staff = mage ? hero->GetNeed(HeroNeed::WEAPON) : -1.0f;
    const float amulet = hero->GetNeed(AMULET);
    const float ring = hero->GetNeed(RING);
    // Only the strongest of the three wishes draws the hero, and it alone is measured against
    // motivationCut. For heroes who aren't mages the staff stands at -1, so that it doesn't
    // compete with the jewellery.
    float value = std::max({ staff, amulet, ring });
    if (value < hero->motivationCut)
        return mage ? 0.0f : -1.0f;
    if (staff >= amulet && staff >= ring)
    {
        const bool elf = hero->heroRace == ELF;
        const float favourites = elf ? HasAny({ STAFF_ICE, STAFF_ICE_CURSED, STAFF_LIGHTNING })
                                     : HasAny({ STAFF_FIRE, STAFF_FIRE_CURSED, STAFF_LIGHTNING });
        // Elves favour ice and the other races fire, both with lightning beside it. The opposite
        // element still counts, but without the extra tenth and only in its plain form.
        value *= std::max(1.1f * favourites, HasItem(elf ? STAFF_FIRE : STAFF_ICE));
    }
    if (amulet >= staff && amulet >= ring)
        value *= HasItem(MAGIC_AMULET);
    if (ring >= staff && ring >= amulet)
        value *= HasItem(MAGIC_RING);
    return value;
}

void BuildingBehaviorMagicShop::PrepareChoice(HeroData&)
{
    ice = fire = lightning = 1.0f;
    // Draws below 5 make lightning irresistible at 10, and 5 to 14 give it 1.8 down to 1.53. From
    // 15 to 70 all staffs stay at 1. From 71 to 90 ice and fire rise from 1.52 to 1.9, and from 91
    // they stand at 10. The fields outlive the visit, hence the reset above.
    const int draw = Game().random.Range(0, 100);
    if (draw < 5)
        lightning = 10.0f;
    else if (draw <= 14)
        lightning = static_cast<float>(15 - draw) * 0.03f + 0.5f + 1.0f;
    else if (draw >= 91)
        ice = fire = 10.0f;
    else if (draw >= 71)
        ice = fire = static_cast<float>(draw - 70) * 0.02f + 0.5f + 1.0f;

    // Heroes feel what the player's quest asks for.
    const QuestData* quest = Game().questManager->GetRegularQuestRunning();
    if (!quest)
        return;
    for (int i = 0; i < quest->GetNumberOfTasks(); ++i)
    {
        const QuestTask& task = *quest->GetTask(i);
        if (task.isSolved)
            continue;
        // The 5 replaces the drawn mood in either direction: it lifts a 1 and also lowers a 10.
        // Solved tasks no longer have a say.
        switch (task.questItem)
        {
        case QuestItem::WEAPON_SPECIAL_ELF:
        case QuestItem::WEAPON_STAFF_ICE:
            ice = 5.0f;
            break;
        case QuestItem::WEAPON_SPECIAL_HUMAN:
        case QuestItem::WEAPON_STAFF_FIRE:
            fire = 5.0f;
            break;
        case QuestItem::WEAPON_STAFF_LIGHTNING:
            lightning = 5.0f;
            break;
        default:
            break;
        }
    }
}

float BuildingBehaviorMagicShop::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const InventoryItem kind = item.inventoryItem;
    // Jewellery is open to every class and ignores the moods; its weight is always 1.
    if (kind == MAGIC_RING || kind == MAGIC_AMULET)
        return NeedCount(hero, kind == MAGIC_RING ? RING : AMULET) > 0 ? ScoreByLevel(hero, item, 1.0f) : NOT_FOR_SALE;
    if (hero.heroClass != MAGE || NeedCount(hero, HeroNeed::WEAPON) <= 0)
        return NOT_FOR_SALE;
    if (kind == STAFF_LIGHTNING)
        return ScoreByLevel(hero, item, lightning);
    // For humans the division takes the mood out again: a level 5 plain ice staff gives 5 * 10 *
    // 0.2 / 10 = 1 at mood 10, and also 1 at mood 1, before penalties. PrepareChoice never sets a
    // mood below 1, so the divisor can't be zero. Fire staffs and elves work the same way below.
    if (IsIceStaff(kind))
        return ScoreByLevel(hero, item, kind == STAFF_ICE ? ice : ice * 1.05f) *
               (hero.heroRace == HUMAN ? 0.2f / ice : 1.0f);
    if (IsFireStaff(kind))
        return ScoreByLevel(hero, item, kind == STAFF_FIRE ? fire : fire * 1.05f) *
               (hero.heroRace == ELF ? 0.2f / fire : 1.0f);
    return NOT_FOR_SALE;
}

bool BuildingBehaviorMagicShop::Sell(HeroData& hero, InventoryItemData& item)
{
    const InventoryItem kind = item.inventoryItem;
    if (kind == MAGIC_RING || kind == MAGIC_AMULET)
    {
        NeedOf(hero, kind == MAGIC_RING ? RING : AMULET).Clear();
        GrowVillain(hero, item, 2000.0f);
        parent->SellItemToHero(&hero, &item);
    }
    else
        SellStaff(hero, item);
    // The gift follows the purchase and goes by goldMax, not by the price: a hero with a goldMax
    // of 500 gets 50 gold.
    if (parent->HasLegendaryPower(Skills::SPECIAL_EXTRA_GOLD))
        hero.gold += static_cast<int>(0.1f * static_cast<float>(hero.goldMax));
    // A weapon wish keeps only mages here, since GetScore refuses staffs to the other classes and
    // they would wait for nothing.
    return NeedCount(hero, RING) <= 0 && NeedCount(hero, AMULET) <= 0 &&
           (hero.heroClass != MAGE || NeedCount(hero, HeroNeed::WEAPON) <= 0);
}

void BuildingBehaviorMagicShop::SellStaff(HeroData& hero, InventoryItemData& item)
{
    const InventoryItem kind = item.inventoryItem;
    Arm(hero, item);
    GrowVillain(hero, item, 2000.0f);

    const bool favourite = (hero.heroRace == ELF && IsIceStaff(kind)) || (hero.heroRace == HUMAN && IsFireStaff(kind));
    parent->SellItemToHero(&hero, &item, favourite ? 0.2f : 0.0f);
    // Lightning is no race's favourite, so it gets the lower chance of 40, against 60 for a
    // favourite. Super villains don't roll.
    if ((favourite || kind == STAFF_LIGHTNING) && !hero.isSuperVillain)
        RollForFight(hero, favourite ? 60 : 40);
}

void BuildingBehaviorMagicShop::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    const Emote emote = HeroManager::GetMagicEmote(hero);
    // MAX_NEEDS stands for no matching need, and the test below checks it before NeedCount could
    // be asked about it. In that case, or when the wish is no longer open, the hero shows the
    // emote but no failure is counted.
    HeroNeed need = MAX_NEEDS;
    if (emote == Emote::NEED_WEAPON_STAFF && hero->heroClass == MAGE)
        need = HeroNeed::WEAPON;
    if (emote == Emote::NEED_RING)
        need = RING;
    if (emote == Emote::NEED_AMULET)
        need = AMULET;
    if (need == MAX_NEEDS || NeedCount(*hero, need) <= 0)
        hero->RequestEmote(emote, false, buildingFull);
    else
        Disappoint(*hero, need, emote, buildingFull);
}

// --- Temple ---

namespace
{

InventoryItem BlessingFor(HeroRace race)
{
    constexpr InventoryItem BLESSINGS[] = { BLESSING_HUMAN, BLESSING_ELF, BLESSING_DWARF };
    // The race is the index, so the list must follow the order of HeroRace.
    return BLESSINGS[static_cast<int>(race)];
}

InventoryItem UsedForm(InventoryItem cure)
{
    switch (cure)
    {
    case CURE_DISEASE:
        return CURE_DISEASE_USED;
    case CURE_BONE_FRACTURE:
        return CURE_BONE_FRACTURE_USED;
    case CURE_BURN:
        return CURE_BURN_USED;
    // Used cures end up here as well, so a cure can come back once but not a second time.
    default:
        return NONE;
    }
}

/// A healed hero drinks from its stock at once, and will want a new one.
struct Drinks
{
    HeroNeed need;
    // The value, the stock and the wanted number are references to the hero's own fields, so
    // DrinkAfterCure changes the hero directly; the maximum is a copy.
    float &value, maximum;
    int &stock, &wanted;
    float mostNeed;
};

void DrinkAfterCure(HeroData& hero, Drinks drinks)
{
    // Refills three quarters of the maximum without passing it: 10 of 100 becomes 85, and 50 of
    // 100 becomes 100.
    drinks.value = std::min(drinks.value + 0.75f * drinks.maximum, drinks.maximum);
    if (drinks.stock > 0)
        --drinks.stock;
    else
        ++drinks.wanted;
    NeedOf need(hero, drinks.need);
    ++need.count;
    // The need for a replacement ends up at 0.5 at least: 0.1 becomes 0.5, 0.4 becomes 0.6, and
    // 0.9 stops at mostNeed.
    need.value = std::clamp(need.value + 0.2f, 0.5f, drinks.mostNeed);
}

} // namespace

std::span<const HeroNeed> BuildingBehaviorTemple::GetNeeds() const
{
    // Blessings are missing from this list, so ServiceCustomer doesn't reset their modifier.
    // Whatever concerns all wishes of the temple has to handle BLESSING separately, as Sell and
    // SetNegativeEffect do.
    return AILMENTS;
}

float BuildingBehaviorTemple::GetValueForHero(HeroData* hero)
{
    return std::max({
        PressingNeed(*hero, HEAL_BONE_FRACTURE) * HasAny({ CURE_BONE_FRACTURE, CURE_BONE_FRACTURE_USED }),
        PressingNeed(*hero, HEAL_DISEASE) * HasAny({ CURE_DISEASE, CURE_DISEASE_USED }),
        PressingNeed(*hero, HEAL_BURN) * HasAny({ CURE_BURN, CURE_BURN_USED }),
        PressingNeed(*hero, BLESSING) * HasAny({ BlessingFor(hero->heroRace), BLESSING_ALL }),
    });
}

int BuildingBehaviorTemple::GetBestItemPosition(HeroData* hero)
{
    const int position = BuildingBehaviorShop::GetBestItemPosition(hero);
    // Sell relies on this need, so the choice must come right before the sale. The lookup can't
    // fail for a chosen item, because GetScore refuses kinds outside the table.
    bestNeed = position < 0 ? MAX_NEEDS : FindUse(TEMPLE_USES, parent->inventoryList[position]->inventoryItem)->need;
    return position;
}

float BuildingBehaviorTemple::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    const Use* use = FindUse(TEMPLE_USES, item.inventoryItem);
    if (!use || hero.GetNeed(use->need) <= hero.motivationCut)
        return NOT_FOR_SALE;
    if (use->need == BLESSING)
    {
        const bool suits = item.inventoryItem == BLESSING_ALL || item.inventoryItem == BlessingFor(hero.heroRace);
        return suits ? ScoreByLevel(hero, item, hero.GetNeed(BLESSING)) : NOT_FOR_SALE;
    }
    // The worst ailment first; then the weakest cure that is strong enough, or else the strongest.
    const bool tooWeak = item.level < NeedCount(hero, use->need);
    // The count of an ailment is the cure level it takes. At count 4 and need 0.8, a level 5 cure
    // scores 800.95, a level 9 cure 800.91 and a level 3 cure 800.03. The factor of 1000 lets even
    // small differences in need outweigh the cure's level.
    float score =
        hero.GetNeed(use->need) * 1000.0f + static_cast<float>(tooWeak ? item.level : 100 - item.level) * 0.01f;
    if (hero.gold < item.price)
        score *= GetCantAffordPenalty(hero.gold, item);
    return score;
}

bool BuildingBehaviorTemple::Sell(HeroData& hero, InventoryItemData& item)
{
    NeedOf(hero, bestNeed).Clear();
    if (bestNeed != BLESSING)
    {
        hero.RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
        // Every cure opens a wish for a blessing, so Sell returns false after it and the hero
        // stays for another choice. AfterCure precedes SellItemToHero because it may add to the
        // stack that is being sold from.
        AfterCure(hero, item);
    }
    else if (!WantsAny(hero, AILMENTS))
        hero.RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
    parent->SellItemToHero(&hero, &item);
    return !WantsAny(hero, AILMENTS) && NeedCount(hero, BLESSING) <= 0;
}

void BuildingBehaviorTemple::AfterCure(HeroData& hero, InventoryItemData& cure)
{
    NeedOf blessing(hero, BLESSING);
    blessing.value = 1.0f;
    blessing.count = 1;

    GameManager& game = Game();
    EmployeeManager& employees = *game.employeeManager;
    employees.UpdateRoyalProgress(EmployeeManager::ROYAL_TEMPLE, 1);
    // The chance starts at 0 and comes solely from the special. At 0.25 the draws 0 to 24 succeed;
    // without the special nothing is drawn.
    const auto succeeds = [&](SpecialStyle style) {
        const float chance = parent->ModifyValueBySpecial(style, &cure, 0.0f);
        return chance > 0.0f && chance * 100.0f > static_cast<float>(game.random.Range(0, 100));
    };
    if (succeeds(SpecialStyle::POST_NEED_CURE_HEALTH_POTION))
        DrinkAfterCure(
            hero, { HEALTH_POTION, hero.health, hero.maxHealth, hero.healthPotions, hero.healthPotionsMax, 0.99f });
    if (succeeds(SpecialStyle::POST_NEED_CURE_MANA_STAMINA_POTION))
    {
        // Heroes who carry no mana potions get the stamina version of the same effect.
        if (hero.manaPotionsMax >= 1)
            DrinkAfterCure(hero,
                           { MANA_POTION, hero.mana, hero.maxMana, hero.manaPotions, hero.manaPotionsMax, 0.99f });
        else
            DrinkAfterCure(hero, { STAMINA_POTION, hero.stamina, hero.maxStamina, hero.staminaPotions,
                                   hero.staminaPotionsMax, 1.0f });
    }

    // The royal healer can use a cure a second time.
    const InventoryItem used = UsedForm(cure.inventoryItem);
    // The royal effect works as a percentage with one decimal: 5 gives 50 of 1000 draws, or 5%.
    const int chance = static_cast<int>(employees.GetRoyalEffect(EmployeeManager::ROYAL_TEMPLE) * 10.0f);
    if (used != NONE && game.random.Range(0, 1000) < chance)
    {
        ++cure.stackSize;
        cure.inventoryItem = used;
        cure.requestVisualUpdate = true;
    }
}

void BuildingBehaviorTemple::AfterGoodService(HeroData& hero, bool)
{
    // The happy emote is left out because Sell has already requested it where it is due.
    hero.forceRandomPositionAfterService = 1;
}

void BuildingBehaviorTemple::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    hero->RequestEmote(HeroManager::GetTempleEmote(hero), false, buildingFull);
    // Every open ailment fails here, not just the one that the emote shows.
    for (const HeroNeed need : AILMENTS)
        FailIfWanted(*hero, need, buildingFull);
    // Noted before UpdateNeedsByFailCheck works on the needs, so the hint depends on what the hero
    // came for.
    const bool wantsBlessing = NeedCount(*hero, BLESSING) > 0;
    FailIfWanted(*hero, BLESSING, buildingFull);
    LosePatience(*hero, AILMENTS);
    NeedOf(*hero, BLESSING).modifier = 0.0f;
    hero->UpdateNeedsByFailCheck();
    if (wantsBlessing && !buildingFull)
        Game().hintManager->RequestHint(HintType::HINT_BLESSING);
}

// --- Trainer ---

namespace
{

InventoryItem TrainingFor(HeroClass heroClass)
{
    constexpr InventoryItem TRAININGS[] = { TRAIN_MELEE, TRAIN_RANGED, TRAIN_MAGIC };
    // The index follows the order of HeroClass, the same that the armour table relies on.
    return TRAININGS[static_cast<int>(heroClass)];
}

} // namespace

std::span<const HeroNeed> BuildingBehaviorTrainer::GetNeeds() const
{
    return TRAINING_NEEDS;
}

float BuildingBehaviorTrainer::GetValueForHero(HeroData* hero)
{
    return PressingNeed(*hero, TRAINING) * HasAny({ TrainingFor(hero->heroClass), TRAIN_UNIVERSAL });
}

float BuildingBehaviorTrainer::GetScore(const HeroData& hero, const InventoryItemData& item) const
{
    // The small bonus lets universal training win over the class's own at equal level and stack
    // size: 10.5 against 10 at level 10.
    if (item.inventoryItem == TRAIN_UNIVERSAL)
        return ScoreByLevel(hero, item, 1.05f);
    return item.inventoryItem == TrainingFor(hero.heroClass) ? ScoreByLevel(hero, item, 1.0f) : NOT_FOR_SALE;
}

bool BuildingBehaviorTrainer::Sell(HeroData& hero, InventoryItemData& item)
{
    NeedOf training(hero, TRAINING);
    training.modifier = 0.0f;
    --training.count;
    // Read before the sale, since the item isn't touched again after SellItemToHero.
    const bool universal = item.inventoryItem == TRAIN_UNIVERSAL;
    parent->SellItemToHero(&hero, &item);
    // Universal training gives the strongest push of all shops: a chance of 75 and a need of 0.8
    // to about 1.
    if (universal && !hero.isSuperVillain)
        RollForFight(hero, 75, 80, 100);
    // One lesson ends the visit, even when the count is still above zero.
    return true;
}

void BuildingBehaviorTrainer::SetNegativeEffect(HeroData* hero, bool buildingFull)
{
    Disappoint(*hero, TRAINING, HeroManager::GetTrainingEmote(hero), buildingFull);
}
