/*
 * Passes the path components to the type registry in one call, so that a single function covers
 * the whole set.
 */
#include "game/Features/RealTimeOperations/Paths/Register.h"

#include "game/Features/RealTimeOperations/Paths/AIControlled.h"
#include "game/Features/RealTimeOperations/Paths/CivilPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/RoadSense.h"
#include "game/Features/RealTimeOperations/Paths/SplineWindow.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"
#include "game/Features/RealTimeOperations/Paths/StepAside.h"
#include "game/Features/RealTimeOperations/Paths/WayNode.h"

namespace vantor::realtimeoperations {

void RegisterPaths() {
  // PathDriver isn't listed; with its pure virtual methods left open, it can't be instantiated
  // itself.
  Types::Register<AIControlled, CivilCarPath, CivilPath, CivilPathRef, FollowSpline, RoadSense, SplineWindow, SquadRetractLogic,
                  StretcherSense, WayNode>();
}

}  // namespace vantor::realtimeoperations
