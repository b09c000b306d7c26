#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithHose.h"

#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// Cooling is offered only when something is threatened, although any object in reach may then be cooled.
Obstacle CmdCoolDownWithHose::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const auto isThreatened = [](const Ptr<VantorGameObject>& target) {
    const auto fire = target->Get<FireComponent>();
    return fire && fire->IsInsideHotRange();
  };
  auto least = Obstacle::Unsuitable;
  for (const auto& target : VantorEnviroment::Current().GetPossibleTargets())
    if (isThreatened(target)) least = std::min(least, FindObstacle({.caller = caller, .target = target}));
  return least;
}

}  // namespace vantor::realtimeoperations
