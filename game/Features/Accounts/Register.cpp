#include "game/Features/Accounts/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Accounts/Contexts/LoginWindowContext.h"
#include "game/Features/Accounts/Systems/GameCenterLoginSystem.h"
#include "game/Features/Accounts/Systems/GooglePlayLoginSystem.h"
#include "game/Features/Accounts/Systems/LoginSystem.h"
#include "game/Features/Accounts/Systems/RegistrationSystem.h"
#include "game/Features/Accounts/Systems/SocialInterfaceSystem.h"

namespace vantor::accounts {

void Register() {
  Types::Register<LoginWindowContext>();
  Systems::Register<GameCenterLoginSystem, GooglePlayLoginSystem, LoginSystem, RegistrationSystem, SocialInterfaceSystem>();
}

}  // namespace vantor::accounts
