/*
 * Lays out a row of equally wide buttons from left to right and keeps the bar, text and optional
 * currency icon of each together. Create fixes the sizes and must come first, because each adding
 * method ends in Add, which derives a button's place from the number of parts so far. Purchase
 * buttons get their icon and price after Add has built the common pieces. A new text, or an icon
 * switched on or off, changes the room a label needs, so those calls end in PlaceLabel.
 */
#include "ui/toolkit/ComponentFullButton.h"

#include "ui/hud/HUDManager.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"

namespace
{
constexpr float TEXT_HEIGHT = 64.0f;
constexpr float ICON_HEIGHT = 64.0f;
constexpr float VOSSIK_SCALE = 0.4f;
constexpr float CURRENCY_SPACER = 8.0f;

constexpr const char* BLUE = "HUD/default_darkblue_bar_button";
constexpr const char* RED = "HUD/default_red_bar";
constexpr const char* QUIET = "HUD/default_HUD_alpha_bar_h88";
}

void ComponentFullButton::Create(int count, float size, float w, float gap, float touchScale)
{
    buttonCount = count;
    fontSize = size;
    width = w;
    spacer = gap;
    scale = touchScale;
    height = 2.0f * gap + TEXT_HEIGHT;
    // Gaps lie only between buttons: two buttons in a width of 616 with a gap of 16 get (616 - 16)
    // / 2 = 300 each. The count must be positive and match the buttons added later, or the row
    // won't fill w exactly.
    widthPerButton = (w - gap * (count - 1)) / count;
}

ComponentFullButton& ComponentFullButton::AddButton(const Words& words, EventType event, Ref<Object> object)
{
    // The red flag is tested before the neutral one and neither is cleared here, so a button's
    // colour depends on what was added before it.
    const char* sheet = useNegativeColor ? RED : useNeutralColor ? QUIET : GREEN_BAR;
    Add(words, { sheet }, false, event, std::move(object));
    return *this;
}

ComponentFullButton& ComponentFullButton::AddSecondaryButton(const Words& words, EventType event, Ref<Object> object)
{
    Add(words, { BLUE }, false, event, std::move(object));
    return *this;
}

ComponentFullButton& ComponentFullButton::AddNegativeButton(const Words& words, EventType event, Ref<Object> object)
{
    useNegativeColor = true;
    return AddButton(words, event, std::move(object));
}

ComponentFullButton& ComponentFullButton::AddNeutralButton(const Words& words, EventType event, Ref<Object> object)
{
    useNeutralColor = true;
    return AddButton(words, event, std::move(object));
}

ComponentFullButton& ComponentFullButton::AddPriceButton(int price, Currency currency, EventType event,
                                                         Ref<Object> object)
{
    return AddPurchaseButton(HUDManager::GetNumberText(price), price, currency, event, std::move(object));
}

ComponentFullButton& ComponentFullButton::AddPurchaseButton(const Words& words, int price, Currency currency,
                                                            EventType event, Ref<Object> object)
{
    Part& part = Add(words, { GREEN_BAR, GREY_BAR }, true, event, std::move(object));
    // DARK_SEEDS has a picture in CurrencyIcon but goes without it here; a currency with an empty
    // path gets no icon either.
    const std::string icon = currency == Currency::DARK_SEEDS ? std::string() : CurrencyIcon(currency);
    if (!icon.empty())
    {
        part.icon = &SpriteAt(part.bar->sceneObject, {}, icon);
        // A native height of 0 can't be divided by, so it falls back to the fixed scale. Otherwise
        // the icon is brought to a height of 64: a picture 128 high gets 64 / 128 = 0.5.
        const float native = part.icon->NativeHeight();
        part.icon->sceneObject->SetScale(currency == Currency::VOSSIK || native == 0.0f ? VOSSIK_SCALE
                                                                                        : ICON_HEIGHT / native);
        part.button->AddSwitchableComponent(part.icon->sceneObject);
        // Add placed the text as if it stood alone. The icon has its scale only now, so both are
        // placed again.
        PlaceLabel(part);
    }
    SetPrice(static_cast<int>(parts.size()) - 1, price, currency);
    return *this;
}

