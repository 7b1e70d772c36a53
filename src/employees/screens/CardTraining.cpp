/*
 * Shows an employee's training points as a bar with a running count, and sells single points for
 * diamonds in a box that unfolds below it. Create builds the bar and, for those who can buy, the
 * round button; the box is made when it is opened and destroyed after it has shrunk. OnStep drives
 * everything that moves and reads the points from the employee's data, so a purchase needs only to
 * change that data for count and colours to follow. The buttons send events instead of calling the
 * methods here.
 */
#include "employees/screens/CardTraining.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeePurchases.h"
#include "employees/screens/EmployeeLooks.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

using namespace Card;

namespace
{
constexpr float BUTTON_ROOM = 88.0f;
constexpr float BOX_WIDTH = 0.75f * WIDTH, BOX_HEIGHT = 260.0f;

/// No chest brings them.
bool IsExclusive(const EmployeeData& employee)
{
    return employee.qualityLevel == EmployeeData::QUALITY_LEGENDARY_PLUS ||
           employee.availableForSeasonCurrency != Season::NONE;
}

// Gives the key of a text. The golden unicorn is tested first, so its other properties don't
// matter. Somebody offered for dark seeds is in the shop only while the current season type
// matches; with another type the answer is that neither shop nor chest has them. A season currency
// counts as being in the shop at any time.
const char* WhereToGet(const EmployeeData& employee)
{
    const bool isBotanist = employee.availableForDarkSeeds != SeasonType::NONE;
    if (employee.uniqueID == EmployeeManager::GOLDEN_UNICORN)
        return "EMPLOYEE_ONLY_FOR_VIP";
    if (!IsExclusive(employee) && !isBotanist)
        return "EMPLOYEE_NOT_YET_EMPLOYED";
    const bool isInShop = employee.availableForSeasonCurrency != Season::NONE ||
                          (isBotanist && employee.availableForDarkSeeds == Game().playerData->currentSeasonType);
    return isInShop ? "ONLY_AVAILABLE_IN_SHOP" : "NOT_IN_YOUR_TEAM_NOT_IN_A_CHEST";
}

// The order matters: somebody not yet employed may already have points, but can't be told to use
// them.
const char* AdviceFor(const EmployeeData& employee)
{
    if (!employee.employeeCollected)
        return "EMPLOYEE_NOT_YET_EMPLOYED_LONG";
    if (employee.pointsAvailable > 0)
        return "USE_TRAINING_ON_SKILLS";
    return Game().playerData->IsPastTutorial() ? "COLLECT_TRAINING_FROM_CHESTS" : "YOU_HAVE_NO_TRAINING";
}
}

// ---- The bar

void CardTraining::Create(EmployeeData* employee, CardTouch cardTouch)
{
    constexpr float NUMBER_ROOM = 160.0f;
    employeeData = employee;
    touch = cardTouch;
    // Starting at the true number keeps the count from running up when the card opens.
    visibleCardCount = employee->pointsAvailable;
    // This is settled once, here; the round button isn't added later. With it the bar shrinks from
    // 752 to 664.
    const bool isInTeam = employee->employeeCollected, canBuy = isInTeam && Game().playerData->IsPastTutorial();
    const float width = ROW_WIDTH - (canBuy ? BUTTON_ROOM : 0.0f);

    bar = &BarAt(sceneObject, {}, { "HUD/default_green_bar1", "HUD/default_white_outline_bar" }, width, HEIGHT);
    label = &TextAt(bar->sceneObject, {},
                    isInTeam ? GetText("EMPLOYEE_TRAINING_SHORT") + Sign(":") : GetText(WhereToGet(*employee)), 38,
                    { .outlined = false, .room = width - 2.0f * SPACER - (isInTeam ? NUMBER_ROOM : 0.0f) });
    number = &TextAt(bar->sceneObject, {}, std::string(), 38);
    icon = &SpriteAt(bar->sceneObject, {}, TRAINING_CARD_ICON, 0.6f);
    // Outside the team number and picture are hidden, and LineUp then centres the label alone.
    number->enabled = icon->enabled = isInTeam;
    if (canBuy)
    {
        instantButton = &IconButtonAt(sceneObject, { ROW_WIDTH - 38.0f, HEIGHT / 2.0f },
                                      "GFX/HUD/button_rounded_diamonds", 64, 64, touch.scale, touch.z - 0.02f);
        // It starts at nothing and is grown by OnStep.
        instantButton->SetClickEvent(GAME_EVENT_TOGGLE_INSTANT_BUY_POINTS).sceneObject->SetScale(0.0f);
    }
    UpdateTrainingText();
    UpdateColors();
}

