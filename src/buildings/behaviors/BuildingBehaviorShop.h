#pragma once

#include "buildings/behaviors/BuildingBehavior.h"
#include "heroes/Emote.h"
#include "heroes/HeroTypes.h"

#include <initializer_list>
#include <span>

/// The counter of a shop: it finds the hero something to buy, sells it, or sends the hero away disappointed. What is
/// sold to whom, and what it does to the hero, is up to each shop.
class BuildingBehaviorShop : public BuildingBehavior
{
public:
    bool ServiceCustomer(HeroData* hero) override;
    int GetBestItemPosition(HeroData* hero) override;
    int GetWarning() const override;

protected:
    static constexpr float NOT_FOR_SALE = -999.0f;

    /// A hero who finds nothing is disappointed at once, only by empty shelves, or not at all if it was served before.
    enum class Refusal
    {
        ALWAYS,
        WHEN_EMPTY_OR_NEW,
        WHEN_NEW
    };

    virtual Refusal GetRefusal() const { return Refusal::ALWAYS; }
    virtual std::span<const HeroNeed> GetNeeds() const = 0; // that the shop serves
    virtual void PrepareChoice(HeroData&) {}
    /// How much the hero would like the item, or NOT_FOR_SALE.
    virtual float GetScore(const HeroData& hero, const InventoryItemData& item) const = 0;
    /// The sale and what it does to the hero. True when the hero has no more wishes here.
    virtual bool Sell(HeroData& hero, InventoryItemData& item) = 0;
    virtual void AfterGoodService(HeroData& hero, bool leaves);
    virtual void AfterWarningCheck(int warning) { (void)warning; }

    /// The usual score: the level, less for big stacks, for what is above the hero's level and for what it can't pay.
    static float ScoreByLevel(const HeroData& hero, const InventoryItemData& item, float weight);
    /// How well the best of some kinds is available.
    float HasAny(std::initializer_list<InventoryItem> kinds) const;
    /// The hero may get into the mood for a fight.
    static void RollForFight(HeroData& hero, int chance, int lowest = 50, int limit = 100);
    static void BeHappy(HeroData& hero);
    /// A super villain grows with the level of what it buys.
    static void GrowVillain(HeroData& hero, const InventoryItemData& item, float amount);
};
