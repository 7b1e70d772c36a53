/*
 * Derives the shops from one common class, which leaves to them what differs: the needs a shop
 * serves, how a ware scores for a hero and what a sale does. Scoring gets hero and ware as const,
 * while selling may change both. Tavern and magic shop keep a drawn mood in fields, which
 * PrepareChoice can fill and GetScore can only read. The temple instead takes over the choice of
 * the item and keeps the need behind it.
 */
#pragma once

#include "buildings/behaviors/BuildingBehaviorShop.h"

/// Potions for health, mana and stamina, and the one that teaches.
class BuildingBehaviorPotionShop : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    // A fixed answer for the whole class, whatever the hero. The two smiths and the trainer don't
    // override it and so keep the rule of the base class.
    Refusal GetRefusal() const override { return Refusal::WHEN_EMPTY_OR_NEW; }
    // A span owns nothing, so the array behind it has to outlive the call. A static table will do,
    // a local array would leave the caller with dead memory.
    std::span<const HeroNeed> GetNeeds() const override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
    void AfterGoodService(HeroData& hero, bool leaves) override;
    void AfterWarningCheck(int warning) override;
};

/// Food and drink, one piece after another until the hero has had enough.
class BuildingBehaviorTavern : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    Refusal GetRefusal() const override { return Refusal::WHEN_EMPTY_OR_NEW; }
    std::span<const HeroNeed> GetNeeds() const override;
    // Has to run before the scoring: GetScore is const and can't draw the appetites itself, and a
    // new draw for each item would compare the wares under different moods.
    void PrepareChoice(HeroData& hero) override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
    void AfterGoodService(HeroData& hero, bool leaves) override;
    void AfterWarningCheck(int warning) override;

private:
    // They belong to the tavern and not to a hero, so each draw replaces the one before. Both are
    // 0 until the first.
    int boozeAppetite = 0, snackAppetite = 0; // in percent, drawn for each choice
};

/// Warriors like it heavy, mages light.
class BuildingBehaviorArmorSmith : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    std::span<const HeroNeed> GetNeeds() const override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
};

/// Blades for warriors, bows for archers, nothing for mages.
class BuildingBehaviorWeaponSmith : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    std::span<const HeroNeed> GetNeeds() const override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
};

/// Staffs for mages, rings and amulets for everybody.
class BuildingBehaviorMagicShop : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    Refusal GetRefusal() const override { return Refusal::WHEN_EMPTY_OR_NEW; }
    std::span<const HeroNeed> GetNeeds() const override;
    void PrepareChoice(HeroData& hero) override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;

private:
    // Gives no result, unlike Sell, so its caller has to settle the bool itself.
    void SellStaff(HeroData& hero, InventoryItemData& item);

    // They start equal, so no element stands out before the first draw.
    float ice = 1.0f, fire = 1.0f, lightning = 1.0f; // fashion of the moment, drawn for each choice
};

/// Cures first, then blessings.
class BuildingBehaviorTemple : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;
    // Not const, so the choice can leave its need in bestNeed.
    int GetBestItemPosition(HeroData* hero) override;

    // Holds MAX_NEEDS until a choice has set it, so readers must expect that value. The next
    // choice overwrites it, whoever the hero is.
    HeroNeed bestNeed = HeroNeed::MAX_NEEDS; // that the last choice serves

protected:
    Refusal GetRefusal() const override { return Refusal::WHEN_NEW; }
    std::span<const HeroNeed> GetNeeds() const override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
    void AfterGoodService(HeroData& hero, bool leaves) override;

private:
    void AfterCure(HeroData& hero, InventoryItemData& cure);
};

/// One lesson, and the hero goes.
class BuildingBehaviorTrainer : public BuildingBehaviorShop
{
public:
    float GetValueForHero(HeroData* hero) override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

protected:
    std::span<const HeroNeed> GetNeeds() const override;
    float GetScore(const HeroData& hero, const InventoryItemData& item) const override;
    bool Sell(HeroData& hero, InventoryItemData& item) override;
};
