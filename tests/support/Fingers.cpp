/*
 * Works the game by pointer and back key, and lets time pass in steps of 0.1 s. Touches, drags and
 * waits all run through Step, which checks the town now and then, so nearly any call here can end
 * in the exception of GiveUp. Press scrolls its button into view, touches it and judges by the
 * events heard, which is why this object must be registered with the event manager, and again
 * after a restart. GoTo and Enter clear the screen before they touch anything. Steps can remove
 * objects, so whatever is needed after one is held by a Ref or watched by a Link.
 */
#include "support/Fingers.h"

#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "city/Building.h"
#include "city/CityMapManager.h"
#include "core/player/PlayerData.h"
#include "engine/Text.h"
#include "heroes/HeroData.h"
#include "heroes/map/HeroUnit.h"
#include "heroes/map/Plant.h"
#include "heroes/map/Unicorn.h"
#include "heroes/screens/HeroSelectOverlay.h"
#include "quests/QuestData.h"
#include "quests/QuestManager.h"
#include "services/screens/StoreSheet.h"
#include "support/Regex.h"
#include "tutorial/screens/HintPrefab.h"
#include "tutorial/TutorialManager.h"
#include "ui/hud/BottomBarObject.h"
#include "ui/hud/HUDQuestBox.h"
#include "ui/screens/IntroScreen.h"
#include "ui/screens/MenuConfirm.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/PurchaseDefaultButton.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <cmath>

namespace
{
constexpr float STEP = 0.1f;    // six of the game's own, which is what makes days of play affordable
constexpr float OPENING = 0.4f; // until a screen stands still

// Starts with the object itself and climbs, so the nearest holder wins.
template <class T>
T* Above(const SceneObject& object)
{
    for (const SceneObject* holder = &object; holder; holder = holder->Parent())
        if (T* found = holder->Get<T>())
            return found;
    return nullptr;
}

bool IsOnMap(const SceneObject& object)
{
    return &object == Game().cityMapManager->cityMapHolder || (object.Parent() && IsOnMap(*object.Parent()));
}

/// Empty for the town's own looks.
std::string NameOfSign(const SpriteRenderer& picture)
{
    const Sprite* sprite = picture.GetSprite();
    // Paths are compared by case, and both spellings of the folder count.
    const bool isSign = sprite && (sprite->path.starts_with("GFX/HUD/") || sprite->path.starts_with("GFX/Hud/"));
    return isSign ? sprite->path : std::string();
}

/// Thoughts of heroes, hints and flying seeds go by themselves, bubbles with the next touch, the unicorn's empty bowl
/// with the next start, and the player turns the box to another of several quests.
bool IsPassing(const SceneObject& object)
{
    return Above<HeroUnit>(object) || Above<HintPrefab>(object) || Above<InfoTouchText>(object) ||
           Above<Seed>(object) || (Above<UnicornFeeder>(object) && Game().playerData->unicornFood == 0) ||
           (Above<HUDQuestBox>(object) && Game().questManager->GetQuestsRunning() > 1);
}

/// The building that a sign hangs over, or its tab.
std::string PlaceOf(const SceneObject& object)
{
    if (const BottomBarObject* tab = Above<BottomBarObject>(object))
    {
        const auto& tabs = tab->sceneObject->Parent()->Children();
        // The tab's index among its siblings: the third one gives "tab 2: ".
        return "tab " +
               std::to_string(std::ranges::find(tabs, tab->sceneObject, &Ref<SceneObject>::Get) - tabs.begin()) + ": ";
    }
    const SceneObject* holder = Game().cityMapManager->cityMapHolder;
    const SceneObject* part = &object;
    // Climbs to the part that hangs directly on the map. An object elsewhere runs out of parents
    // and gets no place at all.
    while (part && part->Parent() != holder)
        part = part->Parent();
    if (!part)
        return {};
    const Vector3 place = part->Position();
    const BuildingData* below = nullptr;
    // Of the buildings in the same column whose door isn't above the sign, the highest is the one
    // right below it: with doors at 3 and 5 under a sign, 5 wins.
    for (const BuildingData* building : Game().buildingManager->buildingList)
        if (const Vector3 door = building->building ? building->building->sceneObject->Position() : Vector3{};
            door.x == place.x && door.y <= place.y && (!below || building->positionY > below->positionY))
            below = building;
    return below ? "building " + std::to_string(below->uniqueID) + " of type " +
                       std::to_string(static_cast<int>(below->bType)) + ": "
                 : "on the map: ";
}

/// A key that the language lacks, or a placeholder that nobody has filled in.
bool IsUnfinished(const TextRenderer& shown)
{
    const std::string& text = shown.GetText();
    const size_t mark = text.find('$');
    // "$NAME" is caught while "$50" passes as a price. A dollar at the very end is followed by the
    // terminating zero, which is no capital. The mask keeps the argument from being negative,
    // which isupper doesn't allow.
    return text.find("Undefined") != text.npos || (mark != text.npos && std::isupper(text[mark + 1] & 0x7f));
}

/// Who counts for the quest; of those the richest, as the hint advises, unless it asks for the poor or the weak.
std::pair<int, int> Worth(const HeroData& hero)
{
    const QuestData* quest = Game().questManager->GetRegularQuestNotSolved();
    const QuestTask* task = quest ? quest->GetFirstUnsolvedTask() : nullptr;
    if (!task)
        return { 0, hero.gold };
    const bool wantsLosers = task->questKind == QuestKind::LEAVE_POOR || task->questKind == QuestKind::FLEE;
    // Pairs compare by their first part, so a hero who meets the condition beats any who doesn't,
    // and gold decides among equals. Negated, 10 gold becomes -10 and beats -50, so the poorest
    // comes first.
    return { task->CheckCondition(hero), wantsLosers ? -hero.gold : hero.gold };
}
}

