#include "StartBench.h"

#include <benchmark/benchmark.h>
#include <string_view>

int main(int count, char** arguments)
{
    if (count == 3 && std::string_view(arguments[1]) == "--start")
        return PlayTheStart(arguments[2]);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
