#include "game/Features/Accounts/Systems/LoginSystem.h"

#include "engine/Storage/Notifications.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Contexts/LoginWindowContext.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"
#include "game/Features/Accounts/Strategies/FacebookLoginStrategy.h"
#include "game/Features/Accounts/Strategies/QsrLoginStrategy.h"
#include "game/Features/Accounts/Strategies/TokenLoginStrategy.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

void LoginSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  Listen(AuthAction::Authenticate, &LoginSystem::OnAuthenticate);
  Listen(AuthAction::Login, &LoginSystem::OnLogin);
}

void LoginSystem::OnAuthenticate() {
  if (AuthStorage::Authenticated) return EventManager->QueueEvent(AuthEvent::Authenticated);
  // A server that does not know a guest may know him a moment later.
  const bool isRefused = loginStrategy && !loginStrategy->GiveWay();
  if (isRefused && (!AuthStorage::IsAnonymous || std::exchange(hasAskedAgain, true)))
    return LoginWindowContext::Open(LoginWindowContext::Guest::StartsAnew);
  if (const auto games = IGooglePlayGames::Instance; games && !games->IsConnected()) games->Connect([](bool) {});
  Notifications::Clear();  // the player is back and needs no reminder
  if (AuthUtils::IsDedicatedLoginActive()) {
    const bool wasGuest = AuthStorage::Password.Get().empty() && AuthStorage::Token.Get().empty();
    AuthStorage::Reset();
    if (const auto facebook = IFacebookLogin::Instance.Lock()) facebook->Logout();
    return LoginWindowContext::Open(wasGuest ? LoginWindowContext::Guest::GoesOn : LoginWindowContext::Guest::StartsAnew);
  }
  auto id = AuthStorage::UniqueGameAndUserId.Find();
  Use(SelectLoginStrategy(!id));
  if (!id) AuthStorage::UniqueGameAndUserId.Set(*(id = AuthUtils::GenerateNewUniqueGameAndUserId()));
  loginStrategy->Login(*id);
}

void LoginSystem::Use(const Ptr<ILoginStrategy>& strategy) {
  loginStrategy = strategy;
  strategy->EventManager = EventManager;
  strategy->Backend = Backend;
}

Ptr<ILoginStrategy> LoginSystem::SelectLoginStrategy(bool isNewDevice) const {
  const auto choose = [](const char* name, Ptr<ILoginStrategy> strategy) {
    Logger<LoginSystem>().LogInfo("[LoginSystem.OnAuthenticate] {0}", name);
    return strategy;
  };
  const auto has = [](const AccountText& text) { return !text.Get().empty(); };
  AuthStorage::IsAnonymous = false;
  if (has(AuthStorage::Token)) return choose("Token Login", New<TokenLoginStrategy>());
  if (AuthStorage::GetUseFBLogin() && has(AuthStorage::FB_PlayerID)) return choose("Facebook Login", New<FacebookLoginStrategy>());
  if (has(AuthStorage::UserName) && has(AuthStorage::Password)) return choose("Qsr Login", New<QsrLoginStrategy>());
  const auto anonymous = New<AnonymousLoginStrategy>();
  anonymous->StartNewGame = isNewDevice;
  return choose("Anonymous Login", anonymous);
}

// --- With a name and a password that the player has typed

// The running game goes on until the new login succeeds.
void LoginSystem::OnLogin(const Ptr<LoginData>& data) {
  Logger(this).LogInfo("[LoginSystem.OnAuthenticate] Qsr UI Login");
  const auto id = AuthUtils::GenerateNewUniqueGameAndUserId();  // the old one may belong to another player of this device
  const auto explain = [](const std::string& text) {
    WindowUtils::ShowInformationDialog(options::GameOptionsConstants::errorWindowTitle, text);
  };
  Do(
      {.Name = "log in",
       .ErrorCode = MessageErrorCodes::BACKEND_USER_LOGIN,
       .Refusals = QsrLoginStrategy::GetRefusals(),
       .Explain = explain,
       .Undo = [this] { EventManager->FireImmediately(hourglass::HourglassEvents::CloseWindow); }},
      [=, this](const auto& onDone, const auto& onError) { Backend->Auth->LoginQsr(data->Username, data->Password, id, onDone, onError); },
      &LoginSystem::OnLoggedIn, data, id);
}

void LoginSystem::OnLoggedIn(const Ptr<LoginData>& data, const std::string& id, const Ptr<QsrLoginResponseData>& account) {
  AuthStorage::UserName.Set(data->Username);
  const auto strategy = New<QsrLoginStrategy>();
  Use(strategy);
  strategy->EnterGame(id, account, [] { AuthUtils::ShowRestart(); });
}

}  // namespace vantor::accounts
