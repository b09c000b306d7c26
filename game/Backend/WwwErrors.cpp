#include "game/Backend/WwwErrors.h"

#include "engine/Net/Browser.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Features/Player/Contexts/SupportContext.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::backend {

using auth::AuthStorage;

WwwErrorType ClassifyWwwError(int64_t status, bool isGameServer, bool hasUserName) {
  if (status == 401 && hasUserName) return WwwErrorType::Unauthorized;
  if (status == -1) return WwwErrorType::UnprocessedResponse;
  if (status == 503) return WwwErrorType::Maintenance;
  if (status == 408) return WwwErrorType::Timeout;
  if (status == 403) return WwwErrorType::PlayerBanned;
  if (status < 0 || status > 999) return WwwErrorType::Unknown;
  return isGameServer ? WwwErrorType::ConnectionFailed : WwwErrorType::QsrConnectionFailed;
}

static MessageErrorCodes CodeOf(MessageErrorCodes base, int64_t status) {
  return static_cast<MessageErrorCodes>(static_cast<int64_t>(base) + status);
}

// The token is no longer valid: it has expired, or the account has logged in elsewhere.
static void HandleUnauthorized() {
  AuthStorage::Token.Set("");
  if (AuthStorage::Authenticated) return WindowUtils::ShowRestartDialog("Error.MultipleAccountLogin");
  shell::GameBehaviour::Instance->GetGame()->EventManager->QueueEvent(auth::AuthAction::Authenticate);
}

static Ptr<ui::InformationWindowContext> MakeDialog(const char* title, const char* text, const char* button, void (*onButton)()) {
  auto dialog = New<ui::InformationWindowContext>();
  dialog->Title = std::string(title);
  dialog->Text = std::string(text);
  dialog->Modal = true;
  dialog->ButtonOkay = std::string(button);
  dialog->CallbackOkay = onButton;
  return dialog;
}

static void ShowMaintenance() {
  const auto dialog = MakeDialog("Information.Title", "Error.Maintenance", "Error.Maintenance.MoreInfo",
                                 [] { Browser::Open(ServerSettings::Current().MaintenancePage); });
  dialog->StayOpenOnOkay = true;
  dialog->ButtonNo = std::string("OK");
  WindowUtils::ShowFatalError(dialog, [](const Value&) { shell::SceneManager::Instance->RestartGame(); });
}

static void ShowBan() {
  const auto dialog = MakeDialog("Error.Title", "Error.PlayerBanned", "Error.SupportButton", &player::SupportContext::OpenSupportURL);
  WindowUtils::ShowDialog(dialog);
}

void HandleWwwError(WwwErrorType type, int64_t status) {
  switch (type) {
    case WwwErrorType::NoError:
      return;
    case WwwErrorType::Unknown:
      return WindowUtils::ShowNetworkErrorDialog(MessageErrorCodes::UNKNOWN_NETWORK_ERROR);
    case WwwErrorType::UnprocessedResponse:
      return WindowUtils::ShowNetworkErrorDialog(MessageErrorCodes::UNPROCESSED_RESPONSE_ERROR);
    case WwwErrorType::ConnectionFailed:
      return WindowUtils::ShowNetworkErrorDialog(CodeOf(MessageErrorCodes::NETWORK_ERROR, status));
    case WwwErrorType::QsrConnectionFailed:
      return WindowUtils::ShowNetworkErrorDialog(CodeOf(MessageErrorCodes::QSR_NETWORK_ERROR, status));
    case WwwErrorType::Maintenance:
      return ShowMaintenance();
    case WwwErrorType::DeviceOffline:
      return WindowUtils::ShowRestartDialog("Error.DeviceOffline");
    case WwwErrorType::Timeout:
      return WindowUtils::ShowRestartDialog("Error.NetworkTimeout");
    case WwwErrorType::Unauthorized:
      return HandleUnauthorized();
    case WwwErrorType::PlayerBanned:
      return ShowBan();
  }
}

}  // namespace vantor::backend
