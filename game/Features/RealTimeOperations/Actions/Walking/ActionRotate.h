#pragma once
#include "engine/Core/Geometry.h"
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// Turns a unit smoothly. It always takes its full duration.
class ActionRotate : public Action {
 public:
  using Action::Action;

  void Init(glm::quat targetRotation, float seconds);
  void InitTowards(glm::vec3 point, float seconds);  // as seen from its current position
  void InitToHealingPosition(const Ptr<VantorGameObject>& patient, float seconds);
  void InitToParamedicLiftup(const Ptr<VantorGameObject>& patient, float seconds);

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;

 private:
  void InitStyle(RotateStyle style, const Ptr<VantorGameObject>& target, float seconds);
  void Face(glm::vec3 point);
  void AlignWithPatient();

  RotateStyle rotateStyle = RotateStyle::RotateStyle_None;
  std::optional<glm::quat> rotation;  // without one it keeps its heading
  glm::quat startRotation{1, 0, 0, 0};
  float duration = 0;
};

}  // namespace vantor::realtimeoperations