Fingers::Fingers(StartOptions options, int language) : LoadedGame(std::move(options), language)
{
    // From here on OnEventReceived counts into heard; without it every Press would answer false.
    GameEventManager::instance->Register(this);
}

// ---- Time

void Fingers::Step()
{
    constexpr float BETWEEN_CHECKS = 3.0f;
    Steps(1, STEP);
    played += STEP;
    // About every thirtieth step goes on to the checks. Nothing is checked once the game is
    // quitting.
    if ((unchecked += STEP) < BETWEEN_CHECKS || engine->IsQuitting())
        return;
    // The check is told how much time has passed since its last look, and the count starts again
    // from zero.
    if (const std::string wrong = check.Look(std::exchange(unchecked, 0.0f)); !wrong.empty())
        GiveUp(wrong);
    // The search for unfinished texts goes through the whole scene, and is left out while the open
    // streets are shown.
    if (Game().IsCityTabActive() && !Game().IsPaused())
        return;
    if (const TextRenderer* text = First<TextRenderer>(nullptr, IsUnfinished))
        GiveUp("The screen says \"" + text->GetText() + "\"");
}

void Fingers::Wait(float seconds)
{
    // Rounded to whole steps: 0.4 s are four, and less than half a step lets no time pass.
    for (long steps = std::lround(seconds / STEP); steps > 0; --steps)
        Step();
}

bool Fingers::WaitUntil(const std::function<bool()>& isDone, float seconds)
{
    // The question comes before each step and once more at the end, so a condition that already
    // holds costs no time, and one met by the last step still counts.
    for (; seconds > 0.0f && !isDone(); seconds -= STEP)
        Step();
    return isDone();
}

void Fingers::StartAgain(bool isKilled, double secondsLater)
{
    // A killed program gets no chance to close properly, and one that is quitting is already doing
    // so.
    if (!isKilled && !engine->IsQuitting())
        Close();
    Restart(secondsLater);
    Load();
    // Has to follow the load, as in the constructor. The counts in heard and played go on from
    // before the restart.
    GameEventManager::instance->Register(this);
    // Before the first wait, since its steps may already look at the town.
    ForgetTown();
    Wait(1.0f);
}

void Fingers::GiveUp(const std::string& why)
{
    const std::string report = "After " + std::to_string(std::lround(played)) + " s, at level " +
                               std::to_string(Game().playerData->cityLevel) + ": " + why;
    // This only records the failure and would go on; the throw is what ends the play from any
    // depth. Should a caller catch it, the test has still failed.
    ADD_FAILURE() << report;
    throw std::runtime_error(report);
}

// ---- Touching

Vector2 Fingers::Screen() const
{
    return { static_cast<float>(engine->ScreenWidth()), static_cast<float>(engine->ScreenHeight()) };
}

