#include "game/UI/GameWindowContext.h"

#include "game/Camera/Events/CameraEvents.h"
#include "game/Features/RealTimeOperations/Data/OperationPhase.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/WindowManager.h"

namespace vantor::ui {

using camera::FullScreenUiCameraEvent;

Ptr<core::EventManager> GameWindowContext::GetEventManager() {
  const auto host = shell::GameBehaviour::Instance.Lock();
  return host && host->GetGame() ? host->GetGame()->EventManager : nullptr;
}

bool GameWindowContext::PausesPlay() const { return realtimeoperations::CurrentOperation::IsRunning(); }

void GameWindowContext::OnOpenCallback() {
  if (auto events = GetEventManager(); events && IsFullscreen) events->FireImmediately(FullScreenUiCameraEvent::Enable);
}

void GameWindowContext::CloseOn(EnumValue event) {
  closingEvents.push_back(event);
  GetEventManager()->RegisterListener({event, this, &GameWindowContext::OnClose});
}

bool GameWindowContext::IsSceneCovered() {
  return std::ranges::any_of(shell::WindowManager::Instance->GetWindows(), [](const auto& window) {
    const auto model = As<GameWindowContext>(window->Context);
    return model && model->IsFullscreen && !window->IsClosing;
  });
}

void GameWindowContext::OnCloseCallback() {
  const auto events = GetEventManager();
  if (!events) return;
  for (const auto event : std::exchange(closingEvents, {})) events->RemoveListener({event, this, &GameWindowContext::OnClose});
  if (IsFullscreen && !IsSceneCovered()) events->FireImmediately(FullScreenUiCameraEvent::Disable);
}

}  // namespace vantor::ui
