/*
 * Animates the pictures and texts that rise when something is gained. A reusable coin or heart
 * flies from Start until its timer runs out, and a shared counter tells how many are in flight. A
 * spray cuts its amount into bursts by the tables of its Kind, moves the pictures it made and
 * destroys itself after the last one. A text pops up, sways and fades, and leaves its removal to
 * the owner through removeMe.
 */
#include "ui/effects/CurrencyEffects.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/Layout.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float START_SCALE = 0.05f;
}

// ---- Coins and hearts

void GoldFX::CreateGold()
{
    Create("GFX/Buildings/common/goldfx44");
}

void GoldFX::CreateLove()
{
    Create("GFX/Heroes/icon_hud_heart_44");
}

void GoldFX::Create(const char* picture)
{
    sprite = &sceneObject->Add<SpriteRenderer>();
    sprite->SetSprite(Engine::Get().sprites.Find(picture));
}

void GoldFX::SetupForCityMap(float drift)
{
    Start(350, 100, 1.0f, 50, drift * 5.0f);
}

void GoldFX::SetupForShop(float drift)
{
    Start(250, 50, 1.0f, 50, drift * 5.0f);
}

void GoldFX::SetupForLove()
{
    Start(75, 25, 1.25f, 25, 0.0f);
}

void GoldFX::Start(int speed, int moreSpeed, float lifetime, int moreLifetime, float sideways)
{
    goldSpeed = static_cast<float>(speed + RandomBelow(moreSpeed));
    goldTimer = lifetime + 0.01f * RandomBelow(moreLifetime);
    goldRotate = static_cast<float>(RandomBelow(5));
    moveXTo = sideways;
    // Resets what the last flight changed, so that one object can fly again and again. CreateGold
    // or CreateLove must have made the sprite before.
    sprite->color = WHITE;
    sceneObject->SetScale(START_SCALE);
    sceneObject->SetTurn(0.0f);
    sceneObject->SetActive(true);
    animationDone = markedAsUnused = false;
    SetInFlight(true);
}

void GoldFX::SetInFlight(bool value)
{
    // The bools count as 0 or 1, so the counter moves only when the state changes: +1 on a start,
    // -1 on an end, 0 when OnDestroyed follows Stop.
    globalGoldFXCount += value - inFlight;
    inFlight = value;
}

void GoldFX::OnStep(float seconds)
{
    if (!inFlight)
        return;
    Vector3 place = sceneObject->Position();
    place.y += seconds * goldSpeed;
    place.x += seconds * moveXTo;
    moveXTo -= moveXTo * seconds;
    sceneObject->SetPosition(place);

    goldRotate += 3.5f * seconds;
    sceneObject->SetTurn(sceneObject->Turn() + goldRotate);
    sceneObject->SetScale(std::min(sceneObject->Scale().x + 4.0f * seconds, 1.0f));
    // Opaque until half a second is left, then fading: 0.25 s left give an alpha of 0.5.
    sprite->color.a = std::clamp(2.0f * goldTimer, 0.0f, 1.0f);

    goldTimer -= seconds;
    if (goldTimer < 0.0f)
        Stop();
}

void GoldFX::Stop()
{
    animationDone = true;
    SetInFlight(false);
    sceneObject->SetActive(false);
}

void GoldFX::OnDestroyed()
{
    SetInFlight(false);
}

// ---- Sprays

/// How a spray looks and how it cuts the amount up.
struct CurrencySpawn::Kind
{
    struct Interval
    {
        int upTo;
        float seconds;
    };
    struct Tick // while more than that is left: so many icons, which stand for so much
    {
        int above, icons, worth;
    };

    Currency currency;
    int speed, moreSpeed;
    float lifetime;
    int moreLifetime;
    bool spins;
    float fadeSpeed; // alpha for each second left
    int spreadPerIcon, spread;
    int fullSpreadFrom; // smaller amounts keep closer together
    // Rising by upTo and closed by INT32_MAX, so that the search in Create finds an entry for any
    // amount.
    std::vector<Interval> intervals;
    // Falling by above and closed by 0, so that Spawn finds an entry as long as anything is left
    // to show.
    std::vector<Tick> ticks;
};

