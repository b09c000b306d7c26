#include "game/Features/RealTimeOperations/Actions/Police/ActionAgainstGangster.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Police/GangsterComponent.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

Ptr<Human> ActionAgainstGangster::GetOfficer() const { return GetOwner<Human>(); }

Ptr<Human> ActionAgainstGangster::GetGangster() const { return GetTarget<Human>(); }

bool ActionAgainstGangster::CanGoOn() const {
  const auto gangster = GetGangster();
  const auto role = gangster ? gangster->Get<GangsterComponent>() : nullptr;
  return role && !role->IsArrested && !gangster->IsInjured() && !gangster->IsDead() && !GetOfficer()->IsInjured();
}

void ActionAgainstGangster::SetPoliceWork(float work, float speed) {
  SetWork(work, speed, ScalingFactorDatas::Get(&scalings::ScalingFactors::PoliceScalingFactor));
}

float ActionAgainstGangster::OrFallback(float value, std::string_view quotedName, float fallback) {
  if (value != 0) return value;
  Logger<Action>().LogWarning("The value {0} is not set for the event. taking {1} as fallback", std::string(quotedName), fallback);
  return fallback;
}

}  // namespace vantor::realtimeoperations
