#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::version {

// Lets nobody play with a program that is too old for the server.
class VersionCheckSystem : public BackendSystem {
 public:
  int Version = 0;  // of this program: its build number

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(VersionCheckSystem, BASE(BackendSystem), KEY(Version, "Vantor.ClientVersion"))

 private:
  void OnVerifyClientVersion();
  void OnRequiredClientVersionReceived(int requiredVersion);
};

}  // namespace vantor::backend::version
