#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::levelupinfo {

// News in a window, which waits for its turn among all that is announced in the HQ.
// To show one: FireImmediately(QueuedWindowEvent::Add, context).
class QueuedWindowContext : public GameWindowContext {
 public:
  virtual std::string GetWindowId() const = 0;
  virtual bool ClosesItself() const { return false; }  // after a few seconds; others stay until the player closes them
  // From this, such as "FIRES 10", it is made again if the player ends the game before he has read it. Others have their own memory.
  virtual std::string GetNote() const { return ""; }
  virtual std::string GetSubject() const { return ""; }  // which the chief may have told already
  virtual bool IsOutdated() const { return false; }      // something newer has replaced it
  virtual void OnShown() {}
  virtual void OnRead() {}
  FIELDS(QueuedWindowContext, BASE(GameWindowContext))
};

}  // namespace vantor::levelupinfo
