#pragma once
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with the account that is linked to the player's Facebook identity.
class FacebookLoginStrategy : public ILoginStrategy {
 public:
  void Login(const std::string& uniqueGameAndUserId) override;
  bool GiveWay() override;

 private:
  void OnFacebookLoginSuccess();
  void OnFacebookLoginError();
  void OnLoginWithFacebookInBackendSuccess();

  Ptr<ILoginStrategy> nextStrategy;
};

}  // namespace vantor::accounts
