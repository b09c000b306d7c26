#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::realtimeoperations {

// Marker behaviours in the scenes of operations. They only hold data.

// The objects of one variant of an incident.
struct EventGroup : Behaviour {
  std::string Name;
  std::vector<std::string> ChildIds;  // objects elsewhere that belong to it
  FIELDS(EventGroup, BASE(Behaviour), Name, ChildIds)
};

// In an event's staging: the objects of the site that are gone in this event, such as a bridge that has collapsed.
struct RemovedScenery : Behaviour {
  std::vector<std::string> Names;
  FIELDS(RemovedScenery, BASE(Behaviour), Names)
};

// What a target does to its surroundings, such as a wire on the road or steam over a wreck: it is there until nothing is left to do for the
// target, or, if IsRemedy, only from then on.
struct Consequence : Behaviour {
  std::string Target;  // without one it stays
  bool IsRemedy = false;
  FIELDS(Consequence, BASE(Behaviour), Target, IsRemedy)
};

// Names a part of an incident for the level designers.
struct EventBaseBehaviour : Behaviour {
  std::string Name;
  FIELDS(EventBaseBehaviour, BASE(Behaviour), Name)
};

// Identifies an object across the scenes of a map, for the id lists of the other markers.
struct HirachyInformation : Behaviour {
  std::string id, parent;
  bool isNeededParent = false, isStatic = false;
  FIELDS(HirachyInformation, BASE(Behaviour), id, parent, isNeededParent, isStatic)
};

// The ambient persons of an event group.
struct DecorationGroup : Behaviour {
  std::vector<std::string> IdList;
  FIELDS(DecorationGroup, BASE(Behaviour), IdList)
};

// What burns in an event group, by objective; some of it only once a trigger script lets it.
struct BurningTargetGroup : Behaviour {
  struct TriggerBurningTargets : Object {
    std::string Trigger_Id;
    std::vector<std::string> IdList;
    FIELDS(TriggerBurningTargets, Trigger_Id, IdList)
  };
  struct BurningTargets : Object {
    std::string Objective_Id;
    std::vector<std::string> IdList;
    std::vector<BurningTargetGroup::TriggerBurningTargets> TriggerBurningTargets;
    FIELDS(BurningTargets, Objective_Id, IdList, TriggerBurningTargets)
  };

  std::vector<BurningTargets> BurnableTagets;
  FIELDS(BurningTargetGroup, BASE(Behaviour), BurnableTagets)
};

// Where helicopters and boats set rescued persons down: one at each point.
struct HelicopterRescueArea : Behaviour {
  std::vector<Ref<SceneObject>> RescuePoints;
  FIELDS(HelicopterRescueArea, BASE(Behaviour), RescuePoints)
};
struct ShipRescueArea : Behaviour {
  std::vector<Ref<SceneObject>> RescuePoints;
  FIELDS(ShipRescueArea, BASE(Behaviour), RescuePoints)
};

// Where gapers go when they are sent away.
struct GaperTargetArea : Behaviour {
  FIELDS(GaperTargetArea, BASE(Behaviour))
};

// Where helpers stand beside a person.
struct HumanTargetPositions : Behaviour {
  Ref<SceneObject> healingPosition, loadingPosition;
  FIELDS(HumanTargetPositions, BASE(Behaviour), healingPosition, loadingPosition)
};

// The persons who ride in a gondola.
struct LiftPassengerRef : Behaviour {
  std::vector<Ref<SceneObject>> passengers;
  FIELDS(LiftPassengerRef, BASE(Behaviour), passengers)
};

}  // namespace vantor::realtimeoperations
