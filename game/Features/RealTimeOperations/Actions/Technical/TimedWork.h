#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// The base of work that takes a set time, and whose target no other unit may take from the moment it is ordered.
class TimedWork : public Action {
 public:
  TimedWork(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : Action(owner, mode) { TimeConsuming = true; }

  float GetDuration() const { return duration; }
  void DeleteAction() override { ReserveTarget(false); }

 protected:
  // The duration grows with the work and the operation's difficulty, and shrinks with the unit's strength.
  void SetWork(float work, float strength);
  void ReserveTarget(bool reserved) const;
  // Checks the target again by the command's rule. If it no longer qualifies, it is released and the action ends.
  bool ConfirmTarget(CommandType command);
  bool IsWorkDone() const { return timeActive >= duration; }

 private:
  float duration = 0;  // seconds
};

}  // namespace vantor::realtimeoperations
