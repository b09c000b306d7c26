#include "game/Features/Constructions/Bindings/DepotVehicleSpawnPoint.h"

#include "engine/Binding/Conversion.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"

namespace vantor::constructions {

void DepotVehicleSpawnPoint::Apply() {
  const auto& sources = GetSources();
  const int units = sources[0]->GetValue().AsOr(0), level = sources[2]->GetValue().AsOr(0);
  const auto unitType = sources[1]->GetValue().AsOr(std::string());
  const bool hasGate = level > Number;  // a depot's first level has one gate
  const bool isBuildingSite = ToBool(sources[3]->GetValue());
  const bool wasShown = std::exchange(isShown, units > Number && hasGate && !isBuildingSite && !unitType.empty());
  const auto model = GetObject().GetOrAdd<Model>();
  model->SetEnabled(isShown);
  if (!isShown || wasShown) return;
  model->SetModelName(unitType);
  distanceLeft = GateDistance;
}

void DepotVehicleSpawnPoint::OnUpdate() {
  if (!isShown || distanceLeft <= 0) return;
  constexpr float speed = 3;
  if (!place) place = GetObject().GetLocalPosition();
  distanceLeft = std::max(0.f, distanceLeft - speed * Time::FrameTime());
  GetObject().SetLocalPosition(*place - glm::vec3(0, 0, distanceLeft));
}

}  // namespace vantor::constructions
