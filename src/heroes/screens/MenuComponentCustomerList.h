#pragma once

#include "city/screens/SlotsBox.h"

class HeroData;
class LevelPrefab;
class Meter;
struct SoldItemInformation;

/// A hero inside a building: portrait and level, with its purse in a shop, and its potions and what is left of its
/// health and mana or stamina in a dungeon.
class ItemCustomer : public BaseItem
{
public:
    void Create(HeroData* hero, BuildingData* building, float w, float h, float touchDepth);
    HeroData* Record() const { return heroData; }
    void OnStep(float seconds) override;

private:
    /// Potions at the foot of one side, and over them a bar of what they restore.
    struct Gauge
    {
        Link<TextRenderer> potionText;
        Link<Meter> bar;
        float visualValue = 0.0f;
        int visualPotions = -1;

        void ShowValue(float value, float maximum);
    };

    Gauge AddGauge(float x, const char* potion, Color color, float fullLength, float value, float maximum);
    void UpdateSize(float seconds);
    void UpdateGold();
    void ShowGold();
    void UpdateGauges();
    void UpdateGauge(Gauge& gauge, int potions, float value, float maximum);
    void UpdatePulse(float seconds);
    void StartPulse();

    Ref<HeroData> heroData;
    Link<BuildingData> buildingData;
    Link<SceneObject> rootObject, customerIcon, goldIcon;
    Link<LevelPrefab> levelPreviewText;
    Link<TextRenderer> goldText;
    Gauge left, right;
    float itemScale = 0.5f, customerIconBaseScale = 1.0f, scaleIconTimer = 0.0f;
    float lastHealth = 0.0f;
    int visualLevel = 0, visualGold = 0, lastGoldCheck = 0;
};

/// The heroes inside a shop or a dungeon. Coins rise from whoever buys something.
class MenuComponentCustomerList : public SlotsBox
{
public:
    void AddComponents() override;
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    Slots GetSlots() const override;
    void OnSlotBought() override;
    SceneObject* FindTile(const Object* record) const override;
    void UpdateCustomerList();
    void UpdateHeaderText();
    void ShowSale(const SoldItemInformation& sale);

    Link<ComponentText> headerText;
};
