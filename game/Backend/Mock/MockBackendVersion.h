#pragma once
#include "game/Backend/Mock/MockBackend.h"
#include "game/Backend/Version/IBackendVersion.h"

namespace vantor::backend::mock {

// Every client is new enough.
class MockBackendVersion : public version::IBackendVersion {
 public:
  explicit MockBackendVersion(MockBackend* backend) : backend(backend) {}

  void GetRequiredClientVersion(OnSuccess<Ptr<version::GetRequiredClientVersionData>> onSuccess, OnError onError) override;

 private:
  Ref<MockBackend> backend;
};

}  // namespace vantor::backend::mock
