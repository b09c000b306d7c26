/*
 * Routes scene events to the listeners registered for them, keyed by enumeration type and value. A
 * table names the events that announce an incident; for these a missing objective is created
 * before the listeners run, so one that subscribes while it is being created still receives the
 * event that caused it. All callers share one listener map, and after a reset nothing is delivered
 * until listeners are added again.
 */
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"

#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

// An event that announces a new target, and the objective that counts it.
struct BehaviourEventHubs::Incident {
  Key Event;
  ObjectivesKind Kind;
  TargetStates State;
  TargetTypes Type = TargetTypes::Person;
};

// Returns null for an event without a row, such as FireBehaviourEvent::StopBurning, which then
// goes straight to its listeners. The table is static, so the returned pointer stays valid.
const BehaviourEventHubs::Incident* BehaviourEventHubs::FindIncident(Key event) {
  using Kind = ObjectivesKind;
  using State = TargetStates;
  // Two rows end in BecomeBurried but stay distinct, because the key also holds the type of the
  // enumeration.
  static const Incident incidents[] = {
      {KeyOf(BHRescueBehaviourEvent::BecomeBurried), Kind::BHRescue, State::BHRescue},
      {KeyOf(BurriedBehaviourEvent::BecomeBurried), Kind::Burried, State::BuriedTarget},
      {KeyOf(CutFenceBehaviourEvent::FenceClosed), Kind::CutFence, State::CutFence},
      {KeyOf(DefectBehaviourEvent::DefectAdded), Kind::Defect, State::DefectElectricity},
      {KeyOf(DefuseBehaviourEvent::DefuseAdded), Kind::BombTerrorist, State::BombTerrorist, TargetTypes::Bomb},
      {KeyOf(DogTrackPersonBehaviourEvent::PersonLost), Kind::MissingPerson, State::MissingPerson},
      {KeyOf(FireBehaviourEvent::StartBurning), Kind::ObjectFire, State::Burning},
      {KeyOf(GaperBehaviourEvent::WalkToGapingPosition), Kind::Gaper, State::Gaper},
      {KeyOf(PersonArrestBehaviourEvent::BecomeGangster), Kind::Gangster, State::Gangster},
      {KeyOf(PersonDrowningBehaviourEvent::GetDrowned), Kind::RescueDrowningPerson, State::Drowning},
      {KeyOf(PersonInjuryBehaviourEvent::GetInjured), Kind::Injured, State::Injured},
      {KeyOf(TerroristBehaviourEvent::BecomeTerrorist), Kind::Terrorist, State::Terrorist},
      {KeyOf(TowCarBehaviourEvent::CarBecomeWreck), Kind::TowCar, State::TowCar},
      {KeyOf(TrapPersonBehaviourEvent::BecomeTrapped), Kind::TrapPerson, State::TrapPerson},
      {KeyOf(WindowPersonBehaviourEvent::TrapPerson), Kind::WindowPerson, State::WindowPerson},
  };
  const auto* found = std::ranges::find(incidents, event, &Incident::Event);
  return found == std::end(incidents) ? nullptr : found;
}

void BehaviourEventHubs::GetInjured(const Ptr<VantorBaseObject>& target, bool invisibleTarget) {
  Forward(KeyOf(PersonInjuryBehaviourEvent::GetInjured), target, !invisibleTarget);
}

void BehaviourEventHubs::Forward(Key event, const Ptr<VantorBaseObject>& target, bool mayCreateObjective) {
  // This comes before the early returns, so an injured gaper releases its target even when the
  // event itself is not passed on.
  if (event == KeyOf(PersonInjuryBehaviourEvent::GetInjured))
    if (const auto person = As<Human>(target); person && person->GetPrototype<GaperType>()) person->ReleaseGaperTarget();

  // The debriefing shows what was decided, however late the server answers.
  const auto operation = GameSession::Instance().Operation;
  if (operation && !operation->IsOperationTimerRunning()) return;
  if (const auto* incident = FindIncident(event)) {
    // While the map loads it still shows the targets of all its events, which are no incidents of this one.
    if (!operation || CurrentOperation::Phase == OperationPhase::Loading) return;
    // The first StartBurning finds no ObjectFire objective and creates one; the second finds it
    // and goes straight to the listeners.
    if (!operation->ContainsObjective(incident->Kind)) {
      // Leaving here skips the listeners too, so an invisible injury without an objective goes
      // uncounted.
      if (!mayCreateObjective) return;
      // TargetName stays empty, which makes Objective::Setup skip this definition instead of
      // searching the scene for it.
      const auto definition = New<ObjectiveTarget>();
      definition->TargetStates = {incident->State};
      definition->Type = incident->Type;
      operation->AddNewObjective(definition, incident->Kind);
      operation->UpdateObjectivesPanel();
    }
  }
  // The lookup must follow the creation above to see listeners added by it. Using find keeps
  // events without listeners from leaving empty entries.
  if (const auto entry = listeners.find(event); entry != listeners.end()) entry->second(target);
}

void BehaviourEventHubs::Add(Key event, ObjectiveAction callback) {
  // An empty callback is refused at registration, where the caller at fault is still on the stack.
  if (!callback) throw ArgumentNullError("callback");
  listeners[event].Add(std::move(callback));
}

void BehaviourEventHubs::ResetBehaviourEventInstances() { listeners.clear(); }

}  // namespace vantor::realtimeoperations
