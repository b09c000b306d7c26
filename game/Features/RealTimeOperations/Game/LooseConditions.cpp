#include "game/Features/RealTimeOperations/Game/LooseConditions.h"

#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/DefuseObjective.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Units/Data/UnitTypeIdConverter.h"

namespace vantor::realtimeoperations {

static int CountExplodedBombs(const OperationBase& operation) {
  int count = 0;
  for (const auto& objective : operation.GetObjectives())
    if (const auto bombs = As<DefuseObjective>(objective)) count += bombs->GetExplodedCount();
  return count;
}

// Of the units that the event cannot do without.
static int CountInjuredCrew(const operations::OperationData& operation) {
  const auto isMissed = [&](const Ref<Human>& person) {
    if (!person || !person->IsSquad() || !person->IsInjured() || !person->Prototype) return false;
    const auto vehicle = units::UnitTypeIdConverter::ToCarTypeId(person->Prototype->Slug);
    return std::ranges::any_of(operation.RequiredUnits, [&](const auto& unit) { return unit->TypeId == vehicle; });
  };
  const auto& scene = VantorEnviroment::Current();
  return static_cast<int>(std::ranges::count_if(scene.HumanList, isMissed) + std::ranges::count_if(scene.InactiveHumanList, isMissed));
}

void LooseConditions::Begin() { initialFires = VantorEnviroment::Current().GetNumberOfBurningObject(); }

std::optional<OperationLooseCondition> LooseConditions::FindReached(const OperationBase& operation) const {
  using enum OperationLooseCondition;
  const auto& limits = operation.OperationData->LooseConditions;
  for (const auto condition : {MAX_PERSON_DIED, MAX_SQUAD_INJURED, NECCESSARY_SQUAD_INJURED, MAX_BURNING_OBJECTS, FIRE_OUT_OF_CONTROL,
                               SPECIAL_PERSON_INJURED, BOMB_TIME_EXCEEDED})
    if (const auto limit = limits.find(ToName(condition)); limit != limits.end() && CountFor(condition, operation) >= limit->second)
      return condition;
  return std::nullopt;
}

int LooseConditions::CountFor(OperationLooseCondition condition, const OperationBase& operation) const {
  const auto& scene = VantorEnviroment::Current();
  switch (condition) {
    case OperationLooseCondition::MAX_PERSON_DIED:
      return scene.GetNumberOfDeadPersons(false);
    case OperationLooseCondition::MAX_SQUAD_INJURED:
      return scene.GetNumberOfInjuredPersons(true);
    case OperationLooseCondition::NECCESSARY_SQUAD_INJURED:
      return CountInjuredCrew(*operation.OperationData);
    case OperationLooseCondition::MAX_BURNING_OBJECTS:
      return scene.GetNumberOfBurningObject() - ForgivenFires;
    case OperationLooseCondition::FIRE_OUT_OF_CONTROL:  // how far it has spread
      return std::max(0, scene.GetNumberOfBurningObject() - initialFires);
    case OperationLooseCondition::BOMB_TIME_EXCEEDED:
      return CountExplodedBombs(operation);
    default:
      return 0;  // an objective reports it by failing
  }
}

}  // namespace vantor::realtimeoperations
