#pragma once
#include "game/Features/RealTimeOperations/Actions/TimedWork.h"
#include "game/Features/RealTimeOperations/Actions/WorkSound.h"

namespace vantor::realtimeoperations {

class VantorMobileObject;

// A firefighter cuts the passengers out of a wreck or a container, or cuts through a fence.
class ActionUseShears : public TimedWork {
 public:
  using TimedWork::TimedWork;

  void Init(const Ptr<VantorGameObject>& target);
  void CancelAction() override;

 protected:
  void StartAction() override;
  ActionResult UpdateAction(float timeElapsed) override;
  void FinishAction() override;

 private:
  void SetCutting(bool cutting);
  void CutThrough() const;
  void FreePassengers(VantorMobileObject& prison, const std::vector<Ref<SceneObject>>& places) const;

  WorkSound sound;
  bool isCutting = false;
  bool wasBurnableBefore = true;
};

}  // namespace vantor::realtimeoperations
