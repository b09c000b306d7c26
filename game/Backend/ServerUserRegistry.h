#pragma once
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/ServerRegistry.h"

namespace vantor::backend {

// The player's own small states. What was written is read again at once; the server hears of it a moment later, together with
// whatever else was written by then, and only what has changed.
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

  nlohmann::json known;  // the values that the server has, or will have when it has answered
};

}  // namespace vantor::backend
