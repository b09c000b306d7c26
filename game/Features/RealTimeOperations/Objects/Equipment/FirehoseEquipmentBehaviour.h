#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterJetSwitch.h"

namespace vantor::realtimeoperations {

// The fire hose in a firefighter's hand: switches its water jet and points the nozzle at the fire.
class FirehoseEquipmentBehaviour : public EquipmentBehaviour {
 public:
  Ref<GeometryProvider> waterjet;
  Ref<SceneObject> hose;  // the nozzle
  glm::vec3 hoseExtinguishPosition{-0.109f, 0.022f, 0.289f};
  glm::vec3 hoseIdlePostion{-0.069f, 0.008f, 0.19f};
  glm::vec3 hoseIdleRotation{0, -90, -180};  // degrees

  void StartEmission() override;
  void StopEmission() override;
  void SetTarget(const Ptr<SceneObject>& newTarget) override;

  void OnWake() override;
  void OnUpdate() override;

 private:
  WaterJetSwitch water;
  bool resetTransform = true;  // the nozzle has yet to be put back to rest
  Ref<SceneObject> target;

  FIELDS_IN_SOURCE(FirehoseEquipmentBehaviour)
};

}  // namespace vantor::realtimeoperations
