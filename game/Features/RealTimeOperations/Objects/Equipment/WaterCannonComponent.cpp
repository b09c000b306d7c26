/*
 * Forwards switching and aiming to one water jet, found below the object on waking if none is
 * assigned. Start and stop go through the WaterJetSwitch, the target directly to the jet. Without
 * a jet each call does nothing.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/WaterCannonComponent.h"

#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"

namespace vantor::realtimeoperations {

FIELDS_OF(WaterCannonComponent, BASE(Behaviour), waterjet)

void WaterCannonComponent::OnWake() {
  if (!waterjet) waterjet = GetObject().GetBelow<GeometryProvider>(true);
  if (waterjet) waterjet->ResetState(false, false);
}

void WaterCannonComponent::StartEmission() {
  if (waterjet) water.Start(*waterjet);
}

void WaterCannonComponent::StopEmission() {
  if (waterjet) water.Stop(*waterjet);
}

void WaterCannonComponent::SetTarget(const Ptr<SceneObject>& target) {
  if (waterjet) waterjet->SetTarget(target);
}

}  // namespace vantor::realtimeoperations
