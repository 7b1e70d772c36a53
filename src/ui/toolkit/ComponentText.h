#pragma once

#include "core/player/Currency.h"
#include "engine/Text.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/MenuBaseComponent.h"

class DefaultButton;

/// A row with one line of text.
class ComponentText : public BaseComponent
{
public:
    /// A text wider than the room gets a smaller font; 0: as wide as it is.
    void Create(const Words& words, float fontSize, float room = 0.0f);
    float GetHeight() override { return height; }
    void SetText(const std::string& text);
    void SetColor(Color face, Color outline);

    Link<TextRenderer> headerText;
    float height = 0.0f;
};

/// A line of text that may have a small picture to tap at its right end, such as a cross.
class ComponentTextPlusButton : public ComponentText
{
public:
    void Create(const Words& words, float w, float fontSize, float spacer, float scale);
    /// Path of the picture, its size, and what a tap sends.
    ComponentTextPlusButton& SetButton(const std::string& gfx, float w, float h, EventType event,
                                       Ref<Object> object = nullptr);
    ComponentTextPlusButton& SetCloseButton(EventType event, Ref<Object> object = nullptr);
    void SetButtonGfx(const std::string& gfx);
    /// Moves the button to the left.
    void SetButtonOffsetCorrectionX(float x);
    void ShowButton(bool shown);

    void Dispose() override;
    void Show() override;
    void Hide() override;

    Link<DefaultButton> extraButton;
    Link<SpriteRenderer> extraIcon;
    float width = 0.0f, spacer = 0.0f, scale = 1.0f;

private:
    void PlaceButton(float offsetCorrectionX);

    bool isButtonShown = true;
};

/// A row with a paragraph, and a picture at its left if it has one.
class ComponentMultilineText : public BaseComponent
{
public:
    void Create(const Words& words, float fontSize, float w, float spacer);
    /// In a plain colour, for light boxes.
    void Create(const Words& words, float fontSize, float w, float spacer, Color color);
    /// Path below "GFX/". Orientation places the text beside a taller picture: 1 top, 0.5 middle, 0 bottom.
    ComponentMultilineText& SetPicture(const std::string& path, float scale = 1.0f, float orientation = 1.0f);

    float GetHeight() override { return height; }
    /// The box takes the new height with its next UpdateHeight.
    void SetText(const std::string& text);
    /// Another picture in the place of the first.
    void SetImage(const std::string& path);
    void SetColor(Color face, Color outline);

    Link<TextRenderer> headerText;
    Link<SpriteRenderer> image;
    float height = 0.0f, width = 0.0f, spacer = 0.0f;

private:
    void Build(const Words& words, float fontSize, float w, float gap, TextStyle style);
    void Layout();

    Vector2 imageSize;
    float orientation = 1.0f;
};

/// A headline with the player's balance of one currency at its right end.
class ComponentTextWithCurrency : public ComponentText
{
public:
    void Create(const Words& words, float w, float fontSize);
    /// Rolling amounts follow the balance.
    ComponentTextWithCurrency& AddCurrencyView(Currency c, bool rolling = true);
    int GetCurrency() const;
    void OnStep(float seconds) override;

    Link<TextRenderer> currencyText;
    Link<SpriteRenderer> currencyIcon;
    float width = 0.0f, fontSize = 0.0f;
    Currency currency = Currency::NONE;
    bool updateableCurrency = false;
    int visualCurrency = 0;

private:
    void FitHeader();
};

/// A row that is a picture, which may shine, carry a second picture, and send an event when a band of it is tapped.
class ComponentFullGFX : public TouchableRow
{
public:
    static constexpr float BACKGROUND_TOUCH_OFFSET = 3.0f;

    /// Path below "GFX/"; share of the row's width that the picture takes.
    void Create(const std::string& path, float w, float share);
    /// Light behind the picture, so strong and so many times as tall as the row.
    ComponentFullGFX& SetShine(float alpha, float heightFactor);
    ComponentFullGFX& SetSideImage(const std::string& path, float x, float y, float spriteScale);
    /// The band is given in fractions of the row's width.
    ComponentFullGFX& SetTouchEffect(EventType event, Ref<Object> object, float x, float w);
    void SetImage(const std::string& path);

    float GetHeight() override { return height; }
    /// Taps beside the band are swallowed; presses and drags go to whatever lies behind.
    bool OnClick(float x, float y) override;

    Link<SpriteRenderer> fullGfx, sideGfx, spotlightGfx;
    float height = 0.0f, width = 0.0f, gfxScale = 1.0f;
    float touchX = 0.0f, touchW = 0.0f;
    EventType clickEvent = GAME_EVENT_NONE;
    Ref<Object> clickObject;
};

/// Path of the picture that stands for a currency; empty for those that have none now.
std::string CurrencyIcon(Currency currency);
/// In which a balance of that currency is written.
Color AmountColor(Currency currency);
/// One step of a shown balance on its way to the real one.
int RollTowards(int shown, int amount);
