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
  struct Change {
    nlohmann::json Before, UnderWay, Wanted;  // what the server had, what it may have by now, and what it should have
  };
  using Changes = std::map<std::string, Change>;  // by their keys

  enum class OnServer {
    Found,
    Missing,  // it shows none, but must have some: nothing is stored over them
    Lost,     // it has shown none for so long that it gets all of them again
  };

  void Keep() const;
  Changes ReadKept() const;
  static bool BelongTo(const playerstatus::UserGetResponseData& player, const nlohmann::json& states, const Changes& kept);
  void Ask(const Ptr<playerstatus::UserGetResponseData>& player, int attempt);
  void OnLoadError(const Ptr<ErrorResponseData>& error);
  void GoOnWith(const nlohmann::json& states, const Changes& kept);
  void GoOnWithout(const Changes& kept);
  void Begin();
  void SendChanges(OnSuccess<bool> onSuccess, OnError onError);
  Ptr<ServerBackendWWW> BatchRequests(const DelayedNetworkRequestManager::Requests& requests);
  void TakeBack();
  std::string GetFullKey() const;

  OnServer onServer = OnServer::Found;
  nlohmann::json stored;  // the server's values
  nlohmann::json sent;    // these and the changes under way; one batch waits for the answer to the other
};

}  // namespace vantor::backend
