#include "game/Features/Accounts/Utils/AuthUtils.h"

#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/Auth/IFacebookLogin.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/FatalError.h"
#include "game/Shell/IntroVideoContext.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/ValidationRules.h"

namespace vantor::accounts {

using namespace backend::auth;
using ui::ValidationRules;
using Texts = options::GameOptionsConstants;

static constexpr const char* dedicatedLogin = "Vantor.ShowDedicatedLogin";
static constexpr const char* uniqueGameAndUserIdChars = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ1234567890";

std::string AuthUtils::GenerateNewUniqueGameAndUserId() { return Crypto::RandomText(UniqueGameAndUserIdLength, uniqueGameAndUserIdChars); }

bool AuthUtils::IsDedicatedLoginActive() { return Preferences::Get(dedicatedLogin, 0) > 0; }
void AuthUtils::EnableDedicatedLogin() { Preferences::Set(dedicatedLogin, 1); }
void AuthUtils::DisableDedicatedLogin() { Preferences::Set(dedicatedLogin, 0); }

void AuthUtils::SubmitQuessarLogin(const Ptr<core::EventManager>& eventManager, const std::string& username, const std::string& password) {
  if (!IsValidLoginData(username, password)) return;
  const auto data = New<LoginData>();
  data->Username = username;
  data->Password = password;
  eventManager->QueueEvent(AuthAction::Login, data);
}

bool AuthUtils::IsValidLoginData(const std::string& username, const std::string& password) {
  return ValidationRules::IsValidUsername(username) && ValidationRules::IsValidPassword(password);
}

void AuthUtils::ShowRestart() {
  using shell::FatalError;
  FatalError::Show(Texts::errorWindowRestart, FatalError::WayOut::Restart, FatalError::WayOut::None, Texts::errorWindowTitle);
  shell::StartFailure::Reason.clear();  // whatever has kept the player out, he may come in now
}

void AuthUtils::Ask(const std::string& text, std::function<void()> onYes, std::function<void()> onNo) {
  WindowUtils::ShowDialog({.Title = "Login.Title",
                           .Text = text,
                           .Okay = {.Text = "Options.OptionsWindow.Siren.Yes", .Callback = std::move(onYes)},
                           .No = {.Text = "Options.OptionsWindow.Siren.No", .Callback = std::move(onNo)},
                           .Modal = true});
}

// --- Forgetting the player

void AuthUtils::ResetProfile() {
  AuthStorage::ResetDevice();
  Preferences::Set(shell::IntroVideoContext::ShownPreference, 1);  // it is for the first start on this device
  EnableDedicatedLogin();
  if (const auto facebook = IFacebookLogin::Instance.Lock()) facebook->Logout();
}

static const char* DescribeWayBack(const Account& account) {
  if (!account.Password.empty()) return "Options.ResetProfile.Password";
  if (account.IsGuest()) return "Options.ResetProfile.Guest";
  return account.FB_PlayerID.empty() ? "Options.ResetProfile.GameService" : "Options.ResetProfile.Facebook";
}

void AuthUtils::AskToResetProfile() {
  const auto account = AuthStorage::GetAccount();
  const auto reset = [] {
    ResetProfile();
    shell::SceneManager::Instance->RestartGame();
  };
  WindowUtils::ShowDialog({.Title = "Options.ResetProfile.Title",
                           .Text = DescribeWayBack(account),
                           .Substition = account.UserName,
                           .Okay = {.Text = "Options.OptionsWindow.Siren.Yes", .Callback = reset},
                           .No = {.Text = "Options.OptionsWindow.Siren.No"},
                           .Modal = true});
}

}  // namespace vantor::accounts
