#pragma once
#include "engine/Core/Geometry.h"
#include "game/Features/RealTimeOperations/Actions/Action.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

namespace vantor::realtimeoperations {

// One low pass of the fire-fighting plane, which drops its water on the target and the fires around it.
class ActionAirplane : public Action {
 public:
  using Action::Action;

  void Init(const Ptr<VantorGameObject>& target);
  void CancelAction() override { SetDropping(false); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  glm::vec3 GetRunPosition(float progress) const;
  void WaterSwathe() const;
  void SetDropping(bool dropping);

  glm::vec3 passPosition{0};  // above the target
  bool particlesEnabled = false;
  WorkSound loopSound;
};

}  // namespace vantor::realtimeoperations
