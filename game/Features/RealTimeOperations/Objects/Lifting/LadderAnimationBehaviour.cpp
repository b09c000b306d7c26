/*
 * Moves a turntable ladder with a cage towards a target and back. Init sets the target, which the
 * aiming methods need. Each starting method then picks a State and gives an axis its aim and
 * speed, and UpdateAnimation advances that one motion per frame and poses the parts. A new start
 * replaces the motion under way, whose axis stops where it is. CleanUpAnimation instead begins a
 * chain of five states that ends at rest.
 */
#include "game/Features/RealTimeOperations/Objects/Lifting/LadderAnimationBehaviour.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float CageDrop = 0.39f;
constexpr float AimAboveTarget = 1.5f;  // the cage hangs below the ladder's tip
constexpr float GapToTarget = 1;

float GetLevelDistance(glm::vec3 from, glm::vec3 to) { return glm::length(glm::vec2(to.x - from.x, to.z - from.z)); }

glm::quat TurnAbout(glm::vec3 axis, float degrees) { return glm::angleAxis(glm::radians(degrees), axis); }

}  // namespace

// The time must be above zero, as it divides the way: from 10 to 40 in 3 seconds gives a speed of
// 10.
void LadderAnimationBehaviour::Axis::Start(float aim, float time) {
  Aim = aim;
  Speed = std::abs(aim - Value) / time;
}

// The last step lands exactly on the aim, which makes the comparison at the end reliable. An axis
// already there finishes at once, even with a speed of 0.
bool LadderAnimationBehaviour::Axis::MoveTo(float aim, float deltaTime) {
  const float step = Speed * deltaTime;
  Value = std::abs(aim - Value) <= step ? aim : Value + std::copysign(step, aim - Value);
  return Value == aim;
}

void LadderAnimationBehaviour::Init(const Ptr<SceneObject>& newTarget) {
  target = newTarget;
  extension = elevation = turn = {};
  element1 = element2 = 0;
}

void LadderAnimationBehaviour::MoveLadderOut(float distance, float time) {
  State = LadderAnimationState::L_AM_MOVE_LADDER_OUT;
  // The distance adds to what is already extended.
  extension.Start(extension.Value + distance, time);
}

void LadderAnimationBehaviour::MoveLadderOutToTarget(float time) { MoveLadderOut(CalculateCageTargetDistance(), time); }

// Counts only the level distance from personHolder's position at the time of the call: 6.5 m gives
// 5.5, and anything within the gap gives 0.
float LadderAnimationBehaviour::CalculateCageTargetDistance() const {
  return std::max(GetLevelDistance(personHolder->GetPosition(), target->GetPosition()) - GapToTarget, 0.f);
}

void LadderAnimationBehaviour::MoveLadderUp(float time) {
  State = LadderAnimationState::L_AM_MOVE_LADDER_UP;
  const glm::vec3 pivot = wholeladderElements->GetPosition(), aim = target->GetPosition();
  // A target 8.5 m above the pivot and 10 m away gives atan2(10, 10), so 45 degrees. Targets too
  // low for the ladder to point down at count as level.
  elevation.Start(glm::degrees(std::atan2(std::max(aim.y + AimAboveTarget - pivot.y, 0.f), GetLevelDistance(pivot, aim))), time);
}

void LadderAnimationBehaviour::RotateLadder(float time) {
  State = LadderAnimationState::L_AM_ROTATE_LADDER_TO_TARGET;
  // Working in the parent's space makes the turn independent of the vehicle's heading; 0 degrees
  // points along z.
  const glm::vec3 aim = ladderBase->GetParent()->ToLocal(target->GetPosition()) - ladderBase->GetLocalPosition();
  turn.Start(glm::degrees(std::atan2(aim.x, aim.z)), time);
}

void LadderAnimationBehaviour::MoveCageDown(float time) {
  State = LadderAnimationState::L_AM_CAGE_DOWN;
  cageDrop.Start(CageDrop, time);
}

