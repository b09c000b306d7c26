#include <benchmark/benchmark.h>

#include "engine/Navigation/Crowd.h"

namespace vantor::engine {

// Sixty persons on a ring, each walking to the opposite side, so that all meet in the middle.
static void StepSixtyWalkers(benchmark::State& state) {
  WalkableMesh mesh({{{{-60, 0, -60}, {-60, 0, 60}, {60, 0, 60}, {-60, 0, -60}, {60, 0, 60}, {60, 0, -60}}}});
  mesh.AddObstacle({{{0, 2, 0}}, {10, 4, 6}});
  mesh.Update();
  Crowd crowd(mesh);
  std::vector<WalkerId> walkers;
  auto place = [](int i) { return 30.f * glm::vec3(std::cos(i * 0.1047f), 0, std::sin(i * 0.1047f)); };
  for (int i = 0; i < 60; ++i) walkers.push_back(*crowd.Add(place(i), {.AvoidancePriority = i}));
  int steps = 0;
  for (auto _ : state) {
    if (steps++ % 600 == 0)
      for (int i = 0; i < 60; ++i) crowd.SetDestination(walkers[i], place(i + steps / 600 * 30 + 30));
    crowd.Step(1 / 30.f);
  }
}
BENCHMARK(StepSixtyWalkers)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::engine
