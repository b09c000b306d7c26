#include "game/Features/RealTimeOperations/UI/UnitMenu.h"

#include "engine/Widgets/Widget.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/SelectionManagement.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

void UnitMenu::SetEventListeners() {
  RingMenuContext::SetEventListeners();
  Listen(RealTimeOperationEvent::OpenRingMenu, &UnitMenu::OnOpenRingMenu);
  Listen(RealTimeOperationEvent::SetRingMenuPosition, &UnitMenu::OnSetPosition);
  Listen(RealTimeOperationEvent::SetEntityName, &UnitMenu::OnSetEntityName);
  Listen(RealTimeOperationEvent::SetEntityLevel, &UnitMenu::OnSetEntityLevel);
}

void UnitMenu::OnOpenRingMenu(const Ptr<AvailableCommandList>& available) {
  core::StopwatchSystem::Go("Ring menu opening");
  if (RingMenu) OnCloseRingMenu();
  if (RingMenu) return;  // it is still loading, and closes as soon as it can
  RightHanded = true;
  CmdList.Clear();
  commands = available->availableCommands;
  for (const auto& [command, isActive, needs] : commands) {
    const auto& info = command->GetInfo();
    const auto button = AddButton({}, info.RingMenuIconName, info.CommandName, isActive);
    button->ButtonType = info.ButtonType;
    button->Needs = needs;
  }
  Open();
  RingMenu->PausePlay();
  core::StopwatchSystem::Stop("Ring menu opening");
}

void UnitMenu::OnClick(int button) {
  const auto command = commands.at(static_cast<size_t>(button)).command;
  OnClickOutside();
  CommandChosen(command);
}

void UnitMenu::OnTapScene(glm::vec2 point) { SelectionManagement::TapAnotherUnit(point); }

bool UnitMenu::IsItsOwn(const Widget& touched) const {
  const auto unit = touched.GetObject().GetInParents<VantorMobileObject>();
  return unit && unit == GameSession::Instance().SelectedObject.Lock();
}

}  // namespace vantor::realtimeoperations
