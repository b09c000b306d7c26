#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipShears.h"

namespace vantor::realtimeoperations {

Obstacle CmdEquipShears::FindLeastObstacle(const Ptr<VantorMobileObject>& caller) const {
  const auto obstacle = CmdGetEquipment::FindLeastObstacle(caller);
  const bool isOthersWork = obstacle == Obstacle::Fire || obstacle == Obstacle::NoWay || obstacle == Obstacle::Sunken;
  return isOthersWork ? Obstacle::None : obstacle;
}

}  // namespace vantor::realtimeoperations
