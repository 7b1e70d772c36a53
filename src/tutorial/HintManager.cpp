/*
 * Chooses short tips and shows one box at a time. Update runs the clocks and opens the tip waiting
 * in queuedHint or, after enough quiet, lets Scan pick one; RequestHint is the direct way in, and
 * all of them end in ShowHint. currentHintShowing is the lock between them: it stays set until the
 * box reports that it has closed, so RemoveHint alone doesn't free the way. InitHintManager or
 * PostLoadGame has to fill the list first, since Find knows just what is in it.
 */
#include "tutorial/HintManager.h"

#include "buildings/BuildingManager.h"
#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "core/Sums.h"
#include "items/InventoryItemData.h"
#include "tutorial/HintData.h"
#include "tutorial/screens/HintPrefab.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/hud/BottomBarObject.h"

namespace
{
using enum HintType;

// Seconds without a box
constexpr float QUIET_BEFORE_REQUEST = 5.0f, QUIET_BEFORE_SCAN = 30.0f, SCAN_INTERVAL = 5.0f;
constexpr float LONGER_ON_HERO_BOARD = 3.0f;

/// Nobody is told to build what stands already.
constexpr std::pair<HintType, BuildingType> BUILDING_HINTS[] = {
    { HINT_GRAVEYARD, BuildingType::GRAVEYARD }, { HINT_WEAPON_SMITH, BuildingType::WEAPON_SMITH },
    { HINT_TEMPLE, BuildingType::TEMPLE },       { HINT_TRAINER, BuildingType::TRAINER },
    { HINT_CASTLE, BuildingType::CASTLE },       { HINT_STATUE, BuildingType::STATUE },
    { HINT_BOTANIST, BuildingType::BOTANIST },
};
}

HintManager::HintManager() = default;
HintManager::~HintManager() = default;

// ---- Life

void HintManager::VisitFields(FieldVisitor& visit)
{
    visit("hints", hints);
    visit("tabsWithNews", tabsWithNews);
    visit("buildingsSeen", buildingsSeen);
}

// Text and limits are left out: FillHintList sets them again from its table, so a changed row also
// reaches old saved games.
void HintData::VisitFields(FieldVisitor& visit)
{
    visit("hintType", hintType);
    visit("showCount", showCount);
    visit("done", done);
    visit("cooldownTime", cooldownTime);
}

void HintManager::InitHintManager()
{
    FillHintList();
    GameEventManager::instance->Register(this);
}

void HintManager::PostLoadGame()
{
    // The list is emptied first, so Find sees just the entries kept so far: of two with the same
    // type the first stays. Null entries and types out of range are dropped.
    for (const Ref<HintData>& saved : std::exchange(hints, {}))
        if (saved && saved->hintType >= HINT_SEND_UNICORN && saved->hintType < HINT_MAX_HINT && !Find(saved->hintType))
            hints.push_back(saved);
    InitHintManager();
    // Needs the filled list: each of these types has a row in HINT_ROWS, so Find can't return null
    // here, and maxDone is already set.
    for (const auto& [type, building] : BUILDING_HINTS)
        if (Game().buildingManager->GetBuildingCountByType(building) > 0)
            Find(type)->done = Find(type)->maxDone;
}

void HintManager::Dispose()
{
    GameEventManager::instance->Unregister(this);
    if (currentHintShowingObject)
        currentHintShowingObject->Dispose();
}

// ---- Showing

HintData* HintManager::Find(HintType type) const
{
    for (const Ref<HintData>& hint : hints)
        if (hint->hintType == type)
            return hint;
    return nullptr;
}

void HintManager::Update(float seconds)
{
    const GameManager& game = Game();
    if (!game.edition.SHOW_HINTS)
        return;
    if (!currentHintShowing)
        requestNextHintTimer += seconds;
    // The delay runs down just while the town is open, but also behind an open box; a tip that
    // falls due there comes once the box has closed. A delay of 1 with steps of 0.25 seconds ends
    // in the fourth step.
    if (queuedHint && game.IsCityTabActive() && (queuedHintDelay -= seconds) <= 0.0f && !currentHintShowing)
        ShowHint(*std::exchange(queuedHint, nullptr));
    for (const Ref<HintData>& hint : hints)
        hint->cooldownTime += seconds;
    if (!currentHintShowing && requestNextHintTimer >= QUIET_BEFORE_SCAN && !game.IsPaused() && game.IsCityTabActive())
        Scan();
}

void HintManager::Scan()
{
    for (const Ref<HintData>& hint : hints)
    {
        if (!hint->MayShowHint() || !Fits(hint->hintType))
            continue;
        // The flag is used up by the showing; left set, the tip would fit again after its rest.
        if (hint->hintType == HINT_MULTIPLE_BUILDING_SPECIAL_SELECTION)
            triggerMultipleSpecialHint = false;
        requestNextHintTimer = 0.0f;
        return ShowHint(*hint);
    }
    // Nothing fits: from 30 the timer falls to 25, so the next scan comes about five seconds later
    // and not in the next frame.
    requestNextHintTimer -= SCAN_INTERVAL;
}

