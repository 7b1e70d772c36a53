/*
 * Adds and removes the city's visitors other than heroes, keeps count of the cats and their
 * colours, and lets thieves rob a hero who comes near. npcList holds the visitors, and the cat
 * totals of the player have to keep step with it. SpawnNpc checks the limit but doesn't count:
 * WelcomeCat adds a new cat to the total, and RemoveNpc takes it off again.
 */
#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "heroes/HeroManager.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/NeedOf.h"
#include "quests/achievements/AchievementManager.h"

#include <algorithm>
#include <cmath>

namespace
{
/// Seconds within which all cats must be petted.
constexpr float PETTED_TOGETHER = 4.0f;

bool IsCat(const NpcData& npc)
{
    return npc.npcStyle == NPCStyle::CAT_BABY;
}

// catMaxCount is the highest total so far and doesn't fall when a cat leaves. The achievement is
// updated last, when both numbers are right.
void OnCatCountChanged(int change)
{
    PlayerData& player = *Game().playerData;
    player.catTotalCount += change;
    player.catMaxCount = std::max(player.catMaxCount, player.catTotalCount);
    Game().achievementManager->UpdateSpecialCatsAchievementResult();
}

// Adds the distances along both axes: 10 and 13 are within reach, 12 and 12 are not.
bool IsWithinReach(const HeroUnit& thief, const HeroUnit& hero)
{
    return std::fabs(thief.GetPositionX() - hero.GetPositionX()) +
               std::fabs(thief.GetPositionY() - hero.GetPositionY()) <
           24.0f;
}
}

void HeroManager::SpawnNpc(Ref<NpcData> npc, float x, float y)
{
    // At the limit a cat is dropped without a word; other visitors have no limit here.
    if (IsCat(*npc) && Game().playerData->catTotalCount >= Game().edition.MAX_CATS)
        return;
    // x and y come in tiles.
    CreateNpc(x * tileSize, y * tileSize, npc, EAST);
    npcList.push_back(npc);
    FindDestination(npc);
    UpdateWaypoint(npc);
}

void HeroManager::SpawnNpc(NPCStyle style, const BuildingData& home)
{
    const Ref<NpcData> npc = Make<NpcData>();
    npc->npcStyle = style;
    SpawnNpc(npc, home.positionX - 0.5f, home.positionY - 1.0f);
}

void HeroManager::WelcomeCat(NpcData* cat)
{
    // Far above PETTED_TOGETHER, so the new cat counts as not yet petted and holds up the
    // progression until it is.
    cat->lastActionTime = 99.0f;
    OnCatCountChanged(1);
}

void HeroManager::RemoveNpc(NpcData* npc)
{
    // The list may hold the last reference; this one keeps the visitor alive until the end of the
    // method.
    const Ref<NpcData> kept = npc;
    // A visitor no longer in the list was removed before, so a second call neither disposes of its
    // unit nor counts a cat twice.
    if (std::erase(npcList, kept) == 0)
        return;
    if (npc->unit)
        npc->unit->Dispose();
    npc->Leave();
    if (IsCat(*npc))
        OnCatCountChanged(-1);
}

void HeroManager::RemoveNpcs(NPCStyle style)
{
    // A copy, because RemoveNpc erases from npcList, which would upset a loop over the list
    // itself.
    const std::vector<Ref<NpcData>> npcs = npcList;
    for (const Ref<NpcData>& npc : npcs)
        if (npc->npcStyle == style)
            RemoveNpc(npc);
}

// --- Cats: petted all at once they bring another one ---

bool HeroManager::HasCatProgression() const
{
    // A single cat whose last petting is too long ago is enough for false; without cats the answer
    // is true.
    return std::none_of(npcList.begin(), npcList.end(),
                        [](const auto& npc) { return IsCat(*npc) && npc->lastActionTime > PETTED_TOGETHER; });
}

void HeroManager::ResetCatProgression()
{
    for (const Ref<NpcData>& npc : npcList)
        if (IsCat(*npc))
            npc->lastActionTime = 99.0f;
}

void HeroManager::ResetCatColors()
{
    // A cat without a unit keeps its colour, as there is nothing to repaint.
    for (const Ref<NpcData>& npc : npcList)
        if (IsCat(*npc) && npc->unit)
        {
            npc->catColor = 0;
            UpdateCatColor(npc);
        }
}

