#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"

namespace vantor::accounts {

AnonymousLoginStrategy::AnonymousLoginStrategy() { AuthStorage::IsAnonymous = true; }

void AnonymousLoginStrategy::Login(const std::string& uniqueGameAndUserId) {
  Logger(this).LogInfo("[AnonymousLoginStrategy] Login");
  AuthStorage::Token.Set("");
  if (StartNewGame) return Create(uniqueGameAndUserId);
  AuthStorage::PlayAnonymouslyAs(uniqueGameAndUserId);
  EventManager->QueueEvent(AuthEvent::AuthenticatedAnonymously);
  Start();
}

// The id is only stored once the server has accepted it.
void AnonymousLoginStrategy::Create(const std::string& uniqueGameAndUserId) {
  AuthStorage::UniqueGameAndUserId.Delete();
  const auto onCreated = [=, this] {
    Logger(this).LogInfo("[AnonymousLoginStrategy.OnCreateLoginSuccess]");
    AuthStorage::UniqueGameAndUserId.Set(uniqueGameAndUserId);
    AuthStorage::PlayAnonymouslyAs(uniqueGameAndUserId);
    EventManager->QueueEvent(AuthEvent::Authenticated);
    EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  };
  Backend->Auth->Play(std::string(ToLanguageCode(Device::Current().Language)), uniqueGameAndUserId, Guarded(this, onCreated),
                      Backend->DefaultError(MessageErrorCodes::BACKEND_USER_PLAY));
}

}  // namespace vantor::accounts
