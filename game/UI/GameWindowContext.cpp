#include "game/UI/GameWindowContext.h"

#include "game/Camera/Events/CameraEvents.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::ui {

using camera::FullScreenUiCameraEvent;

Ptr<core::EventManager> GameWindowContext::GetEventManager() {
  const auto host = shell::GameBehaviour::Instance.Lock();
  return host && host->GetGame() ? host->GetGame()->EventManager : nullptr;
}

bool GameWindowContext::PausesPlay() const { return realtimeoperations::GameSession::Instance().IsRealTimeOperationRunning; }

void GameWindowContext::OnOpenCallback() {
  if (auto events = GetEventManager(); events && IsFullscreen) events->FireImmediately(FullScreenUiCameraEvent::Enable);
}

void GameWindowContext::Close(const Value& returnValue) {
  if (auto events = GetEventManager(); events && IsFullscreen) events->FireImmediately(FullScreenUiCameraEvent::Disable);
  WindowContext::Close(returnValue);
}

}  // namespace vantor::ui
