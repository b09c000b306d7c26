#pragma once
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Settings/BuildNumberBehaviour.h"

namespace vantor::shell {

// Passes the client's build number, which the server checks, to each game.
class ClientVersionGameConnector : public Behaviour {
 public:
  Ref<shell::BuildNumberBehaviour> BuildNumberBehaviour;

  void OnWake() override;
  FIELDS(ClientVersionGameConnector, BASE(Behaviour), BuildNumberBehaviour)

 private:
  void OnGameStarting(const Ptr<core::Game>& game, const Ptr<core::IAttributeTable>& configuration);
};

}  // namespace vantor::shell
