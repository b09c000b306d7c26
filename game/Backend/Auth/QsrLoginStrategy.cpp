/*
 * Logs in at the companion platform, registers the account at the game server where needed, and
 * then starts the session or asks for a restart. Each step runs in the callback of the one before.
 * Whether loginData is set steers the whole path: if it is, the credentials were just entered and
 * a game may be running; if not, the stored ones are used and no session is left to fall back on.
 */
#include "game/Backend/Auth/QsrLoginStrategy.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/AuthUtils.h"
#include "game/Backend/Auth/LoginWindowContext.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Options/Constants/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend::auth {

using hourglass::HourglassEvents;
using Texts = options::GameOptionsConstants;

void QsrLoginStrategy::Login(const std::string& storedId) {
  Logger(this).LogInfo("[QsrLoginStrategy.Login]");
  if (!loginData) AuthStorage::Authenticated = false;  // otherwise the running game goes on until the new login succeeds
  // A new login gets a new id: the old one may belong to another player of this device.
  const auto id = loginData ? AuthUtils::GenerateNewUniqueGameAndUserId() : storedId;
  const auto username = loginData ? loginData->Username : AuthStorage::UserName.Get();
  const auto password = loginData ? loginData->Password : AuthStorage::Password.Get();
  // The id travels with the callback and is not stored yet, so a failed login leaves the stored id
  // as it was.
  Backend->Auth->LoginQsr(username, password, id, Guarded(this, [=, this](const auto& account) { OnLoginSuccess(id, account); }),
                          Guarded(this, [this](const auto& error) { OnLoginFailure(error); }));
}

void QsrLoginStrategy::OnLoginSuccess(const std::string& id, const Ptr<QsrLoginResponseData>& account) {
  Logger(this).LogInfo("[QsrLoginStrategy.OnLoginSuccess]");
  AuthStorage::UniqueGameAndUserId.Set(id);
  // The name has to be stored before the registration below, which reads it from AuthStorage for
  // entered and stored credentials alike.
  if (loginData) AuthStorage::UserName.Set(loginData->Username);
  // Release builds register only at the first login of an account. Development builds register at
  // each login, so an account that is already known ends up in OnRegistrationFailure, which
  // accepts it.
  if (!Device::Current().IsDevelopmentBuild && !account->FirstLogin) return FinishLogin(false);
  Backend->Auth->RegisterVantor(AuthStorage::UserName.Get(), account->Token, id, account->Email, std::to_string(account->Id),
                                std::string(ToLanguageCode(Device::Current().Language)), Guarded(this, [this] { OnRegistrationSuccess(); }),
                                Guarded(this, [this](const auto& error) { OnRegistrationFailure(error); }));
}

void QsrLoginStrategy::OnRegistrationSuccess() {
  Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationSuccess]");
  FinishLogin(true);
}

void QsrLoginStrategy::OnRegistrationFailure(const Ptr<ErrorResponseData>& error) {
  Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure]");
  // Either code means that the game server already knows the account, so the login goes on, but
  // without the UserRegistered event.
  if (error->HasCode("DUPLICATE_NAME") || error->HasCode("DUPLICATE_NETWORK_ID")) {
    Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure] Name already registerd!");
    return FinishLogin(false);
  }
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
  WindowUtils::ShowRestartDialog("Error.RegistrationError");
}

void QsrLoginStrategy::FinishLogin(bool isNewAccount) {
  // LoginSystem opens the login window instead of logging in while the dedicated login is active,
  // so it has to end before the session starts or the game restarts.
  AuthUtils::DisableDedicatedLogin();
  if (isNewAccount) EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  // Stored credentials lead straight into the session. Entered ones replace the account of a game
  // that may be running, so that path ends with a restart instead.
  if (!loginData) return Start();
  loginData = nullptr;
  AuthUtils::ShowRestart();
}

void QsrLoginStrategy::OnLoginFailure(const Ptr<ErrorResponseData>& error) {
  static const std::map<std::string_view, const char*> texts{{"USER_LOGIN_BAD_USERNAME", Texts::errorWindowInvalidUsername},
                                                             {"USER_LOGIN_BAD_PASSWORD", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                             {"USER_LOGIN_INACTIVE", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                             {"USER_LOGIN_DATA_UNKNOWN", Texts::errorWindowInvalidUsernameOrPassword}};
  Logger(this).LogInfo("[QsrLoginStrategy.OnLoginFailure]");
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
  // Finds the first error with a known code and skips unknown ones before it: for the codes OTHER
  // and USER_LOGIN_INACTIVE, the text for the second is shown.
  const auto known = std::ranges::find_if(error->Errors, [](const auto& entry) { return texts.contains(entry.Code); });
  if (known == error->Errors.end()) {
    if (loginData) return WindowUtils::ShowErrorDialog("Error.Title", "Error.LoginError", {}, true);
    return Backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_USER_LOGIN);
  }
  if (!loginData) LoginWindowContext::Open();  // the stored account no longer works, and nothing else would let the player in
  // With stored credentials this code is only logged, as the login window has just been opened.
  // The other known codes also show their text, and entered credentials get a text for each known
  // code.
  if (!loginData && known->Code == "USER_LOGIN_DATA_UNKNOWN")
    Logger(this).LogInfo("[QsrLoginStrategy.ParseLoginError] Password was changed");
  else
    WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, texts.at(known->Code));
}

}  // namespace vantor::backend::auth
