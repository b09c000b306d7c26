#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

class VantorGameObject;

ENUM(BaseAnimationType, ToTarget, ToStorage, ToInit)
ENUM(RopeAnimationType, ToTarget, ToLoad, ToStorage, ToInit)

// Poses a crane between rest, its load and the place where it sets the load down. Each progress runs from 0 to 1.
class CraneAnimationBehaviour : public Behaviour {
 public:
  Ref<SceneObject> Base, Arm;
  Ref<SceneObject> ArmPart01, ArmPart02;  // slide along z, the second inside the first
  Ref<SceneObject> CapArm, Cap;
  Ref<SceneObject> Rope, RopeAnchorPoint;  // the rope hangs down from its origin; its scale along y is its length
  Ref<SceneObject> Hook, HookAnchorPoint;
  float MaxArmPartTravel = 4.5f;

  void Init(const VantorGameObject& target, bool isWagon);  // works out the poses for this load
  void UpdateCraneBase(float progress, BaseAnimationType type);
  void UpdateCraneArmUp(float progress);
  void UpdateCraneArmParts(float progress);
  void UpdateCraneRope(float progress, RopeAnimationType type);
  void UpdateRopeAndHook();

  FIELDS(CraneAnimationBehaviour, BASE(Behaviour), Base, Arm, ArmPart01, ArmPart02, CapArm, Cap, Rope, RopeAnchorPoint, Hook,
         HookAnchorPoint, MaxArmPartTravel)

 private:
  void FitArmTo(glm::vec3 load);
  float GetRopeScaleDownTo(float height) const;

  // The poses in the order of the animation types: each type leads from its own entry to the next.
  std::array<glm::quat, 4> baseRotations{};
  std::array<float, 5> ropeScales{};
  float armPartTravel = 0;
};

}  // namespace vantor::realtimeoperations
