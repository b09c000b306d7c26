/*
 * Times a frame of an operation with engine parts alone: walkers with animation and colliders,
 * moving boxes and particle effects on one navigation ground. The scene is built in the global
 * World, which is cleared before and after, and runs for five seconds of game time before timing
 * begins. The measured loop then only steps the World and at intervals sends the walkers somewhere
 * new.
 */
#include <benchmark/benchmark.h>

#include "engine/Animation/Animator.h"
#include "engine/Graphics/ParticleSystem.h"
#include "engine/Navigation/NavigationAgent.h"
#include "engine/Navigation/NavigationGround.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "engine/Simulation.h"

namespace vantor::engine {

// Moves its object 0.1 along its own forward direction per update, which makes 3 units a second at
// 30 frames.
struct Driving : Behaviour {
  void OnUpdate() override { GetObject().SetPosition(GetObject().GetPosition() + GetObject().GetForward() * .1f); }
};

// What the engine does in a frame of an operation: 60 persons walk, 30 vehicles drive, 60 objects burn.
static void FrameOfAnOperation(benchmark::State& state) {
  RegisterSimulation();
  World::Clear();
  const auto make = [](glm::vec3 position) {
    auto object = SceneObject::Create("object");
    object->SetPosition(position);
    return object;
  };
  make({0, 0, 0})->Add<NavigationGround>()->Size = {160, 160};
  std::vector<Ptr<NavigationAgent>> persons;
  for (int i = 0; i < 60; ++i) {
    auto person = make({i % 10 * 6 - 30, 0, i / 10 * 6 - 20});
    person->Add<Animator>()->SetController("person");
    person->Get<Animator>()->SetBool("Walk", true);
    person->Add<CapsuleCollider>();
    persons.push_back(person->Add<NavigationAgent>());
  }
  for (int i = 0; i < 30; ++i) {
    auto vehicle = make({i * 4 - 60, 0, 50});
    vehicle->Add<BoxCollider>()->Size = {3, 3, 8};
    vehicle->Add<Driving>();
  }
  for (int i = 0; i < 60; ++i) {
    auto fire = New<ParticleSystem>();
    fire->Effect = "fire_medium";
    make({i % 10 * 8 - 40, 0, i / 10 * 8 - 70})->Add(Ptr<Behaviour>(fire));
  }
  for (int step = 0; step < 150; ++step) World::Step(1 / 30.f);
  int frame = 0;
  for (auto _ : state) {
    // Every 10 s of game time, starting with the first frame, each walker heads for the point
    // opposite the centre, so their paths cross.
    if (frame++ % 300 == 0)
      for (const auto& person : persons) person->SetDestination(-person->GetObject().GetPosition());
    World::Step(1 / 30.f);
  }
  World::Clear();
}
BENCHMARK(FrameOfAnOperation)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::engine
