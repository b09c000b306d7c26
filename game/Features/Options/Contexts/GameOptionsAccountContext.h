#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Options/Utils/Choices.h"
#include "game/Shell/GameContext.h"

namespace vantor::ui {
class SupportContext;
}

namespace vantor::options {

// The account tab: logs in, registers and logs out at the companion platform, and links the game service and Facebook.
class GameOptionsAccountContext : public GameContext {
 public:
  GameOptionsAccountContext();
  ~GameOptionsAccountContext() override;

  enum Tab { Quessar, GameCenter, Facebook };

  Property<bool> AccountMenuQuessar{true}, AccountMenuGamecenter, AccountMenuFacebook;
  Property<bool> IsShown;     // offline, the tab is only shown to players whom an info screen has sent here
  Property<bool> HasQuessar;  // whether there is a companion platform
  Property<bool> HasPasswordPage;

  Property<bool> QuessarLoggedIn;
  Property<bool> HasOtherGuests;                       // whose headquarters can only be reached by logging out
  Property<bool> QuessarLogin{true}, QuessarRegister;  // which form is shown
  Property<std::string> QuessarLoginUsername, QuessarLoginPassword;
  Property<std::string> QuessarRegisterUsername, QuessarRegisterEmail, QuessarRegisterPassword, QuessarRegisterPasswordCheck;
  Property<bool> QuessarRegisterTermsAndConditionsAccpeted, QuessarRegisterPrivacyAccepted, QuessarRegisterNewsletterAccepted;

  Property<bool> GameCenterLoggedIn;
  Property<std::string> GameCenterUsername;

  Property<bool> FacebookLoggedIn, FacebookConnected;
  Property<std::string> FacebookUsername, FacebookUserPicture;

  Ptr<ui::SupportContext> SupportContext;

  void SelectTab(int tab) { Choose(tab, {&AccountMenuQuessar, &AccountMenuGamecenter, &AccountMenuFacebook}); }
  void SelectForm(int form) { Choose(form, {&QuessarLogin, &QuessarRegister}); }
  void OnQuessarSubmit();
  void OnQuessarLogout();
  void OnJumpToTermsAndConditions();
  void OnJumpToPrivacy();
  void OnPasswordRecovery();
  void OnGameCenterSubmit();
  void OnGameCenterDisconnect();
  void OnFacebookSubmit();
  void OnFacebookLocalFBLogin();
  void OnFacebookDisconnect();
  FIELDS_IN_SOURCE(GameOptionsAccountContext)

 private:
  void SetEventListeners() override;
  void OnUpdateMenus();
  void SetupQuessarMenu();
  void SetupGameCenterMenu();
  void SetupFacebookMenu();
  void QuessarLoginSubmit();
  void QuessarRegisterSubmit();
  bool IsValidRegisterData() const;
};

}  // namespace vantor::options
