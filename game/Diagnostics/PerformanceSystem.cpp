/*
 * Reads the developer keys, keeps the developer window in step with a flag, and feeds component
 * counts to InstanceCounter. F9 flips the flag; UpdateSystem opens the window while it is set, and
 * clearing it closes the window.
 */
#include "game/Diagnostics/PerformanceSystem.h"

#include "engine/Input/Input.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Device.h"
#include "engine/Widgets/TextInput.h"
#include "game/Diagnostics/DeveloperWindowContext.h"
#include "game/Shell/WindowManager.h"
#include "game/Toolbox/InstanceCounter.h"

namespace vantor::diagnostics {

using shell::WindowManager;
using toolbox::InstanceCounter;

void PerformanceSystem::SetShowPerformanceStatistic(bool show) {
  // The flag changes before the window closes, since UpdateSystem opens the window again as long
  // as it is set.
  showPerformanceStatistic = show;
  if (!show) WindowManager::Instance->CloseWindow(WindowManager::Instance->GetWindow(DeveloperWindowContext::WindowId));
}

void PerformanceSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystemSingleton::Init(configuration);
  // Other builds don't count components, nor do they read the keys below.
  if (!Device::Current().IsDevelopmentBuild) return;
  Listen(FrameworkEvent::ComponentAdded, &PerformanceSystem::OnComponentAdded);
  Listen(FrameworkEvent::ComponentRemoved, &PerformanceSystem::OnComponentRemoved);
}

// Counts go by type name, so both handlers must use the same one for a component to cancel out.
void PerformanceSystem::OnComponentAdded(const Ptr<EntityComponentData>& data) { InstanceCounter::Create(data->Component->GetType().Name); }
void PerformanceSystem::OnComponentRemoved(const Ptr<EntityComponentData>& data) {
  InstanceCounter::Destroy(data->Component->GetType().Name);
}

void PerformanceSystem::ReadKeys() {
  keys.Update();
  if (Input::IsKeyPressed("F9")) SetShowPerformanceStatistic(!showPerformanceStatistic);
  // F9 works while a text field has the focus, but the speed keys don't, because Shift with a
  // digit is ordinary typing there.
  if (TextInput::GetFocused() || !(keys.Contains("Left Shift") || keys.Contains("Right Shift"))) return;
  // The digit is the index plus one: 4 plays at six times the speed, 7 at a tenth and 8 at a
  // twentieth.
  static constexpr float speeds[] = {1, 2, 4, 6, 8, 10, .1f, .05f};
  for (size_t i = 0; i < std::size(speeds); ++i)
    if (const auto digit = std::to_string(i + 1); Input::IsKeyPressed(digit) || Input::IsKeyPressed("Keypad " + digit))
      return Time::SetScale(speeds[i]);
}

void PerformanceSystem::UpdateSystem(float seconds) {
  GameSystemSingleton::UpdateSystem(seconds);
  if (Device::Current().IsDevelopmentBuild) ReadKeys();
  if (showPerformanceStatistic && !WindowManager::Instance->IsWindowAlreadyOpen(DeveloperWindowContext::WindowId))
    WindowManager::Instance->OpenWindow(DeveloperWindowContext::WindowId, New<DeveloperWindowContext>());
}

}  // namespace vantor::diagnostics
