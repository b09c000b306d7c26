#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class Human;

// A policeman talks to a gaper through his megaphone until the gaper walks away.
class ActionUseMegaphone : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<Human>& gaper);
  void CancelAction() override { StopTalking(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { StopTalking(); }

 private:
  static void SendAway(const Ptr<Human>& gaper);
  static void WalkAway(const Ptr<Human>& gaper);
  void StopTalking();
};

}  // namespace vantor::realtimeoperations
