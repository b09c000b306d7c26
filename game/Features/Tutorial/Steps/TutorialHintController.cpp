#include "game/Features/Tutorial/Steps/TutorialHintController.h"

#include "engine/Scene/SceneObject.h"
#include "game/Features/Tutorial/Systems/TutorialHintListener.h"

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

void TutorialHintController::ShowHint(HintId id) { TutorialHintListener::ShowHint(id); }

void TutorialHintController::ShowHintArrow(const Ptr<SceneObject>& target, float height) {
  const auto arrow = CreateDownwardArrow({0, height, 0});
  arrow->Target = target;
  Fire(HintArrowEvents::ShowHintArrow, arrow);
}

void TutorialHintController::ShowHintArrow(glm::vec3 position, glm::vec3 offset) {
  const auto arrow = CreateDownwardArrow(offset);
  arrow->TargetPosition = position;
  Fire(HintArrowEvents::ShowHintArrow, arrow);
}

}  // namespace vantor::tutorial
