#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::shell {

// Loads the server's settings, and aborts the start-up of a client that is older than they allow.
class BackendSettingsSystem : public BackendSystem {
 public:
  // Numbers are compared one by one: 1.9 is older than 1.10.
  static bool IsOlder(std::string_view version, std::string_view minimum);
  // Tells the player when this client is older than the server accepts.
  static bool CheckApplicationVersionAgainstRequirement(std::string_view minimum);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(BackendSettingsSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnBackendSuccess();
};

}  // namespace vantor::shell
