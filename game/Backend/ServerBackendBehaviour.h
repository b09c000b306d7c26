#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Backend/ServerBackend.h"

namespace vantor::backend {

// Play on a real server: the one that the program was started with.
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
