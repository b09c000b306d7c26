#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"

#include "engine/Navigation/NavigationAgent.h"
#include "engine/Physics/Collider.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/GaperComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/ReservedPosition.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

constexpr float ArrivalRadius = 0.1f;
constexpr float SpeedTooLowFactor = 0.3f, MaxTimeStuck = 1;
constexpr float LeastProgress = 0.2f, MaxTimeWithoutProgress = 3;
constexpr float LeastDetour = 2;        // by which a way becomes longer when something is parked on it
constexpr int MaxStalls = 5;            // then the walk ends where it is, like one to a goal that cannot be reached
constexpr float CrowdedGoalRadius = 2;  // a person stuck this close to its goal waits for the one who is standing on it
constexpr float WalkAcceleration = 30, ManualSpeedAcceleration = 200, HardStopAcceleration = 999;
constexpr int StandingPriority = 99;
constexpr int HeadingFrames = 6;

bool LeadsPrisoner(const Human& person) { return person.CarriedPerson && person.CarriedPerson->HumanTyp == VantorHumanTyp::EHT_GANGSTER; }

void SetSpeedWithPrisoner(Human& person, float speed) {
  person.SetSpeed(speed);
  if (LeadsPrisoner(person)) person.CarriedPerson->SetSpeed(speed);
}

// Nobody else could bring an officer's prisoner to the vehicle.
void EndProtection(const Human& person) { person.GetHealthComponent()->Invulnerable = LeadsPrisoner(person); }

}  // namespace

ActionGoto::ActionGoto(const Ptr<VantorGameObject>& owner, ActionInsertMode mode)
    : Action(owner, mode),
      ActionRange(std::max(VantorGameObject::MinimumActionRange, owner->Prototype ? owner->Prototype->MinimumActionRange : 0)) {
  if (const auto person = GetOwner<Human>(); person && person->HumanTyp == VantorHumanTyp::EHT_GAFFER)
    BehaviourEventHubs::Report(GaperBehaviourEvent::WalkToGapingPosition, person);
}

// --- The destination

void ActionGoto::Init(glm::vec3 position) {
  Target = nullptr;
  point = position;
  ReleaseReservedPosition();
}

void ActionGoto::Init(glm::vec3 position, float ownerSpeed) {
  manualSpeed = ownerSpeed;
  Init(position);
}

void ActionGoto::InitExactly(glm::vec3 position) {
  ignoreActionRange = true;
  Init(position);
}

void ActionGoto::Init(const Ptr<VantorGameObject>& target, TargetTyp targetTyp) {
  Target = target;
  point.reset();
  ActionTargetTyp = targetTyp;
  ReleaseReservedPosition();
}

void ActionGoto::Init(ReservedPosition& freePosition) {
  InitExactly(freePosition.GetPosition());
  ReturnDONE = !freePosition.Register(GetOwner<Human>());
}

void ActionGoto::Init(const GaperTargetArea& area, float ownerSpeed) {
  const auto box = area.GetObject().Get<BoxCollider>();
  if (!box) return Init(area.GetObject().GetPosition(), ownerSpeed);
  const auto [low, high] = box->GetBounds();
  Init({core::Random::Between(low.x, high.x), low.y, core::Random::Between(low.z, high.z)}, ownerSpeed);
}

void ActionGoto::InitRetreat(glm::vec3 position, glm::quat rotation) {
  IsRetreat = true;
  EndRotation = rotation;
  Init(position);
}

void ActionGoto::ReleaseReservedPosition() {
  const auto person = GetOwner<Human>();
  if (!person || !person->ReservedPosition) return;
  person->ReservedPosition->Unregister(person);
  person->ReservedPosition = nullptr;
  person->SetAnimatorBool("Cover", false);
}

glm::vec3 ActionGoto::GetTargetPosition() const {
  if (Target) return Target->GetPosition();
  if (!point) throw ArgumentError("The walk has neither a target nor a position.");
  return *point;
}

bool ActionGoto::LeadsTo(glm::vec3 position) const { return (Target || point) && glm::distance(GetTargetPosition(), position) < 1e-5f; }

void ActionGoto::PrepareEndPoint(Human& person) {
  if (person.GetSquadType() == SquadType::SQUAD_POLICEMAN) return PreparePoliceEndPoint(person);
  const auto car = GetTarget<Car>();
  switch (ActionTargetTyp) {
    case TargetTyp::T_BUILDING_TO_EXTINGUISH:
      PrepareExtinguishingPoint(person);
      break;
    case TargetTyp::T_DOOR:
      if (car)
        WalkExactlyTo(FindNearestDoor(car->Doors));
      else if (const auto container = GetTarget<OpenableContainerObject>(); container && container->CuttingPosition)
        WalkExactlyTo(container->CuttingPosition->GetPosition());
      break;
    case TargetTyp::T_EQUIPMENT_DOOR:
      if (car) WalkExactlyTo(FindNearestDoor(car->EquipmentDoors));
      break;
    default:
      PrepareWorkingPlace();
  }
}

