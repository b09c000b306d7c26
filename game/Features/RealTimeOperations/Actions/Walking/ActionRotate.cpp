/*
 * Turns the owner from its heading at the start to a target heading over a fixed time. The Init
 * methods only store the request. For the two patient styles the heading is worked out in
 * StartAction, so it follows from how the patient lies when the turn begins. UpdateAction then
 * sets the blended rotation until the time is up.
 */
#include "game/Features/RealTimeOperations/Actions/Walking/ActionRotate.h"

#include "engine/Core/Rotation.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float ShortestTurn = 0.1f, ShortTurn = 0.3f;  // seconds
constexpr float SmallestYaw = 10, SmallYaw = 30;        // degrees
constexpr glm::vec3 PatientsChest{0, 0, -0.41f};

}  // namespace

void ActionRotate::Init(glm::quat targetRotation, float seconds) {
  rotation = targetRotation;
  duration = seconds;
}

void ActionRotate::InitTowards(glm::vec3 point, float seconds) {
  Face(point);
  duration = seconds;
}

void ActionRotate::InitToHealingPosition(const Ptr<VantorGameObject>& patient, float seconds) {
  InitStyle(RotateStyle::RotateStyle_HealingPosition, patient, seconds);
}

void ActionRotate::InitToParamedicLiftup(const Ptr<VantorGameObject>& patient, float seconds) {
  InitStyle(RotateStyle::RotateStyle_ParamedicLiftup, patient, seconds);
}

void ActionRotate::InitStyle(RotateStyle style, const Ptr<VantorGameObject>& target, float seconds) {
  rotateStyle = style;
  Target = target;
  duration = seconds;
}

void ActionRotate::StartAction() {
  startRotation = Owner->GetObject().GetRotation();
  // The duration is a divisor in UpdateAction, so it must be above zero.
  if (duration <= 0) duration = ShortestTurn;
  if (rotateStyle == RotateStyle::RotateStyle_HealingPosition && Target) Face(Target->GetObject().ToWorld(PatientsChest));
  if (rotateStyle == RotateStyle::RotateStyle_ParamedicLiftup && Target) AlignWithPatient();
}

void ActionRotate::Face(glm::vec3 point) { rotation = HeadingAlong(point - Owner->GetPosition()); }

void ActionRotate::AlignWithPatient() {
  rotation = Target->GetObject().GetRotation();
  const float yaw = Target->GetObject().GetEulerAngles().y;
  // A patient's yaw of 8 degrees gives 0.1 seconds and 20 degrees gives 0.3; above 30 the
  // requested duration stays.
  if (yaw <= SmallYaw) duration = yaw <= SmallestYaw ? ShortestTurn : ShortTurn;
}

ActionResult ActionRotate::UpdateAction(float timeElapsed) {
  const float share = std::min((timeActive + timeElapsed) / duration, 1.f);
  // The last step sets the target itself, so no rounding remains from the blend.
  if (rotation) Owner->GetObject().SetRotation(share < 1 ? glm::slerp(startRotation, *rotation, share) : *rotation);
  return share < 1 ? AR_CONTINUE : AR_DONE;
}

}  // namespace vantor::realtimeoperations
