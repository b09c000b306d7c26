/*
 * Binds an objective to its scene targets and keeps its count while events come in. Setup finds
 * and prepares each defined object; afterwards appearing, resolved and dropped targets change the
 * open list and the counters together. Each change ends in DoObjectiveChanged, which updates the
 * achieved state, informs the listeners and checks the count. The open list must always hold
 * currentTarget minus currentState objects: with 5 targets and 2 resolved, 3 are open.
 */
#include "game/Features/RealTimeOperations/Objectives/Objective.h"

#include <set>

#include "game/Audio/AudioUtils.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"
#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

void LogObjectiveError(const std::string& message) { Logger<Objective>().LogError(message); }

// Blocks the waypoints that name the target or its whole group, and gives a wreck its towing stops. The object may be missing.
void LinkWaypoints(const Ptr<VantorBaseObject>& object, const ObjectiveTarget& target) {
  // Waypoints name a target as group and object, so House in the group Fire1 is "Fire1.House".
  const auto fullName = target.UsedEventGroup + "." + target.TargetName;
  const auto person = As<Human>(object);
  const auto car = As<Car>(object);
  for (const auto tag : {VehiclePathTag, ShipPathTag, HelicopterPathTag}) {
    const auto window = SplineWindow::FindTagged(tag);
    if (!window) continue;
    for (const auto& node : *window->GetSpline()) {
      for (const auto& blocker : node->blockingObjectives) {
        // The counter rises once per matching target, so a waypoint blocked by a group with 3
        // targets reaches 3. A missing object blocks only through its group's name.
        if ((object && blocker == fullName) || blocker == target.UsedEventGroup) ++node->blockedByObjective;
        // The person or car remembers only the waypoints that name it directly, not those that
        // name its group.
        if (blocker == fullName && person) person->BlockedNodes.push_back(node);
        if (blocker == fullName && car) car->BlockedNodes.push_back(node);
      }
      if (car && std::ranges::count(node->wreckObjective, fullName) > 0) car->AddTowCarNode(node);
    }
  }
}

}  // namespace

Objective::Objective(Ptr<ObjectiveTarget> definition, ObjectivesKind kind) : definitions{std::move(definition)}, kind(kind) {}

Objective::~Objective() = default;

std::vector<SquadType> Objective::GetUnitsFor(CommandType command) const { return CommandInfo::Get(command).SupportedSquadTypes; }

// --- Binding the targets

void Objective::Setup(const SceneObject& mapRoot) {
  ObjectiveFailed = false;
  bool isComplete = true;
  std::set<std::pair<std::string, std::string>> boundNames;
  // The loop runs over a copy, so a definition added while a target is being set up cannot
  // invalidate it.
  for (const auto& target : std::vector(definitions)) {
    if (target->TargetName.empty()) continue;  // made by a hub, which has reported the object itself
    // The key is group and name, so equal names in different groups are both bound. A repeated
    // pair is logged and skipped without marking the setup as incomplete.
    if (boundNames.emplace(target->UsedEventGroup, target->TargetName).second)
      isComplete &= SetupTarget(mapRoot, *target);
    else
      LogObjectiveError("Editor | Objective target '" + target->TargetName + "' is already a target for the same '" +
                        TypeName(typeid(*this)) + "'");
  }
  oldStateSinceLastChange = 0;
  // The goal is recounted from the open list, which may already hold objects reported by events.
  // With 1 resolved and 3 open it becomes 4.
  currentTarget = currentState + static_cast<int>(CurrentTargetObjects.size());
  if (!isComplete)
    LogObjectiveError("Editor | Objective initialized with a different number of target objects as the number of current targets");
  DoObjectiveChanged();
}

// Prepares one target and adds it to the open list. A false result leaves it out, but the other
// targets are still set up.
bool Objective::SetupTarget(const SceneObject& mapRoot, const ObjectiveTarget& target) {
  const auto object = EventTargets::Find(mapRoot, target.UsedEventGroup, target.TargetName);
  if (object) EventTargets::ReplacePlaceHolder(object->GetObject());
  // This precedes the null check, so waypoints blocked by the group are counted even if the object
  // is missing.
  LinkWaypoints(object, target);
  if (!object) {
    LogObjectiveError(target.TargetName + " event object not found.");
    return false;
  }
  for (const auto& part : object->AdditionalEventObject)
    if (part) part->SetActive(false);
  EventTargets::ShowWithAncestors(object->GetObject());

  Logger<Objective>().LogDebug("Setup event target {0}. Name: {1}, Type: {2}", object->GetName(), target.TargetName, ToName(target.Type));
  if (!SetupEventObject(object, target)) {
    LogObjectiveError("Editor | Objective target '" + target.TargetName + "' could not be initialized successfully");
    return false;
  }
  // Checked only after the hook, because hooks such as those for gapers and helicopter rescues may
  // assign the prototype themselves.
  if (As<VantorGameObject>(object) && !object->Prototype) return Reject(*object, "has no prototype");
  // An event raised during the hook may have opened the object already; adding it again would
  // count it twice.
  if (!IsOpen(object)) {
    CurrentTargetObjects.push_back(object);
    ++currentTarget;
  }
  return true;
}

