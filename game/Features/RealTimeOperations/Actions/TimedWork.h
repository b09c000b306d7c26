#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// The base of work that takes time. It can reserve its target, so that no other unit is sent there.
class TimedWork : public Action {
 public:
  TimedWork(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : Action(owner, mode) { TimeConsuming = true; }

  float GetDuration() const { return duration; }
  std::optional<float> GetProgress() const override;
  void DeleteAction() override { ReleaseTarget(); }

 protected:
  void FinishAction() override { ReleaseTarget(); }

  // The duration grows with the work and the difficulty factor, and shrinks with the unit's strength.
  void SetWork(float work, float strength, float difficulty);
  void SetWork(float work, float strength);  // uses the main difficulty factor
  bool IsWorkDone() const { return timeActive >= duration; }

  void ReserveTarget(const Ptr<VantorGameObject>& target);
  void ReleaseTarget();  // only if this action holds the reservation
  // Checks the target again by the command's rule. If it no longer qualifies, it is released and the action ends.
  bool ConfirmTarget(CommandType command);

  float duration = 0;  // seconds

 private:
  bool holdsTarget = false;
};

}  // namespace vantor::realtimeoperations
