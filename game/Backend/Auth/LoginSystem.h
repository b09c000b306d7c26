#pragma once
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::backend::auth {

// Logs this device in whenever the game starts. A new one gets an account without being asked for anything.
class LoginSystem : public core::GameSystemSingleton<LoginSystem> {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(LoginSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

 private:
  void OnAuthenticate();
  void Register();
  void Start();
};

}  // namespace vantor::backend::auth
