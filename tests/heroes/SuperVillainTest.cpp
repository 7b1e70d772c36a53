/*
 * Plays a super villain from his call through the fight to the relic and the honor points that he
 * leaves, and tries the relic box of the castle. The helpers reach their managers through the
 * global Game(), so a City, Town or LoadedGame has to stand before one of them is called. Longer
 * tests drive the menus by taps and run the game in steps until a condition holds, while shorter
 * ones build a bare Town and call its building manager directly. Relics lie in the castle's
 * inventoryList, where GiveRelic puts them and the box shows them.
 */
#include "buildings/Relics.h"
#include "core/SaveGame.h"
#include "heroes/HeroFactory.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "items/screens/MenuComponentRelics.h"
#include "items/ShelfHelp.h"
#include "quests/achievements/AchievementManager.h"
#include "quests/ChallengeHelp.h"
#include "support/ScreenCheck.h"

#include <set>

using enum BuildingType;
using enum InventoryItem;
using enum MenuElements;

namespace
{
HeroManager& Heroes()
{
    return *Game().heroManager;
}

BuildingData* Castle()
{
    return Game().buildingManager->GetBuildingByType(CASTLE);
}

/// What has been won while the statue's menu was closed.
int WaitingHonor()
{
    return Game().achievementManager->storedHonorPoints;
}

// Goes on in steps of a tenth of a second until the condition holds or the time is up. It asks
// once more at the end, so a condition that the last step fulfils still counts, and the result
// tells success from a timeout.
template <class Condition>
bool PlayUntil(Driver& game, float seconds, Condition condition)
{
    for (float time = 0.0f; time < seconds && !condition(); time += 0.1f)
        game.Steps(1, 0.1f);
    return condition();
}

InventoryItemData* GiveRelic(InventoryItem kind, int pieces = 1)
{
    const auto relic = Make<InventoryItemData>();
    // The last digit of a relic's kind is its level, so 413 gives level 3. The id comes from the
    // manager's running counter, which is raised here so that the next item gets another one.
    relic->Create(kind, nullptr, static_cast<int>(kind) % 10, 0, Game().buildingManager->currentUniqueItemIDCount++, 0);
    relic->isReady = true;
    relic->stackSize = pieces;
    Castle()->AddInventoryItem(relic);
    return relic;
}

void GiveAllRelics()
{
    // Six families of six levels make 36 relics, from 411 to 466. The number of pieces equals the
    // level, and level 5 of each family is selected, which makes six worn relics.
    for (int family = 410; family <= 460; family += 10)
        for (int level = 1; level <= 6; ++level)
            GiveRelic(static_cast<InventoryItem>(family + level), level)->selected = level == 5;
}
}

