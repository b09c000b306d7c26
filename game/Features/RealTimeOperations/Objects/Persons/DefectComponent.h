#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::realtimeoperations {

// Marks an object as defective until an engineer repairs it. It swaps two models and can turn the boom of a barrier.
class DefectComponent : public shell::EventManagerOperator {
 public:
  static constexpr float RepairValueDefault = 200;

  float RepairValue = RepairValueDefault;  // the work of the repair

  // Call UpdateState after changing one of these.
  Ref<SceneObject> NormalState, DefectState;
  Ref<SceneObject> BoomBarrier;
  glm::vec3 BoomAnimationNormalRotation{0}, BoomAnimationDefectRotation{0};  // degrees
  float BoomAnimationSpeed = 0.4f;                                           // degrees per second

  bool IsDefect() const { return isDefect; }
  void SetDefect(bool defect);
  void UpdateState();
  void InitObjective();

  void OnWake() override;
  void OnUpdate() override;

 private:
  float GetBoomAngleLeft() const;

  bool isDefect = false;
  glm::quat boomAnimationTargetRotation{1, 0, 0, 0};
  bool boomAnimationRunning = false;

  FIELDS(DefectComponent, BASE(shell::EventManagerOperator), RepairValue, KEY(isDefect, "IsDefect"), NormalState, DefectState, BoomBarrier,
         BoomAnimationNormalRotation, BoomAnimationDefectRotation, BoomAnimationSpeed)
};

}  // namespace vantor::realtimeoperations
