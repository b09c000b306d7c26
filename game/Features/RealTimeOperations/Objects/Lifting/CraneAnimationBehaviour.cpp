/*
 * Turns progress values into poses of a crane's base, arm, rope and hook. Init must come first,
 * once the crane stands still: it measures the load and stores world rotations, rope scales and
 * the arm's travel, between which the update methods blend. UpdateRopeAndHook belongs after the
 * others in a frame, since it reads where the anchor points have ended up.
 */
#include "game/Features/RealTimeOperations/Objects/Lifting/CraneAnimationBehaviour.h"

#include "engine/Core/Rotation.h"
#include "engine/Graphics/Model.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float RaisedArmPitch = -30, RaisedCapArmPitch = 65;  // degrees
constexpr float HookAboveGround = 1.5f;                        // where it takes hold of a load
constexpr float WagonSlack = 0.8f, LongestLoadedRope = 4;

glm::vec3 ZeroY(glm::vec3 vector) { return {vector.x, 0, vector.z}; }

void SetPitch(SceneObject& part, float degrees) { part.SetLocalRotation(glm::angleAxis(glm::radians(degrees), glm::vec3(1, 0, 0))); }

float Clamp01(float progress) { return std::clamp(progress, 0.f, 1.f); }

}  // namespace

// Measures with the arm raised and extended, so that the hook meets the load wherever the crane has stopped.
void CraneAnimationBehaviour::Init(const VantorGameObject& target, bool isWagon) {
  const glm::vec3 load = target.GetPosition(), pivot = Base->GetPosition();
  const auto& storage = target.StoragePosition;
  const glm::quat rest = Base->GetParent()->GetRotation();
  // Without a storage place the crane swings to the side opposite the load.
  baseRotations = {rest, HeadingAlong(load - pivot), HeadingAlong(storage ? storage->GetPosition() - pivot : pivot - load), rest};

  // Leaves the arm raised and extended, the pose in which the rope scales below have to be
  // measured.
  FitArmTo(load);
  const float atTarget = GetRopeScaleDownTo(load.y);
  // A scale of 6 at the target is halved to 3 for carrying, or 3.8 for a wagon; 8 with a wagon
  // would be 4.8 and stops at 4.
  const float loaded = std::min(atTarget / 2 + (isWagon ? WagonSlack : 0), LongestLoadedRope);
  ropeScales = {1, atTarget, loaded, storage ? GetRopeScaleDownTo(storage->GetPosition().y) : loaded, 1};
  // The arm was posed only for measuring and goes back to rest.
  UpdateCraneArmParts(0);
  UpdateCraneArmUp(0);
}

void CraneAnimationBehaviour::FitArmTo(glm::vec3 load) {
  const auto getDistance = [this](glm::vec3 place) { return glm::length(ZeroY(place - Base->GetPosition())); };
  UpdateCraneArmUp(1);
  UpdateCraneArmParts(0);
  const float missing = getDistance(load) - getDistance(RopeAnchorPoint->GetPosition());
  // Both parts slide by the same travel along an arm pitched by 30 degrees, so each metre of
  // travel gains 2 * cos(30) = 1.73 m on the level. A gap of 6 m needs 3.46; 9 m would need 5.2
  // and stops at MaxArmPartTravel. A load nearer than the anchor gives 0.
  armPartTravel = std::clamp(missing / (2 * std::cos(glm::radians(RaisedArmPitch))), 0.f, MaxArmPartTravel);
  UpdateCraneArmParts(1);
}

// A rope mesh 2 m long, anchored at 10 m, needs (10 - 1.5 - 0) / 2 = 4.25 to reach a load at
// height 0.
float CraneAnimationBehaviour::GetRopeScaleDownTo(float height) const {
  const float ropeLength = Rope->GetBelow<Model>()->GetMesh()->Bounds.Size().y;
  return std::abs(RopeAnchorPoint->GetPosition().y - HookAboveGround - height) / ropeLength;
}

void CraneAnimationBehaviour::UpdateCraneBase(float progress, BaseAnimationType type) {
  const auto from = static_cast<size_t>(type);
  Base->SetRotation(glm::slerp(baseRotations[from], baseRotations[from + 1], Clamp01(progress)));
}

void CraneAnimationBehaviour::UpdateCraneArmUp(float progress) {
  SetPitch(*Arm, RaisedArmPitch * Clamp01(progress));
  SetPitch(*CapArm, RaisedCapArmPitch * Clamp01(progress));
  // The opposite angle cancels the pitch of CapArm for a cap that hangs below it.
  SetPitch(*Cap, -RaisedCapArmPitch * Clamp01(progress));
}

void CraneAnimationBehaviour::UpdateCraneArmParts(float progress) {
  for (const auto& part : {ArmPart01, ArmPart02}) part->SetLocalPosition({0, 0, armPartTravel * Clamp01(progress)});
}

void CraneAnimationBehaviour::UpdateCraneRope(float progress, RopeAnimationType type) {
  const auto from = static_cast<size_t>(type);
  Rope->SetLocalScale({1, std::lerp(ropeScales[from], ropeScales[from + 1], Clamp01(progress)), 1});
}

void CraneAnimationBehaviour::UpdateRopeAndHook() {
  // The rope is placed before the hook's anchor is read, so an anchor attached to the rope is
  // already up to date.
  Rope->SetPosition(RopeAnchorPoint->GetPosition());
  Rope->SetRotation(Base->GetRotation());
  Hook->SetPosition(HookAnchorPoint->GetPosition());
  Hook->SetRotation(Base->GetRotation());
}

}  // namespace vantor::realtimeoperations
