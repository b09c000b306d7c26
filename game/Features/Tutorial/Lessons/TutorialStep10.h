#pragma once
#include "game/Features/Tutorial/Lessons/HqLesson.h"

namespace vantor::tutorial {

// The farewell: hands the HQ over to the player.
class TutorialStep10 : public HqLesson {
 protected:
  void CreateSubSteps() override;

 private:
  void ReleaseHq();
};

}  // namespace vantor::tutorial
