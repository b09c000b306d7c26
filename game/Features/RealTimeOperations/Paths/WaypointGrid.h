#pragma once
#include <array>

#include "engine/Core/Geometry.h"
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

// Sorts waypoints into 8 × 8 cells of the ground plane, to find the nearest one without visiting all.
class WaypointGrid {
 public:
  explicit WaypointGrid(const WaypointList& waypoints);

  Ptr<Waypoint> FindClosestWaypoint(glm::vec3 position) const;  // null only for an empty grid

 private:
  static constexpr int CellsPerSide = 8;

  glm::ivec2 GetCell(glm::vec3 position) const;  // column and row; positions outside fall into the border cells
  static int GetGridCellIndex(glm::ivec2 cell) { return cell.x + CellsPerSide * cell.y; }

  std::array<WaypointList, CellsPerSide * CellsPerSide> grid;
  Bounds boundingBox;
};

}  // namespace vantor::realtimeoperations
