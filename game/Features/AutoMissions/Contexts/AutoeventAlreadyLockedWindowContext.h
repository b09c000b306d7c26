#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::automissions {

// Only one mission can wait for its replacement: offers to pay for that one now, and to discard the next.
class AutoeventAlreadyLockedWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "AutoeventAlreadyLocked";

  AutoeventAlreadyLockedWindowContext() { HasUpdate = true; }

  Property<int> EmeraldsCost;
  int LockedMissionEntityId = 0;
  int ClickedMissionEntityId = 0;

  void Update(float seconds) override;
  void OnButtonClicked();
  FIELDS(AutoeventAlreadyLockedWindowContext, BASE(GameWindowContext), EmeraldsCost, OnButtonClicked)
};

}  // namespace vantor::automissions
