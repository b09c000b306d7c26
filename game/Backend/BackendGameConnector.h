#pragma once
#include "game/Backend/BackendImplementationBehaviour.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::backend {

// Gives each game its way to the server: the one that was chosen, or else the one for the server that the program was started with.
class BackendGameConnector : public Behaviour {
 public:
  static constexpr const char* AttributeBackend = "Vantor.Backend";

  Ref<BackendImplementationBehaviour> Backend;
  Ref<shell::GameBehaviour> Game;

  void OnWake() override;
  FIELDS(BackendGameConnector, BASE(Behaviour), Backend, Game)

 private:
  void OnGameStarting(const Ptr<core::Game>& game, const Ptr<core::IAttributeTable>& configuration);
};

}  // namespace vantor::backend
