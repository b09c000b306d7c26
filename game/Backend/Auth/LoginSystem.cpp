#include "game/Backend/Auth/LoginSystem.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/IBackendAuth.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"

namespace vantor::backend::auth {

void LoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(AuthAction::Authenticate, &LoginSystem::OnAuthenticate);
}

// An account that was linked to another network has a token; all others are known by the device's id alone.
void LoginSystem::OnAuthenticate() {
  if (!Backend || AuthStorage::Authenticated) return EventManager->QueueEvent(AuthEvent::Authenticated);
  AuthStorage::IsAnonymous = AuthStorage::Token.Get().empty();
  if (!AuthStorage::IsAnonymous) return Start();
  const auto id = AuthStorage::UniqueGameAndUserId.Get();
  if (id.empty()) return Register();
  AuthStorage::PlayAnonymouslyAs(id);
  EventManager->QueueEvent(AuthEvent::AuthenticatedAnonymously);
  Start();
}

// The id is kept only once the server knows it.
void LoginSystem::Register() {
  const auto id = AuthStorage::GenerateNewUniqueGameAndUserId();
  const auto onRegistered = [=, this] {
    AuthStorage::UniqueGameAndUserId.Set(id);
    AuthStorage::PlayAnonymouslyAs(id);
    EventManager->QueueEvent(AuthEvent::Authenticated);
    EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  };
  Backend->Auth->Play(std::string(ToLanguageCode(Device::Current().Language)), id, Guarded(this, onRegistered),
                      Backend->DefaultError(MessageErrorCodes::BACKEND_USER_PLAY));
}

void LoginSystem::Start() {
  const auto onStarted = [this] {
    AuthStorage::Authenticated = true;
    EventManager->QueueEvent(AuthEvent::Authenticated);
  };
  Backend->Auth->Start({}, Guarded(this, onStarted), Backend->DefaultError(MessageErrorCodes::BACKEND_USER_NW_START));
}

}  // namespace vantor::backend::auth
