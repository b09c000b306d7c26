#include "game/Features/Accounts/Strategies/FacebookLoginStrategy.h"

#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"
#include "game/Features/Accounts/Strategies/TokenLoginStrategy.h"
#include "game/Shell/SceneManager.h"

namespace vantor::accounts {

void FacebookLoginStrategy::Login(const std::string&) {
  const auto facebook = IFacebookLogin::Instance.Lock();
  if (!facebook) return OnFacebookLoginError();
  if (facebook->IsLoggedIn()) return OnFacebookLoginSuccess();
  facebook->Login(Guarded(this, [this] { OnFacebookLoginSuccess(); }), Guarded(this, [this] { OnFacebookLoginError(); }));
}

void FacebookLoginStrategy::OnFacebookLoginSuccess() {
  IFacebookLogin::Instance->LoginWithFacebookInBackend(Guarded(this, [this] { OnLoginWithFacebookInBackendSuccess(); }));
}

void FacebookLoginStrategy::OnLoginWithFacebookInBackendSuccess() {
  if (AuthStorage::Token.Get().empty())
    nextStrategy = New<AnonymousLoginStrategy>();
  else
    nextStrategy = New<TokenLoginStrategy>();
  nextStrategy->EventManager = EventManager;
  nextStrategy->Backend = Backend;
  nextStrategy->Login(AuthStorage::UniqueGameAndUserId.Get());
}

bool FacebookLoginStrategy::GiveWay() {
  AuthStorage::SetUseFBLogin(false);
  return true;
}

void FacebookLoginStrategy::OnFacebookLoginError() {
  Logger<FacebookLoginStrategy>().LogWarning("[FacebookLoginStrategy.OnFacebookLoginError]");
  GiveWay();
  shell::SceneManager::Instance->RestartGame();
}

}  // namespace vantor::accounts
