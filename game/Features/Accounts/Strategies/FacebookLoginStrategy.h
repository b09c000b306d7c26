#pragma once
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with the account that is linked to the player's Facebook identity.
class FacebookLoginStrategy : public ILoginStrategy {
 public:
  // Another account than the stored one. If Facebook's player has none yet, a new game begins.
  explicit FacebookLoginStrategy(bool takesOver = false) : takesOver(takesOver) {}

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnFacebookLoginSuccess();
  void OnFacebookLoginError();
  void OnLoginWithFacebookInBackendSuccess(const FacebookRegisterResponseData& answer);

  const bool takesOver;
  Account account;
  Ptr<ILoginStrategy> newGame;
};

}  // namespace vantor::accounts
