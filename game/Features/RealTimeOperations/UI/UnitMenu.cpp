#include "game/Features/RealTimeOperations/UI/UnitMenu.h"

#include "engine/Widgets/Widget.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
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
  commands.clear();
  CmdList.Clear();
  Offer(*available);
  Open();
  Refusal = available->advice;
  hasAskedForOrder = !available->advice.empty();
  if (!isWaiting) RingMenu->PausePlay();
  core::StopwatchSystem::Stop("Ring menu opening");
}

// Buttons that stay don't fly in again.
void UnitMenu::Offer(const AvailableCommandList& available) {
  const auto old = std::exchange(commands, available.availableCommands);
  if (!std::ranges::equal(old, commands, {}, &AvailableCommandInfo::command, &AvailableCommandInfo::command)) {
    CmdList.Clear();
    for (const auto& [command, isActive, needs] : commands) {
      const auto& info = command->GetInfo();
      AddButton({}, info.RingMenuIconName, info.CommandName)->ButtonType = info.ButtonType;
    }
  }
  for (int button = 0; button < CmdList.GetCount(); ++button) {
    CmdList[button]->Enabled = commands[button].active;
    CmdList[button]->Needs = commands[button].needs;
  }
  isWaiting = !available.FindOrder();
}

// Who can only wait would wait for ever if play stood still.
void UnitMenu::Update(float seconds) {
  constexpr float secondsBetweenLooks = .25f;
  RingMenuContext::Update(seconds);
  if (!isWaiting || !RingMenu || RingMenu->Context != this || (secondsToLook -= seconds) > 0) return;
  secondsToLook = secondsBetweenLooks;
  LookAgain();
}

void UnitMenu::LookAgain() {
  const auto& session = GameSession::Instance();
  const auto unit = session.SelectedObject.Lock();
  if (!unit) return OnClickOutside();
  anchor = unit->GetPosition();
  const auto available = session.GameCommandManager->GetAvailableCommands(unit);
  if (available->availableCommands == commands) return;
  Refusal = "";
  Offer(*available);
  if (!isWaiting) RingMenu->PausePlay();
}

void UnitMenu::OnClick(int button) {
  const auto command = commands.at(static_cast<size_t>(button)).command;
  OnClickOutside();
  CommandChosen(command);
}

void UnitMenu::OnTapScene(glm::vec2 point) { SelectionManagement::TapBesideMenu(point, hasAskedForOrder); }

bool UnitMenu::IsItsOwn(const Widget& touched) const {
  const auto unit = touched.GetObject().GetInParents<VantorMobileObject>();
  return unit && unit == GameSession::Instance().SelectedObject.Lock();
}

}  // namespace vantor::realtimeoperations
