#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::shell {

// Selects each game's backend: the one chosen explicitly, or else the one for the server given at start-up.
class BackendGameConnector : public Behaviour {
 public:
  static constexpr const char* AttributeBackend = "Vantor.Backend";

  Ref<backend::BackendImplementationBehaviour> Backend;
  Ref<GameBehaviour> Game;

  void OnWake() override;
  FIELDS(BackendGameConnector, BASE(Behaviour), Backend, Game)

 private:
  void OnGameStarting(const Ptr<core::Game>& game, const Ptr<core::IAttributeTable>& configuration);
};

}  // namespace vantor::shell
