/*
 * Finds the picture and size for a hero's emote in one fixed table. Each row names a general
 * picture and, where needed, others for elves, dwarves or super villains; GetEmotePicture picks
 * the row by emote and then the variant by hero. To add or change an emote it is enough to edit
 * the table, as long as each emote keeps a single row.
 */
#include "heroes/map/EmotePicture.h"

#include "heroes/HeroData.h"

#include <algorithm>
#include <iterator>

namespace
{
// One line of the table. The order of the fields matters, because the rows are filled by position
// and leave out trailing fields.
struct Row
{
    Emote emote;
    float scale;
    // Path below the GFX folder, without that prefix; GetEmotePicture adds it.
    const char* picture;
    // Where elves, dwarves or super villains see something else.
    const char* elf = nullptr;
    // A null variant means that the general picture is used. A row that needs only a later variant
    // must therefore write nullptr for those before it.
    const char* dwarf = nullptr;
    // Villains tell fewer moods apart: angry and okay share the unhappy picture, happy and very
    // happy the other.
    const char* villain = nullptr;
};

// clang-format off
constexpr Row ROWS[] = {
    { Emote::NEED_ARMOR_LIGHT,               0.75f, "Items/icon_shop_armor1_112" },
    { Emote::NEED_ARMOR_MEDIUM,              0.7f,  "Items/icon_shop_armor_silver1_112" },
    { Emote::NEED_ARMOR_HEAVY,               0.7f,  "Items/icon_shop_armor_gold1_112" },
    { Emote::NEED_BLESSING,                  0.75f, "Items/icon_shop_bless_humans_112", "Items/icon_shop_bless_elves_112", "Items/icon_shop_bless_dwarfs_112" },
    { Emote::NEED_CURE_DISEASE,              0.7f,  "Items/icon_shop_heal_sick_112" },
    { Emote::NEED_CURE_BURN,                 0.7f,  "Items/icon_shop_heal_burn_112" },
    { Emote::NEED_CURE_BONE_FRACTURE,        0.7f,  "Items/icon_shop_heal_fracture_112" },
    { Emote::NEED_FIGHT,                     0.7f,  "Heroes/Needs/icon_need_fight" },
    { Emote::NEED_HAPPY_SERVICE,             0.7f,  "Items/icon_mood_happy_112", nullptr, nullptr, "Items/icon_mood_very_evil_happy_112" },
    { Emote::NEED_LOOT,                      0.7f,  "Heroes/Needs/icon_need_loot" },
    { Emote::NEED_POTION_HEALTH,             0.8f,  "Items/icon_shop_potion_red_112" },
    { Emote::NEED_POTION_MANA,               0.8f,  "Items/icon_shop_potion_blue_112" },
    { Emote::NEED_POTION_STAMINA,            0.8f,  "Items/icon_shop_potion_green_112" },
    { Emote::NEED_POTION_XP,                 0.8f,  "Items/icon_shop_potion_lvl_112" },
    { Emote::NEED_TAVERN_FOOD,               0.7f,  "Items/icon_shop_meat_112" },
    { Emote::NEED_TAVERN_DRINK,              0.7f,  "Items/icon_shop_beer_112" },
    { Emote::NEED_WEAPON_SWORD,              0.7f,  "Items/icon_shop_weapon_sword2_112" },
    { Emote::NEED_WEAPON_AXE,                0.7f,  "Items/icon_shop_weapon_axe_112" },
    { Emote::NEED_WEAPON_BOW,                0.7f,  "Items/icon_shop_weapon_bow_112" },
    { Emote::NEED_WEAPON_XBOW,               0.8f,  "Items/icon_shop_weapon_crossbow_112" },
    { Emote::NEED_WEAPON_STAFF,              0.7f,  "Items/icon_shop_weapon_wand2_fire_112", "Items/icon_shop_weapon_wand2_ice_112", "" },
    { Emote::NEED_RING,                      0.8f,  "Items/icon_shop_magic_ring_112" },
    { Emote::NEED_AMULET,                    0.7f,  "Items/icon_shop_magic_amulet_112" },
    { Emote::NEED_TRAIN_MELEE,               0.7f,  "Items/icon_shop_training_melee_112" },
    { Emote::NEED_TRAIN_MAGIC,               0.7f,  "Items/icon_shop_training_magic_112" },
    { Emote::NEED_TRAIN_RANGED,              0.8f,  "Items/icon_shop_training_range_112" },
    { Emote::NEED_UNKNOWN,                   0.7f,  "Heroes/Needs/emote_question" },
    { Emote::NEED_CURSED,                    0.7f,  "Heroes/Needs/emote_cursed" },
    { Emote::NEED_ENLIGHTENED,               0.7f,  "Heroes/Needs/emote_enlightened" },
    { Emote::STOLEN_RING,                    0.9f,  "Items/emote_stolen_ring" },
    { Emote::STOLEN_AMULET,                  0.9f,  "Items/emote_stolen_amulet" },
    { Emote::EFFECT_ARMOR_BROKE_LIGHT,       0.75f, "Heroes/Needs/emote_armor_broken" },
    { Emote::EFFECT_ARMOR_BROKE_MEDIUM,      0.7f,  "Heroes/Needs/emote_armor_broken_silver" },
    { Emote::EFFECT_ARMOR_BROKE_HEAVY,       0.7f,  "Heroes/Needs/emote_armor_broken_gold" },
    { Emote::EFFECT_LEVEL_UP,                0.75f, "Heroes/Needs/emote_level" },
    { Emote::EFFECT_WEAPON_BROKE_SWORD,      0.7f,  "Heroes/Needs/emote_weapon_broken_sword" },
    { Emote::EFFECT_WEAPON_BROKE_AXE,        0.7f,  "Heroes/Needs/emote_weapon_broken_axe" },
    { Emote::EFFECT_WEAPON_BROKE_BOW,        0.7f,  "Heroes/Needs/emote_weapon_broken_bow" },
    { Emote::EFFECT_WEAPON_BROKE_XBOW,       0.7f,  "Heroes/Needs/emote_weapon_broken_crossbow" },
    { Emote::EFFECT_WEAPON_BROKE_STAFF_ICE,  0.7f,  "Heroes/Needs/emote_weapon_broken_wand_ice" },
    { Emote::EFFECT_WEAPON_BROKE_STAFF_FIRE, 0.7f,  "Heroes/Needs/emote_weapon_broken_wand_fire" },
    { Emote::EFFECT_DISEASE,                 0.88f, "Heroes/Needs/emote_sick" },
    { Emote::EFFECT_BURN,                    0.7f,  "Heroes/Needs/emote_burned" },
    { Emote::EFFECT_BONE_FRACTURE,           0.7f,  "Heroes/Needs/emote_fractured" },
    { Emote::RESULT_ANGRY,                   0.7f,  "Items/icon_mood_angry_112", nullptr, nullptr, "Items/icon_mood_very_evil_unhappy_112" },
    { Emote::RESULT_OKAY,                    0.7f,  "Items/icon_mood_okay_112", nullptr, nullptr, "Items/icon_mood_very_evil_unhappy_112" },
    { Emote::RESULT_HAPPY,                   0.7f,  "Items/icon_mood_happy_112", nullptr, nullptr, "Items/icon_mood_very_evil_happy_112" },
    { Emote::RESULT_VERY_HAPPY,              0.7f,  "Items/icon_mood_very_happy_112", nullptr, nullptr, "Items/icon_mood_very_evil_happy_112" },
};
// clang-format on
} // namespace

