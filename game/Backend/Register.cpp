#include "game/Backend/Register.h"

#include "game/Backend/Friends/InvitedFriendsSystem.h"
#include "game/Backend/Mock/MockBackendBehaviour.h"
#include "game/Backend/ServerBackendBehaviour.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Core/Systems.h"

namespace vantor::backend {

void Register() {
  Types::Register<mock::MockBackendBehaviour, ServerBackendBehaviour>();
  Systems::Register<ServerTimeSystem, friends::InvitedFriendsSystem>();
}

}  // namespace vantor::backend
