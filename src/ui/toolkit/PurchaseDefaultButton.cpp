/*
 * Decides whether the player meets the conditions of a button, greys its parts accordingly and
 * answers a tap. IsAffordable joins price, training points, statue level and achievement. Both the
 * look and OnClick ask it, so a tap goes by the state of the moment and not by what was painted
 * last. Update checks the look again but repaints only on a change, which gfxSetUsed remembers.
 * When a condition fails, ExplainWhatIsMissing repeats the single checks to choose the text.
 */
#include "ui/toolkit/PurchaseDefaultButton.h"

#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "employees/EmployeeData.h"
#include "engine/Text.h"
#include "quests/achievements/AchievementData.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

namespace
{
constexpr float FADED = 0.75f;
constexpr float TOOLTIP_ABOVE_BUTTON = 60.0f;

/// What a tap says, and for how long.
struct Note
{
    std::string text;
    float seconds = 1.5f;
};

/// The longer help speaks of places that a young city doesn't have.
Note WithHelp(const char* key, const char* helpKey, float seconds)
{
    const bool knowsShop = Game().playerData->IsPastTutorial();
    return { GetText(key) + (knowsShop ? GetText(helpKey) : ""), seconds };
}

Note WhatIsMissing(Currency currency)
{
    const PlayerData& player = *Game().playerData;
    switch (currency)
    {
    case Currency::GOLD:
        return { GetText("INFO_PURCHASE_GOLD_MISSING") };
    case Currency::DIAMONDS:
        return WithHelp("INFO_PURCHASE_DIAMONDS_MISSING", "INFO_PURCHASE_DIAMONDS_MISSING_ADDITONAL", 2.5f);
    case Currency::CONDITIONAL_CITY_LEVEL:
        return { GetText("INFO_PURCHASE_LEVEL_TOO_LOW") };
    case Currency::SEASON_CURRENCY:
        // Outside both seasons the note stays empty, and then no tooltip opens.
        if (player.IsHalloweenSeason())
            return { GetText("INFO_PURCHASE_PUMPKINS_MISSING") };
        return player.IsWinterSeason() ? Note{ GetText("INFO_PURCHASE_ICE_CRYSTALS_MISSING") } : Note{};
    case Currency::HONOR_POINTS:
        return { GetText("INFO_PURCHASE_HONOR_POINTS_MISSING") };
    case Currency::WORKER_POINTS:
        return { GetText("INFO_PURCHASE_WORKER_POINTS_MISSING") };
    case Currency::DARK_FLOWERS:
        return { GetText("INFO_PURCHASE_DARK_FLOWERS_MISSING") };
    case Currency::DARK_SEEDS:
        return { GetText("INFO_PURCHASE_DARK_SEEDS_MISSING") };
    default:
        return {};
    }
}

// For a city level, costs is no price but a threshold: with costs 12, level 12 passes and level 11
// doesn't. The cases that return a fixed answer ignore costs.
bool Covers(Currency currency, int costs)
{
    switch (currency)
    {
    case Currency::NONE:
    case Currency::CONDITIONAL_ALWAYS_ENABLED:
    case Currency::VOSSIK:
    case Currency::AD_TOKEN:
        return true;
    case Currency::CONDITIONAL_ALWAYS_DISABLED:
        return false;
    case Currency::CONDITIONAL_CITY_LEVEL:
        return Game().playerData->cityLevel >= costs;
    default:
        return BalanceOf(currency) >= costs;
    }
}

void Paint(SceneObject& part, bool faded)
{
    const float alpha = faded ? FADED : 1.0f;
    // The first match wins: a part with a TiledBar switches its sheet and keeps its alpha. A bar
    // with a single sheet stays as it is, because SetVariation ignores an index out of range.
    if (TiledBar* bar = part.Get<TiledBar>())
        bar->SetVariation(faded ? 1 : 0);
    else if (ToggleSpritePrefab* toggle = part.Get<ToggleSpritePrefab>())
        toggle->SetVariation(faded ? 1 : 0);
    else if (SpriteRenderer* sprite = part.Get<SpriteRenderer>())
        sprite->color.a = alpha;
    else if (TextRenderer* text = part.Get<TextRenderer>())
        text->SetFaceColor(text->GetFaceColor().WithAlpha(alpha));
}
}

