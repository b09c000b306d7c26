#include "game/Shell/BackendFrontend.h"

#include "engine/Net/Browser.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Backend/ServerSettings.h"
#include "game/Core/Game.h"
#include "game/Shell/Checks/BackendSettingsSystem.h"
#include "game/Shell/DebugErrorWindowContext.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"
#include "game/UI/Contexts/SupportContext.h"

namespace vantor::shell {

using backend::MessageErrorCodes;
using backend::WwwErrorType;
using backend::auth::AuthStorage;

void BackendFrontend::Tell(const std::string& text) { WindowUtils::ShowInformationDialog("Information.Title", text); }
void BackendFrontend::TellDeveloper(const std::string& text) { DebugErrorWindowContext::Open(text); }
void BackendFrontend::Restart(const std::string& text) { WindowUtils::ShowRestartDialog(text); }

bool BackendFrontend::IsNewEnough(const std::string& minimumVersion) {
  return BackendSettingsSystem::CheckApplicationVersionAgainstRequirement(minimumVersion);
}

// --- Failed requests

static MessageErrorCodes CodeOf(MessageErrorCodes base, int64_t status) {
  return static_cast<MessageErrorCodes>(static_cast<int64_t>(base) + status);
}

// The token is no longer valid: it has expired, or the account has logged in elsewhere.
static void HandleUnauthorized() {
  if (AuthStorage::Authenticated) return WindowUtils::ShowRestartDialog("Error.MultipleAccountLogin");
  core::Game::Current->EventManager->QueueEvent(backend::auth::AuthAction::Authenticate);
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
                                 [] { Browser::Open(backend::ServerSettings::Current().MaintenancePage); });
  dialog->StayOpenOnOkay = true;
  dialog->ButtonNo = std::string("OK");
  WindowUtils::ShowFatalError(dialog, [](const Value&) { SceneManager::Instance->RestartGame(); });
}

static void ShowBan() {
  const auto dialog = MakeDialog("Error.Title", "Error.PlayerBanned", "Error.SupportButton", &ui::SupportContext::OpenSupportURL);
  dialog->StayOpenOnOkay = true;
  dialog->ShowCloseButton = false;
  dialog->ButtonNo = std::string("Login.LogIn");
  WindowUtils::ShowFatalError(dialog, [](const Value&) {
    Preferences::Set("Vantor.ShowDedicatedLogin", 1);
    SceneManager::Instance->RestartGame();
  });
}

void BackendFrontend::HandleWwwError(WwwErrorType type, int64_t status) {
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

}  // namespace vantor::shell
