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

// The application may never be resumed.
void ServerBackendBehaviour::OnPause(bool isPaused) {
  if (backend && isPaused) backend->SendWaiting();
}

void ServerBackendBehaviour::OnDestroy() {
  if (backend) backend->Finish();
}

}  // namespace vantor::backend
