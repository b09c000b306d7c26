#pragma once
#include <set>

#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/ServerSettings.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::accounts {

using namespace backend;
using namespace backend::auth;

// Lets the player continue as a guest or log in to an account.
class LoginWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Login";

  Property<std::string> QuessarLoginUsername, QuessarLoginPassword;
  Property<bool> HasFacebook{bool(IFacebookLogin::Instance)};
  Property<bool> HasQuessar{!ServerSettings::Current().CompanionPlatform.empty()};
  Property<bool> HasCompanionPage{!ServerSettings::Current().CompanionPage.empty()};
  Property<bool> HasPasswordPage{!ServerSettings::Current().PasswordPage.empty()};

  static void Open(const std::string& refusedGuest = "");
  void OnGuestLoginButtonClicked();
  void OnLoginButtonClicked();
  void OnFacebookLoginButtonClicked();
  void OnGameCenterLoginButtonClicked();
  void OnQuessarButtonClicked();
  void OnPasswordRecoveryButtonClicked();
  FIELDS(LoginWindowContext, BASE(GameWindowContext), QuessarLoginUsername, QuessarLoginPassword, HasFacebook, HasQuessar, HasCompanionPage,
         HasPasswordPage, OnGuestLoginButtonClicked, OnLoginButtonClicked, OnFacebookLoginButtonClicked, OnGameCenterLoginButtonClicked,
         OnQuessarButtonClicked, OnPasswordRecoveryButtonClicked)

 private:
  void PlayAs(const std::string& guest);
  void AskToTryAgain();

  std::set<std::string> refusedGuests;  // the server lets them in no more, or not at the moment
};

}  // namespace vantor::accounts
