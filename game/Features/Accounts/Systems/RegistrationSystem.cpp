#include "game/Features/Accounts/Systems/RegistrationSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Strategies/QsrLoginStrategy.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

using Texts = options::GameOptionsConstants;

void RegistrationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(AuthAction::Register, &RegistrationSystem::OnRegister);
}

void RegistrationSystem::OnRegister(const Ptr<RegisterData>& data) {
  if (AuthStorage::UniqueGameAndUserId.Get().empty()) throw InvalidOperationError("Unable to retrieve unique game and user id.");
  wait = New<hourglass::Wait>();
  const auto onRegistered = [=, this](const auto& answer) { EnterGame(data, answer->ScreenName, answer->Token, answer->Id); };
  Backend->Auth->RegisterQsr(data->Language, data->Username, data->Password, data->Email, data->Newsletter, Then(onRegistered),
                             Then(&RegistrationSystem::OnQsrError, data));
}

// The name may be taken by the player himself, whose earlier attempt ended halfway.
void RegistrationSystem::OnQsrError(const Ptr<RegisterData>& data, const Ptr<ErrorResponseData>& error) {
  if (!error->HasCode("VALIDATION_ERROR_SCREEN_NAME_EXISTING") && !error->HasCode("VALIDATION_ERROR_E_MAIL_EXISTING"))
    return OnRegisterError(error);
  const auto onLoggedIn = [=, this](const auto& answer) { EnterGame(data, answer->ScreenName, answer->Token, answer->Id); };
  const auto onRefused = [=, this](const auto& refusal) {
    const bool isSomebodyElse =
        std::ranges::any_of(QsrLoginStrategy::GetRefusals(), [&](const auto& entry) { return refusal->HasCode(entry.first); });
    OnRegisterError(isSomebodyElse ? error : refusal);
  };
  Backend->Auth->LoginQsr(data->Username, data->Password, AuthStorage::UniqueGameAndUserId.Get(), Then(onLoggedIn), Then(onRefused));
}

// Under the name that each login will use: the platform's spelling, whatever capitals the player has typed.
void RegistrationSystem::EnterGame(const Ptr<RegisterData>& data, const std::string& screenName, const std::string& token, int id) {
  auto account = AuthStorage::GetAccount();
  account.UserName = screenName.empty() ? data->Username : screenName;
  account.Password = data->Password;
  account.Token = token;
  account.Id = id;
  Backend->Auth->RegisterVantor(account.UserName, token, account.UniqueGameAndUserId, data->Email, std::to_string(id), data->Language,
                                Then(&RegistrationSystem::OnRegisterSuccess, account), Then(&RegistrationSystem::OnEnterGameError, data));
}

// The account has entered the game before. Nobody knows whether with this headquarters, so the guest keeps the key to it.
void RegistrationSystem::OnEnterGameError(const Ptr<RegisterData>& data, const Ptr<ErrorResponseData>& error) {
  if (!error->HasCode("DUPLICATE_NAME") && !error->HasCode("DUPLICATE_NETWORK_ID")) return OnRegisterError(error);
  AuthUtils::SubmitQuessarLogin(EventManager, data->Username, data->Password);
  wait = nullptr;
}

// After the restart, the game logs in with the stored credentials.
void RegistrationSystem::OnRegisterSuccess(const Account& account) {
  AuthStorage::Adopt(account);
  EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  EventManager->QueueEvent(AuthEvent::RegistrationSuccess);
  wait = nullptr;
  AuthUtils::ShowRestart();
}

void RegistrationSystem::OnRegisterError(const Ptr<ErrorResponseData>& error) {
  struct Reaction {
    std::string Description;
    const char* Text = nullptr;  // tells the player what to correct; without one, the server is to blame
  };
  static const std::map<std::string, Reaction> reactions{
      {"ACCOUNT_MISSING", {"Account is missing"}},
      {"CONFIRMATION_NOT_SENT", {"Confirmation not sent"}},
      {"EMAIL_IN_USE", {"EMail is in use"}},
      {"INVALID_PARAMETERS", {"Invalid parameters"}},
      {"WRITE_FAILED", {"Write failed"}},
      {"VALIDATION_ERROR_E_MAIL_EXISTING", {"EMail already exists", Texts::errorWindowEmailAlreadyExists}},
      {"VALIDATION_ERROR_E_MAIL_BAD_FORMAT", {"EMail has bad format", Texts::errorWindowEmailBadFormat}},
      {"VALIDATION_ERROR_SCREEN_NAME_EXISTING", {"Existing screen name", Texts::errorWindowExistingScreenName}}};
  const auto code = error->Errors.empty() ? "" : error->Errors[0].Code;
  const auto known = reactions.find(code);
  const auto reaction = known == reactions.end() ? Reaction{"Unknown Error \"" + code + "\""} : known->second;
  Logger<RegistrationSystem>().LogError("Register Error: {0}", reaction.Description);
  EventManager->QueueEvent(AuthEvent::AuthenticationError, code);
  wait = nullptr;
  if (const auto* text = reaction.Text ? reaction.Text : error->FindPassingReason())
    WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, text);
  else
    WindowUtils::ShowErrorDialog("Error.Title", "Error.RegistrationError", {}, true);
}

}  // namespace vantor::accounts
