#pragma once

/// Who wants to know that the game goes away and comes back.
class AppListener
{
public:
    virtual ~AppListener() = default;
    /// The window is minimised or hidden, or the computer slept: no steps until the return.
    virtual void OnApplicationPause(bool away) = 0;
    virtual void OnApplicationFocus(bool focused) = 0;
    /// The player closes the window. True: the game sees to the end itself, by Quit.
    virtual bool OnApplicationClose() = 0;
};
