#include "game/Features/RealTimeOperations/Commands/Fire/CmdEquipShears.h"

#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

Obstacle CmdEquipShears::FindLeastObstacle(const Ptr<VantorMobileObject>&) const {
  const VantorEnviroment& environment = VantorEnviroment::Current();
  const auto holdsSomebody = [](const auto& vehicle) { return vehicle && vehicle->GetPassengerCount() > 0; };
  const auto isOccupiedWreck = [&](const Ref<Car>& car) { return holdsSomebody(car) && car->CarFunction == VantorCarFunction::ECF_WRECK; };
  const auto isCuttable = [](const Ref<SimpleObject>& object) { return object && object->IsCuttable; };
  const bool isNeeded = std::ranges::any_of(environment.OpenableObjectList, holdsSomebody) ||
                        std::ranges::any_of(environment.CarList, isOccupiedWreck) ||
                        std::ranges::any_of(environment.ObjectList, isCuttable);
  return isNeeded ? Obstacle::None : Obstacle::Unsuitable;
}

}  // namespace vantor::realtimeoperations
