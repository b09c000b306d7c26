#include "game/Shell/Checks/DeviceSupportSystem.h"

#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Quality/QualityManager.h"
#include "game/Shell/WindowUtils.h"
#include "game/UI/Contexts/InformationWindowContext.h"

namespace vantor::shell {

void DeviceSupportSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(DeviceSupportEvents::CheckDevice, &DeviceSupportSystem::OnCheckDevice);
}

void DeviceSupportSystem::OnCheckDevice() {
  if (!QualityManager::IsDeviceUnsupported()) return EventManager->QueueEvent(DeviceSupportEvents::DeviceChecked);
  auto dialog = New<ui::InformationWindowContext>();
  dialog->Title = std::string("Error.Title");
  dialog->Text = std::string("Error.DeviceUnsupported");
  dialog->ButtonOkay = std::string("Information.OK");
  dialog->Action = New<core::GameEvent>(HardwareButtonEvents::Back);  // quits
  dialog->StayOpen = true;
  dialog->ShowCloseButton = false;
  dialog->Modal = true;
  WindowUtils::ShowError(dialog);
}

}  // namespace vantor::shell
