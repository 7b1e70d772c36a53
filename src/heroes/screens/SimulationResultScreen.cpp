/*
 * Shows what the town earned during the player's absence, as headlines and a table with one row
 * per building type that earned something. Create lays everything out once, in design pixels, and
 * leaves it transparent. From then on OnStep moves statusValue up to 1 and ApplyStatus passes it
 * on to the sheet, sprites, texts and box. A tap at full opacity sets closing, which turns the
 * fade around, and when it reaches 0 Dispose sends the closing event and destroys the scene
 * object.
 */
#include "heroes/screens/SimulationResultScreen.h"

#include "buildings/BuildingCatalogue.h"
#include "core/GameEventManager.h"
#include "core/GameManager.h"
#include "core/PrefabFactory.h"
#include "engine/Engine.h"
#include "heroes/SimulationEarnings.h"
#include "tutorial/screens/TabToContinue.h"
#include "ui/hud/HUDManager.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>

constexpr float SPACER = 24.0f, ROW_HEIGHT = 60.0f;

namespace
{
using enum BuildingType;

// The order of the rows. Dungeons stand last, so that AddRows needs just one gap before them. Each
// entry needs a row in the building catalogue, where AddRows looks up its name.
constexpr BuildingType EARNERS[] = { POTION_SHOP, ARMOR_SMITH, TAVERN,    MAGIC_SHOP, WEAPON_SMITH, TRAINER,
                                     TEMPLE,      DUNGEON_1,   DUNGEON_2, DUNGEON_3,  DUNGEON_4 };

// Relies on the four dungeon types having consecutive numbers in BuildingType.
bool IsDungeon(BuildingType type)
{
    return type >= DUNGEON_1 && type <= DUNGEON_4;
}

// The sums are indexed by the number of the building type, so both arrays must reach as far as the
// highest type in EARNERS.
bool HasEarned(const SimulationEarnings& earnings, BuildingType type)
{
    const int index = static_cast<int>(type);
    return earnings.buildingGoldSum[index] > 0 || earnings.buildingAPSum[index] > 0;
}

std::string Earned(const SimulationEarnings& earnings, BuildingType type)
{
    const int index = static_cast<int>(type);
    return IsDungeon(type) ? HUDManager::GetNumberText(earnings.buildingAPSum[index]) + " " + Words("RP").text
                           : HUDManager::GetNumberText(earnings.buildingGoldSum[index]) + " " + Words("GOLD").text;
}

/// Wide screens have less room for the rows.
float ScreenScale()
{
    // A squatness of 0.2 gives 0.85 of the default scale. Create divides by the scale, so the
    // layout then has about 1.18 times as many design pixels to fill.
    return GameManager::GetDefaultScale() * (1.0f - 0.75f * GameManager::GetSquatness());
}
} // namespace

void SimulationResultScreen::Create(const SimulationEarnings& earnings)
{
    const float screenWidth = static_cast<float>(Engine::Get().ScreenWidth());
    const float screenHeight = static_cast<float>(Engine::Get().ScreenHeight());
    const float scale = ScreenScale();
    width = screenWidth / scale;
    height = screenHeight / scale;
    // The input area is given in real screen pixels, not design pixels, and covers the whole
    // screen. OnDestroyed takes it back.
    Game().inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight,
                                         InputControlManager::TREASURE_COLLECT_Z);
    visualBlockingLayer = &ScreenSheetAt(sceneObject, 1.0f);
    content = EmptyAt(sceneObject, { 0.0f, 0.0f, 0.0f });
    // From here on, children of content are placed in design pixels. The dark sheet hangs on the
    // scene object itself and so isn't scaled along.
    content->SetScale(scale);

    // Counted before anything is placed, because the number of rows decides how high the headlines
    // stand.
    const int earningTypes =
        static_cast<int>(std::ranges::count_if(EARNERS, [&](BuildingType type) { return HasEarned(earnings, type); }));
    const float top = AddHeadlines(earnings, earningTypes);
    if (earningTypes > 0)
        AddRows(earnings, top);

    SceneObject* prompt = PrefabFactory::Create(PrefabFactory::TAB_TO_CONTINUE, content);
    prompt->SetPosition(width / 2.0f, 64.0f, -0.3f);
    tabToContinue = prompt->Get<TabToContinue>();
    if (tabToContinue)
        tabToContinue->Create(4.0f);
    // statusValue is still 0, so this hides all that was just built until OnStep fades it in.
    ApplyStatus();
}

/// Returns where the rows begin.
float SimulationResultScreen::AddHeadlines(const SimulationEarnings& earnings, int rowCount)
{
    const float middle = width / 2.0f, room = width - 6.0f * SPACER;
    // Each row lifts the headlines by 30, half of ROW_HEIGHT, so the whole block stays about
    // centred. With four rows they start 260 above the middle.
    const float y = height / 2.0f + 140.0f + 30.0f * rowCount;
    shine = &SpriteAt(content, { middle, y + 90.0f, -0.05f }, "GFX/HUD/offer_box_special_shine", 2.6f);
    hoard = &SpriteAt(content, { middle, y + 140.0f }, "GFX/HUD/gold_hoard", 1.25f);
    texts.push_back(
        &TextAt(content, { middle, y, -0.2f }, "SIMULATION_WECLOME_BACK", 65, { .face = TITLE_GOLD, .room = room }));
    TextRenderer& earned = TextAt(
        content, { middle, y, -0.2f },
        { "SIMULATION_EARNED", { { "$NUMBER1", earnings.gold }, { "$NUMBER2", earnings.ap } } }, 42, { .wrap = room });
    earned.SetAlign(TextAlign::CENTER);
    // The text wraps, so its height is known only once it exists; it is made at y, measured and
    // then moved. If it is 100 high, its centre goes to y - 114 and the rows begin at y - 260.
    const float half = TextHeight(earned) / 2.0f, earnedY = y - half - 64.0f;
    earned.sceneObject->SetPosition(middle, earnedY, -0.2f);
    texts.push_back(&earned);
    return earnedY - half - 96.0f;
}

