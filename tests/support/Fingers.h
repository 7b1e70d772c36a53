#pragma once

#include "support/LoadedGame.h"
#include "support/TownCheck.h"
#include "ui/hud/BottomBarManager.h"
#include "ui/toolkit/DefaultButton.h"

#include <functional>
#include <map>
#include <set>
#include <vector>

class BaseItem;

/// Finds the way around the game by taps and drags alone: it may read any state and sets none. Whatever it is asked to
/// do may be spoilt by a screen that comes in between; it then answers false. While time passes it checks the town, and
/// gives up when something is wrong.
class Fingers : public LoadedGame, private GameEventReceiver
{
public:
    explicit Fingers(StartOptions options, int language = LocalizationManager::ENGLISH);

    double played = 0.0;            // seconds
    std::map<EventType, int> heard; // how often the game has sent each event

    // --- Time ---

    void Wait(float seconds);
    bool WaitUntil(const std::function<bool()>& isDone, float seconds);
    /// Closes the window, or kills the program, and starts it again so many seconds later.
    void StartAgain(bool isKilled, double secondsLater = 1.0);
    /// After a load: who stood still in the other town is somebody else.
    void ForgetTown() { check = {}; }
    /// Fails the test and throws.
    [[noreturn]] void GiveUp(const std::string& why);

    // --- Touching ---

    Vector2 Screen() const;
    void Touch(Vector2 place, float seconds = 0.0f);
    /// Drags the menu or the map that holds the object until that point of it is in plain view, and says where it is.
    Vector2 BringIntoView(SceneObject& object, Vector2 point = {});
    Vector2 BringIntoView(DefaultButton& button);
    /// False when there is none, or when it is grey.
    bool Press(DefaultButton* button);
    bool Press(EventType event, const Object* payload = nullptr) { return Press(ButtonFor(event, payload)); }
    bool PressTile(BaseItem* tile);
    /// Says yes to the question that is open; if that can't be paid, no.
    bool Accept();

    // --- Looking ---

    /// All that are shown, in the scene or below an object.
    template <class T>
    std::vector<T*> All(const SceneObject* root = nullptr) const
    {
        std::vector<T*> found;
        Visit(root, [&](Component& component) {
            if (T* one = dynamic_cast<T*>(&component))
                found.push_back(one);
        });
        return found;
    }
    template <class T, class Test>
    T* First(const SceneObject* root, Test test) const
    {
        for (T* one : All<T>(root))
            if (test(*one))
                return one;
        return nullptr;
    }
    DefaultButton* ButtonFor(EventType event, const Object* payload = nullptr) const;
    /// The one whose event names that slot.
    DefaultButton* ButtonForSlot(EventType event, int slot) const;
    static bool CanPress(const DefaultButton* button);
    /// Whether the back key would close something.
    static bool IsWindowOpen();
    /// The texts and signs on the whole map and around it, each with its building or tab. Countdowns and whatever else
    /// comes and goes are left out.
    std::set<std::string> ReadScreen() const;

    // --- Getting about ---

    /// Taps through scenes and rewards, chooses heroes, and closes whatever else lies over the tab.
    void ClearScreen();
    /// For the town's tab: its streets.
    bool GoTo(Tab tab);
    /// Its menu; for a plot, the choice of what to build.
    bool Enter(const BuildingData& building);
    /// So many tiles above its door.
    void TouchBuilding(const BuildingData& building, float tilesAbove, float seconds = 0.0f);

    /// Before each tap that moves a story scene on.
    std::function<void()> onDialog;

private:
    void Step();
    void Slide(Vector2 from, Vector2 by);
    void Visit(const SceneObject* root, const std::function<void(Component&)>& visit) const;
    bool ClearOneScreen();
    void ChooseHero();
    void OnEventReceived(const GameEvent& event) override { ++heard[event.eventType]; }

    TownCheck check;
    float unchecked = 0.0f; // seconds
};
