#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::syndicate {

// At each visit, sends the HUD the limits that it checks before inviting the host.
class SyndycateInvitedPlayersSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(SyndycateInvitedPlayersSystem, BASE(BackendSystem))

 private:
  void OnPlayerVisited();
};

}  // namespace vantor::syndicate
