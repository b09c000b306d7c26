#include "game/Features/Accounts/Contexts/LoginWindowContext.h"

#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"
#include "game/Features/Accounts/Systems/LoginSystem.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::accounts {

using socialnetwork::SocialNetworkType;
using socialnetwork::SocialNetworkUIEvent;

void LoginWindowContext::Open(const std::string& refusedGuest) {
  const auto window = New<LoginWindowContext>();
  if (!refusedGuest.empty()) window->refusedGuests.insert(refusedGuest);
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

static void StartNewGame() {
  LoginSystem::Instance->LogInAnew(New<AnonymousLoginStrategy>(true), AuthUtils::GenerateNewUniqueGameAndUserId());
}

void LoginWindowContext::PlayAs(const std::string& guest) {
  const auto onRefused = [=, this] { refusedGuests.insert(guest); };
  LoginSystem::Instance->LogInAnew(New<AnonymousLoginStrategy>(), guest, Guarded(this, onRefused));
}

void LoginWindowContext::OnGuestLoginButtonClicked() {
  Logger(this).LogInfo("[LoginWindowContext.OnGuestLoginButtonClicked]");
  auto guests = AuthStorage::GetGuests();
  if (guests.empty()) return StartNewGame();
  std::erase_if(guests, [this](const auto& guest) { return refusedGuests.contains(guest); });
  if (guests.empty()) return AskToTryAgain();
  const auto playLatest = Guarded(this, [=, this] { PlayAs(guests.front()); });
  // Whoever declines again and again meets them all, because the one that is played becomes the latest.
  if (guests.size() > 1) return AuthUtils::Ask("Login.SeveralGuests", playLatest, Guarded(this, [=, this] { PlayAs(guests.back()); }));
  if (refusedGuests.empty()) return playLatest();
  AuthUtils::Ask("Login.OtherGuest", playLatest, Guarded(this, [this] { AskToTryAgain(); }));
}

// The server may know a guest again a moment later.
void LoginWindowContext::AskToTryAgain() {
  WindowUtils::ShowDialog(
      {.Title = "Login.Title",
       .Text = "Login.NewGame.Question",
       .Okay = {.Text = "Error.TryAgain", .Callback = Guarded(this, [this] { PlayAs(AuthStorage::GetGuests().front()); })},
       .No = {.Text = "Login.NewGame", .Callback = &StartNewGame},
       .Modal = true});
}

void LoginWindowContext::OnLoginButtonClicked() {
  Logger(this).LogInfo("[LoginWindowContext.OnLoginButtonClicked]");
  AuthUtils::SubmitQuessarLogin(GetEventManager(), QuessarLoginUsername, QuessarLoginPassword);
}

void LoginWindowContext::OnFacebookLoginButtonClicked() {
  Logger(this).LogInfo("[LoginWindowContext.OnFacebookLoginButtonClicked]");
  GetEventManager()->QueueEvent(SocialNetworkUIEvent::ConnectToNetworkClicked, SocialNetworkType::Facebook);
}

// There is no manual Game Center sign-in.
void LoginWindowContext::OnGameCenterLoginButtonClicked() { Logger(this).LogInfo("[LoginWindowContext.OnGameCenterLoginButtonClicked]"); }

void LoginWindowContext::OnQuessarButtonClicked() { Browser::Open(ServerSettings::Current().CompanionPage); }
void LoginWindowContext::OnPasswordRecoveryButtonClicked() { Browser::Open(ServerSettings::Current().PasswordPage); }

}  // namespace vantor::accounts
