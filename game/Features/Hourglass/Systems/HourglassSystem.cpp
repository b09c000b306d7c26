#include "game/Features/Hourglass/Systems/HourglassSystem.h"

#include "game/Features/Hourglass/Contexts/HourglassWindowContext.h"
#include "game/Features/Hourglass/Events/HourglassEvents.h"

namespace vantor::hourglass {

void HourglassSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(HourglassEvents::OpenWindow, &HourglassSystem::OnOpenWindow);
  Listen(HourglassEvents::CloseWindow, &HourglassSystem::OnCloseWindow);
}

// Asks the window manager, because a scene change closes the window too.
void HourglassSystem::OnOpenWindow() {
  auto& windows = *shell::WindowManager::Instance;
  if (!windows.IsWindowAlreadyOpen(HourglassWindowContext::Id))
    hourglassWindow = windows.OpenWindow(HourglassWindowContext::Id, New<HourglassWindowContext>());
}

void HourglassSystem::OnCloseWindow() { shell::WindowManager::Instance->CloseWindow(std::exchange(hourglassWindow, nullptr)); }

}  // namespace vantor::hourglass
