#pragma once
#include "game/Features/RealTimeOperations/Objects/Equipment/EquipmentBehaviour.h"

namespace vantor::realtimeoperations {

// A hand extinguisher, whose foam is aimed and stretched so that it ends in the flames.
class ExtinguisherEquipmentBehaviour : public EquipmentBehaviour {
 public:
  float Reach = 1;  // the effect's length at scale 1

  void SetTarget(const Ptr<SceneObject>& target) override {
    if (!Particles) return;
    SceneObject& foam = Particles->GetObject();
    foam.LookAt(target->GetPosition());
    foam.SetLocalScale(glm::vec3(glm::distance(foam.GetPosition(), target->GetPosition()) / Reach) / foam.GetParent()->GetScale());
  }
  FIELDS(ExtinguisherEquipmentBehaviour, BASE(EquipmentBehaviour), Reach)
};

}  // namespace vantor::realtimeoperations
