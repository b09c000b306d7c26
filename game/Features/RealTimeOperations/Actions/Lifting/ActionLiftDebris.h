#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class CraneAnimationBehaviour;

// The crane hooks debris or a sunken car, swings it to its storage place, sets it down and folds up again. Time alone drives it.
class ActionLiftDebris : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<VantorGameObject>& target);
  std::optional<float> GetProgress() const override;
  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  enum class LiftState {
    Started,
    SupportOut,
    RotateArmUp,
    RotateBaseToTarget,
    MoveArmPartsOut,
    LowerRopeToTarget,
    Load,
    RaiseRopeToLoadPosition,
    RotateBaseToStorage,
    LowerRopeToStorage,
    Drop,
    RaiseRopeToInit,
    RotateBaseToInitial,
    MoveArmPartsIn,
    RotateArmDown,
    SupportIn,
    Finished
  };

  void EnterNextState();
  void Pose() const;
  void PoseSunkenModel(float raised) const;
  float GetProgressOf(LiftState state) const;
  void LoadTarget();
  void DropTarget();
  void PutTargetBack();
  void HideTargetInItsDust(float timeElapsed);
  void SwitchObstacles(bool on) const;
  void ReleaseCrane();

  Ref<CraneAnimationBehaviour> craneAnimation;
  LiftState liftState = LiftState::Started;
  float liftPercentage = 0;
  bool isWorking = false;

  Ref<SceneObject> initialTargetParent;
  glm::vec3 initialTargetPosition{0};
  glm::quat initialTargetRotation{1, 0, 0, 0};
  Ref<SceneObject> sunkenModel;
  glm::vec3 sunkenPosition{0};
  glm::quat sunkenRotation{1, 0, 0, 0};
  std::optional<glm::quat> oldRotation;  // the crane's, while it is lined up with the target
  std::optional<float> timeInDust;       // until the target vanishes
};

}  // namespace vantor::realtimeoperations
