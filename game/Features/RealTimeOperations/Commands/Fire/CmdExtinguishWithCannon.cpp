#include "game/Features/RealTimeOperations/Commands/Fire/CmdExtinguishWithCannon.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdExtinguishWithCannon::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  return CheckActiveDefault(caller, VantorEnviroment::Current().GetBurningObjects());
}

}  // namespace vantor::realtimeoperations
