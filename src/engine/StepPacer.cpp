#include "engine/StepPacer.h"

#include <algorithm>
#include <cmath>

int StepPacer::StepsFor(double secondsPassed, double secondsOfPicture)
{
    // A display at 59.9 Hz, or a picture that comes a little early or late, still means one step. When the pictures
    // come too early or too late on the average, the display doesn't set the pace after all.
    constexpr double UNEVEN = 0.25, UNEVEN_ON_AVERAGE = 0.03, SHARE_OF_NEWEST = 0.05;
    double due = secondsPassed * STEPS_PER_SECOND;
    if (displayKeepsTime && std::abs(due - 1.0) < UNEVEN)
    {
        deviation += SHARE_OF_NEWEST * (due - 1.0 - deviation);
        if (std::abs(deviation) < UNEVEN_ON_AVERAGE)
            due = 1.0;
    }
    owed += due;

    const double whole = std::floor(owed + 1e-6);
    owed -= whole;
    return static_cast<int>(std::min(whole, MAX_STEPS + std::floor(secondsOfPicture * STEPS_PER_SECOND)));
}
