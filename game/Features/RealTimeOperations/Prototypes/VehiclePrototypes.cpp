/*
 * Starts a car's fire component with the scaled maximum shield of its prototype; a car without
 * that component is left alone.
 */
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

#include "game/Features/RealTimeOperations/Objects/Fire/FireComponent.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

void CarType::Init(Car& car) const {
  if (const auto fire = car.Get<FireComponent>()) fire->Shield = static_cast<float>(GetMaxShield());
}

}  // namespace vantor::realtimeoperations
