#pragma once
#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::options {

// A stand-alone login at the companion platform, behind a notice that the player has to acknowledge.
class SeparateLoginContext : public GameWindowContext {
 public:
  static constexpr const char* SeparateLoginWindowId = "SeparateLogin";

  Property<std::string> QuessarLoginUsername, QuessarLoginPassword;
  Property<bool> IsAcknowledged;

  void OnAcknowledge() { IsAcknowledged = true; }
  void OnQuessarLoginSubmit() {
    Logger(this).LogDebug("Login as {0}", QuessarLoginUsername.Get());
    backend::auth::AuthUtils::SubmitQuessarLogin(GetEventManager(), QuessarLoginUsername, QuessarLoginPassword);
  }
  void OnPasswordRecovery(const std::string& url) { Browser::Open(url); }
  FIELDS(SeparateLoginContext, BASE(GameWindowContext), QuessarLoginUsername, QuessarLoginPassword, IsAcknowledged, OnAcknowledge,
         OnQuessarLoginSubmit, OnPasswordRecovery)
};

}  // namespace vantor::options