void ActionGoto::PreparePoliceEndPoint(Human& person) {
  if (person.Equipment != EquipmentType::EQUIP_MEGAPHONE) return;
  ActionRange = person.GetPrototype<Policeman>()->SendAwayRange;
  if (const auto gaper = Target ? Target->Get<GaperComponent>() : nullptr; gaper && gaper->PolicePosition)
    WalkExactlyTo(gaper->PolicePosition->GetPosition());
}

void ActionGoto::PrepareExtinguishingPoint(const Human& person) {
  if (const auto firefighter = person.GetPrototype<Firefighter>()) ActionRange = firefighter->ExtinguishRangeExtinguisher;
  const auto box = Target && Target->Type == ActorType::AT_HOUSE ? Target->Get<BoxCollider>() : nullptr;
  if (!box) return;
  point = Target->GetObject().ToWorld(box->Centre) + glm::vec3(-box->Size.x / 4, 0, box->Size.z / 6);
  Target = nullptr;
}

// An object may say where to stand; otherwise anywhere around its box will do.
void ActionGoto::PrepareWorkingPlace() {
  if (const auto object = GetTarget<SimpleObject>(); object && object->ActorPosition)
    WalkExactlyTo(object->ActorPosition->GetPosition());
  else if (const auto box = Target ? Target->Get<BoxCollider>() : nullptr)
    ActionRange = glm::distance(box->Size / 2.f, box->Centre);
}

void ActionGoto::WalkExactlyTo(glm::vec3 position) {
  Init(position);
  ActionRange = 0;
}

glm::vec3 ActionGoto::FindNearestDoor(const std::vector<Ref<SceneObject>>& doors) const {
  auto nearest = Target->GetPosition();
  float shortest = std::numeric_limits<float>::max();
  for (const auto& door : doors) {
    if (!door) {
      Logger(this).LogError("The door list has one null-value! This probably will cause crashes.");
    } else if (const float distance = glm::distance(door->GetPosition(), Owner->GetPosition()); distance < shortest) {
      shortest = distance;
      nearest = door->GetPosition();
    }
  }
  return nearest;
}

// --- The walk

void ActionGoto::StartAction() {
  const auto person = GetOwner<Human>();
  if (!person) return Logger(this).LogError("Only human, cars and aircrafts can perform the goto action");
  if (person->IsInjured() || person->IsDead() || (!Target && !point)) ReturnDONE = true;
  if (ReturnDONE) return;

  SetSpeedWithPrisoner(*person, manualSpeed > 0 ? manualSpeed : person->GetMaxSpeed());
  PrepareEndPoint(*person);
  person->GetHealthComponent()->Invulnerable = true;
  const auto agent = person->GetNavAgent();
  if (!agent) return;
  person->SetNavAgentUpdate(true);
  agent->SetEnabled(true);
  agent->IsStopped = false;
  agent->Speed = person->GetSpeed();
  agent->Acceleration = manualSpeed > 0 ? ManualSpeedAcceleration : WalkAcceleration;
  agent->AvoidancePriority = person->IsSquad() ? core::Random::Between(1, 60) : core::Random::Between(50, 80);
  agent->ResetPath();
  agent->SetDestination(GetTargetPosition());
}

ActionResult ActionGoto::UpdateAction(float timeElapsed) {
  const auto person = GetOwner<Human>();
  if (!person) return AR_DONE;
  const auto agent = person->GetNavAgent();
  if (!agent) {
    Logger(this).LogError("The navigation agent of '{0}' is missing.", person->Name);
    return AR_CONTINUE;
  }
  if (!Target && !point) point = person->GetPosition();  // its target is gone
  if (agent->IsPathPending()) return AR_CONTINUE;

  const float remaining = agent->GetRemainingDistance();
  const float radius = FollowTarget(*agent);
  const bool isInRange =
      !IsRetreat && !ignoreActionRange && glm::distance(person->GetPosition(), GetTargetPosition()) <= ActionRange && !StandsOnSomebody();
  if (isInRange || remaining <= radius || stalls >= MaxStalls) {
    Stop(*agent);
    return AR_DONE;
  }
  if (agent->Hold > 0) return AR_CONTINUE;
  DetectStuck(*agent, timeElapsed);
  DetectStall(*agent, remaining, timeElapsed);
  return AR_CONTINUE;
}