void PurchaseDefaultButton::SetCosts(int value, Currency c)
{
    costs = value;
    currency = c;
    // Repaints at once, while a change of the other two conditions shows at the next Update.
    UpdateVisibleAffordable();
}

void PurchaseDefaultButton::SetTrainingCosts(int value, EmployeeData* employee)
{
    trainingCosts = value;
    employeeData = employee;
}

void PurchaseDefaultButton::SetAchievementCondition(AchievementData* achievement)
{
    achievementData = achievement;
}

bool PurchaseDefaultButton::HasTrainingPoints() const
{
    // Costs below 1 or no employee mean that there is no such condition.
    return trainingCosts < 1 || !employeeData || employeeData->pointsAvailable >= trainingCosts;
}

bool PurchaseDefaultButton::IsStatueHighEnough() const
{
    return !achievementData || Game().achievementManager->statueLevel >= achievementData->statueLevel;
}

bool PurchaseDefaultButton::IsAffordable() const
{
    // Without switchable parts there is nothing to turn grey, and the button counts as affordable
    // whatever its conditions are: a tap then sends the event.
    return switchableComponents.empty() || (Covers(currency, costs) && HasTrainingPoints() && IsStatueHighEnough() &&
                                            (!achievementData || achievementData->achieved));
}

void PurchaseDefaultButton::UpdateVisibleAffordable()
{
    const int look = IsAffordable() ? 0 : 1;
    // gfxSetUsed starts at 0, so parts are taken to look affordable at first. A value of -1
    // matches neither look and so forces a repaint.
    if (switchableComponents.empty() || look == gfxSetUsed)
        return;
    gfxSetUsed = look;
    for (const Link<SceneObject>& part : switchableComponents)
        if (part)
            Paint(*part, look == 1);
}

void PurchaseDefaultButton::Update(float seconds)
{
    DefaultButton::Update(seconds);
    UpdateVisibleAffordable();
}

bool PurchaseDefaultButton::OnClick(float, float)
{
    pressed = false;
    if (!TakeTrigger())
        return true;
    // Under CONDITIONAL_ALWAYS_DISABLED a tap stays silent, whatever else is missing.
    if (IsAffordable())
        SendEvent(clickEvent, clickEventObject, clickEventObjectOpt);
    else if (currency != Currency::CONDITIONAL_ALWAYS_DISABLED)
        ExplainWhatIsMissing();
    return true;
}

void PurchaseDefaultButton::ExplainWhatIsMissing() const
{
    // Later checks overwrite earlier ones, so the note names one obstacle: the statue before the
    // achievement, then training points, then the price. If both gold and training points are
    // missing, the tooltip speaks of the points.
    Note note = Covers(currency, costs) ? Note{} : WhatIsMissing(currency);
    if (!HasTrainingPoints())
        note = WithHelp("INFO_PURCHASE_IMPROVEMENTS_MISSING", "INFO_PURCHASE_IMRPOVEMENTS_MISSING_ADDITIONAL", 3.5f);
    if (!IsStatueHighEnough())
        note = { GetText("INFO_ACHIEVEMENT_STATUE_TOO_LOW"), 3.5f };
    else if (achievementData && !achievementData->achieved)
        note = { GetText("INFO_ACHIEVEMENT_NOT_ACHIEVED"), 3.5f };
    if (note.text.empty())
        return;
    const Vector3 place = sceneObject->WorldPosition();
    if (InfoTouchText* tooltip = InfoTouchText::Open(note.text, {}, place.x, place.y + TOOLTIP_ABOVE_BUTTON))
        tooltip->SetAutoTimeout(note.seconds);
}
