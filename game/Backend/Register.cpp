#include "game/Backend/Register.h"

#include "game/Backend/Auth/GameCenterLoginSystem.h"
#include "game/Backend/Auth/GooglePlayLoginSystem.h"
#include "game/Backend/Auth/LoginSystem.h"
#include "game/Backend/Auth/LoginWindowContext.h"
#include "game/Backend/Auth/RegistrationSystem.h"
#include "game/Backend/Auth/SocialInterfaceSystem.h"
#include "game/Backend/BackendGameConnector.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"
#include "game/Backend/ServerBackendBehaviour.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/Version/VersionCheckSystem.h"
#include "game/Backend/WaitingForServerSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::backend {

using shell::Systems;

void Register() {
  Types::Register<BackendGameConnector>();
  Types::Register<mock::MockBackendBehaviour>();
  Types::Register<ServerBackendBehaviour>();
  Types::Register<auth::LoginWindowContext>();
  Types::Register<WaitingForServerWindowContext>();

  Systems::Register<auth::GameCenterLoginSystem>();
  Systems::Register<auth::GooglePlayLoginSystem>();
  Systems::Register<auth::LoginSystem>();
  Systems::Register<auth::RegistrationSystem>();
  Systems::Register<auth::SocialInterfaceSystem>();
  Systems::Register<ServerTimeSystem>();
  Systems::Register<version::VersionCheckSystem>();
  Systems::Register<WaitingForServerSystem>();
}

}  // namespace vantor::backend
