#pragma once

#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/HoldRepeat.h"
#include "ui/toolkit/Layout.h"

class ProgressBar;

/// The card of one statue; its id is the card's number, from 0.
class ItemStatueSelect : public BaseItem
{
public:
    static constexpr float SIZE = 150.0f;

    void Create(int statue, float touchDepth);
    /// It also looks anew whether its statue is unlocked, and whether it is the one that stands.
    void SetSelectedIndicator(bool highlighted);

private:
    Link<SpriteRenderer> itemIcon, selectedIndicatorBar, choosenIndicatorBar;
    int statueNumber = 1;
};

/// The bar of a statue's donations, and the button that gives; held, it gives faster and faster.
class ComponentDonation : public BaseComponent, public GameEventReceiver
{
public:
    void Create();
    /// The row takes no room while that card takes no donations.
    void ShowCard(int statueCard);

    float GetHeight() override;
    void Dispose() override { Hide(); }
    void Show() override;
    void Hide() override;
    void OnStep(float seconds) override;
    void OnEventReceived(const GameEvent& event) override;

    Link<PurchaseDefaultButton> donationButton;

private:
    void DonateAtStatue();
    void ShowPrice();
    void FillBar();
    void ShowHonor(int points);

    Link<ProgressBar> bar;
    Link<TextRenderer> costsText;
    Link<SceneObject> effects; // what rises from the button
    int card = 0;
    int visualXP = 0, visualMaxXP = 1, addVisualXP = 0; // gold: in the bar, its goal, and on its way into it
    HoldRepeat hold;
};

/// The five statues. A tap highlights a card, and the rest of the menu follows it; a second one puts that statue up.
class MenuComponentStatueSelection : public MenuBaseComponent, public GameEventReceiver
{
public:
    void AddComponents() override;
    void UpdateComponents() override;
    void OnObjectClicked(SceneObject* tile) override;
    void OnEventReceived(const GameEvent& event) override;

    void SelectStatue(int card);
    void SetSubText();

    Link<ComponentBaseItemList> itemList;
    Link<ComponentDonation> donation;

private:
    void UpdateStatueSelection();

    Link<ComponentMultilineText> subText;
};
