#include "game/Backend/Register.h"

#include "game/Backend/Auth/Events/AuthEvents.h"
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
#include "game/Core/Systems.h"

namespace vantor::backend {

void Register() {
  Types::Register<BackendGameConnector, mock::MockBackendBehaviour, ServerBackendBehaviour, auth::LoginWindowContext,
                  WaitingForServerWindowContext>();

  Systems::Register<auth::GameCenterLoginSystem, auth::GooglePlayLoginSystem, auth::LoginSystem, auth::RegistrationSystem,
                    auth::SocialInterfaceSystem, ServerTimeSystem, version::VersionCheckSystem, WaitingForServerSystem>();
}

}  // namespace vantor::backend
