#pragma once
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/ServerRegistry.h"

namespace vantor::backend {

// The player's own small states. Writes are visible locally at once, and are sent a moment later as one batch of changes. What no server
// has stored when the game restarts, because it is busy or away, goes on in the next run.
class ServerUserRegistry : public ServerRegistry {
 public:
  struct Unstored {
    nlohmann::json Before, Now;  // the states as the server had them, and as they became here
  };
  static inline std::map<std::string, Unstored> LastRun;  // by player; outlasts a restart

  explicit ServerUserRegistry(ServerBackend* backend);

  void KeepForNextRun();
  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;
  void Load() override;

 private:
  void GoOnWithLastRun();
  void SendChanges(OnSuccess<bool> onSuccess, OnError onError);
  Ptr<ServerBackendWWW> BatchRequests(const DelayedNetworkRequestManager::Requests& requests);
  void TakeBack(const nlohmann::json& refused, const nlohmann::json& before);
  std::string GetFullKey() const;

  nlohmann::json stored;  // the server's values
  nlohmann::json known;   // the same, including writes in flight
};

}  // namespace vantor::backend
