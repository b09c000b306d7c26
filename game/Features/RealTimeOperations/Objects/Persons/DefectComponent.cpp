/*
 * Shows an object as defective or normal and turns a barrier's boom to match. UpdateState swaps
 * the models and sets the boom's target rotation; OnUpdate then turns the boom a step per frame
 * until it arrives.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"

#include "engine/Animation/Pose.h"
#include "engine/Scene/Time.h"
#include "game/Features/RealTimeOperations/Objects/SwapModels.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"

namespace vantor::realtimeoperations {

namespace {
constexpr float BoomToleranceDegrees = 0.1f;
}

void DefectComponent::OnWake() {
  EventManagerOperator::OnWake();
  UpdateState();
}

void DefectComponent::InitObjective() {
  if (EventManager) EventManager->QueueEvent(tutorial::OneTimeHintEvents::FirstDefect);
}

void DefectComponent::SetDefect(bool defect) {
  // Setting the same value again does nothing.
  if (std::exchange(isDefect, defect) != defect) UpdateState();
}

void DefectComponent::UpdateState() {
  SwapModels(NormalState, DefectState, isDefect);
  if (!BoomBarrier) return;
  boomAnimationTargetRotation = JointPose{.Turn = isDefect ? BoomAnimationDefectRotation : BoomAnimationNormalRotation}.GetRotation();
  boomAnimationRunning = GetBoomAngleLeft() > BoomToleranceDegrees;
}

float DefectComponent::GetBoomAngleLeft() const {
  const auto turn = glm::inverse(BoomBarrier->GetLocalRotation()) * boomAnimationTargetRotation;
  // A quaternion and its negative are the same rotation, so the absolute w gives the shorter turn,
  // from 0 to 180 degrees.
  return glm::degrees(2 * std::atan2(glm::length(glm::vec3(turn.x, turn.y, turn.z)), std::abs(turn.w)));
}

void DefectComponent::OnUpdate() {
  if (!BoomBarrier || !boomAnimationRunning) return;
  const float left = GetBoomAngleLeft(), step = BoomAnimationSpeed * Time::FrameTime();
  // With 4 degrees left and a step of 0.4 the boom turns by a tenth of the rest; once the step
  // covers the rest, it lands exactly on the target.
  boomAnimationRunning = left > step;
  BoomBarrier->SetLocalRotation(
      glm::slerp(BoomBarrier->GetLocalRotation(), boomAnimationTargetRotation, boomAnimationRunning ? step / left : 1));
}

}  // namespace vantor::realtimeoperations
