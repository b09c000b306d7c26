#include "game/Backend/Mock/MockBackendVersion.h"

#include <nlohmann/json.hpp>

namespace vantor::backend::mock {

void MockBackendVersion::GetRequiredClientVersion(OnSuccess<Ptr<version::GetRequiredClientVersionData>> onSuccess, OnError onError) {
  const auto ask = [this]() -> nlohmann::json {
    backend->FailOnDemand("user/version");
    return 1;
  };
  const auto answer = [=](const nlohmann::json& version) {
    auto response = New<version::GetRequiredClientVersionData>();
    response->RequiredClientVersion = version;
    onSuccess(response);
  };
  backend->Ask(ask, answer, onError);
}

}  // namespace vantor::backend::mock
