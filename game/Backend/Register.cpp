#include "game/Backend/Register.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/LoginSystem.h"
#include "game/Backend/BackendGameConnector.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"
#include "game/Backend/ServerBackendBehaviour.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::backend {

void Register() {
  Types::Register<BackendGameConnector>();
  Types::Register<mock::MockBackendBehaviour>();
  Types::Register<ServerBackendBehaviour>();
  shell::Systems::Register<auth::LoginSystem>();
  shell::Systems::Register<ServerTimeSystem>();
}

void ResetStatics() { auth::AuthStorage::Authenticated = false; }

}  // namespace vantor::backend
