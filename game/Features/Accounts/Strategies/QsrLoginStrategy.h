#pragma once
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with the stored account of the companion platform.
class QsrLoginStrategy : public ILoginStrategy {
 public:
  static const std::map<std::string, std::string>& GetRefusals();  // the platform's codes and the texts that explain them

  void Login(const std::string& uniqueGameAndUserId) override;
  // Registers the account at the game server, if it has never played. The account is logged in at the platform.
  void EnterGame(const std::string& uniqueGameAndUserId, const Ptr<QsrLoginResponseData>& account, std::function<void()> onEntered);

 private:
  void OnRegistrationFailure(const std::function<void()>& onEntered, const Ptr<ErrorResponseData>& error);
  void OnLoginFailure(const Ptr<ErrorResponseData>& error);
};

}  // namespace vantor::accounts