TEST(SuperVillain, IsCalledAndBeatenAndItsRelicIsWornAndMerged)
{
    City game(City::Town("grown"));
    game.Seconds(1.0f);
    OpenSocialTab(game);
    TapThrice(game, GetText("GET_NEXT_SUPER_VILLAIN_VILLAIN") + " (1/3)");
    ASSERT_TRUE(game.WaitForText(GetText("CHOOSE_ONE_SUPERVILLAIN"), 60.0f));
    game.Seconds(2.5f);
    game.Tap(Game().heroSelectOverlay->Get<HeroSelectOverlay>()->GetCardCenter(0));
    ASSERT_TRUE(PlayUntil(game, 400.0f, [] { return Heroes().superVillainStatus == SuperVillainStatus::COMBAT; }));
    // The view goes to the villain's dungeon first, so that its badge is on the screen when the
    // text is looked for.
    for (const BuildingData* building : Game().buildingManager->buildingList)
        if (building->hasSuperVillain)
            game.LookAt(City::PlaceOf(*building, 1.0f));
    game.Seconds(0.5f);
    EXPECT_TRUE(game.Shows("4:59")) << "The badge over its dungeon";

    // Saved in the middle of the fight, so the villain and the running combat have to come back
    // from the file.
    ASSERT_TRUE(SaveGame().Save(SaveGame::AUTOSAVE, true));
    game.Restart();
    game.Load();
    game.Seconds(0.5f);
    OpenSocialTab(game);
    EXPECT_TRUE(game.Shows(GetText("INVENTORY_HP")));
    game.PressBack();
    OpenMenu(game, Castle());
    ScrollTo(game, RELICS);
    EXPECT_TRUE(game.Shows(GetText("RELICS_AVAILABLE_AT_CITY_LEVEL_25")));

    // Both are read before the fight ends, because the defeat raises the level of his kind by one
    // and the old value is needed for comparison.
    const Ref<HeroData> villain = Heroes().superVillain.Get();
    const int levelOfKind = Heroes().GetSuperVillainLevel(villain);
    ASSERT_TRUE(PlayUntil(game, 400.0f, [] { return Heroes().superVillainStatus != SuperVillainStatus::COMBAT; }));
    ASSERT_EQ(Heroes().superVillainStatus, SuperVillainStatus::DEFEATED);
    EXPECT_EQ(Heroes().GetSuperVillainLevel(villain), levelOfKind + 1);
    EXPECT_EQ(WaitingHonor(), villain->level);
    EXPECT_TRUE(PlayUntil(game, 120.0f, [] { return Heroes().superVillainStatus == SuperVillainStatus::READY; }));

    ASSERT_EQ(Castle()->inventoryList.size(), 1u);
    InventoryItemData* relic = Castle()->inventoryList.front();
    // Which relic he leaves isn't fixed here. The sum over the six effects shows that some relic
    // is worn without asking for its kind, and it falls to 0 when the one relic is taken off.
    const auto effects = [] {
        const PlayerData& p = *Game().playerData;
        return p.relicEffectShield + p.relicEffectScepter + p.relicEffectGloves + p.relicEffectBook +
               p.relicEffectQuiver + p.relicEffectHelmet;
    };
    EXPECT_GT(effects(), 0);
    ScrollTo(game, RELICS);
    UseRing(game, PlaceOf(relic, RELICS), GAME_EVENT_TOUCH_DESELECT);
    EXPECT_EQ(effects(), 0);
    EXPECT_FALSE(relic->isNew);
    UseRing(game, PlaceOf(relic, RELICS), GAME_EVENT_TOUCH_SELECT);
    EXPECT_GT(effects(), 0);
    EXPECT_TRUE(game.Shows("1/6"));

    // A merge takes three pieces and makes one of the next level. Six pieces allow one merge, 6 -
    // 3 = 3, and however often it is confirmed below, a second one is refused because it would
    // leave no piece.
    relic->stackSize = 6;
    UseRing(game, PlaceOf(relic, RELICS), GAME_EVENT_TOUCH_IMPROVE);
    game.TapText(GetText("COMBINE"));
    SendEvent(GAME_EVENT_TOUCH_IMRPOVE_CONFIRM, relic);
    game.Seconds(0.5f);
    ASSERT_EQ(ItemsIn(RELICS).size(), 2u);
    EXPECT_EQ(relic->stackSize, 3) << "One piece always stays";
    EXPECT_EQ(ItemsIn(RELICS).back()->level, relic->level + 1);
    EXPECT_EQ(ItemsIn(RELICS).back()->stackSize, 1);
    EXPECT_EQ(GridOf(RELICS).CellCount(), 3);
}

TEST(SuperVillain, BossesAndSpareRelicsOfTheLastGradeBringHonor)
{
    City game(City::Town("grown"));
    // Level 6 has no higher relic to merge into, so three pieces turn into 1000 honor points
    // instead. Of the four one is left, which is too few for the second confirmation.
    InventoryItemData* relic = GiveRelic(RELIC_BOOK_6, 4);
    for (int tap = 0; tap < 2; ++tap)
        SendEvent(GAME_EVENT_TOUCH_IMRPOVE_CONFIRM, relic);
    game.Steps(2);
    EXPECT_EQ(std::pair(WaitingHonor(), Castle()->inventoryList.size()), std::pair(1000, size_t{ 1 }));

    Game().playerData->AddToMonsterPool(MONSTER_BOSS_ORC, 26);
    BuildingData& dungeon = game.Find(DUNGEON_1);
    dungeon.RemoveAllItems();
    OpenMenu(game, &dungeon);
    SendEvent(GAME_EVENT_CONFIRM_SET_BOSS, Game().playerData->monsterPool.front());
    game.Steps(2);
    ASSERT_EQ(dungeon.bossCount, 1);
    ASSERT_TRUE(PlayUntil(game, 900.0f, [&] { return dungeon.bossCount == 0; }));
    // The boss adds his level to the honor that already waits, so 1000 becomes 1026.
    EXPECT_EQ(WaitingHonor(), 1000 + 26);
}