void Fingers::Touch(Vector2 place, float seconds)
{
    // The pointer is placed first, so the press begins there and not where the last touch ended.
    engine->input.PutPointer(place);
    engine->input.PutPointerButton(true);
    // One step more than asked, so that even the shortest tap is seen as pressed. A touch of 1.2 s
    // thus holds for 1.3 s and takes 1.5 s in all.
    Wait(STEP + seconds);
    engine->input.PutPointerButton(false);
    Wait(2.0f * STEP);
}

/// The finger rests before it lifts, so nothing coasts.
void Fingers::Slide(Vector2 from, Vector2 by)
{
    engine->input.PutPointer(from);
    engine->input.PutPointerButton(true);
    // The game must see the press at the starting point before the finger moves, or there would be
    // no drag from there.
    Step();
    engine->input.PutPointer(from + by);
    Wait(2.0f * STEP);
    engine->input.PutPointerButton(false);
    Step();
}

Vector2 Fingers::BringIntoView(SceneObject& object, Vector2 point)
{
    constexpr int MOST_DRAGS = 40;
    // Keeps the object alive through the steps below, as place still reads it after it has left
    // the scene.
    const Ref<SceneObject> kept = &object;
    const auto place = [&] {
        const Vector3 world = object.ToWorld({ point.x, point.y, 0.0f });
        return Vector2{ world.x, world.y };
    };
    const bool isOnMap = IsOnMap(object);
    // What lies in no map or scrollable menu can't be dragged, so its place is given as it is.
    if (!isOnMap && !Above<ScrollableMenu>(object))
        return place();

    // A scene may have sent the camera somewhere.
    const auto camera = [] { return Game().cityMapManager->cityPosition; };
    // Goes on until the camera moves by no more than 0.01 in a step; a drag before that would be
    // measured against a moving map.
    for (Vector2 was{ 1.0f, 1.0f }; isOnMap && std::hypot(camera().x - was.x, camera().y - was.y) > 0.01f; Step())
        was = camera();
    const Vector2 screen = Screen(), middle = screen * 0.5f;
    for (int drag = 0; drag < MOST_DRAGS && !object.HasLeft(); ++drag)
    {
        const Vector2 before = place(), way = middle - before;
        // Near enough to the middle: on a screen 1000 high, from above 280 to below 720. The width
        // matters on the map alone, since menus are only dragged up and down.
        if (std::abs(way.y) < 0.22f * screen.y && (!isOnMap || std::abs(way.x) < 0.35f * screen.x))
            break;
        // A drag covers at most 0.45 of the screen, so that the finger starting in the middle
        // stays on it. If the point is 1000 away on a screen 1000 high, the first drag brings it
        // 450 nearer and the next ones do the rest.
        Slide({ isOnMap ? middle.x : 4.0f, middle.y },
              { isOnMap ? std::clamp(way.x, -0.45f * screen.x, 0.45f * screen.x) : 0.0f,
                std::clamp(way.y, -0.45f * screen.y, 0.45f * screen.y) });
        // Hardly any movement means that the menu or map has reached its end, and more drags would
        // change nothing.
        if (object.HasLeft() || std::hypot(place().x - before.x, place().y - before.y) < 2.0f)
            break;
    }
    return object.HasLeft() ? Vector2{} : place();
}

Vector2 Fingers::BringIntoView(DefaultButton& button)
{
    const Vector2 size{ button.width, button.height };
    return BringIntoView(*button.sceneObject, button.isCenter ? Vector2{} : size * 0.5f);
}

bool Fingers::CanPress(const DefaultButton* button)
{
    // The cast of a null pointer gives null, so a missing button comes through to the next line
    // and is answered with false.
    const auto* purchase = dynamic_cast<const PurchaseDefaultButton*>(button);
    return button && (!purchase || purchase->gfxSetUsed != 1);
}

bool Fingers::Press(DefaultButton* button)
{
    if (!CanPress(button))
        return false;
    // The button may vanish while it is scrolled to. The link then turns empty and no touch is
    // made, and the event is copied beforehand because it is still needed.
    const Link<DefaultButton> link = button;
    const EventType event = button->clickEvent;
    const int before = heard[event];
    const Vector2 place = BringIntoView(*button);
    if (link)
        Touch(place);
    // True means that the game has sent the button's event, not just that the tap was made. A tap
    // swallowed by another screen answers false.
    return heard[event] > before;
}

