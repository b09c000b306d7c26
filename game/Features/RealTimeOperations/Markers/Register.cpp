/*
 * Makes the marker behaviours of a map known to the engine's type registry, in a single call.
 */
#include "game/Features/RealTimeOperations/Markers/Register.h"

#include "game/Features/RealTimeOperations/Markers/Arrow.h"
#include "game/Features/RealTimeOperations/Markers/HouseRescuePersonComponent.h"
#include "game/Features/RealTimeOperations/Markers/LiftPassengerSwitch.h"
#include "game/Features/RealTimeOperations/Markers/MissingPersonArea.h"
#include "game/Features/RealTimeOperations/Markers/SelfDestructionBehaviour.h"
#include "game/Features/RealTimeOperations/Objects/NonActiveObject.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"

namespace vantor::realtimeoperations {

void RegisterMarkers() {
  // The list is in alphabetical order; a new marker needs an entry here as well as its header
  // above. GridEdgeObjectSet has no include of its own, because it comes in through
  // SelfDestructionBehaviour.h.
  Types::Register<Arrow, BurningTargetGroup, Consequence, DecorationGroup, EventBaseBehaviour, EventGroup, GaperTargetArea,
                  GridEdgeObjectSet, HelicopterRescueArea, HirachyInformation, HouseRescuePersonComponent, HumanTargetPositions,
                  LiftPassengerRef, LiftPassengerSwitch, MissingPersonArea, NonActiveObject, RemovedScenery, SelfDestructionBehaviour,
                  ShipRescueArea>();
}

}  // namespace vantor::realtimeoperations
