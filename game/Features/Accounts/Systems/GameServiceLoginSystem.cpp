#include "game/Features/Accounts/Systems/GameServiceLoginSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/SceneManager.h"

namespace vantor::accounts {

void GameServiceLoginSystem::Link() {
  const auto onLinked = [this](const auto& account) {
    Logger(this).LogInfo("[{0}] Link", TypeName(typeid(*this)));
    Adopt(*account);
    EventManager->QueueEvent(AuthEvent::Authenticated);
  };
  Register(-1, Then(onLinked), Then(&GameServiceLoginSystem::OnError));
}

void GameServiceLoginSystem::Load() {
  const auto onLoaded = [this](const auto& account) {
    Logger(this).LogInfo("[{0}] Load", TypeName(typeid(*this)));
    Adopt(*account);
    shell::SceneManager::Instance->RestartGame();
  };
  Register(1, Then(onLoaded), Then(&GameServiceLoginSystem::OnError));
}

void GameServiceLoginSystem::Adopt(const GameCenterRegisterResponseData& account) {
  if (account.Type == "reg") {
    AuthStorage::Token.Set(account.AccessToken);
    AuthStorage::UserName.Set(account.ScreenName);
    AuthStorage::Authenticated = true;
  }
  AuthStorage::GC_PlayerID.Set(GetPlayerId());
}

void GameServiceLoginSystem::OnError(const Ptr<ErrorResponseData>& error) {
  if (error->HasCode("UID_DIFFER")) return AskToLoad();
  Logger<GameServiceLoginSystem>().LogError("{0}: {1}", TypeName(typeid(*this)), error->ToText());
}

}  // namespace vantor::accounts
