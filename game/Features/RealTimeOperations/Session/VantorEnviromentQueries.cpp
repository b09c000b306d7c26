#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Fire/House.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Vegetation.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

namespace {

template <class T, class Test>
int Count(const std::vector<Ref<T>>& list, Test test) {
  return static_cast<int>(std::ranges::count_if(list, [&](const Ref<T>& entry) { return entry && test(*entry); }));
}

// The entries of these lists that pass the test, in their order.
template <class Result, class Test, class... T>
std::vector<Ptr<Result>> Collect(Test test, const std::vector<Ref<T>>&... lists) {
  std::vector<Ptr<Result>> found;
  const auto search = [&](const auto& list) {
    for (const auto& entry : list)
      if (entry && test(*entry)) found.emplace_back(entry.Get());
  };
  (search(lists), ...);
  return found;
}

bool IsActiveGangster(const Human& person, GangsterTyp type) {
  const auto gangster = person.Get<GangsterComponent>();
  return gangster && gangster->GangsterTyp == type && person.HumanTyp == VantorHumanTyp::EHT_GANGSTER && !person.IsDown();
}

bool Burns(const VantorGameObject& object) { return object.IsBurning(); }

}  // namespace

template <class Test>
int VantorEnviroment::CountAllPersons(Test test) const {
  return Count(HumanList, test) + Count(InactiveHumanList, test);
}

// --- Counting persons

int VantorEnviroment::GetNumberOfDeadPersons(bool onlyNotChecked) const {
  return CountAllPersons(
      [&](const Human& person) { return person.IsDead() && !(onlyNotChecked && person.GetHealthComponent()->CheckedByDoc); });
}

int VantorEnviroment::GetNumberOfDrowningPersons() const { return Count(HumanList, std::mem_fn(&Human::IsDrowning)); }

int VantorEnviroment::GetNumberOfInjuredPersons(bool onlySquad) const {
  return CountAllPersons([&](const Human& person) { return person.IsInjured() && !person.IsDead() && (!onlySquad || person.IsSquad()); });
}

int VantorEnviroment::GetNumberOfGangsters(GangsterTyp type) const {
  return Count(HumanList,
               [&](const Human& person) { return IsActiveGangster(person, type) && !person.Get<GangsterComponent>()->IsArrested; });
}

int VantorEnviroment::GetNumberOfFreeGangster(GangsterTyp type) const {
  return Count(HumanList, [&](const Human& person) { return IsActiveGangster(person, type) && !person.GetTransporter(); });
}

// --- Counting objects

int VantorEnviroment::GetNumberOfDefectObjects() const {
  return Count(DefectObjects, [](const SimpleObject& object) { return !object.IsBurning() && object.IsDefect(); });
}

int VantorEnviroment::GetNumberOfBombs() const {
  return Count(BombList, [](const Bomb& bomb) { return !bomb.IsDefused(); });
}

int VantorEnviroment::GetNumberOfBurningObject() const {
  return Count(HouseList, Burns) + Count(CarList, Burns) + Count(VegetationList, Burns) + Count(ObjectList, Burns);
}

bool VantorEnviroment::IsFireActive() const { return GetNumberOfBurningObject() > 0; }

// --- Finding targets

bool VantorEnviroment::IsPossibleTarget(const VantorGameObject& object) {
  return object.IsVisible() || dynamic_cast<const MissingPersonComponent*>(&object);
}

VantorEnviroment::GameObjects VantorEnviroment::GetPossibleTargets() const {
  GameObjects targets;
  for (const auto& entry : BaseObjectList)
    if (const auto object = As<VantorGameObject>(entry); object && IsPossibleTarget(*object)) targets.push_back(object);
  return targets;
}

VantorEnviroment::MobileObjects VantorEnviroment::GetInjuredPersons() const {
  return Collect<VantorMobileObject>(std::mem_fn(&Human::IsInjured), HumanList, InactiveHumanList);
}

