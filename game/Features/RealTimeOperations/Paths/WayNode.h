#pragma once
#include "game/Features/RealTimeOperations/Data/Waypoint.h"

namespace vantor::realtimeoperations {

// A waypoint written as a scene object, so that street pieces and targets can bring their own part of a network:
//
//   <object name="In" position="2 0 -10"> <WayNode To="Out"/> </object>
//   <object name="Out" position="2 0 10"> <WayNode Categories="MAP_EXIT"/> </object>
//
// Curves leave and reach a node along its object's forward axis. Nodes within half a metre of each other become one waypoint.
// A node without any link is a stop beside the way: the nearest lane gets a branch to it and back.
class WayNode : public Behaviour {
 public:
  std::string Path = "VehiclePath";  // the tag of its SplineWindow; a node below a SplineWindow belongs to that one instead
  std::vector<Ref<WayNode>> To;
  bool TwoWay = true;  // its links may be driven backwards, at a higher cost
  std::vector<WayPointCategories> Categories;
  std::vector<Waypoint::EventCategory> EventCategories;
  std::vector<std::string> BlockingObjectives, WreckObjective;

  Ptr<Waypoint> Point;  // null until the network has been gathered

  FIELDS(WayNode, BASE(Behaviour), Path, To, TwoWay, Categories, EventCategories, BlockingObjectives, WreckObjective)
};

}  // namespace vantor::realtimeoperations
