#pragma once
#include "game/Backend/BackendSystem.h"
#include "game/Features/Accounts/Strategies/ILoginStrategy.h"

namespace vantor::backend::auth {
struct LoginData;
struct QsrLoginResponseData;
}  // namespace vantor::backend::auth

namespace vantor::accounts {

using namespace backend::auth;

// Logs this device in whenever the game starts, and when the player gives a name and a password.
class LoginSystem : public BackendSystemSingleton<LoginSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(LoginSystem, BASE(BackendSystem))

 private:
  void OnAuthenticate();
  void Use(const Ptr<ILoginStrategy>& strategy);
  Ptr<ILoginStrategy> SelectLoginStrategy(bool isNewDevice) const;
  void OnLogin(const Ptr<LoginData>& data);
  void OnLoggedIn(const Ptr<LoginData>& data, const std::string& id, const Ptr<QsrLoginResponseData>& account);

  Ptr<ILoginStrategy> loginStrategy;  // the last one chosen
  bool hasAskedAgain = false;         // for a guest whom the server did not know
};

}  // namespace vantor::accounts
