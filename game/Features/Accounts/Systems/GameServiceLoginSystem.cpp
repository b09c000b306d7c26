#include "game/Features/Accounts/Systems/GameServiceLoginSystem.h"

#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/Events/AuthEvents.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Accounts/Utils/AuthUtils.h"
#include "game/Shell/SceneManager.h"

namespace vantor::accounts {

static constexpr const char* hasOtherAccount = "has another account";

void GameServiceLoginSystem::Link() {
  const auto explain = [this](const std::string& reason) { reason == hasOtherAccount ? AskToLoad() : Deed::ShowReason(reason); };
  Do(
      {.Name = "link the game service", .ErrorCode = GetErrorCode(), .Refusals = {{"UID_DIFFER", hasOtherAccount}}, .Explain = explain},
      [this](const auto& onDone, const auto& onError) { Register(-1, onDone, onError); }, &GameServiceLoginSystem::OnLinked);
}

void GameServiceLoginSystem::OnLinked(const Ptr<GameCenterRegisterResponseData>& answer) {
  Logger(this).LogInfo("[{0}] Link", TypeName(typeid(*this)));
  auto account = AuthStorage::GetAccount();
  if (answer->IsAccount()) {
    account.UserName = answer->ScreenName;
    account.Token = answer->AccessToken;
  }
  account.GC_PlayerID = GetPlayerId();
  AuthStorage::Adopt(account);
  EventManager->QueueEvent(AuthEvent::AccountChanged);
}

void GameServiceLoginSystem::Load() {
  const auto load = [this](const auto& onDone, const auto& onError) {
    const auto onFound = [=, this](const Ptr<GameCenterRegisterResponseData>& answer) {
      auto account = AuthStorage::GetAccount();
      if (answer->IsAccount())
        account = {.UserName = answer->ScreenName,
                   .Token = answer->AccessToken,
                   .UniqueGameAndUserId = AuthUtils::GenerateNewUniqueGameAndUserId()};
      account.GC_PlayerID = GetPlayerId();
      Backend->Auth->Start(account, {}, onDone, onError);
    };
    Register(1, Then(onFound), onError);
  };
  Do({.Name = "load the game service's account", .ErrorCode = GetErrorCode()}, load, &GameServiceLoginSystem::OnLoaded);
}

void GameServiceLoginSystem::OnLoaded(const Account& account) {
  Logger(this).LogInfo("[{0}] Load", TypeName(typeid(*this)));
  AuthStorage::Adopt(account);
  shell::SceneManager::Instance->RestartGame();
}

}  // namespace vantor::accounts
