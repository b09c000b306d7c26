/*
 * Makes the vehicle behaviours known to the engine's type registry in a single call.
 */
#include "game/Features/RealTimeOperations/Objects/Vehicles/Register.h"

#include "game/Features/RealTimeOperations/Objects/Vehicles/Aircraft.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/AirplaneComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TD_TT.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/TowWinch.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/VehicleBody.h"

namespace vantor::realtimeoperations {

void RegisterVehicles() {
  // Car, Cable and HelicopterStrechterBehaviour have no include of their own here: they come in
  // through TD_TT.h, TowWinch.h and HelicopterComponent.h.
  Types::Register<Aircraft, AirplaneComponent, Cable, Car, HelicopterComponent, HelicopterStrechterBehaviour, TD_TT, TowWinch,
                  VehicleBody>();
}

}  // namespace vantor::realtimeoperations
