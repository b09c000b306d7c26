#pragma once
#include "engine/Binding/ContextHolder.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/GameContext.h"

namespace vantor::shell {

// Holds the tree of screen models, whose root the scene names; keeps it attached to the host's current game, and advances it every frame.
class GameContextBehaviour : public ContextHolder {
 public:
  static inline Ref<GameContextBehaviour> Instance;

  const Ptr<GameContext>& GetGameRootContext() const { return rootContext; }
  void DestroyGameRootContext();

  void OnWake() override;
  void OnUpdate() override;
  int GetExecutionOrder() const override { return -90; }
  FIELDS(GameContextBehaviour, BASE(ContextHolder))

 private:
  void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame);
  void SetRootContext(Ptr<GameContext> context);

  Ptr<GameContext> rootContext;
};

// The game's screen model of the class T, such as the map's, or null while there is none.
template <class T>
Ptr<T> FindModel() {
  const auto host = GameContextBehaviour::Instance.Lock();
  return host && host->GetGameRootContext() ? host->GetGameRootContext()->Find<T>() : nullptr;
}

}  // namespace vantor::shell
