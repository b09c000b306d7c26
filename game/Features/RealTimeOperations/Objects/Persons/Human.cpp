/*
 * Sets a person up and joins health, animation, navigation and whereabouts into one behaviour.
 * OnWake, OnEnable and OnStart prepare the prototype, animator and agent; while a place holder
 * still owes the body, they leave out the steps that need it, and OnBodyAdded makes up for them
 * later. From then on EntityUpdate drives health and status each frame, and UpdateWhenInactive
 * does so for people inside a vehicle or house, whose own object is switched off. An injury from
 * any source passes through SetInjured, which ends the person's actions, lays the body down and
 * tells the listeners.
 */
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"

#include "engine/Animation/Animator.h"
#include "engine/Navigation/Navigation.h"
#include "engine/Physics/Collider.h"
#include "engine/Physics/RigidBody.h"
#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Bars/ProgressbarUI.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/GaperComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/RequirePrototype.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/PendingOrder.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

namespace {

using tutorial::OneTimeHintEvents;

constexpr float GroundSnapRadius = 5;
constexpr glm::vec3 DefaultHealingPosition{-0.8f, 0, -0.46f}, DefaultLoadingPosition{0.78f, 0, -0.5f};
// The centre at 0.3 is half the height of 0.6, so the box stands on the ground.
constexpr glm::vec3 LyingObstacleCentre{0, 0.3f, 0.2f}, LyingObstacleSize{0.5f, 0.6f, 1.5f};

}  // namespace

FIELDS_OF(Human, BASE(VantorMobileObject), HumanTyp, GenderType, SquadType, PatientLoadValue, RescueValue, RescueDrowningValue,
          BHRescueValue, IsBHRescueReady, KEY(isDrowning, "IsDrowning"), Attackable, GaperTarget, TrackingDog, Equipment, LeftHand,
          RightHand, EquipmentFloorAnchor, StretcherEmpty, StretcherFull, healingPosition, loadingPosition)

Human::Human() { Type = ActorType::AT_HUMAN; }

Human::~Human() = default;

// --- Life

void Human::OnWake() {
  // An objective may have injured it before it was ever shown; choosing the prototype must not heal it.
  const auto& health = GetHealthComponent();
  const float energy = health->VitalEnergy;
  VantorMobileObject::OnWake();
  InitiatePrototype();
  health->ResetShields();
  health->SetMaximalVitalEnergy();
  // Both SetPrototype and SetMaximalVitalEnergy fill the energy up, so an injured person gets the
  // saved value back.
  if (health->IsInjured) health->VitalEnergy = energy;

  // Set even while the body is awaited, since it tells OnBodyAdded that InitBody is still owed.
  // hasStarted does the same for StartBody.
  isAwake = true;
  if (!IsWaitingForBody()) InitBody();
}

void Human::OnEnable() {
  VantorMobileObject::OnEnable();
  if (!IsWaitingForBody()) restartAnimation();
}

void Human::OnStart() {
  hasStarted = true;
  // InitiatePrototype can end without a prototype, for example for a gangster of undefined type.
  if (!Prototype) SetPrototype("Civilian");
  if (!IsWaitingForBody()) StartBody();
  VantorMobileObject::OnStart();
}

// A person without a place holder counts as having a body from the start.
bool Human::IsWaitingForBody() const {
  const auto placeHolder = Get<HumanPlaceHolder>();
  return placeHolder && !placeHolder->IsInitialized();
}

void Human::OnBodyAdded(const Human& model) {
  // Parts that this person already has win; the model only fills the gaps.
  for (const auto part : {&Human::LeftHand, &Human::RightHand, &Human::EquipmentFloorAnchor, &Human::StretcherEmpty, &Human::StretcherFull,
                          &Human::healingPosition, &Human::loadingPosition})
    if (!(this->*part)) this->*part = model.*part;
  UpdateRenderers();
  // Has to come before InitBody and restartAnimation, which work with the animator.
  FindAnimator();
  if (isAwake) InitBody();
  if (IsInside()) CheckActiveAndSelectable();
  if (IsActive()) restartAnimation();
  if (hasStarted) StartBody();
}

void Human::InitBody() {
  if (!GetAnimator())
    Logger(this).LogWarning("There is no AnimationController for object {0}. Beware that this may cause errors for humans!", Name);
  // A kinematic body is not pushed about by forces, so the agent and the code alone decide where
  // the person goes.
  if (const auto body = Get<RigidBody>()) body->IsKinematic = true;
  UpdateInjuredShadow();
  // Passers-by lose their agent here, so code that calls GetNavAgent must expect null.
  if (const auto agent = GetNavAgent(); agent && HumanTyp == VantorHumanTyp::EHT_PASSANT) agent->Destroy();
  SetNavAgentUpdate(false);
}

