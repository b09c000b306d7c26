#include "game/Features/Accounts/Utils/AuthUtils.h"

#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Features/Options/Data/GameOptionsConstants.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowUtils.h"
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

void AuthUtils::ShowRestart(const std::function<void()>& restart) {
  const auto onClosed = [restart](const Value&) { restart ? restart() : shell::SceneManager::Instance->RestartGame(); };
  WindowUtils::ShowFatalError(Texts::errorWindowTitle, Texts::errorWindowRestart, onClosed, /* showCloseButton: */ false);
}

}  // namespace vantor::accounts
