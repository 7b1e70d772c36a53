/*
 * Builds the cards, titles and lines for a new city level, flies and fades them in and, after a
 * tap beside the cards, out again. Create fills the two card pools and the comments first, because
 * PlaceTitles needs their sizes to center the block and to hand out targets and delays. From then
 * on OnStep moves the cards toward their targets and derives the fading from statusValue. OnClick
 * either runs a card's explain function or starts the closing: FinishLevelUp raises the level and
 * sends the cards back, and OnStep calls Dispose once statusValue is down to 0.
 */
#include "ui/screens/LevelUpScreen.h"

#include "buildings/BuildingManager.h"
#include "city/screens/ItemBuildingSelect.h"
#include "core/GameManager.h"
#include "core/LocalizationManager.h"
#include "core/player/PlayerData.h"
#include "core/PrefabFactory.h"
#include "core/SoundManager.h"
#include "employees/EmployeeManager.h"
#include "employees/screens/EmployeeMarks.h"
#include "employees/screens/ItemEmployeeSelect.h"
#include "engine/Engine.h"
#include "heroes/screens/ItemUnicorn.h"
#include "items/screens/RewardTiles.h"
#include "tutorial/screens/TabToContinue.h"
#include "ui/effects/CurrencyEffects.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/TiledBox.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float CARD_SIZE = 240.0f, CARD_DISTANCE = CARD_SIZE + 24.0f, WINDOW_SIZE = 206.0f, TILE_SIZE = 150.0f;
constexpr float TILE_TOUCH_Z = 999.0f; // behind everything: the screen sees to the taps
constexpr float LINE_HEIGHT = 70.0f, TITLE_HEIGHT = 120.0f, POOL_GAP = 100.0f;
constexpr float FADE_SPEED = 2.0f, MOVE_SPEED = 3000.0f, TIME_BETWEEN_CARDS = 0.15f, SHINE_SPEED = 10.0f;
constexpr Color MEADOW{ 0.72f, 0.95f, 0.5f, 1.0f };

/// New employees and buildings begin with this level.
constexpr int FIRST_LEVEL_WITH_UNLOCKS = 3;

std::vector<BuildingType> AllBuildingTypes()
{
    std::vector<BuildingType> types;
    BuildingManager::AddAllCityBuildingTypes(types);
    BuildingManager::AddAllDungeonBuildingTypes(types);
    BuildingManager::AddAllOutsideBuildingTypes(types);
    return types;
}
}

// ---- What the level brings

void LevelUpScreen::Create(int newLevel)
{
    constexpr float PROMPT_DELAY = 4.0f;
    const float screenWidth = Engine::Get().ScreenWidth(), screenHeight = Engine::Get().ScreenHeight();
    const float squat = GameManager::GetSquatness();
    scale = GameManager::GetDefaultScale() - 2.0f * squat * squat;
    // Positions inside contentHolder are in its own units: a screen 1200 wide at scale 0.5 gives
    // 2400 units to fill.
    scaledWidth = screenWidth / scale;
    scaledHeight = screenHeight / scale;
    // Rounds down: 1200 units hold 4 cards at a distance of 264.
    maxItemsPerRow = static_cast<size_t>(scaledWidth / CARD_DISTANCE);

    visualBlockingLayer = &ScreenSheetAt(sceneObject, 0.1f);
    visualBlockingLayer->color = DUSK.WithAlpha(0.0f);
    contentHolder = EmptyAt(sceneObject, { 0, 0, 0 });
    contentHolder->SetScale(scale);
    Game().inputControlManager->Register(this, 0.0f, 0.0f, screenWidth, screenHeight,
                                         InputControlManager::TREASURE_COLLECT_Z);

    // The order of these calls is the order of the cards. PlaceTitles has to come after them, as
    // it reads the final pool sizes and the comments.
    if (newLevel >= FIRST_LEVEL_WITH_UNLOCKS)
        AddEmployees(newLevel);
    AddRewards(newLevel);
    if (newLevel >= FIRST_LEVEL_WITH_UNLOCKS)
        AddBuildings(newLevel);
    PlaceTitles(newLevel);

    tabToContinue = &EmptyAt(contentHolder, { scaledWidth / 2, 64 * scale, -5 })->Add<TabToContinue>();
    tabToContinue->Create(PROMPT_DELAY);
}

