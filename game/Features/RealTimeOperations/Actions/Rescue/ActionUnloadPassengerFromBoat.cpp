/*
 * Puts the passengers of a boat ashore in a single update: it finds the nearest ShipRescueArea and
 * gives each person a separate rescue point until passengers or points run out.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/NearestRescueArea.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

ActionResult ActionUnloadPassengerFromBoat::UpdateAction(float) {
  const auto boat = GetOwner<VantorMobileObject>();
  const auto area = FindNearestRescueArea<ShipRescueArea>(boat->GetPosition());
  if (!area) return AR_DONE;
  auto& points = area->RescuePoints;
  // A copy, so that unloading can change PassengerList during the loop. With three aboard and two
  // points, the third and second leave and the first stays aboard.
  const std::vector<Ptr<Human>> lastFirst(boat->PassengerList.rbegin(), boat->PassengerList.rend());
  for (const auto& person : lastFirst) {
    if (!person || points.empty()) continue;
    boat->UnloadPassenger(person, *points.front(), 0);
    // Taken out of the area itself, so a later boat can't set someone down on the same point.
    points.erase(points.begin());
    person->GetHealthComponent()->Invulnerable = false;
    BehaviourEventHubs::Report(PersonDrowningBehaviourEvent::GetRescued, person);
    GameSession::Report(OperationHook::OnActionUnloadPassengerFromBoatFinished, boat, person);
  }
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
