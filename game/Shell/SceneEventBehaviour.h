#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::shell {

// Notifies the game's systems when a main scene has loaded.
class SceneEventBehaviour : public EventManagerOperator {
 public:
  void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) override;
  FIELDS(SceneEventBehaviour, BASE(EventManagerOperator))

 protected:
  void Init() override;

 private:
  void OnSceneChanged(const std::string& scene);

  std::vector<std::string> openEvents;  // loaded while there was no game
};

}  // namespace vantor::shell
