#pragma once
#include "game/Backend/Auth/ILoginStrategy.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::auth {

struct LoginData;

// Logs this device in whenever the game starts, and when the player gives a name and a password.
class LoginSystem : public BackendSystemSingleton<LoginSystem> {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(LoginSystem, BASE(BackendSystem))

 private:
  void OnAuthenticate(const core::GameEvent& event);
  Ptr<ILoginStrategy> SelectLoginStrategy(const Ptr<LoginData>& loginData, bool isNewDevice) const;

  Ptr<ILoginStrategy> loginStrategy;
};

}  // namespace vantor::backend::auth
