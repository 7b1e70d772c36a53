/*
 * Plays at random but repeatably: GoSomewhere picks a tab or a building, TrySomething picks a
 * target on the foremost screen, and both act through the touches of Fingers. ChooseAmong favours
 * the kinds tried less often, by counts that last as long as the explorer. Each deed is noted
 * before it is done, so a report made after a crash includes the one that caused it. The random
 * numbers and the game's seed come from the same turn, and an extra draw anywhere changes all that
 * follows.
 */
#include "support/Explorer.h"

#include "buildings/BuildingManager.h"
#include "core/player/PlayerData.h"
#include "items/screens/InfoTouchElement.h"
#include "services/screens/StoreSheet.h"
#include "tutorial/screens/TutorialPointerHand.h"
#include "ui/toolkit/ComponentBaseItemList.h"

#include <cstdio>
#include <cstdlib>
#include <typeinfo>

// A weak symbol that nothing defines has a null address, hence the test before the call.
extern "C" __attribute__((weak)) void __sanitizer_set_death_callback(void (*callback)()); // a release build has none

namespace
{
constexpr float OPENING = 0.3f;

// The death callback is a plain function without captures and finds its explorer here. There is
// room for one at a time.
const Explorer* atWork = nullptr;

StartOptions WithSeed(StartOptions options, int turn)
{
    options.seed = Explorer::Seed(turn);
    return options;
}

/// Null in the streets.
const SceneObject* ForemostScreen()
{
    const GameManager& game = Game();
    // The order from here on is front to back: the first screen found hides the later ones, so a
    // new screen belongs before those it covers.
    if (const StoreSheet* sheet = game.playerData->purchasePending ? Engine::Get().scene.Find<StoreSheet>() : nullptr)
        return sheet->sceneObject;
    if (game.currentInfoTouchElement && !game.showMenuConfirm)
        return game.currentInfoTouchElement->sceneObject;
    for (const SceneObject* screen :
         { game.menuConfirm, game.menuConfig, game.treasureCollect, game.levelUp, game.simulationResultScreen,
           game.employeeCard, game.buildingCard, game.dailyChallengeRewardList, game.dailyChallengeOverview,
           game.employeeSelect, game.buildingSelect, game.heroList, game.menuShop, game.menuQuests, game.menuSocial })
        if (screen && screen->IsActiveInScene())
            return screen;
    return game.showMenuEmployees  ? game.menuEmployees.Get()
           : game.showMenuBuilding ? game.menuBuilding.Get()
                                   : nullptr;
}
}

uint64_t Explorer::Seed(int turn)
{
    const char* chosen = std::getenv("ROBOT_SEED");
    // Without ROBOT_SEED, turn 0 gets 1 and turn 2 gets 2'000'007.
    return (chosen ? std::strtoull(chosen, nullptr, 10) : 1) + turn * uint64_t{ 1'000'003 };
}

Explorer::Explorer(StartOptions options, int turn) : Fingers(WithSeed(std::move(options), turn)), random(Seed(turn))
{
    atWork = this;
    if (__sanitizer_set_death_callback)
        __sanitizer_set_death_callback([] {
            if (atWork)
                std::fputs(atWork->Report().c_str(), stderr);
        });
}

Explorer::~Explorer()
{
    // Otherwise a later death would ask a destroyed explorer for its report.
    atWork = nullptr;
}

std::string Explorer::Report() const
{
    // Seed(0) is the value of the environment itself, without the turn's share, so it can be set
    // again as it stands.
    std::string text = "The last deeds, with ROBOT_SEED=" + std::to_string(Seed(0)) + ":\n";
    for (const std::string& deed : deeds)
        text += "  " + deed + "\n";
    return text;
}

template <class Thing>
std::pair<std::string, Thing> Explorer::ChooseAmong(const std::map<std::string, std::vector<Thing>>& kinds)
{
    const auto& one = AnyOf(kinds);
    const auto& other = AnyOf(kinds);
    // Two draws, and the less tried wins; the first wins a tie. With counts of 5 and 2, the second
    // is taken. A kind not seen before counts as 0.
    const auto& [kind, things] = tried[one.first] <= tried[other.first] ? one : other;
    ++tried[kind];
    return { kind, AnyOf(things) };
}

