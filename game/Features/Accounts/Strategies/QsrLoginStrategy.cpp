#include "game/Features/Accounts/Strategies/QsrLoginStrategy.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Deed.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Contexts/LoginWindowContext.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

using hourglass::HourglassEvents;
using Texts = options::GameOptionsConstants;

const std::map<std::string, std::string>& QsrLoginStrategy::GetRefusals() {
  static const std::map<std::string, std::string> texts{{"USER_LOGIN_BAD_USERNAME", Texts::errorWindowInvalidUsername},
                                                        {"USER_LOGIN_BAD_PASSWORD", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                        {"USER_LOGIN_INACTIVE", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                        {"USER_LOGIN_DATA_UNKNOWN", Texts::errorWindowInvalidUsernameOrPassword}};
  return texts;
}

void QsrLoginStrategy::Login(const std::string& id) {
  Logger(this).LogInfo("[QsrLoginStrategy.Login]");
  const auto onSuccess = [=, this](const Ptr<QsrLoginResponseData>& account) { EnterGame(id, account, [this] { Start(); }); };
  Backend->Auth->LoginQsr(AuthStorage::UserName.Get(), AuthStorage::Password.Get(), id, Guarded(this, onSuccess),
                          Guarded(this, [this](const auto& error) { OnLoginFailure(error); }));
}

void QsrLoginStrategy::EnterGame(const std::string& id, const Ptr<QsrLoginResponseData>& account, std::function<void()> onEntered) {
  AuthStorage::UniqueGameAndUserId.Set(id);
  AuthUtils::DisableDedicatedLogin();
  if (!Device::Current().IsDevelopmentBuild && !account->FirstLogin) return onEntered();
  const auto onRegistered = [=, this] {
    EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
    onEntered();
  };
  Backend->Auth->RegisterVantor(AuthStorage::UserName.Get(), account->Token, id, account->Email, std::to_string(account->Id),
                                std::string(ToLanguageCode(Device::Current().Language)), Guarded(this, onRegistered),
                                Guarded(this, [=, this](const auto& error) { OnRegistrationFailure(onEntered, error); }));
}

void QsrLoginStrategy::OnRegistrationFailure(const std::function<void()>& onEntered, const Ptr<ErrorResponseData>& error) {
  Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure]");
  if (error->HasCode("DUPLICATE_NAME") || error->HasCode("DUPLICATE_NETWORK_ID")) {
    Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure] Name already registerd!");
    return onEntered();
  }
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
  WindowUtils::ShowRestartDialog("Error.RegistrationError");
}

// The stored account no longer works, and only the login window lets the player in.
void QsrLoginStrategy::OnLoginFailure(const Ptr<ErrorResponseData>& error) {
  Logger(this).LogInfo("[QsrLoginStrategy.OnLoginFailure]");
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
  const bool mayWorkNextTime = error->IsUnreadable() || error->HasCode(ResponseError::Codes::Throttled);
  if (mayWorkNextTime) return Backend->OnServerErrorDefault(error, MessageErrorCodes::BACKEND_USER_LOGIN);
  LoginWindowContext::Open(LoginWindowContext::Guest::StartsAnew);
  const auto known = std::ranges::find_if(error->Errors, [](const auto& entry) { return GetRefusals().contains(entry.Code); });
  if (known == error->Errors.end())
    WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, Deed::GetUnknownReason(MessageErrorCodes::BACKEND_USER_LOGIN));
  else if (known->Code == "USER_LOGIN_DATA_UNKNOWN")
    Logger(this).LogInfo("[QsrLoginStrategy.ParseLoginError] Password was changed");
  else
    WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, GetRefusals().at(known->Code));
}

}  // namespace vantor::accounts
