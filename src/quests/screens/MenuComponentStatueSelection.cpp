/*
 * Shows the statue cards with a text and a donation row that follow the highlighted card. The
 * highlight is kept in the AchievementManager as a card number from 0, while statues count from 1,
 * so card + 1 is the statue. A tap changes the highlight and updates the rest; a tap on the card
 * already highlighted puts up its statue if it is unlocked. A donation is booked in full at once,
 * and the bar only catches up with it step by step.
 */
#include "quests/screens/MenuComponentStatueSelection.h"

#include "city/screens/SlotOffers.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/SoundManager.h"
#include "engine/Engine.h"
#include "quests/achievements/AchievementManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/effects/RisingText.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ProgressBar.h"
#include "ui/toolkit/Toolkit.h"

#include <algorithm>
#include <array>
#include <utility>

namespace
{
constexpr float S = MenuBaseComponent::SPACER;
constexpr float BUTTON_WIDTH = 240.0f, BAR_HEIGHT = ProgressBar::HEIGHT, TITLE_HEIGHT = 56.0f;

AchievementManager& Statues()
{
    return *Game().achievementManager;
}

std::string TextOfCard(int card)
{
    constexpr const char* LOCKED[] = { "STATUE_SILVER_NOT_UNLOCKED", "STATUE_GOLD_NOT_UNLOCKED",
                                       "STATUE_PLATINUM_NOT_UNLOCKED", "STATUE_DEVELISH_NOT_UNLOCKED" };
    if (Statues().TakesDonations(card))
        return Words("DONATE_TO_EARN_HONOR_POINTS", { { "$NUMBER", Statues().GetMaxGold(card) } }).text;
    if (card < Statues().statueLevel)
        return GetText("DEVELISH_STATUE_UNLOCKED");
    // LOCKED has no entry for the first card, hence card - 1: card 2 reads the gold text, card 0
    // only the introduction.
    return (card > 0 ? GetText(LOCKED[card - 1]) + Sign(" ") : "") + GetText("INTRODUCTION_TO_UNLOCK_STATUE");
}
}

// ---- A card

void ItemStatueSelect::Create(int statue, float touchDepth)
{
    BaseItem::Create(SIZE, SIZE, touchDepth);
    statueNumber = statue;
    selectedIndicatorBar = &SpriteAt(sceneObject, {}, "GFX/HUD/shop_square_overlay_alpha_128", SIZE / 128.0f);
    selectedIndicatorBar->color = WHITE.WithAlpha(0.75f);
    choosenIndicatorBar =
        &SpriteAt(sceneObject, { 0.0f, 0.0f, -0.2f }, "GFX/HUD/shop_square_select1_128", SIZE / 128.0f);
    itemIcon = &SpriteAt(sceneObject, { SIZE / 2.0f, 4.0f, -0.3f },
                         "GFX/Buildings/common/objects_buildings_statue" + std::to_string(statue));
    // Brings the picture to 1.1 * (150 - 16) = 147.4 wide whatever its own width: one of 268 gets
    // a scale of 0.55.
    itemIcon->sceneObject->SetScale(1.1f * (SIZE - 16.0f) / itemIcon->NativeWidth());
}

void ItemStatueSelect::SetSelectedIndicator(bool highlighted)
{
    selectedIndicatorBar->enabled = highlighted;
    choosenIndicatorBar->enabled = Statues().GetStatueOpticalID(true) == statueNumber;
    // With statueLevel 2, statues 1 and 2 are opaque and 3 to 5 half transparent.
    itemIcon->color.a = Statues().statueLevel < statueNumber ? 0.5f : 1.0f;
}

// ---- Donations

