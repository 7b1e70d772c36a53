/*
 * Runs the super villain's cycle: cooldown, ready to be called, a choice of candidates, combat,
 * outcome and cooldown again. The state lies in superVillainStatus, a time stamp and two counters,
 * one for calls left and one for picks; UpdateSuperVillain moves it on with time, and the other
 * methods on events. The second half keeps a level for each kind of villain the town has met.
 */
#include "core/GameManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "heroes/HeroManager.h"
#include "ui/hud/BottomBarManager.h"

#include <algorithm>

namespace
{
// Both the length of the queue and the bound of the draw. RefreshSuperVillainPicks ends only if
// the draw can give this many different values.
constexpr int VILLAIN_KINDS = 6;
}

/// No villain is here or chosen: the next may be called, or the cooldown runs.
void HeroManager::UpdateSuperVillain(float seconds)
{
    // Below this city level nothing moves, the combat time included.
    if (Game().playerData->cityLevel < PlayerData::SUPER_VILLAIN_MIN_CITY_LEVEL)
        return;
    if (!hasSuperVillain && superVillainPickCounter <= 0)
    {
        constexpr int64_t COOLDOWN = PlayerData::SUPER_VILLAIN_COOLDOWN * PlayerData::TICKS_TO_SECOND;
        // A stamp from later than now, as after a change of the clock, counts as now.
        superVillainTimeTick = std::min(superVillainTimeTick, GameManager::Now());
        // Calls that are left over need no further cooldown.
        if (superVillainCounter >= 1)
            superVillainStatus = SuperVillainStatus::READY;
        else if (GameManager::Now() - superVillainTimeTick < COOLDOWN)
            superVillainStatus = SuperVillainStatus::TIMER;
        else
        {
            // This fills the counter, so the next update takes the first branch and the news is
            // added just once.
            SetSuperVillainReadyStatus();
            AddNews(TAB_SOCIAL);
        }
    }
    if (superVillainStatus == SuperVillainStatus::COMBAT)
        superVillainCombatTimeLeft = std::max(superVillainCombatTimeLeft - seconds, 0.0f);
}

int HeroManager::GetSuperVillainCooldownLeft() const
{
    // Not limited here: once the cooldown is over the result need not be positive.
    return PlayerData::SUPER_VILLAIN_COOLDOWN - PlayerData::SecondsSince(superVillainTimeTick);
}

void HeroManager::SetSuperVillainReadyStatus()
{
    superVillainTimeTick = GameManager::Now();
    superVillainStatus = SuperVillainStatus::READY;
    superVillainCounter = PlayerData::SUPER_VILLAIN_MAX_COUNTER;
}

void HeroManager::SetSuperVillainPickStatus()
{
    // The cooldown is counted from this moment, unless OnSuperVillainGone sets a later stamp.
    superVillainTimeTick = GameManager::Now();
    RefreshSuperVillainPicks();
    superVillainStatus = SuperVillainStatus::PICKS;
    --superVillainCounter;
}

void HeroManager::RefreshSuperVillainPicks()
{
    // While this counter is above zero, UpdateSuperVillain leaves the status alone, so the choice
    // stays open.
    superVillainPickCounter = PlayerData::SUPER_VILLAIN_MAX_PICK_COUNTER;
    superVillainIDQueue.clear();
    while (superVillainIDQueue.size() < VILLAIN_KINDS)
    {
        // The board's own sequence, so that a board that was lost comes again.
        const int kind = Game().heroBoardRandom.Range(0, VILLAIN_KINDS);
        // Kinds already drawn are skipped, so the queue ends up holding each kind once, in random
        // order.
        if (std::find(superVillainIDQueue.begin(), superVillainIDQueue.end(), kind) == superVillainIDQueue.end())
            superVillainIDQueue.push_back(kind);
    }
}

void HeroManager::StartSuperVillainCombat()
{
    AddNews(TAB_SOCIAL);
    superVillainStatus = SuperVillainStatus::COMBAT;
    superVillainCombatTimeLeft = PlayerData::SUPER_VILLAIN_COMBAT_TIME;
}

void HeroManager::FinishSuperVillainCombat(bool victory)
{
    // Records the outcome only, which also stops the combat time. The villain still counts as
    // present until OnSuperVillainGone.
    superVillainStatus = victory ? SuperVillainStatus::DEFEATED : SuperVillainStatus::FAILED;
}

void HeroManager::OnSuperVillainGone()
{
    hasSuperVillain = false;
    // The cooldown starts when the villain goes, not when it was called. If calls are left, the
    // next is ready at once.
    superVillainTimeTick = GameManager::Now();
    superVillainStatus = superVillainCounter <= 0 ? SuperVillainStatus::TIMER : SuperVillainStatus::READY;
    if (superVillainStatus == SuperVillainStatus::READY)
        AddNews(TAB_SOCIAL);
    superVillain = nullptr;
    superVillainID = -1;
}

SuperVillainData* HeroManager::FindSuperVillainKind(const HeroData* hero) const
{
    // Class, gender and race together make the kind, so all villains that share them share one
    // level.
    for (const Ref<SuperVillainData>& kind : superVillainList)
        if (kind->heroClass == hero->heroClass && kind->heroGender == hero->heroGender &&
            kind->heroRace == hero->heroRace)
            return kind;
    return nullptr;
}

// Asking is enough to register a kind: the first question stores it at level 20, and later ones
// return the stored level.
int HeroManager::GetSuperVillainLevel(const HeroData* hero)
{
    constexpr int FIRST_LEVEL = 20;
    if (const SuperVillainData* met = FindSuperVillainKind(hero))
        return met->level;
    Ref<SuperVillainData> kind = Make<SuperVillainData>();
    kind->heroClass = hero->heroClass;
    kind->heroGender = hero->heroGender;
    kind->heroRace = hero->heroRace;
    kind->level = FIRST_LEVEL;
    superVillainList.push_back(kind);
    return FIRST_LEVEL;
}

void HeroManager::IncreaseSuperVillainLevel(const HeroData* hero)
{
    constexpr int HIGHEST = 60;
    SuperVillainData* kind = FindSuperVillainKind(hero);
    // The level never rises above the city's or above 60: at city level 35 a villain of 34 becomes
    // 35 and stays there. A kind not yet met is left out.
    if (kind && kind->level < std::min(Game().playerData->cityLevel, HIGHEST))
        ++kind->level;
}
