/*
 * Runs an employee's card from opening to closing: it routes taps and game events to the card's
 * parts and moves them on each frame. An option setter, if used, has to run before Create, because
 * the layout is built from the values it leaves. Button presses come back as events, and those for
 * training reach the training handlers only if the card has a training bar. Which parts exist
 * depends on the employee, so links such as level, training and royalLevel are tested before use.
 */
#include "employees/screens/EmployeeCard.h"

#include "buildings/BuildingData.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/EmployeePurchases.h"
#include "employees/screens/CardLevel.h"
#include "employees/screens/CardSkillSlot.h"
#include "employees/screens/CardTraining.h"
#include "engine/Engine.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "tutorial/TutorialManager.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>

namespace
{
constexpr TutorialCondition HAS_TRAINED = TutorialCondition::TUTORIAL_CONDITION_IMPROVE_EMPLOYEE_SKILL;
constexpr int FIRST_EMPLOYEE = 0;

// Sets the condition that UpdateTutorialPointer waits for. The first employee needs more than 5
// points in the first skill, so 5 isn't enough and 6 is; once the potion condition is reached,
// training anyone will do.
void TellTutorialOfTraining(const EmployeeData& employee)
{
    TutorialManager& tutorial = *Game().tutorialManager;
    if ((employee.uniqueID == FIRST_EMPLOYEE && employee.skills.front()->skillPoints > 5) ||
        tutorial.HasTutorialConditionReached(TutorialCondition::TUTORIAL_CONDITION_LEVEL_TWO_POTION_BUILD))
        tutorial.AddTutorialCondition(HAS_TRAINED);
}
}

// ---- Coming and going

EmployeeCard::EmployeeCard()
    : PopUpCard(GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN, GAME_EVENT_CLOSE_EMPLOYEE_CARD_SCREEN)
{
}

void EmployeeCard::SetBuyOption(EmployeeData* employee)
{
    // A free pick gets the price 0, which takes AddMainButton past the hire button to its
    // free-pick branch.
    freePick = IsFreePick(*employee);
    buyPrice = freePick ? 0 : employee->GetInstantUnlockCost();
    buyCurrency = employee->GetInstantUnlockCurrency();
}

void EmployeeCard::SetSelectOption(BuildingData* building, int employeeSlot)
{
    buildingData = building;
    slot = employeeSlot;
}

void EmployeeCard::Create(EmployeeData* employee)
{
    employeeData = employee;
    // The depth has to be set before Build, as the buttons take theirs from it. The scale is known
    // only after Build, where FitToScreen works it out, so the opening comes later.
    touch.z = InputControlManager::EMPLOYEE_CARD_Z;
    CreateFrame();
    Build();
    StartOpening(touch.scale);
    RegisterTouch(touch.z);
    // The flag isn't cleared here but in UpdateLevel, once the pulse really shows.
    if (royalLevel && level && employee->showLevelUpOnEnter)
    {
        level->StartPulse();
        PlaySFX(SFX::BOOST_LVL_UP);
    }
    Game().employeeManager->SetEmployeeNotified(*employee);
    SendEvent(GAME_EVENT_REMOVE_NEW_EMPLOYEE_BADGE, employee);
}

void EmployeeCard::RegisterTouch(float z)
{
    const Engine& engine = Engine::Get();
    InputControlManager& input = *Game().inputControlManager;
    // OnClosing registers again at another depth, so the old area is taken out first. The area
    // spans the whole screen because OnClick must also get the taps beside the card.
    input.Unregister(this);
    input.Register(this, 0.0f, 0.0f, static_cast<float>(engine.ScreenWidth()),
                   static_cast<float>(engine.ScreenHeight()), z);
}

/// Its buttons shrink away, so the card comes to lie in front of them.
void EmployeeCard::OnClosing()
{
    constexpr float BEFORE_BUTTONS = 2.0f;
    RegisterTouch(touch.z - BEFORE_BUTTONS);
    if (training)
        training->CloseInstantBuy();
}

void EmployeeCard::Update(float seconds)
{
    if (level)
        UpdateLevel(seconds);
    hold.Step();
    UpdateTutorialPointer();
}

// ---- Taps and events

bool EmployeeCard::OnClick(float x, float y)
{
    const Vector2 tap{ x, y };
    // Until the card is open, and once it is closing, a tap is used up without effect.
    if (!IsOpen())
        return true;
    // The box has its origin in a corner, so its area starts at 0, 0.
    if (!IsOn(*cardBox->sceneObject, { 0, 0, cardBox->GetWidth(), cardBox->GetHeight() }, tap))
    {
        StartClosing();
        SendEvent(GAME_EVENT_START_CLOSE_EMPLOYEE_CARD_SCREEN);
        return true;
    }
    for (const CardSkillSlot* skill : skillSlots)
        skill->Explain(tap);
    if (training)
        training->Explain(tap);
    if (royalSkillIcon)
        ExplainRoyalSkill(tap);
    return true;
}

void EmployeeCard::ExplainRoyalSkill(Vector2 tap) const
{
    constexpr float SIZE = CardSkillSlot::WIDTH;
    // The icon's holder lies at the middle of the picture, so the area reaches half its size to
    // each side.
    if (IsOn(*royalSkillIcon, { -SIZE / 2.0f, -SIZE / 2.0f, SIZE, SIZE }, tap))
        InfoTouchText::Open("ROYAL_SKILL", employeeData->DescribeNextRoyalLevel(), tap.x, tap.y);
}

