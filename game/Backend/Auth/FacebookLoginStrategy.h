#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

// Asks Facebook who plays, and goes on with the account that is linked there.
class FacebookLoginStrategy : public ILoginStrategy {
 public:
  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnFacebookLoginSuccess();
  void OnFacebookLoginError();
  void OnLoginWithFacebookInBackendSuccess();

  Ptr<ILoginStrategy> nextStrategy;
};

}  // namespace vantor::backend::auth
