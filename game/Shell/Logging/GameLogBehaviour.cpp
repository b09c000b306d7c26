#include "game/Shell/Logging/GameLogBehaviour.h"

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::shell {

void GameLogBehaviour::OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>& oldGame) {
  EventManagerOperator::OnGameChanged(newGame, oldGame);
  if (oldGame) {
    oldGame->EventManager->RemoveListeners(this);
    oldGame->EventManager->UnhandledEvent.RemoveAll(this);
  }
  if (newGame) {
    newGame->EventManager->RegisterListener(core::EventDelegate(this, &GameLogBehaviour::OnEvent));
    newGame->EventManager->UnhandledEvent.Add(this, &GameLogBehaviour::OnUnhandledEvent);
  }
}

static std::string AddTime(const std::string& text) {
  return Format("[{0:000.000}] {1} (Frame: {2})", Time::RealNow(), text, Time::FrameCount());
}

void GameLogBehaviour::OnErrorLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogError(AddTime(message));
}
void GameLogBehaviour::OnWarningLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogWarning(AddTime(message));
}
void GameLogBehaviour::OnInfoLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogDebug(AddTime(message));
}

void GameLogBehaviour::OnEvent(const core::GameEvent& event) {
  if (Disabled || Logger(this).Level < LogLevel::Debug) return;
  auto text = event.EventType.ToText();
  if (std::ranges::find(DisabledEventTypes, text) != DisabledEventTypes.end()) return;
  if (!event.EventData.IsNone()) text += ": " + event.EventData.ToText();
  Logger(this).LogDebug(AddTime(text));
}

void GameLogBehaviour::OnUnhandledEvent(const EnumValue& type) {
  if (!Disabled) Logger(this).LogDebug("Nobody listens to " + type.ToText());
}

}  // namespace vantor::shell
