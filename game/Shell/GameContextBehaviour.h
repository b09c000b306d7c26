#pragma once
#include "engine/Binding/ContextHolder.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/GameRootContext.h"

namespace vantor::shell {

// Creates the tree of screen models, keeps it attached to the host's current game, and advances it every frame.
class GameContextBehaviour : public ContextHolder {
 public:
  static inline Ref<GameContextBehaviour> Instance;

  const Ptr<shell::GameRootContext>& GetGameRootContext() const { return rootContext; }
  void DestroyGameRootContext();

  void OnWake() override;
  void OnUpdate() override;
  int GetExecutionOrder() const override { return -90; }
  FIELDS(GameContextBehaviour, BASE(ContextHolder))

 private:
  void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame);
  void SetRootContext(Ptr<shell::GameRootContext> context);

  Ptr<shell::GameRootContext> rootContext;
};

}  // namespace vantor::shell
