#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Features/RealTimeOperations/Data/OperationTypes.h"

namespace vantor::realtimeoperations {

// A node of a network of ways, for vehicles, ships, helicopters or civilians.
struct Waypoint : Object {
  // A use that is enabled or disabled for the node while an event group plays.
  struct EventCategory : Object {
    WayPointCategories category{};
    std::string eventGroup;
    bool remove = false;
    FIELDS(EventCategory, category, eventGroup, remove)
  };

  int id = 0;                                    // its index in the network
  glm::vec3 position{}, localPosition{};         // in world space, and relative to the network's object
  std::vector<int> subways;                      // the nodes it leads to
  std::vector<int> reversedWays;                 // the nodes that lead to it
  std::vector<glm::vec3> handles, localHandles;  // curve handles: one for each subway, then one for each reversed way
  std::vector<float> segments;                   // for editors: the parameter step along each subway
  bool biDirectionalPoint = false;               // its subways can be driven against their direction

  std::vector<WayPointCategories> categories;
  std::vector<EventCategory> eventCategories;
  std::vector<std::string> blockingObjectives;  // target objects that block it
  std::vector<std::string> wreckObjective;      // cars that are towed from here

  Ref<SceneObject> blockedBy;
  int blockedByObjective = 0;  // how many currently block it

  bool isBlockedSpot() const { return bool(blockedBy); }
  bool isBlockedByObjective() const { return blockedByObjective > 0; }
  bool Is(WayPointCategories category) const { return std::ranges::count(categories, category) > 0; }
  bool IsHomePosition() const { return Is(WayPointCategories::HOME_POSITION); }
  bool IsStartPosition() const { return Is(WayPointCategories::MAP_ENTRY); }
  int GetHandleFromReverseWays(int reversedWay) const { return reversedWay + static_cast<int>(subways.size()); }
  int GetReverseWayFromHandle(int handle) const { return handle - static_cast<int>(subways.size()); }
  FIELDS(Waypoint, localPosition, subways, reversedWays, localHandles, biDirectionalPoint, categories, eventCategories, blockingObjectives,
         wreckObjective)
};

using WaypointList = std::vector<Ptr<Waypoint>>;

}  // namespace vantor::realtimeoperations
