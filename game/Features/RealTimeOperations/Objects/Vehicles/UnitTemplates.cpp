#include "game/Features/RealTimeOperations/Objects/Vehicles/UnitTemplates.h"

#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::realtimeoperations {

// The type comes from the server, so only known ones may become a path.
Ptr<SceneObject> InstantiateUnit(const std::string& unitType) {
  if (!units::UnitTypes::Find(unitType)) return nullptr;
  const auto name = "Objects/Vehicle/Vehicle_Squad/" + unitType;
  return Resources::Exists("templates/" + name + ".xml") ? World::Instantiate(name) : nullptr;
}

}  // namespace vantor::realtimeoperations
