#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipExtinguisher.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdEquipExtinguisher::FindLeastObstacle(const Ptr<VantorMobileObject>&) const {
  const auto fires = VantorEnviroment::Current().GetBurningObjects();
  return std::ranges::any_of(fires, &VantorEnviroment::ExtinguisherAllowed) ? Obstacle::None : Obstacle::Unsuitable;
}

}  // namespace vantor::realtimeoperations
