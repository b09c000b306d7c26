#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::options {

class GameOptionsOptionsContext : public GameContext {
 public:
  Property<float> MusicVolume, SfxVolume;
  Property<bool> LeftHanded, RightHanded;
  Property<bool> UsSound, DeSound;
  Property<bool> BarsAll, BarsFew, BarsNone;
  Property<std::string> SelectedLanguage, SelectedLanguageFlag;
  FIELDS(GameOptionsOptionsContext, BASE(GameContext), MusicVolume, SfxVolume, LeftHanded, RightHanded, UsSound, DeSound, BarsAll, BarsFew,
         BarsNone, SelectedLanguage, SelectedLanguageFlag)
};

class GameOptionsAccountContext : public GameContext {
 public:
  Property<bool> AccountMenuQuessar{true}, AccountMenuGamecenter, AccountMenuFacebook;  // which tab is open

  Property<bool> QuessarLoggedIn;
  Property<bool> QuessarLogin;  // the form that is filled
  Property<std::string> QuessarLoginUsername, QuessarLoginPassword;
  Property<bool> QuessarRegister;
  Property<std::string> QuessarRegisterUsername, QuessarRegisterEmail, QuessarRegisterPassword, QuessarRegisterPasswordCheck;
  Property<bool> QuessarRegisterTermsAndConditionsAccpeted, QuessarRegisterPrivacyAccepted, QuessarRegisterNewsletterAccepted;

  Property<bool> GameCenterLoggedIn;
  Property<std::string> GameCenterUsername;

  Property<bool> FacebookLoggedIn, FacebookConnected;
  Property<std::string> FacebookUsername, FacebookUserPicture;
  FIELDS(GameOptionsAccountContext, BASE(GameContext), AccountMenuQuessar, AccountMenuGamecenter, AccountMenuFacebook, QuessarLoggedIn,
         QuessarLogin, QuessarLoginUsername, QuessarLoginPassword, QuessarRegister, QuessarRegisterUsername, QuessarRegisterEmail,
         QuessarRegisterPassword, QuessarRegisterPasswordCheck, QuessarRegisterTermsAndConditionsAccpeted, QuessarRegisterPrivacyAccepted,
         QuessarRegisterNewsletterAccepted, GameCenterLoggedIn, GameCenterUsername, FacebookLoggedIn, FacebookConnected, FacebookUsername,
         FacebookUserPicture)
};

class GameOptionsMoreContext : public GameContext {
 public:
  Property<bool> MoreMenuTermsAndConditions{true}, MoreMenuAbout, MoreMenuPrivacy;  // which tab is open
  FIELDS(GameOptionsMoreContext, BASE(GameContext), MoreMenuTermsAndConditions, MoreMenuAbout, MoreMenuPrivacy)
};

class GameOptionsRootContext : public GameContext {
 public:
  Property<bool> OptionsMenu{true}, AccountMenu, MoreMenu;  // which tab is open
  Ptr<GameOptionsOptionsContext> OptionsContext = AddSubContext<GameOptionsOptionsContext>();
  Ptr<GameOptionsAccountContext> AccountContext = AddSubContext<GameOptionsAccountContext>();
  Ptr<GameOptionsMoreContext> MoreContext = AddSubContext<GameOptionsMoreContext>();
  FIELDS(GameOptionsRootContext, BASE(GameContext), OptionsMenu, AccountMenu, MoreMenu, OptionsContext, AccountContext, MoreContext)
};

}  // namespace vantor::options
