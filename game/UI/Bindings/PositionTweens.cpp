/*
 * Slides objects by small steps and passes tween commands on as messages. The commands only flip
 * the goal; OnUpdate then moves from the current offset, so a reversal midway causes no jump.
 */
#include "game/UI/Bindings/PositionTweens.h"

#include "engine/Scene/Time.h"
#include "game/UI/Bindings/TargetOrOwn.h"

namespace vantor::ui {

void SendTween(SceneObject& target, TweenMode tween) {
  const auto* message = tween == TweenMode::In ? "OnTweenIn" : tween == TweenMode::Out ? "OnTweenOut" : "OnToggleTween";
  if (!target.Send(message)) Console::Error(target.GetPath() + " has nothing that hears " + message + ".");
}

void TweenInOutBehaviour::OnUpdate() {
  const auto way = (isIn ? TweenOffset : glm::vec3(0)) - offset;
  const float length = glm::length(way), step = TweenSpeed * Time::UnscaledFrameTime();  // the screen also moves during a pause
  if (length == 0 || step <= 0) return;
  // With 10 units to go and a step of 1 it moves 1; a remainder below the step is taken whole,
  // which ends exactly on the goal.
  const auto movement = length < step ? way : way / length * step;
  offset += movement;
  auto& object = Target ? *Target : GetObject();
  if (CoordinateSystem == CoordinateSystemType::Global)
    object.SetPosition(object.GetPosition() + movement);
  else
    object.SetLocalPosition(object.GetLocalPosition() + movement);
}

void TweenLoopBehaviour::OnEnable() { TargetOrOwn(Tween, *this)->OnTweenIn(); }

void TweenLoopBehaviour::OnUpdate() {
  // With a duration of 0 the loop below would never end.
  if (TweenDuration <= 0) return;
  // A long frame catches up: 2.5 seconds at duration 1 toggle twice and leave .5.
  for (elapsed += Time::UnscaledFrameTime(); elapsed > TweenDuration; elapsed -= TweenDuration) TargetOrOwn(Tween, *this)->OnToggleTween();
}

}  // namespace vantor::ui
