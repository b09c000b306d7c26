#include "game/Features/RealTimeOperations/Commands/Fire/CmdCallPlane.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionAirplane.h"
#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdCallPlane::FindObstacle(const CommandContext& context) const {
  const auto plane = context.caller->Get<AirplaneComponent>();
  const bool isReady = plane && plane->GetFirePlaneCooldown() <= 0;
  return isReady && IsBurningTarget(context) && context.target->Get<FireComponent>()->AllowAirplanes ? Obstacle::None
                                                                                                     : Obstacle::Unsuitable;
}

void CmdCallPlane::PushActions(const CommandContext& context) const {
  context.caller->Queue<ActionAirplane>(AIM_NEWLIST)->Init(context.target);
  context.caller->Get<AirplaneComponent>()->ResetFirePlaneCooldown();
}

}  // namespace vantor::realtimeoperations
