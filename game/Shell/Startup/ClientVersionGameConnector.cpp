#include "game/Shell/Startup/ClientVersionGameConnector.h"

namespace vantor::shell {

void ClientVersionGameConnector::OnWake() {
  if (GameBehaviour::Instance) GameBehaviour::Instance->GameStarting.Add(this, &ClientVersionGameConnector::OnGameStarting);
}

void ClientVersionGameConnector::OnGameStarting(const Ptr<core::Game>&, const Ptr<core::IAttributeTable>& configuration) {
  configuration->SetValue("Vantor.ClientVersion", BuildNumberBehaviour->Build);
}

}  // namespace vantor::shell
