#pragma once

#include "core/player/Currency.h"
#include "engine/Text.h"
#include "ui/toolkit/MenuBaseComponent.h"

/// The top row of a box with offers: a headline, the time that is left, and perhaps a balance between them.
///
///     AddOffersHeader(*this, OfferStyle::REGULAR, "YOUR_OFFERS", "NEW_IN").AddCurrencyView(Currency::AD_TOKEN);
class ComponentOffersHeader : public BaseComponent
{
public:
    /// Whose time it counts down.
    enum class OfferStyle
    {
        REGULAR,
        SPECIAL,
        NO_COUNTDOWN,
        BLITZ,
        STATUE,
        MYSTERY_BOX,
        SANTA,
        SUPER_TRADER,
        SEASON_SHOP,
    };
    static int RemainingSeconds(OfferStyle style);

    void Create(float w, float h, float fontSize, OfferStyle style, const Words& headline, const Words& timerWords);
    /// An updateable amount rolls towards the balance.
    ComponentOffersHeader& AddCurrencyView(Currency c, bool updateable = true);
    void SetText(const std::string& headline);

    float GetHeight() override { return height; }
    void OnStep(float seconds) override;

    Link<TextRenderer> headerText, timerText, currencyText;
    Link<SpriteRenderer> currencyIcon;

private:
    void UpdateTimer();
    void Arrange();

    OfferStyle offerStyle = OfferStyle::NO_COUNTDOWN;
    std::string timerTextString;
    float width = 0.0f, height = 0.0f, fontSize = 0.0f;
    int visualRemainingTime = -1, visualCurrency = 0;
    Currency currency = Currency::NONE;
    bool updateableCurrency = false;
};

using OfferStyle = ComponentOffersHeader::OfferStyle;

/// The header as a box's next row, in the usual size.
ComponentOffersHeader& AddOffersHeader(MenuBaseComponent& box, OfferStyle style, const Words& headline,
                                       const Words& timerWords = {});
