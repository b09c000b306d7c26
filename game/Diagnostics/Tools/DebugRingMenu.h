#pragma once
#include "game/Diagnostics/Tools/HeldKeys.h"
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Shell/EventManagerOperator.h"

namespace vantor::diagnostics {

// X and C show the ring menu's hint arrow, V hides it.
class DebugRingMenu : public shell::EventManagerOperator {
 public:
  bool Active = true;

  void OnUpdate() override {
    using hintarrow::HintArrowEvents, hintarrow::RingMenuArrowRotation;
    keys.Update();
    if (!Active || !EventManager) return;
    if (keys.Contains("X"))
      EventManager->QueueEvent(HintArrowEvents::ShowRingMenuArrow, RingMenuArrowRotation::Button08);
    else if (keys.Contains("C"))
      EventManager->QueueEvent(HintArrowEvents::ShowRingMenuArrow, RingMenuArrowRotation::Button02);
    else if (keys.Contains("V"))
      EventManager->QueueEvent(HintArrowEvents::HideRingMenuArrow);
  }
  FIELDS(DebugRingMenu, BASE(EventManagerOperator), Active)

 private:
  HeldKeys keys;
};

}  // namespace vantor::diagnostics
