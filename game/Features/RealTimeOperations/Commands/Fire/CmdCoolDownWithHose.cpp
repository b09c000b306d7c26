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
  const auto targets = VantorEnviroment::Current().GetPossibleTargets();
  const auto canCool = [&](const auto& target) { return isThreatened(target) && CheckTarget({.caller = caller, .target = target}); };
  return std::ranges::any_of(targets, canCool) ? Obstacle::None : Obstacle::Unsuitable;
}

}  // namespace vantor::realtimeoperations
