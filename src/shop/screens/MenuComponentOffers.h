#pragma once

#include "shop/screens/OfferBox.h"

/// The daily gift and the offers for diamonds.
class MenuComponentOffers : public OfferBox
{
public:
    MenuComponentOffers();
    void AddComponents() override;
};

/// Three free offers, each hidden until a video has been watched or a token is spent. It also sells the tokens.
class MenuComponentAdOffers : public OfferBox
{
public:
    MenuComponentAdOffers();
    void AddComponents() override;
    void OnEventReceived(const GameEvent& event) override;
};

/// What the running season sells for its own currency, and more days of it for money.
class MenuComponentSeasonOffers : public OfferBox
{
public:
    MenuComponentSeasonOffers();
    static std::string GetShopClosesText();
    void AddComponents() override;
    void Update(float seconds) override;

private:
    void Explain(const ItemOffers& tile) override;

    Link<ComponentMultilineText> bottomText;
    int visualSeasonDays = 0;
};

/// Stands where a box of offers will be later, and says when.
class MenuComponentOfferSpoiler : public MenuBaseComponent
{
public:
    void SetInfo(const Words& headline, const Words& text);
    void AddComponents() override;

private:
    Words header, desc;
};
