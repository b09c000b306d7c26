#pragma once
#include "engine/Physics/Physics.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A station of a ski lift: the gondolas that pass through its trigger volume take up or set down their passengers.
class LiftPassengerSwitch : public Behaviour, public TriggerListener {
 public:
  bool SetPassengerActive = false;
  std::vector<Ref<SceneObject>> Gondolas;

  void OnTriggerEnter(const Ptr<Collider>& other) override;
  FIELDS(LiftPassengerSwitch, BASE(Behaviour), SetPassengerActive, Gondolas)
};

}  // namespace vantor::realtimeoperations
