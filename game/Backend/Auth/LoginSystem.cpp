/*
 * Turns the authenticate and login events into one login attempt. It picks a strategy from the
 * entered or the stored credentials, hands it the event manager and the backend, and runs it with
 * the id of this device. Without entered credentials, a running session is only announced again,
 * and an active dedicated login opens the login window instead of running a strategy.
 */
#include "game/Backend/Auth/LoginSystem.h"

#include "engine/Storage/Notifications.h"
#include "game/Backend/Auth/AnonymousLoginStrategy.h"
#include "game/Backend/Auth/AuthUtils.h"
#include "game/Backend/Auth/FacebookLoginStrategy.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/Auth/LoginWindowContext.h"
#include "game/Backend/Auth/QsrLoginStrategy.h"
#include "game/Backend/Auth/TokenLoginStrategy.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend::auth {

void LoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(AuthAction::Authenticate, &LoginSystem::OnAuthenticate);
  Listen(AuthAction::Login, &LoginSystem::OnAuthenticate);
}

void LoginSystem::OnAuthenticate(const core::GameEvent& event) {
  const auto loginData = event.EventData.AsOr<Ptr<LoginData>>({});
  // Entered credentials get past this check, so a player can change accounts while a session is
  // running.
  if (AuthStorage::Authenticated && !loginData) return EventManager->QueueEvent(AuthEvent::Authenticated);
  if (const auto games = IGooglePlayGames::Instance; games && !games->IsConnected()) games->Connect([](bool) {});
  Notifications::Clear();  // the player is back and needs no reminder
  if (!loginData && AuthUtils::IsDedicatedLoginActive()) {
    AuthStorage::Reset();
    if (const auto facebook = IFacebookLogin::Instance.Lock()) facebook->Logout();
    return LoginWindowContext::Open();
  }
  // A missing id marks a new device. It has to be looked up before the strategy is selected and
  // before a new id is stored, or the anonymous login would not learn that it should start a new
  // game.
  auto id = AuthStorage::UniqueGameAndUserId.Find();
  loginStrategy = SelectLoginStrategy(loginData, !id);
  // Both members have to be set before Login, which may use them at once.
  loginStrategy->EventManager = EventManager;
  loginStrategy->Backend = Backend;
  if (!id) AuthStorage::UniqueGameAndUserId.Set(*(id = AuthUtils::GenerateNewUniqueGameAndUserId()));
  loginStrategy->Login(*id);
}

// Credentials that were just entered take precedence over stored ones.
Ptr<ILoginStrategy> LoginSystem::SelectLoginStrategy(const Ptr<LoginData>& loginData, bool isNewDevice) const {
  const auto choose = [](const char* name, Ptr<ILoginStrategy> strategy) {
    Logger<LoginSystem>().LogInfo("[LoginSystem.OnAuthenticate] {0}", name);
    return strategy;
  };
  const auto has = [](const AccountText& text) { return !text.Get().empty(); };
  AuthStorage::IsAnonymous = false;
  if (loginData) return choose("Qsr UI Login", New<QsrLoginStrategy>(loginData));
  // The order decides when several credentials are stored: a device with a token, a name and a
  // password uses the token. Facebook needs both its flag and a stored player id, otherwise the
  // choice moves on to the name and password.
  if (has(AuthStorage::Token)) return choose("Token Login", New<TokenLoginStrategy>());
  if (AuthStorage::GetUseFBLogin() && has(AuthStorage::FB_PlayerID)) return choose("Facebook Login", New<FacebookLoginStrategy>());
  if (has(AuthStorage::UserName) && has(AuthStorage::Password)) return choose("Qsr Login", New<QsrLoginStrategy>());
  const auto anonymous = New<AnonymousLoginStrategy>();
  anonymous->StartNewGame = isNewDevice;
  return choose("Anonymous Login", anonymous);
}

}  // namespace vantor::backend::auth