/// Two columns, centred together, on a sheet of their own; a gap parts shops and dungeons.
void SimulationResultScreen::AddRows(const SimulationEarnings& earnings, float top)
{
    // The first pass creates the texts at x 0 and measures the widest name and sum; the second can
    // then place both columns.
    float y = top, left = 0.0f, right = 0.0f;
    bool hasShops = false, inDungeons = false;
    std::vector<std::pair<TextRenderer*, TextRenderer*>> lines;
    for (const BuildingType type : EARNERS)
    {
        if (!HasEarned(earnings, type))
            continue;
        // Adds the gap once, before the first dungeon, and only if a shop came before it. One shop
        // and two dungeons stand at top, top - 84 and top - 144.
        if (IsDungeon(type) && !inDungeons && hasShops)
            y -= SPACER;
        inDungeons = IsDungeon(type);
        hasShops = hasShops || !inDungeons;
        TextRenderer& name = TextAt(content, { 0.0f, y, -0.2f }, FindBuildingRow(type)->name, 40,
                                    { .pivot = TextPivot::LEFT_MIDDLE, .face = DARK_GREY, .outlined = false });
        TextRenderer& sum = TextAt(content, { 0.0f, y, -0.2f }, Earned(earnings, type), 40,
                                   { .pivot = TextPivot::RIGHT_MIDDLE, .face = DARK_GREY, .outlined = false });
        left = std::max(left, TextWidth(name));
        right = std::max(right, TextWidth(sum));
        lines.push_back({ &name, &sum });
        y -= ROW_HEIGHT;
    }
    // Long names shrink before the sheet leaves the screen.
    const float columns = std::min(left + right + 6.0f * SPACER, width - 6.0f * SPACER), x = (width - columns) / 2.0f;
    for (const auto& [name, sum] : lines)
    {
        // The name gets what the widest sum and one SPACER leave over. With names up to 300, sums
        // up to 120 and a width of 500, columns is 356 and names have to fit into 212.
        name->SetMaxWidth((columns - right - SPACER) / TEXT_SCALE);
        name->sceneObject->SetPosition(x, name->sceneObject->Position().y, -0.2f);
        sum->sceneObject->SetPosition(x + columns, sum->sceneObject->Position().y, -0.2f);
        texts.push_back(name);
        texts.push_back(sum);
    }
    // y is already one row too far, so this lies 64 below the centre of the last row, just as the
    // box begins 64 above the first.
    const float bottom = y + ROW_HEIGHT - 64.0f;
    resultBackground = &BoxAt(content, { x - 2.0f * SPACER, bottom, -0.1f }, "HUD/HUD_quest_scroll_box_96",
                              columns + 4.0f * SPACER, top + 64.0f - bottom);
}

void SimulationResultScreen::ApplyStatus()
{
    // Scales the sheet's own alpha, so that fully faded in it is as dark as DUSK and not opaque.
    visualBlockingLayer->color = DUSK.WithAlpha(DUSK.a * statusValue);
    shine->color.a = hoard->color.a = statusValue;
    for (const Link<TextRenderer>& text : texts)
        text->SetAlpha(statusValue);
    // Without any earnings AddRows never ran and there is no box.
    if (resultBackground)
        resultBackground->SetOpacity(statusValue);
}

void SimulationResultScreen::OnStep(float seconds)
{
    // At a FADE_SPEED of 2 a fade takes half a second. The clamp makes it end at exactly 1 or 0
    // even after a long frame, and both OnClick and the test below depend on that.
    statusValue = std::clamp(statusValue + (closing ? -FADE_SPEED : FADE_SPEED) * seconds, 0.0f, 1.0f);
    ApplyStatus();
    if (closing && statusValue <= 0.0f)
        Dispose();
}

// Taps during the fade in, or after the one that closes, change nothing.
bool SimulationResultScreen::OnClick(float, float)
{
    if (statusValue < 1.0f || closing)
        return true;
    closing = true;
    if (tabToContinue)
        tabToContinue->Remove();
    return true;
}

void SimulationResultScreen::Dispose()
{
    // Gives the input area back before the event goes out, so whoever answers it no longer finds
    // this screen registered. Destroying the scene object comes last.
    OnDestroyed();
    SendEvent(GAME_EVENT_CLOSE_SIMULATION_RESULT_SCREEN);
    sceneObject->Destroy();
}

void SimulationResultScreen::OnDestroyed()
{
    // The manager may be gone already, and then there is nothing to unregister from.
    if (InputControlManager* input = Game().inputControlManager)
        input->Unregister(this);
}
