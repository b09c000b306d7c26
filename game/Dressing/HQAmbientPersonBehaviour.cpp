#include "game/Dressing/HQAmbientPersonBehaviour.h"

#include "engine/Animation/Animator.h"
#include "engine/Core/Rotation.h"
#include "engine/Graphics/Model.h"
#include "engine/Scene/Time.h"

namespace vantor::dressing {

static constexpr float delay = 1;  // before the first step and after the last
static constexpr float movementSpeed = 1.2f;
static constexpr float rotationSpeed = 3;  // turns per second, whatever the angle

void HQAmbientPersonBehaviour::Init(const SceneObject& path) {
  GetObject().SetActive(true);
  StartRoutine(Appear(path.GetChildren()));
}

Routine HQAmbientPersonBehaviour::Appear(Waypoints waypoints) {
  GetObject().SetPosition(waypoints.front()->GetPosition());
  GetObject().SetRotation(waypoints.front()->GetRotation());
  co_await Fade(0, 1);
  co_await Walk(waypoints);
  co_await TurnTo(waypoints.back()->GetRotation());
  co_await Act();
  std::ranges::reverse(waypoints);
  co_await Walk(waypoints);
  co_await Fade(1, 0);
  GetObject().SetActive(false);
}

Routine HQAmbientPersonBehaviour::Fade(float from, float to) {
  const auto model = GetObject().Get<Model>();
  for (float seconds = 0; seconds < delay; seconds += Time::FrameTime()) {
    model->Opacity = glm::mix(from, to, seconds / delay);
    co_await NextFrame();
  }
  model->Opacity = to;
}

Routine HQAmbientPersonBehaviour::Walk(Waypoints waypoints) {
  const auto animator = GetObject().Get<Animator>();
  animator->SetBool("Walk", true);
  for (const auto& waypoint : waypoints) {
    const auto rotation = GetObject().GetRotation();
    for (float seconds = 0;; seconds += Time::FrameTime()) {
      const auto way = waypoint->GetPosition() - GetObject().GetPosition();
      const float length = glm::length(way), step = movementSpeed * Time::FrameTime();
      if (length <= step) break;
      GetObject().SetPosition(GetObject().GetPosition() + way / length * step);
      Turn(rotation, HeadingAlong(way), seconds);
      co_await NextFrame();
    }
  }
  animator->SetBool("Walk", false);
}

Routine HQAmbientPersonBehaviour::TurnTo(glm::quat rotation) {
  const auto from = GetObject().GetRotation();
  for (float seconds = 0; !Turn(from, rotation, seconds); seconds += Time::FrameTime()) co_await NextFrame();
}

// Returns whether the turn is complete.
bool HQAmbientPersonBehaviour::Turn(glm::quat from, glm::quat to, float seconds) {
  const float part = std::min(seconds * rotationSpeed, 1.f);
  GetObject().SetRotation(glm::slerp(from, to, part));
  return part == 1;
}

Routine HQAmbientPersonBehaviour::Act() {
  GetObject().Get<Animator>()->Play(ActionAnimation);
  co_await Until([this] { return GetObject().Get<Animator>()->GetRounds() >= float(ActionAnimationLoops); });
}

}  // namespace vantor::dressing