void Explorer::GoSomewhere()
{
    // Range leaves out its upper end, so this is any of five tabs one time in three, and the town
    // otherwise.
    const int tab = random.Range(0, 3) == 0 ? random.Range(0, 5) : TAB_MY_CITY;
    Note("goes to tab ", tab);
    for (int press = 0; press < 3 && Game().IsPaused(); ++press)
    {
        PressBack();
        Wait(OPENING);
    }
    // Each tab takes a fifth of the width: tab 3 is touched at 0.7 of it.
    if (tab != TAB_MY_CITY || !Game().IsCityTabActive())
        Touch({ Screen().x * (0.1f + 0.2f * tab), 0.02f * Screen().y });
    Wait(OPENING);
    if (tab != TAB_MY_CITY || !Game().IsCityTabActive() || Game().IsPaused() || random.Range(0, 6) == 0)
        return;
    // Grouped by type, so that many buildings of one type don't crowd out a single one of another.
    std::map<std::string, std::vector<BuildingData*>> buildings;
    for (BuildingData* building : Game().buildingManager->buildingList)
        if (!building->isStored)
            buildings["building of type " + std::to_string(static_cast<int>(building->bType))].push_back(building);
    if (buildings.empty())
        return;
    const auto [kind, chosen] = ChooseAmong(buildings);
    // Held, since the game runs on during the touches and may drop the building from its list.
    const Ref<BuildingData> building = chosen;
    Note("goes to the ", kind, " with the number ", building->uniqueID);
    // One time in two with a special event, else one in six.
    const bool holds = random.Range(0, building->HasSpecialEvent() ? 2 : 6) == 0;
    TouchBuilding(*building, 0.5f, holds ? 1.2f : 0.0f);
    Wait(OPENING);
    if (holds && random.Range(0, 3) > 0) // on what has come up, such as its special action
        TouchBuilding(*building, 2.5f);
}

std::map<std::string, std::vector<Explorer::Target>> Explorer::FindTargets()
{
    std::map<std::string, std::vector<Target>> targets;
    // Two times in three a visible hand is the only target, which carries the tutorial forward;
    // the third time it is ignored.
    if (random.Range(0, 3) > 0)
        for (const TutorialPointerHand* hand : All<TutorialPointerHand>())
            if (hand->IsSeen())
                return { { "the hand", { { hand->sceneObject, hand->Target() } } } };
    const InputControlManager& input = *Game().inputControlManager;
    for (Component* thing : All<Component>(ForemostScreen()))
    {
        const auto add = [&](const std::string& kind, Vector2 point) {
            targets[kind].push_back({ thing->sceneObject, point });
        };
        // A button that doesn't take input is no target as a button. The point is the middle: zero
        // if the origin lies there, else half the size.
        if (const auto* button = dynamic_cast<DefaultButton*>(thing); button && input.IsRegistered(button))
            add((CanPress(button) ? "button " : "grey button ") + std::to_string(button->clickEvent),
                button->isCenter ? Vector2{} : Vector2{ button->width, button->height } * 0.5f);
        else if (const auto* tile = dynamic_cast<BaseItem*>(thing))
            add(typeid(*tile).name(), Vector2{ tile->width, tile->height } * 0.5f);
        else if (auto* row = dynamic_cast<TouchableRow*>(thing))
            add(typeid(*row).name(), { random.Range(0.0f, 900.0f), random.Range(0.0f, row->GetHeight()) });
    }
    return targets;
}

void Explorer::TrySomething()
{
    const auto targets = FindTargets();
    if (targets.empty())
    {
        const Vector2 place{ random.Range(0.0f, Screen().x), random.Range(0.0f, Screen().y) };
        Note("taps on at ", place.x, ", ", place.y);
        Touch(place);
        return;
    }
    const auto [kind, target] = ChooseAmong(targets);
    const float held = random.Range(0, 8) == 0 ? random.Range(0.3f, 2.5f) : 0.0f;
    const Vector2 place = BringIntoView(*target.object, target.point);
    Note("tries ", kind, " at ", place.x, ", ", place.y, " for ", held, " s");
    Touch(place, held);
    if (random.Range(0, 5) == 0) // an impatient second tap
        Touch(place);
    // Between 0 and 0.6 s, so the next deed may also fall into a screen that is still opening.
    Wait(random.Range(0.0f, 2.0f * OPENING));
}
