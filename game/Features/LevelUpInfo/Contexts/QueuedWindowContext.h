#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::levelupinfo {

// News that waits for its turn: such windows open one after the other, and never over a busy screen.
// To show one: FireImmediately(QueuedWindowEvent::Add, context).
class QueuedWindowContext : public GameWindowContext {
 public:
  virtual std::string GetWindowId() const = 0;
  virtual bool ClosesItself() const { return false; }  // after a few seconds; others stay until the player closes them
  FIELDS(QueuedWindowContext, BASE(GameWindowContext))
};

}  // namespace vantor::levelupinfo
