#pragma once
#include "engine/Scene/World.h"

namespace vantor::realtimeoperations {

// The ShipRescueArea or HelicopterRescueArea nearest to a position, or null. It keeps only the points that the map still has.
template <class Area>
Ptr<Area> FindNearestRescueArea(glm::vec3 position) {
  const auto areas = World::FindAll<Area>();
  const auto distance = [&](const Ptr<Area>& area) { return glm::distance(area->GetObject().GetPosition(), position); };
  if (areas.empty()) return nullptr;
  const auto nearest = std::ranges::min(areas, {}, distance);
  std::erase(nearest->RescuePoints, nullptr);
  return nearest;
}

}  // namespace vantor::realtimeoperations
