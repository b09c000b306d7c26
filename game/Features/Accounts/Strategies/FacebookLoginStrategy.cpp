#include "game/Features/Accounts/Strategies/FacebookLoginStrategy.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"

namespace vantor::accounts {

void FacebookLoginStrategy::Login(const std::string& id) {
  account = takesOver ? Account{.UserName = id, .UniqueGameAndUserId = id} : AuthStorage::GetAccount();
  const auto facebook = IFacebookLogin::Instance.Lock();
  if (!facebook) return OnFacebookLoginError();
  if (facebook->IsLoggedIn()) return OnFacebookLoginSuccess();
  facebook->Login(Guarded(this, [this] { OnFacebookLoginSuccess(); }), Guarded(this, [this] { OnFacebookLoginError(); }));
}

void FacebookLoginStrategy::OnFacebookLoginSuccess() {
  account.FB_PlayerID = IFacebookLogin::Instance->GetPlayerId();
  const auto onSuccess = [this](const auto& answer) { OnLoginWithFacebookInBackendSuccess(*answer); };
  IFacebookLogin::Instance->LoginWithFacebookInBackend(account, takesOver ? 1 : 0, Guarded(this, onSuccess), OnRefused);
}

void FacebookLoginStrategy::OnLoginWithFacebookInBackendSuccess(const FacebookRegisterResponseData& answer) {
  if (answer.IsAccount()) {
    account.UserName = answer.ScreenName;
    account.Token = answer.AccessToken;
    return Start(account);
  }
  if (!takesOver) return Refuse("ONLY_LINKED", "Facebook's player has no other account than this device's.");
  newGame = New<AnonymousLoginStrategy>(true);
  newGame->EventManager = EventManager;
  newGame->Backend = Backend;
  newGame->OnAccepted = Guarded(this, [this](const Account&) { OnAccepted(account); });
  newGame->OnRefused = OnRefused;
  newGame->Login(account.UniqueGameAndUserId);
}

// The player is not asked again at each start.
void FacebookLoginStrategy::OnFacebookLoginError() {
  Logger<FacebookLoginStrategy>().LogWarning("[FacebookLoginStrategy.OnFacebookLoginError]");
  AuthStorage::SetUseFBLogin(false);
  Refuse("NO_FACEBOOK", "The player is not logged in to Facebook.");
}

}  // namespace vantor::accounts
