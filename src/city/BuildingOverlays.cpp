/*
 * Floats waiting gold, gained points and a warning sign over a building. The gold bar and the sign
 * look at the building's data again and again in their steps, while points are handed in through
 * SpawnXp. The bar keeps a shown number of its own that chases cachedGold, and the bar's width,
 * its height and the flying coins follow from that number. Coins and point texts hang below the
 * parent of their overlay and not below the overlay itself, so hiding or destroying it has to deal
 * with them separately.
 */
#include "city/BuildingOverlays.h"

#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/Marks.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "tutorial/TutorialManager.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <cmath>

// ---- Waiting gold

namespace
{
constexpr float BAR_HEIGHT = 72.0f, EMPTY_BAR_WIDTH = 96.0f, DIGIT_WIDTH = 24.0f;
}

void BuildingGold::Create(Building* parent, float lift)
{
    parentBuilding = parent;
    showHeight = lift;
    width = targetWidth = EMPTY_BAR_WIDTH;
    goldBar = &BarAt(sceneObject, {}, "HUD/default_brown_bar", width, BAR_HEIGHT);
    goldIcon = &SpriteAt(sceneObject, {}, "GFX/HUD/gold_64", 0.7f);
    goldNumberText = &TextAt(sceneObject, {}, std::string("0"), 350.0f / TEXT_SCALE);
    PlaceParts();
}

void BuildingGold::SetVisible(bool visible)
{
    sceneObject->SetActive(visible);
    if (visible)
        return;
    for (const Link<GoldFX>& coin : goldFXList)
        if (coin)
            coin->Stop();
}

void BuildingGold::OnDestroyed()
{
    for (const Link<GoldFX>& coin : goldFXList)
        if (coin)
            coin->sceneObject->Destroy();
}

void BuildingGold::OnStep(float seconds)
{
    if (Game().isLoading || !parentBuilding || !parentBuilding->buildingData)
        return;
    Count();
    UpdateLayout(seconds);
    // A finished coin stays in the list and is only marked, so that TakeCoin can hand it out
    // again.
    for (const Link<GoldFX>& coin : goldFXList)
        coin->markedAsUnused |= coin->animationDone;
    // Count sets this back to 0 whenever the shown number moves, so it tells how long the number
    // has been at rest. In a pause it stands still.
    if (!Game().IsPaused())
        noGoldChangeTimer += seconds;
    const int waiting = parentBuilding->buildingData->cachedGold;
    // The more gold waits, the sooner it is fetched, in whole steps of 250: below 250 after 5 s,
    // with 1000 after 5 - 4 = 1 s, and from 1250 on after 0.5 s, where the cut at 4.5 holds it.
    if (waiting > 0 && noGoldChangeTimer > 5.0f - std::min(static_cast<float>(waiting / 250), 4.5f))
        parentBuilding->StartGoldTransfer();
}

/// The number rolls towards the shop's gold; when it falls, coins fly.
void BuildingGold::Count()
{
    constexpr int FASTEST = 10, LARGE_GAP = 50;
    const int target = parentBuilding->buildingData->cachedGold;
    if (gold == target)
        return;
    // A tenth of the gap plus one, but at most 10: a gap of 35 gives 4. This is never more than
    // the gap itself, so the number can't run past its target and swing back.
    const int step = std::min(std::abs(target - gold) / 10 + 1, FASTEST);
    if (gold < target)
        gold += step;
    else
    {
        gold -= step;
        // Large withdrawals are cut short: on the way from 200 to 0 the first step leaves 190, and
        // a fifth of that, 38, goes as well, which leaves 152. Coins are made for the step of 10
        // only.
        if (gold - target > LARGE_GAP)
            gold -= (gold - target) / 5;
        CreateGoldFX(step);
    }
    const std::string number = HUDManager::GetNumberText(gold);
    goldNumberText->SetText(number);
    digits = static_cast<int>(number.size());
    targetWidth = DIGIT_WIDTH * digits + EMPTY_BAR_WIDTH;
    noGoldChangeTimer = 0.0f;
}

