#pragma once
#include "engine/Core/FieldsInSource.h"
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterJetSwitch.h"

namespace vantor::realtimeoperations {

// Switches and aims the water jet of a vehicle's cannon.
class WaterCannonComponent : public Behaviour {
 public:
  Ref<GeometryProvider> waterjet;  // by default the first one below it

  void StartEmission();
  void StopEmission();
  void SetTarget(const Ptr<SceneObject>& target);

  void OnWake() override;

 private:
  WaterJetSwitch water;

  FIELDS_IN_SOURCE(WaterCannonComponent)
};

}  // namespace vantor::realtimeoperations
