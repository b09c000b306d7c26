#include "game/Backend/ServerBackendBehaviour.h"

#include "game/Core/StartOptions.h"

namespace vantor::backend {

void ServerBackendBehaviour::Init() {
  auto url = StartOptions::Current().Server;
  if (!url.ends_with('/')) url += '/';
  backend = New<ServerBackend>(url);
}

void ServerBackendBehaviour::OnUpdate() {
  if (backend) backend->Update();
}

void ServerBackendBehaviour::OnPause(bool isPaused) {
  if (backend) backend->OnPause(isPaused);
}

void ServerBackendBehaviour::OnDestroy() {
  if (backend) backend->Finish();
}

}  // namespace vantor::backend
