#pragma once
#include "game/Features/Tutorial/Lessons/HqLesson.h"

namespace vantor::tutorial {

// Between the two helicopter lessons: leads the player back to the operation map.
class TutorialStep08 : public HqLesson {
 public:
  void Update() override;

 protected:
  void CreateSubSteps() override;
  TutorialStepEvent GetResumePoint(TutorialStepEvent) const override { return TutorialStepEvent::TutorialStep08_01; }
};

}  // namespace vantor::tutorial
