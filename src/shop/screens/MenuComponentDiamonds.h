#pragma once

#include "ui/toolkit/MenuBaseComponent.h"

/// The six packs of diamonds.
class MenuComponentDiamonds : public MenuBaseComponent
{
public:
    void AddComponents() override;
    void OnObjectClicked(SceneObject* tile) override;
};
