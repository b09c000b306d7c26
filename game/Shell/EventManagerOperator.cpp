#include "game/Shell/EventManagerOperator.h"

namespace vantor::shell {

void EventManagerOperator::OnWake() {
  const auto host = GameBehaviour::Instance.Lock();
  if (!host) return;
  host->GameChanged.Add(this, &EventManagerOperator::OnGameChanged);
  if (host->GetGame()) OnGameChanged(host->GetGame(), nullptr);
}

void EventManagerOperator::OnStart() {
  Init();
  if (AddListenersOnStart) AddListeners();
  hasStarted = true;
}

void EventManagerOperator::OnEnable() {
  if (hasStarted) AddListeners();
}

void EventManagerOperator::OnDisable() { RemoveListeners(); }

void EventManagerOperator::OnGameChanged(const Ptr<core::Game>& newGame, const Ptr<core::Game>&) {
  RemoveListeners();
  if (!newGame) return;
  EventManager = newGame->EventManager;
  if (hasStarted && IsActive()) AddListeners();
}

void EventManagerOperator::AddListeners() {
  if (isListening) return;
  if (!EventManager) {  // it arrives with the host's first game
    if (!GameBehaviour::Instance) Console::Warn("No event manager available.");
    return;
  }
  isListening = true;
  for (const auto& subscription : listeners) EventManager->RegisterListener(subscription);
}

void EventManagerOperator::RemoveListeners() {
  if (!isListening) return;
  isListening = false;
  for (const auto& subscription : listeners) EventManager->RemoveListener(subscription);
}

}  // namespace vantor::shell
