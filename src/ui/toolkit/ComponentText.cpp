/*
 * Builds the rows of a box that show lines of text, paragraphs, balances and pictures. Create
 * makes the text or sprite, measures it and derives the row's height and positions from that, so
 * it comes before the other calls. Positions count from the row's lower left corner, and widths
 * are divided by TEXT_SCALE before they are set as a text's limit. A balance follows the player's
 * data in OnStep, one RollTowards step per call.
 */
#include "ui/toolkit/ComponentText.h"

#include "core/GameManager.h"
#include "core/player/PlayerData.h"
#include "engine/Engine.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>

// ---- One line

void ComponentText::Create(const Words& words, float fontSize, float room)
{
    headerText = &TextAt(sceneObject, {}, words, fontSize, { .pivot = TextPivot::LEFT_MIDDLE, .room = room });
    // The height is known only once the text exists, so the text is made at the origin and then
    // moved to the middle of the row.
    height = TextHeight(*headerText);
    headerText->sceneObject->SetPosition(0.0f, height / 2.0f, -0.1f);
}

void ComponentText::SetText(const std::string& text)
{
    // The height stays as Create measured it, so the rows around this one needn't move.
    headerText->SetText(text);
}

void ComponentText::SetColor(Color face, Color outline)
{
    headerText->SetFaceColor(face);
    headerText->SetOutlineColor(outline);
}

// ---- One line and a button

namespace
{
constexpr float CLOSE_BUTTON_SIZE = 64.0f;
constexpr float BUTTON_INSET = 32.0f;
}

void ComponentTextPlusButton::Create(const Words& words, float w, float fontSize, float gap, float touchScale)
{
    width = w;
    spacer = gap;
    scale = touchScale;
    // The line may use the full width until SetButton adds a picture and PlaceButton narrows it.
    ComponentText::Create(words, fontSize, w);
}

ComponentTextPlusButton& ComponentTextPlusButton::SetButton(const std::string& gfx, float w, float h, EventType event,
                                                            Ref<Object> object)
{
    extraButton = &IconButtonAt(sceneObject, {}, gfx, w, h, scale, menuComponentParent->TouchZ(), 2.0f);
    extraButton->SetClickEvent(event, std::move(object));
    extraIcon = extraButton->contentHolder->Get<SpriteRenderer>();
    PlaceButton(0.0f);
    return *this;
}

ComponentTextPlusButton& ComponentTextPlusButton::SetCloseButton(EventType event, Ref<Object> object)
{
    return SetButton("GFX/Menu/button_close_64", CLOSE_BUTTON_SIZE, CLOSE_BUTTON_SIZE, event, std::move(object));
}

void ComponentTextPlusButton::SetButtonOffsetCorrectionX(float x)
{
    // The offset counts from the button's normal place, not from its current one: calling this
    // twice with 10 still moves it by 10. The button must exist.
    PlaceButton(x);
}

void ComponentTextPlusButton::PlaceButton(float offsetCorrectionX)
{
    // With a width of 600 and a spacer of 16, x is 600 - 32 - 16 = 552, and the text may be 552 -
    // 16 = 536 wide. An offset takes the same amount from both. The y is measured down from the
    // top of the row.
    const float x = width - BUTTON_INSET - offsetCorrectionX - spacer;
    extraButton->sceneObject->SetPosition(x, height - BUTTON_INSET - spacer, -0.1f);
    headerText->SetMaxWidth((x - spacer) / TEXT_SCALE);
}

void ComponentTextPlusButton::SetButtonGfx(const std::string& gfx)
{
    // Expects the whole path with "GFX/" in front, unlike the SetImage methods below, which add
    // it.
    extraIcon->SetSprite(Engine::Get().sprites.Find(gfx));
}

void ComponentTextPlusButton::ShowButton(bool shown)
{
    if (!extraButton)
        return;
    // The choice is remembered so that a later Show of the whole row doesn't bring back a button
    // that was switched off.
    isButtonShown = extraIcon->enabled = shown;
    shown ? extraButton->Show() : extraButton->Hide();
}

void ComponentTextPlusButton::Dispose()
{
    // isButtonShown is left as it was; only the button itself is hidden.
    Hide();
}

void ComponentTextPlusButton::Show()
{
    if (extraButton && isButtonShown)
        extraButton->Show();
}

void ComponentTextPlusButton::Hide()
{
    if (extraButton)
        extraButton->Hide();
}

// ---- A paragraph

void ComponentMultilineText::Create(const Words& words, float fontSize, float w, float gap)
{
    Build(words, fontSize, w, gap, { .face = LIGHT_GREY, .outline = SOFT_OUTLINE });
}

void ComponentMultilineText::Create(const Words& words, float fontSize, float w, float gap, Color color)
{
    Build(words, fontSize, w, gap, { .face = color, .outlined = false });
}