void HeroManager::UpdateCatColor(NpcData* npc)
{
    // Indexed by catColor; 0 is plain white.
    constexpr Color TINTS[] = { { 1.0f, 1.0f, 1.0f }, { 1.0f, 0.7f, 0.7f }, { 0.5f, 1.0f, 1.0f }, { 1.0f, 0.5f, 1.0f },
                                { 1.0f, 1.0f, 0.5f }, { 0.7f, 0.7f, 1.0f }, { 0.7f, 1.0f, 0.7f } };
    if (!IsCat(*npc) || !npc->unit)
        return;
    npc->unit->SetKittenSheet(npc->catColor != 0);
    // A colour beyond the table leaves the tint as it was, though the sheet has already been
    // chosen.
    if (npc->catColor >= 0 && npc->catColor < static_cast<int>(std::size(TINTS)))
        npc->unit->SetTint(TINTS[npc->catColor]);
}

/// A cat that was petted but then left alone falls back by one colour.
void HeroManager::UpdateCatColors()
{
    const int touched = Game().playerData->catTouchCount;
    // Concerns just the cats one step ahead of catTouchCount: with a count of 2, a cat of colour 3
    // goes back to 2 once its 4 seconds are over, and a cat of colour 2 stays.
    for (const Ref<NpcData>& npc : npcList)
        if (IsCat(*npc) && npc->unit && npc->lastActionTime > PETTED_TOGETHER && npc->catColor == touched + 1)
        {
            npc->catColor = touched;
            UpdateCatColor(npc);
        }
}

// --- The thief ---

void HeroManager::UpdateThieves(HeroData* hero)
{
    for (const Ref<NpcData>& thief : npcList)
    {
        // A thief who has just robbed someone is passed over while his pause lasts.
        if (thief->npcStyle != NPCStyle::THIEF || !thief->unit || thief->pauseMovement > 0.0f)
            continue;
        // Setting stolen below also stops the other thieves of this same loop, so a hero loses
        // gold once.
        if (!hero || !hero->unit || hero->stolen || hero->inBuilding || !IsWithinReach(*thief->unit, *hero->unit))
            continue;
        EmployeeManager* employees = Game().employeeManager;
        EmployeeData* master = employees->FindEmployeeById(EmployeeManager::ROYAL_THIEF);
        if (!master)
            continue;
        const int effect = static_cast<int>(master->GetRoyalEffect(master->level));
        // A hero with 30 gold loses 30 when the effect is 50, so his gold can't fall below 0. One
        // without gold isn't marked as stolen from and can still be robbed later.
        const int loot = std::min(hero->gold, effect);
        if (loot < 1)
            continue;

        thief->pauseMovement = 2.25f;
        hero->gold -= loot;
        hero->stolen = true;
        Game().playerData->AddGold(loot);
        PlaySFX(SFX::KACHING_1);
        employees->AddRoyalValue(*master, 1);
        thief->unit->SetTargetGold(loot);
        // Comes after the gold is taken, as the test in there looks at what the hero has left.
        StealJewel(hero, effect);
    }
}

/// Sometimes a ring or an amulet goes too; the hero will want a new one.
void HeroManager::StealJewel(HeroData* hero, int effect)
{
    Random& random = Game().random;
    // A larger effect makes the theft likelier. It also takes both needs below 0.5 and at least 11
    // gold left, so a hero who already wants a ring or an amulet is spared.
    if (random.Range(0, 100) >= effect / EmployeeManager::ROYAL_THIEF_STEAL_CHANCE_DEVISOR ||
        hero->GetNeed(HeroNeed::RING) >= 0.5f || hero->GetNeed(HeroNeed::AMULET) >= 0.5f || hero->gold < 11)
        return;
    const bool ring = random.Range(0, 2) == 0;
    hero->EndEmote();
    hero->RequestEmote(ring ? Emote::STOLEN_RING : Emote::STOLEN_AMULET, true);
    // The same choice picks emote and need, so the hero complains about the very thing he will
    // look for.
    NeedOf(*hero, ring ? HeroNeed::RING : HeroNeed::AMULET).Wake();
}
