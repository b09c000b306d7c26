#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// A new vehicle of a unit type such as "F_CAR_RW", in the main scene. Null for an unknown type and for one without a template.
Ptr<SceneObject> InstantiateUnit(const std::string& unitType);

}  // namespace vantor::realtimeoperations
