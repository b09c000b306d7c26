/*
 * Fetches the crates' state with a read and opens a crate with a change, passing the server's
 * answers straight to the caller's callbacks and keeping no copy of the state.
 */
#pragma once
#include "game/Backend/IServerBackend.h"
#include "game/Backend/SupplyCrate/IBackendSupplyCrate.h"

namespace vantor::backend::supplycrate {

class ServerSupplyCrate : public ServerService<IBackendSupplyCrate> {
 public:
  using ServerService::ServerService;

  void GetData(OnSuccess<Ptr<SupplyCrateResponseData>> onSuccess, OnError onError) override {
    backend->Read("crates/get", {}, onSuccess, onError);
  }
  void OpenCrate(bool other, OnSuccess<> onSuccess, OnError onError) override {
    backend->Change("crates/unlock", {{"target", other ? "other" : "own"}}, onSuccess, onError);
  }
};

}  // namespace vantor::backend::supplycrate
