#pragma once
#include "game/Features/RealTimeOperations/Actions/Technical/EngineerWork.h"

namespace vantor::realtimeoperations {

// An engineer defuses a bomb, unless it explodes first.
class ActionDefuse : public EngineerWork {
 public:
  using EngineerWork::EngineerWork;

  void Init(const Ptr<VantorGameObject>& target);

 protected:
  void StartAction() override;
  bool IsStillNeeded() const override;
  void Complete() override;
};

}  // namespace vantor::realtimeoperations
