#pragma once
#include "engine/Scene/World.h"

namespace vantor::realtimeoperations {

// The ShipRescueArea or HelicopterRescueArea nearest to a position, or null.
template <class Area>
Ptr<Area> FindNearestRescueArea(glm::vec3 position) {
  const auto areas = World::FindAll<Area>();
  const auto distance = [&](const Ptr<Area>& area) { return glm::distance(area->GetObject().GetPosition(), position); };
  return areas.empty() ? nullptr : std::ranges::min(areas, {}, distance);
}

}  // namespace vantor::realtimeoperations