// Depends only on the emote and on the hero's race and villain flag, and changes neither.
EmotePicture GetEmotePicture(Emote emote, const HeroData& hero)
{
    // Searches from the top and takes the first match, so a second row for the same emote would
    // have no effect.
    const Row* row =
        std::find_if(std::begin(ROWS), std::end(ROWS), [&](const Row& each) { return each.emote == emote; });
    // An emote without a row gives the defaults of EmotePicture: no path and a scale of 0.7.
    if (row == std::end(ROWS))
        return {};
    // The villain's picture goes before the race's. An elf villain sees the evil face for
    // NEED_HAPPY_SERVICE, but the elves' picture for NEED_BLESSING, as that row has none for
    // villains. Humans without a villain picture always get the general one.
    const char* own = hero.isSuperVillain && row->villain ? row->villain
                      : hero.heroRace == HeroRace::ELF    ? row->elf
                      : hero.heroRace == HeroRace::DWARF  ? row->dwarf
                                                          : nullptr;
    // Null and empty differ here: null falls back to the general picture, while an empty text
    // counts as a choice and is kept.
    const std::string picture = own ? own : row->picture;
    // An empty path stays empty instead of turning into the bare folder name, so the caller can
    // still tell that there is nothing to draw.
    return { picture.empty() ? picture : "GFX/" + picture, row->scale };
}
