#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithCannon.h"

#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdCoolDownWithCannon::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const VantorEnviroment& environment = VantorEnviroment::Current();
  return environment.IsFireActive() && CheckActiveDefault(caller, environment.GetCoolableObjects());
}

}  // namespace vantor::realtimeoperations
