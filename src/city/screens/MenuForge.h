#pragma once

#include "city/screens/MenuElements.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <array>
#include <functional>

class BuildingData;

/// The menu of one building; the same object serves all of them. It makes one box of every kind, once, and shows those
/// that the building's type lists. It gives each box its frame and its `buildingData`, also before AddComponents.
///
/// Whenever the menu opens, a box that shows gets Show and then UpdateComponents, in which it binds all its rows to
/// `buildingData`; it then takes its height at once. Show and Hide may come twice in a row, and a box that is a
/// receiver hears events also while it is hidden or the menu is closed.
class MenuForge : public ScrollableMenu
{
public:
    static constexpr size_t MAX_ELEMENT = static_cast<size_t>(MenuElements::MAX_ELEMENT);

    /// From the subsystem's Register.cpp; a kind that nobody registers is left out. `prepare` sees the box before it
    /// makes its rows:
    ///
    ///     MenuForge::RegisterBox<MenuComponentDoors>(MenuElements::DOORS);
    ///     MenuForge::RegisterBox<MenuComponentDoors>(MenuElements::GATES, [](auto& box) { box.wide = true; });
    template <class Box>
    static void RegisterBox(MenuElements kind, std::function<void(Box&)> prepare = {})
    {
        RegisterMaker(kind, [prepare](MenuForge& menu, const BoxStyle& style) -> MenuBaseComponent& {
            return menu.AddBox<Box>(style, [&](Box& box) {
                box.buildingData = menu.data;
                if (prepare)
                    prepare(box);
            });
        });
    }

    void InitComponents() override;
    /// Shows another building, scrolled as the player left it; without one the menu is empty.
    void UpdateComponents(BuildingData* building);
    /// What is in view stays in place when a box above it grows or shrinks.
    void UpdateHeight() override;
    void Hide() override;
    /// Only stops: every building keeps its place in the list.
    void ResetScrollPosition() override;

    /// These two boxes come and go with the statue that is chosen.
    void ToggleStatueOffer(bool show);
    void ToggleHonorPointsShop(bool show);

    /// Null when nobody has registered that kind.
    MenuBaseComponent* GetBox(MenuElements kind) const { return boxes[static_cast<size_t>(kind)]; }

    Link<BuildingData> data;

private:
    using BoxMaker = std::function<MenuBaseComponent&(MenuForge&, const BoxStyle&)>;
    struct Makers;

    static void RegisterMaker(MenuElements kind, BoxMaker maker);
    void BuildBoxes();
    bool Shows(MenuElements kind) const;
    void ToggleStatueBox(MenuElements kind, bool show);

    std::array<Link<MenuBaseComponent>, MAX_ELEMENT> boxes;
};
