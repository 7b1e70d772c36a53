/*
 * Reads the player's language from the environment and opens web addresses with xdg-open. OpenURL
 * checks the address first and starts a program only in window mode.
 */
#include "engine/Engine.h"

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <string_view>

std::string SystemLanguage()
{
    // The first variable that isn't empty decides. "de_DE.UTF-8" gives "de_DE", the list "de:en"
    // gives "de", and "C.UTF-8" gives "en".
    for (const char* variable : { "LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG" })
    {
        const char* value = std::getenv(variable);
        if (!value || !*value)
            continue;
        const std::string_view text(value);
        const std::string language(text.substr(0, text.find_first_of(":.@")));
        return language.empty() || language == "C" || language == "POSIX" ? "en" : language;
    }
    return "en";
}

namespace
{
bool IsWebAddress(std::string_view address)
{
    if (!address.starts_with("https://") && !address.starts_with("http://"))
        return false;
    for (const char c : address)
        if (static_cast<unsigned char>(c) <= ' ' || c == 127)
            return false;
    return true;
}

/// Starts a program that outlives the game and leaves no dead process behind: the grandchild belongs to nobody here.
bool StartDetached(const char* program, const char* argument)
{
    // Both ends close on a successful exec, so the parent then reads the end of the pipe; a failed
    // exec writes one byte instead.
    int failure[2];
    if (pipe2(failure, O_CLOEXEC) != 0)
        return false;
    const pid_t child = fork();
    if (child == 0)
    {
        setsid();
        if (fork() == 0)
        {
            execlp(program, program, argument, static_cast<char*>(nullptr));
            [[maybe_unused]] const ssize_t told = write(failure[1], "", 1);
        }
        // The child ends at once, which keeps the wait short; _exit skips the exit handlers
        // inherited from the game.
        _exit(0);
    }
    // While the parent held this end open, its read would never see the end of the pipe.
    close(failure[1]);
    if (child > 0)
        waitpid(child, nullptr, 0);
    char told;
    const bool started = child > 0 && read(failure[0], &told, 1) == 0;
    close(failure[0]);
    return started;
}

}

bool OpenURL(const std::string& address)
{
    if (!IsWebAddress(address))
    {
        Log("Not a web address: \"" + address + "\"");
        return false;
    }
    Log("Opening " + address);
    // Other modes report success without starting a browser.
    if (Engine::IsRunning() && Engine::Get().options.mode != RunMode::WINDOW)
        return true;
    if (StartDetached("xdg-open", address.c_str()))
        return true;
    Log("No browser can be opened: xdg-open is missing");
    return false;
}
