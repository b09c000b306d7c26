#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Backend/ServerBackend.h"

namespace vantor::backend {

// Play on a real server: the one that the program was started with.
class ServerBackendBehaviour : public BackendImplementationBehaviour {
 public:
  std::string CompanionPlatform;  // the address of its account service, if there is one
  std::string RegistrationKey;    // shared with the server, to sign accounts of that platform

  bool Reaches(const std::string& server) const override { return server.starts_with("https://") || server.starts_with("http://"); }
  void Init() override;
  Ptr<IBackend> GetBackend() const override { return backend; }

  void OnUpdate() override;
  void OnPause(bool isPaused) override;
  void OnDestroy() override;
  FIELDS(ServerBackendBehaviour, BASE(BackendImplementationBehaviour), CompanionPlatform, RegistrationKey)

 private:
  Ptr<ServerBackend> backend;
};

}  // namespace vantor::backend