const CurrencySpawn::Kind CurrencySpawn::DIAMONDS = {
    .currency = Currency::DIAMONDS,
    .speed = 125,
    .moreSpeed = 50,
    .lifetime = 1.0f,
    .moreLifetime = 50,
    .spins = true,
    .fadeSpeed = 2.0f,
    .spreadPerIcon = 10,
    .spread = 50,
    .fullSpreadFrom = 20,
    .intervals = { { 10, 0.05f }, { 50, 0.04f }, { 100, 0.03f }, { 1000, 0.02f }, { INT32_MAX, 0.01f } },
    .ticks = { { 5000, 6, 251 }, { 2000, 4, 101 }, { 1000, 4, 51 }, { 200, 3, 26 }, { 50, 2, 11 }, { 0, 1, 1 } },
};

const CurrencySpawn::Kind CurrencySpawn::HONOR = {
    .currency = Currency::HONOR_POINTS,
    .speed = 115,
    .moreSpeed = 10,
    .lifetime = 1.25f,
    .moreLifetime = 25,
    .spins = false,
    .fadeSpeed = 1.5f,
    .spreadPerIcon = 3,
    .spread = 25,
    .fullSpreadFrom = 20,
    .intervals = { { 10, 0.1f }, { 50, 0.075f }, { INT32_MAX, 0.06f } },
    .ticks = { { 40, 3, 10 }, { 10, 2, 4 }, { 2, 1, 2 }, { 0, 1, 1 } },
};

// Copies HONOR, which must stay defined above: statics of one source file are initialized in the
// order of their definitions.
const CurrencySpawn::Kind CurrencySpawn::SEASON = [] {
    Kind kind = HONOR;
    kind.currency = Currency::SEASON_CURRENCY;
    kind.speed = 135;
    kind.moreSpeed = 12;
    return kind;
}();

const CurrencySpawn::Kind CurrencySpawn::WORKER_POINTS = [] {
    Kind kind = HONOR;
    kind.currency = Currency::WORKER_POINTS;
    return kind;
}();

void CurrencySpawn::Create(SceneObject* parent, int toShow, float iconSize, float timeMultiplier)
{
    parentLayer = parent ? parent : sceneObject->Parent();
    // The Link turns null when its object is destroyed; this flag tells that case from a spray
    // that never had a layer.
    hasParent = parentLayer;
    amount = toShow;
    size = iconSize;
    interval =
        timeMultiplier * std::ranges::find_if(kind.intervals, [&](const auto& i) { return amount <= i.upTo; })->seconds;
}

void CurrencySpawn::SetVisible(bool visible)
{
    sceneObject->SetActive(visible);
    // The pictures hang under parentLayer, so hiding the spray alone would leave them in view.
    // What they stood for stays counted in shown.
    if (!visible)
        DropIcons();
}

void CurrencySpawn::DropIcons()
{
    for (const Icon& icon : icons)
        if (icon.sprite)
            icon.sprite->sceneObject->Destroy();
    icons.clear();
}

void CurrencySpawn::OnStep(float seconds)
{
    timer -= seconds;
    // The timer starts at 0, so the first burst comes with the first step. Adding the interval
    // keeps the overshoot, but one step makes at most one burst, however long it is.
    if (timer < 0.0f)
    {
        if (shown < amount)
            Spawn();
        timer += interval;
    }
    std::erase_if(icons, [&](Icon& icon) { return !Move(icon, seconds); });
    // Both conditions are needed, since icons can be empty between two bursts. An amount of 0 ends
    // the spray in its first step.
    if (icons.empty() && shown >= amount)
        sceneObject->Destroy();
}

void CurrencySpawn::Spawn()
{
    // For 60 diamonds the first burst uses the entry above 50, two pictures worth 11 together; the
    // remaining 49 come as single pictures worth 1.
    const Kind::Tick& tick =
        *std::ranges::find_if(kind.ticks, [&](const Kind::Tick& t) { return amount - shown > t.above; });
    // Counted before the layer is checked, so that a spray whose layer is gone still reaches its
    // end and destroys itself.
    shown += tick.worth;
    if (hasParent && !parentLayer)
        return;
    for (int counter = tick.icons; counter > 0; --counter)
        AddIcon(counter);
}