/// The bar sinks behind the roof when there is no gold or the special's button needs the place.
void BuildingGold::UpdateLayout(float seconds)
{
    constexpr float GROWTH = 100.0f, LIFT = 500.0f;
    // Looks at the shown number and not at cachedGold, so the bar stays up until it has counted
    // down to 0.
    const float targetY = gold == 0 || parentBuilding->buildingSpecialActivate ? 0.0f : showHeight;
    // Count changes digits and targetWidth together, so a new place for the icon is never skipped
    // here.
    if (width == targetWidth && currentY == targetY)
        return;
    width = MoveTowards(width, targetWidth, GROWTH * seconds);
    currentY = MoveTowards(currentY, targetY, LIFT * seconds);
    goldBar->SetWidth(width);
    PlaceParts();
}

void BuildingGold::PlaceParts()
{
    goldBar->sceneObject->SetPosition(-width / 2.0f, currentY - BAR_HEIGHT / 2.0f, 0.0f);
    // Half a digit's width for each character and one more: with five characters the icon stands
    // at 12 * 6 = 72.
    goldIcon->sceneObject->SetPosition(DIGIT_WIDTH / 2.0f * (digits + 1), currentY, -0.02f);
    goldNumberText->sceneObject->SetPosition(-DIGIT_WIDTH, currentY, -0.01f);
    for (SceneObject* part : { goldBar->sceneObject, goldIcon->sceneObject, goldNumberText->sceneObject })
        part->SetActive(currentY > 0.0f);
}

/// One coin for every five pieces of gold. Fewer fly when many fly already, here or elsewhere.
void BuildingGold::CreateGoldFX(int value)
{
    constexpr int GOLD_PER_COIN = 5, CROWD = 40, NEAREST = 20;
    constexpr float STRAIGHT = 30.0f;
    const int inFlight = GoldFX::globalGoldFXCount;
    // The crowd is counted over all buildings. With 80 coins in flight the limit here falls to 40
    // / 80 * 35 = 17.5.
    const float limit = inFlight > CROWD ? static_cast<float>(CROWD) / inFlight * POOL_SIZE_LIMIT : POOL_SIZE_LIMIT;
    auto used = std::ranges::count_if(goldFXList, [](const auto& coin) { return !coin->markedAsUnused; });
    if (used >= limit)
        return;
    if (used > limit / 2.0f)
    {
        goldCreationCount /= 2;
        value /= 2;
    }
    // What is left below 5 waits for the next call: 7 makes one coin and leaves 2. The count also
    // sets the spread, so the coins of one call start within ever narrower bounds, 60 for a count
    // of 10 and 40 for 5.
    for (goldCreationCount += value; goldCreationCount >= GOLD_PER_COIN; goldCreationCount -= GOLD_PER_COIN)
    {
        const int reach = 4 * goldCreationCount + NEAREST;
        const float offset = static_cast<float>(Game().decorationRandom.Range(-reach, reach));
        // An offset of 50 is split: the coin starts 30 to the side, and the other 20 are passed to
        // SetupForCityMap.
        const float start = std::clamp(offset, -STRAIGHT, STRAIGHT);
        GoldFX* coin = TakeCoin();
        const Vector3 place = sceneObject->Position();
        coin->SetupForCityMap(offset - start);
        coin->sceneObject->SetPosition(place.x + start, place.y + currentY, place.z - 0.1f);
    }
}

// The coin may come straight from an earlier flight, so the caller has to set it up and place it
// anew.
GoldFX* BuildingGold::TakeCoin()
{
    for (const Link<GoldFX>& coin : goldFXList)
        if (coin->markedAsUnused)
            return coin;
    GoldFX* coin = PrefabFactory::Create(PrefabFactory::GOLD_FX, sceneObject->Parent())->Get<GoldFX>();
    coin->CreateGold();
    goldFXList.push_back(coin);
    return coin;
}

// ---- Points

void BuildingXp::Create(Building* parent)
{
    parentBuilding = parent;
}

void BuildingXp::SpawnXp(int xp)
{
    const bool givesHonor = parentBuilding->buildingData->bType == BuildingType::STATUE;
    SceneObject* object = PrefabFactory::Create(PrefabFactory::TEXT_FX, sceneObject->Parent());
    const Vector3 place = sceneObject->Position();
    object->SetPosition(place.x, place.y, place.z - 0.15f);
    TextFX* text = object->Get<TextFX>();
    const std::string number = "+ " + HUDManager::GetNumberText(xp);
    text->Create(givesHonor ? number : number + " " + GetText("RP"), givesHonor ? 1.25f : 1.0f);
    xpFXList.push_back(text);
}

