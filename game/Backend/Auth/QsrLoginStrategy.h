#pragma once
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/ILoginStrategy.h"

namespace vantor::backend::auth {

// Logs in with an account of the companion platform: using entered or stored credentials.
class QsrLoginStrategy : public ILoginStrategy {
 public:
  explicit QsrLoginStrategy(Ptr<LoginData> loginData = nullptr) : loginData(std::move(loginData)) {}

  void Login(const std::string& uniqueGameAndUserId) override;

 private:
  void OnLoginSuccess(const std::string& uniqueGameAndUserId, const Ptr<QsrLoginResponseData>& account);
  void OnRegistrationSuccess();
  void OnRegistrationFailure(const Ptr<ErrorResponseData>& error);
  void FinishLogin(bool isNewAccount);
  void OnLoginFailure(const Ptr<ErrorResponseData>& error);

  Ptr<LoginData> loginData;
};

}  // namespace vantor::backend::auth
