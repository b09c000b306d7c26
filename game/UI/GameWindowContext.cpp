#include "game/UI/GameWindowContext.h"

#include "game/Camera/Events/CameraEvents.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"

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

// Whether another full screen stays open. A window's parents close with it.
static bool IsSceneStillCovered(const shell::Window& closing) {
  const auto stays = [&](const Ptr<shell::Window>& window) {
    for (const auto* each = &closing; each; each = each->ParentWindow.Get())
      if (each == window.Get()) return false;
    return !window->IsClosing;
  };
  return std::ranges::any_of(shell::WindowManager::Instance->GetWindows(), [&](const auto& window) {
    const auto model = As<GameWindowContext>(window->Context);
    return model && model->IsFullscreen && stays(window);
  });
}

void GameWindowContext::CloseOn(EnumValue event) {
  closingEvent = event;
  GetEventManager()->RegisterListener({event, this, &GameWindowContext::OnClose});
}

void GameWindowContext::Close(const Value& returnValue) {
  const auto events = GetEventManager();
  if (events && closingEvent) events->RemoveListener({std::exchange(closingEvent, {}), this, &GameWindowContext::OnClose});
  if (events && IsFullscreen && !(Window && IsSceneStillCovered(*Window))) events->FireImmediately(FullScreenUiCameraEvent::Disable);
  WindowContext::Close(returnValue);
}

}  // namespace vantor::ui