bool Fingers::PressTile(BaseItem* tile)
{
    const Link<BaseItem> link = tile;
    if (!link)
        return false;
    const Vector2 place = BringIntoView(*tile->sceneObject, Vector2{ tile->width, tile->height } * 0.5f);
    // Asked again, because the drags may have removed the tile.
    if (!link)
        return false;
    Touch(place);
    // A tile has no event to listen for here, so this says only that it was touched.
    return true;
}

bool Fingers::Accept()
{
    Wait(OPENING);
    if (!Game().showMenuConfirm)
        return false;
    // Each question brings its own event for yes, so it is read from the open window.
    const EventType yes = Game().menuConfirm->Get<MenuConfirm>()->acceptEvent;
    const bool isAccepted = Press(First<DefaultButton>(
        Game().menuConfirm, [&](const DefaultButton& button) { return button.clickEvent == yes; }));
    // A yes button that is missing, grey or without effect leaves the question open, and it would
    // block whatever comes next.
    if (!isAccepted)
        PressBack();
    Wait(OPENING);
    return isAccepted;
}

// ---- Looking

void Fingers::Visit(const SceneObject* root, const std::function<void(Component&)>& visit) const
{
    // An inactive object cuts off its whole branch, so children that are active themselves aren't
    // found either. A null root stands for the entire scene.
    if (root && (root->HasLeft() || !root->IsActive()))
        return;
    if (root)
        for (const Ref<Component>& component : root->Components())
            visit(*component);
    for (const Ref<SceneObject>& child : root ? root->Children() : engine->scene.Roots())
        Visit(child, visit);
}

DefaultButton* Fingers::ButtonFor(EventType event, const Object* payload) const
{
    // Without a payload any button with the event will do. Buttons that the input control doesn't
    // know are passed over, as a tap on them would do nothing.
    return First<DefaultButton>(nullptr, [&](const DefaultButton& button) {
        return button.clickEvent == event && (!payload || button.clickEventObject.Get() == payload) &&
               Game().inputControlManager->IsRegistered(&button);
    });
}

DefaultButton* Fingers::ButtonForSlot(EventType event, int slot) const
{
    return First<DefaultButton>(nullptr, [&](const DefaultButton& button) {
        // The optional payload comes first when there is one; otherwise the slot is in the
        // ordinary one.
        return button.clickEvent == event &&
               Unbox<int>(button.clickEventObjectOpt ? button.clickEventObjectOpt : button.clickEventObject) == slot;
    });
}

bool Fingers::IsWindowOpen()
{
    // ClearOneScreen presses back for as long as this holds, so a window named here must be one
    // that the back key closes.
    const GameManager& game = Game();
    return game.currentInfoTouchElement || game.currentInfoTouchText || game.showMenuConfirm || game.showMenuConfig ||
           game.showEmployeeCard || game.showBuildingCard || game.showBuildingSelectMenu ||
           game.showEmployeeSelectMenu || game.showHeroList || game.showDailyChallengeRewardList ||
           game.showDailyChallengeOverview || game.playerData->purchasePending ||
           Engine::Get().scene.Find<StoreSheet>();
}

std::set<std::string> Fingers::ReadScreen() const
{
    // "1:05" and "12:34:56" both become "0:00", so two readings at different times can be
    // compared.
    static const std::regex countdown("[0-9]+:[0-9:]+");
    std::set<std::string> lines;
    for (const Renderable* thing : All<Renderable>())
    {
        const SceneObject& object = *thing->sceneObject;
        const auto* text = dynamic_cast<const TextRenderer*>(thing);
        const auto* picture = dynamic_cast<const SpriteRenderer*>(thing);
        const std::string said = text      ? std::regex_replace(text->GetText(), countdown, "0:00")
                                 : picture ? NameOfSign(*picture)
                                           : std::string();
        const float alpha = text ? text->GetFaceColor().a : picture ? picture->color.a : 0.0f;
        // A text is placed by the middle of what it covers, a picture by its object.
        const Vector3 place = text ? text->GetBounds().center : object.WorldPosition();
        const bool isInView = place.x > 0.0f && place.x < Screen().x && place.y > 0.0f && place.y < Screen().y;
        // Signs on the map count even outside the screen, so the result doesn't depend on where
        // the camera stands. Equal lines at the same place merge into one.
        if (!said.empty() && thing->enabled && alpha > 0.0f && object.WorldScale().x != 0.0f &&
            (isInView || IsOnMap(object)) && !IsPassing(object))
            lines.insert(PlaceOf(object) + said);
    }
    return lines;
}

