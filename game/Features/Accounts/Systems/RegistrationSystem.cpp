#include "game/Features/Accounts/Systems/RegistrationSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::accounts {

using hourglass::HourglassEvents;
using Texts = options::GameOptionsConstants;

void RegistrationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(AuthAction::Register, &RegistrationSystem::OnRegister);
}

void RegistrationSystem::OnRegister(const Ptr<RegisterData>& data) {
  const auto id = AuthStorage::UniqueGameAndUserId.Get();
  if (id.empty()) {
    EventManager->FireImmediately(HourglassEvents::CloseWindow);
    throw InvalidOperationError("Unable to retrieve unique game and user id.");
  }
  // The platform already knows the name if only the game server refused it before.
  if (platformAccount && registered->Username == data->Username && registered->Password == data->Password)
    return OnQsrSuccess(data, id, platformAccount);
  Backend->Auth->RegisterQsr(data->Language, data->Username, data->Password, data->Email, data->Newsletter,
                             Then(&RegistrationSystem::OnQsrSuccess, data, id), Then(&RegistrationSystem::OnRegisterError));
}

void RegistrationSystem::OnQsrSuccess(const Ptr<RegisterData>& data, const std::string& id, const Ptr<QsrRegisterResponseData>& account) {
  registered = data;
  platformAccount = account;
  Backend->Auth->RegisterVantor(data->Username, account->Token, id, data->Email, std::to_string(account->Id), data->Language,
                                Then(&RegistrationSystem::OnRegisterSuccess, data, account), Then(&RegistrationSystem::OnRegisterError));
}

// After the restart, the game logs in with the stored credentials.
void RegistrationSystem::OnRegisterSuccess(const Ptr<RegisterData>& data, const Ptr<QsrRegisterResponseData>& account) {
  AuthStorage::UserName.Set(data->Username);
  AuthStorage::Password.Set(data->Password);
  AuthStorage::Token.Set(account->Token);
  AuthStorage::Id = account->Id;
  AuthStorage::Authenticated = false;
  EventManager->QueueEvent(analytics::AnalyticsEvents::UserRegistered);
  EventManager->QueueEvent(AuthEvent::RegistrationSuccess);
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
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
  EventManager->FireImmediately(HourglassEvents::CloseWindow);
  if (reaction.Text)
    WindowUtils::ShowInformationDialog(Texts::errorWindowTitle, reaction.Text);
  else
    WindowUtils::ShowErrorDialog("Error.Title", "Error.RegistrationError", {}, true);
}

}  // namespace vantor::accounts