TEST(SuperVillain, LeavesARelicByLevelClassAndRaceAndFillsGapsFirst)
{
    // A villain's level, the relics that the castle already holds, and the exact set of kinds that
    // can then be won.
    struct Case
    {
        int level;
        std::vector<InventoryItem> held;
        std::set<InventoryItem> won;
    };
    // A dwarf warrior leaves a shield or a glove. Level 24 gives grade 1, level 40 grade 1 or 2,
    // and level 150 grade 4. With a shield of grade 2 and a glove of grade 3 held, the missing
    // grade just below each is won instead.
    const Case cases[] = {
        { 24, {}, { RELIC_SHIELD_1, RELIC_GLOVE_1 } },
        { 40, {}, { RELIC_SHIELD_1, RELIC_SHIELD_2, RELIC_GLOVE_1, RELIC_GLOVE_2 } },
        { 150, {}, { RELIC_SHIELD_4, RELIC_GLOVE_4 } },
        { 100, { RELIC_SHIELD_2, RELIC_GLOVE_3 }, { RELIC_SHIELD_1, RELIC_GLOVE_2 } },
    };
    Town town;
    town.Build(CASTLE);
    HeroData* villain = town.Visitor(HeroClass::WARRIOR, HeroRace::DWARF);
    for (const Case& c : cases)
    {
        villain->level = c.level;
        std::set<InventoryItem> won;
        // The relic is drawn at random, and the set has to contain every possible kind. Were the
        // four kinds of level 40 equally likely, sixty draws would miss one of them about once in
        // eight million runs.
        for (int draw = 0; draw < 60; ++draw)
        {
            // Emptied before each draw, because a relic from the draw before would count as held
            // and change what is won next.
            Castle()->RemoveAllItems();
            for (const InventoryItem kind : c.held)
                GiveRelic(kind);
            won.insert(town.Buildings().AddSuperVillainRelic(villain));
        }
        EXPECT_EQ(won, c.won) << "Level " << c.level;
    }
}

TEST(SuperVillain, TakesTheFirstPlaceOfAFullDungeon)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    dungeon->inventorySlotsSize = 2;
    town.Stock(dungeon, MONSTER_ORC);
    InventoryItemData* second = town.Stock(dungeon, MONSTER_IMP);
    HeroData* villain = town.Visitor(HeroClass::MAGE, HeroRace::ELF);
    InventoryItemData* monster = town.Buildings().AddSuperVillain(dungeon, villain);
    // The villain takes the place of the orc, who stood first, and the imp keeps the second. The
    // list stays within its two slots.
    EXPECT_EQ(dungeon->inventoryList, (std::vector<Ref<InventoryItemData>>{ monster, second }));
    EXPECT_EQ(monster->inventoryItem, VILLAIN_ELF_MAGE);
    EXPECT_EQ(villain->maxHealth, monster->monsterHP);
}

TEST(SuperVillain, AndBossesAreFoughtWhileThePlayerIsAway)
{
    Town town;
    BuildingData* dungeon = town.Build(DUNGEON_1);
    // The visitors get their wish for a monster before the simulation starts, so that they have a
    // reason to go to the dungeon.
    const auto simulateVisitors = [&](int count) {
        for (int visitor = 0; visitor < count; ++visitor)
            town.Wants(town.Visitor(), HeroNeed::MONSTER);
        Heroes().StartOfflineSimulation(60.0f);
    };
    town.Stock(dungeon, JUNK_GOBLET, 26, 9);
    // A Ref keeps the last boss readable after the dungeon has dropped him, as his level is needed
    // for the hint below.
    Ref<InventoryItemData> boss;
    for (int bosses = 0; bosses < 2; ++bosses)
    {
        boss = town.Stock(dungeon, MONSTER_BOSS_ORC, 26);
        boss->monsterHP = 1.0f;
    }
    const int rp = static_cast<int>(boss->monsterXP);
    simulateVisitors(2);
    ASSERT_EQ(dungeon->inventoryList.size(), 1u);
    Game().edition.SHOW_HINTS = true;
    town.WaitForText(
        Words("HINT_BOSS_DEFEATED", { { "$NUMBER1", 0 }, { "$NUMBER2", rp }, { "$NUMBER3", boss->level } }).text, 3.0f);

    HeroData* villain = town.Visitor(HeroClass::MAGE, HeroRace::ELF);
    // The state of a villain in his dungeon is set by hand on both sides: the hero is marked as
    // being inside, and the dungeon is given the hero.
    villain->isSuperVillain = villain->inBuilding = true;
    dungeon->superVillain = villain;
    const InventoryItemData* monster = town.Buildings().AddSuperVillain(dungeon, villain);
    simulateVisitors(1);
    EXPECT_LT(monster->monsterHP, villain->maxHealth);
    // A wound has to reach both records, the monster that was hit and the hero behind it.
    EXPECT_EQ(villain->health, monster->monsterHP);
}

