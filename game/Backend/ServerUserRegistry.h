#pragma once
#include "game/Backend/DelayedNetworkRequestManager.h"
#include "game/Backend/ServerRegistry.h"

namespace vantor::backend {

namespace playerstatus {
struct UserGetResponseData;
}

// The player's own small states. Writes are visible locally at once, and are sent a moment later as one batch of changes. What the server
// has not confirmed is kept on this device, and goes on in the next run.
class ServerUserRegistry : public ServerRegistry {
 public:
  explicit ServerUserRegistry(ServerBackend* backend);

  void Remove(const std::string& key, OnSuccess<bool> onSuccess, OnError onError) override;

 protected:
  void Write(const std::string& key, nlohmann::json value, OnSuccess<bool> onSuccess, OnError onError) override;
  void Load() override;

 private:
  void Ask(const Ptr<playerstatus::UserGetResponseData>& player, int attempt);
  void Begin(nlohmann::json states, nlohmann::json continued);
  void OnLoadError(const Ptr<ErrorResponseData>& error);
  nlohmann::json GoOnWithLastRun(nlohmann::json states) const;
  void Keep() const;
  void SendChanges(OnSuccess<bool> onSuccess, OnError onError);
  Ptr<ServerBackendWWW> BatchRequests(const DelayedNetworkRequestManager::Requests& requests);
  void TakeBack();
  std::string GetFullKey() const;

  nlohmann::json stored;    // the server's values
  nlohmann::json sent;      // these and the changes under way; one batch waits for the answer to the other
  bool areMissing = false;  // the server shows none, but must have some; nothing is stored over them
};

}  // namespace vantor::backend
