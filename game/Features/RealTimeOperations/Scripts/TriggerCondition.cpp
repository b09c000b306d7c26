#include "game/Features/RealTimeOperations/Scripts/TriggerCondition.h"

#include "engine/Core/TextValue.h"
#include "game/Features/RealTimeOperations/Objects/Fire/Bomb.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/DefectComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

using trigger::TriggerConditionData;

struct TriggerCondition::Type {
  std::string_view Name;
  bool (*Holds)(const Ptr<VantorGameObject>& object);
  bool HoldsWhenGone = false;  // the object leaves the scene only by being resolved
};

namespace observers {

using Subject = const Ptr<VantorGameObject>&;

template <SquadType Vehicle>
static bool IsAboard(Subject object) {
  const auto person = As<Human>(object);
  return person && person->GetTransporter() && person->GetTransporter()->GetSquadType() == Vehicle;
}

static bool IsInjured(Subject object) { return As<Human>(object) && As<Human>(object)->IsInjured(); }

static bool IsHealed(Subject object) {
  const auto person = As<Human>(object);
  if (!person) return true;
  return person->GetHealthComponent()->Examination ? !person->IsInjured() || person->IsDead() : person->CarriedByUnit;
}

static bool IsTerroristResolved(Subject object) { return IsAboard<SquadType::SQUAD_SEKT>(object) || IsInjured(object); }

static bool IsArrested(Subject object) { return object->Get<GangsterComponent>() && object->Get<GangsterComponent>()->IsArrested; }

static bool WasLifted(Subject object) { return object->WasLifted; }

static bool IsEmptyCar(Subject object) { return !As<Car>(object) || As<Car>(object)->PassengerList.empty(); }

static bool IsFenceOpen(Subject object) { return As<SimpleObject>(object) && !object->IsSwitchedOn(); }

static bool IsExtinguished(Subject object) {
  const auto fire = object->Get<FireComponent>();
  return fire && fire->WasBurning && !object->IsBurning();
}

static bool IsRepaired(Subject object) { return object->Get<DefectComponent>() && !object->Get<DefectComponent>()->IsDefect(); }

static bool IsBombResolved(Subject object) {
  const auto bomb = As<Bomb>(object);
  return bomb && !bomb->IsArmed();
}

static bool IsNoGaper(Subject object) { return As<Human>(object) && As<Human>(object)->HumanTyp != VantorHumanTyp::EHT_GAFFER; }

static constexpr TriggerCondition::Type ConditionTypes[] = {
    {"InjuredHealed", IsHealed, true},
    {"InjuredResolved", IsAboard<SquadType::SQUAD_RTW>, true},
    {"GangsterResolved", IsAboard<SquadType::SQUAD_STW>, true},
    {"TerroristResolved", IsTerroristResolved, true},
    {"TerroristArrested", IsArrested},
    {"TerroristShot", IsInjured},
    {"ShatterResolved", WasLifted},
    {"CarOpened", IsEmptyCar, true},
    {"FenceOpened", IsFenceOpen},
    {"CarResolved", WasLifted, true},
    {"Extinguished", IsExtinguished},
    {"DefectResolved", IsRepaired},
    {"BombResolved", IsBombResolved},
    {"GaperResolved", IsNoGaper, true},
};

}  // namespace observers

Ptr<TriggerCondition> TriggerCondition::Create(const Ptr<TriggerConditionData>& data, const Ptr<VantorGameObject>& object) {
  for (const auto& type : observers::ConditionTypes)
    if (type.Name == Trim(data->TriggerType)) return New<TriggerCondition>(data, type, object);
  return nullptr;
}

TriggerCondition::TriggerCondition(Ptr<TriggerConditionData> data, const Type& type, const Ptr<VantorGameObject>& object)
    : data(std::move(data)), type(type), gameObject(object) {}

bool TriggerCondition::PerformConditionCheck() {
  if (!wasResolved) wasResolved = gameObject ? type.Holds(gameObject) : type.HoldsWhenGone;
  return ConditionCheck(wasResolved ? 1 : 0, data->Operator, data->RightOperand);
}

bool TriggerCondition::ConditionCheck(int leftOperand, std::string_view comparison, int rightOperand) {
  if (comparison == "==") return leftOperand == rightOperand;
  if (comparison == "!=") return leftOperand != rightOperand;
  if (comparison == ">=") return leftOperand >= rightOperand;
  return comparison == "<=" && leftOperand <= rightOperand;
}

}  // namespace vantor::realtimeoperations