TEST(SuperVillain, MoreRelicsAreWornForDiamonds)
{
    LoadedGame game(City::Town("grown"));
    PlayerData& player = *Game().playerData;
    GiveAllRelics();
    OpenMenu(game, Castle());
    ScrollTo(game, RELICS);
    EXPECT_EQ(GridOf(RELICS).CellCount(), 36);
    const InventoryItemData* best = ItemsIn(RELICS).front();
    EXPECT_EQ(best->inventoryItem, RELIC_HELMET_6);
    TapAndWait(game, PlaceOf(best, RELICS));
    // The six relics of level 5 fill the six places, so the ring offers the select button in its
    // disabled form.
    EXPECT_TRUE(RingButton(GAME_EVENT_TOUCH_SELECT_DISABLED));
    game.PressBack();
    game.Seconds(0.3f);

    const auto& header = *BuildingMenu().sceneObject->GetInChildren<ComponentRelicHeader>();
    // 250 pays for the first place at 100 but not for the next at 200, so the second confirmation
    // changes nothing and 150 are left.
    player.diamonds = 250;
    TapAndWait(game, PlaceOf(*header.button->sceneObject));
    ASSERT_TRUE(Game().showMenuConfirm);
    game.TapText("100");
    SendEvent(GAME_EVENT_ADD_RELIC_SLOT_CONFIRM); // the next costs 200
    game.Seconds(0.5f);
    EXPECT_EQ(player.diamonds, 150);
    UseRing(game, PlaceOf(best, RELICS), GAME_EVENT_TOUCH_SELECT);
    EXPECT_TRUE(game.Shows("7/7"));

    player.diamonds = 20000;
    // Seven places are asked for, but from 7 only five lead up to the limit of 12. Those five cost
    // 2750 together, and the last two requests take nothing.
    for (int more = 0; more < 7; ++more)
        SendEvent(GAME_EVENT_ADD_RELIC_SLOT_CONFIRM);
    game.Steps(2);
    EXPECT_EQ(RelicSelectionLimit(), 12);
    EXPECT_EQ(player.diamonds, 20000 - 2750);
    EXPECT_FALSE(header.button);
}

TEST(SuperVillain, ItsBoxAtEveryStageAndItsRelicsFit)
{
    const auto visit = [](ScreenCheck& check) {
        const auto look = [&](const char* name) { check.Look(name, Game().menuSocial); };
        GiveAllRelics();
        OpenMenu(check.game, Castle());
        ScrollTo(check.game, RELICS);
        check.Look("relics", Game().menuBuilding);

        Game().bottomBarManager->SwitchTab(TAB_SOCIAL);
        Heroes().superVillainCounter = 0;
        look("villain-timer");
        Heroes().SetSuperVillainReadyStatus();
        Heroes().SetSuperVillainPickStatus();
        look("villain-picks");
        // The hero made here is the one that superVillain leads to, so this has to come before his
        // level is raised and the combat starts.
        Heroes().AddToSpawningQueue(HeroFactory().CreateHero(true));
        Heroes().superVillain->level += 2;
        look("villain-city");
        Heroes().StartSuperVillainCombat();
        look("villain-combat");
    };
    InEverySize(visit, "grown");
}
