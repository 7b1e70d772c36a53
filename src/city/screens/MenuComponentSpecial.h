#pragma once

#include "buildings/BuildingData.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <array>

class DefaultButton;
class ShinyFX;

/// A special that the building has: its picture and what it does. A tap on the picture switches one with several
/// functions, and fires one that is an event.
class ComponentSpecial : public BaseComponent, public GameEventReceiver
{
public:
    static constexpr float HEIGHT = 168.0f;

    ComponentSpecial();
    ~ComponentSpecial() override;

    void Create(BuildingData& building, int ofSlot);
    /// For one that lies in no slot.
    void CreateWithFixedSpecial(BuildingData& building, Ref<Special> special);

    float GetHeight() override { return HEIGHT; }
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;
    void OnEventReceived(const GameEvent& event) override;
    void OnStep(float seconds) override;

private:
    Special& GetSpecial() const;
    void AddPicture();
    void AddDots(int count);
    std::string Describe() const;
    void UpdateContent();
    void ShowCooldown();

    Link<BuildingData> buildingData;
    int slot = -1;
    Ref<Special> fixedSpecial;
    bool isSwapable = false, isActiveSkill = false;
    int visualCooldown = -1;

    Link<DefaultButton> button;
    Link<ToggleSpritePrefab> specialImageBackground;
    Link<SpriteRenderer> specialIcon;
    std::vector<Link<ToggleSpritePrefab>> toggleIndicator;
    Link<TextRenderer> infoText;
    Link<ShinyFX> shinyFX;
};

/// The box with a building's specials: those it has, those it can buy, and those that the next levels open.
class MenuComponentSpecial : public MenuBaseComponent, public GameEventReceiver
{
public:
    void UpdateComponents() override;
    void Update(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

private:
    enum class RowKind
    {
        NONE,
        TEASER,
        OFFER,
        SPECIAL
    };
    struct SlotRow
    {
        RowKind kind = RowKind::NONE;
        Link<BaseComponent> row;
    };

    RowKind WantedRow(int slot) const;
    BaseComponent& AddSlotRow(int slot, RowKind kind);
    /// Gives the slot the row that it should have; the others stay as they are. True if it got a new one.
    bool UpdateRow(int slot);
    void AddCallPlants();
    void Buy(int slot);
    void CheckForComponentUpdate();

    std::array<SlotRow, BuildingData::SPECIAL_SLOTS_MAX> slotRows;
};
