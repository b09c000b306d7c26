#include "game/Features/RealTimeOperations/Commands/Police/PoliceCommand.h"

#include "game/Features/RealTimeOperations/Actions/Fire/ActionChangeEquipment.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Ptr<Human> PoliceCommand::GetFreePerson(const CommandContext& context, VantorHumanTyp kind) {
  const auto person = IsTargetNullOrCaller(context) ? nullptr : As<Human>(context.target);
  if (!person || person->HumanTyp != kind) return nullptr;
  if (person->GetHealthComponent()->CheckedByDoc) return nullptr;  // a patient, whom the police objective has already dropped
  return person->IsDrowning() || person->IsBHRescueReady || person->IsInjured() || person->IsDead() ? nullptr : person;
}

GangsterTyp PoliceCommand::GetFreeGangsterTyp(const CommandContext& context) {
  const auto person = GetFreePerson(context, VantorHumanTyp::EHT_GANGSTER);
  const auto gangster = person ? person->Get<GangsterComponent>() : nullptr;
  return gangster && !gangster->IsArrested ? gangster->GangsterTyp : GangsterTyp::UNDEFINED;
}

Obstacle PoliceCommand::FindObstacleFromCover(const CommandContext& context) {
  if (GetFreeGangsterTyp(context) != GangsterTyp::TERRORIST) return Obstacle::Unsuitable;
  return context.target->IgnoredBySquad ? Obstacle::Taken : Obstacle::None;
}

void PoliceCommand::StartWith(const CommandContext& context, EquipmentType equipment) {
  const auto officer = As<Human>(context.caller);
  officer->ClearActions();
  if (officer->Equipment != equipment) officer->Queue<ActionChangeEquipment>()->Init(equipment);
}

void PoliceCommand::TakeCover(const CommandContext& context) {
  constexpr float squaredLeeway = .3f;
  const auto officer = As<Human>(context.caller), gangster = As<Human>(context.target);
  if (ReservedPosition::NewCoverPositionForSEK(gangster, officer)) {
    if (const auto cover = ReservedPosition::FindCoverPositionForSEK(gangster, officer)) officer->Queue<ActionGoto>()->Init(*cover);
  } else if (const auto cover = officer->ReservedPosition.Lock()) {
    const auto way = cover->GetPosition() - officer->GetPosition();
    if (glm::dot(way, way) > squaredLeeway) officer->Queue<ActionGoto>()->Init(*cover);
  }
}

}  // namespace vantor::realtimeoperations
