#pragma once
#include "game/Core/GameEvent.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::ui {

// A question: its action is queued when the player agrees. The window closes with true then, otherwise with false.
class ConfirmWindowContext : public GameWindowContext {
 public:
  Ptr<core::GameEvent> Action;

  void OnConfirm() {
    if (Action) GetEventManager()->QueueEvent(*Action);
    Close(true);
  }
  void OnClose() { Close(false); }
  FIELDS(ConfirmWindowContext, BASE(GameWindowContext), OnConfirm, OnClose)
};

}  // namespace vantor::ui
