#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::accounts {

void ILoginStrategy::Start(const IBackendAuth::Fields& fields) {
  AuthStorage::Authenticated = false;  // whoever else has vouched for the player, the game server may not know the account any more
  const auto onStarted = [this] {
    Logger(this).LogInfo("[{0}.OnStartSuccess]", TypeName(typeid(*this)));
    AuthStorage::Authenticated = true;
    EventManager->QueueEvent(AuthEvent::Authenticated);
  };
  Backend->Auth->Start(fields, Guarded(this, onStarted), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_NW_START));
}

}  // namespace vantor::accounts
