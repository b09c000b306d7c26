#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"

namespace vantor::accounts {

void AnonymousLoginStrategy::Login(const std::string& uniqueGameAndUserId) {
  Logger(this).LogInfo("[AnonymousLoginStrategy] Login");
  Account guest{.UserName = uniqueGameAndUserId, .UniqueGameAndUserId = uniqueGameAndUserId};
  if (StartNewGame) return Create(guest);
  const auto stored = AuthStorage::GetAccount();
  if (stored.UserName == guest.UserName) guest.GC_PlayerID = stored.GC_PlayerID;
  EventManager->QueueEvent(AuthEvent::AuthenticatedAnonymously);
  Start(guest);
}

void AnonymousLoginStrategy::Create(const Account& guest) {
  const auto onCreated = [=, this] {
    Logger(this).LogInfo("[AnonymousLoginStrategy.OnCreateLoginSuccess]");
    OnAccepted(guest);
    EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  };
  Backend->Auth->Play(std::string(ToLanguageCode(Device::Current().Language)), guest.UniqueGameAndUserId, Guarded(this, onCreated),
                      OnRefused);
}

}  // namespace vantor::accounts
