#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::levelupinfo {

// News in a window, which waits for its turn among all that is announced in the HQ.
// To show one: FireImmediately(QueuedWindowEvent::Add, context).
class QueuedWindowContext : public GameWindowContext {
 public:
  virtual std::string GetWindowId() const = 0;
  virtual bool ClosesItself() const { return false; }  // after a few seconds; others stay until the player closes them
  virtual bool IsOutdated() const { return false; }    // something newer has replaced it
  virtual void OnShown() {}
  virtual void OnRead() {}
  FIELDS(QueuedWindowContext, BASE(GameWindowContext))
};

}  // namespace vantor::levelupinfo
