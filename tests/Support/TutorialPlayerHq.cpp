#include "game/Camera/EasedMovementBehaviour.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HintArrow/Contexts/HintArrowContext.h"
#include "game/Features/Tutorial/Behaviours/StreetBuildingArrowBehaviour.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

static glm::vec2 ToScreenPoint(glm::vec3 place) { return Camera::GetMain()->ToScreen(place).value(); }

void TutorialPlayer::HoldAndDrag(glm::vec3 from, glm::vec3 to) {
  constexpr int framesToHold = 25, framesToDrag = 20;
  Ui::Touch(TouchPhase::Began, ToScreenPoint(from));
  GameDriver::Step(framesToHold);
  for (int frame = 1; frame <= framesToDrag; ++frame)
    Ui::Touch(TouchPhase::Moved, ToScreenPoint(glm::mix(from, to, static_cast<float>(frame) / framesToDrag)));
  GameDriver::Picture("tutorial-" + Describe() + "-drag");
  Ui::Touch(TouchPhase::Ended, ToScreenPoint(to));
}

bool TutorialPlayer::IsCameraMoving() {
  const auto camera = camera::EasedMovementBehaviour::FindMain();
  return !camera->Static && distance(camera->GetCurrentPosition(), camera->GetTargetPosition()) > .5f;
}

bool TutorialPlayer::ActInHq() {
  const auto root = Story::Root();
  if (!root || !root->HintArrow->ShowHintArrowActive) return false;
  if (IsCameraMoving()) return false;
  GameDriver::Picture("tutorial-" + Describe() + "-ground");
  const auto pointed = root->HintArrow->ArrowPosition.Get() * glm::vec3(1, 0, 1);
  if (root->HintArrow->ShowStreetBuildArrow)
    HoldAndDrag(pointed, tutorial::StreetBuildingArrowBehaviour().endPosition);
  else
    Ui::Tap(ToScreenPoint(pointed));
  return true;
}

}  // namespace vantor::test
