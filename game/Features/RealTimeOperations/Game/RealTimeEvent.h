#pragma once
#include "game/Features/RealTimeOperations/Game/OperationBase.h"

namespace vantor::backend::realtimeoperations {
struct ServerOperationResult;
}

namespace vantor::realtimeoperations {

// An ordinary event of the operation map: reports its result to the server.
class RealTimeEvent : public OperationBase {
 public:
  void OnReport(OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target) override;

 protected:
  void SetOperationResult(OperationResult result) override;
  void ShowOperationResultUI() override;

 private:
  bool hasUnits = false;                                           // on the spot
  Ref<backend::realtimeoperations::ServerOperationResult> report;  // exists from the decision until it is sent
};

}  // namespace vantor::realtimeoperations
