#include "game/Features/RealTimeOperations/Commands/Fire/CmdCallPlane.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionAirplane.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdCallPlane::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const auto plane = caller->Get<AirplaneComponent>();
  return plane && plane->GetFirePlaneCooldown() <= 0 && VantorEnviroment::Current().IsFireActive();
}

bool CmdCallPlane::CheckTarget(const CommandContext& context) const {
  return IsBurningTarget(context) && context.target->Get<FireComponent>()->AllowAirplanes;
}

bool CmdCallPlane::PushActions(const CommandContext& context) const {
  const auto plane = context.caller->Get<AirplaneComponent>();
  if (!plane || IsAlreadyExecutingActionOnTarget<ActionAirplane>(context)) return false;
  context.caller->Queue<ActionAirplane>(AIM_NEWLIST)->Init(context.target);
  plane->ResetFirePlaneCooldown();
  return true;
}

}  // namespace vantor::realtimeoperations
