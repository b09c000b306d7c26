#include "game/Features/RealTimeOperations/Commands/CmdRetreat.h"

#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionChangeEquipment.h"
#include "game/Features/RealTimeOperations/Actions/Fire/ActionDetachHose.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelHeal.h"
#include "game/Features/RealTimeOperations/Actions/Medical/ActionCancelLoadPerson.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionEnterCar.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/RescueDogComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

namespace {

using enum ActionInsertMode;

bool CanRetreat(const Human& person) {
  constexpr float atHomeWithin = 1;
  if (!person.ConnectedCar || person.HasAction<ActionCancelHeal>()) return false;
  if (const auto dog = person.Get<RescueDogComponent>(); dog && dog->Tasty != RescueDogComponent::Treat::None) return false;
  const auto walk = As<ActionGoto>(person.GetCurrentAction());
  if (walk && walk->LeadsTo(person.ConnectedCarHomePosition)) return false;
  return glm::distance(person.GetPosition(), person.ConnectedCarHomePosition) > atHomeWithin;
}

bool IsOffHomePosition(const Car& car) {
  const auto ways = car.Get<SquadRetractLogic>();
  return ways && ways->CurrentPos != ways->HomePos;
}

// A kneeling doctor or paramedic gets up first.
void StopWork(Human& person) {
  if (const auto heal = person.FindAction<ActionHeal>())
    New<ActionCancelHeal>(heal, AIM_NEWLIST);
  else if (const auto load = person.FindAction<ActionLoadPerson>())
    New<ActionCancelLoadPerson>(load, AIM_NEWLIST);
  else
    person.ClearActions();
}

void RetreatPerson(Human& person, bool enterCar) {
  if (!person.ConnectedCar) return;
  StopWork(person);
  if (person.SquadType == SquadType::SQUAD_SEK && person.Equipment != EquipmentType::EQUIP_NONE)
    person.Queue<ActionChangeEquipment>()->Init(EquipmentType::EQUIP_NONE);
  if (person.AttachedHydrant) person.Queue<ActionDetachHose>()->Init();
  person.Queue<ActionGoto>()->InitRetreat(person.ConnectedCarHomePosition, person.ConnectedCarHomeRotation);
  if (enterCar) {
    person.IsSelectable = false;
    person.BlockCommands = true;
    person.Queue<ActionEnterCar>()->Init(person.ConnectedCar.Lock());
  }
}

// The injured stay behind.
void CallCrewBack(Car& car) {
  for (const auto& member : std::vector(car.InitialPassengerList)) {
    if (member && !member->IsInjured()) {
      RetreatPerson(*member, IsOffHomePosition(car));
    } else {
      std::erase(car.InitialPassengerList, member);
      std::erase(car.PersonalList, member);
    }
  }
}

void RetreatVehicle(Car& car) {
  constexpr float cannonStowTime = 2;
  if (car.SquadType == SquadType::SQUAD_TLF || car.SquadType == SquadType::SQUAD_LB) {
    car.IsSelectable = false;
    car.ResetWaterCannon();
    car.Queue<ActionWait>(AIM_NEWLIST)->Init(cannonStowTime);
  } else if (car.InitialPassengerList.empty()) {
    car.ClearActions();
  } else {
    CallCrewBack(car);
  }
  car.Queue<ActionDriveTo>()->Init(car.Get<SquadRetractLogic>()->HomePos, Siren::On);
}

}  // namespace

bool CmdRetreat::CheckCaller(const Ptr<VantorMobileObject>& caller) const {
  if (const auto person = As<Human>(caller)) return person->IsSquad() && person->ConnectedCar && !person->IsInjured() && !person->IsDead();
  if (const auto car = As<Car>(caller)) return car->IsSquad() && (car->SquadType != SquadType::SQUAD_RTW || car->PatientList.empty());
  return true;
}

Obstacle CmdRetreat::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const auto person = As<Human>(caller);
  const auto car = As<Car>(caller);
  return (person && CanRetreat(*person)) || (car && IsOffHomePosition(*car)) ? Obstacle::None : Obstacle::Unsuitable;
}

void CmdRetreat::PushActions(const CommandContext& context) const {
  if (const auto person = As<Human>(context.caller)) return RetreatPerson(*person, false);
  if (const auto car = As<Car>(context.caller)) RetreatVehicle(*car);
}

}  // namespace vantor::realtimeoperations
