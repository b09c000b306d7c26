#include "game/Features/RealTimeOperations/Commands/CommandManager.h"

#include "engine/Graphics/Camera.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Data/VantorPrototypeNames.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/UI/FreeView.h"

namespace vantor::realtimeoperations {

Ptr<Command> CommandManager::GetCommandByType(CommandType type) const {
  const auto found = allCommands.find(type);
  return found == allCommands.end() ? nullptr : found->second;
}

Ptr<AvailableCommandList> CommandManager::GetAvailableCommands(const Ptr<VantorMobileObject>& caller) const {
  const auto list = New<AvailableCommandList>();
  for (const auto& [type, command] : allCommands) {
    if (type == CommandType::CMD_GOTO || !command->DoCheckCaller(caller)) continue;
    const bool isBlocked = TutorialState::IsTutorialActive && blockedByTutorial.contains(type);
    list->availableCommands.push_back({command, !isBlocked && command->CheckActive(caller)});
  }
  return list;
}

std::vector<Ptr<Command>> CommandManager::GetAvailableCommandsBySquadType(SquadType squadType) const {
  std::vector<Ptr<Command>> commands;
  for (const auto& [type, command] : allCommands)
    if (CommandInfo::Find(type)->IsListedFor(squadType)) commands.push_back(command);
  return commands;
}

void CommandManager::SetCommandToHighlight(const Ptr<Command>& command) {
  commandToHighlight = command;
  UpdateHighlights();
}

void CommandManager::ResetCommandHighlighting() { SetCommandToHighlight(nullptr); }

void CommandManager::UpdateHighlights() {
  VantorEnviroment::Current().CleanHighlightList();
  const auto unit = GameSession::Instance().SelectedObject.Lock();
  if (commandToHighlight && unit && !unit->BlockCommands) AddHighlightsForCommand(commandToHighlight, unit);
}

void CommandManager::AddHighlightsForCommand(const Ptr<Command>& command, const Ptr<VantorMobileObject>& caller) {
  if (command->Type == CommandType::CMD_GOTO || command->Type == CommandType::CMD_DOG_RETREAT || !command->DoCheckCaller(caller)) return;
  auto& environment = VantorEnviroment::Current();
  environment.SetHighlightUpdateInfos(command, caller, HighlightType::Command);
  environment.ResetHighlight();
}

void CommandManager::OnCommandChosen(const Ptr<Command>& command) {
  const auto& session = GameSession::Instance();
  const auto unit = session.SelectedObject.Lock();
  if (!unit) return;
  if (const auto operation = session.Operation) operation->OnCommandPreExecuted(*command, unit);
  if (!CommandInfo::Find(command->Type)->NeedsTarget) return Execute({command, unit, nullptr});
  SetCommandToHighlight(command);
  ShowNearestTarget(*unit);
}

// If the player sees none of the targets that he can choose from.
void CommandManager::ShowNearestTarget(const VantorMobileObject& unit) {
  const auto& targets = VantorEnviroment::Current().HighlightedObjects;
  const auto isInView = [](const Ref<VantorGameObject>& target) {
    const auto camera = Camera::GetMain();
    const auto point = camera ? camera->ToScreen(target->GetPosition()) : std::nullopt;
    return point && ui::IsFreeView(*point);
  };
  if (targets.empty() || std::ranges::any_of(targets, isInView)) return;
  const auto nearest =
      std::ranges::min(targets, {}, [&](const auto& target) { return glm::distance(target->GetPosition(), unit.GetPosition()); });
  constexpr float untilMenuIsClosed = .3f;  // it holds the camera
  unit.EventManager->FireDelayed(untilMenuIsClosed, positioning::PositioningEvent::PositioningForced,
                                 Ptr<SceneObject>(&nearest->GetObject()));
}

void CommandManager::ChooseCommand(CommandContext& context, const Ptr<VantorGameObject>& tapped) {
  context.command = nullptr;
  if (!context.caller || context.caller->BlockCommands || !tapped) return;
  UpdateHighlights();
  if (!VantorEnviroment::Current().IsHighlighted(*tapped)) return;
  context.target = tapped;
  context.command = tapped->HighlightCommand;
}

void CommandManager::Execute(const CommandContext& context) {
  context.command->DoPushActions(context);
  ResetCommandHighlighting();
  if (const auto operation = GameSession::Instance().Operation) operation->OnCommandExecuted(context);
}

bool CommandManager::DoCheckSpecialForceTarget(const std::string& specialForce, const Ptr<VantorGameObject>& target) const {
  const auto& session = GameSession::Instance();
  if (session.IsRealTimeEventTimerNotRunning() || !target || !session.Environment->IsHighlighted(*target)) return false;
  if (specialForce == ToName(VantorPrototypeNames::S_CAR_LH)) return target->IsBurning();
  return specialForce == ToName(VantorPrototypeNames::S_CAR_RH) && VantorEnviroment::CheckTargetForRescueHeli(As<Human>(target));
}

}  // namespace vantor::realtimeoperations
