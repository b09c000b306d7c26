#pragma once
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in without prompting, using the device's own id as the account.
class AnonymousLoginStrategy : public ILoginStrategy {
 public:
  AnonymousLoginStrategy();

  bool StartNewGame = false;  // the server does not know the id yet

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void Create(const std::string& uniqueGameAndUserId);
};

}  // namespace vantor::accounts
