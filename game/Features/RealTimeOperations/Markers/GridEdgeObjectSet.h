#pragma once
#include "engine/Scene/Behaviour.h"

namespace vantor::realtimeoperations {

// The ids of the objects that lie on the edge between grid boxes and have not been loaded yet.
struct GridEdgeObjectSet : Behaviour {
  static constexpr const char* ObjectName = "Grid Edge Object Set";

  std::vector<std::string> gridEdgeObjectNames;
  FIELDS(GridEdgeObjectSet, BASE(Behaviour), gridEdgeObjectNames)
};

}  // namespace vantor::realtimeoperations
