#include "game/Features/Accounts/Contexts/LoginWindowContext.h"

#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/SocialNetwork/Data/ISocialNetwork.h"
#include "game/Features/SocialNetwork/Events/SocialNetworkEvents.h"
#include "game/Shell/WindowManager.h"

namespace vantor::accounts {

using socialnetwork::SocialNetworkType;
using socialnetwork::SocialNetworkUIEvent;

void LoginWindowContext::Open(Guest guest) {
  const auto window = New<LoginWindowContext>();
  window->guest = guest;
  shell::WindowManager::Instance->OpenWindow(WindowId, window);
}

void LoginWindowContext::OnGuestLoginButtonClicked() {
  Logger(this).LogInfo("[LoginWindowContext.OnGuestLoginButtonClicked]");
  AuthUtils::DisableDedicatedLogin();
  AuthStorage::Reset();  // otherwise the next start would try the refused account again
  if (guest == Guest::StartsAnew) {
    // It may be the only key to a headquarters.
    static constexpr AccountText formerIds{"FormerUniqueGameAndUserIds"};
    formerIds.Set(formerIds.Get() + " " + AuthStorage::UniqueGameAndUserId.Get());
    AuthStorage::UniqueGameAndUserId.Delete();
  }
  AuthUtils::ShowRestart();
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
