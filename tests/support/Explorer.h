#pragma once

#include "engine/Random.h"
#include "support/Fingers.h"

#include <deque>
#include <sstream>

/// Curious fingers: they don't know what anything is for, but they see what can be touched, scroll to it, and like best
/// what they have tried least.
class Explorer : public Fingers
{
public:
    /// From ROBOT_SEED of the environment, or 1; another one for each turn at the same town.
    static uint64_t Seed(int turn);

    /// When a sanitizer ends the program, the report is printed.
    explicit Explorer(StartOptions options, int turn = 0);
    ~Explorer() override;

    /// Taps a tab, or a building or plot of the town.
    void GoSomewhere();
    /// Taps or holds a button, tile or row of the foremost screen, or where the tutorial's hand points. A screen that
    /// has none of these gets a tap anywhere.
    void TrySomething();

    template <class... Words>
    void Note(const Words&... words)
    {
        constexpr size_t REMEMBERED = 60;
        std::ostringstream text;
        (text << ... << words);
        deeds.push_back(text.str());
        if (deeds.size() > REMEMBERED)
            deeds.pop_front();
    }
    /// The seed and the last notes.
    std::string Report() const;

    template <class List>
    const auto& AnyOf(const List& list)
    {
        return *std::next(std::begin(list), random.Range(0, static_cast<int>(std::size(list))));
    }

    Random random;

private:
    struct Target
    {
        SceneObject* object;
        Vector2 point; // in its own units
    };
    /// By what they are: the event of a button, the class of anything else.
    std::map<std::string, std::vector<Target>> FindTargets();
    template <class Thing>
    std::pair<std::string, Thing> ChooseAmong(const std::map<std::string, std::vector<Thing>>& kinds);

    std::map<std::string, int> tried;
    std::deque<std::string> deeds;
};
