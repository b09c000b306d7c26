/*
 * Times rays cast down on a grid of 250 boxes, first in a bare PhysicsWorld and then through the
 * scene. Both use the same places and the same pattern of rays, so their results can be compared,
 * but the first reports 10,000 rays per iteration and the second a single one.
 */
#include <benchmark/benchmark.h>

#include "engine/Physics/Physics.h"

namespace vantor::engine {

// Sixteen to a row, 9 apart: building 17 stands at (9, 2.5, 9).
static glm::vec3 PlaceOfBuilding(int i) { return {i % 16 * 9, 2.5f, i / 16 * 9}; }
static Ray Tap(int i) { return {{i % 140, 80, i / 70}, glm::normalize(glm::vec3(0.2f, -1, 0.3f))}; }

// A headquarters with 250 buildings, touched 10,000 times.
static void CastTenThousandRays(benchmark::State& state) {
  PhysicsWorld world;
  for (int i = 0; i < 250; ++i) world.Add(CuboidShape{{6, 5, 6}}, {PlaceOfBuilding(i)}, {.Layer = i % 4});
  for (auto _ : state)
    for (int i = 0; i < 10000; ++i) benchmark::DoNotOptimize(world.CastRay(Tap(i), 1000, {.Layers = 5}));
}
BENCHMARK(CastTenThousandRays)->Unit(benchmark::kMillisecond);

// The same through the scene, which first checks what has moved.
static void CastRayInScene(benchmark::State& state) {
  for (int i = 0; i < 250; ++i) {
    auto building = SceneObject::Create("building");
    building->SetPosition(PlaceOfBuilding(i));
    building->Add<BoxCollider>()->Size = {6, 5, 6};
  }
  int i = 0;
  for (auto _ : state) benchmark::DoNotOptimize(Physics::CastRay(Tap(i++ % 10000), 1000));
}
BENCHMARK(CastRayInScene)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::engine
