/*
 * Runs a hero's visit to a shop counter: ServiceCustomer has GetBestItemPosition pick from the
 * shelves, then either sells the item or decides whether the empty-handed hero counts as badly
 * served. Derived shops fill in the scoring, the sale and the aftermath through virtual calls. The
 * result is kept in the building's noServiceDone and noServiceCounter; GetWarning reads that
 * counter, so the warning is worked out after the visit is settled.
 */
#include "buildings/behaviors/BuildingBehaviorShop.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "heroes/NeedOf.h"
#include "items/InventoryItemData.h"

#include <algorithm>

bool BuildingBehaviorShop::ServiceCustomer(HeroData* hero)
{
    BuildingData& shop = *parent;
    shop.noServiceDone = false;
    const bool empty = shop.inventoryList.empty();
    const int position = empty ? -1 : GetBestItemPosition(hero);
    bool leaves = true;
    if (position >= 0)
    {
        const Ref<InventoryItemData> item = shop.inventoryList[position];
        leaves = Sell(*hero, *item);
    }
    else
    {
        const Refusal refusal = GetRefusal();
        // With a Refusal other than ALWAYS, a hero whose serviceCounter isn't zero may buy nothing
        // and still get AfterGoodService, with leaves true.
        shop.noServiceDone = refusal == Refusal::ALWAYS || hero->serviceCounter == 0.0f ||
                             (refusal == Refusal::WHEN_EMPTY_OR_NEW && empty);
        if (shop.noServiceDone)
            SetNegativeEffect(hero, false);
    }

    if (shop.noServiceDone)
    {
        hero->forceRandomPositionForBadService = 2;
        for (const HeroNeed need : GetNeeds())
            NeedOf(*hero, need).modifier = 0.0f;
        ++shop.noServiceCounter;
    }
    else
        AfterGoodService(*hero, leaves);
    AfterWarningCheck(GetWarning());
    return leaves;
}

int BuildingBehaviorShop::GetBestItemPosition(HeroData* hero)
{
    PrepareChoice(*hero);
    int best = -1;
    // Starting at -1 keeps NOT_FOR_SALE (-999) from ever being picked, and >= lets the later of
    // two equal items win.
    float bestScore = -1.0f;
    for (size_t i = 0; i < parent->inventoryList.size(); ++i)
    {
        const InventoryItemData& item = *parent->inventoryList[i];
        if (!item.isReady || item.stackSize <= 0 || hero->gold <= 0)
            continue;
        const float score = GetScore(*hero, item);
        if (score >= bestScore)
        {
            best = static_cast<int>(i);
            bestScore = score;
        }
    }
    return best;
}

int BuildingBehaviorShop::GetWarning() const
{
    const bool disappoints = parent->noServiceCounter >= BuildingData::BAD_SERVICE_WARN_LIMIT && !parent->IsFull();
    if (parent->inventoryList.empty())
        return 2;
    return parent->RunsLow() || disappoints ? 1 : 0;
}

void BuildingBehaviorShop::AfterGoodService(HeroData& hero, bool)
{
    BeHappy(hero);
}

float BuildingBehaviorShop::ScoreByLevel(const HeroData& hero, const InventoryItemData& item, float weight)
{
    // At weight 1 a level 6 item scores 6 less the stack penalty; for a level 4 hero the result is
    // halved.
    float score = weight * static_cast<float>(item.level) - STACK_SIZE_PENALTY * static_cast<float>(item.stackSize);
    if (item.level > hero.level)
        score *= 0.5f;
    if (hero.gold < item.price)
        score *= GetCantAffordPenalty(hero.gold, item);
    return score;
}

float BuildingBehaviorShop::HasAny(std::initializer_list<InventoryItem> kinds) const
{
    float best = 0.0f;
    for (const InventoryItem kind : kinds)
        best = std::max(best, HasItem(kind));
    return best;
}

void BuildingBehaviorShop::RollForFight(HeroData& hero, int chance, int lowest, int limit)
{
    NeedOf fight(hero, HeroNeed::MONSTER);
    // A hero already in the mood keeps its old value. The default bounds set a need between 0.5
    // and about 1.
    if (fight.count != 0 || Game().random.Range(0, 100) >= chance)
        return;
    fight.count = 1;
    fight.fails = 0;
    fight.value = static_cast<float>(Game().random.Range(lowest, limit)) * 0.01f;
}

void BuildingBehaviorShop::BeHappy(HeroData& hero)
{
    hero.forceRandomPositionAfterService = 1;
    hero.RequestEmote(Emote::NEED_HAPPY_SERVICE, true);
}

void BuildingBehaviorShop::GrowVillain(HeroData& hero, const InventoryItemData& item, float amount)
{
    // A level 5 item at amount 300 adds 60.
    hero.AddMicroLevel(static_cast<float>(item.level) / 25.0f * amount);
}
