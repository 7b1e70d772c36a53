/*
 * Runs commands one by one in a worker thread, so that the caller doesn't wait for them. Run puts
 * a command in the queue and wakes Work, which takes it out, lets go of the mutex and starts it as
 * a child process with a time limit. The destructor sets ending and joins the thread; what is
 * queued by then is still run, unless a command hangs.
 */
#include "engine/Errands.h"

#include "engine/Device.h"

#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <sstream>
#include <utility>

namespace
{
enum class Ending
{
    WELL,
    BADLY,
    HUNG
};

Ending WaitFor(pid_t child)
{
    using namespace std::chrono_literals;
    const auto limit = std::chrono::steady_clock::now() + 3s;
    int status = 0;
    // Looks every 2 ms and gives the child 3 s. After SIGKILL the second waitpid collects it, so
    // that no zombie is left.
    while (waitpid(child, &status, WNOHANG) == 0)
    {
        if (std::chrono::steady_clock::now() > limit)
        {
            kill(child, SIGKILL);
            waitpid(child, nullptr, 0);
            return Ending::HUNG;
        }
        std::this_thread::sleep_for(2ms);
    }
    return status == 0 ? Ending::WELL : Ending::BADLY;
}

Ending RunToItsEnd(std::vector<std::string>& command)
{
    // The command needs at least the program's name. These pointers lead into its words, so it
    // must stay unchanged until the spawn.
    std::vector<char*> arguments;
    for (std::string& word : command)
        arguments.push_back(word.data());
    arguments.push_back(nullptr);

    posix_spawn_file_actions_t silence;
    posix_spawn_file_actions_init(&silence);
    for (const int stream : { STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO })
        posix_spawn_file_actions_addopen(&silence, stream, "/dev/null", O_RDWR, 0);
    pid_t child;
    const int error = posix_spawnp(&child, arguments[0], &silence, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&silence);
    return error == 0 ? WaitFor(child) : Ending::BADLY;
}
}

Errands::Errands() : worker(&Errands::Work, this) {}

Errands::~Errands()
{
    {
        // Without the lock the worker could miss the change between its test and falling asleep,
        // and join would wait forever.
        const std::lock_guard lock(mutex);
        ending = true;
    }
    wake.notify_one();
    worker.join();
}

void Errands::Run(std::vector<std::string> command)
{
    const std::lock_guard lock(mutex);
    waiting.push_back(std::move(command));
    wake.notify_one();
}

void Errands::Work()
{
    bool hasFailed = false;
    std::unique_lock lock(mutex);
    while (true)
    {
        wake.wait(lock, [&] { return ending || !waiting.empty(); });
        if (waiting.empty())
            return;
        std::vector<std::string> command = std::move(waiting.front());
        waiting.pop_front();
        lock.unlock();
        const Ending result = RunToItsEnd(command);
        // exchange is reached only on a failure, so the first one is logged and later ones are
        // silent.
        if (result != Ending::WELL && !std::exchange(hasFailed, true))
            Log(command[0] + " doesn't work on this desktop");
        lock.lock();
        if (result == Ending::HUNG && ending) // the others would hang too, and the game with them
            return;
    }
}

std::string FindProgram(const std::string& name)
{
    const char* path = std::getenv("PATH");
    std::istringstream folders(path ? path : "");
    // Empty and relative entries are skipped, so the result doesn't depend on the working
    // directory.
    for (std::string folder; std::getline(folders, folder, ':');)
        if (folder.starts_with('/') && access((folder + "/" + name).c_str(), X_OK) == 0)
            return folder + "/" + name;
    return {};
}
