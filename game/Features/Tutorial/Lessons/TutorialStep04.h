#pragma once
#include "game/Features/Tutorial/Lessons/DepotLesson.h"

namespace vantor::tutorial {

// The second HQ lesson: the tow truck's depot and the first errand.
class TutorialStep04 : public DepotLesson {
 public:
  using DepotLesson::DepotLesson;

 protected:
  void CreateSubSteps() override;
  TutorialStepEvent GetResumePoint(TutorialStepEvent stored) const override;
  std::span<const Purchase> GetPurchases() const override;
  void SetEventListeners() override;
  void OnFallBackToStep() override;

 private:
  void Welcome();
  void WaitForConnection();
  void ExplainErrands();
  void AskToOpenErrands();
  void AskToStartErrand();
  void ExplainReward();
  void RequestOperation();
  void LockErrandWindow(bool isLocked);
  void OnErrandChosen(bool isRightOne);
  void PointAtErrand();

  void OnConnectionChecked(bool areConnected);
  void OnErrandSelected() { OnErrandChosen(true); }
  void OnOtherErrandSelected() { OnErrandChosen(false); }
  void OnMapOpened();

  bool isErrandChosen = false;  // also by its card in the HQ, before the window opens
};

}  // namespace vantor::tutorial