// The returned reference points into the vector and holds only until the next Add, which may move
// the parts.
ComponentFullButton::Part& ComponentFullButton::Add(const Words& words, const std::vector<std::string>& sheets,
                                                    bool purchase, EventType event, Ref<Object> object)
{
    // Counts the parts before this one is appended: with buttons 300 wide and a spacer of 16, the
    // second starts at 316.
    const Place place{ (widthPerButton + spacer) * parts.size(), 0.0f };
    Part part;
    part.button = purchase ? &PurchaseButtonAt(sceneObject, place) : &ButtonAt(sceneObject, place);
    part.bar = &BarAt(part.button->sceneObject, { 0.0f, 0.0f, 0.0f }, sheets, widthPerButton, height);
    part.text = &TextAt(part.bar->sceneObject, {}, words, fontSize);
    part.button->CreateDynamic(part.bar->sceneObject, widthPerButton, height, scale, menuComponentParent->TouchZ() + 1);
    part.button->SetClickEvent(event, std::move(object));
    part.button->AddSwitchableComponent(part.bar->sceneObject);
    part.button->AddSwitchableComponent(part.text->sceneObject);
    PlaceLabel(part);
    return parts.emplace_back(part);
}

/// Text and icon side by side about the middle of the button; long texts shrink.
void ComponentFullButton::PlaceLabel(Part& part)
{
    const float middle = widthPerButton / 2.0f;
    const bool hasIcon = part.icon && part.icon->enabled;
    const float iconWidth = hasIcon ? part.icon->NativeWidth() * part.icon->sceneObject->Scale().x : 0.0f;
    const float iconRoom = hasIcon ? iconWidth + CURRENCY_SPACER : 0.0f;
    // The limit must be set before TextWidth is read below, since a shrunk text is narrower. With
    // a button 300 wide, a spacer of 16 and an icon 64 wide, 300 - 32 - 72 = 196 remain for the
    // text. It sits at 150 - 32 = 118, and if it's 100 wide the icon sits at 150 + 8 + 50 = 208.
    part.text->SetMaxWidth((widthPerButton - 2.0f * spacer - iconRoom) / TEXT_SCALE);
    part.text->sceneObject->SetPosition(middle - iconWidth / 2.0f, height / 2.0f, -0.1f);
    if (hasIcon)
        part.icon->sceneObject->SetPosition(middle + CURRENCY_SPACER + TextWidth(*part.text) / 2.0f, height / 2.0f,
                                            -0.1f);
}

void ComponentFullButton::SetText(int index, const std::string& text)
{
    // The checked access throws on a bad index, so the unchecked one after it is within range.
    parts.at(index).text->SetText(text);
    PlaceLabel(parts[index]);
}

void ComponentFullButton::SetClickEvent(int index, EventType event)
{
    GetButton(index).SetClickEvent(event);
}

void ComponentFullButton::SetAlpha(int index, float alpha)
{
    // Sets the text to white at this alpha, whatever its colour was; the bar and the icon are left
    // alone.
    parts.at(index).text->SetFaceColor(WHITE.WithAlpha(alpha));
}

void ComponentFullButton::SetPrice(int index, int price, Currency currency)
{
    // Buttons made without a price fail the cast and are left as they are. The label isn't
    // rewritten, so a changed number needs SetText as well.
    if (auto* button = dynamic_cast<PurchaseDefaultButton*>(&GetButton(index)))
        button->SetCosts(price, currency);
}

void ComponentFullButton::SetIconVisiblity(int index, bool visible)
{
    Part& part = parts.at(index);
    if (!part.icon)
        return;
    part.icon->enabled = visible;
    // PlaceLabel reads the enabled flag, so it must run after the change; a hidden icon gives its
    // room back to the text.
    PlaceLabel(part);
}

void ComponentFullButton::Dispose()
{
    for (const Part& part : parts)
        part.button->Dispose();
}

void ComponentFullButton::Show()
{
    for (const Part& part : parts)
        part.button->Show();
}

void ComponentFullButton::Hide()
{
    for (const Part& part : parts)
        part.button->Hide();
}
