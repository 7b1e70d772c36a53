/*
 * Holds the table that turns a sound effect into its clip and says in which loading slice that
 * clip is preloaded. SoundManager uses the number of an SFX as the row index, so the rows must
 * stand in the order of the enum: DOOR_OPEN is 1 and finds the second row. The four group markers
 * have rows too, with empty clips, so that index and row stay in step. PlaySFX returns on an empty
 * clip, and Init passes over slice 0. At Halloween a filled second path replaces the first, both
 * for preloading and for playing.
 */
#include "core/SoundCatalogue.h"

// Clip, its clip at Halloween where that differs, and the slice of the loading that reads it.
const EffectClip EFFECT_CLIPS[] = {
    { "", "", 0 },                                                         // LOW_PRIO
    { "Sound/sfx/dooropen_1", "", 8 },                                     // DOOR_OPEN
    { "Sound/sfx/doorclose_1", "", 8 },                                    // DOOR_CLOSE
    { "Sound/sfx/dwarf1_1", "", 8 },                                       // DWARF_1A
    { "Sound/sfx/dwarf1_3", "", 8 },                                       // DWARF_1B
    { "Sound/sfx/dwarf2_1", "", 8 },                                       // DWARF_2
    { "Sound/sfx/elf1_1", "", 8 },                                         // ELF_1A
    { "Sound/sfx/elf1_3", "", 8 },                                         // ELF_1B
    { "Sound/sfx/elf2_1", "", 8 },                                         // ELF_2
    { "Sound/sfx/human1_1", "", 8 },                                       // HUMAN_MALE_1A
    { "Sound/sfx/human1_3", "", 8 },                                       // HUMAN_MALE_1B
    { "Sound/sfx/human2_1", "", 8 },                                       // HUMAN_MALE_2
    { "Sound/sfx/human3_1", "", 8 },                                       // HUMAN_FEMALE_1A
    { "Sound/sfx/human3_3", "", 8 },                                       // HUMAN_FEMALE_1B
    { "Sound/sfx/human4_1", "", 8 },                                       // HUMAN_FEMALE_2
    { "Sound/sfx/kaching1_1", "", 8 },                                     // KACHING_1
    { "", "", 0 },                                                         // MID_PRIO
    { "Sound/sfx/plopp1_2", "", 8 },                                       // PLOPP_1
    { "Sound/sfx/plopp2_2", "", 9 },                                       // PLOPP_2
    { "Sound/sfx/bling4b_4", "", 9 },                                      // BLING_2
    { "Sound/sfx/wuusch1_1", "", 9 },                                      // WUUSCH_1
    { "Sound/sfx/wuusch2_1", "", 9 },                                      // WUUSCH_2
    { "Sound/sfx/splash1", "", 9 },                                        // SPLASH_1
    { "Sound/sfx/impact_flesh2", "", 9 },                                  // KILL_SPLASH
    { "Sound/sfx/kaching2_1", "", 9 },                                     // KACHING_2
    { "Sound/sfx/raschel1_1", "", 9 },                                     // RASCHEL_1
    { "Sound/sfx/bling4b_4", "", 9 },                                      // BOOST_1
    { "Sound/sfx/klick_1", "", 9 },                                        // KLICK_1
    { "Sound/sfx/wuump1_1", "", 10 },                                      // WUUMP_1
    { "Sound/sfx/unlock_1", "", 10 },                                      // UNLOCK
    { "Sound/sfx/lock_1", "", 10 },                                        // LOCK
    { "Sound/sfx/kobold_steps_loop", "", 10 },                             // KOBOLD_1
    { "Sound/sfx/kobold2_1", "", 10 },                                     // KOBOLD_2
    { "Sound/sfx/kobold3_1", "", 10 },                                     // KOBOLD_3
    { "Sound/sfx/kobold4_1", "", 10 },                                     // KOBOLD_4
    { "Sound/sfx/unicorn2_1", "", 10 },                                    // UNICORN_2
    { "Sound/sfx/unicorn3_1", "", 10 },                                    // UNICORN_3
    { "Sound/sfx/unicorn4_1", "", 10 },                                    // UNICORN_4
    { "Sound/sfx/plopp_down_1", "", 9 },                                   // PLOPP_DOWN
    { "Sound/sfx/cat_1", "", 9 },                                          // CAT_1
    { "Sound/sfx/FA_Cute_Jump", "Sound/sfx/halloween_male", 6 },           // SEASON_MALE
    { "Sound/sfx/FA_Cute_Jump", "Sound/sfx/halloween_female", 6 },         // SEASON_FEMALE
    { "Sound/sfx/chestrewardnormal_v6", "Sound/sfx/halloween_pickup", 6 }, // SEASON_COLLECT
    { "Sound/sfx/plant_attack1", "", 6 },                                  // PLANT_HIT
    { "Sound/sfx/plant_start", "", 7 },                                    // PLANT_START
    { "Sound/sfx/plant_end", "", 7 },                                      // PLANT_END
    { "", "", 0 },                                                         // HIGH_PRIO
    { "Sound/sfx/boost2_2", "", 9 },                                       // BOOST_2
    { "Sound/sfx/boostLvlUp_2", "", 9 },                                   // BOOST_LVL_UP
    { "Sound/sfx/unicorn1_3", "", 10 },                                    // UNICORN_1
    { "Sound/sfx/stonerain_1", "", 10 },                                   // STONE_RAIN
    { "Sound/sfx/level_up_diamonddrop", "", 7 },                           // GOLD_GAIN
    { "Sound/sfx/chestrewardnormal_v6", "", 7 },                           // TREASURE_SMALL
    { "Sound/sfx/chestrewardmedium_v5", "", 7 },                           // TREASURE_MEDIUM
    { "Sound/sfx/chestrewardbig_v5", "", 7 },                              // TREASURE_BIG
    { "Sound/sfx/employee_new", "", 7 },                                   // TREASURE_NEW
    { "Sound/sfx/questnew", "", 7 },                                       // QUEST_START
    { "Sound/sfx/questdonev2", "", 7 },                                    // QUEST_FINISH
    { "", "", 0 },                                                         // MAX_SFX
};

// Stops the build when a row is missing or extra: MAX_SFX is 58, and with its own row the table
// needs 59. Only the count is compared, so two swapped rows still compile and play each other's
// clips. A new row needs a slice from 1 to 11, or Init doesn't preload its clip. A clip named in
// two rows needs a slice in both: at Halloween SEASON_COLLECT loads another clip in slice 6, and
// the one it otherwise shares with TREASURE_SMALL comes from that row in slice 7.
static_assert(std::size(EFFECT_CLIPS) == static_cast<size_t>(SFX::MAX_SFX) + 1);
