#pragma once

#include "buildings/behaviors/BuildingBehavior.h"

/// A dungeon serves a hero with a fight against one of its monsters, and with loot afterwards. The fight is a short
/// timeline: the hero's strike, the monster's strike, the end. Its state lies in the building, so a save can fall
/// anywhere.
class BuildingBehaviorDungeon : public BuildingBehavior
{
public:
    static constexpr const char* ICE_DUNGEON_SPRITE = "objects_buildings_dungeon_1_upgrade";

    void Init() override;
    void Update(float seconds) override;
    bool ServiceCustomer(HeroData* hero) override;
    int GetWarning() const override;
    /// Binds a monster and a piece of loot for the hero.
    int GetBestItemPosition(HeroData* hero) override;
    float GetValueForHero(HeroData* hero) override;
    std::string GetInventoryUseDescription() const override;
    void SetNegativeEffect(HeroData* hero, bool buildingFull) override;

    /// A super villain whose time is over leaves as the winner.
    void CheckRemoveSuperVillain(InventoryItemData* monster);
    /// A super villain without its monster can't be fought and leaves.
    void RemoveFaultedSuperVillain();

private:
    enum class Outcome
    {
        STAYS,
        STAYS_UNBOUND,
        LEAVES
    };

    void BindHero(HeroData* hero);
    int BindMonster(const HeroData& hero);
    int BindLoot(const HeroData& hero);
    float ScoreMonster(const HeroData& hero, const InventoryItemData& monster) const;

    void UpdateCombat(float seconds);
    void HeroStrikes(HeroData& hero, InventoryItemData& monster);
    void DrinkForStrike(HeroData& hero);
    void BreakEquipment(HeroData& hero, const InventoryItemData& monster);
    void RollForAilment(HeroData& hero, const InventoryItemData& monster);
    void MonsterDies(HeroData& hero, InventoryItemData& monster);
    int GetMonsterRP(const InventoryItemData& monster) const;
    void MonsterStrikes(HeroData& hero, InventoryItemData& monster);

    Outcome Serve(HeroData* hero);
    Outcome TakeLoot(HeroData* hero);
    Outcome AfterLoot(HeroData* hero);
    void ShowWhatHappened(HeroData& hero) const;
    void CheckSuperVillain(float seconds);
    void SendSuperVillainAway(bool victorious);

    float superVillainCheckTimer = 0.0f;
};
