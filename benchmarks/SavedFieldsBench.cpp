/*
 * Measures saving and loading with a record as large as a real one. A Town hands its fields to a
 * visitor by name, first those of its Record base and then its items. One benchmark writes the
 * town, one reads the written text back, and one packs that text after turning it into UTF-16.
 */
#include "engine/Codecs.h"
#include "engine/SavedFields.h"

#include <benchmark/benchmark.h>

namespace
{
/// A made-up record of the size of a well-played game: 171 fields and 2,000 items.
template <int FIELDS>
struct Record : Object
{
    std::array<int, FIELDS> numbers{};
    std::string name = "Tarnwick";
    float speed = 0.1f;

    static const std::vector<std::string>& Names()
    {
        // Made once for each FIELDS value and never changed afterwards, so the c_str() pointers
        // given to the visitor stay valid.
        static const std::vector<std::string> NAMES = [] {
            std::vector<std::string> made;
            for (int i = 0; i < FIELDS; ++i)
                made.push_back("savedNumber" + std::to_string(i));
            return made;
        }();
        return NAMES;
    }

    void VisitFields(FieldVisitor& visit)
    {
        visit("name", name);
        visit("speed", speed);
        for (int i = 0; i < FIELDS; ++i)
            visit(Names()[i].c_str(), numbers[i]);
    }
};

struct Town : Record<168>
{
    std::vector<Ref<Record<16>>> items;

    void VisitFields(FieldVisitor& visit)
    {
        // Without this call only the items would be visited, as this method hides the one in
        // Record.
        Record::VisitFields(visit);
        visit("items", items);
    }
};

std::string WriteTown()
{
    Town town;
    for (int i = 0; i < 2000; ++i)
        town.items.push_back(Make<Record<16>>());
    return SavedFields::Write(town);
}

void WriteSavedFields(benchmark::State& state)
{
    Town town;
    for (int i = 0; i < 2000; ++i)
        town.items.push_back(Make<Record<16>>());
    for (auto _ : state)
        benchmark::DoNotOptimize(SavedFields::Write(town));
}

void ReadSavedFields(benchmark::State& state)
{
    const std::string json = WriteTown();
    for (auto _ : state)
    {
        // A new town each round, so that reading never meets the items of the round before.
        Town town;
        benchmark::DoNotOptimize(SavedFields::Read(json, town));
    }
    state.counters["KB"] = static_cast<double>(json.size()) / 1000;
}

void PackSavedFields(benchmark::State& state)
{
    // Converted before the loop, so that only Gzip is timed.
    const std::string text = codecs::ToUtf16(WriteTown());
    for (auto _ : state)
        benchmark::DoNotOptimize(codecs::Gzip(text));
}
}

BENCHMARK(WriteSavedFields)->Unit(benchmark::kMillisecond);

BENCHMARK(ReadSavedFields)->Unit(benchmark::kMillisecond);

BENCHMARK(PackSavedFields)->Unit(benchmark::kMillisecond);
