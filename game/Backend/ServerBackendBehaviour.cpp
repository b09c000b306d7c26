#include "game/Backend/ServerBackendBehaviour.h"

#include "game/Shell/Startup/StartOptions.h"

namespace vantor::backend {

void ServerBackendBehaviour::Init() {
  auto url = shell::StartOptions::Current().Server;
  if (!url.ends_with('/')) url += '/';
  backend = New<ServerBackend>(url);
}

void ServerBackendBehaviour::OnUpdate() {
  if (backend) backend->Update();
}

// The program may not come back.
void ServerBackendBehaviour::OnPause(bool isPaused) {
  if (backend && isPaused) backend->SendWaiting();
}

void ServerBackendBehaviour::OnDestroy() {
  if (backend) backend->Finish();
}

}  // namespace vantor::backend
