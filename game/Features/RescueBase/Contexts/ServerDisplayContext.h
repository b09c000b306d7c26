#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::rescuebase {

// The name of the game server in use; empty during offline play.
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