void ComponentMultilineText::Build(const Words& words, float fontSize, float w, float gap, TextStyle style)
{
    width = w;
    spacer = gap;
    style.pivot = TextPivot::TOP_LEFT;
    style.wrap = w - 2.0f * gap;
    headerText = &TextAt(sceneObject, {}, words, fontSize, style);
    Layout();
}

ComponentMultilineText& ComponentMultilineText::SetPicture(const std::string& path, float pictureScale,
                                                           float textOrientation)
{
    image = &SpriteAt(sceneObject, {}, "GFX/" + path, pictureScale);
    // Layout works with the scaled size, so it is stored before Layout runs.
    imageSize = Vector2{ image->NativeWidth(), image->NativeHeight() } * pictureScale;
    orientation = textOrientation;
    Layout();
    return *this;
}

void ComponentMultilineText::Layout()
{
    const float column = image ? imageSize.x + 2.0f * spacer : 0.0f;
    // The width must be set before the height is measured, because wrapping decides the number of
    // lines. With a width of 600, a spacer of 16 and a picture 128 wide, the column is 160 and the
    // text gets 600 - 32 - 160 = 408.
    headerText->SetContainerWidth((width - 2.0f * spacer - column) / TEXT_SCALE);
    const float textHeight = TextHeight(*headerText);
    height = std::max(textHeight, imageSize.y);
    // The pivot is the text's top edge. A text 48 high beside a picture 128 high makes a row of
    // 128, and its top lies at 128, 88 or 48 for an orientation of 1, 0.5 or 0. If the text is the
    // taller one, orientation has no effect.
    headerText->sceneObject->SetPosition(column, textHeight + (height - textHeight) * orientation, -0.1f);
    if (image)
        image->sceneObject->SetPosition(imageSize.x / 2.0f, height - imageSize.y / 2.0f, -0.1f);
}

void ComponentMultilineText::SetText(const std::string& text)
{
    headerText->SetText(text);
    Layout();
}

void ComponentMultilineText::SetImage(const std::string& path)
{
    // Neither imageSize nor the layout is worked out again, so the text keeps its place.
    // SetPicture must have made the image before.
    image->SetSprite(Engine::Get().sprites.Find("GFX/" + path));
}

void ComponentMultilineText::SetColor(Color face, Color outline)
{
    headerText->SetFaceColor(face);
    headerText->SetOutlineColor(outline);
}

// ---- A headline with a balance

std::string CurrencyIcon(Currency currency)
{
    const PlayerData& player = *Game().playerData;
    switch (currency)
    {
    case Currency::GOLD:
        return "GFX/HUD/gold_64";
    case Currency::DIAMONDS:
        return "GFX/HUD/diamond";
    case Currency::VOSSIK:
        return "GFX/HUD/vossik128";
    case Currency::HONOR_POINTS:
        return "GFX/HUD/honor_64";
    case Currency::WORKER_POINTS:
        return "GFX/HUD/icon_hud_worker_88";
    case Currency::DARK_FLOWERS:
        return "GFX/HUD/currency_dark_flowers";
    case Currency::DARK_SEEDS:
        return "GFX/HUD/currency_dark_seeds";
    case Currency::AD_TOKEN:
        return "GFX/HUD/icon_offer_mystery_2";
    case Currency::SEASON_CURRENCY:
        // The picture changes with the current season; seasons not listed here have none, and
        // callers get an empty path.
        switch (player.currentSeasonType)
        {
        case SeasonType::WINTER:
            return "GFX/HUD/currency_ice";
        case SeasonType::HALLOWEEN:
            return "GFX/HUD/currency_pumpkin";
        case SeasonType::SPRING:
        case SeasonType::SUMMER:
            return "GFX/HUD/currency_dark_flowers";
        default:
            return {};
        }
    default:
        return {};
    }
}

Color AmountColor(Currency currency)
{
    const PlayerData& player = *Game().playerData;
    if (currency != Currency::SEASON_CURRENCY)
        return WHITE;
    if (player.IsHalloweenSeason())
        return { 1.0f, 0.75f, 0.38f, 1.0f };
    return player.IsWinterSeason() ? Color{ 0.38f, 0.75f, 1.0f, 1.0f } : WHITE;
}

int RollTowards(int shown, int amount)
{
    // The division drops the remainder, so the extra 1 towards the target keeps small differences
    // moving: from 0 to 100 the first step is 7 + 1 = 8, and a difference of 1 is closed at once.
    // The step is never larger than what is missing, so the amount doesn't overshoot, and equal
    // values stay put.
    const int missing = amount - shown;
    return shown + missing / 13 + (missing > 0) - (missing < 0);
}

namespace
{
constexpr float GAP = 8.0f; // beside the amount
}

void ComponentTextWithCurrency::Create(const Words& words, float w, float size)
{
    width = w;
    fontSize = size;
    ComponentText::Create(words, size, w);
}

