#include "buildings/BuildingData.h"
#include "city/BuildingOverlays.h"
#include "employees/EmployeeData.h"
#include "items/screens/ItemInventoryItem.h"
#include "support/Explorer.h"
#include "support/TownCheck.h"
#include "tutorial/HintData.h"
#include "tutorial/HintManager.h"
#include "tutorial/screens/TutorialPointerHand.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace
{
/// Knows no rules and reads no task: it does what the game points at, and takes the first thing where a list opens. How
/// hasty it is, and how often it does something unasked, the seed decides.
class Follower : public Explorer
{
public:
    using Explorer::Explorer;

    void Play(double hours)
    {
        for (double last = played; played < hours * 3600.0; last = played)
        {
            DoNext();
            if (const std::string wrong = earnings.Look(static_cast<float>(played - last)); !wrong.empty())
                GiveUp(wrong + "\n" + Report());
        }
    }

private:
    template <class... Words>
    void Tell(const Words&... words)
    {
        Note(std::lround(played), ": ", words...);
    }

    void DoNext()
    {
        constexpr float TIME_TO_LOOK = 1.5f;
        Wait(random.Range(0.2f, slowness));
        const GameManager& game = Game();
        if (game.showBuildingSelectMenu || game.showEmployeeSelectMenu)
            TakeFirstChoice();
        else if (game.IsCityTabActive() && !game.IsPaused() && random.Range(0.0f, 5.0f) < eagerness)
            DoSomethingUnasked();
        else if (game.IsMenuForgeActive() && random.Range(0.0f, 1.0f) < eagerness && Fill(*game.GetMenuForgeBuilding()))
            Tell("fills a building unasked");
        else if (WaitUntil([&] { return FindHand(); }, game.IsCityTabActive() ? 0.0f : TIME_TO_LOOK))
            FollowHand();
        else if (IsWindowOpen() || (game.IsPaused() && game.IsCityTabActive()))
        {
            Tell("taps on");
            ClearScreen();
        }
        else if (game.IsMenuForgeActive() && Fill(*game.GetMenuForgeBuilding()))
            Tell("fills a building");
        else if (!game.IsCityTabActive())
            GoTo(TAB_MY_CITY);
        else if (IsToldToInvite() && Press(GAME_EVENT_UNICORN_CHECK_GET_HEROES))
            Tell("invites");
        else if (!FollowSign())
            Wait(3.0f);
    }

    void TakeFirstChoice()
    {
        Tell("takes the first choice");
        Press(Game().showBuildingSelectMenu ? GAME_EVENT_SELECT_BUILDING : GAME_EVENT_SELECT_EMPLOYEE);
        Wait(1.0f);
        ClearScreen(); // there may have been nothing to choose
    }

    void DoSomethingUnasked()
    {
        if (random.Range(0, 4) > 0)
            return GoSomewhere();
        Tell("starts again");
        StartAgain(false);
    }

    const TutorialPointerHand* FindHand() const
    {
        return First<TutorialPointerHand>(nullptr, [](const auto& hand) { return hand.IsSeen(); });
    }

    void FollowHand()
    {
        const TutorialPointerHand& hand = *FindHand();
        const Vector2 place = BringIntoView(*hand.sceneObject, hand.Target());
        const int taps = random.Range(0.0f, 2.0f) < eagerness ? random.Range(2, 5) : 1;
        Tell("taps ", taps, " times where the hand points");
        for (int tap = 0; tap < taps; ++tap)
            Touch(place);
    }

    static bool IsToldToInvite()
    {
        const HintData* hint = Game().hintManager->currentHintShowing;
        return hint &&
               (hint->hintType == HintType::HINT_SEND_UNICORN || hint->hintType == HintType::HINT_TUTORIAL_HERO_LEAVES);
    }

    /// To one of the buildings that wear a sign.
    bool FollowSign()
    {
        constexpr double PATIENCE = 30.0; // some can't be helped at once
        constexpr Vector2 DOOR{ 0.0f, -150.0f };
        std::vector<SpriteRenderer*> signs = All<SpriteRenderer>();
        std::erase_if(signs, [](const SpriteRenderer* one) {
            const SceneObject* carrier = one->sceneObject->Parent();
            return !carrier || !carrier->Get<BuildingWarning>();
        });
        if (signs.empty() || played < nextSign)
            return false;
        nextSign = played + PATIENCE;
        Tell("follows a sign");
        Touch(BringIntoView(*AnyOf(signs)->sceneObject->Parent(), DOOR));
        return true;
    }

    /// Somebody for the first empty place, what the first one there can make, or anything that a dungeon takes.
    bool Fill(const BuildingData& building)
    {
        constexpr double PATIENCE = 60.0; // there may be nobody
        const size_t goods = building.inventoryList.size();
        const auto free = std::ranges::find(building.employees, nullptr, &Link<EmployeeData>::Get);
        const int slot = static_cast<int>(free - building.employees.begin());
        if (building.IsFull())
            return false;
        if (building.IsDungeon())
        {
            std::vector<ItemInventoryItem*> offers = All<ItemInventoryItem>(Game().menuBuilding);
            std::erase_if(offers, [&](const ItemInventoryItem* tile) {
                return !tile->Record() || tile->Record()->currentLocation == &building;
            });
            if (!offers.empty())
                PressTile(AnyOf(offers));
        }
        else if (slot < building.employeeSlotsSize && played > nextAssignment)
        {
            nextAssignment = played + PATIENCE;
            return Press(ButtonForSlot(GAME_EVENT_START_EMPLOYEE_SELECTION, slot));
        }
        else
            Press(GAME_EVENT_ACTIVATE_EMPLOYEE_SKILL);
        return building.inventoryList.size() > goods;
    }

    const float eagerness = random.Range(0.0f, 1.0f);
    const float slowness = std::exp(random.Range(0.0f, 3.5f)); // seconds
    double nextSign = 0.0, nextAssignment = 0.0;
    EarningsCheck earnings;
};
}

/// ROBOT_HOURS=5 ROBOT_SEED=7 ./test FollowingRobot plays longer, or another game; the seed also chooses edition,
/// season and screen.
TEST(FollowingRobot, GetsOnInANewGame)
{
    constexpr float SHORT_RUN = 1.5f; // hours
    constexpr const char* EDITIONS[] = { "chinese", "main", "chat" };
    constexpr const char* SEASONS[] = { "spring", "summer", "halloween", "winter" };
    constexpr std::pair<int, int> SCREENS[] = { { 768, 1024 }, { 1080, 1920 }, { 540, 960 }, { 1080, 2400 } };
    const char* hours = std::getenv("ROBOT_HOURS");
    const uint64_t seed = Explorer::Seed(0);
    const auto [width, height] = SCREENS[seed / 4 % 4];
    Follower({ .screenWidth = width,
               .screenHeight = height,
               .edition = EDITIONS[seed % 3],
               .season = SEASONS[seed % 4],
               .tutorial = true })
        .Play(hours ? std::strtof(hours, nullptr) : SHORT_RUN);
}
