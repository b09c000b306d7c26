#pragma once
#include "game/Features/Tutorial/Steps/TutorialStep.h"

namespace vantor::tutorial {

// Accompanies a running step and keeps the arrows on whatever the player should touch next.
class TutorialHintController : public TutorialListener {
 public:
  void Init(Ptr<core::EventManager> events, TutorialStep* step);
  virtual void Update() {}  // each frame
  virtual void RemoveListeners() { EventManager->RemoveListeners(this); }

 protected:
  virtual void SetEventListeners() = 0;

  bool IsInStep(TutorialStepEvent id) const { return currentStep->IsInStep(id); }
  bool IsInStep(std::initializer_list<TutorialStepEvent> ids) const { return currentStep->IsInStep(ids); }

  // The free arrow, pointing down. A target that is null gets none.
  void ShowHintArrow(const Ptr<SceneObject>& target, glm::vec3 offset) { ShowHintArrowWithDelay(target, offset, 0); }
  void ShowHintArrow(const Ptr<SceneObject>& target, float height) { ShowHintArrow(target, {0, height, 0}); }
  void ShowHintArrow(glm::vec3 position, glm::vec3 offset);
  void ShowHintArrowWithDelay(const Ptr<SceneObject>& target, glm::vec3 offset, float delay);
  void ShowHintArrowWithDelay(const Ptr<SceneObject>& target, float delay, float height) {
    ShowHintArrowWithDelay(target, {0, height, 0}, delay);
  }

  Ref<TutorialStep> currentStep;
  bool ringMenuOpen = false;
};

}  // namespace vantor::tutorial
