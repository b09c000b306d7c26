#pragma once
#include "game/Features/RealTimeOperations/Actions/Technical/EngineerWork.h"

namespace vantor::realtimeoperations {

// An engineer repairs an object that has a `DefectComponent`.
class ActionRepair : public EngineerWork {
 public:
  using EngineerWork::EngineerWork;

  void Init(const Ptr<VantorGameObject>& target);

 protected:
  void StartAction() override;
  void FinishAction() override;
  bool IsStillNeeded() const override;
  void Complete() override;
};

}  // namespace vantor::realtimeoperations
