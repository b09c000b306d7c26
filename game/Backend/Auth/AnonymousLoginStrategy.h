#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

// Logs in without prompting, using the device's own id as the account.
class AnonymousLoginStrategy : public ILoginStrategy {
 public:
  AnonymousLoginStrategy();

  bool StartNewGame = false;  // the server does not know the id yet

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void Create(const std::string& uniqueGameAndUserId);
};

}  // namespace vantor::backend::auth
