#include "engine/StepPacer.h"

#include <cmath>

int StepPacer::StepsFor(double secondsPassed)
{
    // A display at 59.9 Hz, or a picture that comes a little early or late, still means one step.
    constexpr double UNEVENNESS = 0.25;
    const double due = secondsPassed * STEPS_PER_SECOND;
    owed += displayKeepsTime && std::abs(due - 1.0) < UNEVENNESS ? 1.0 : due;

    const double whole = std::floor(owed + 1e-6);
    owed -= whole;
    return whole > MAX_STEPS ? MAX_STEPS : static_cast<int>(whole);
}
