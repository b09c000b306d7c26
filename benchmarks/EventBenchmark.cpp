/*
 * Times two core mechanisms without loading a scene: a queued event delivered to ten listeners,
 * and an entity built from a blueprint and removed again. Setup stays outside the timed loops, and
 * each loop processes what it has queued before it goes round.
 */
#include <benchmark/benchmark.h>

#include "game/Core/Game.h"

namespace vantor::core {

ENUM(Beat, Tick)
CARRIES(Beat::Tick, Value)

struct Hearer : Object {
  void OnTick(int number) { sum += number; }
  int64_t sum = 0;
};

static void QueueAndHandOutToTenListeners(benchmark::State& state) {
  EventManager events;
  std::vector<Ptr<Hearer>> hearers;
  for (int i = 0; i < 10; ++i) {
    hearers.push_back(New<Hearer>());
    // Registered through the pointer from Get(); the hearers vector is what holds the objects here
    // while the loop runs.
    events.RegisterListener({Beat::Tick, hearers.back().Get(), &Hearer::OnTick});
  }
  for (auto _ : state) {
    events.QueueEvent(Beat::Tick, 3);
    events.ProcessEvents();
  }
}
BENCHMARK(QueueAndHandOutToTenListeners);

struct PlaceComponent : EntityComponent {
  int X = 0, Y = 0;
  std::string Type;
  FIELDS(PlaceComponent, BASE(EntityComponent), X, Y, Type)
};

static void CreateAnEntityFromABlueprint(benchmark::State& state) {
  auto game = New<Game>();
  auto blueprint = New<Blueprint>();
  blueprint->AddComponentTypes<PlaceComponent>();
  blueprint->AttributeTable->SetValue(AttributeKey<&PlaceComponent::Type>(), "B_HQ");
  for (auto _ : state) {
    game->EntityManager->RemoveEntity(game->EntityManager->CreateEntity(blueprint));
    game->EventManager->ProcessEvents();
    game->EntityManager->CleanUpEntities();
  }
}
BENCHMARK(CreateAnEntityFromABlueprint);

}  // namespace vantor::core