void Human::StartBody() {
  if (const auto agent = GetNavAgent()) {
    agent->Speed = GetSpeed();
    agent->AvoidancePriority = 99;
    // Stays off until PostInit has put the person on the navigation ground; TakeUpRoom then
    // switches it on.
    agent->SetEnabled(false);
  }
  PostInit();
}

void Human::PostInit() {
  SetDefaultEquipment();
  IsSelectable = IsSquad();
  const auto prototype = GetPrototype();
  if (!prototype) return;
  Type = prototype->GetActorType();

  const auto& health = GetHealthComponent();
  // Lifts a healthy person to a maximum that has changed since OnWake. Otherwise the next test
  // would take the difference for an injury.
  health->FollowMaximum();
  if (health->VitalEnergy < prototype->GetMaxVitalEnergy() || prototype->StartInjured)
    SetInjured(true, VantorInjuryType::INJURED_LAYING, HealthComponent::EnergyAfterInjury);
  MoveIconsInside();

  if (health->IsBurried) return QueueEvent(OneTimeHintEvents::CraneLift);
  // Snapping to the navigation ground would pull a drowning or transported person out of place, so
  // these keep their position.
  if (isDrowning || IsBHRescueReady || transporter) return;
  const auto ground = Navigation::FindNearestPoint(GetPosition(), GroundSnapRadius);
  // With no ground within the radius the person stays put and the agent stays off.
  if (!ground) return;
  GetObject().SetPosition(*ground);
  // An injured person already blocks the way with the obstacle from LieDown.
  if (!IsInjured()) TakeUpRoom();
}

// Others walk round it, also before its first walk.
void Human::TakeUpRoom() {
  const auto agent = GetNavAgent();
  if (!agent) return;
  // Stopped before it is switched on, so that it holds its place and does not set off.
  agent->IsStopped = true;
  agent->SetEnabled(true);
  SetNavAgentUpdate(true);
}

void Human::MoveIconsInside() {
  if (house) {
    const auto rescue = house->Get<HouseRescuePersonComponent>();
    const auto atWindow = rescue ? rescue->InitializedAmbientPerson.Lock() : nullptr;
    // The person's own object is hidden inside, so the icon goes to the figure shown for the
    // rescue or, if there is none, to the house.
    StatusIcon->MoveToEntity(atWindow ? atWindow : &house->GetObject());
  } else if (transporter) {
    StatusIcon->MoveToEntity(&transporter->GetObject());
  }
}

void Human::EntityUpdate() {
  const float timeElapsed = Time::FrameTime();
  if (IsInside()) CheckActiveAndSelectable();
  const bool isVisible = IsVisible();
  if (!isVisible || TrackingDog) IsSelectable = false;
  const bool wasStunned = IsStunned();
  StunCooldown = std::max(0.f, StunCooldown - timeElapsed);
  // Comparing the state before and after the countdown makes this happen once, on the frame in
  // which the stun ends.
  if (wasStunned && !IsStunned()) PendingOrder::Current().Refresh();  // nobody can arrest him now
  // Someone hidden but not inside gets no health update, so an injury does not drain before the
  // person is shown.
  if (!isVisible && !IsInside()) return;

  SetNewIdleAnimation();
  SetNewGapeAnimation();
  GetHealthComponent()->UpdateHealth(timeElapsed);
  VantorMobileObject::EntityUpdate();
  if (!IsGone()) status.Update(*this, timeElapsed, BecameVisible || registeredForInactiveHumanUpdate);
}

// Stands in for EntityUpdate while the object is switched off; CheckActiveAndSelectable signs the
// person up for it. Health goes on, so a patient can still die on the way.
void Human::UpdateWhenInactive(float timeElapsed) {
  if (!IsInside()) return;
  GetHealthComponent()->UpdateHealth(timeElapsed);
  status.Update(*this, timeElapsed, true);
}

void Human::SetActionProgress(float secondsDone, float duration) {
  // A share from 0 to 1, despite the name: 3 of 4 seconds give 0.75. A duration of 0 counts as
  // done.
  ActionDoneInPercent = duration > 0 ? std::min(secondsDone / duration, 1.f) : 1;
}

// --- Prototype

Ptr<HealthBasedType> Human::GetPrototype() const {
  return Prototype ? RequirePrototype<HealthBasedType>(*this, "A Human", "a HealthBasedType") : nullptr;
}

