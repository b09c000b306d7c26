#pragma once
#include "game/Features/Constructions/Components/ConstructionComponents.h"

namespace vantor::constructions {

// A street piece as the search for ways knows it.
struct Street : Object {
  int EntityId = 0;
  int ListIndex = 0;  // in the list of all
  Ptr<StreetComponent> streetComponent;
};

// On a building with a way to the map's exit.
struct RoutingComponent : EntityComponent {
  std::vector<int> ReversedLaneToExit;  // the pieces' places in the list, from the exit to the building
  Ptr<List<Ptr<Street>>> AvailableStreetTiles;
  FIELDS(RoutingComponent, BASE(EntityComponent))
};

}  // namespace vantor::constructions