// Returns false every time, so a setup hook can log the reason and fail in one statement.
bool Objective::Reject(const VantorBaseObject& object, std::string_view reason) {
  LogObjectiveError("Editor | event object '" + object.Name + "' " + std::string(reason));
  return false;
}

// --- Counting

bool Objective::IsOpen(const Ptr<VantorBaseObject>& target) const {
  return target && std::ranges::count(CurrentTargetObjects, Ref(target)) > 0;
}

// A new target raises the goal, so 2 of 5 becomes 2 of 6. One that is already open is logged and
// changes nothing.
void Objective::IncreaseCurrentTarget(const Ptr<VantorBaseObject>& target) {
  if (IsOpen(target)) return LogObjectiveError("Code | Objective.IncreaseCurrentTarget: The new objective does already exist");
  CurrentTargetObjects.push_back(target);
  ++currentTarget;
  DoObjectiveChanged();
}

// A resolved target leaves the open list while the goal stays, so 2 of 5 becomes 3 of 5.
void Objective::IncreaseCurrentState(const Ptr<VantorBaseObject>& target) {
  if (!IsOpen(target)) return LogObjectiveError("Code | Objective.IncreaseCurrentState: The resolved objective does not exist");
  std::erase(CurrentTargetObjects, Ref(target));
  ++currentState;
  DoObjectiveChanged();
}

// A dropped target lowers the goal without counting as success, so 2 of 5 becomes 2 of 4.
void Objective::DecreaseCurrentTarget(const Ptr<VantorBaseObject>& target) {
  if (!IsOpen(target)) return LogObjectiveError("Code | Objective.DecreaseCurrentTarget: The removed objective does not exist");
  std::erase(CurrentTargetObjects, Ref(target));
  --currentTarget;
  ++dropped;
  DoObjectiveChanged();
}

void Objective::OnAppeared(const Ptr<VantorBaseObject>& target) { IncreaseCurrentTarget(target); }

void Objective::OnResolved(const Ptr<VantorBaseObject>& target) {
  // On a shared hub, an object that is not open may belong to another objective and is ignored.
  // Otherwise it is passed on, so that the mismatch gets logged.
  if (IsOpen(target) || !sharesHub) IncreaseCurrentState(target);
}

void Objective::OnDropped(const Ptr<VantorBaseObject>& target) {
  if (IsOpen(target) || !sharesHub) DecreaseCurrentTarget(target);
}

// The flags are set before the notification, so listeners already see the failure and
// UpdateAchieved is not run over it.
void Objective::Fail(OperationLooseCondition reason) {
  LooseCondition = reason;
  ObjectiveFailed = true;
  ObjectiveIsAchieved = false;
  DoObjectiveChanged();
}

void Objective::DoObjectiveChanged() {
  // The achieved state is refreshed only if somebody listens, and before the listeners run, so
  // that they read the new value.
  if (ObjectiveChanged.Count() > 0) {
    if (!ObjectiveFailed) UpdateAchieved();
    ObjectiveChanged();
  }
  PendingOrder::Current().Refresh();
  // Catches any change that touched the list or a counter without the other; it only logs and
  // repairs nothing.
  if (std::ssize(CurrentTargetObjects) != currentTarget - currentState)
    LogObjectiveError("Code | Objective.CurrentTargetObjects count is not valid");
}

void Objective::UpdateAchieved() {
  ObjectiveIsAchieved = IsFullfilled();
  if (ObjectiveIsAchieved) {
    AudioUtils::OnPlaySound("OBJECTIVE_DONE");
  } else if (currentState > oldStateSinceLastChange) {
    // Remembering the count keeps the success sound to real progress: a new or dropped target
    // leaves currentState unchanged and stays silent.
    oldStateSinceLastChange = currentState;
    if (!ProgressbarManager::Current().IsProgressbarAvailable()) AudioUtils::OnPlaySound("success01");
  }
}

}  // namespace vantor::realtimeoperations
