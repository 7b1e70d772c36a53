#pragma once

#include "items/screens/ComponentCountHeader.h"

class InfoTouchElement;

/// How many relics are worn of how many may be, and a button for one more while the castle holds more than that.
class ComponentRelicHeader : public ComponentCountHeader
{
public:
    void Create();
    void OnStep(float seconds) override;
};

/// The relics in the castle; a tap on one opens the ring that wears and merges it.
class MenuComponentRelics : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void UpdateComponents() override { RebuildComponents(); }
    void Update(float seconds) override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<ComponentBaseItemList> itemListComponent; // from the first relic on
    Link<ComponentRelicHeader> header;

private:
    Link<InfoTouchElement> lastInfoElement;
};
