/*
 * Gives a starting game its backend: finds the behaviour that reaches the server, initialises it
 * if necessary and adds the backend to the configuration.
 */
#include "game/Shell/Startup/BackendGameConnector.h"

#include "engine/Scene/World.h"
#include "game/Backend/LinkedServer.h"
#include "game/Core/StartOptions.h"

namespace vantor::shell {

// The first match wins.
static Ptr<backend::BackendImplementationBehaviour> FindBackend(const std::string& server) {
  for (const auto& backend : World::FindAll<backend::BackendImplementationBehaviour>())
    if (backend->Reaches(server)) return backend;
  throw Error("There is no way to the server '" + server + "'.");
}

void BackendGameConnector::OnWake() {
  if (Game) Game->GameStarting.Add(this, &BackendGameConnector::OnGameStarting);
}

void BackendGameConnector::OnGameStarting(const Ptr<core::Game>&, const Ptr<core::IAttributeTable>& configuration) {
  // Comes before the search, which reads the server from the same options.
  if (StartOptions::Current().Server.empty()) backend::LinkedServer::Apply();
  // A Backend that is already set is used without asking whether it reaches the server.
  if (!Backend) Backend = FindBackend(StartOptions::Current().Server);
  if (!Backend->GetBackend()) Backend->Init();
  configuration->AddValue(AttributeBackend, Backend->GetBackend());
}

}  // namespace vantor::shell