void LadderAnimationBehaviour::MoveCageUp(float time) {
  State = LadderAnimationState::L_AM_CAGE_UP;
  cageDrop.Start(0, time);
}

void LadderAnimationBehaviour::CleanUpAnimation(float time) {
  State = LadderAnimationState::L_AM_MOVE_LADDER_2_IN;
  // Extension, turn and elevation get a third of the time each. The extension's speed serves all
  // three Retract steps, which together cover its whole length.
  for (auto* axis : {&extension, &turn, &elevation}) axis->Start(0, 0.33f * time);
}

void LadderAnimationBehaviour::UpdateAnimation(float deltaTime) {
  using enum LadderAnimationState;
  // The motion has already run as the argument when State changes. Time left over from a finished
  // step is not carried into the next.
  const auto thenIf = [this](bool isDone, LadderAnimationState next) { State = isDone ? next : State; };
  switch (State) {
    case L_AM_NONE:
      return;
    case L_AM_MOVE_LADDER_OUT:
      thenIf(extension.MoveTo(extension.Aim, deltaTime), L_AM_NONE);
      // The second element slides out first and the first takes the rest: with a travel of 5, an
      // extension of 7 gives 5 and 2.
      element2 = std::min(extension.Value, ElementTravel);
      element1 = extension.Value - element2;
      break;
    case L_AM_MOVE_LADDER_UP:
      thenIf(elevation.MoveTo(elevation.Aim, deltaTime), L_AM_NONE);
      break;
    case L_AM_ROTATE_LADDER_TO_TARGET:
      thenIf(turn.MoveTo(turn.Aim, deltaTime), L_AM_NONE);
      break;
    case L_AM_CAGE_DOWN:
    case L_AM_CAGE_UP:
      thenIf(cageDrop.MoveTo(cageDrop.Aim, deltaTime), L_AM_NONE);
      break;
    case L_AM_MOVE_LADDER_2_IN:
      // Stops at FirstPiece; the remainder is drawn in only after the ladder has turned back and
      // come down.
      thenIf(Retract(element2, FirstPiece, deltaTime), L_AM_MOVE_LADDER_1_IN);
      break;
    case L_AM_MOVE_LADDER_1_IN:
      thenIf(Retract(element1, 0, deltaTime), L_AM_ROTATE_LADDER_BACK);
      break;
    case L_AM_ROTATE_LADDER_BACK:
      thenIf(turn.MoveTo(0, deltaTime), L_AM_ROTATE_LADDER_DOWN);
      break;
    case L_AM_ROTATE_LADDER_DOWN:
      thenIf(elevation.MoveTo(0, deltaTime), L_AM_MOVE_LAST_PICE_IN);
      break;
    case L_AM_MOVE_LAST_PICE_IN:
      thenIf(Retract(element2, 0, deltaTime), L_AM_NONE);
      break;
  }
  Pose();
}

// An element already at or below its rest is left alone and counts as done. The extension is
// summed up anew so that a later MoveLadderOut starts from the real length.
bool LadderAnimationBehaviour::Retract(float& element, float rest, float deltaTime) {
  if (element > rest) element = std::max(element - extension.Speed * deltaTime, rest);
  extension.Value = element1 + element2;
  return element <= rest;
}

void LadderAnimationBehaviour::Pose() const {
  ladderBase->SetLocalRotation(TurnAbout({0, 1, 0}, turn.Value));
  wholeladderElements->SetLocalRotation(TurnAbout({1, 0, 0}, -elevation.Value));
  // The cage turns against the ladder's elevation, which keeps it level.
  cageObject->SetLocalRotation(TurnAbout({1, 0, 0}, elevation.Value));
  ladderElement1->SetLocalPosition({0, 0, element1});
  ladderElement2->SetLocalPosition({0, 0, element2});
  cage->SetLocalPosition({0, -cageDrop.Value, 0});
}

}  // namespace vantor::realtimeoperations
