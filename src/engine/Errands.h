#pragma once

#include <condition_variable>
#include <deque>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

/// Runs short programs of the desktop beside the game, strictly one after the other and never through a shell.
class Errands
{
public:
    Errands();
    /// Waits for those that are left.
    ~Errands();

    /// The program's name and its arguments. The first failure is told in the log.
    void Run(std::vector<std::string> command);

private:
    void Work();

    std::mutex mutex;
    std::condition_variable wake;
    std::deque<std::vector<std::string>> waiting;
    bool ending = false;
    std::thread worker;
};

/// Where the search path has that program; empty when nowhere.
std::string FindProgram(const std::string& name);
