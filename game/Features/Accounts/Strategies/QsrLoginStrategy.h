#pragma once
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::accounts {

// Logs in with an account of the companion platform, and registers it at the game server if it has never played.
class QsrLoginStrategy : public ILoginStrategy {
 public:
  // Without data, it uses the stored name and password.
  explicit QsrLoginStrategy(Ptr<LoginData> loginData = nullptr) : loginData(std::move(loginData)) {}

  static const std::map<std::string, std::string>& GetRefusals();  // why a login may fail, and the texts that explain it, if any

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnLoginSuccess(Account account, const QsrLoginResponseData& answer);
  void OnRegistrationFailure(const Account& account, const Ptr<ErrorResponseData>& error);
  void StartInEitherSpelling(const Account& account);

  Ptr<LoginData> loginData;
  std::string typedName;
};

}  // namespace vantor::accounts
