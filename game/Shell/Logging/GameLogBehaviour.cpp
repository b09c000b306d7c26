#include "game/Shell/Logging/GameLogBehaviour.h"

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

static constexpr auto withTime = "[{0:000.000}] {1} (Frame: {2})";

void GameLogBehaviour::OnErrorLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogError(withTime, Time::RealNow(), message, Time::FrameCount());
}
void GameLogBehaviour::OnWarningLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogWarning(withTime, Time::RealNow(), message, Time::FrameCount());
}
void GameLogBehaviour::OnInfoLogged(const std::string& message) {
  if (!Disabled) Logger(this).LogDebug(withTime, Time::RealNow(), message, Time::FrameCount());
}

void GameLogBehaviour::OnEvent(const core::GameEvent& event) {
  if (Disabled || Logger(this).Level < LogLevel::Debug) return;
  auto text = event.EventType.ToText();
  if (std::ranges::find(DisabledEventTypes, text) != DisabledEventTypes.end()) return;
  if (!event.EventData.IsNone()) text += ": " + event.EventData.ToText();
  Logger(this).LogDebug(withTime, Time::RealNow(), text, Time::FrameCount());
}

void GameLogBehaviour::OnUnhandledEvent(const EnumValue& type) {
  if (!Disabled) Logger(this).LogDebug("Nobody listens to {0}", type);
}

}  // namespace vantor::shell
