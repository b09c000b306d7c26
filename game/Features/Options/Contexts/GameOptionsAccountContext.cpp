/*
 * Fills the account tab from the stored login data, the server settings and the device's services,
 * and turns its buttons into queued events or dialogs. Account changes and menu updates refresh
 * the three menus together, while a social-network login refreshes only the game service's menu.
 * Logins, registrations and links are not carried out here: the handlers check the input, queue an
 * event and leave the work to its listeners. What the menus show is derived again from the stored
 * ids, so an id has to change before its menu is set up.
 */
#include "game/Features/Options/Contexts/GameOptionsAccountContext.h"

#include "engine/Net/Browser.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/GameServices.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/StartOptions.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Features/Options/Events/GameOptionsEvents.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Features/SocialNetwork/Networks/SocialFacebook.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Contexts/SupportContext.h"
#include "game/UI/ValidationRules.h"

namespace vantor::options {

using accounts::AuthUtils;
using backend::auth::AuthAction;
using backend::auth::AuthStorage;
using backend::auth::IFacebookLogin;
using backend::auth::IGooglePlayGames;
using socialnetwork::SocialNetworkEvent;
using socialnetwork::SocialNetworkType;
using socialnetwork::SocialNetworkUIEvent;
using ui::ValidationRules;

FIELDS_OF(GameOptionsAccountContext, BASE(GameContext), AccountMenuQuessar, AccountMenuGamecenter, AccountMenuFacebook, IsShown, HasQuessar,
          HasPasswordPage, QuessarLoggedIn, HasOtherGuests, QuessarLogin, QuessarLoginUsername, QuessarLoginPassword, QuessarRegister,
          QuessarRegisterUsername, QuessarRegisterEmail, QuessarRegisterPassword, QuessarRegisterPasswordCheck,
          QuessarRegisterTermsAndConditionsAccpeted, QuessarRegisterPrivacyAccepted, QuessarRegisterNewsletterAccepted, GameCenterLoggedIn,
          GameCenterUsername, FacebookLoggedIn, FacebookConnected, FacebookUsername, FacebookUserPicture, SupportContext, SelectTab,
          SelectForm, OnQuessarSubmit, OnQuessarLogout, OnJumpToTermsAndConditions, OnJumpToPrivacy, OnPasswordRecovery, OnGameCenterSubmit,
          OnGameCenterDisconnect, OnFacebookSubmit, OnFacebookLocalFBLogin, OnFacebookDisconnect)

GameOptionsAccountContext::GameOptionsAccountContext() : SupportContext(AddSubContext<ui::SupportContext>()) {}
// Defined here, where ui::SupportContext is a complete type; the header only declares it.
GameOptionsAccountContext::~GameOptionsAccountContext() = default;

void GameOptionsAccountContext::SetEventListeners() {
  Listen(backend::auth::AuthEvent::AccountChanged, &GameOptionsAccountContext::OnUpdateMenus);
  Listen(GameOptionsEvents::UpdateMenus, &GameOptionsAccountContext::OnUpdateMenus);
  Listen(SocialNetworkEvent::LoggedIn, &GameOptionsAccountContext::SetupGameCenterMenu);
}

void GameOptionsAccountContext::OnUpdateMenus() {
  // Only ever switched on here, so a tab that the root context has revealed by a jump stays
  // visible through later updates.
  if (!StartOptions::Current().Server.empty()) IsShown = true;
  HasQuessar = !backend::ServerSettings::Current().CompanionPlatform.empty();
  HasPasswordPage = !backend::ServerSettings::Current().PasswordPage.empty();
  // The companion platform's tab is the one selected at the start. Without a platform it would
  // have nothing to offer, so the selection moves on to the game service.
  if (AccountMenuQuessar && !HasQuessar) SelectTab(GameCenter);
  SetupQuessarMenu();
  SetupGameCenterMenu();
  SetupFacebookMenu();
}

// --- The companion platform

void GameOptionsAccountContext::SetupQuessarMenu() {
  QuessarLoggedIn = AuthStorage::IsConnectedToQsr();
  QuessarLoginUsername =
      QuessarLoggedIn ? player::PlayerConversion::ToGuestIfNecessary(AuthStorage::UserName.Get(), backend::GetBackend()->PlayerId) : "";
  // One stored guest is not enough to count as another; the hint needs at least two, and no login
  // at the companion platform.
  HasOtherGuests = !QuessarLoggedIn && AuthStorage::GetGuests().size() > 1;
}

// The same button serves both forms, and the flags set by SelectForm decide which one is
// submitted.
void GameOptionsAccountContext::OnQuessarSubmit() {
  if (QuessarLogin)
    QuessarLoginSubmit();
  else if (QuessarRegister)
    QuessarRegisterSubmit();
}

// The current account stays authenticated until another has taken its place.
void GameOptionsAccountContext::QuessarLoginSubmit() {
  Logger(this).LogDebug("Login as {0}", QuessarLoginUsername.Get());
  if (!AuthUtils::IsValidLoginData(QuessarLoginUsername, QuessarLoginPassword)) return;
  const auto login = New<backend::auth::LoginData>();
  login->Username = QuessarLoginUsername;
  login->Password = QuessarLoginPassword;

  // The callback holds the event manager and the filled login data itself instead of this context,
  // so it does not depend on the tab still existing when the dialog is answered. The data is
  // copied before the dialog opens, and Login is queued only from the OK button.
  const auto logIn = [events = EventManager, login] { events->QueueEvent(AuthAction::Login, login); };
  WindowUtils::ShowDialog({.Title = GameOptionsConstants::errorWindowTitle,
                           .Text = GameOptionsConstants::errorOverwriteExistingAccount,
                           .Okay = {.Text = "OK", .Callback = logIn}});
}

bool GameOptionsAccountContext::IsValidRegisterData() const {
  // The rules are tried in this order and stop at the first that fails. The newsletter is not
  // among them, since it is a free choice that is merely passed on.
  return ValidationRules::IsValidUsername(QuessarRegisterUsername) && ValidationRules::IsValidEmail(QuessarRegisterEmail) &&
         ValidationRules::IsValidPassword(QuessarRegisterPassword) &&
         ValidationRules::IsValidPasswordCheck(QuessarRegisterPassword, QuessarRegisterPasswordCheck) &&
         ValidationRules::IsTermsAndConditionsAccepted(QuessarRegisterTermsAndConditionsAccpeted) &&
         ValidationRules::IsPrivacyAccepted(QuessarRegisterPrivacyAccepted);
}

void GameOptionsAccountContext::QuessarRegisterSubmit() {
  Logger(this).LogDebug("Register as {0}, {1}: terms {2}, privacy {3}, newsletter {4}", QuessarRegisterUsername.Get(),
                        QuessarRegisterEmail.Get(), QuessarRegisterTermsAndConditionsAccpeted.Get(), QuessarRegisterPrivacyAccepted.Get(),
                        QuessarRegisterNewsletterAccepted.Get());
  if (!IsValidRegisterData()) return;
  const auto data = New<backend::auth::RegisterData>();
  data->Username = QuessarRegisterUsername;
  data->Email = QuessarRegisterEmail;
  data->Password = QuessarRegisterPassword;
  // This is the language of the device, not the one picked in the settings tab.
  data->Language = ToLanguageCode(Device::Current().Language);
  data->Newsletter = QuessarRegisterNewsletterAccepted;
  EventManager->QueueEvent(AuthAction::Register, data);
}

void GameOptionsAccountContext::OnQuessarLogout() { AuthUtils::AskToResetProfile(); }

// The root context listens for this event and for JumpToPrivacy, and answers by switching to its
// third tab and the matching page there.
void GameOptionsAccountContext::OnJumpToTermsAndConditions() { EventManager->FireImmediately(GameOptionsEvents::JumpToTermsAndConditions); }
void GameOptionsAccountContext::OnJumpToPrivacy() { EventManager->FireImmediately(GameOptionsEvents::JumpToPrivacy); }
void GameOptionsAccountContext::OnPasswordRecovery() { Browser::Open(backend::ServerSettings::Current().PasswordPage); }

// --- The device's game service

void GameOptionsAccountContext::SetupGameCenterMenu() {
  // A service that does not exist on this device counts the same as one without a player: both
  // give nullopt.
  const auto findPlayer = [](const auto& service) { return service ? service->GetCurrentPlayer() : std::nullopt; };
  const auto linkedId = AuthStorage::GC_PlayerID.Get();
  const auto atGameCenter = findPlayer(backend::auth::IGameCenter::Instance);
  // Two things are needed: a stored link and a player at one of the services. With a stored id but
  // nobody signed in, the menu shows no login.
  GameCenterLoggedIn = !linkedId.empty() && (findPlayer(IGooglePlayGames::Instance) || atGameCenter);
  // Only Game Center supplies a name here. With a player at Google Play Games alone, the stored id
  // is shown in place of a name.
  GameCenterUsername = !GameCenterLoggedIn ? "" : atGameCenter ? atGameCenter->Name : linkedId;
}

void GameOptionsAccountContext::OnGameCenterSubmit() {
  const auto link = [this](bool isConnected) {
    if (!isConnected) return WindowUtils::ShowInformationDialog("Options.GameService", "Options.GameService.Failed");
    EventManager->QueueEvent(SocialNetworkUIEvent::ConnectToNetworkClicked, SocialNetworkType::GooglePlay);
  };
  const auto& service = IGooglePlayGames::Instance;
  // There are three cases. Without a service, link(false) shows the failure dialog; with a
  // connected one, link(true) queues the event at once; otherwise Connect runs first and hands its
  // result to link. As link uses this context and may run later, it goes through Guarded.
  service && !service->IsConnected() ? service->Connect(Guarded(this, link)) : link(bool(service));
}

// Without another login the account could not be reached again.
void GameOptionsAccountContext::OnGameCenterDisconnect() {
  const auto account = AuthStorage::GetAccount();
  // True for an account that is no guest and has neither a password nor a Facebook id, so that the
  // game service is all it has. Such an account gets the question about resetting the profile
  // instead of being unlinked.
  const bool isOnlyLogin = !account.IsGuest() && account.Password.empty() && account.FB_PlayerID.empty();
  if (isOnlyLogin) return AuthUtils::AskToResetProfile();
  // This catches the accounts that passed the first check, guests included: where a companion
  // platform exists, they must be logged in there before the link may be cut.
  if (HasQuessar && !QuessarLoggedIn)
    return WindowUtils::ShowInformationDialog("Options.GameCenter.Disconnect.Error.Title", "Options.GameCenter..Disconnect.Error.Text");
  EventManager->QueueEvent(SocialNetworkEvent::Unlink, std::string("gc"));
  // The id has to be cleared before SetupGameCenterMenu, which reads it back and would otherwise
  // still show the player as logged in.
  AuthStorage::GC_PlayerID.Set("");
  AuthStorage::SetUseGC(false);
  SetupGameCenterMenu();
}

// --- Facebook

void GameOptionsAccountContext::SetupFacebookMenu() {
  // Connected means that the account has a stored Facebook id; logged in means that Facebook
  // currently supplies a player name. Either can hold without the other.
  FacebookConnected = !AuthStorage::FB_PlayerID.Get().empty();
  const auto& facebook = socialnetwork::SocialFacebook::Instance;
  FacebookUsername = facebook ? facebook->PlayerName : "";
  FacebookLoggedIn = !FacebookUsername.Get().empty();
  // A name that is not empty can only have come from an existing instance, so the pointer needs no
  // second check.
  if (FacebookLoggedIn) FacebookUserPicture = facebook->PlayerPicture;
}

void GameOptionsAccountContext::OnFacebookSubmit() {
  EventManager->QueueEvent(SocialNetworkUIEvent::ConnectToNetworkClicked, SocialNetworkType::Facebook);
}

void GameOptionsAccountContext::OnFacebookDisconnect() { AuthUtils::AskToResetProfile(); }

void GameOptionsAccountContext::OnFacebookLocalFBLogin() {
  // Login gets the same function for both of its callbacks, so the menu is read anew whichever one
  // runs. Without a Facebook login on this device, the button does nothing.
  const auto refresh = Guarded(this, [this] { SetupFacebookMenu(); });
  if (IFacebookLogin::Instance) IFacebookLogin::Instance->Login(refresh, refresh);
}

}  // namespace vantor::options
