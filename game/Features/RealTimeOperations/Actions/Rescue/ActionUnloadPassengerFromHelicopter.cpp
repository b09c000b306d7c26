/*
 * Lowers one passenger from a helicopter to a rescue point. StartAction picks the passenger and
 * the point, sets the times and blocks the unit; UpdateAction runs UpdateWinch over that point,
 * and OnRopeHeld hands the person over at the ground before the rope goes up empty.
 */
#include "game/Features/RealTimeOperations/Actions/Rescue/ActionUnloadPassengerFromHelicopter.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/NearestRescueArea.h"
#include "game/Features/RealTimeOperations/Game/OperationHooks.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/HelicopterComponent.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

void ActionUnloadPassengerFromHelicopter::StartAction() {
  const auto unit = GetOwner<VantorMobileObject>();
  const auto position = unit->GetPosition();
  const auto area = FindNearestRescueArea<HelicopterRescueArea>(position);
  if (unit->GetPassengerCount() > 0) passenger = unit->PassengerList.front();
  // Also guards the search below, as std::ranges::min needs at least one element.
  ReturnDONE = !passenger || !area || area->RescuePoints.empty();
  if (ReturnDONE) return;

  const auto distance = [&](const Ref<SceneObject>& point) { return glm::distance(point->GetPosition(), position); };
  rescuePoint = std::ranges::min(area->RescuePoints, {}, distance);
  // Claims the point at the start, not at the landing, so another helicopter can't choose it while
  // the rope is still going down.
  std::erase(area->RescuePoints, rescuePoint);
  SetTimesFor(*passenger);
  BlockUnit();
}

ActionResult ActionUnloadPassengerFromHelicopter::UpdateAction(float) {
  const auto helicopter = Owner->Get<HelicopterComponent>();
  return helicopter && rescuePoint ? UpdateWinch(*helicopter, rescuePoint->GetPosition()) : AR_DONE;
}

void ActionUnloadPassengerFromHelicopter::OnRopeHeld(HelicopterComponent& helicopter) {
  helicopter.Stretcher->Unload();
  // The stretcher is emptied first, so it doesn't stay loaded when the passenger no longer exists.
  const auto person = passenger.Lock();
  if (!person) return;
  GetOwner<VantorMobileObject>()->UnloadPassenger(person, *rescuePoint, 0);
  person->GetHealthComponent()->Invulnerable = false;
  BehaviourEventHubs::Report(BHRescueBehaviourEvent::BecomeRescued, person);
  GameSession::Report(OperationHook::OnActionUnloadPassengerFromHelicopterFinished, Owner, person);
}

}  // namespace vantor::realtimeoperations
