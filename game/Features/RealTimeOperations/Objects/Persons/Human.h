#pragma once
#include "game/Audio/VoiceOwner.h"
#include "game/Features/RealTimeOperations/Data/PersonTypes.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HealthComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanStatus.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"

namespace vantor::engine {
class NavigationAgent;
}

namespace vantor::realtimeoperations {

class Car;
class EquipmentBehaviour;
class HealthBasedType;
class ReservedPosition;
class SimpleObject;

// Every person of an operation: civilians, gapers, gangsters, the members of the player's units, and the rescue dog.
// Its equipment and its animations each have a source file of their own.
class Human : public VantorMobileObject, public audio::VoiceOwner {
 public:
  Human();
  ~Human() override;

  VantorHumanTyp HumanTyp = VantorHumanTyp::EHT_CIVIL;  // chooses the prototype
  VantorGenderType GenderType = VantorGenderType::GT_MALE;
  // Unlike GetSquadType(), which reads the prototype, this ends for good with an injury.
  realtimeoperations::SquadType SquadType = realtimeoperations::SquadType::SQUAD_NONE;
  float ActionDoneInPercent = 0;  // from 0 to 1; shown as a bar while above 0

  using VantorBaseObject::GetPrototype;
  Ptr<HealthBasedType> GetPrototype() const;
  bool SetPrototype(const std::string& name) override;
  void InitiatePrototype();                                   // picks the one that fits its HumanTyp
  void SetActionProgress(float secondsDone, float duration);  // sets ActionDoneInPercent

  // --- Health and rescue

  float PatientLoadValue = 140, RescueValue = 1, RescueDrowningValue = 1, BHRescueValue = 1;  // the work that each takes
  bool IsBHRescueReady = false;                                                               // it waits for the winch

  const Ptr<HealthComponent>& GetHealthComponent() const;  // never null
  bool IsDead() const { return GetHealthComponent()->IsDead; }
  bool GetIsAlive() const { return !IsDead(); }
  bool IsInjured() const { return GetHealthComponent()->IsInjured; }
  bool IsDown() const { return IsInjured() || IsDead() || GetHealthComponent()->CheckedByDoc; }  // treated patients don't get up again
  bool IsDrowning() const { return isDrowning; }
  void SetDrowning(bool drowning);
  bool ReceiveDamage(DamageType type, float damage, float damageCooldown);  // false if it is immune
  void SetInjured(bool animateState, VantorInjuryType injuryType, float healthPercentForDynamicInjured);
  glm::vec3 getHealingPosition() const;  // where the doctor kneels
  glm::vec3 getLoadingPosition() const;  // where the stretcher stands
  void playDamageAudio() { GetHealthComponent()->playDamageAudio(); }

  // --- Where it is

  Ref<Car> ConnectedCar;  // the vehicle that a crew member belongs to, and its place there
  glm::vec3 ConnectedCarHomePosition{0};
  glm::quat ConnectedCarHomeRotation{1, 0, 0, 0};
  Ref<realtimeoperations::ReservedPosition> ReservedPosition;
  Ref<SimpleObject> AttachedHydrant;
  Ref<Human> CarriedPerson;
  bool CarriedByUnit = false;
  Ref<Human> TrackingDog;  // a handler's; see RescueDogComponent

  // Inside a vehicle or a house its scene object is switched off, and the registry calls UpdateWhenInactive.
  Ptr<VantorMobileObject> GetTransporter() const { return transporter; }
  void SetTransporter(const Ptr<VantorMobileObject>& vehicle);
  Ptr<VantorGameObject> GetHouse() const { return house; }
  void SetHouse(const Ptr<VantorGameObject>& newHouse);
  void CheckActiveAndSelectable();
  void UpdateWhenInactive(float timeElapsed);

  // --- Walking

  void SetSpeed(float value) override;
  Ptr<NavigationAgent> GetNavAgent() const;  // null for a passer-by
  bool GetNavAgentUpdate() const;
  void SetNavAgentUpdate(bool agentMovesPerson);
  void ActivateOrDeactivateNaveMeshObstical(bool enable);  // the agent is toggled the opposite way
  void ActivateOrDeactivateNaveMeshObsticalWithCoroutine(bool enable);
  void SwitchCollider(bool isLying);
  void TurnTowards(glm::vec3 point);  // changes only the heading
  void OnActionFinished(bool startIdle);
  void CancelCurrentAction() override { OnActionFinished(false); }

