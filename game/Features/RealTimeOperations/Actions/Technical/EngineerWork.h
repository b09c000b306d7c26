#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

namespace vantor::realtimeoperations {

// The base of repairing and defusing: the engineer puts his tool box down, works for a set time, and picks it up again.
class EngineerWork : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void CancelAction() override { PackUp(); }

 protected:
  static constexpr float DefaultWork = 200;  // of a target whose own value is 1 or less

  void Begin(CommandType command, OperationHook startHook);
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { PackUp(); }

  virtual bool IsStillNeeded() const = 0;
  virtual void Complete() = 0;

 private:
  void PackUp();

  WorkSound sound;
};

}  // namespace vantor::realtimeoperations
