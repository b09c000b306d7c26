#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::rescuebase {

// Names the game server in use; nothing while the player plays without one.
class ServerDisplayContext : public GameContext {
 public:
  Property<std::string> ServerName;
  FIELDS(ServerDisplayContext, BASE(GameContext), ServerName)

 protected:
  void SetEventListeners() override;

 private:
  void SetServerDisplay();
  void OnServerChanged(const core::GameEvent& event);
};

}  // namespace vantor::rescuebase
