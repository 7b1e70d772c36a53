/*
 * Keeps the city's heroes going step by step. New ones are made by HeroFactory, wait in
 * spawningQueue, enter one at a time through SpawnHero and live in heroList until LeaveCity takes
 * them out. Update drives it all: it first lets in and calls heroes, then runs each hero through
 * UpdateHero, where tiredness, lack of gold or lack of needs starts a countdown that ends in the
 * departure. The player's count of heroes is kept beside the lists, not by them: LetQueuedHeroIn
 * raises it and LeaveCity has it lowered, so other callers of SpawnHero and RemoveHero must see to
 * it themselves.
 */
#include "heroes/HeroManager.h"

#include "buildings/BuildingManager.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "heroes/HeroFactory.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Plant.h"
#include "heroes/NeedOf.h"
#include "quests/QuestManager.h"
#include "shop/VIPData.h"
#include "tutorial/HintManager.h"
#include "tutorial/TutorialManager.h"

#include <algorithm>
#include <cmath>

namespace
{
bool HoldsBoss(const BuildingData& building)
{
    return building.bGroup == BuildingGroup::DUNGEON && building.bossCount >= 1;
}

HeroUnit* CreateUnit(float x, float y)
{
    return CityMapManager::CreateOnMap(PrefabFactory::HERO_OBJECT, { x, y })->Get<HeroUnit>();
}

/// Once the figure is whole.
void PlaceUnit(HeroUnit& unit, float x, float y, Direction direction)
{
    unit.SetPosition(x, y);
    unit.SetDirection(direction);
    // SetVisible reaches only figures that exist when it is called, so one made while another tab
    // is open has to start hidden.
    if (!Game().IsCityTabActive())
        unit.SetVisible(false);
}

// Only starts the countdown; UpdateHero runs it down and acts on it. A second call would overwrite
// the first countdown, so callers check requestLeaveCity beforehand.
void DecideToLeave(HeroData& hero, float countdown)
{
    hero.requestLeaveCity = true;
    hero.requestLeaveCityCountdown = countdown;
}

/// Until there is a tavern, nobody gets too tired to stay.
void TireHero(HeroData& hero, bool hasTavern, float seconds)
{
    // Points per second: a full 100 lasts 800 seconds outside and 4000 inside a building.
    constexpr float OUTSIDE = 0.125f, INSIDE = 0.025f, KEPT_WITHOUT_TAVERN = 10.0f;
    // The test comes before the loss, so without a tavern endurance stops just under 10 and stays
    // there.
    if (hasTavern || hero.endurance >= KEPT_WITHOUT_TAVERN)
        hero.endurance -= (hero.inBuilding ? INSIDE : OUTSIDE) * seconds;
    if (hero.endurance <= 0.0f && !hero.requestLeaveCity && hasTavern)
        DecideToLeave(hero, 0.0f);
}

void GrowNeeds(HeroData& hero, bool hasTavern, float seconds)
{
    // A modifier climbs from 0 to 1 in about 30 seconds.
    constexpr float PATIENCE_PER_SECOND = 0.03333f;
    int wanted = 0;
    for (int need = 0; need < static_cast<int>(HeroNeed::MAX_NEEDS); ++need)
    {
        hero.needModifier[need] = std::min(hero.needModifier[need] + PATIENCE_PER_SECOND * seconds, 1.0f);
        if (hero.GetNeed(need) > 0.0f)
            wanted += hero.needCount[need];
        // Only needs the hero still has a count for grow, at a quarter of the pace above: 0.1 more
        // takes about 12 seconds. Growth stops once motivationCut is reached.
        if (hero.needCount[need] >= 1 && hero.needs[need] < hero.motivationCut)
            hero.needs[need] += PATIENCE_PER_SECOND / 4.0f * seconds;
    }
    // With nothing left to want the hero goes, but never out of the middle of a visit: inside a
    // building the decision waits for a later step.
    if (wanted == 0 && hasTavern && !hero.inBuilding)
        DecideToLeave(hero, 1.0f);
}

float DistanceToTap(const HeroUnit& unit, float height, float x, float y)
{
    // The result stays squared, to be compared with TAP_DISTANCE without a root. The height moves
    // the point that is measured from the unit's position to the part of the figure a player aims
    // at.
    const float dx = unit.GetPositionX() - x, dy = unit.GetPositionY() + height - y;
    return dx * dx + dy * dy;
}
}

HeroManager::HeroManager() = default;
HeroManager::~HeroManager() = default;

// --- Who comes ---