bool Human::SetPrototype(const std::string& name) {
  const bool isFound = VantorMobileObject::SetPrototype(name);
  // A new prototype brings its own maximum, and the energy is set to it even for an injured
  // person. A caller who wants to keep the energy must save it first, as OnWake does.
  if (isFound) GetHealthComponent()->SetMaximalVitalEnergy();
  return isFound;
}

// Swimmers, civilians and animals keep a prototype that was set beforehand; gapers, passers-by and
// the injured have theirs replaced.
void Human::InitiatePrototype() {
  using enum VantorHumanTyp;
  switch (HumanTyp) {
    case EHT_GAFFER:
      SetPrototype("Gaper");
      break;
    case EHT_PASSANT:
      SetPrototype("Civilian");
      break;
    case EHT_GEISEL:
      Logger(this).LogError("Humantype ´Geisel` is not supported");
      break;
    case EHT_GANGSTER:
      InitiateGangsterPrototype();
      break;
    case EHT_TASKFORCE:
      SetUnitPrototype(SquadType);
      break;
    case EHT_INJURED:
      SetPrototype("Injured");
      break;
    case EHT_SWIMMER:
      // Sets only the field, because SetDrowning would also restart the animation, and the body
      // may still be awaited.
      isDrowning = true;
      if (!Prototype) SetPrototype("Swimmer");
      break;
    case EHT_CIVIL:
    case EHT_ANIMAL:
      if (!Prototype) SetPrototype("Civilian");
  }
}

void Human::InitiateGangsterPrototype() {
  const auto gangster = Get<GangsterComponent>();
  if (!gangster || gangster->GangsterTyp == GangsterTyp::UNDEFINED)
    return Logger(this).LogError("Gangstertype of '{0}' is undefined", Name);
  const bool isTerrorist = gangster->GangsterTyp == GangsterTyp::TERRORIST;
  // A prototype named in the component wins; otherwise each type except TERRORIST becomes a Thug.
  SetPrototype(!gangster->Prototype.empty() ? gangster->Prototype : isTerrorist ? "Terrorist" : "Thug");
  QueueEvent(isTerrorist ? EventWith<>(OneTimeHintEvents::FirstUseOfSEK) : OneTimeHintEvents::CriminalAppear);
}

// --- Health

const Ptr<HealthComponent>& Human::GetHealthComponent() const {
  // Created on first use, because an objective may ask for it before OnWake. InitFromHuman follows
  // at once, as the component cannot work without its human.
  if (!healthComponent) {
    healthComponent = GetObject().GetOrAdd<HealthComponent>();
    healthComponent->InitFromHuman(const_cast<Human&>(*this));
  }
  return healthComponent;
}

void Human::SetDrowning(bool drowning) {
  isDrowning = drowning;
  UpdateInjuredShadow();
  restartAnimation();
}

void Human::UpdateInjuredShadow() {
  if (const auto shadow = GetObject().FindBelow("InjuredShadow")) shadow->SetActive(IsInjured() && !isDrowning);
}

bool Human::ReceiveDamage(DamageType type, float damage, float damageCooldown) {
  return GetHealthComponent()->ReceiveDamage(type, damage, damageCooldown);
}

void Human::SetInjured(bool animateState, VantorInjuryType injuryType, float healthPercentForDynamicInjured) {
  // Someone already injured is refused here, so nothing below is reported or carried out twice for
  // one injury.
  if (!GetHealthComponent()->SetHealthForInjury(healthPercentForDynamicInjured, injuryType)) return;
  QueueEvent(operations::RealTimeOperationEvent::HighlightRescueHeli, Ptr<VantorGameObject>(this));
  if (const auto shadow = GetObject().FindBelow("CycleShadow")) shadow->Destroy();
  UpdateInjuredShadow();
  BehaviourEventHubs::GetInjured(this, false);

  LieDown();
  ClearActions();
  AttachedHydrant = nullptr;  // free for the others
  ChangeEquipment(EquipmentType::EQUIP_NONE);
  IsSelectable = false;
  // An injured person takes no orders, so the selection must not stay on them.
  if (auto& session = GameSession::Instance(); session.SelectedObject.Get() == this) session.Deselect();
  SetAnimatorBool("Fight", false);
  SetAnimatorBool("Defend", false);
  // Someone who is hidden or has no body yet is caught up later, when OnEnable or OnBodyAdded
  // restarts the animation.
  if (GetObject().IsActive() && !IsWaitingForBody()) TriggerInjuredAnimation(animateState, injuryType);
  ReportInjuredRole();
}

