/*
 * Looks for the object's id in a shared set of ids. The copy that can erase its id stays and drops
 * just this behaviour; a later copy finds the id gone and destroys its whole object.
 */
#include "game/Features/RealTimeOperations/Markers/SelfDestructionBehaviour.h"

#include "engine/Scene/World.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"

namespace vantor::realtimeoperations {

void SelfDestructionBehaviour::InitSelfDestruction() {
  const auto setObject = World::FindObject(gridEdgeObjectSetName);
  const auto set = setObject ? setObject->Get<GridEdgeObjectSet>() : nullptr;
  const auto identity = GetObject().Get<HirachyInformation>();
  if (!set || !identity) return;
  if (std::erase(set->gridEdgeObjectNames, identity->id) > 0)
    Destroy();
  else
    GetObject().DestroyNow();
}

}  // namespace vantor::realtimeoperations