void HeroManager::Update(float seconds)
{
    if (Game().IsPaused())
        return;
    // The queue is served before anybody is called, so a hero called in this step enters in the
    // next one at the earliest.
    LetQueuedHeroIn(seconds);
    CallHeroForBoss(seconds);
    FillEmptyTown(seconds);

    Link<HeroData> sampled;
    if (!heroList.empty())
    {
        // One hero a step is the sample that all others are compared with, which spares comparing
        // every pair: with 20 heroes each has its turn every 20 steps. The remainder also brings
        // the counter back into range after the list has shrunk.
        currentCheckingUnitCounter = (currentCheckingUnitCounter + 1) % static_cast<int>(heroList.size());
        sampled = heroList[currentCheckingUnitCounter];
    }
    UpdateSuperVillain(seconds);

    // LeaveCity erases from heroList, which would break a loop over the list itself.
    const std::vector<Ref<HeroData>> heroes = heroList; // some leave on the way
    for (const Ref<HeroData>& hero : heroes)
    {
        if (sampled)
            SlowDownBehind(hero, sampled);
        UpdateHero(hero, seconds);
    }
    UpdateCatColors();
    UpdateThieves(sampled);
    UpdatePlants(seconds);
    UpdateSeeds(seconds);
}

void HeroManager::LetQueuedHeroIn(float seconds)
{
    constexpr float BETWEEN_TWO = 1.0f;
    if (spawningQueue.empty())
        return;
    // Runs only while somebody waits, so the rest of the last pause is still due when the next
    // hero joins an empty queue.
    spawnT -= seconds;
    if (spawnT >= 0.0f)
        return;
    spawnT = BETWEEN_TWO;
    // Takes its own reference before the queue gives up its one.
    const Ref<HeroData> hero = spawningQueue.front();
    spawningQueue.erase(spawningQueue.begin());
    SpawnHero(hero);
    // SpawnHero leaves the player's count alone. Raising it here makes up for the place in the
    // queue that CountHeroesAndComing has just lost.
    Game().playerData->AddHero();
}

void HeroManager::CallHeroForBoss(float seconds)
{
    constexpr float BETWEEN_TWO = 12.0f;
    spawnForBossCheckDelay -= seconds;
    // Has to stand before the early return, or the pause between two seasonal heads would pass
    // only once every 12 seconds.
    if (heroSeasonHeadAvailable >= 1)
        heroSeasonHeadBlockCounter -= seconds;
    if (spawnForBossCheckDelay > 0.0f)
        return;
    spawnForBossCheckDelay = BETWEEN_TWO;
    const auto& buildings = Game().buildingManager->buildingList;
    // Queued heroes count against the limit too: with a limit of 10, 8 in the city and 1 waiting,
    // one more is called and the next check calls nobody.
    bossMode =
        CountHeroesAndComing() < Game().playerData->GetMaxHeroCount() &&
        std::any_of(buildings.begin(), buildings.end(), [](const auto& building) { return HoldsBoss(*building); });
    if (bossMode)
        AddToSpawningQueue(HeroFactory().CreateHero());
}

/// Nobody there and hardly a way to call anybody: then a hero comes by itself.
void HeroManager::FillEmptyTown(float seconds)
{
    PlayerData& player = *Game().playerData;
    if (CountHeroesAndComing() != 0)
    {
        // Drops a wait that has begun, so the next time the town is empty it starts from its full
        // length.
        freeSpawnEnabled = false;
        return;
    }
    if (player.vipHeroCallDailyLimit >= 1 && player.HasVIPReward(VIPReward::SPAWN_RANDOM_HERO))
    {
        HeroFactory factory;
        // These two make the count nonzero, so the next step doesn't come here again.
        AddToSpawningQueue(factory.CreateHero());
        AddToSpawningQueue(factory.CreateHero());
        player.vipHeroCallDailyLimit -= 2;
        return;
    }
    const int calls = player.sendUnicorn + player.unicornFood;
    if (calls >= 5)
        return;
    if (!freeSpawnEnabled)
    {
        freeSpawnEnabled = true;
        // The more calls the player has left, the longer the wait: 10 seconds with none, 70 with
        // four, and from five on nobody comes. The length is fixed when the wait begins.
        freeSpawnTimer = 10.0f + 15.0f * calls;
    }
    freeSpawnTimer -= seconds;
    if (freeSpawnTimer >= 0.0f)
        return;
    freeSpawnEnabled = false;
    AddToSpawningQueue(HeroFactory().CreateHero());
}