// Swaps the upright capsule for the lying box and cuts the body's outline out of the navigation
// ground, so that others plan their way round it.
void Human::LieDown() {
  SetNavAgentUpdate(false);
  if (const auto standing = Get<CapsuleCollider>()) standing->SetEnabled(false);
  if (const auto lying = Get<BoxCollider>()) lying->SetEnabled(true);
  const auto obstacle = GetObject().GetOrAdd<NavigationObstacle>();
  obstacle->Centre = LyingObstacleCentre;
  obstacle->Size = LyingObstacleSize;
  obstacle->Carves = true;
  obstacle->SetEnabled(true);
}

void Human::ReportInjuredRole() {
  if (const auto gangster = Get<GangsterComponent>(); gangster && HumanTyp == VantorHumanTyp::EHT_GANGSTER) {
    if (gangster->GangsterTyp == GangsterTyp::TERRORIST) BehaviourEventHubs::Report(TerroristBehaviourEvent::ArrestedInjured, this);
    if (gangster->GangsterTyp == GangsterTyp::THUG) BehaviourEventHubs::Report(PersonArrestBehaviourEvent::ArrestedInjured, this);
  } else if (HumanTyp == VantorHumanTyp::EHT_GAFFER) {
    std::erase(VantorEnviroment::Current().GaperList, this);
    StatusIcon->ShowGaperInfo = false;  // he needs a doctor now
    BehaviourEventHubs::Report(GaperBehaviourEvent::Injured, this);
  }
}

glm::vec3 Human::getHealingPosition() const {
  // A set anchor wins. The default is an offset in the person's own space, so it turns with the
  // person.
  return healingPosition ? healingPosition->GetPosition() : GetObject().ToWorld(DefaultHealingPosition);
}

glm::vec3 Human::getLoadingPosition() const {
  return loadingPosition ? loadingPosition->GetPosition() : GetObject().ToWorld(DefaultLoadingPosition);
}

// --- Inside vehicles and houses

void Human::SetTransporter(const Ptr<VantorMobileObject>& vehicle) {
  // The old vehicle's icons spoke of this passenger. They are cleared before the assignment below,
  // after which the vehicle could no longer be reached from here.
  if (transporter) {
    transporter->StatusIcon->ShowMDInfo = transporter->StatusIcon->ShowDead = false;
    transporter->StatusIcon->UpdateIcons();
  }
  transporter = vehicle;
  // Null means getting out, which also allows commands again.
  BlockCommands = bool(vehicle);
  CheckActiveAndSelectable();
}

void Human::SetHouse(const Ptr<VantorGameObject>& newHouse) {
  house = newHouse;
  CheckActiveAndSelectable();
}

void Human::CheckActiveAndSelectable() {
  IsSelectable = !IsInside();
  SetActive(!IsInside());

  // A person without a body is not signed up yet; OnBodyAdded calls this method again for those
  // inside.
  const bool needsInactiveUpdate = !IsSwitchedOn() && !IsWaitingForBody();
  // Signs up or off only on a change, so repeated calls from EntityUpdate do not register the
  // person twice.
  if (needsInactiveUpdate == registeredForInactiveHumanUpdate) return;
  registeredForInactiveHumanUpdate = needsInactiveUpdate;
  VantorEnviroment::Current().RegisterInactiveHuman(this, needsInactiveUpdate);
  // Brings the icon back from the vehicle or house that MoveIconsInside gave it to.
  if (IsSwitchedOn()) StatusIcon->MoveToEntity(&GetObject());
}

// --- Walking

void Human::SetSpeed(float value) {
  if (value == GetSpeed()) return;
  VantorMobileObject::SetSpeed(value);
  // While arrested, the person changes speed without touching the walking and running flags.
  if (!GetAnimatorBool("IsArrested")) {
    SetAnimatorBool("Walk", value > 0);
    SetAnimatorBool("Run", value > MinSpeedForRunning);
  }
  if (const auto agent = GetNavAgent()) agent->Speed = value;
}

Ptr<NavigationAgent> Human::GetNavAgent() const { return Get<NavigationAgent>(); }

bool Human::GetNavAgentUpdate() const {
  const auto agent = GetNavAgent();
  return agent && agent->MovesObject;
}

// Carving and being moved by the agent exclude each other: an agent would otherwise stand in the
// hole cut by its own obstacle.
void Human::SetNavAgentUpdate(bool agentMovesPerson) {
  if (const auto agent = GetNavAgent()) agent->MovesObject = agentMovesPerson;
  for (const auto& obstacle : GetObject().GetAllBelow<NavigationObstacle>(true)) obstacle->Carves = !agentMovesPerson;
}

