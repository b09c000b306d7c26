#include "game/Features/RealTimeOperations/Objects/Vehicles/UnitTemplates.h"

#include "engine/Scene/World.h"
#include "engine/Storage/Resources.h"
#include "game/Features/RealTimeOperations/Data/VantorPrototypeNames.h"

namespace vantor::realtimeoperations {

// The type comes from the server, so only known names may become a path.
Ptr<SceneObject> InstantiateUnit(const std::string& unitType) {
  if (VantorPrototypeNames known; !FromName(unitType, known)) return nullptr;
  const auto name = "Objects/Vehicle/Vehicle_Squad/" + unitType;
  return Resources::Exists("templates/" + name + ".xml") ? World::Instantiate(name) : nullptr;
}

}  // namespace vantor::realtimeoperations
