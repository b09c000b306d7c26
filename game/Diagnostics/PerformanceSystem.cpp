#include "game/Diagnostics/PerformanceSystem.h"

#include "engine/Input/Input.h"
#include "engine/Storage/Device.h"
#include "game/Diagnostics/DeveloperWindowContext.h"
#include "game/Shell/WindowManager.h"

namespace vantor::diagnostics {

using shell::WindowManager;

void PerformanceSystem::SetShowPerformanceStatistic(bool show) {
  showPerformanceStatistic = show;
  if (!show) WindowManager::Instance->CloseWindow(WindowManager::Instance->GetWindow(DeveloperWindowContext::WindowId));
}

void PerformanceSystem::UpdateSystem(float seconds) {
  GameSystemSingleton::UpdateSystem(seconds);
  if (Device::Current().IsDevelopmentBuild && Input::IsKeyPressed("F9")) SetShowPerformanceStatistic(!showPerformanceStatistic);
  if (showPerformanceStatistic && !WindowManager::Instance->IsWindowAlreadyOpen(DeveloperWindowContext::WindowId))
    WindowManager::Instance->OpenWindow(DeveloperWindowContext::WindowId, New<DeveloperWindowContext>());
}

}  // namespace vantor::diagnostics
