#pragma once
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Systems/OneHints/ButtonHint.h"

// Hints on what the tutorial's own lessons cover, for players who have missed those lessons.
namespace vantor::tutorial {

using FirstEngineer = DefaultOneTimeHint;

struct RescuePersonInWrack : DefaultOneTimeHint {
  using DefaultOneTimeHint::DefaultOneTimeHint;
  int GetPriority() const override { return 90; }
};

struct FastAlertButtonInfo : ButtonHint {
  FastAlertButtonInfo(OneTimeHintId id, Ptr<core::EventManager> events)
      : ButtonHint(id, std::move(events), hintarrow::HintArrowEvents::ShowFastAlertArrow) {}
  int GetPriority() const override { return 100; }
};

struct FirefightingHelicopter : ButtonHint {
  FirefightingHelicopter(OneTimeHintId id, Ptr<core::EventManager> events)
      : ButtonHint(id, std::move(events), hintarrow::HintArrowEvents::ShowFireHelicopterArrow, "S_CAR_LH_FREE") {}
  int GetPriority() const override { return 80; }
};

// Gives way to the fire helicopter's hint until that helicopter has been used.
class RescueHelicopter : public ButtonHint {
 public:
  RescueHelicopter(OneTimeHintId id, Ptr<core::EventManager> events)
      : ButtonHint(id, std::move(events), hintarrow::HintArrowEvents::ShowResuceHelicopterArrow, "S_CAR_RH_FREE") {}

  bool IsFireHeliOneTimeHintExist = false;

  void Init() override { Listen(operations::RealTimeOperationEvent::UnitFireHeliWasUse, &RescueHelicopter::OnFireHelicopterUsed); }
  int GetPriority() const override { return 70; }
  bool IsFulfilled() override { return !IsFireHeliOneTimeHintExist; }

 private:
  void OnFireHelicopterUsed() { IsFireHeliOneTimeHintExist = false; }
};

}  // namespace vantor::tutorial
