#pragma once
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperations.h"

namespace vantor::backend::mock {

// Adds sending units home from a running operation, and counting won operations by map.
class MockRealTimeOperations : public realtimeoperations::ServerRealTimeOperations {
 public:
  explicit MockRealTimeOperations(MockBackend* backend) : ServerRealTimeOperations(backend), mockBackend(backend) {}

  void FindFinishedEvents(int playerId, OnSuccess<Ptr<realtimeoperations::FindFinishedEventsResponseData>> onSuccess,
                          OnError onError) override;
  void UnitCallBack(const std::string& unitType, OnSuccess<Ptr<realtimeoperations::UnitCallBackResponseData>> onSuccess,
                    OnError onError) override;

 private:
  Ref<MockBackend> mockBackend;
};

}  // namespace vantor::backend::mock
