#pragma once
#include "game/Features/Constructions/Components/ConstructionComponents.h"

namespace vantor::constructions {

// A street piece as a pathfinding node.
struct Street : Object {
  int EntityId = 0;
  int ListIndex = 0;  // its index in the list of all streets
  Ptr<StreetComponent> streetComponent;
};

// Marks a building with a route to the map's exit.
struct RoutingComponent : EntityComponent {
  std::vector<int> ReversedLaneToExit;  // list indices of the pieces, from the exit to the building
  Ptr<List<Ptr<Street>>> AvailableStreetTiles;
  FIELDS(RoutingComponent, BASE(EntityComponent))
};

}  // namespace vantor::constructions
