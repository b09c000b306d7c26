#pragma once
#include "game/Features/RealTimeOperations/Game/OperationBase.h"

namespace vantor::realtimeoperations {

// An ordinary event of the operation map: reports its result to the operation screen, which sends it to the server.
class RealTimeEvent : public OperationBase {
 protected:
  void SetOperationResult(OperationResult result) override;
  void ShowOperationResultUI() override;
};

}  // namespace vantor::realtimeoperations
