#include <benchmark/benchmark.h>

#include "engine/Physics/PhysicsWorld.h"

namespace vantor::engine {

// A headquarters with 250 buildings, touched 10,000 times.
static void CastTenThousandRays(benchmark::State& state) {
  PhysicsWorld world;
  for (int i = 0; i < 250; ++i) world.Add(BoxShape{{6, 5, 6}}, {{i % 16 * 9, 2.5f, i / 16 * 9}}, {.Layer = i % 4});
  for (auto _ : state)
    for (int i = 0; i < 10000; ++i)
      benchmark::DoNotOptimize(world.CastRay({{i % 140, 80, i / 70}, glm::normalize(glm::vec3(0.2f, -1, 0.3f))}, 1000, {.Layers = 5}));
}
BENCHMARK(CastTenThousandRays)->Unit(benchmark::kMillisecond);

}  // namespace vantor::engine