int HeroManager::CountHeroesAndComing() const
{
    return Game().playerData->heroCount + static_cast<int>(spawningQueue.size());
}

void HeroManager::AddToSpawningQueue(Ref<HeroData> hero)
{
    if (hero->isSuperVillain)
    {
        // A super villain has the status of being in the city as soon as it is queued, and picks
        // still pending on the board lapse.
        superVillainPickCounter = 0;
        hasSuperVillain = true;
        superVillainStatus = SuperVillainStatus::CITY;
        superVillain = hero;
        superVillainID = hero->uniqueID;
    }
    spawningQueue.push_back(std::move(hero));
}

void HeroManager::SpawnHero(Ref<HeroData> hero)
{
    // One tile outside the left edge, in the middle of the entry row: with tiles of 64 pixels x is
    // -64 and y lies 32 pixels into the row.
    HeroUnit* unit =
        CreateHero(static_cast<float>(-tileSize), tileSize * (CityMapManager::HERO_ENTER_Y + 0.5f), hero, EAST);
    if (hero->isSuperVillain)
    {
        // Repeats what AddToSpawningQueue did, for a super villain that is spawned without having
        // queued.
        superVillain = hero;
        superVillainID = hero->uniqueID;
    }
    else
        RollForSeasonHead(unit, 5);
    heroList.push_back(hero);
    FindDestination(hero);
    UpdateWaypoint(hero);
    Game().questManager->TriggerInviteHeroesEvent(*hero);
}

HeroUnit* HeroManager::CreateHero(float x, float y, HeroData* hero, Direction direction)
{
    HeroUnit* unit = CreateUnit(x, y);
    // Comes before the head and the weapon, whose calls take no arguments and can go only by what
    // the unit already holds.
    unit->SetHero(hero);
    unit->sceneObject->SetScale(hero->heroRace == HeroRace::DWARF ? 0.78f : 0.88f);
    unit->AddHeadToHero();
    unit->AddWeaponToHero();
    PlaceUnit(*unit, x, y, direction);
    return unit;
}

HeroUnit* HeroManager::CreateNpc(float x, float y, NpcData* npc, Direction direction)
{
    HeroUnit* unit = CreateUnit(x, y);
    unit->SetNpc(npc);
    if (npc->npcStyle == NPCStyle::THIEF)
    {
        unit->sceneObject->SetScale(0.84f);
        unit->AddHeadToHero();
        unit->AddWeaponToHero();
    }
    else
    {
        unit->sceneObject->SetScale(0.88f);
        // Every style other than the thief is treated as a cat.
        WelcomeCat(npc);
    }
    PlaceUnit(*unit, x, y, direction);
    return unit;
}

// --- One hero's step ---

/// Two heroes who walk the same way don't cover each other for long: the one behind slows down.
void HeroManager::SlowDownBehind(HeroData* hero, HeroData* sampled)
{
    HeroUnit *unit = hero->unit, *other = sampled->unit;
    if (!other || !unit || unit == other || unit->GetDirection() != other->GetDirection())
        return;
    // Whoever is slowed already, indoors or standing still is left alone, so the effect doesn't
    // pile up.
    if (hero->inBuilding || sampled->inBuilding || unit->IsSlowedDown() || other->IsSlowedDown() ||
        hero->pauseMovement > 0.0f)
        return;
    const Direction direction = other->GetDirection();
    const bool vertical = IsVertical(direction);
    const float dx = unit->GetPositionX() - other->GetPositionX(), dy = unit->GetPositionY() - other->GetPositionY();
    if (std::fabs(dx) + std::fabs(dy) >= (vertical ? 16.0f : 48.0f))
        return;
    // One entry for each Direction, in the order of its values: walking toward smaller y, larger
    // y, larger x, smaller x. For the third, a hero at x 100 and a sampled one at 130 give dx -30,
    // so the hero is behind. A tie also names exactly one of them; if both slowed down, they would
    // stay together.
    const bool heroIsBehind[] = { dy >= 0.0f, (dy < 0.0f), dx <= 0.0f, (dx > 0.0f) };
    HeroUnit* behind = heroIsBehind[direction] ? unit : other;
    if (vertical)
        behind->SlowDown(0.8f, 1.0f);
    else
        behind->SlowDown(0.7f, 1.5f);
}

