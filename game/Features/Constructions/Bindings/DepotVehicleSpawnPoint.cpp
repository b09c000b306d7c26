#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"

#include "engine/Binding/Conversion.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"
#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"
#include "game/Features/Constructions/Bindings/EntityGameObjectBinding.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::constructions {

void DepotVehicleSpawnPoint::OnStart() {
  PathBinding::OnStart();
  if (!shell::GameBehaviour::Instance) return;
  auto& events = *shell::GameBehaviour::Instance->GetGame()->EventManager;
  events.RegisterListener({shell::LoadingEvent::BackToHQLoaded, this, &DepotVehicleSpawnPoint::OnPark});
  events.RegisterListener({visiting::VisitedPlayerEvent::Complete, this, &DepotVehicleSpawnPoint::OnPark});
  events.RegisterListener({shell::LoadingEvent::SpawnFriendVehicles, this, &DepotVehicleSpawnPoint::OnSpawnFriendVehicles});
  events.RegisterListener({ConstructionEvent::ResetDepotVehicle, this, &DepotVehicleSpawnPoint::OnResetDepotVehicle});
}

void DepotVehicleSpawnPoint::Apply() {
  const auto& sources = GetSources();
  const int units = sources[0]->GetValue().AsOr(0), level = sources[2]->GetValue().AsOr(0);
  const bool hasGate = level > Number;  // a depot's first level has one gate
  const bool isBuildingSite = ToBool(sources[3]->GetValue());
  unitType = sources[1]->GetValue().AsOr(std::string());
  const auto* type = units::UnitTypes::Find(unitType);
  hasUnit = units > Number && hasGate && !isBuildingSite && type && type->Category == Category;
  Show(hasUnit ? unitType : "");
  if (ToBool(sources[4]->GetValue()) && shell::GameBehaviour::Instance)
    shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(ConstructionAction::UnitSpawned, sources[5]->GetValue().AsOr(0));
}

void DepotVehicleSpawnPoint::Show(const std::string& type) {
  if (std::exchange(vehicle, type) == type) return;
  const auto model = GetObject().GetOrAdd<Model>();
  model->SetEnabled(IsVehicleActive());
  model->SetModelName(vehicle);
  if (IsVehicleActive()) DriveOut();
}

void DepotVehicleSpawnPoint::DestroyCurrentVehicle() {
  Show("");
  if (hasUnit) Show(unitType);
}

void DepotVehicleSpawnPoint::ForceSpawnVehicle() { Show(unitType); }

glm::vec3 DepotVehicleSpawnPoint::GetVehicleExitPoint() const { return GetObject().ToWorld({0, 0, distanceLeft}); }

// The gate belongs to the depot's own model.
Ptr<Animator> DepotVehicleSpawnPoint::FindGate() const {
  const auto construction = GetObject().GetInParents<EntityGameObjectBinding>();
  const auto model = construction ? construction->GetObject().GetBelow<ConstructionModelBinding>() : nullptr;
  if (!model) return nullptr;
  auto gate = model->GetObject().Get<Animator>();
  if (!gate) {
    gate = model->GetObject().Add<Animator>();
    gate->SetController("gate");
  }
  return gate;
}

void DepotVehicleSpawnPoint::DriveOut() {
  SetDistanceLeft(GateDistance);
  Enter(State::Queued);
}

void DepotVehicleSpawnPoint::Enter(State next) {
  state = next;
  secondsInState = 0;
  // A gate hides the next vehicle. Elsewhere it appears once the last one is out of its way.
  const bool isInside = next == State::Queued || next == State::OpeningGate;
  if (GateDistance == 0) GetObject().GetOrAdd<Model>()->SetEnabled(IsVehicleActive() && !isInside);
  const auto gate = next == State::OpeningGate || next == State::ClosingGate ? FindGate() : nullptr;
  if (gate) gate->Play(next == State::OpeningGate ? "open" : "close");
}

void DepotVehicleSpawnPoint::SetDistanceLeft(float distance) {
  GetObject().SetLocalPosition(GetObject().GetLocalPosition() + glm::vec3(0, 0, std::exchange(distanceLeft, distance) - distance));
}

void DepotVehicleSpawnPoint::OnUpdate() {
  constexpr float closingTime = 1.5f, speed = 5;
  if (state == State::Parked) return;
  const float openingTime = GateDistance > 0 ? .5f : 1.5f;
  secondsInState += Time::FrameTime();
  switch (state) {
    case State::Queued:
      if (!VehicleSpawnPointNeighbor || VehicleSpawnPointNeighbor->state == State::Parked) Enter(State::OpeningGate);
      break;
    case State::OpeningGate:
      if (secondsInState > openingTime) Enter(State::Driving);
      break;
    case State::Driving:
      SetDistanceLeft(std::max(0.f, distanceLeft - speed * Time::FrameTime()));
      if (distanceLeft == 0) Enter(State::ClosingGate);
      break;
    default:
      if (secondsInState > closingTime) Enter(State::Parked);
  }
}

void DepotVehicleSpawnPoint::OnPark() {
  if (state == State::Parked) return;
  SetDistanceLeft(0);
  Enter(State::ClosingGate);
}

void DepotVehicleSpawnPoint::OnResetDepotVehicle(const std::string& type) {
  if (vehicle == type) DriveOut();
}

void DepotStatusLightBinding::Apply() {
  const int home = GetValue().AsOr(0), all = GetSources().at(1)->GetValue().AsOr(0);
  const auto model = GetObject().GetOrAdd<Model>();
  model->SetEnabled(all > 0);
  model->SetModelName("depot_lights home=" + std::to_string(home) + " away=" + std::to_string(std::max(0, all - home)));
}

}  // namespace vantor::constructions