void HintManager::ShowHint(HintData& hint)
{
    // Queued tips get here without a look at their limits, yet they count as shown and start their
    // rest like the others.
    hint.cooldownTime = 0.0f;
    Grow(hint.showCount, 1);
    currentHintShowing = &hint;

    float showTime = HINT_SHOW_TIME, offsetY = BottomBarObject::BADGE_OVERHANG;
    if (HintPrefab::AllowHintOnSelectionOverlay(hint.hintType))
    {
        showTime *= LONGER_ON_HERO_BOARD;
        offsetY = 0.0f;
        if (GameManager::GetSquatness() > 0.0f) // the board needs the room: the box lies over the bar
            offsetY = -Game().bottomBarManager->GetBottomBarHeight() / GameManager::GetDefaultScale();
    }
    currentHintShowingObject = PrefabFactory::Create(PrefabFactory::HINT_PREFAB)->Get<HintPrefab>();
    currentHintShowingObject->Create(ComposeText(hint), showTime, offsetY, hint.hintType);
}

void HintManager::OnEventReceived(const GameEvent& event)
{
    if (!currentHintShowing)
        return;
    const HintType shown = currentHintShowing->hintType;
    const bool sendsUnicorn = shown == HINT_SEND_UNICORN || shown == HINT_TUTORIAL_HERO_LEAVES;
    // Just this event frees the way for the next tip; the cases below only start the fading. A
    // purchase closes the gift tip once Fits fails, so buying something else leaves it up while
    // the gift waits.
    if (event.eventType == GAME_EVENT_FINISH_CLOSE_HINT)
        currentHintShowing = nullptr;
    else if ((event.eventType == GAME_EVENT_UNICORN_START_TELL_UNICORN && sendsUnicorn) ||
             (event.eventType == GAME_EVENT_BUY_OFFER_FINISH && shown == HINT_COLLECT_FREE_SHIT && !Fits(shown)))
        RemoveHint();
}

// ---- What others ask for

bool HintManager::IsHintAvailable(HintType type) const
{
    const HintData* hint = Find(type);
    return hint && hint->IsAvailable();
}

void HintManager::RequestHint(HintType type)
{
    // The request is dropped, not kept for later. Scan sets the timer to 0, so requests fail for
    // about five seconds after its tip has closed.
    if (currentHintShowing || requestNextHintTimer <= QUIET_BEFORE_REQUEST)
        return;
    if (HintData* hint = Find(type); hint && hint->MayShowHint())
        ShowHint(*hint);
}

void HintManager::QueueHint(HintType type, float delay)
{
    // A type without an entry gives null and so empties the queue.
    queuedHint = Find(type);
    queuedHintDelay = delay;
}

void HintManager::SolveHint(HintType type)
{
    HintData* hint = Find(type);
    if (!hint)
        return;
    Grow(hint->done, 1);
    // A tip that was followed before its turn must not come up any more.
    if (hint == queuedHint)
        queuedHint = nullptr;
    if (hint == currentHintShowing)
        RemoveHint();
}

void HintManager::SolveHintToBuild(BuildingType built)
{
    for (const auto& [hint, building] : BUILDING_HINTS)
        if (building == built)
            SolveHint(hint);
}

void HintManager::RemoveHint()
{
    if (currentHintShowingObject)
        currentHintShowingObject->FadeOut();
}

void HintManager::ShowBossDefeatHint(const InventoryItemData& monster, int points)
{
    // ComposeText reads these when the box opens, so a second boss before that replaces the
    // figures of the first.
    lastBossLevel = monster.level;
    lastBossHeroesDefeated = monster.monsterKills;
    lastBossAP = points;
    QueueHint(HINT_BOSS, 0.0f);
}

void HintManager::ShowSuperVillainDefeatHint(const InventoryItemData& monster, int points)
{
    lastSuperVillainLevel = monster.level;
    lastSuperVillainAP = points;
    QueueHint(HINT_SUPER_VILLAIN_DEFEATED, 0.0f);
}

void HintManager::ShowWorkerRequestFinished(int workerPoints, int trainingPoints)
{
    lastWorkerRequestWP = workerPoints;
    lastWorkerRequestIP = trainingPoints;
    QueueHint(HINT_WORKER_REQUEST_FINISHED, 0.0f);
}

void HintManager::ShowSeasonEndHint(int amount)
{
    lastSeasonCurrency = amount;
    QueueHint(HINT_SEASON_END, 0.0f);
}
