/*
 * Builds a text bubble, lets it grow and shrink around its center, and closes it on a tap, a
 * longer drag or a timeout. Create lays out the texts, sizes the box after them and registers the
 * whole screen as touch area, so touches beside the bubble count too. From then on OnStep moves
 * status up to maxScale, or down to 0 once fadeOut is set, and there disposes of the bubble. The
 * number of open bubbles lives in the GameManager and has to be given back exactly once.
 */
#include "ui/toolkit/InfoTouchText.h"

#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int MOST_BUBBLES = 2;
constexpr float MARGIN = 24.0f;
constexpr float TEXT_GAP = 16.0f;
constexpr float SCREEN_MARGIN = 16.0f;

/// Keeps a bubble on the screen; one that is larger than the screen stands in its middle.
float KeepOnScreen(float place, float half, float screen)
{
    // std::clamp must not get a lower bound above the upper one, hence the test. On a screen of
    // 1000, a half of 200 moves 950 to 800, and a half of 600 gives 500.
    return 2.0f * half > screen ? screen / 2.0f : std::clamp(place, half, screen - half);
}
}

InfoTouchText* InfoTouchText::Open(const Words& headline, const Words& description, float x, float y, float touchDepth,
                                   float widthFactor)
{
    auto* bubble = PrefabFactory::Create(PrefabFactory::INFO_TOUCH_TEXT)->Get<InfoTouchText>();
    bubble->Create(headline.text, description.text, x, y, touchDepth, widthFactor);
    return bubble->textBox ? bubble : nullptr;
}

void InfoTouchText::Toast(const Words& message, float heightShare, float seconds)
{
    const Engine& engine = Engine::Get();
    const float x = static_cast<float>(engine.ScreenWidth() / 2);
    if (InfoTouchText* toast = Open(message, {}, x, std::trunc(engine.ScreenHeight() * heightShare)))
        toast->SetAutoTimeout(seconds);
}

void InfoTouchText::Create(const std::string& headline, const std::string& description, float x, float y,
                           float touchDepth, float widthFactor)
{
    GameManager& game = Game();
    // Set even for a bubble that is refused: the third raises the count to 3, gets no box, and
    // gives its share back when the next OnStep finds it fading out at status 0.
    counted = true;
    if (++game.globalInfoTextCount > MOST_BUBBLES)
    {
        PrepareDispose();
        return;
    }
    scale = game.GetDefaultScale() - 0.5f * game.GetSquatness();
    const float screenWidth = static_cast<float>(Engine::Get().ScreenWidth());
    const float screenHeight = static_cast<float>(Engine::Get().ScreenHeight());

    SceneObject* holder = EmptyAt(sceneObject, { 0.0f, 0.0f, 1.0f - game.globalInfoTextCount });
    holder->SetScale(scale);
    const bool hasDescription = !description.empty();
    textBox = &BoxAt(holder, { 0.0f, 0.0f, -0.3f },
                     hasDescription ? "HUD/HUD_quest_scroll_box_full_96" : "HUD/employee_normal_box", 1.0f, 1.0f);

    const auto textAt = [&](float textY, const std::string& text, float fontSize, float grey) -> TextRenderer& {
        return TextAt(textBox->sceneObject, { MARGIN, textY }, text, fontSize,
                      { .pivot = TextPivot::BOTTOM_LEFT,
                        .face = { grey, grey, grey, 1.0f },
                        .outlined = false,
                        .wrap = screenWidth * widthFactor / scale });
    };
    // Laid out upwards from the lower edge, as the height of the description decides where the
    // headline stands: 60 high, it puts the headline at 24 + 60 + 16 = 100.
    float top = MARGIN;
    if (hasDescription)
    {
        const TextRenderer& text = textAt(top, description, 25.0f, 0.2f);
        boxWidth = TextWidth(text);
        top += TextHeight(text) + TEXT_GAP;
    }
    const TextRenderer& title = textAt(top, headline, 32.0f, 0.1f);
    boxWidth = std::max(boxWidth, TextWidth(title)) + 2.0f * MARGIN;
    boxHeight = top + TextHeight(title) + MARGIN;
    textBox->SetSize(boxWidth, boxHeight);

    // Clamped in pixels, then divided by the scale, since the box lives in the holder's units. At
    // scale 2, a box 200 wide needs 232 pixels to each side, so a tap at 100 gives 232 / 2 = 116.
    center = { KeepOnScreen(x, scale * (boxWidth / 2.0f + SCREEN_MARGIN), screenWidth) / scale,
               KeepOnScreen(y, scale * (boxHeight / 2.0f + SCREEN_MARGIN), screenHeight) / scale };
    fadeIn = true;
    status = 0.1f;
    ApplyStatus();
    game.currentInfoTouchText = this;
    game.inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight, touchDepth);
}

