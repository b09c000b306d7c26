#pragma once
#include "game/Features/RealTimeOperations/Game/OperationBase.h"

namespace vantor::backend::realtimeoperations {
struct ServerOperationResult;
}

namespace vantor::realtimeoperations {

// An ordinary event of the operation map: reports its result to the server.
class RealTimeEvent : public OperationBase {
 protected:
  void SetOperationResult(OperationResult result) override;
  void ShowOperationResultUI() override;
  void AddExpBonus(const Ptr<VantorGameObject>& owner, int factor) override;

 private:
  Ref<backend::realtimeoperations::ServerOperationResult> report;  // exists from the decision until it is sent
};

}  // namespace vantor::realtimeoperations
