#pragma once
#include "game/Shell/EventManagerOperator.h"

namespace vantor::shell {

// Writes every event of the game to the log, for developers. Of a record, only what it says in ToText is logged, since the rest
// may be secret.
class GameLogBehaviour : public EventManagerOperator {
 public:
  bool Disabled = false;
  std::vector<std::string> DisabledEventTypes;  // "LoadingEvent.UpdateLoadingProgress"

  void OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) override;
  // For scenes that report something themselves.
  void OnErrorLogged(const std::string& message);
  void OnWarningLogged(const std::string& message);
  void OnInfoLogged(const std::string& message);
  FIELDS(GameLogBehaviour, BASE(EventManagerOperator), Disabled, DisabledEventTypes, OnErrorLogged, OnWarningLogged, OnInfoLogged)

 private:
  void OnEvent(const core::GameEvent& event);
  void OnUnhandledEvent(const EnumValue& type);
};

}  // namespace vantor::shell