void CardTraining::UpdateTrainingText()
{
    number->SetText(std::to_string(visibleCardCount));
    LineUp({ bar->GetWidth() / 2.0f, HEIGHT / 2.0f }, 10.0f, { label, number, icon });
}

void CardTraining::UpdateColors()
{
    const EmployeeData& employee = *employeeData;
    // The exchange stores the new number and hands back the old one, so the colours are set only
    // after a change. The initial -1 makes the first call go through.
    if (std::exchange(visibleTrainingPoints, employee.pointsAvailable) == employee.pointsAvailable)
        return;
    const bool hasPoints = employee.pointsAvailable > 0, warns = !employee.employeeCollected && IsExclusive(employee);
    bar->SetVariation(hasPoints ? 0 : 1);
    label->SetFaceColor(warns ? Color{ 0.75f, 0.13f, 0.2f } : Grey(hasPoints ? 0.1f : 0.3f));
    number->SetFaceColor(hasPoints ? WHITE : Grey(0.3f));
    number->SetOutlineColor(BLACK.WithAlpha(hasPoints ? 1.0f : 0.0f));
}

void CardTraining::CountPoints(float seconds)
{
    constexpr float INTERVAL = 0.05f;
    if ((updateVisibleCardCountTimer -= seconds) >= 0.0f)
        return;
    // Adding the interval, instead of setting the timer to it, carries over the time by which the
    // tick came late. There is at most one tick a call.
    updateVisibleCardCountTimer += INTERVAL;
    const int missing = employeeData->pointsAvailable - visibleCardCount;
    if (missing == 0)
        return;
    // Large gains count faster and slow down towards the end: 30 missing points move the count by
    // 3, 12 or fewer by 1. The step is never larger than what is missing, so it can't overshoot.
    // Spent points count down one by one.
    visibleCardCount += missing > 0 ? missing / 13 + 1 : -1;
    UpdateTrainingText();
}

void CardTraining::Explain(Vector2 tap) const
{
    if (IsOn(*sceneObject, { 0, 0, ROW_WIDTH, HEIGHT }, tap))
        InfoTouchText::Open("EMPLOYEE_TRAINING_SHORT", AdviceFor(*employeeData), tap.x, tap.y);
}

void CardTraining::OnStep(float seconds)
{
    constexpr float FADE_SPEED = 6.0f, BUTTON_SCALE = 0.63f;
    CountPoints(seconds);
    UpdateColors();
    buyInstantButtonState = MoveTowards(buyInstantButtonState, 1.0f, FADE_SPEED * seconds);
    if (instantButton)
        instantButton->sceneObject->SetScale(BUTTON_SCALE * buyInstantButtonState);
    if (!instantBox)
        return;
    buyInstantState = MoveTowards(buyInstantState, showBuyInstantBuyPoints ? 1.0f : 0.0f, FADE_SPEED * seconds);
    PlaceInstantBox();
    // The box goes only when it has shrunk completely. ToggleInstantBuy relies on the link being
    // null afterwards, or no new box could be made.
    if (buyInstantState == 0.0f)
        instantBox->Destroy();
}

// ---- Points for diamonds

void CardTraining::ToggleInstantBuy()
{
    if (showBuyInstantBuyPoints)
        CloseInstantBuy();
    else if (instantButton)
    {
        PlaySFX(SFX::PLOPP_1);
        // A box that is still shrinking away is left to finish, and no second one is made beside
        // it.
        if (!instantBox)
            CreateBuyInstantBuyPoints();
    }
}

void CardTraining::CloseInstantBuy()
{
    // Closing twice does nothing the second time, not even the sound.
    if (!std::exchange(showBuyInstantBuyPoints, false))
        return;
    // The button's touch area doesn't shrink with the box, so the button is hidden at once.
    buyButton.button->Hide();
    PlaySFX(SFX::WUUMP_1);
}

