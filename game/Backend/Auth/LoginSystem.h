#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::auth {

struct LoginData;
struct QsrLoginResponseData;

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
};

}  // namespace vantor::backend::auth
