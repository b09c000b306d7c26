#include "game/Features/Accounts/Strategies/QsrLoginStrategy.h"

#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"

namespace vantor::accounts {

using Texts = options::GameOptionsConstants;

const std::map<std::string, std::string>& QsrLoginStrategy::GetRefusals() {
  static const std::map<std::string, std::string> texts{{Account::Unknown, Texts::errorWindowUnknownPlayer},
                                                        {Account::Closed, "Error.PlayerBanned"},
                                                        {"NO_FACEBOOK", ""},
                                                        {"ONLY_LINKED", ""},
                                                        {"NO_PLAYER", "Login.GameService.Failed"},
                                                        {"OTHER_PLAYER", "Login.GameService.Failed"},
                                                        {"USER_LOGIN_BAD_USERNAME", Texts::errorWindowInvalidUsernameOrPassword},
                                                        {"USER_LOGIN_BAD_PASSWORD", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                        {"USER_LOGIN_INACTIVE", Texts::errorWindowInactiveUserOrInvalidPassword},
                                                        {"USER_LOGIN_DATA_UNKNOWN", Texts::errorWindowInvalidUsernameOrPassword}};
  return texts;
}

void QsrLoginStrategy::Login(const std::string& uniqueGameAndUserId) {
  Logger(this).LogInfo("[QsrLoginStrategy.Login]");
  auto account = loginData ? Account{.UserName = loginData->Username, .Password = loginData->Password} : AuthStorage::GetAccount();
  account.UniqueGameAndUserId = uniqueGameAndUserId;
  typedName = account.UserName;
  Backend->Auth->LoginQsr(account.UserName, account.Password, uniqueGameAndUserId,
                          Guarded(this, [=, this](const auto& answer) { OnLoginSuccess(account, *answer); }), OnRefused);
}

void QsrLoginStrategy::OnLoginSuccess(Account account, const QsrLoginResponseData& answer) {
  account.Token = answer.Token;
  account.Id = answer.Id;
  if (!answer.ScreenName.empty()) account.UserName = answer.ScreenName;  // the game server is strict about capitals
  if (!Device::Current().IsDevelopmentBuild && !answer.FirstLogin) return StartInEitherSpelling(account);
  const auto onRegistered = [=, this] {
    EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
    Start(account);
  };
  Backend->Auth->RegisterVantor(account.UserName, account.Token, account.UniqueGameAndUserId, answer.Email, std::to_string(account.Id),
                                std::string(ToLanguageCode(Device::Current().Language)), Guarded(this, onRegistered),
                                Guarded(this, [=, this](const auto& error) { OnRegistrationFailure(account, error); }));
}

void QsrLoginStrategy::OnRegistrationFailure(const Account& account, const Ptr<ErrorResponseData>& error) {
  Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure]");
  if (!error->HasCode("DUPLICATE_NAME") && !error->HasCode("DUPLICATE_NETWORK_ID")) return OnRefused(error);
  Logger(this).LogInfo("[QsrLoginStrategy.OnRegistrationFailure] Name already registerd!");
  StartInEitherSpelling(account);
}

// An earlier version has entered the game with the capitals that the player had typed.
void QsrLoginStrategy::StartInEitherSpelling(const Account& account) {
  const auto onRefused = [=, this](const Ptr<ErrorResponseData>& error) {
    if (!error->HasCode(Account::Unknown) || account.UserName == typedName) return OnRefused(error);
    auto asTyped = account;
    asTyped.UserName = typedName;
    Start(asTyped);
  };
  Start(account, {}, Guarded(this, onRefused));
}

}  // namespace vantor::accounts
