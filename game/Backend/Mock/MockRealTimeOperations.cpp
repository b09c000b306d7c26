#include "game/Backend/Mock/MockRealTimeOperations.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

void MockRealTimeOperations::UnitCallBack(const std::string& unitType,
                                          OnSuccess<Ptr<realtimeoperations::UnitCallBackResponseData>> onSuccess, OnError onError) {
  const auto answer = [=](const nlohmann::json&) {
    auto response = New<realtimeoperations::UnitCallBackResponseData>();
    response->UnitType = unitType;
    onSuccess(response);
  };
  mockBackend->Ask([] { return nullptr; }, answer, onError);
}

}  // namespace vantor::backend::mock
