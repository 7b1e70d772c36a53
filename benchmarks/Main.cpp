/*
 * Runs the benchmarks, or plays a single start of the game when called with --start and a moment.
 */
#include "JourneyBench.h"
#include "StartBench.h"

#include <benchmark/benchmark.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <string_view>

int main(int count, char** arguments)
{
    if (count == 3 && std::string_view(arguments[1]) == "--start")
        return PlayTheStart(arguments[2]);
    const auto namesJourney = [](std::string_view argument) { return argument.find("Journey") != argument.npos; };
    if (std::any_of(arguments + 1, arguments + count, namesJourney))
        RegisterJourney();
    benchmark::Initialize(&count, arguments);
    const bool hasRun = benchmark::RunSpecifiedBenchmarks() > 0;
    // The exit code is 1 if no benchmark matched, or if a gtest assertion failed meanwhile.
    return !hasRun || testing::Test::HasFailure();
}