void ComponentDonation::Create()
{
    constexpr float TITLE_Y = BAR_HEIGHT + TITLE_HEIGHT / 2.0f + 4.0f;
    const MenuBaseComponent& box = *menuComponentParent;
    const float width = box.RowWidth(), titleRoom = (width - S) / 2.0f;
    TextAt(sceneObject, { 0.0f, TITLE_Y }, "DONATE_GOLD", 38.0f,
           { .pivot = TextPivot::LEFT_MIDDLE, .room = titleRoom });
    costsText = &TextAt(sceneObject, { width, TITLE_Y }, {}, 28.0f,
                        { .pivot = TextPivot::RIGHT_MIDDLE, .outline = DARK_GREY, .room = titleRoom });
    bar = &ProgressBarAt(sceneObject, {}, width - BUTTON_WIDTH - S);

    donationButton = &GreenButtonAt(sceneObject, { width - BUTTON_WIDTH, 0.0f }, BUTTON_WIDTH, BAR_HEIGHT, box.scale,
                                    box.TouchZ() + 1.0f);
    SceneObject* face = donationButton->contentHolder;
    const TextRenderer& label = TextAt(face, { BUTTON_WIDTH / 2.0f, BAR_HEIGHT / 2.0f + 2.0f }, "DONATE",
                                       LocalizationManager::instance->IsChinese() ? 27.0f : 32.0f,
                                       { .outline = DARK_GREY, .room = BUTTON_WIDTH - S });
    donationButton->AddSwitchableComponent(label.sceneObject);
}

float ComponentDonation::GetHeight()
{
    // A hidden row returns minus one spacer, which takes back the gap the box adds for a row, so
    // it adds nothing to the height.
    return sceneObject->IsActive() ? BAR_HEIGHT + TITLE_HEIGHT : -menuComponentParent->baseComponentSpacer;
}

void ComponentDonation::ShowCard(int statueCard)
{
    card = statueCard;
    sceneObject->SetActive(Statues().TakesDonations(card));
    visualXP = Statues().GetCurrentGold(card);
    visualMaxXP = Statues().GetMaxGold(card);
    // Gold still on its way into the bar is dropped: AddGold has already booked it, so the current
    // gold read above includes it.
    addVisualXP = 0;
    bar->SetProgress(visualXP, visualMaxXP);
    // Both events carry the card's number, so a press meant for the card shown before is ignored.
    donationButton->SetClickEvent(GAME_EVENT_DONATE_AT_STATUE, Box(card))
        .SetHoldEvent(GAME_EVENT_DONATE_AT_STATUE_HOLD, Box(card));
    ShowPrice();
}

void ComponentDonation::ShowPrice()
{
    const int price = Statues().GetDonationSize(card);
    donationButton->SetCosts(price, Currency::GOLD);
    costsText->SetText(GetText("COSTS") + Sign(": ") + HUDManager::GetNumberText(price) + " " + GetText("GOLD"));
}

void ComponentDonation::OnEventReceived(const GameEvent& event)
{
    const bool isHeld = event.eventType == GAME_EVENT_DONATE_AT_STATUE_HOLD;
    // The type is tested first, because only these two events are known here to carry a boxed int.
    if ((!isHeld && event.eventType != GAME_EVENT_DONATE_AT_STATUE) || Unbox<int>(event.eventObject) != card)
        return;
    if (isHeld)
    {
        // Each hold event passes the step's seconds to the timer; only when Hold agrees does a
        // donation follow and the next wait get shorter.
        if (!hold.Hold(Engine::Get().StepSeconds()))
            return;
        hold.RepeatSooner();
    }
    DonateAtStatue();
}

void ComponentDonation::DonateAtStatue()
{
    // Read before paying and booking, because AddGold can change both; what is charged is then
    // also what is booked.
    const int gold = Statues().GetDonationSize(card), points = Statues().GetRPReward(card);
    if (!Statues().TakesDonations(card) || !Pay(Currency::GOLD, gold))
        return;
    Game().playerData->GainXP(points);
    Statues().AddGold(card, gold);

    addVisualXP += gold;
    ShowPrice();
    // Has to come before RisingPointsAt, because it creates the effects object the points are
    // attached to.
    ShowHonor(AchievementManager::HONOR_PER_DONATION);
    RisingPointsAt(effects, { -1.5f * BUTTON_WIDTH, BAR_HEIGHT / 2.0f }, points, 1.25f); // clear of the price
    // The cast is unchecked, so this row may only live in a MenuComponentStatueSelection.
    static_cast<MenuComponentStatueSelection&>(*menuComponentParent).SetSubText();
    PlaySFX(SFX::BOOST_1);
}

void ComponentDonation::ShowHonor(int points)
{
    if (!effects)
        effects = EmptyAt(donationButton->sceneObject, { BUTTON_WIDTH / 2.0f, BAR_HEIGHT / 2.0f, -2.0f });
    EmptyAt(effects, {})->Add<HonorSpawn>().Create(effects, points, 1.0f, 1.0f);
}