void HeroManager::UpdateHero(HeroData* hero, float seconds)
{
    const bool hasTavern = Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_BUILD_TAVERN);

    // Testing requestLeaveCity keeps a penniless hero's countdown from starting afresh in every
    // step.
    if (hero->gold == 0 && !hero->isSuperVillain && !hero->requestLeaveCity)
    {
        DecideToLeave(*hero, 1.0f);
        if (NeedOf fight(*hero, HeroNeed::MONSTER); fight.count >= 1)
        {
            fight.count = 0;
            fight.modifier = 0.0f;
        }
    }
    // Must come before GrowNeeds, which doesn't look at requestLeaveCity itself and could replace
    // the countdown that tiredness has just set.
    TireHero(*hero, hasTavern, seconds);
    if (!hero->requestLeaveCity)
        GrowNeeds(*hero, hasTavern, seconds);
    if (!hero->inBuilding)
    {
        hero->health = std::min(hero->health + seconds, hero->maxHealth);
        hero->mana = std::min(hero->mana + seconds, hero->maxMana);
        hero->stamina = std::min(hero->stamina + seconds, hero->maxStamina);
    }
    if (hero->busyTimer > 0.0f)
        hero->busyTimer -= seconds;
    if (hero->leaveAfterServiceDoneCountdown > 0.0f)
        hero->leaveAfterServiceDoneCountdown -= seconds;
    // TireHero may have gone a little below zero.
    hero->endurance = std::clamp(hero->endurance, 0.0f, 100.0f);

    if (!hero->requestLeaveCity)
        return;
    // The countdown runs on below zero: one that starts at 1 brings the verdict after 6 seconds
    // and the departure after 121.
    constexpr float VERDICT_AT = -5.0f, GONE_AT = -120.0f;
    hero->requestLeaveCityCountdown -= seconds;
    if (hero->requestLeaveCityCountdown <= VERDICT_AT && !hero->resultEmoteShown)
        ShowFinalResultEmote(hero);
    // Whoever is in a building goes when the building lets go.
    if (hero->requestLeaveCityCountdown <= GONE_AT && !hero->inBuilding)
        LeaveCity(hero);
}

// --- Who goes ---

void HeroManager::LeaveCity(HeroData* hero)
{
    Game().playerData->RemoveHero(*hero);
    RemoveHero(hero);
}

void HeroManager::RemoveHero(HeroData* hero)
{
    // The lists may hold the last references, and the hero is still used after they are cleared.
    const Ref<HeroData> kept = hero;
    if (hero->isSuperVillain)
        OnSuperVillainGone();
    Game().buildingManager->ForgetHero(hero);
    std::erase(heroList, kept);
    std::erase(spawningQueue, kept);
    if (hero->unit)
        hero->unit->Dispose();
    hero->Leave();
}

void HeroManager::RemoveAllHeroes()
{
    // Ends only because each removal shortens its list; RemoveHero does so by erasing the hero.
    // The player's count isn't touched here.
    while (!heroList.empty())
        RemoveHero(heroList.back());
    while (!npcList.empty())
        RemoveNpc(npcList.back());
    while (!plantList.empty())
        RemovePlant(plantList.back());
    for (const Link<Seed>& seed : seedList)
        if (seed)
            seed->sceneObject->Destroy();
    seedList.clear();
}

void HeroManager::ShowFinalResultEmote(HeroData* hero)
{
    const int cityLevel = Game().playerData->cityLevel, limit = HeroData::GetFailLimit(cityLevel);
    hero->EndEmote();

    int partly = 0, fully = 0;
    for (int fails : hero->needFails)
    {
        // With a limit of 3, one or two fails count as partly and three or more as fully; a need
        // without fails counts as neither.
        partly += fails >= 1 && fails < limit;
        fully += fails >= limit;
    }
    // These caps just meet the bounds for RESULT_HAPPY, so a hero in a young city never leaves
    // with a worse verdict.
    if (cityLevel < 3)
    {
        partly = std::min(partly, 2);
        fully = std::min(fully, 1);
    }
    // Stays when no bound below fits. Three partly and one fully failed needs give RESULT_OKAY,
    // five partly failed ones RESULT_ANGRY.
    Emote verdict = Emote::RESULT_ANGRY;
    if (partly == 0 && fully == 0)
        verdict = Emote::RESULT_VERY_HAPPY;
    else if (fully <= 1 && partly <= 2)
        verdict = Emote::RESULT_HAPPY;
    else if (fully <= 2 && partly <= 4)
        verdict = Emote::RESULT_OKAY;
    hero->RequestEmote(verdict, true);
    hero->resultEmoteShown = true;
}

// --- Seasonal heads ---

