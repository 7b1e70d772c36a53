/*
 * Draws the header row of an offer box: a headline at the left, an optional countdown at the right
 * and an optional balance between them. Create must come first, since the other methods use the
 * headline and sizes it sets. From then on OnStep refreshes the countdown and lets the shown
 * balance follow the real one, and each change of a text ends in Arrange, which shares out the
 * width anew.
 */
#include "shop/screens/ComponentOffersHeader.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeManager.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ComponentText.h"

#include <algorithm>

namespace
{
constexpr float GAP = 24.0f, ICON_SIZE = 56.0f, ICON_GAP = 8.0f;

int Left(int64_t lifetime, int64_t start)
{
    // With a lifetime of 3600 and 600 seconds gone, 3000 are left; after 4000 seconds the result
    // is 0, not -400. The sum stays in 64 bits until it is clamped to what an int holds.
    const int64_t left = lifetime - GameManager::NowCorrection(PlayerData::SecondsSince(start));
    return static_cast<int>(std::clamp<int64_t>(left, 0, std::numeric_limits<int>::max()));
}
}

int ComponentOffersHeader::RemainingSeconds(OfferStyle style)
{
    const GameManager& game = Game();
    const PlayerData& player = *game.playerData;
    switch (style)
    {
    case OfferStyle::REGULAR:
        return std::max(static_cast<int>(player.GetRemainingOfferTime()), 0);
    case OfferStyle::SPECIAL:
        return Left(PlayerData::UNIQUE_SPECIAL_OFFER_TIME, player.uniqueSpecialOfferTimeTick);
    case OfferStyle::BLITZ:
        // A blitz starts from the same tick as a special offer and differs only in its lifetime.
        return Left(PlayerData::BLITZ_OFFER_TIME, player.uniqueSpecialOfferTimeTick);
    case OfferStyle::STATUE:
        return Left(PlayerData::STATUE_OFFER_TIME, game.achievementManager->statueOfferTimeTick);
    case OfferStyle::MYSTERY_BOX:
        return Left(static_cast<int>(EmployeeManager::MYSTERY_BOX_TIME), game.employeeManager->mysteryBoxTimeTick);
    case OfferStyle::SANTA:
        return Left(PlayerData::SANTA_OFFER_TIME, player.santaSpecialOfferTimeTick);
    case OfferStyle::SUPER_TRADER:
        return Left(PlayerData::SUPER_TRADER_OFFER_TIME, player.superTraderOfferTimeTick);
    case OfferStyle::SEASON_SHOP:
        // Widened before multiplying, so that a long season doesn't overflow an int.
        return Left(int64_t(player.seasonDurationInDays) * SECONDS_PER_DAY, player.seasonStartTimeTick);
    default:
        return 0;
    }
}

void ComponentOffersHeader::Create(float w, float h, float size, OfferStyle style, const Words& headline,
                                   const Words& timerWords)
{
    width = w;
    height = h;
    fontSize = size;
    offerStyle = style;
    timerTextString = timerWords.text;
    headerText =
        &TextAt(sceneObject, { 0.0f, h / 2.0f }, headline, size, { .pivot = TextPivot::LEFT_MIDDLE, .room = w });
    // timerText stays null here, which is how OnStep and Arrange know that there is no countdown.
    if (style == OfferStyle::NO_COUNTDOWN)
        return;
    timerText = &TextAt(sceneObject, { w, h / 2.0f }, {}, 28.0f,
                        { .pivot = TextPivot::RIGHT_MIDDLE, .face = LIGHT_GREY, .room = 0.4f * w });
    UpdateTimer();
}

ComponentOffersHeader& ComponentOffersHeader::AddCurrencyView(Currency c, bool updateable)
{
    currency = c;
    updateableCurrency = updateable;
    // Starts at the real balance, so nothing rolls when the header opens.
    visualCurrency = BalanceOf(c);
    currencyText = &TextAt(sceneObject, {}, HUDManager::GetNumberText(visualCurrency), fontSize * 0.8f,
                           { .pivot = TextPivot::LEFT_MIDDLE, .face = AmountColor(c) });
    currencyIcon = &SpriteAt(sceneObject, {}, CurrencyIcon(c));
    // Without a sprite there is no height to divide by. A picture 112 high is scaled by 56 / 112 =
    // 0.5.
    if (currencyIcon->GetSprite())
        currencyIcon->sceneObject->SetScale(ICON_SIZE / currencyIcon->NativeHeight());
    Arrange();
    return *this;
}

void ComponentOffersHeader::SetText(const std::string& headline)
{
    headerText->SetText(headline);
    Arrange();
}

void ComponentOffersHeader::OnStep(float)
{
    if (timerText)
        UpdateTimer();
    // A view that isn't updateable keeps the amount it was created with.
    if (!updateableCurrency || visualCurrency == BalanceOf(currency))
        return;
    visualCurrency = RollTowards(visualCurrency, BalanceOf(currency));
    currencyText->SetText(HUDManager::GetNumberText(visualCurrency));
    Arrange();
}

void ComponentOffersHeader::UpdateTimer()
{
    const int seconds = RemainingSeconds(offerStyle);
    // Text and layout are redone only when the whole second has changed, not on each step.
    if (std::exchange(visualRemainingTime, seconds) == seconds)
        return;
    // For a mystery box, 0 means that it can be opened; other styles go on showing their timer
    // line.
    const bool isReady = offerStyle == OfferStyle::MYSTERY_BOX && seconds == 0;
    timerText->SetText(isReady ? GetText("READY") : TimerLine(timerTextString, static_cast<float>(seconds)));
    Arrange();
}

/// The headline gets what the others leave, and the balance stands in the middle between its neighbours.
void ComponentOffersHeader::Arrange()
{
    // With a width of 800 and a timer 150 wide, the space ends at 800 - 150 - 24 = 626.
    const float right = timerText ? width - TextWidth(*timerText) - GAP : width;
    const float balance = currencyText ? TextWidth(*currencyText) + ICON_GAP + ICON_SIZE : 0.0f;
    // The limit is set before the headline is measured below, because it can change the headline's
    // width.
    headerText->SetMaxWidth((right - (currencyText ? balance + GAP : 0.0f)) / TEXT_SCALE);
    if (!currencyText)
        return;
    // With that 626, a headline of 200 and a balance of 144, x is (200 + 24 + 626 - 144) / 2 =
    // 353. That leaves 153 on either side, up to the headline and up to the timer at 650.
    const float x = (TextWidth(*headerText) + GAP + right - balance) / 2.0f;
    currencyText->sceneObject->SetPosition(x, height / 2.0f, -0.1f);
    currencyIcon->sceneObject->SetPosition(x + balance - ICON_SIZE / 2.0f, height / 2.0f, -0.1f);
}

ComponentOffersHeader& AddOffersHeader(MenuBaseComponent& box, OfferStyle style, const Words& headline,
                                       const Words& timerWords)
{
    // The header is returned so that a caller can go on with AddCurrencyView.
    auto& header = box.AddRow<ComponentOffersHeader>();
    header.Create(box.RowWidth(), 48.0f, 42.0f, style, headline, timerWords);
    return header;
}
