#include "game/Features/RealTimeOperations/Actions/Police/ActionArrestPerson.h"

#include "engine/Navigation/NavigationAgent.h"
#include "engine/Navigation/NavigationObstacle.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/ActionWaitForCar.h"
#include "game/Features/RealTimeOperations/Actions/Police/ActionLoadArrested.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/ThugBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"

namespace vantor::realtimeoperations {

static float GetArrestSpeed(const Human& officer) {
  if (const auto policeman = As<Policeman>(officer.Prototype)) return policeman->ArrestSpeed;
  return As<SEK>(officer.Prototype)->ArrestSpeed;
}

// A door of his vehicle, or his own place while it is on the move.
static glm::vec3 GetLoadingPlace(const Human& officer) {
  const auto& car = *officer.ConnectedCar;
  const auto& doors = car.EquipmentDoors.empty() ? car.Doors : car.EquipmentDoors;
  return car.HasAnyActions() || doors.empty() ? officer.ConnectedCarHomePosition : doors.front()->GetPosition();
}

void ActionArrestPerson::Init(const Ptr<Human>& gangster) {
  ReserveTarget(gangster);
  if (!As<Policeman>(Owner->Prototype) && !As<SEK>(Owner->Prototype)) return;
  const auto type = As<GangsterType>(gangster->Prototype);
  SetPoliceWork(type ? OrFallback(type->ArrestValue, "´ArrestTimeMultiplicator´") : DefaultWork, GetArrestSpeed(*GetOfficer()));
}

void ActionArrestPerson::StartAction() {
  const auto gangster = GetGangster();
  const bool isTerrorist = CanGoOn() && gangster->Get<GangsterComponent>()->GangsterTyp == GangsterTyp::TERRORIST;
  if (!CanGoOn() || (isTerrorist && !gangster->IsStunned())) {
    ReleaseTarget();
    if (isTerrorist) Retreat(*GetOfficer());
    ReturnDONE = true;
    return;
  }
  if (isTerrorist) {
    constexpr float stunMargin = .1f;  // he must not wake up during the fight
    gangster->StunPerson(std::max(gangster->StunCooldown, duration + stunMargin));
    removedEquipment = gangster->Equipment;
    gangster->ChangeEquipment(EquipmentType::EQUIP_NONE);
  }
  StartFight(*GetOfficer(), *gangster);
}

void ActionArrestPerson::StartFight(Human& officer, Human& gangster) {
  constexpr float stepBack = .4f;
  isFighting = true;
  gangster.CancelCurrentAction();
  gangster.ClearActions();
  gangster.TurnTowards(officer.GetPosition());
  gangster.SetAnimatorBool("Fight", true);
  if (const auto thug = gangster.Get<ThugBehaviour>()) thug->SetFighting(true);

  officer.TurnTowards(gangster.GetPosition());
  officer.GetObject().SetPosition(officer.GetPosition() - officer.GetObject().GetForward() * stepBack);
  officer.SetAnimatorBool("Fight", true);
  officer.IsSelectable = false;
  officer.BlockCommands = true;
}

ActionResult ActionArrestPerson::UpdateAction(float) {
  if (!CanGoOn()) return AR_DONE;
  if (!IsWorkDone()) {
    GetGangster()->SetActionProgress(timeActive, duration);
    fightSound.KeepFighting(Owner->GetObject());
    return AR_CONTINUE;
  }
  Handcuff(*GetOfficer(), *GetGangster());
  Report(OperationHook::OnActionGangsterArrested);
  return AR_DONE;
}

void ActionArrestPerson::Handcuff(Human& officer, Human& gangster) {
  constexpr glm::vec3 inFrontOfOfficer(-.111f, 0, .529f);
  isFighting = false;

  officer.SetAnimatorTrigger("Arrest");
  officer.SetAnimatorBool("HasArrested", true);
  for (const auto* pose : {"Fight", "Walk"}) officer.SetAnimatorBool(pose, false);
  officer.CarriedPerson = &gangster;
  AudioUtils::OnPlay3DSound(&officer.GetObject(), "TOVIK_POLICEMAN_HANDCUFFS_01");

  gangster.StopStun();
  gangster.SetAnimatorTrigger("BecomeArrested");
  gangster.SetAnimatorBool("IsArrested", true);
  for (const auto* pose : {"Fight", "Defend", "Walk", "Run", "HasGun"}) gangster.SetAnimatorBool(pose, false);
  gangster.Get<GangsterComponent>()->IsArrested = true;
  gangster.IsSelectable = false;
  gangster.ActionDoneInPercent = 0;

  // From now on he moves with the officer, and must not stand in his way.
  if (const auto agent = gangster.GetNavAgent()) agent->SetEnabled(false);
  if (const auto obstacle = gangster.Get<NavigationObstacle>()) obstacle->SetEnabled(false);
  gangster.GetObject().SetParent(&officer.GetObject());
  gangster.GetObject().SetRotation(officer.GetObject().GetRotation());
  gangster.GetObject().SetLocalPosition(inFrontOfOfficer);
  officer.GetHealthComponent()->Invulnerable = gangster.GetHealthComponent()->Invulnerable = true;
}

void ActionArrestPerson::FinishAction() {
  const auto officer = GetOfficer();
  BreakOff();
  if (officer->CarriedPerson && officer->ConnectedCar)
    LeadToVehicle(*officer);
  else if (!officer->IsInjured())
    Retreat(*officer);
}

// Undoes a fight that led to no arrest.
void ActionArrestPerson::BreakOff() {
  ReleaseTarget();
  if (!std::exchange(isFighting, false)) return;
  const auto officer = GetOfficer();
  officer->BlockCommands = false;
  officer->IsSelectable = !officer->IsInjured();
  officer->SetAnimatorBool("Fight", false);

  const auto gangster = GetGangster();
  if (!gangster) return;
  gangster->SetAnimatorBool("Fight", false);
  gangster->ActionDoneInPercent = 0;
  if (gangster->IsInjured()) return;
  if (removedEquipment != EquipmentType::EQUIP_NONE) gangster->ChangeEquipment(removedEquipment);
  if (const auto thug = gangster->Get<ThugBehaviour>()) thug->SetFighting(false);
}

void ActionArrestPerson::LeadToVehicle(Human& officer) const {
  constexpr float handcuffingTime = 2;
  officer.CarriedPerson->SetAnimatorBoolWithDelay("Walk", true, handcuffingTime);
  officer.Queue<ActionWait>()->Init(handcuffingTime);
  officer.Queue<ActionGoto>()->Init(GetLoadingPlace(officer), ActionWaitForCar::LeadingSpeed);
  officer.Queue<ActionWaitForCar>()->Init(officer.ConnectedCar.Lock());
  officer.Queue<ActionLoadArrested>()->Init(officer.ConnectedCar);
}

void ActionArrestPerson::Retreat(Human& officer) const {
  if (officer.ConnectedCar) officer.Queue<ActionGoto>()->InitRetreat(officer.ConnectedCarHomePosition, officer.ConnectedCarHomeRotation);
}

}  // namespace vantor::realtimeoperations