void BuildingXp::SetVisible(bool visible)
{
    sceneObject->SetActive(visible);
    if (!visible)
        RemoveAll();
}

void BuildingXp::RemoveAll()
{
    for (const Link<TextFX>& text : xpFXList)
        if (text)
            text->sceneObject->Destroy();
    xpFXList.clear();
}

void BuildingXp::OnStep(float)
{
    RemoveEndedEffects(xpFXList);
}

// ---- Warnings

void BuildingWarning::Create(Building* parent)
{
    parentBuilding = parent;
    bringsNews = BringsNews(parent->buildingData->bType);
    warning = &SpriteAt(sceneObject, { 0.0f, 32.0f, 0.0f },
                        bringsNews ? "GFX/Hud/button_notification" : "GFX/HUD/icon_hud_warning", 0.0f);
    if (bringsNews)
        TextAt(warning->sceneObject, { 0.0f, 0.0f, -0.01f }, std::string("!"), 52);
    warning->sceneObject->SetActive(false);
}

void BuildingWarning::SetWarningLevel(int level)
{
    if (level == warnLevel)
        return;
    warnLevel = level;
    // Level 1 aims at a size of 0.55, level 2 at 0.8. As warnLevel starts at -1, the first look
    // gets past the test above even with level 0.
    warningTargetScale = level > 0 ? 0.3f + 0.25f * level : 0.0f;
    if (!bringsNews)
        warning->SetSprite(
            Engine::Get().sprites.Find(level == 2 ? "GFX/HUD/icon_hud_warning2" : "GFX/HUD/icon_hud_warning"));
}

// Suppressing only shrinks the sign. The level is still looked up meanwhile, so the sign comes
// back with the right size and picture.
bool BuildingWarning::IsSuppressed() const
{
    const int cityLevel = Game().playerData->cityLevel;
    const TutorialManager* tutorial = Game().tutorialManager;
    return parentBuilding->buildingSpecialActivate || parentBuilding->buildingData->isClosed ||
           cityLevel < parentBuilding->buildingData->minLevel ||
           (cityLevel <= PlayerData::FIRST_LEVEL_AFTER_TUTORIAL && tutorial && tutorial->tutorialScreen);
}

void BuildingWarning::OnStep(float seconds)
{
    constexpr float SCALE_SPEED = 4.0f, TIME_BETWEEN_LOOKS = 0.2f;
    if (Game().isLoading || !parentBuilding || !parentBuilding->buildingData)
        return;
    animationT += seconds;
    // The mark is asked for five times a second and not in every step. The timer starts at 0, so
    // the first step looks at once.
    if ((timeToLook -= seconds) <= 0.0f)
    {
        timeToLook = TIME_BETWEEN_LOOKS;
        SetWarningLevel(GetMark(*parentBuilding->buildingData));
    }
    const float step = SCALE_SPEED * seconds;
    if (IsSuppressed())
        scale = std::max(scale - step, 0.0f);
    else
    {
        if (scale < warningTargetScale)
            scale = std::min(scale + step, 1.0f);
        if (scale > warningTargetScale)
            scale = std::max(scale - step, 0.0f);
        if (!Game().tutorialManager->HasTutorialSolved(TutorialEvent::TUTORIAL_INVITE_MORE_HEROES))
            scale = 0.0f;
    }
    // Seen from afar the small sign would be lost on the roof. It grows downwards, away from the gold.
    constexpr float SMALL = 0.55f, HALF_A_SIGN = 48.0f;
    const float farther = std::max(GameManager::GetDefaultScale() / Game().cityMapManager->cityScale, 1.0f);
    // With the map at half its default scale, farther is 2 and a sign of 0.55 or 0.8 is shown at
    // 1.1. Close up farther is 1 and the scale stays as it is.
    const float size = std::max(scale, std::min(scale, SMALL) * farther);
    // The added size pushes the middle down by half a sign's height for each unit, which keeps the
    // upper edge where it would be without it. From 0.55 to 1.1 that is 48 * 0.55 = 26.4.
    const float middle = 32.0f + 16.0f * std::sin(2.5f * animationT) - HALF_A_SIGN * (size - scale);
    SceneObject& sign = *warning->sceneObject;
    sign.SetActive(scale > 0.0f);
    sign.SetPosition(0.0f, middle, 0.0f);
    sign.SetScale(size);
}
