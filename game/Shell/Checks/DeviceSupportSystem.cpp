#include "game/Shell/Checks/DeviceSupportSystem.h"

#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/FatalError.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::shell {

void DeviceSupportSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(DeviceSupportEvents::CheckDevice, &DeviceSupportSystem::OnCheckDevice);
}

void DeviceSupportSystem::OnCheckDevice() {
  if (!QualityManager::IsDeviceUnsupported()) return EventManager->QueueEvent(DeviceSupportEvents::DeviceChecked);
  FatalError::Show("Error.DeviceUnsupported", FatalError::WayOut::Quit);
}

}  // namespace vantor::shell
