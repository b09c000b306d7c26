#pragma once
#include "game/Features/Tutorial/Lessons/HqLesson.h"

namespace vantor::tutorial {

// The third HQ lesson: the errand's reward, and the first two ordinary operations.
class TutorialStep06 : public HqLesson {
 protected:
  void CreateSubSteps() override;
  TutorialStepEvent GetResumePoint(TutorialStepEvent stored) const override;

 private:
  void Welcome();
  void AskToClaim();
  void EndClaim();
  void RequestOperations();
};

}  // namespace vantor::tutorial