void EmployeeCard::OnEventReceived(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_ASSIGN_EMPLOYEE_FROM_EMPLOYEE_CARD:
        // The button's event names neither employee nor slot. The card adds both, but only while
        // it is open.
        if (!IsOpen())
            break;
        StartClosing();
        SendEvent(GAME_EVENT_CLOSE_EMPLOYEE_SELECT_START);
        SendEvent(GAME_EVENT_ASSIGN_EMPLOYEE, employeeData.Get(), Box(slot));
        break;
    case GAME_EVENT_BUY_ROYAL_UPGRADE_START:
        // Kept until the confirmation, so that BuyRoyalLevel learns which level the question was
        // about, even if the employee's level has changed meanwhile.
        royalLevelAsked = employeeData->level;
        break;
    case GAME_EVENT_BUY_ROYAL_UPGRADE_CONFIRM:
        BuyRoyalLevel(*employeeData, royalLevelAsked);
        break;
    case GAME_EVENT_CONFIRM_USE_SUPER_TRADER_IMPROVEMENT:
        // The offer is checked again, as the improvements may have run out between question and
        // answer.
        if (!OffersImprovement())
            break;
        UseSuperTraderImprovement(*employeeData);
        UpdateImprovementButton();
        break;
    default:
        PopUpCard::OnEventReceived(event);
        if (training)
            OnTrainingEvent(event);
    }
}

// ---- Training

void EmployeeCard::OnTrainingEvent(const GameEvent& event)
{
    switch (event.eventType)
    {
    case GAME_EVENT_UPGRADE_EMPLOYEE_SKILL:
        return UpgradeEmployeeSkill(Unbox<int>(event.eventObject));
    case GAME_EVENT_UPGRADE_EMPLOYEE_SKILL_BUTTON_HOLD:
        return HoldUpgradeButton(Unbox<int>(event.eventObject));
    case GAME_EVENT_CONFIRM_RESKILL_EMPLOYEE:
        return ResetTraining();
    case GAME_EVENT_TOGGLE_INSTANT_BUY_POINTS:
        return training->ToggleInstantBuy();
    case GAME_EVENT_BUY_INSTANT_POINT:
        return training->BuyPoint();
    case GAME_EVENT_CLOSE_BUY_INSTANT_POINTS:
        return training->CloseInstantBuy();
    default:
        return;
    }
}

void EmployeeCard::UpgradeEmployeeSkill(int skillSlot)
{
    EmployeeData& employee = *employeeData;
    const int pointsBefore = employee.pointsAvailable;
    employee.UpgradeSkill(skillSlot, employee.GetCardStackMultiplier(skillSlot));
    // Unchanged points mean that nothing was trained, so there is no effect, event or sound.
    if (employee.pointsAvailable == pointsBefore)
        return;
    skillSlots.at(skillSlot)->ShowUpgrade();
    TellTutorialOfTraining(employee);
    SendEvent(GAME_EVENT_FINISH_UPGRADE_EMPLOYEE, &employee);
    PlaySFX(SFX::PLOPP_1);
}

void EmployeeCard::HoldUpgradeButton(int skillSlot)
{
    // Upgrades only when Hold returns true, and then through the same path as a single press, with
    // the same check of the points.
    if (!hold.Hold(Engine::Get().StepSeconds()))
        return;
    UpgradeEmployeeSkill(skillSlot);
    hold.RepeatSooner();
}

void EmployeeCard::UpdateTutorialPointer()
{
    const bool isWanted = employeeData->uniqueID == FIRST_EMPLOYEE && employeeData->CanTrain(0) &&
                          !Game().tutorialManager->HasTutorialConditionReached(HAS_TRAINED);
    // Runs each frame, so it acts only when wish and hand differ; otherwise hands would pile up.
    // The link is emptied as the hand is told to go, so a later frame can add a new one.
    if (isWanted && !tutorialPointer)
    {
        const Place belowButton{ CardSkillSlot::WIDTH / 2.0f, -80.0f, -2.0f };
        tutorialPointer = &EmptyAt(skillSlots.front()->sceneObject, belowButton)->Add<TutorialPointerHand>();
        tutorialPointer->Create(90.0f, PointerLocation::EMPLOYEE_CARD);
    }
    else if (!isWanted && tutorialPointer)
        std::exchange(tutorialPointer, nullptr)->TriggerRemoveMe();
}

void EmployeeCard::ResetTraining()
{
    // Only a hired employee with levels has this part; for others there is nothing to reset.
    if (!level)
        return;
    PlaySFX(SFX::RASCHEL_1);
    Game().employeeManager->ResetSkillpoints(*employeeData);
    level->Reset();
    for (CardSkillSlot* skill : skillSlots)
        skill->Reset();
}

void EmployeeCard::UpdateLevel(float seconds)
{
    if (level->Rise(seconds))
        ShowNewLevel(level->visible.level);
    // No pulse before the card is almost fully open. Until then the value is 0 and
    // showLevelUpOnEnter stays set, so a card closed too early pulses the next time.
    const float pulse = statusValue >= 0.99f ? level->Pulse(seconds) : 0.0f;
    if (!royalLevel)
        return;
    royalLevel->UpdateRoyalProgress(level->visible);
    royalLevel->ShowPulse(pulse);
    // A pulse of 1 enlarges the icon to 1.25, and 0 brings it back to its normal size.
    royalSkillIcon->SetScale(1.0f + 0.25f * pulse);
    if (pulse > 0.0f)
        employeeData->showLevelUpOnEnter = false;
}

void EmployeeCard::ShowNewLevel(int newLevel)
{
    if (royalLevel)
    {
        royalSkillText->SetText(employeeData->GetRoyalDescription(true));
        return;
    }
    if (newLevel == 4)
        Game().hintManager->SolveHint(HintType::HINT_TRAIN_EMPLOYEES);
    // True for levels 5, 15, 25 and so on, but not for 10 or 20.
    if (newLevel % 10 == 5)
        for (CardSkillSlot* skill : skillSlots)
            skill->ShowBoost();
}
