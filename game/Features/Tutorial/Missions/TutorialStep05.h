#pragma once
#include "game/Features/Tutorial/Missions/OperationStep.h"

namespace vantor::tutorial {

// The third operation: the fast alarm and the tow truck.
class TutorialStep05 : public OperationStep {
 public:
  void Update() override;
  Guidance GetGuidance(const OperationHintController& guide) const override;

 protected:
  void CreateSubSteps() override;

 private:
  void Welcome();
};

}  // namespace vantor::tutorial