// ---- Getting about

/// A tap that comes too early is lost, and so is one on a card that is chosen.
void Fingers::ChooseHero()
{
    const HeroSelectOverlay& board = *Game().heroSelectOverlay->Get<HeroSelectOverlay>();
    int best = -1;
    // Only a better card replaces the best so far, so the first of several equals is kept. If none
    // can be chosen, nothing is touched.
    for (int card = 0; card < board.GetCardCount(); ++card)
        if (board.CanChoose(card) && (best < 0 || Worth(*board.GetHero(card)) > Worth(*board.GetHero(best))))
            best = card;
    if (best >= 0)
        Touch(board.GetCardCenter(best));
}

bool Fingers::ClearOneScreen()
{
    const GameManager& game = Game();
    if (engine->IsQuitting())
        GiveUp("The game has ended by itself");
    if (game.tutorialManager->tutorialScreen && onDialog)
        onDialog();
    // One action for each call, and the order matters: windows lie over rewards and scenes and go
    // first, and the heroes' board comes after both. A pause that none of these explains is taken
    // for a video.
    if (game.playerData->totalPlayTime < 600.0 && engine->scene.Find<IntroScreen>())
        Touch(Screen() * 0.5f);
    else if (IsWindowOpen())
        PressBack();
    else if (game.showLevelUp || game.showTreasureCollect || game.showSimulationResultScreen ||
             game.tutorialManager->tutorialScreen)
        Touch({ 0.02f * Screen().x, 0.3f * Screen().y });
    else if (game.showHeroSelectOverlay && game.IsCityTabActive())
        ChooseHero();
    else if (game.IsPaused() && !game.showHeroSelectOverlay)
        PressBack(); // a video
    else
        return Press(GAME_EVENT_START_CLOSE_HINT);
    // Tells that something was tried, not that it worked. ClearScreen calls again until nothing is
    // left to do.
    return true;
}

void Fingers::ClearScreen()
{
    constexpr int MOST_TAPS = 600;
    for (int tap = 0; ClearOneScreen(); ++tap)
    {
        // A screen that ignores its taps would otherwise keep the loop going forever.
        if (tap > MOST_TAPS)
            GiveUp("A screen doesn't go away");
        Wait(OPENING);
    }
}

bool Fingers::GoTo(Tab tab)
{
    const auto isThere = [&] { return tab == TAB_MY_CITY ? Game().IsCityTabActive() : Game().GetCurrentTab() == tab; };
    for (int attempt = 0; attempt < 3; ++attempt)
    {
        ClearScreen();
        if (isThere())
            return true;
        // The buttons come in the order of the scene, and the tab's number is used as the index;
        // at throws if there is no such button.
        const BottomBarObject& button = *All<BottomBarObject>(Game().bottomBarManager->sceneObject).at(tab);
        Touch({ button.sceneObject->ToWorld({ button.GetWidth() / 2.0f, 0.0f, 0.0f }).x, 0.02f * Screen().y });
        Wait(OPENING);
    }
    return false;
}

void Fingers::TouchBuilding(const BuildingData& building, float tilesAbove, float seconds)
{
    // Positions count in tiles and the map holder's own units are TILESIZE to a tile: half a tile
    // above a door at 3, 4 is 3, 4.5 times TILESIZE. Asking for a point of the holder makes
    // BringIntoView drag the map.
    const Vector2 tile{ building.positionX, building.positionY + tilesAbove };
    Touch(BringIntoView(*Game().cityMapManager->cityMapHolder, tile * CityMapManager::TILESIZE), seconds);
}

bool Fingers::Enter(const BuildingData& building)
{
    // An empty plot has no menu of its own and opens the choice of buildings instead.
    const auto isIn = [&] {
        return building.bGroup == BuildingGroup::EMPTY ? Game().showBuildingSelectMenu
                                                       : Game().IsMenuForgeActive(&building);
    };
    ClearScreen();
    // Whether it is open is asked before GoTo, which would close it again. Each new attempt clears
    // away what spoilt the last one.
    for (int attempt = 0; attempt < 3 && !isIn() && GoTo(TAB_MY_CITY); ++attempt)
    {
        TouchBuilding(building, 0.5f);
        Wait(OPENING);
    }
    return isIn();
}