void CardTraining::CreateBuyInstantBuyPoints()
{
    constexpr const char* SHEETS[] = { "HUD/employee_normal_box", "HUD/employee_rare_box",
                                       "HUD/employee_legendary_box" };
    // Qualities above legendary share the legendary sheet; without the limit they would read past
    // the end of the array.
    const char* sheet = SHEETS[std::min(employeeData->qualityLevel, EmployeeData::QUALITY_LEGENDARY)];
    const float z = touch.z - 2.0f, textRoom = BOX_WIDTH - 2.0f * SPACER - 72.0f;
    showBuyInstantBuyPoints = true;
    instantBox = BoxAt(sceneObject, {}, sheet, BOX_WIDTH, BOX_HEIGHT).sceneObject;

    // The touch areas lie where the open box will be, so that a second tap on the round button buys nothing.
    buyInstantState = 1.0f;
    PlaceInstantBox();
    // The corner must be read after the box has been placed at full size, since the blocking layer
    // gets its position and size in fixed numbers.
    const Vector3 corner = instantBox->WorldPosition();
    instantBox->Add<BlockingLayer>().Create(corner.x, corner.y, BOX_WIDTH * touch.scale, BOX_HEIGHT * touch.scale, z);

    TextAt(instantBox, { SPACER + 4.0f, BOX_HEIGHT - 50.0f }, "INSTANT_BUY", 42,
           { .pivot = TextPivot::LEFT_MIDDLE, .face = Grey(0.15f), .outlined = false, .room = textRoom });
    IconButtonAt(instantBox, { BOX_WIDTH - SPACER - 56.0f, BOX_HEIGHT - SPACER - 56.0f }, "GFX/Menu/button_close_64",
                 64, 64, touch.scale, z - 0.02f)
        .SetClickEvent(GAME_EVENT_CLOSE_BUY_INSTANT_POINTS);
    priceText = &TextAt(instantBox, { SPACER + 4.0f, 152.0f }, std::string(), 36,
                        { .pivot = TextPivot::LEFT_MIDDLE, .face = Grey(0.2f), .outlined = false, .room = textRoom });
    priceIcon = &SpriteAt(instantBox, {}, "GFX/HUD/diamond", 0.35f);
    buyButton.Create(instantBox, { SPACER, SPACER }, BOX_WIDTH - 2.0f * SPACER, BUTTON_HEIGHT, 38,
                     { .scale = touch.scale, .z = z - 0.1f, .staysPut = true });
    buyButton.button->SetClickEvent(GAME_EVENT_BUY_INSTANT_POINT);
    UpdatePointsBuyable();

    // Only now, with the touch areas laid out, is the box made small; OnStep opens it from here in
    // 0.15 seconds.
    buyInstantState = 0.1f;
    PlaceInstantBox();
}

/// It grows out of the corner below the round button.
void CardTraining::PlaceInstantBox()
{
    // The position makes up for the scale so that the upper right corner stays at (740, -12). At
    // half size the box is 300 by 130 and starts at (440, -142).
    instantBox->SetScale(buyInstantState);
    instantBox->SetPosition(ROW_WIDTH - SPACER / 2.0f - BOX_WIDTH * buyInstantState,
                            -SPACER / 2.0f - BOX_HEIGHT * buyInstantState, -2.5f);
}

void CardTraining::UpdatePointsBuyable()
{
    const int price = employeeData->GetInstantBuyCost();
    priceText->SetText("1x " + GetText("EMPLOYEE_TRAINING_ONE") + Sign(": ") + std::to_string(price));
    // The diamond follows the end of the text, so the text must be set before it is measured.
    priceIcon->sceneObject->SetPosition(priceText->sceneObject->Position() +
                                        Vector3{ TextWidth(*priceText) + 28.0f, 0.0f, 0.0f });
    buyButton.Show(GetText("BUY_FOR") + " " + std::to_string(price), price, Currency::DIAMONDS);
}

void CardTraining::BuyPoint()
{
    // Events that arrive while the box is shut or closing buy nothing.
    if (!showBuyInstantBuyPoints)
        return;
    BuyTrainingPoint(*employeeData);
    // The cost is asked for again after the purchase, in case the next point has another price.
    UpdatePointsBuyable();
}
