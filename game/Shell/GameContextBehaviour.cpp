#include "game/Shell/GameContextBehaviour.h"

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/SceneManager.h"
#include "game/Shell/WindowManager.h"

namespace vantor::shell {

void GameContextBehaviour::OnWake() {
  if (Instance)
    Logger<GameContextBehaviour>().LogError("Break Singleton behaviour: GameContextBehaviour was created twice.");
  else
    Instance = this;
  ContextHolder::OnWake();
  SetRootContext(As<GameContext>(GetContext()));
  if (const auto host = GameBehaviour::Instance.Lock()) {
    host->GameChanged.Add(this, &GameContextBehaviour::OnGameChanged);
    if (host->GetGame()) OnGameChanged(host->GetGame(), nullptr);
  }
}

// Windows and main scenes without a context of their own bind to it as well.
void GameContextBehaviour::SetRootContext(Ptr<GameContext> context) {
  rootContext = std::move(context);
  SetContext(rootContext);
  if (SceneManager::Instance) SceneManager::Instance->RootContext = rootContext;
  if (WindowManager::Instance) WindowManager::Instance->RootContext = rootContext;
}

void GameContextBehaviour::OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) {
  if (!rootContext) return;
  if (oldGame) rootContext->DeInit();
  if (newGame) rootContext->Init(newGame->EventManager, newGame->EntityManager);
}

void GameContextBehaviour::OnUpdate() {
  if (rootContext && GameBehaviour::Instance && GameBehaviour::Instance->UpdatesEnabled) Ptr(rootContext)->Advance(Time::FrameTime());
}

void GameContextBehaviour::DestroyGameRootContext() {
  if (!rootContext) return;
  rootContext->DeInit();
  SetRootContext(nullptr);
}

}  // namespace vantor::shell
