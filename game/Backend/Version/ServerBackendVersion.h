#pragma once
#include "game/Backend/Version/IBackendVersion.h"

namespace vantor::backend::version {

// Servers accept every build; what they ask of the application's version comes with their answers.
class ServerBackendVersion : public IBackendVersion {
 public:
  void GetRequiredClientVersion(OnSuccess<Ptr<GetRequiredClientVersionData>> onSuccess, OnError) override {
    const auto data = New<GetRequiredClientVersionData>();
    data->RequiredClientVersion = 1;
    onSuccess(data);
  }
};

}  // namespace vantor::backend::version
