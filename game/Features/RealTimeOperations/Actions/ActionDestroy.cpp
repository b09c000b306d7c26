#include "game/Features/RealTimeOperations/Actions/ActionDestroy.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Prototypes/AircraftPrototypes.h"

namespace vantor::realtimeoperations {

ActionResult ActionDestroy::UpdateAction(float) {
  if (Owner->Type == ActorType::AT_AIRCRAFT) {
    if (!Owner->Prototype)
      Logger(this).LogError("ActionDestroy: Update has invalid prototype for object {0}", Owner->Name);
    else if (Owner->Prototype->IsSpecialForce && !As<AircraftType>(Owner->Prototype))
      Logger(this).LogError("ActionDestroy: Update has invalid aircraftType for object {0}", Owner->Name);
  }
  Owner->DestroySelf();
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