  // --- Fights

  bool Attackable = true;  // whether thugs may attack it
  bool IsAttacked = false;
  float StunCooldown = 0;  // seconds left

  bool IsStunned() const { return StunCooldown > 0; }
  float GetStunShare() const { return StunCooldown / maxStunCooldown; }  // of the longest stun so far
  void StunPerson(float cooldown);
  void StopStun() { StunCooldown = 0; }
  void OnBeingAttacked(const Ptr<Human>& attacker);
  void OnStopAttack(const Ptr<Human>& attacker);
  void OnShot() { SetAnimatorTrigger("GetShot"); }

  // --- Gapers

  Ref<VantorGameObject> GaperTarget;
  std::vector<Ref<Waypoint>> BlockedNodes;

  void InitGaper();
  void ReleaseGaperTarget();
  void OnSentAway();

  // --- Equipment. Tools are held in the right hand.

  EquipmentType Equipment = EquipmentType::EQUIP_NONE;
  Ref<SceneObject> LeftHand, RightHand, EquipmentFloorAnchor;
  Ref<SceneObject> RightEquipment;                                 // the model of the held tool
  Ref<realtimeoperations::EquipmentBehaviour> EquipmentBehaviour;  // of that model; may be null
  bool HasEquipmentLinked = false;                                 // the tool is in the hand, not on the ground

  void ChangeEquipment(EquipmentType type);
  void UpdateHeldEquipment(bool forceLoad) override;
  void SetDefaultEquipment();
  void SetEquipmentVisibility(bool visibility);
  void ToggleFireHose(bool enterExtinguishState);
  void LinkEquipment();
  void UnlinkEquipment();
  void TriggerEquipmentAnimation(std::string_view triggerName);
  void SetParamedicsState(bool empty);  // shows the empty or the full stretcher
  void ShowOnStretcher(const Human& patient);

  // --- Animation

  void restartAnimation();
  void StartIdle();
  void TriggerInjuredAnimation(bool animateState, VantorInjuryType injuryType);
  void playDeadAnimation() { SetAnimatorTrigger("IsDead"); }
  void RemoveBars() override { status.RemoveBar(); }

  // Completes a person whose placeholder has just moved the parts of a template onto its scene object.
  void OnBodyAdded(const Human& model);

  void OnWake() override;
  void OnEnable() override;
  void OnStart() override;

 protected:
  void EntityUpdate() override;

 private:
  bool IsWaitingForBody() const;
  bool IsInside() const { return transporter || house; }
  void UpdateInjuredShadow();
  void InitiateGangsterPrototype();
  void InitBody();
  void StartBody();
  void PostInit();
  void TakeUpRoom();
  void MoveIconsInside();
  template <class... Data>
  void QueueEvent(core::EventWith<std::type_identity_t<Data>...> event, Data... data) const {
    if (EventManager) EventManager->QueueEvent(event, std::move(data)...);
  }
  void LieDown();
  void ReportInjuredRole();
  Routine SwitchObstacleInPlace(bool enable);

  Ptr<Animator> RequireAnimator() const;  // warns if there is none
  Routine UpdateIdle(float waitTime);
  void SetNewIdleAnimation();
  void SetNewGapeAnimation();
  bool IsNewAnimationCycle();

  mutable Ptr<HealthComponent> healthComponent;
  Ref<VantorMobileObject> transporter;
  Ref<VantorGameObject> house;
  bool registeredForInactiveHumanUpdate = false;
  bool isDrowning = false;
  bool isAwake = false, hasStarted = false;
  float maxStunCooldown = 1;
  Ref<SceneObject> healingPosition, loadingPosition;
  Ref<SceneObject> StretcherEmpty, StretcherFull;

  float animationCycle = 0;  // the last whole round of the idle animation
  float gapeTimer = 0;       // seconds until a gaper points again
  Ref<RoutineTask> nextIdle;
  HumanStatus status;

  FIELDS_IN_SOURCE(Human)
};

}  // namespace vantor::realtimeoperations
