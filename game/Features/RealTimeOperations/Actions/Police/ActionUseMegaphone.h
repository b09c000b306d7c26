#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

class Human;

// A policeman talks to a gaper through his megaphone until the gaper walks away.
class ActionUseMegaphone : public Action {
 public:
  ActionUseMegaphone(const Ptr<VantorGameObject>& owner, ActionInsertMode mode) : Action(owner, mode) { TimeConsuming = true; }

  float MegaphoneTime = 0;  // seconds

  void Init(const Ptr<Human>& gaper);
  void CancelAction() override { StopTalking(); }
  void DeleteAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override { StopTalking(); }

 private:
  static void SendAway(const Ptr<Human>& gaper);
  static void WalkAway(const Ptr<Human>& gaper);
  void StopTalking() const;
};

}  // namespace vantor::realtimeoperations