/// Those that the level gives are collected at once; the others can be hired from now on.
void LevelUpScreen::AddEmployees(int newLevel)
{
    for (const Link<EmployeeData>& employee : Game().employeeManager->GetEmployeeListForExactLevel(newLevel))
    {
        // Read before the exchange below sets freeCards to 0, since the condition for the card and
        // its pool still depend on it.
        const bool isFree = employee->freeCards >= 1;
        // One card is left out of the count: 3 free cards add 2 collected ones and leave 0 free.
        if (isFree)
            employee->AddCollected(std::exchange(employee->freeCards, 0) - 1);
        // An employee that is not free and has a season in availableForDarkSeeds gets no card, yet
        // SetAvailable below runs for it too.
        if (isFree || employee->availableForDarkSeeds == SeasonType::NONE)
            AddCard(
                isFree ? REWARDS : UNLOCKS, 4,
                [&](SceneObject* tile) {
                    ItemEmployeeSelect& portrait = tile->Add<ItemEmployeeSelect>();
                    portrait.Create(employee, TILE_SIZE, TILE_SIZE, TILE_TOUCH_Z);
                    portrait.LightUp();
                },
                [employee](float, float) { SendEvent(GAME_EVENT_START_UPGRADE_EMPLOYEE, employee.Get()); });
        employee->SetAvailable();
    }
}

void LevelUpScreen::AddRewards(int newLevel)
{
    // Kept in a member because the tap text and the spawner in FinishLevelUp need the number after
    // this method is over.
    diamonds = PlayerData::GetDiamondsForLevel(newLevel);
    // Free employees may stand before the diamond card, so its index is not fixed. It stays right
    // afterwards because cards are only appended.
    diamondPosition = cards[REWARDS].size();
    AddCard(
        REWARDS, 8,
        [&](SceneObject* tile) {
            tile->Add<ItemDiamonds>().Create(TILE_SIZE, TILE_SIZE, diamonds, 1.0f, false, TILE_TOUCH_Z);
        },
        [this, newLevel](float x, float y) {
            const bool hasShop = newLevel >= PlayerData::FIRST_LEVEL_AFTER_TUTORIAL;
            InfoTouchText::Open(std::to_string(diamonds) + " " + GetText("DIAMONDS"),
                                hasShop ? "DIAMONDS_SHOP_DESCRIPTION" : "DIAMONDS_SHOP_DESCRIPTION_PRE_LEVEL_4", x, y);
        });
    AddCard(
        REWARDS, 8,
        [&](SceneObject* tile) {
            tile->Add<ItemUnicornPower>().Create(TILE_SIZE, TILE_SIZE, PlayerData::GetUnicornsForLevel(newLevel), false,
                                                 false, TILE_TOUCH_Z);
        },
        [](float x, float y) { InfoTouchText::Open("UNICORN_POWER", "UNICORN_POWER_DESC", x, y); });
}

void LevelUpScreen::AddBuildings(int newLevel)
{
    for (const BuildingType type : AllBuildingTypes())
    {
        // The data of each listed type is built just to compare its level. The tap function holds
        // its own Ref, since the local one ends with this turn of the loop.
        const Ref<BuildingData> building = Game().buildingManager->CreateBuildingDataByType(type);
        building->Init();
        if (building->minLevel != newLevel)
            continue;
        AddCard(
            UNLOCKS, 14,
            [&](SceneObject* tile) {
                tile->Add<ItemBuildingSelect>().Create(building, TILE_SIZE, TILE_SIZE, TILE_TOUCH_Z, true);
            },
            [building](float, float) { Game().CreateBuildingCard(building, 0, false, false); });
        // Added only along with an unlock card, so there are no comments without the headline
        // above them. FadeTexts counts on this when it returns early.
        comments.push_back(GetText("NEW_BUILDING") + Sign(": ") + building->GetBuildingName());
    }
}

// addTile is called before this method returns, so callers may let it capture by reference.
// explain stays in the card until a tap, so it must hold copies of the caller's local values.
void LevelUpScreen::AddCard(Pool pool, float border, const std::function<void(SceneObject*)>& addTile, Explain explain)
{
    const Vector2 start = StartPosition();
    Card card;
    card.frame = BoxAt(contentHolder, { start.x, start.y, -1 }, "HUD/offer_box_vip", CARD_SIZE, CARD_SIZE).sceneObject;
    PortraitBackgroundAt(card.frame, { CARD_SIZE / 2, CARD_SIZE / 2, -0.05f }, nullptr, WINDOW_SIZE).color =
        pool == REWARDS ? TITLE_GOLD : MEADOW;
    card.explain = std::move(explain);
    SceneObject* tile = EmptyAt(card.frame, { border, border });
    // The tile is made 150 units large and scaled to what the border leaves: with a border of 8
    // that is (240 - 16) / 150, about 1.49.
    tile->SetScale((CARD_SIZE - 2.0f * border) / TILE_SIZE);
    addTile(tile);
    cards[pool].push_back(std::move(card));
}

// ---- Where it stands: the whole block in the middle of the screen

/// Below the screen.
Vector2 LevelUpScreen::StartPosition() const
{
    // Positions are lower left corners, so a card at -240 ends right at the lower edge of the
    // screen.
    return { (scaledWidth - CARD_SIZE) / 2.0f, -CARD_SIZE };
}

