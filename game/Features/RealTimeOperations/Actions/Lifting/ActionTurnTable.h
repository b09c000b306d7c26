#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"

namespace vantor::realtimeoperations {

class HouseRescuePersonComponent;
class LadderAnimationBehaviour;

// The turntable ladder fetches a person from a window.
class ActionTurnTable : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<VantorGameObject>& house);
  std::optional<float> GetProgress() const override;
  void CancelAction() override { FinishAction(); }

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  // Each step begins when the ladder has come to rest after the one before.
  enum class Step {
    SupportOut,
    MoveLadderAPiece,
    MoveLadderUp,
    RotateLadderBase,
    MoveLadderForward,
    PickUpPerson,
    SupportIn,
    Finish,
    Done
  };

  float GetRescueWork(const VantorGameObject& house) const;
  bool IsReadyForStep() const;
  void PlayStep();
  void MoveSupports(bool out) const;
  void PickUpPerson() const;
  void HandOverPerson() const;

  Ref<HouseRescuePersonComponent> rescue;
  Ref<LadderAnimationBehaviour> ladderAnimation;
  Step step = Step::SupportOut;
  bool holdsRescue = false;  // no other ladder may come meanwhile
};

}  // namespace vantor::realtimeoperations
