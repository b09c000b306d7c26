#pragma once
#include "engine/Scene/World.h"

namespace vantor::realtimeoperations {

// The seconds that a rescue takes at the current difficulty. A unit whose strength is missing works with a strength of 1.
float GetRescueDuration(float work, float strength);
// What the unit's bar shows of it.
std::optional<float> GetRescueProgress(float secondsDone, float duration);

// The ShipRescueArea or HelicopterRescueArea nearest to a position, or null.
template <class Area>
Ptr<Area> FindNearestRescueArea(glm::vec3 position) {
  const auto areas = World::FindAll<Area>();
  const auto distance = [&](const Ptr<Area>& area) { return glm::distance(area->GetObject().GetPosition(), position); };
  return areas.empty() ? nullptr : std::ranges::min(areas, {}, distance);
}

}  // namespace vantor::realtimeoperations
