#include "game/Backend/BackendGameConnector.h"

#include "engine/Scene/World.h"
#include "game/Backend/LinkedServer.h"
#include "game/Shell/Startup/StartOptions.h"

namespace vantor::backend {

static Ptr<BackendImplementationBehaviour> FindBackend(const std::string& server) {
  for (const auto& backend : World::FindAll<BackendImplementationBehaviour>())
    if (backend->Reaches(server)) return backend;
  throw Error("There is no way to the server '" + server + "'.");
}

void BackendGameConnector::OnWake() {
  if (Game) Game->GameStarting.Add(this, &BackendGameConnector::OnGameStarting);
}

void BackendGameConnector::OnGameStarting(const Ptr<core::Game>&, const Ptr<core::IAttributeTable>& configuration) {
  if (shell::StartOptions::Current().Server.empty()) LinkedServer::Apply();
  if (!Backend) Backend = FindBackend(shell::StartOptions::Current().Server);
  if (!Backend->GetBackend()) Backend->Init();
  configuration->AddValue(AttributeBackend, Backend->GetBackend());
}

}  // namespace vantor::backend
