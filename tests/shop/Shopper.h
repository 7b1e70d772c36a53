/*
 * Adds the shop to the town that City drives: it reaches the player, the store and the shop's
 * boxes through the running game and moves the clock for offers and seasons. The accessors look
 * things up anew at each call, so they also hold after the shop has been made again. Shop, ShopBox
 * and ScrollTo need a shop, which OpenShop or the game's CreateMenuShop makes.
 */
#pragma once

#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "services/DesktopStore.h"
#include "shop/IAPManager.h"
#include "shop/Products.h"
#include "shop/screens/MenuShop.h"
#include "support/City.h"
#include "support/Shortcuts.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/MenuBaseComponent.h"

#include <gtest/gtest.h>

/// A game in which the player goes shopping.
struct Shopper : City
{
    using Answer = DesktopStore::Answer;

    /// A new town that only has the level; no season comes by itself.
    explicit Shopper(int level, const char* edition = "main") : City(In(edition))
    {
        // The game has already started in the base class, so the season and the level are changed
        // afterwards, and one step lets the game see them.
        Game().edition.CURRENT_SEASON_TYPE = SeasonType::NONE;
        Player().cityLevel = level;
        Steps(1);
    }
    explicit Shopper(StartOptions options) : City(std::move(options)) {}

    static StartOptions In(const char* edition)
    {
        StartOptions options = Town("");
        options.edition = edition;
        return options;
    }
    static PlayerData& Player() { return *Game().playerData; }
    // The cast isn't checked, so the game must be running with the desktop store.
    static DesktopStore& Store() { return static_cast<DesktopStore&>(*Game().iapManager->store); }
    static EmployeeData& Employee(int id) { return *Game().employeeManager->FindEmployeeById(id); }
    static MenuShop& Shop() { return *Game().menuShop->Get<MenuShop>(); }
    template <class Box>
    static Box* ShopBox()
    {
        // Null when the shop has no such box. ScrollTo doesn't check for that.
        return Game().menuShop->GetInChildren<Box>();
    }

    void OpenShop()
    {
        Game().bottomBarManager->SwitchTab(TAB_SHOP);
        Seconds(0.5f);
    }
    template <class Box>
    Box& ScrollTo()
    {
        Box& box = *ShopBox<Box>();
        ScrollToBox(*this, Shop(), box.sceneObject);
        return box;
    }
    /// As the product's button does, and the store answers so.
    void Order(const char* id, Answer answer = Answer::SUCCESS)
    {
        // The answer is set before the event that starts the purchase.
        Store().answer = answer;
        SendEvent(FindProduct(id)->startEvent, Box(FindProduct(id)->Number()));
        Steps(10);
    }
    void Pass(double seconds)
    {
        // The clock jumps at once and two steps follow, so days cost no more than minutes. Seconds
        // plays every frame instead.
        engine->clock.Advance(seconds);
        Steps(2);
    }
    void StartSeason(SeasonType season)
    {
        Game().edition.CURRENT_SEASON_TYPE = season;
        Seconds(1.1f);
    }
};
