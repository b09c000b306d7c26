#include "game/Shell/Checks/DeviceSupportSystem.h"

#include "engine/Scene/World.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::shell {

void DeviceSupportSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(DeviceSupportEvents::CheckDevice, &DeviceSupportSystem::OnCheckDevice);
}

void DeviceSupportSystem::OnCheckDevice() {
  if (!QualityManager::IsDeviceUnsupported()) return EventManager->QueueEvent(DeviceSupportEvents::DeviceChecked);
  WindowUtils::ShowFatalError("Error.Title", "Error.DeviceUnsupported", [](const Value&) { World::Quit(); });
}

}  // namespace vantor::shell
