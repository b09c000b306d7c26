#pragma once
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/ServerRegistry.h"

namespace vantor::backend {

// The player's own small states. Writes are visible locally at once, and are sent a moment later as one batch of changes.
class ServerUserRegistry : public ServerRegistry {
 public:
  explicit ServerUserRegistry(ServerBackend* backend);

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;
  void Load() override;

 private:
  Ptr<ServerBackendWWW> BatchRequests(const DelayedNetworkRequestManager::Requests& requests);
  void TakeBack(const nlohmann::json& refused, const nlohmann::json& before);
  std::string GetFullKey() const;

  nlohmann::json known;  // the server's values, including writes in flight
};

}  // namespace vantor::backend