void ComponentDonation::OnStep(float)
{
    if (addVisualXP > 0)
        FillBar();
    hold.Step();
}

void ComponentDonation::FillBar()
{
    // Fast at first, then slower, and never more than is left: of 100 the first step takes 100 /
    // 13 + 7 = 14, of the remaining 86 the next takes 13, and of 5 it takes all 5.
    const int step = std::min(addVisualXP / 13 + 7, addVisualXP);
    addVisualXP -= step;
    visualXP += step;
    if (visualXP >= visualMaxXP)
    {
        // exchange hands back the old goal and stores the new one: 105 in a bar of 100, followed
        // by a goal of 250, becomes 5 of 250.
        visualXP -= std::exchange(visualMaxXP, Statues().GetMaxGold(card));
        ShowHonor(AchievementManager::HONOR_PER_DONATION_COMPLETE);
        PlaySFX(SFX::TREASURE_MEDIUM);
    }
    bar->SetProgress(visualXP, visualMaxXP);
}

void ComponentDonation::Show()
{
    donationButton->Show();
}

void ComponentDonation::Hide()
{
    donationButton->Hide();
    if (effects)
        effects->Destroy();
}

// ---- The box

void MenuComponentStatueSelection::AddComponents()
{
    subText = &AddParagraph({});
    donation = &AddRow<ComponentDonation>();
    donation->Create();
    itemList = &AddGrid(ItemStatueSelect::SIZE, ItemStatueSelect::SIZE);
    itemList->Fill<ItemStatueSelect>(std::array{ 1, 2, 3, 4, 5 },
                                     [this](ItemStatueSelect& card, int statue) { card.Create(statue, TouchZ()); });
    AddHeadline("SELECT_STATUE", 45.0f);
}

void MenuComponentStatueSelection::UpdateComponents()
{
    // The donation row settles first whether it takes room, since SetSubText ends by laying out
    // the whole box.
    donation->ShowCard(Statues().statueSelectionHighlight);
    UpdateStatueSelection();
    SetSubText();
}

void MenuComponentStatueSelection::UpdateStatueSelection()
{
    for (int card = 0; card < itemList->CellCount(); ++card)
        itemList->GetItem(card)->Get<ItemStatueSelect>()->SetSelectedIndicator(card ==
                                                                               Statues().statueSelectionHighlight);
}

void MenuComponentStatueSelection::SetSubText()
{
    subText->SetText(TextOfCard(Statues().statueSelectionHighlight));
    ForceHeightCorrection();
    UpdateBasePositions();
}

void MenuComponentStatueSelection::OnObjectClicked(SceneObject* tile)
{
    if (const ItemStatueSelect* card = tile ? tile->Get<ItemStatueSelect>() : nullptr)
        SelectStatue(card->GetID());
}

void MenuComponentStatueSelection::SelectStatue(int card)
{
    // exchange sets the highlight and tells whether it was another card. If it was the same, the
    // card must be below statueLevel: at level 2 that is cards 0 and 1, and a second tap on a
    // locked one does nothing.
    if (std::exchange(Statues().statueSelectionHighlight, card) != card)
    {
        UpdateComponents();
        SendEvent(GAME_EVENT_SELECT_STATUE, Box(card + 1));
        PlaySFX(SFX::KLICK_1);
    }
    else if (card < Statues().statueLevel)
    {
        Statues().SetStatueSelected(card + 1);
        UpdateStatueSelection();
        SendEvent(GAME_EVENT_CHOOSE_STATUE, Box(card + 1));
        PlaySFX(SFX::PLOPP_1);
    }
}

void MenuComponentStatueSelection::OnEventReceived(const GameEvent& event)
{
    if (event.eventType != GAME_EVENT_VISUAL_STATUE_LVL_UP)
        return;
    Statues().SetStatueSelected(Statues().statueLevel);
    // A bar that is filling goes on; only a card that has just been unlocked gets its own.
    if (!donation->sceneObject->IsActive())
        donation->ShowCard(Statues().statueSelectionHighlight);
    UpdateStatueSelection();
    SetSubText();
}
