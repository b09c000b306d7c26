#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Backend/ServerBackend.h"

namespace vantor::backend {

// Runs the backend for the real server given at start-up.
class ServerBackendBehaviour : public BackendImplementationBehaviour {
 public:
  bool Reaches(const std::string& server) const override { return server.starts_with("https://") || server.starts_with("http://"); }
  void Init() override;
  Ptr<IBackend> GetBackend() const override { return backend; }

  void OnUpdate() override;
  void OnPause(bool isPaused) override;
  void OnDestroy() override;
  FIELDS(ServerBackendBehaviour, BASE(BackendImplementationBehaviour))

 private:
  Ptr<ServerBackend> backend;
};

}  // namespace vantor::backend
