#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::backend::version {

// Lets nobody play with a program that is too old for the server.
class VersionCheckSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;
  int Version = 0;  // of this program: its build number

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(VersionCheckSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"), KEY(Version, "Vantor.ClientVersion"))

 private:
  void OnVerifyClientVersion();
  void OnRequiredClientVersionReceived(int requiredVersion);
};

}  // namespace vantor::backend::version
