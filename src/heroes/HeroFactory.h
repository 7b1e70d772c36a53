#pragma once

#include "heroes/HeroData.h"

#include <array>
#include <vector>

class Random;

/// Makes new heroes that fit the city: weak, poor and simple in a young one, strong, rich and demanding in a grown one.
class HeroFactory
{
public:
    static constexpr int SUPER_VILLAIN_VISUAL_ID = 4;

    HeroFactory();

    /// Each pair of gender and class belongs to one people.
    static HeroRace GetRace(HeroGender gender, HeroClass heroClass);
    /// They follow from its kind and its variation.
    static void SetPortraits(HeroData& hero);

    /// A whole record, not yet on the map. Raises the hero manager's count of ids.
    Ref<HeroData> CreateHero(bool isSuperVillain = false);
    /// Four different portraits before one comes again.
    int GetVisualFromPool(int pool);
    /// From now on this factory draws from the board's own sequence: the same seed gives the same heroes.
    void SetSeed(int seed);

private:
    void ChooseKind(HeroData& hero);
    void RollForSuperHero(HeroData& hero);
    void ChooseLevel(HeroData& hero);
    void ChooseGold(HeroData& hero);
    void ChooseNeeds(HeroData& hero);
    int DrawNeeds(HeroData& hero);
    void ChooseEquipment(HeroData& hero);
    void ChooseCombatPotions(HeroData& hero);
    void ChooseHealthPotions(HeroData& hero);
    void CountMissingPotions(HeroData& hero);
    void ChoosePleasures(HeroData& hero);
    void ChooseMagic(HeroData& hero);
    int TrimNeeds(HeroData& hero);
    void ValueNeeds(HeroData& hero);
    int VaryPotionMaximum(const HeroData& hero, int maximum);
    int Draw(int lower, int upper);

    Random* random; // the game's rules, or the board's
    std::array<std::vector<int>, 6> visualPool;
};
