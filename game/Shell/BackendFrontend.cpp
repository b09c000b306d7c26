#include "game/Shell/BackendFrontend.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Game.h"
#include "game/Shell/Checks/BackendSettingsSystem.h"
#include "game/Shell/DebugErrorWindowContext.h"
#include "game/Shell/FatalError.h"
#include "game/Shell/Loading/LoadingSystem.h"
#include "game/Shell/Startup/StartFailure.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/MessageText.h"

namespace vantor::shell {

using backend::MessageErrorCodes;
using backend::WwwErrorType;
using backend::auth::AuthStorage;
using WayOut = FatalError::WayOut;

void BackendFrontend::Tell(const std::string& text) { WindowUtils::ShowInformationDialog("Information.Title", text); }
void BackendFrontend::TellDeveloper(const std::string& text) { DebugErrorWindowContext::Open(text); }

bool BackendFrontend::IsLoaded() const { return LoadingSystem::IsHQLoaded || LoadingSystem::IsRTELoaded; }

bool BackendFrontend::IsNewEnough(const std::string& minimumVersion) {
  return BackendSettingsSystem::CheckApplicationVersionAgainstRequirement(minimumVersion);
}

// Whoever would read the same sentence at each start has to learn more.
void BackendFrontend::Restart(const std::string& text, MessageErrorCodes code) {
  const auto number = code == MessageErrorCodes() ? "" : std::to_string(static_cast<int>(code));
  const bool failsAgain = !IsLoaded() && std::exchange(StartFailure::IsServersFault, true);
  if (!failsAgain) return WindowUtils::ShowRestartDialog(number.empty() ? text : text + " " + number + "-Error");
  const auto shownNumber = number.empty() ? "" : " (" + number + ")";
  FatalError::Show(ui::MessageText::Write("Error.StartFailsAgain", shownNumber), WayOut::TryAgain, WayOut::Support);
}

// --- Failed requests

// The token is no longer valid: it has expired, or the account has logged in elsewhere.
static void HandleUnauthorized() {
  if (AuthStorage::Authenticated) return FatalError::Show("Error.MultipleAccountLogin", WayOut::Restart);
  core::Game::Current->EventManager->QueueEvent(backend::auth::AuthAction::Authenticate);
}

void BackendFrontend::HandleWwwError(WwwErrorType type, int64_t status) {
  const auto restart = [&](MessageErrorCodes base) {
    constexpr int tooManyRequests = 429;
    if (status == tooManyRequests) return Restart("Error.ServerBusy");
    Restart("Error.NetworkError", static_cast<MessageErrorCodes>(static_cast<int64_t>(base) + status));
  };
  switch (type) {
    case WwwErrorType::NoError:
      return;
    case WwwErrorType::Unknown:
      return Restart("Error.NetworkError", MessageErrorCodes::UNKNOWN_NETWORK_ERROR);
    case WwwErrorType::UnprocessedResponse:
      return Restart("Error.NetworkError", MessageErrorCodes::UNPROCESSED_RESPONSE_ERROR);
    case WwwErrorType::ConnectionFailed:
      return restart(MessageErrorCodes::NETWORK_ERROR);
    case WwwErrorType::QsrConnectionFailed:
      return restart(MessageErrorCodes::QSR_NETWORK_ERROR);
    case WwwErrorType::Maintenance:
      return FatalError::Show("Error.Maintenance", WayOut::TryAgain, WayOut::News, "Information.Title");
    case WwwErrorType::DeviceOffline:
      return FatalError::Show("Error.DeviceOffline", WayOut::TryAgain);
    case WwwErrorType::Timeout:
      return Restart("Error.NetworkTimeout");
    case WwwErrorType::Unauthorized:
      return HandleUnauthorized();
    case WwwErrorType::PlayerBanned:
      return FatalError::Show("Error.PlayerBanned", WayOut::LogIn, WayOut::Support);
    case WwwErrorType::Outdated:
      return FatalError::ShowOutdated();
  }
}

}  // namespace vantor::shell
