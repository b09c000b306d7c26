/*
 * Runs the hose's water jet through its switch and moves the nozzle between two poses. OnUpdate
 * aims it afresh each frame while water is started and a target is set.
 */
#include "game/Features/RealTimeOperations/Objects/Equipment/FirehoseEquipmentBehaviour.h"

#include "game/Features/RealTimeOperations/WaterJet/GeometryProvider.h"

namespace vantor::realtimeoperations {

FIELDS_OF(FirehoseEquipmentBehaviour, BASE(EquipmentBehaviour), waterjet, hose, hoseExtinguishPosition, hoseIdlePostion, hoseIdleRotation)

void FirehoseEquipmentBehaviour::OnWake() { waterjet->ResetState(false, false); }

void FirehoseEquipmentBehaviour::StartEmission() {
  water.Start(*waterjet);
  resetTransform = true;
}

void FirehoseEquipmentBehaviour::StopEmission() { water.Stop(*waterjet); }

void FirehoseEquipmentBehaviour::SetTarget(const Ptr<SceneObject>& newTarget) {
  target = newTarget;
  waterjet->SetTarget(newTarget);
}

void FirehoseEquipmentBehaviour::OnUpdate() {
  if (target && water.IsStarted()) {
    hose->SetLocalPosition(hoseExtinguishPosition);
    hose->LookAt(target->GetPosition());
  } else if (!waterjet->GetActive() && std::exchange(resetTransform, false)) {
    hose->SetLocalPosition(hoseIdlePostion);
    hose->SetLocalRotation(glm::quat(glm::radians(hoseIdleRotation)));
  }
}

}  // namespace vantor::realtimeoperations
