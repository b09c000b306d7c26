#pragma once
#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateSequence.h"

namespace vantor::realtimeoperations {

// Drives a water jet: its geometry and its views are the elements of one sequence.
class WaterJetComponent : public Behaviour {
 public:
  Ref<ComponentUpdateSequence> componentSequence;

  // Late, when the nozzle has been moved for this frame.
  void OnLateUpdate() override {
    if (componentSequence) componentSequence->UpdateElement(Time::FrameTime());
  }
  int GetExecutionOrder() const override { return 10; }
  FIELDS(WaterJetComponent, BASE(Behaviour), componentSequence)
};

}  // namespace vantor::realtimeoperations
