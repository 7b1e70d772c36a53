#pragma once

#include <benchmark/benchmark.h>
#include <gtest/gtest.h>

#include <string>

/// Ends a benchmark with an error; the program then ends with a failure, too.
inline void Fail(benchmark::State& state, const std::string& why)
{
    ADD_FAILURE() << why;
    state.SkipWithError(why.c_str());
}
