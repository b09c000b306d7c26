#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::shell {

// Blocks play if the program is too old for the server.
class VersionCheckSystem : public BackendSystem {
 public:
  int Version = 0;  // this program's build number

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(VersionCheckSystem, BASE(BackendSystem), KEY(Version, "Vantor.ClientVersion"))

 private:
  void OnVerifyClientVersion();
  void OnRequiredClientVersionReceived(int requiredVersion);
};

}  // namespace vantor::shell