int LevelUpScreen::RowCount(Pool pool) const
{
    // Two rows at most, however many cards there are. An empty pool counts as one row as well,
    // which PlaceTitles takes back.
    return cards[pool].size() > maxItemsPerRow ? 2 : 1;
}

void LevelUpScreen::PlaceTitles(int newLevel)
{
    const bool hasUnlocks = !cards[UNLOCKS].empty();
    float height = CARD_DISTANCE * (RowCount(REWARDS) + RowCount(UNLOCKS)) + 360.0f + LINE_HEIGHT * comments.size();
    // Takes off the row that RowCount gives to the empty pool and the line of the headline that is
    // not shown.
    if (!hasUnlocks)
        height -= CARD_DISTANCE + LINE_HEIGHT;

    // y starts at the top of the block and runs down: a block of 1000 on a height of 1600 starts
    // at 1300, half its height above the middle. delay runs on through both pools, so the unlocks
    // follow the rewards.
    float y = (height + scaledHeight) / 2.0f, delay = 0.0f;
    titles.emplace_back(&LineAt(y, Words("LEVEL_REACHED", { { "$NUMBER", newLevel } }).text, 65, TITLE_GOLD));
    titleShine = &SpriteAt(contentHolder, { scaledWidth / 2, y, 0.05f }, "GFX/HUD/offer_box_special_shine", 2.6f);
    titleShine->color.a = 0.0f;
    y -= TITLE_HEIGHT;
    titles.emplace_back(&LineAt(y, GetText("YOUR_REWARD"), 48, WHITE));
    y -= LINE_HEIGHT;
    PlaceCards(REWARDS, y, delay);
    if (hasUnlocks)
    {
        unlockText = &LineAt(y, GetText("NEW_IN_THIS_LEVEL"), 48, WHITE);
        // After three reward cards delay is 0.45, so the headline begins to appear as the first
        // unlock card sets off, and the comments follow at 0.95 seconds.
        unlockTextDelay = delay;
        commentTextDelay = delay + 0.5f;
        y -= LINE_HEIGHT;
        PlaceCards(UNLOCKS, y, delay);
    }
    for (const std::string& comment : comments)
    {
        commentTexts.emplace_back(&LineAt(y, comment, 40, LIGHT_GREY));
        y -= LINE_HEIGHT;
    }
}

void LevelUpScreen::PlaceCards(Pool pool, float& y, float& delay)
{
    std::vector<Card>& list = cards[pool];
    // The smaller half goes below: 5 cards make rows of 3 and 2.
    const size_t inLastRow = RowCount(pool) == 2 ? list.size() / 2 : 0;
    const size_t inFirstRow = list.size() - inLastRow;
    for (size_t i = 0; i < list.size(); ++i)
    {
        const bool isFirstRow = i < inFirstRow;
        const size_t column = isFirstRow ? i : i - inFirstRow, columns = isFirstRow ? inFirstRow : inLastRow;
        // A row begins. y moves down before it is used, because targets are lower corners.
        if (column == 0)
            y -= CARD_DISTANCE;
        // Centers the row, whose last card has no gap behind it: 3 cards on 1200 units give (1200
        // + 264 - 240 - 792) / 2 = 216, and 216 stay free on the right as well.
        const float left = (scaledWidth + CARD_DISTANCE - CARD_SIZE - CARD_DISTANCE * columns) / 2.0f;
        list[i].target = { left + CARD_DISTANCE * column, y };
        list[i].delay = delay;
        delay += TIME_BETWEEN_CARDS;
    }
    y -= POOL_GAP;
}

TextRenderer& LevelUpScreen::LineAt(float y, const std::string& text, float fontSize, Color face)
{
    constexpr float MARGIN = 32.0f;
    TextRenderer& line = TextAt(contentHolder, { scaledWidth / 2, y }, text, fontSize,
                                { .face = face, .room = scaledWidth - 2 * MARGIN });
    // Lines start unseen, and FadeTexts brings them in.
    line.SetAlpha(0.0f);
    return line;
}

// ---- A step

void LevelUpScreen::OnStep(float seconds)
{
    const float change = FADE_SPEED * seconds;
    // Half a second from 0 to 1, and as much for the way back.
    statusValue = std::clamp(statusValue + (closing ? -change : change), 0.0f, 1.0f);
    FadeTexts(seconds);
    titleShine->sceneObject->SetRotation(titleShine->sceneObject->Rotation() + SHINE_SPEED * seconds);
    for (std::vector<Card>& pool : cards)
        for (Card& card : pool)
            MoveCard(card, seconds);
    // Comes after the cards have moved, so the spawner stays on the diamond card while that flies
    // down.
    if (diamondSpawner)
        diamondSpawner->SetPosition(DiamondCardCenter());
    if (closing && statusValue <= 0.0f)
        Dispose();
}

