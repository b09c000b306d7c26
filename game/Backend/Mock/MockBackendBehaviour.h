#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Backend/Mock/MockBackend.h"

namespace vantor::backend::mock {

// Runs the offline backend, which saves to files on this device.
class MockBackendBehaviour : public BackendImplementationBehaviour {
 public:
  float Latency = 0;  // see MockBackend for this and the next field
  ResponseType MockResponse = ResponseType::Success;

  bool Reaches(const std::string& server) const override { return server.empty(); }
  void Init() override { backend = New<MockBackend>(); }
  Ptr<IBackend> GetBackend() const override { return backend; }

  void OnUpdate() override;
  void OnDestroy() override;
  FIELDS(MockBackendBehaviour, BASE(BackendImplementationBehaviour), Latency, MockResponse)

 private:
  Ptr<MockBackend> backend;
};

}  // namespace vantor::backend::mock
