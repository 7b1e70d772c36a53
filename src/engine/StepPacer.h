#pragma once

/// Decides how many steps come before the next picture, so that there are 60 a second on any display.
class StepPacer
{
public:
    static constexpr double STEPS_PER_SECOND = 60.0;
    static constexpr int MAX_STEPS = 5;

    /// True for a display that shows about as many pictures a second as there are steps.
    explicit StepPacer(bool displayKeepsTime) : displayKeepsTime(displayKeepsTime) {}

    /// At most MAX_STEPS, so that a hitch skips no animation, and those that were due while the display took the last
    /// picture: for a hidden window it may take a second.
    int StepsFor(double secondsPassed, double secondsOfPicture = 0.0);
    /// Seconds until a step is due.
    double Wait() const { return (1.0 - owed) / STEPS_PER_SECOND; }

private:
    bool displayKeepsTime;
    double owed = 0.0;
    double deviation = 0.0; // of the pictures' average duration, in steps
};