void LevelUpScreen::FadeTexts(float seconds)
{
    visualBlockingLayer->color.a = DUSK.a * statusValue;
    titleShine->color.a = 0.6f * statusValue;
    for (const Link<TextRenderer>& title : titles)
        title->SetAlpha(statusValue);
    if (!unlockText)
        return;
    const auto fadeIn = [&](float& alpha, float& delay) {
        if (delay > 0.0f)
            delay -= seconds;
        else
            alpha = std::min(alpha + seconds, 1.0f);
    };
    if (closing) // these go first
    {
        // The headline is gone at a status of 1/3 and the comments at 1/2; at 0.8 they are at 0.7
        // and 0.6. The outer min keeps a line that had not fully come in from brightening first.
        unlockAlpha = std::min(unlockAlpha, std::max(0.0f, 1.0f - 1.5f * (1.0f - statusValue)));
        commentAlpha = std::min(commentAlpha, std::max(0.0f, 1.0f - 2.0f * (1.0f - statusValue)));
    }
    else
    {
        fadeIn(unlockAlpha, unlockTextDelay);
        fadeIn(commentAlpha, commentTextDelay);
    }
    unlockText->SetAlpha(unlockAlpha);
    for (const Link<TextRenderer>& comment : commentTexts)
        comment->SetAlpha(commentAlpha);
}

/// The longer way goes at full speed, and the shorter one catches up late: the card flies in a curve.
void LevelUpScreen::MoveCard(Card& card, float seconds)
{
    if (card.delay > 0.0f)
    {
        card.delay -= seconds;
        return;
    }
    const Vector3 place = card.frame->Position();
    const float dx = std::abs(card.target.x - place.x), dy = std::abs(card.target.y - place.y);
    // Also keeps the ratio below from becoming 0 / 0.
    if (dx == 0.0f && dy == 0.0f)
        return;
    // With 300 to go sideways and 600 up, the ratio is 0.5, so a step of 0.01 seconds moves the
    // card 30 up and 7.5 sideways. The two distances grow alike on the way, and the ratio nears 1.
    const float ratio = std::min(dx, dy) / std::max(dx, dy);
    const float fast = MOVE_SPEED * seconds, slow = fast * ratio * ratio;
    card.frame->SetPosition(MoveTowards(place.x, card.target.x, dx < dy ? slow : fast),
                            MoveTowards(place.y, card.target.y, dx < dy ? fast : slow), place.z);
}

Vector3 LevelUpScreen::DiamondCardCenter() const
{
    const Vector3 corner = cards[REWARDS][diamondPosition].frame->WorldPosition();
    return { corner.x + CARD_SIZE * scale / 2.0f, corner.y + CARD_SIZE * scale / 2.0f, -1.0f };
}

// ---- Taps

bool LevelUpScreen::OnClick(float x, float y)
{
    // Taps and world positions are in screen units, CARD_SIZE is in content units.
    const float size = CARD_SIZE * scale;
    for (const std::vector<Card>& pool : cards)
        for (const Card& card : pool)
        {
            const Vector3 corner = card.frame->WorldPosition();
            if (corner.x < x && x < corner.x + size && corner.y < y && y < corner.y + size)
            {
                card.explain(x, y);
                return true;
            }
        }
    // The && leaves closing alone until the screen is fully there, and the exchange lets just the
    // first tap through, so the level is raised once.
    if (statusValue >= 1.0f && !std::exchange(closing, true))
        FinishLevelUp();
    return true;
}

void LevelUpScreen::FinishLevelUp()
{
    constexpr float DIAMOND_SIZE = 0.66f, QUICKLY = 0.1f;
    // A new target is enough, as MoveCard does the flying. A card whose delay still runs has not
    // left that place yet.
    for (std::vector<Card>& pool : cards)
        for (Card& card : pool)
            card.target = StartPosition();
    if (tabToContinue)
        tabToContinue->Remove();
    // The level rises only here, though the free employee cards were already handed out in Create.
    Game().playerData->DoLevelUp();

    diamondSpawner = PrefabFactory::Create(PrefabFactory::DIAMOND_SPAWN);
    diamondSpawner->SetPosition(DiamondCardCenter());
    diamondSpawner->Get<DiamondSpawn>()->Create(nullptr, diamonds, DIAMOND_SIZE * scale, QUICKLY);
    PlaySFX(SFX::GOLD_GAIN);
}

void LevelUpScreen::Dispose()
{
    // The touch area goes first and the object last, after its final use here.
    Game().inputControlManager->Unregister(this);
    SendEvent(GAME_EVENT_CLOSE_LEVEL_UP_SCREEN);
    sceneObject->Destroy();
}
