#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"

#include "engine/Binding/Conversion.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"
#include "game/Features/Constructions/Bindings/ConstructionModelBinding.h"
#include "game/Features/Constructions/Bindings/EntityGameObjectBinding.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::constructions {

void DepotVehicleSpawnPoint::OnStart() {
  PathBinding::OnStart();
  if (!shell::GameBehaviour::Instance) return;
  auto& events = *shell::GameBehaviour::Instance->GetGame()->EventManager;
  const auto listen = [&](EnumValue event, auto method) { events.RegisterListener(event, core::EventDelegate(this, method)); };
  listen(shell::LoadingEvent::BackToHQLoaded, &DepotVehicleSpawnPoint::OnPark);
  listen(visiting::VisitedPlayerEvent::Complete, &DepotVehicleSpawnPoint::OnPark);
  listen(ConstructionEvent::ResetDepotVehicle, &DepotVehicleSpawnPoint::OnResetDepotVehicle);
}

void DepotVehicleSpawnPoint::Apply() {
  const auto& sources = GetSources();
  const int units = sources[0]->GetValue().AsOr(0), level = sources[2]->GetValue().AsOr(0);
  const bool hasGate = level > Number;  // a depot's first level has one gate
  const bool isBuildingSite = ToBool(sources[3]->GetValue());
  const auto unitType = units > Number && hasGate && !isBuildingSite ? sources[1]->GetValue().AsOr(std::string()) : "";
  if (std::exchange(vehicle, unitType) == unitType) return;
  const auto model = GetObject().GetOrAdd<Model>();
  model->SetEnabled(!vehicle.empty());
  model->SetModelName(vehicle);
  if (!vehicle.empty()) DriveOut();
}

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
  distanceLeft = GateDistance;
  if (const auto gate = FindGate()) gate->Play("open");
}

void DepotVehicleSpawnPoint::OnUpdate() {
  if (distanceLeft <= 0) return;
  constexpr float speed = 3;
  if (!place) place = GetObject().GetLocalPosition();
  distanceLeft = std::max(0.f, distanceLeft - speed * Time::FrameTime());
  GetObject().SetLocalPosition(*place - glm::vec3(0, 0, distanceLeft));
  const auto gate = distanceLeft > 0 ? nullptr : FindGate();
  if (gate) gate->Play("close");
}

void DepotVehicleSpawnPoint::OnPark() { distanceLeft = std::min(distanceLeft, .01f); }

void DepotVehicleSpawnPoint::OnResetDepotVehicle(const std::string& unitType) {
  if (vehicle == unitType) DriveOut();
}

void DepotStatusLightBinding::Apply() {
  const int home = GetValue().AsOr(0), all = GetSources().at(1)->GetValue().AsOr(0);
  const auto model = GetObject().GetOrAdd<Model>();
  model->SetEnabled(all > 0);
  model->SetModelName("depot_lights home=" + std::to_string(home) + " away=" + std::to_string(std::max(0, all - home)));
}

}  // namespace vantor::constructions
