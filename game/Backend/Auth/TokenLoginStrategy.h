#pragma once
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

// Logs in with a stored token from the server.
class TokenLoginStrategy : public ILoginStrategy {
 public:
  void Login(const std::string&) override {
    AuthStorage::Authenticated = false;
    Start();
  }
};

}  // namespace vantor::backend::auth
