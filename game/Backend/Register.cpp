#include "game/Backend/Register.h"

#include "game/Backend/BackendGameConnector.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"
#include "game/Backend/ServerBackendBehaviour.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/Version/VersionCheckSystem.h"
#include "game/Backend/WaitingForServerSystem.h"
#include "game/Core/Systems.h"

namespace vantor::backend {

void Register() {
  Types::Register<BackendGameConnector, mock::MockBackendBehaviour, ServerBackendBehaviour, WaitingForServerWindowContext>();

  Systems::Register<ServerTimeSystem, version::VersionCheckSystem, WaitingForServerSystem>();
}

}  // namespace vantor::backend