ComponentTextWithCurrency& ComponentTextWithCurrency::AddCurrencyView(Currency c, bool rolling)
{
    currency = c;
    updateableCurrency = rolling;
    // Starts at the real balance, so nothing rolls when the row appears. GetCurrency reads the
    // currency field, which is why that is set first.
    visualCurrency = GetCurrency();

    const float iconScale = c == Currency::DARK_FLOWERS || c == Currency::DARK_SEEDS ? 0.5f : 0.65f;
    currencyIcon = &SpriteAt(sceneObject, {}, CurrencyIcon(c), iconScale);
    const float iconWidth = currencyIcon->NativeWidth() * iconScale;
    // The icon ends flush with the row's right edge. At a width of 600 and an icon width of 40 its
    // centre is at 580, and the amount ends at 600 - 40 - 8 = 552 and grows to the left.
    currencyIcon->sceneObject->SetPosition(width - iconWidth / 2.0f, height / 2.0f, -0.1f);

    currencyText =
        &TextAt(sceneObject, { width - iconWidth - GAP, height / 2.0f }, HUDManager::GetNumberText(visualCurrency),
                fontSize * 0.8f, { .pivot = TextPivot::RIGHT_MIDDLE, .face = AmountColor(c) });
    FitHeader();
    return *this;
}

/// Amounts that grow take room from the headline.
void ComponentTextWithCurrency::FitHeader()
{
    // The amount's own width is subtracted after the division, in the same units as the limit. Two
    // gaps are kept free between headline and amount.
    headerText->SetMaxWidth((currencyText->sceneObject->Position().x - 2.0f * GAP) / TEXT_SCALE -
                            currencyText->Width());
}

int ComponentTextWithCurrency::GetCurrency() const
{
    return BalanceOf(currency);
}

void ComponentTextWithCurrency::OnStep(float)
{
    // Without rolling, the amount stays as AddCurrencyView wrote it. The step doesn't depend on
    // the elapsed time, so the speed follows the rate of calls.
    if (!updateableCurrency || visualCurrency == GetCurrency())
        return;
    visualCurrency = RollTowards(visualCurrency, GetCurrency());
    currencyText->SetText(HUDManager::GetNumberText(visualCurrency));
    FitHeader();
}

// ---- A picture

void ComponentFullGFX::Create(const std::string& path, float w, float share)
{
    // SetImage computes with both fields, so they are set before it is called.
    width = w;
    gfxScale = share;
    fullGfx = &SpriteAt(sceneObject, {}, {});
    SetImage(path);
}

void ComponentFullGFX::SetImage(const std::string& path)
{
    fullGfx->SetSprite(Engine::Get().sprites.Find("GFX/" + path));
    const float native = fullGfx->NativeWidth();
    // A width of 600, a share of 0.5 and a picture of 400 by 200 give a scale of 300 / 400 = 0.75
    // and a row 150 high. A native width of 0 can't be divided by and leaves the scale at 1.
    const float size = native > 0.0f ? width * gfxScale / native : 1.0f;
    height = fullGfx->NativeHeight() * size;
    fullGfx->sceneObject->SetScale(size);
    fullGfx->sceneObject->SetPosition(width / 2.0f, height / 2.0f, -0.1f);
}

ComponentFullGFX& ComponentFullGFX::SetShine(float alpha, float heightFactor)
{
    // The depth of -0.05 lies between the row and the picture at -0.1, while the side image at
    // -0.15 is on the other side of the picture. The size comes from the row's height at this
    // moment, so the picture has to be set first.
    spotlightGfx = &SpriteAt(sceneObject, { width / 2.0f, height / 4.0f, -0.05f }, "GFX/HUD/offer_box_special_shine");
    spotlightGfx->color.a = alpha;
    // Without a sprite there is no native size to divide by, so the scale is left alone.
    if (spotlightGfx->GetSprite())
        spotlightGfx->sceneObject->SetScale(width * gfxScale / spotlightGfx->NativeWidth(),
                                            height * heightFactor / spotlightGfx->NativeHeight());
    return *this;
}

ComponentFullGFX& ComponentFullGFX::SetSideImage(const std::string& path, float x, float y, float spriteScale)
{
    sideGfx = &SpriteAt(sceneObject, { x, y, -0.15f }, "GFX/" + path, spriteScale);
    return *this;
}

ComponentFullGFX& ComponentFullGFX::SetTouchEffect(EventType event, Ref<Object> object, float x, float w)
{
    touchX = x;
    touchW = w;
    clickEvent = event;
    clickObject = std::move(object);
    // Takes the width and height as they are now, so Create must have run.
    SetTouchArea(width, height, BACKGROUND_TOUCH_OFFSET);
    return *this;
}

bool ComponentFullGFX::OnClick(float x, float)
{
    // The box's scale is divided out to get a fraction of the row: x = 150 in a row 600 wide at
    // scale 0.5 gives 0.5. A band from 0.4 with width 0.2 contains that; its left edge counts as
    // inside, its right edge doesn't.
    const float share = x / (width * menuComponentParent->scale);
    if (touchX <= share && share < touchX + touchW)
        SendEvent(clickEvent, clickObject);
    return true;
}
