#pragma once
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in without prompting, using the device's own id as the account.
class AnonymousLoginStrategy : public ILoginStrategy {
 public:
  explicit AnonymousLoginStrategy(bool startNewGame = false) : StartNewGame(startNewGame) {}

  bool StartNewGame;  // the server does not know the id yet

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void Create(const Account& guest);
};

}  // namespace vantor::accounts
