/*
 * Times one animation step of 1/30 s for sixty animators with the same controller. Every second
 * one has Walk set, so both values of the switch are covered.
 */
#include <benchmark/benchmark.h>

#include "engine/Animation/Animator.h"

namespace vantor::engine {

static void StepSixtyAnimators(benchmark::State& state) {
  std::vector<Ptr<Animator>> persons;
  for (int i = 0; i < 60; ++i) {
    persons.push_back(SceneObject::Create("person")->Add<Animator>());
    persons.back()->SetController("person");
    persons.back()->SetBool("Walk", i % 2);
  }
  for (auto _ : state)
    for (auto& person : persons) person->Advance(1 / 30.f);
}
BENCHMARK(StepSixtyAnimators)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::engine
