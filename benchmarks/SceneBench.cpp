/*
 * Times a step of a scene in which units move and carry two parts each, while the parts do
 * nothing.
 */
#include "engine/Scene.h"

#include <benchmark/benchmark.h>

namespace
{
class Still : public Component
{
};

class Walker : public Component
{
public:
    // A step of 1/60 s moves the unit by about 0.17, so its position really changes, with its
    // parts hanging below it.
    void OnStep(float seconds) override
    {
        Vector3 place = sceneObject->Position();
        place.x += 10.0f * seconds;
        sceneObject->SetPosition(place);
    }
};

/// 3,000 objects in a town's usual depth, 1,000 of them stepping. May take 0.02 ms.
void SceneStep(benchmark::State& state)
{
    Scene scene;
    SceneObject* map = scene.Create("map", scene.Create("town"));
    for (int i = 0; i < 1000; ++i)
    {
        SceneObject* unit = scene.Create("unit", map);
        unit->Add<Walker>();
        for (int part = 0; part < 2; ++part)
            scene.Create("part", unit)->Add<Still>();
    }
    for (auto _ : state)
        scene.Step(1.0f / 60.0f);
}
}

BENCHMARK(SceneStep)->Unit(benchmark::kMillisecond);
