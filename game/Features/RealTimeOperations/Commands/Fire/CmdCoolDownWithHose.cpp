#include "game/Features/RealTimeOperations/Commands/Fire/CmdCoolDownWithHose.h"

#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// Cooling is offered only when something is threatened, although any object in reach may then be cooled.
bool CmdCoolDownWithHose::CheckActive(const Ptr<VantorMobileObject>& caller) const {
  const VantorEnviroment& environment = VantorEnviroment::Current();
  return environment.IsFireActive() && std::ranges::any_of(environment.BaseObjectList, [&](const auto& object) {
           const auto fire = object ? object->template Get<FireComponent>() : nullptr;
           return fire && fire->IsInsideHotRange() && CheckTarget({.caller = caller, .target = fire->Owner});
         });
}

}  // namespace vantor::realtimeoperations
