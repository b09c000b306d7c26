#include "game/Features/Tutorial/Steps/TutorialHintController.h"

#include "engine/Scene/SceneObject.h"

namespace vantor::tutorial {

static Ptr<hintarrow::HintArrowData> CreateDownwardArrow(glm::vec3 offset) {
  auto arrow = New<hintarrow::HintArrowData>();
  arrow->Rotation = hintarrow::ArrowRotation::Down;
  arrow->Offset = offset;
  return arrow;
}

void TutorialHintController::Init(Ptr<core::EventManager> events, TutorialStep* step) {
  EventManager = std::move(events);
  currentStep = step;
  SetEventListeners();
}

void TutorialHintController::ShowHintArrow(glm::vec3 position, glm::vec3 offset) {
  const auto arrow = CreateDownwardArrow(offset);
  arrow->TargetPosition = position;
  Fire(HintArrowEvents::ShowHintArrow, arrow);
}

void TutorialHintController::ShowHintArrowWithDelay(const Ptr<SceneObject>& target, glm::vec3 offset, float delay) {
  if (!target) return;
  const auto arrow = CreateDownwardArrow(offset);
  arrow->Target = target;
  EventManager->FireDelayed(delay, HintArrowEvents::ShowHintArrow, arrow);
}

}  // namespace vantor::tutorial