float ActionGoto::FollowTarget(NavigationAgent& agent) {
  if (ActionTargetTyp == TargetTyp::T_BUILDING_TO_EXTINGUISH) return StandsOnSomebody() ? ArrivalRadius : ActionRange;
  const float radius = timeStuck > MaxTimeStuck / 2 ? CrowdedGoalRadius : ArrivalRadius;
  const auto other = GetTarget<Human>();
  if (!other) return radius;
  if (other->GetSpeed() > 0 && agent.GetDestination() != other->GetPosition()) {
    agent.SetDestination(other->GetPosition());
    timeWithoutProgress = 0;  // a chase need not gain ground
  }
  const auto otherAgent = other->GetNavAgent();
  return otherAgent ? std::max(radius, agent.Radius + otherAgent->Radius) : radius;
}

// Whoever may stop anywhere in range goes on until nobody lies under his feet.
bool ActionGoto::StandsOnSomebody() const {
  constexpr float roomForABody = 1.6f;
  return VantorEnviroment::Current().LiesSomebodyInCircle(Owner->GetPosition(), roomForABody, {Owner, Target});
}

void ActionGoto::DetectStuck(NavigationAgent& agent, float timeElapsed) {
  if (agent.IsStopped || glm::length(agent.GetVelocity()) >= SpeedTooLowFactor * agent.Speed) return;
  timeStuck += timeElapsed;
  if (timeStuck <= MaxTimeStuck) return;
  timeStuck = 0;
  FindNewPath(agent);
}

// Speed alone doesn't show a walker who runs to and fro.
void ActionGoto::DetectStall(NavigationAgent& agent, float remaining, float timeElapsed) {
  if (agent.IsStopped || agent.Speed <= 0) return;
  const bool startsDetour = remaining > shortestRemaining + LeastDetour && !std::exchange(tookDetour, true);
  if (startsDetour || remaining < shortestRemaining - LeastProgress) {
    shortestRemaining = remaining;
    timeWithoutProgress = 0;
  }
  timeWithoutProgress += timeElapsed;
  if (timeWithoutProgress <= MaxTimeWithoutProgress) return;
  timeWithoutProgress = 0;
  shortestRemaining = std::numeric_limits<float>::max();  // the new path may be longer
  ++stalls;
  FindNewPath(agent);
}

void ActionGoto::FindNewPath(NavigationAgent& agent) {
  // A new path doesn't help against somebody who stands in a narrow place.
  if (std::exchange(agent.AvoidsOthers, false)) pushesThrough = true;
  agent.ResetPath();
  agent.SetDestination(GetTargetPosition());
  Logger(this).LogWarning("Code | Stuck detected for '{0}', recalculate path", Owner->Name);
}

void ActionGoto::Stop(NavigationAgent& agent) {
  Halt(agent);
  if (IsRetreat || ActionTargetTyp == TargetTyp::T_BUILDING_TO_EXTINGUISH) Owner->StartRoutine(HoldHeading(this));
}

void ActionGoto::Halt(NavigationAgent& agent) const {
  agent.Acceleration = HardStopAcceleration;
  agent.IsStopped = true;
  agent.AvoidancePriority = StandingPriority;
  if (pushesThrough) agent.AvoidsOthers = true;
}

// The agent may still turn the person while it brakes.
Routine ActionGoto::HoldHeading(Ptr<ActionGoto> walk) {
  const auto goal = walk->GetTargetPosition();
  for (int frame = 0; frame < HeadingFrames; ++frame) {
    if (walk->IsRetreat)
      walk->Owner->GetObject().SetRotation(walk->EndRotation);
    else
      walk->GetOwner<Human>()->TurnTowards(goal);
    co_await NextFrame();
  }
}

void ActionGoto::FinishAction() {
  const auto person = GetOwner<Human>();
  if (!person) return;
  SetSpeedWithPrisoner(*person, 0);
  EndProtection(*person);
  if (person->ReservedPosition) person->SetAnimatorBool("Cover", true);
}

void ActionGoto::CancelAction() {
  const auto person = GetOwner<Human>();
  if (!person) return;
  EndProtection(*person);
  if (const auto dog = person->Get<RescueDogComponent>()) dog->TakeTreatBack();
  // The action that replaces this one may not be a walk.
  SetSpeedWithPrisoner(*person, 0);
  if (const auto agent = person->GetNavAgent()) Halt(*agent);
}

}  // namespace vantor::realtimeoperations