void CurrencySpawn::AddIcon(int counter)
{
    constexpr float WIDEST_START = 20.0f;
    const int reach = kind.spreadPerIcon * counter + kind.spread;
    float offset = amount == 1 ? 0.0f : static_cast<float>(Game().decorationRandom.Range(-reach, reach));
    if (amount < kind.fullSpreadFrom)
        offset *= 0.75f;
    if (kind.spins && amount < 10)
        offset *= 0.75f;
    // Up to 20 units of the offset go into the starting place and the rest becomes speed: an
    // offset of 50 starts at 20 and drifts at 150 units a second, which wears off in Move.
    const float start = std::clamp(offset, -WIDEST_START, WIDEST_START);

    const Vector3 place = sceneObject->Position();
    const std::string picture = CurrencyIcon(kind.currency);
    Icon icon;
    icon.sprite = &SpriteAt(parentLayer, { place.x + start, place.y, place.z - 0.1f },
                            picture.empty() ? "GFX/HUD/gold" : picture, startScale);
    icon.speed = static_cast<float>(kind.speed + RandomBelow(kind.moreSpeed));
    icon.timer = kind.lifetime + 0.01f * RandomBelow(kind.moreLifetime);
    icon.scale = startScale;
    icon.spin = kind.spins ? static_cast<float>(RandomBelow(5)) : 0.0f;
    icon.moveXTo = (offset - start) * 5.0f;
    icons.push_back(icon);
}

bool CurrencySpawn::Move(Icon& icon, float seconds) const
{
    // The picture can be gone before its time, for example together with its layer.
    if (!icon.sprite)
        return false;
    SceneObject& object = *icon.sprite->sceneObject;
    const Vector3 place = object.Position();
    object.SetPosition(place.x + icon.moveXTo * seconds, place.y + icon.speed * seconds, place.z);
    icon.moveXTo -= icon.moveXTo * seconds;
    icon.scale = std::min(icon.scale + 2.0f * seconds, size);
    object.SetScale(icon.scale);
    if (kind.spins)
        object.SetTurn(object.Turn() + (icon.spin += 3.5f * seconds));
    icon.sprite->color.a = std::clamp(kind.fadeSpeed * icon.timer, 0.0f, 1.0f);
    icon.timer -= seconds;
    if (icon.timer >= 0.0f)
        return true;
    object.Destroy();
    return false;
}

// ---- Texts

void TextFX::Create(const std::string& text, float size)
{
    constexpr Color PALE_GOLD{ 1.0f, 0.953f, 0.698f, 0.5f };
    constexpr float FONT_SIZE = 37.0f;
    textObject = &TextAt(sceneObject, { 0.0f, 0.0f, 0.0f }, text, FONT_SIZE * size,
                         { .face = PALE_GOLD, .outline = BLACK.WithAlpha(0.5f) });
    // Unseen until OnStep first scales it, which also hides it during textDelay.
    textObject->sceneObject->SetScale(0.0f);
}

void TextFX::SetTextMode(float lifetime, float speed)
{
    maxTextTimer = textTimer = lifetime;
    textSpeed = speed;
}

void TextFX::OnStep(float seconds)
{
    constexpr float POP_IN = 0.5f, FADE_OUT = 0.5f, SWAY_WIDTH = 30.0f, SWAY_SPEED = 3.0f;
    if (textDelay > 0.0f)
    {
        textDelay -= seconds;
        return;
    }
    const float elapsed = maxTextTimer - textTimer;
    SceneObject& object = *textObject->sceneObject;
    // The sine starts from 0 at the end of the pop-in, so the text does not jump sideways.
    const float sway = elapsed > POP_IN ? std::sin((elapsed - POP_IN) * SWAY_SPEED) * SWAY_WIDTH : 0.0f;
    object.SetPosition(sway, object.Position().y + seconds * textSpeed, 0.0f);
    object.SetScale(std::min(elapsed / POP_IN, 1.0f) * TEXT_SCALE);
    // Starts half visible, is full after 0.5 s and fades over the last 0.5 s; with a lifetime of
    // 1.5 s the fade begins at 1.0 s.
    textObject->SetAlpha(std::clamp(std::min(POP_IN + elapsed, textTimer / FADE_OUT), 0.0f, 1.0f));
    textTimer -= seconds;
    removeMe = textTimer < 0.0f;
}
