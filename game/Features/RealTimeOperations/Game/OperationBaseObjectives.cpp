/*
 * Builds an operation's objectives from the server's data, binds them to the scene and works out
 * whether the operation is won or lost. InitObjectives creates the event groups and fills the
 * Objectives map; SetupObjectives later needs both, binds the targets and sets the phase to
 * Playing. From then on a change in an objective arrives in ObjectiveChanged, which tests the
 * conditions for losing, then the triggers, then the objectives themselves. Before that phase it
 * does nothing, so that half-built objectives cannot decide a result.
 */
#include "engine/Scene/World.h"
#include "game/Core/EventManager.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Game/EventGroupSetup.h"
#include "game/Features/RealTimeOperations/Game/MapAssembly.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/ObjectiveTypes.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Paths/Spline.h"
#include "game/Features/RealTimeOperations/Scripts/OperationTriggers.h"

namespace vantor::realtimeoperations {

// --- Building the objectives

void OperationBase::InitObjectives() {
  // Runs before the server's objectives are read, so objectives that an override adds here have
  // their keys first and AddNewObjective steps over them.
  OnInitObjectives();
  eventGroups = New<EventGroupSetup>(map->IsConvertedMap());
  for (const auto& objective : OperationData->Objectives) InitObjective(*objective);
  // Has to wait for the whole loop, since it is there that the objectives name the groups they
  // use.
  eventGroups->DestroyUnclaimed();
  // The list can be empty even if the server sent objectives: a missing event group skips an
  // objective, and InitTarget drops targets without a usable kind or name.
  if (Objectives.empty()) Abort("It has no objective.");
}

void OperationBase::InitObjective(const ServerObjective& objective) {
  const auto& groupName = GetEventGroupName(objective);
  Logger(this).LogInfo("Init operation with event group {0}.", groupName);
  // A missing group costs only this objective; the loop in InitObjectives goes on with the next
  // one.
  if (!eventGroups->InitEventGroup(groupName, objective.Identifer))
    return Logger(this).LogError("The map has no event group '{0}'.", groupName);
  for (const auto& [tag, spline] : splines) EventGroupSetup::InitEventGroupWaypoints(groupName, *spline);

  for (const auto& target : objective.Targets) {
    target->UsedEventGroup = groupName;
    // A target with two states passes through InitTarget twice and can so end up in two different
    // objectives.
    for (const auto state : target->TargetStates) InitTarget(target, state);
  }
}

void OperationBase::InitTarget(const Ptr<ObjectiveTarget>& target, TargetStates state) {
  const auto kind = ObjectiveTypes::DetermineObjectiveKind(state, target->Type);
  if (kind == ObjectivesKind::Undefined || target->TargetName.empty()) return;
  // This kind and the decoration below only change the scene. They return before AddNewObjective
  // and so never count towards the result.
  if (kind == ObjectivesKind::MakeActive) return EventGroupSetup::ActivateOrDeactivateObject(*target);
  if (kind == ObjectivesKind::Decoration) return EventGroupSetup::ActivatePersonDecoration(*target);
  AddNewObjective(target, kind);
}

void OperationBase::AddNewObjective(Ptr<ObjectiveTarget> target, ObjectivesKind kind) {
  // Keeps one objective per kind: of three targets of the same kind, the first creates the
  // objective and the other two are added to it.
  for (const auto& [id, objective] : Objectives)
    if (objective->GetDefinition() == kind) return objective->AddDefinition(std::move(target));
  const auto objective = ObjectiveTypes::Create(kind, std::move(target));
  // Reached only for a new objective, so each is subscribed to once, however many targets it
  // gathers. UnsetObjectives takes the subscription back.
  objective->ObjectiveChanged.Add(this, &OperationBase::ObjectiveChanged);
  while (Objectives.contains(objectiveID)) ++objectiveID;  // a mission's own objectives share the list
  // If a mission already holds the keys 0 and 1, the loop moves objectiveID from 0 to 2; the
  // objective is stored under 2 and the counter is left at 3.
  Objectives[objectiveID++] = objective;
}

void OperationBase::SetupObjectives() {
  const auto mapRoot = eventGroups->GetMainGroup()->GetRoot();
  const auto objectives = GetObjectives();
  // A change raised in here is ignored, because the phase is not yet Playing and later objectives
  // in the list are still unbound.
  for (const auto& objective : objectives) objective->Setup(*mapRoot);
  // With some targets missing there is still an operation to play; with none it would be won at once.
  if (std::ranges::all_of(objectives, [](const auto& objective) { return objective->CurrentTargetObjects.empty(); }))
    return Abort("None of its targets is there.");
  eventGroups->LetBystandersReact(objectives);
  for (const auto& object : World::FindAll<NonActiveObject>()) object->HideObject();
  InitObjectivesPanel();
  LooseConditions.Begin();
  // Must come before the call below, which returns at once in any other phase.
  CurrentOperation::Phase = OperationPhase::Playing;
  // Evaluates the state once by hand, to make up for the changes that were ignored during Setup.
  ObjectiveChanged();
}

// Only clears the flag; a name that is not found in the group is passed over silently.
void OperationBase::ActivateNonActiveObject(const std::string& eventObjectName, const std::string& eventGroupName) {
  if (const auto object = EventGroupSetup::FindNonActiveObject(eventObjectName, eventGroupName)) object->HideOnStart = false;
}

// Unsubscribes before the list is cleared, since an objective that someone else still holds would
// otherwise go on calling this operation.
void OperationBase::UnsetObjectives() {
  for (const auto& [id, objective] : Objectives) objective->ObjectiveChanged.RemoveAll(this);
  Objectives.clear();
}

// --- Looking them up

bool OperationBase::ContainsObjective(ObjectivesKind kind) const {
  return std::ranges::any_of(Objectives,
                             [&](const auto& entry) { return ObjectiveTypes::HaveSameClass(entry.second->GetDefinition(), kind); });
}

// The queued event gets a list of its own, so objectives added or removed later do not alter it.
// The objectives in it are still the shared ones.
static Ptr<List<Ptr<Objective>>> ListObjectives(const OperationBase& operation) {
  const auto objectives = operation.GetObjectives();
  return New<List<Ptr<Objective>>>(objectives.begin(), objectives.end());
}

void OperationBase::InitObjectivesPanel() const {
  eventManager->QueueEvent(operations::RealTimeOperationEvent::ObjectivesLoaded, ListObjectives(*this));
}

void OperationBase::UpdateObjectivesPanel() const {
  eventManager->QueueEvent(operations::RealTimeOperationEvent::ObjectivesUpdated, ListObjectives(*this));
}

// Returns a copy that keeps the objectives alive, so a caller can finish its loop even if the map
// changes meanwhile.
std::vector<Ptr<Objective>> OperationBase::GetObjectives() const {
  std::vector<Ptr<Objective>> list;
  for (const auto& [id, objective] : Objectives) list.push_back(objective);
  return list;
}

Ptr<Objective> OperationBase::GetObjective(int id) const { return Objectives.contains(id) ? Objectives.at(id) : nullptr; }

// An unknown id counts as not achieved.
bool OperationBase::IsObjectiveAchieved(int id) const { return GetObjective(id) && GetObjective(id)->ObjectiveIsAchieved; }

int OperationBase::CountOpenTargets() const {
  int open = 0;
  // The lower limit of 0 keeps a surplus from hiding open work: 1 of 3 and 4 of 2 give 2 + 0 = 2,
  // where the plain differences would add up to 0.
  for (const auto& [id, objective] : Objectives) open += std::max(objective->GetCurrentTarget() - objective->GetCurrentState(), 0);
  return open;
}

// The id must exist, as the objective is used without a test. SetObjectiveValue is empty in this
// class, so the call has an effect only where a subclass overrides it.
void OperationBase::SetObjectiveAchieved(int id) { SetObjectiveValue(id, GetObjective(id)->GetCurrentTarget()); }

void OperationBase::SetObjectiveNeededValue(int id, int value, bool display) {
  if (display && value > GetObjective(id)->GetCurrentTarget()) throw InvalidOperationError("An objective's needed value cannot be raised.");
}

// --- The result

void OperationBase::ObjectiveChanged() {
  // An objective that has not bound its targets yet counts 0 of 0, which would be a victory.
  if (CurrentOperation::Phase != OperationPhase::Playing) return;
  eventGroups->UpdateConsequences(GetObjectives());
  // Tested before the objectives, so a change that fulfils the last objective and also reaches a
  // condition for losing ends in defeat.
  if (const auto condition = LooseConditions.FindReached(*this)) return Lose(*condition);
  triggers->UpdateTriggers();
  // The triggers are updated first because that can leave a delayed one pending, and while one is
  // pending the verdict is put off.
  if (!triggers->HasDelayedTrigger()) CheckObjectives();
}

void OperationBase::CheckObjectives() {
  const auto objectives = GetObjectives();
  // Failure goes before success, and only the first failed objective in key order is looked at.
  if (const auto failed = std::ranges::find_if(objectives, &Objective::ObjectiveFailed); failed != objectives.end()) {
    // With NONE nothing is decided, not even a victory, because the branch for success is skipped
    // as well.
    if ((*failed)->LooseCondition != OperationLooseCondition::NONE) Lose((*failed)->LooseCondition);
  } else if (std::ranges::all_of(objectives, &Objective::IsFullfilled)) {
    SetOperationResult(OperationResult::MR_SUCCESS);
  }
}

void OperationBase::Lose(OperationLooseCondition reason) {
  // Stored before the result is set, so that an override of SetOperationResult can already read
  // the reason.
  OperationData->ReasonForLoosing = reason;
  SetOperationResult(OperationResult::MR_FAILED);
}

}  // namespace vantor::realtimeoperations
