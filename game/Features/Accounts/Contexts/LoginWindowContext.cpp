#include "game/Features/Accounts/Contexts/LoginWindowContext.h"

#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/AnonymousLoginStrategy.h"
#include "game/Features/Accounts/Systems/LoginSystem.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::accounts {

using socialnetwork::SocialNetworkType;
using socialnetwork::SocialNetworkUIEvent;

void LoginWindowContext::Open(const std::string& refusedGuest) {
  const auto window = New<LoginWindowContext>();
  if (!refusedGuest.empty()) window->OnGuestRefused(refusedGuest);
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

std::vector<std::string> LoginWindowContext::FindGuests() const {
  auto guests = AuthStorage::GetGuests();
  std::erase_if(guests, [this](const auto& guest) { return refusedGuests.contains(guest); });
  return guests;
}

void LoginWindowContext::OnGuestRefused(const std::string& guest) {
  refusedGuests.insert(guest);
  IsGuestRefused = FindGuests().empty();
}

static void StartNewGame() {
  LoginSystem::Instance->LogInAnew(New<AnonymousLoginStrategy>(true), AuthUtils::GenerateNewUniqueGameAndUserId());
}

void LoginWindowContext::OnGuestLoginButtonClicked() {
  Logger(this).LogInfo("[LoginWindowContext.OnGuestLoginButtonClicked]");
  const auto play = Guarded(this, [this](const std::string& guest) {
    LoginSystem::Instance->LogInAnew(New<AnonymousLoginStrategy>(), guest, Guarded(this, [=, this] { OnGuestRefused(guest); }));
  });
  const auto guests = FindGuests();
  if (guests.empty()) return StartNewGame();
  const auto playLatest = [=] { play(guests.front()); };
  // Whoever declines again and again meets them all, because the one that is played becomes the latest.
  if (guests.size() > 1) return AuthUtils::Ask("Login.SeveralGuests", playLatest, [=] { play(guests.back()); });
  if (refusedGuests.empty()) return playLatest();
  AuthUtils::Ask("Login.OtherGuest", playLatest, Guarded(this, [this] { OnNewGameButtonClicked(); }));
}

void LoginWindowContext::OnNewGameButtonClicked() { AuthUtils::Ask("Login.NewGame.Question", StartNewGame); }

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
