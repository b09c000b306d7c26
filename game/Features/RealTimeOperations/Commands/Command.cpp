#include "game/Features/RealTimeOperations/Commands/Command.h"

#include "engine/Navigation/Navigation.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/RealTimeOperations/UI/SquadVoices.h"

namespace vantor::realtimeoperations {

// A person who can't get nearer to a target than this is cut off from it, by a fence for example.
static bool HasWay(glm::vec3 from, const VantorGameObject& target) {
  constexpr float armsReach = 3;
  if (target.GetDistanceFrom(from) <= armsReach) return true;
  const auto object = dynamic_cast<const SimpleObject*>(&target);
  const auto goal = object && object->ActorPosition ? object->ActorPosition->GetPosition() : target.GetPosition();
  const auto way = Navigation::FindPath(from, goal).Corners;
  return way.empty() || target.GetDistanceFrom(way.back()) <= armsReach;
}

// Where a crew would get out, as long as nobody is there yet.
static glm::vec3 FindArrivalPlace(const VantorGameObject& target) {
  const auto streets = SplineWindow::FindTagged(VehiclePathTag);
  const auto home = streets ? streets->GetSpline()->GetNearestWaypoint(WayPointCategories::HOME_POSITION, target.GetPosition()) : nullptr;
  return home ? home->position : target.GetPosition();
}

const CommandInfo& Command::GetInfo() const { return CommandInfo::Get(Type); }

bool Command::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return GetInfo().IsListedFor(caller->GetSquadType()); }

Obstacle Command::FindObstacle(const CommandContext& context) const {
  return GetInfo().NeedsTarget ? Obstacle::Unsuitable : FindLeastObstacle(context.caller);
}

Obstacle Command::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  if (!GetInfo().NeedsTarget) return Obstacle::None;
  auto least = Obstacle::Unsuitable;
  for (const auto& target : VantorEnviroment::Current().GetPossibleTargets()) {
    least = std::min(least, FindObstacle({nullptr, caller, target}));
    if (least == Obstacle::None) break;
  }
  return least;
}

std::string Command::Explain(Obstacle obstacle) const { return GetText(obstacle, GetInfo().GetNeeds()); }

void Command::DoPushActions(const CommandContext& context) const {
  PushActions(context);
  if (Type != CommandType::CMD_OPENINFOSCREEN && Type != CommandType::CMD_DOG_TRACK)
    SquadVoices::StartFeedbackVoices(context.caller, VoiceFeedbackType::FEEDBACK);
}

bool Command::IsTargetNullOrCaller(const CommandContext& context) { return !context.target || context.target == context.caller; }

bool Command::Holds(const Ptr<VantorMobileObject>& caller, EquipmentType equipment) {
  const auto person = As<Human>(caller);
  return person && person->Equipment == equipment;
}

Obstacle Command::FindObstacleOnFoot(const CommandContext& context) {
  if (context.target->IgnoredBySquad) return Obstacle::Taken;
  const auto from = context.caller ? context.caller->GetPosition() : FindArrivalPlace(*context.target);
  return HasWay(from, *context.target) ? Obstacle::None : Obstacle::NoWay;
}

void Command::Report(OperationHook hook, const CommandContext& context) {
  GameSession::Report(hook, context.caller.Lock(), context.target);
}

bool Command::IsAlreadyExecutingActionOnTarget(const std::type_info& action, const CommandContext& context) {
  const auto queued = context.caller ? context.caller->GetActionStack().FindAction(action) : nullptr;
  return queued && queued->Target == context.target;
}

}  // namespace vantor::realtimeoperations
