#include "game/Features/RealTimeOperations/Session/TapAdvice.h"

#include "game/Core/EventManager.h"
#include "game/Core/PerGame.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/Objective.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/HelicopterCall.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::realtimeoperations {

static PerGame<std::string> lastAdvice;

namespace {

bool IsTask(const Ptr<VantorGameObject>& object) {
  if (const auto spot = As<MissingPersonComponent>(object)) return spot->IsMissing();  // the target is the person whom one of them hides
  return std::ranges::any_of(GameSession::Instance().Operation->GetObjectives(), [&](const auto& each) { return each->IsOpen(object); });
}

// Why the order that waits for its target can't be given for this one. Nothing is wrong with a tap on what doesn't even look like a target.
std::string FindMistake(const Ptr<VantorGameObject>& tapped) {
  const auto& order = PendingOrder::Current();
  const auto& command = order.GetCommand();
  const auto obstacle = command ? command->FindObstacle({command, GameSession::Instance().SelectedObject, tapped})
                                : HelicopterCall::FindObstacle(order.GetHelicopter(), tapped);
  const auto isSimilar = [&](const auto& target) { return target && target->Type == tapped->Type; };
  if (obstacle == Obstacle::Unsuitable && !IsTask(tapped) && std::ranges::none_of(order.GetTargets(), isSimilar)) return "";
  return command ? command->Explain(obstacle) : HelicopterCall::Explain(order.GetHelicopter(), obstacle);
}

// Why the selected unit, which awaits an order, does nothing about a task.
std::string FindMistake(const Ptr<VantorMobileObject>& unit, const Ptr<VantorGameObject>& task) {
  auto commands = GameSession::Instance().GameCommandManager->GetAvailableCommandsBySquadType(unit->GetSquadType());
  std::erase_if(commands, [](const auto& command) { return !command->GetInfo().NeedsTarget; });
  const auto getObstacle = [&](const auto& command) { return command->FindObstacle({command, unit, task}); };
  const auto nearest = std::ranges::min_element(commands, {}, getObstacle);
  const auto obstacle = nearest == commands.end() ? Obstacle::Unsuitable : getObstacle(*nearest);
  if (obstacle == Obstacle::Unsuitable) return "Order.Needs.AnotherUnit";
  return obstacle == Obstacle::None ? std::string(TapAdvice::ChooseOrder) : (*nearest)->Explain(obstacle);
}

// Empty if nothing is wrong with the tap.
std::string FindAdvice(const Ptr<VantorGameObject>& tapped) {
  if (!TutorialState::Allows(Gate::Advice)) return "";
  const auto& session = GameSession::Instance();
  const auto& order = PendingOrder::Current();
  const auto unit = session.SelectedObject.Lock();
  if (tapped->HasRingMenu() || session.GameCommandManager->DoCheckSpecialForceTarget(order.GetHelicopter(), tapped)) return "";
  if (order.GetCommand() || !order.GetHelicopter().empty()) return FindMistake(tapped);
  const bool isMeantForUnit = unit && unit->AwaitsOrder() && IsTask(tapped);  // while it is at work, the player may only be looking
  return isMeantForUnit ? FindMistake(unit, tapped) : "";
}

}  // namespace

void TapAdvice::Give(const Ptr<VantorGameObject>& tapped) {
  const auto advice = FindAdvice(tapped);
  if (advice.empty()) return;
  lastAdvice = advice;
  GameSession::Instance().Operation->GetEventManager()->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, advice);
}

bool TapAdvice::LacksOrder(const Ptr<VantorGameObject>& tapped) { return FindAdvice(tapped) == ChooseOrder; }

void TapAdvice::Dismiss() {
  auto& events = *GameSession::Instance().Operation->GetEventManager();
  if (!lastAdvice.empty()) events.QueueEvent(supervisors::SupervisorsEvent::DismissHint, std::string(lastAdvice));
  lastAdvice = "";
}

}  // namespace vantor::realtimeoperations
