#include "game/Features/RealTimeOperations/Commands/CommandManager.h"

#include "game/Core/EventManager.h"
#include "game/Core/PerGame.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionHeal.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Game/OperationCamera.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::realtimeoperations {

Ptr<Command> AvailableCommandList::FindOrder() const {
  const auto isOrder = [](const auto& offered) { return offered.active && offered.command->Type != CommandType::CMD_OPENINFOSCREEN; };
  const auto found = std::ranges::find_if(availableCommands, isOrder);
  return found == availableCommands.end() ? nullptr : found->command;
}

Ptr<Command> CommandManager::GetCommandByType(CommandType type) const {
  const auto found = allCommands.find(type);
  return found == allCommands.end() ? nullptr : found->second;
}

Ptr<AvailableCommandList> CommandManager::GetAvailableCommands(const Ptr<VantorMobileObject>& caller) const {
  const auto list = New<AvailableCommandList>();
  for (const auto& [type, command] : allCommands) {
    if (type == CommandType::CMD_GOTO || !command->CheckCaller(caller)) continue;
    const bool isBlocked = TutorialState::IsTutorialActive && blockedByTutorial.contains(type);
    const auto obstacle = command->FindLeastObstacle(caller);
    list->availableCommands.push_back(
        {command, !isBlocked && obstacle == Obstacle::None, isBlocked ? "Order.Needs.Advice" : command->Explain(obstacle)});
  }
  return list;
}

std::vector<Ptr<Command>> CommandManager::GetAvailableCommandsBySquadType(SquadType squadType) const {
  std::vector<Ptr<Command>> commands;
  for (const auto& [type, command] : allCommands)
    if (command->GetInfo().IsListedFor(squadType)) commands.push_back(command);
  return commands;
}

void CommandManager::SetCommandToHighlight(const Ptr<Command>& command) {
  PendingOrder::Current().Begin(command, GameSession::Instance().SelectedObject);
  OperationCamera::LeadTo(PendingOrder::Current().GetTargets());
}

void CommandManager::OnCommandChosen(const Ptr<Command>& command) {
  const auto& session = GameSession::Instance();
  const auto unit = session.SelectedObject.Lock();
  if (!unit) return;
  if (command->GetInfo().NeedsTarget)
    SetCommandToHighlight(command);
  else
    Execute({command, unit, nullptr});
}

void CommandManager::ChooseCommand(CommandContext& context, const Ptr<VantorGameObject>& tapped) {
  const auto& order = PendingOrder::Current();
  context.command = nullptr;
  if (!context.caller || !tapped || !order.Accepts(tapped)) return;
  context.target = tapped;
  context.command = order.GetCommand();
}

// The first time that an order takes a doctor off somebody who needs him, the player is told what that means.
static void ExplainDesertion(const Ptr<Human>& patient) {
  static PerGame<bool> wasExplained;
  const auto operation = GameSession::Instance().Operation;
  if (!operation || !patient || !patient->IsInjured() || patient->IsDead() || wasExplained) return;
  wasExplained = true;
  operation->GetEventManager()->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, "Order.LeavesPatient");
}

void CommandManager::Execute(const CommandContext& context) {
  const auto treatment = As<ActionHeal>(context.caller->GetCurrentAction());
  const auto patient = treatment ? As<Human>(treatment->Target) : nullptr;
  context.command->DoPushActions(context);
  if (!context.caller->HasAction<ActionHeal>()) ExplainDesertion(patient);
  PendingOrder::Current().End();
  if (const auto operation = GameSession::Instance().Operation) operation->OnCommandExecuted(context);
}

bool CommandManager::DoCheckSpecialForceTarget(const std::string& specialForce, const Ptr<VantorGameObject>& target) const {
  const auto& session = GameSession::Instance();
  if (session.IsRealTimeEventTimerNotRunning() || !target || !PendingOrder::Current().IsTarget(*target)) return false;
  return !specialForce.empty() && HelicopterCall::FindObstacle(specialForce, target) == Obstacle::None;
}

}  // namespace vantor::realtimeoperations
