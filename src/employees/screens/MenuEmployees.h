#pragma once

#include "ui/toolkit/BaseMenu.h"

class MenuComponentEmployeeList;
class MenuComponentMysteryChest;
class MenuComponentSpecialOffer;
class MenuComponentSuperEmployeeList;

/// The employees tab. From the top: a running offer, the mystery box, the super traders, and always the team.
class MenuEmployees : public ScrollableMenu, public GameEventReceiver
{
public:
    /// Seconds after which the super traders are shown again, once their box has been closed.
    static constexpr int OFFER_SHOW_AGAIN_IN = 172800;

    void InitComponents() override;
    void Update(float seconds) override;
    void Show() override;
    void Hide() override;
    void OnEventReceived(const GameEvent& event) override;

    Link<MenuComponentSpecialOffer> specialOffer;
    Link<MenuComponentMysteryChest> mysteryBox;
    Link<MenuComponentSuperEmployeeList> superEmployeeList;
    Link<MenuComponentEmployeeList> employeeList;

private:
    void AddSpecialOfferIfAvailable();
    void AddMysteryBoxIfAvailable();
    void AddSuperEmployeeListIfAvailable();

    int64_t superEmployeeListClosedLastTime = 0;
};
