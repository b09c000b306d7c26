/*
 * Times one step of 1/30 s for sixty fire effects, twenty of each size. Each is first simulated
 * for six seconds, so that the loop does not measure effects that have only just begun.
 */
#include <benchmark/benchmark.h>

#include "engine/Graphics/ParticleSystem.h"

namespace vantor::engine {

static void StepSixtyFires(benchmark::State& state) {
  std::vector<Ptr<ParticleSystem>> fires;
  for (int i = 0; i < 60; ++i) {
    fires.push_back(New<ParticleSystem>());
    fires.back()->Effect = std::array{"fire_small", "fire_medium", "fire_large"}[i % 3];
    SceneObject::Create("fire")->Add(Ptr<Behaviour>(fires.back()));
    fires.back()->Simulate(6);
  }
  for (auto _ : state)
    for (auto& fire : fires) fire->Simulate(1 / 30.f);
}
BENCHMARK(StepSixtyFires)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::engine
