#pragma once
#include <nlohmann/json.hpp>

#include "game/Backend/IBackendRegistry.h"

namespace vantor::backend {

class ServerBackend;

// A registry that is fetched as a whole when it is first needed, and from then on read on this device.
// Calls made before the login or during the download are answered later.
class ServerRegistry : public IBackendRegistry {
 public:
  explicit ServerRegistry(ServerBackend* backend);

  void OnAuth();                         // the player is logged in
  void DropCalls() { waiting.clear(); }  // they keep the registry alive

 protected:
  void Read(const std::string& key, Receiver receiver, OnError onError) override;
  void WhenLoaded(std::function<void()> call, OnError onError);
  virtual void Load() = 0;  // must end in Finish; after an error, the next read retries
  void Finish(const Ptr<ErrorResponseData>& error);

  Ref<ServerBackend> backend;
  nlohmann::json values;

 private:
  struct Waiting {
    std::function<void()> Call;
    backend::OnError OnError;
  };

  std::vector<Waiting> waiting;
  bool isAuthenticated = false, isLoaded = false;
};

}  // namespace vantor::backend