void InfoTouchText::SetAutoTimeout(float seconds)
{
    autoTimeOut = true;
    autoTimeOutDelay = seconds;
}

void InfoTouchText::PrepareDispose()
{
    if (fadeOut)
        return;
    fadeIn = false;
    fadeOut = true;
    Game().currentInfoTouchText = nullptr;
}

void InfoTouchText::RemoveTouch()
{
    Game().inputControlManager->Unregister(this);
}

void InfoTouchText::Dispose()
{
    sceneObject->Destroy();
    StopCounting();
}

void InfoTouchText::StopCounting()
{
    // Dispose and OnDestroyed both come here; the exchange lets only the first of them lower the
    // count.
    if (std::exchange(counted, false) && GameManager::instance)
        --Game().globalInfoTextCount;
}

void InfoTouchText::OnDestroyed()
{
    StopCounting();
}

void InfoTouchText::ApplyStatus()
{
    textBox->sceneObject->SetScale(status);
    // The box hangs from its lower left corner, which therefore moves with the size: 200 wide
    // around 500, it reaches from 450 to 550 at status 0.5.
    textBox->sceneObject->SetPosition(center.x - boxWidth / 2.0f * status, center.y - boxHeight / 2.0f * status, -0.3f);
}

void InfoTouchText::OnStep(float seconds)
{
    const float change = SCALE_SPEED * seconds;
    if (fadeIn)
    {
        status = std::min(status + change, maxScale);
        fadeIn = status < maxScale;
    }
    if (fadeOut)
        status = std::max(status - change, 0.0f);
    if (textBox)
        ApplyStatus();
    ++tickCounter;
    if (autoTimeOut && (autoTimeOutDelay -= seconds) <= 0.0f)
    {
        autoTimeOut = false;
        fadeIn = false;
        fadeOut = true;
    }
    if (fadeOut && status == 0.0f)
        Dispose();
}

// ---- Touches

bool InfoTouchText::IsInside(float x, float y) const
{
    const Vector3 corner = textBox->sceneObject->WorldPosition();
    return corner.x < x && x < corner.x + boxWidth * scale && corner.y < y && y < corner.y + boxHeight * scale;
}

bool InfoTouchText::OnPress(float x, float y)
{
    // A press this early comes from the finger that opened the bubble. Its presses are passed on
    // to what lies behind until it lifts.
    if (tickCounter <= 1)
        firstStateIsPressed = true;
    return !firstStateIsPressed && IsInside(x, y);
}

bool InfoTouchText::OnClick(float x, float y)
{
    // The end of the touch that opened the bubble.
    if (std::exchange(firstStateIsPressed, false))
        return false;
    // Read before PrepareDispose sets fadeOut. A tap on the open bubble is used up; one beside it
    // closes the bubble and still reaches what lies behind.
    const bool closes = !fadeOut;
    PrepareDispose();
    return closes && IsInside(x, y);
}

bool InfoTouchText::OnMoveStop(float, float)
{
    firstStateIsPressed = false;
    return true;
}

bool InfoTouchText::OnMove(float dx, float dy, float)
{
    // Signed sums, so trembling back and forth cancels out. The limit is the square of 16 pixels:
    // 10 and 10 make 200 and stay, 12 and 12 make 288 and close the bubble.
    sumDX += dx;
    sumDY += dy;
    if (sumDX * sumDX + sumDY * sumDY <= TOUCH_TOLLERANCY)
        return true;
    PrepareDispose();
    return false;
}
