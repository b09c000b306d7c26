#include "game/Features/RealTimeOperations/Scripts/TriggerEvent.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objectives/EventTargets.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ExplosionComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/ShatterObject.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

namespace {

using Subject = const Ptr<VantorGameObject>&;
using Values = const std::vector<int>&;
using Hubs = BehaviourEventHubs;

void ReadValue(Values values, size_t index, float& field) {
  if (index < values.size()) field = static_cast<float>(values[index]);
}

void Show(Subject object) {
  EventTargets::ReplacePlaceHolder(object->GetObject());
  EventTargets::ShowWithAncestors(object->GetObject());
}

// Shows the object if it is of the class that the event needs.
template <class T>
Ptr<T> ShowAs(Subject object) {
  const auto found = As<T>(object);
  if (found)
    Show(object);
  else
    Logger<TriggerEvent>().LogError("Editor | '{0}' is not a {1}, Trigger failed", object->Name, TypeName(typeid(T)));
  return found;
}

// The first value is the vital energy; the one at animateIndex says whether the person is seen falling.
void Injure(Human& person, Values values, size_t animateIndex) {
  auto& health = *person.GetHealthComponent();
  health.FireShield = health.AttackShield = 0;
  health.VitalEnergy = static_cast<float>(values[0]) * ScalingFactorDatas::GetMain();
  health.InjuryType = VantorInjuryType::INJURED_LAYING;
  health.NewInjury = true;
  const bool animate = animateIndex >= values.size() || values[animateIndex] != 0;
  person.SetInjured(animate, VantorInjuryType::INJURED_LAYING, HealthComponent::EnergyAfterInjury);
}

void SetInjured(Subject object, Values values) {
  if (const auto person = ShowAs<Human>(object)) Injure(*person, values, 1);
}

void SetDrowning(Subject object, Values values) {
  const auto person = ShowAs<Human>(object);
  if (!person) return;
  person->SetDrowning(true);
  Hubs::Report(PersonDrowningBehaviourEvent::GetDrowned, person);
  ReadValue(values, 1, person->RescueDrowningValue);
  Injure(*person, values, 2);
}

void SetBHRescueReady(Subject object, Values values) {
  const auto person = ShowAs<Human>(object);
  if (!person) return;
  person->IsBHRescueReady = true;
  Hubs::Report(BHRescueBehaviourEvent::BecomeBurried, person);
  ReadValue(values, 1, person->BHRescueValue);
  Injure(*person, values, 2);
}

void SetHouseRescue(Subject object, Values values) {
  const auto rescue = object->Get<HouseRescuePersonComponent>();
  if (!rescue) return;
  ReadValue(values, 0, rescue->HouseRescueTimeMultiplicator);
  rescue->StartRescue();
  Hubs::Report(WindowPersonBehaviourEvent::TrapPerson, object);
}

void SetBombVisibility(Subject object, Values values) {
  if (const auto bomb = object->Get<Bomb>()) bomb->IsInvisibleBomb = values[0] == 0;
}

void SetBurning(Subject object, Values values) {
  const auto fire = object->Get<FireComponent>();
  if (!fire) return Logger<TriggerEvent>().LogError("Missing fire component, please check objects {0}", object->Name);
  Show(object);  // first, as a fire component takes its prototype's values when it wakes
  const bool isNewFire = !object->IsBurning();
  fire->Shield = 0;
  fire->Temperature = static_cast<float>(values[0]) * ScalingFactorDatas::GetMain();
  fire->WasBurning = true;
  if (isNewFire) Hubs::Report(FireBehaviourEvent::StartBurning, object);
}

void SetExplosion(Subject object, Values) {
  const auto explosion = object->Get<ExplosionComponent>();
  if (!explosion) return;
  Show(object);
  explosion->StartExplosion();
}

void SetBuried(Subject object, Values values) {
  const auto debris = ShowAs<ShatterObject>(object);
  if (!debris) return;
  ReadValue(values, 0, debris->LiftValue);
  EventTargets::MakeLiftable(debris);
  Hubs::Report(BurriedBehaviourEvent::BecomeBurried, debris);
}

void CarBecomeWreck(Subject object, Values values) {
  const auto car = ShowAs<Car>(object);
  if (!car) return;
  car->CarFunction = VantorCarFunction::ECF_WRECK;
  ReadValue(values, 0, car->TowValue);
  Hubs::Report(TowCarBehaviourEvent::CarBecomeWreck, car);
  VantorEnviroment::Current().AddWreck(car);
}

void TrappedPerson(Subject object, Values values) {
  const auto car = As<Car>(object);
  if (!car && !As<OpenableContainerObject>(object)) return;
  Show(object);  // a hidden person could not be freed
  if (car) car->CarFunction = VantorCarFunction::ECF_WRECK;
  if (const auto prototype = object->GetPrototype<ObjectType>()) ReadValue(values, 0, prototype->CutValue);
  Hubs::Report(TrapPersonBehaviourEvent::BecomeTrapped, object);
}

template <GangsterTyp Type, auto Incident>
void SetGangster(Subject object, Values) {
  const auto person = ShowAs<Human>(object);
  if (!person) return;
  if (EventTargets::MakeGangster(person, Type))
    Hubs::Report(Incident, person);
  else
    Logger<TriggerEvent>().LogError("Editor | '{0}' has no gangster prototype of its type, Trigger failed", object->Name);
}

void ActivateNonInteractiveObject(Subject object, Values values) {
  EventTargets::ReplacePlaceHolder(object->GetObject());
  object->GetObject().SetActive(values[0] > 0);
}

void SetBomb(Subject object, Values values) {
  const auto bomb = object->Get<Bomb>();
  if (!bomb) return;
  ReadValue(values, 0, bomb->ExplosionTime);
  ReadValue(values, 1, bomb->DefuseValue);
  Show(bomb);
  bomb->SetEnabled(true);
  Hubs::Report(DefuseBehaviourEvent::DefuseAdded, bomb);
}

struct TriggerEffect {
  std::string_view Name;
  void (*Apply)(Subject, Values);
  size_t NeededValues;
  bool JoinsTriggerList;
};

constexpr std::string_view ActivateEventName = "ActivateNonInteractiveObject";
constexpr TriggerEffect TriggerEffects[] = {
    {"SetInjured", SetInjured, 1, true},
    {"SetDrowning", SetDrowning, 1, true},
    {"SetBHRescueReady", SetBHRescueReady, 1, true},
    {"SetHouseRescue", SetHouseRescue, 1, true},
    {"SetBombVisibility", SetBombVisibility, 1, true},
    {"SetBurning", SetBurning, 1, true},
    {"SetExplosion", SetExplosion, 0, true},
    {"SetBuried", SetBuried, 1, true},
    {"CarBecomeWreck", CarBecomeWreck, 0, true},
    {"TrappedPerson", TrappedPerson, 0, false},
    {"SetGangster", SetGangster<GangsterTyp::THUG, PersonArrestBehaviourEvent::BecomeGangster>, 0, false},
    {"SetTerrorist", SetGangster<GangsterTyp::TERRORIST, TerroristBehaviourEvent::BecomeTerrorist>, 0, false},
    {ActivateEventName, ActivateNonInteractiveObject, 1, false},
    {"SetHint", [](Subject, Values) {}, 0, true},
    {"SetBomb", SetBomb, 0, false},
};

}  // namespace

bool TriggerEvent::Apply() const {
  const auto& values = Data->Values;
  if (NonActiveGameObject && Data->EventName == ActivateEventName) {
    if (!values.empty()) NonActiveGameObject->GetObject().SetActive(values[0] > 0);
    return false;
  }
  if (!GameObject) return false;  // a person may have been fetched already
  const auto* effect = std::ranges::find(TriggerEffects, Data->EventName, &TriggerEffect::Name);
  if (effect == std::end(TriggerEffects)) return false;
  if (values.size() >= effect->NeededValues) effect->Apply(GameObject, values);
  return effect->JoinsTriggerList;
}

}  // namespace vantor::realtimeoperations
