#pragma once
#include "game/Backend/IBackendRegistry.h"

namespace vantor::backend {

class ServerBackend;

// Another player's registry. It is read-only, and each value is requested separately.
class ServerPlayerRegistry : public IBackendRegistry {
 public:
  ServerPlayerRegistry(ServerBackend* backend, int playerId);

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;

 private:
  Ref<ServerBackend> backend;
  int playerId;
};

}  // namespace vantor::backend
