#pragma once
#include "game/Backend/Version/IBackendVersion.h"

namespace vantor::backend::version {

// Accepts every build; the server's version requirement arrives with its responses instead.
class ServerBackendVersion : public IBackendVersion {
 public:
  void GetRequiredClientVersion(OnSuccess<Ptr<GetRequiredClientVersionData>> onSuccess, OnError) override {
    const auto data = New<GetRequiredClientVersionData>();
    data->RequiredClientVersion = 1;
    onSuccess(data);
  }
};

}  // namespace vantor::backend::version
