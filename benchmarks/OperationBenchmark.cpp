/*
 * Times frames of a busy operation that is put together from object templates instead of being
 * started through the game. Place adds the objects to the main scene, then the fires are heated
 * and the lights switched on, and five seconds of game time pass before timing begins. The timed
 * loop itself moves the vehicles and renews the walking orders, while World::Step does the rest.
 */
#include <benchmark/benchmark.h>

#include "engine/Graphics/ParticleSystem.h"
#include "engine/Navigation/NavigationGround.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Scene/World.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Core/PerGame.h"
#include "game/Features/Features.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

static constexpr float frameTime = 1 / 30.f;

static Ptr<SceneObject> Place(const std::string& templateName, glm::vec3 position) {
  const auto object = SceneFile::BuildTemplate(templateName);
  object->SetPosition(position);
  // Has to be set before the object enters the scene, so that it is in force when the components
  // start.
  for (const auto& listener : object->GetAllBelow<shell::EventManagerOperator>(true)) listener->AddListenersOnStart = false;
  World::GetMainScene()->Add(object);
  return object;
}

// FrameOfAnOperation with the game's own objects: 60 crew members run with tools, 30 fire engines drive with blue lights, 60 containers
// burn. There is no game around them, and so no screen.
static void FrameOfAnOperationWithItsObjects(benchmark::State& state) {
  backend::mock::MockServer::NewPlayersGetTutorial = false;
  RegisterFeatures();
  World::Clear();
  core::ResetPerGameState();
  SceneObject::Create("Ground")->Add<NavigationGround>()->Size = {160, 160};
  std::vector<Ptr<Human>> persons;
  std::vector<Ptr<Car>> vehicles;
  for (int i = 0; i < 60; ++i) {
    persons.push_back(Place("persons/F_PERS_FWM", {i % 10 * 6 - 30, 0, i / 10 * 6 - 20})->Get<Human>());
    persons.back()->ChangeEquipment(EquipmentType::EQUIP_EXTINGUISHER);
  }
  for (int i = 0; i < 30; ++i) vehicles.push_back(Place("Objects/Vehicle/Vehicle_Squad/F_CAR_RW", {i * 4 - 60, 0, 90})->Get<Car>());
  for (int i = 0; i < 60; ++i) Place("targets/Container", {i % 10 * 8 - 40, 0, i / 10 * 8 - 70});
  // One step between placing and switching, so that the new objects have been through a frame
  // before they are used.
  World::Step(frameTime);
  for (const auto& vehicle : vehicles) vehicle->ActivateBlueLight();
  for (const auto& fire : World::FindAll<FireComponent>()) {
    // Puts the fires straight into a hot state, instead of waiting for them to heat up.
    fire->Shield = 0;
    fire->Temperature = fire->MaxTemperature;
  }
  for (int step = 0; step < 150; ++step) World::Step(frameTime);

  int frame = 0;
  for (auto _ : state) {
    // Beginning with the first frame and then every 5 s of game time, each person is sent to the
    // point opposite the centre, for example from (-30, 0, -20) to (30, 0, 20).
    if (frame++ % 150 == 0)
      for (const auto& person : persons) person->Queue<ActionGoto>(ActionInsertMode::AIM_NEWLIST)->Init(-person->GetPosition());
    // At 30 frames a second, 0.1 per frame makes 3 units a second.
    for (const auto& vehicle : vehicles) vehicle->GetObject().SetPosition(vehicle->GetPosition() + glm::vec3(0, 0, .1f));
    World::Step(frameTime);
  }
  // Added up over all effects once timing has ended, so that the load behind the measured time can
  // be compared between runs.
  for (const auto& effect : World::FindAll<ParticleSystem>()) state.counters["particles"] += effect->GetParticleCount();
  World::Clear();
}
BENCHMARK(FrameOfAnOperationWithItsObjects)->Unit(benchmark::kMicrosecond);

}  // namespace vantor::realtimeoperations