void Human::ActivateOrDeactivateNaveMeshObstical(bool enable) {
  const auto obstacle = Get<NavigationObstacle>();
  if (!obstacle) return;
  obstacle->SetEnabled(enable);
  // The agent is on exactly when the obstacle is off, for the same reason as in SetNavAgentUpdate.
  if (const auto agent = GetNavAgent()) agent->SetEnabled(!enable);
}

void Human::ActivateOrDeactivateNaveMeshObsticalWithCoroutine(bool enable) {
  // Only an active person gets the routine that restores the position a frame later; a hidden one
  // is simply switched.
  if (GetObject().IsActive())
    StartRoutine(SwitchObstacleInPlace(enable));
  else
    ActivateOrDeactivateNaveMeshObstical(enable);
}

// An agent that is switched on steps out of the hole that the obstacle has cut.
Routine Human::SwitchObstacleInPlace(bool enable) {
  const auto place = GetObject().GetLocalPosition();
  ActivateOrDeactivateNaveMeshObstical(enable);
  // The agent has stepped aside by the next frame, so the saved place is put back only then.
  co_await NextFrame();
  GetObject().SetLocalPosition(place);
}

void Human::SwitchCollider(bool isLying) {
  const auto box = Get<BoxCollider>();
  if (!box) return Logger(this).LogError("No BoxCollider set for {0}", Name);
  // For paramedics the box works the other way round: on while standing and off while lying. Their
  // capsule and obstacle are left alone.
  if (GetPrototype<Paramedics>()) return box->SetEnabled(!isLying);
  const auto capsule = Get<CapsuleCollider>();
  if (!capsule) return Logger(this).LogError("No CapsuleCollider set for {0}", Name);
  capsule->SetEnabled(!isLying);
  box->SetEnabled(isLying);
  ActivateOrDeactivateNaveMeshObstical(isLying);
}

// Takes the person's own height for the point, so the body turns without tilting.
void Human::TurnTowards(glm::vec3 point) { GetObject().LookAt({point.x, GetPosition().y, point.z}); }

void Human::OnActionFinished(bool startIdle) {
  SetSpeed(0);
  if (const auto agent = GetNavAgent()) agent->IsStopped = true;  // it stays in the crowd, so that the others walk round it
  if (startIdle) StartIdle();
}

// --- Fights

void Human::StunPerson(float cooldown) {
  // A shorter stun does not cut a longer one: with 5 seconds left, a new stun of 3 changes
  // nothing.
  StunCooldown = std::max(StunCooldown, cooldown);
  maxStunCooldown = std::max(maxStunCooldown, StunCooldown);
}

void Human::OnBeingAttacked(const Ptr<Human>& attacker) {
  if (HasAnyActions()) {
    // The running action is cancelled while it is still in the list, and then the list is emptied.
    CancelCurrentAction();
    ClearActions();
  }
  SetAnimatorBool("Defend", true);
  IsAttacked = true;
  if (const auto agent = GetNavAgent()) agent->IsStopped = true;
}

void Human::OnStopAttack(const Ptr<Human>& attacker) {
  // Ends the attack cooldown at once, so only the regeneration delay still holds the shield back.
  GetHealthComponent()->StopDamage(DamageType::Punch);
  IsAttacked = false;
}

// --- Gapers

void Human::InitGaper() {
  if (!Get<GaperComponent>()) Logger(this).LogWarning("GaperComponent was created for object {0}", Name);
  GetObject().GetOrAdd<GaperComponent>()->SetEnabled(true);
  if (GaperTarget) {
    TurnTowards(GaperTarget->GetPosition());
    // ReleaseGaperTarget takes this entry out again.
    GaperTarget->TargetingGapers.push_back(this);
  } else {
    Logger(this).LogError("There is no target for gaper.");
  }
  // ReportInjuredRole removes the gaper from this list when he is injured.
  VantorEnviroment::Current().GaperList.push_back(this);
  QueueEvent(OneTimeHintEvents::GaperAppear);
}

void Human::ReleaseGaperTarget() {
  // GaperTarget itself stays set; a second call finds nothing more to erase.
  if (GaperTarget) std::erase(GaperTarget->TargetingGapers, this);
}

void Human::OnSentAway() {
  for (const auto& node : BlockedNodes)
    if (node) --node->blockedByObjective;
}

}  // namespace vantor::realtimeoperations
