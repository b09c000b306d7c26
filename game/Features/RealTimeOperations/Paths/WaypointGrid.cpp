/*
 * Finds the waypoint nearest to a position by sorting them into cells over their bounding box and
 * searching the position's own cell before those that could hold a nearer one.
 */
#include "game/Features/RealTimeOperations/Paths/WaypointGrid.h"

namespace vantor::realtimeoperations {

WaypointGrid::WaypointGrid(const WaypointList& waypoints) {
  // The bounds must be complete before the first waypoint is sorted in, as GetCell divides by
  // their size.
  for (const auto& waypoint : waypoints) boundingBox.Add(waypoint->position);
  for (const auto& waypoint : waypoints) grid[GetGridCellIndex(GetCell(waypoint->position))].push_back(waypoint);
}

glm::ivec2 WaypointGrid::GetCell(glm::vec3 position) const {
  const auto offset = position - boundingBox.Min, size = boundingBox.Size();
  const auto cell = [](float along, float extent) {
    // With an extent of 80, 25 falls into cell 2, and the far edge, which would give 8, into 7. A
    // flat extent would divide by zero and uses cell 0.
    return extent > 0 ? static_cast<int>(std::clamp(along / extent * CellsPerSide, 0.f, CellsPerSide - 1.f)) : 0;
  };
  return {cell(offset.x, size.x), cell(offset.z, size.z)};
}

Ptr<Waypoint> WaypointGrid::FindClosestWaypoint(glm::vec3 position) const {
  Ptr<Waypoint> closest;
  float closestDistance = std::numeric_limits<float>::infinity();
  const auto search = [&](glm::ivec2 cell) {
    for (const auto& waypoint : grid[GetGridCellIndex(cell)]) {
      const float distance = glm::distance(waypoint->position, position);
      if (distance >= closestDistance) continue;
      closest = waypoint;
      closestDistance = distance;
    }
  };

  const auto own = GetCell(position);
  search(own);
  // No nearer waypoint can lie beyond the distance already found. If the own cell is empty, all
  // cells are searched.
  const auto first = closest ? GetCell(position - closestDistance) : glm::ivec2(0);
  const auto last = closest ? GetCell(position + closestDistance) : glm::ivec2(CellsPerSide - 1);
  for (int row = first.y; row <= last.y; ++row)
    for (int column = first.x; column <= last.x; ++column)
      if (glm::ivec2(column, row) != own) search({column, row});
  return closest;
}

}  // namespace vantor::realtimeoperations
