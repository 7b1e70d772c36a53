#pragma once

#include "core/player/Currency.h"
#include "engine/Text.h"
#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;
class TiledBar;

/// A row of buttons of equal width. Added from left to right:
///
///     AddButtons(2).AddButton("ACCEPT", GAME_EVENT_X, quest).AddSecondaryButton("ABORT", GAME_EVENT_Y);
class ComponentFullButton : public BaseComponent
{
public:
    void Create(int count, float fontSize, float w, float spacer, float scale);

    /// The thing to do: green.
    ComponentFullButton& AddButton(const Words& words, EventType event, Ref<Object> object = nullptr);
    /// The other way out: dark blue.
    ComponentFullButton& AddSecondaryButton(const Words& words, EventType event, Ref<Object> object = nullptr);
    /// Something is lost by it: red.
    ComponentFullButton& AddNegativeButton(const Words& words, EventType event, Ref<Object> object = nullptr);
    /// Dark and quiet.
    ComponentFullButton& AddNeutralButton(const Words& words, EventType event, Ref<Object> object = nullptr);
    /// Shows the price with the currency's picture; grey while it can't be paid.
    ComponentFullButton& AddPriceButton(int price, Currency currency, EventType event, Ref<Object> object = nullptr);
    /// The same with words of its own in place of the number.
    ComponentFullButton& AddPurchaseButton(const Words& words, int price, Currency currency, EventType event,
                                           Ref<Object> object = nullptr);

    // By index, from the left
    void SetText(int index, const std::string& text);
    void SetClickEvent(int index, EventType event);
    void SetAlpha(int index, float alpha);
    void SetPrice(int index, int price, Currency currency);
    void SetIconVisiblity(int index, bool visible);
    DefaultButton& GetButton(int index) const { return *parts.at(index).button; }

    float GetHeight() override { return height; }
    void Dispose() override;
    void Show() override;
    void Hide() override;

    float height = 0.0f, width = 0.0f, spacer = 0.0f, scale = 1.0f, fontSize = 0.0f;
    int buttonCount = 1;
    float widthPerButton = 0.0f;

private:
    struct Part
    {
        Link<DefaultButton> button;
        Link<TiledBar> bar;
        Link<TextRenderer> text;
        Link<SpriteRenderer> icon;
    };
    Part& Add(const Words& words, const std::vector<std::string>& sheets, bool purchase, EventType event,
              Ref<Object> object);
    void PlaceLabel(Part& part);

    std::vector<Part> parts;
    bool useNegativeColor = false, useNeutralColor = false; // for every green button from now on
};
