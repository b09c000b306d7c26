#pragma once
#include "engine/Net/Browser.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::options {

// A stand-alone login at the companion platform, behind a notice that the player has to acknowledge.
class SeparateLoginContext : public GameWindowContext {
 public:
  static constexpr const char* SeparateLoginWindowId = "SeparateLogin";

  Property<std::string> QuessarLoginUsername, QuessarLoginPassword;
  Property<bool> IsAcknowledged;
  Property<bool> HasPasswordPage{!backend::ServerSettings::Current().PasswordPage.empty()};

  void OnAcknowledge() { IsAcknowledged = true; }
  void OnQuessarLoginSubmit() {
    Logger(this).LogDebug("Login as {0}", QuessarLoginUsername.Get());
    accounts::AuthUtils::SubmitQuessarLogin(GetEventManager(), QuessarLoginUsername, QuessarLoginPassword);
  }
  void OnPasswordRecovery() { Browser::Open(backend::ServerSettings::Current().PasswordPage); }
  FIELDS(SeparateLoginContext, BASE(GameWindowContext), QuessarLoginUsername, QuessarLoginPassword, IsAcknowledged, HasPasswordPage,
         OnAcknowledge, OnQuessarLoginSubmit, OnPasswordRecovery)
};

}  // namespace vantor::options