VantorEnviroment::GameObjects VantorEnviroment::GetBurningObjects() const {
  return Collect<VantorGameObject>(Burns, HouseList, CarList, VegetationList, ObjectList);
}

bool VantorEnviroment::ExtinguisherAllowed(const Ptr<VantorGameObject>& target) {
  const auto* burnable = Burnable::Of(target);
  const auto fire = burnable && burnable->BurnsByItself() ? burnable->GetFireComponent() : nullptr;
  return fire && fire->AllowExtinguisher;
}

Ptr<SimpleObject> VantorEnviroment::GetFreeHydrant(const Ptr<VantorMobileObject>& caller, const Ptr<VantorGameObject>& target) const {
  const auto firefighter = caller ? As<Firefighter>(caller->Prototype) : nullptr;
  if (!firefighter || !target) return nullptr;
  const auto person = As<Human>(caller);
  std::vector<Ptr<SimpleObject>> free;
  for (const auto& hydrant : HydrantList) {
    if (!hydrant || hydrant->IsDefect() || target->GetDistanceFrom(hydrant->GetPosition()) > firefighter->ExtinguishRange) continue;
    if (const auto use = hydrant->GetCurrentAction()) {  // a hydrant's only action is to serve a hose
      if (person && (person->AttachedHydrant == hydrant || use->Target == person.Get())) return hydrant;
    } else {
      free.push_back(hydrant);
    }
  }
  if (free.size() < 2) return free.empty() ? nullptr : free.front();
  return std::ranges::min(free, {}, [&](const Ptr<SimpleObject>& hydrant) {
    return std::pair(!target->IsInSightFrom(hydrant->GetPosition()), glm::distance(hydrant->GetPosition(), caller->GetPosition()));
  });
}

// --- Finding units and neighbours

VantorEnviroment::MobileObjects VantorEnviroment::GetAllSquadOfTyp(ActorType actorType, SquadType type) const {
  return Collect<VantorMobileObject>([&](const VantorMobileObject& unit) { return unit.Type == actorType && unit.GetSquadType() == type; },
                                     CarList, HumanList);
}

VantorEnviroment::MobileObjects VantorEnviroment::GetAllSquads(ActorType actorType) const {
  auto units = GetAllSquads();
  std::erase_if(units, [&](const Ptr<VantorMobileObject>& unit) { return unit->Type != actorType; });
  return units;
}

VantorEnviroment::MobileObjects VantorEnviroment::GetAllSquads() const {
  return Collect<VantorMobileObject>([](const auto& unit) { return unit.SquadType != SquadType::SQUAD_NONE; }, CarList, HumanList);
}

Ptr<VantorMobileObject> VantorEnviroment::GetClosestSquad(glm::vec3 position, ActorType actorType, SquadType type,
                                                          bool alsoUnselectable) const {
  auto units = GetAllSquadOfTyp(actorType, type);
  if (!alsoUnselectable) std::erase_if(units, [](const Ptr<VantorMobileObject>& unit) { return !unit->IsSelectable; });
  if (units.empty()) return nullptr;
  return std::ranges::min(units, {}, [&](const Ptr<VantorMobileObject>& unit) { return glm::distance(unit->GetPosition(), position); });
}

std::vector<Ptr<Human>> VantorEnviroment::GetHumansInCircle(glm::vec3 centre, float radius) const {
  return Collect<Human>([&](const Human& person) { return glm::distance(person.GetPosition(), centre) <= radius; }, HumanList);
}

bool VantorEnviroment::LiesSomebodyInCircle(glm::vec3 centre, float radius, const std::vector<Ref<VantorGameObject>>& exceptFor) const {
  return std::ranges::any_of(GetHumansInCircle(centre, radius), [&](const Ptr<Human>& person) {
    return person->IsActive() && person->IsDown() && !person->IsDrowning() &&
           std::ranges::count(exceptFor, Ref<VantorGameObject>(person)) == 0;
  });
}

}  // namespace vantor::realtimeoperations