void HeroManager::RollForSeasonHead(HeroUnit* unit, int odds)
{
    const SeasonType season = Game().playerData->currentSeasonType;
    // The block counter must have fallen below zero, not just to it; CallHeroForBoss runs it down,
    // and only while heads are available.
    if (heroSeasonHeadBlockCounter >= 0.0f || heroSeasonHeadAvailable <= 0 ||
        (season != SeasonType::HALLOWEEN && season != SeasonType::WINTER))
        return;
    if (Game().random.Range(0, odds) == 0)
        SetSeasonHead(unit);
}

void HeroManager::SetSeasonHead(HeroUnit* unit)
{
    if (!unit || !unit->heroData)
        return;
    unit->SetSeasonHead(true);
    PlaySFX(unit->heroData->heroGender == HeroGender::MALE ? SFX::SEASON_MALE : SFX::SEASON_FEMALE);
    // Season, stock and pause are checked in RollForSeasonHead, not here, so a direct call uses up
    // a head and starts the pause as well.
    --heroSeasonHeadAvailable;
    heroSeasonHeadBlockCounter = static_cast<float>(Game().random.Range(10, 30));
    if (Game().hintManager->IsHintAvailable(HintType::HINT_SEASON_HEAD))
        Game().hintManager->RequestHint(HintType::HINT_SEASON_HEAD);
}

// --- All at once ---

void HeroManager::SetVisible(bool visible)
{
    // Queued heroes are left out because they get their figure only in SpawnHero.
    for (const Ref<HeroData>& hero : heroList)
        if (hero->unit)
            hero->unit->SetVisible(visible);
    for (const Ref<NpcData>& npc : npcList)
        if (npc->unit)
            npc->unit->SetVisible(visible);
    for (const Ref<PlantData>& plant : plantList)
        if (plant->unit)
            plant->unit->SetVisible(visible);
    for (const Link<Seed>& seed : seedList)
        if (seed)
            seed->SetVisible(visible);
}

void HeroManager::UpdateHeroMovementSpeed()
{
    for (const Ref<HeroData>& hero : heroList)
        if (hero->unit)
            hero->unit->UpdateHeroMovementSpeed();
}

void HeroManager::ModifyHeroNeedsInTutorial(HeroNeed need, float add)
{
    const int index = static_cast<int>(need);
    for (const Ref<HeroData>& hero : heroList)
        if (hero->needs.at(index) > 0.0f)
        {
            // Only needs already above zero are raised, so nobody gets a new one: 0.8 plus 0.5
            // ends at 1. The full modifier spares the hero the slow climb in GrowNeeds.
            hero->needs[index] = std::min(hero->needs[index] + add, 1.0f);
            hero->needModifier[index] = 1.0f;
        }
}

// --- Lookups ---

HeroData* HeroManager::FindHeroById(int id) const
{
    // Gives null for an unknown id, so callers have to check.
    const auto found =
        std::find_if(heroList.begin(), heroList.end(), [&](const auto& hero) { return hero->uniqueID == id; });
    return found == heroList.end() ? nullptr : found->Get();
}

/// How far a tap may be from what it means, squared.
constexpr float TAP_DISTANCE = 64.0f * 64.0f;

HeroData* HeroManager::FindHeroByPosition(float x, float y, bool seasonHeadPrio) const
{
    HeroData* nearest = nullptr;
    float shortest = TAP_DISTANCE;
    for (const Ref<HeroData>& hero : heroList)
    {
        if (hero->inBuilding || !hero->unit)
            continue;
        // A quarter of the squared distance is half the distance: a seasonal head 100 pixels away
        // counts as 50 and beats a hero at 60. It also doubles the reach of the tap to 128 pixels.
        const float distance =
            DistanceToTap(*hero->unit, 64.0f, x, y) * (seasonHeadPrio && hero->seasonHead ? 0.25f : 1.0f);
        if (distance >= shortest)
            continue;
        shortest = distance;
        nearest = hero;
    }
    return nearest;
}

NpcData* HeroManager::FindNpcByPosition(float x, float y) const
{
    NpcData* nearest = nullptr;
    // Starting at the limit makes it the bound as well: with nobody nearer than 64 pixels the
    // result stays null. Of two equally near, the earlier in the list wins.
    float shortest = TAP_DISTANCE;
    for (const Ref<NpcData>& npc : npcList)
        if (npc->unit)
            if (const float distance = DistanceToTap(*npc->unit, 8.0f, x, y); distance < shortest)
            {
                shortest = distance;
                nearest = npc;
            }
    return nearest;
}

bool HeroManager::IsStreet(int x, int y) const
{
    return Game().cityMapManager->IsStreet(x, y);
}
