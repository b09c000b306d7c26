#pragma once
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with a stored token from the server.
class TokenLoginStrategy : public ILoginStrategy {
 public:
  void Login(const std::string&) override {
    Logger(this).LogInfo("[TokenLoginStrategy.Login]");
    Start(AuthStorage::GetAccount());
  }
};

}  // namespace vantor::accounts
