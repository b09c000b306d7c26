#pragma once
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

// Goes on with the account that the server gave a token for.
class TokenLoginStrategy : public ILoginStrategy {
 public:
  void Login(const std::string&) override {
    AuthStorage::Authenticated = false;
    Start();
  }
};

}  // namespace vantor::backend::auth
