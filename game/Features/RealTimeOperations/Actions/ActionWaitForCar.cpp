#include "game/Features/RealTimeOperations/Actions/ActionWaitForCar.h"

#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"
#include "game/Features/RealTimeOperations/Paths/Spline.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

static bool IsAwayFromHome(const Car& car) {
  const auto retract = car.Get<SquadRetractLogic>();
  const auto follower = retract ? retract->GetFollowSpline() : nullptr;
  return follower && follower->GetSpline() && (*follower->GetSpline())[follower->GetCurrentPoint()] != retract->HomePos;
}

void ActionWaitForCar::Init(const Ptr<VantorGameObject>& car) { Target = car; }

ActionResult ActionWaitForCar::UpdateAction(float) {
  const auto officer = GetOwner<Human>();
  const auto car = GetTarget<Car>();
  const bool waits = car && (IsAwayFromHome(*car) || car->isFullForCriminals() || car->HasAnyActions());
  const bool stepsBack = waits && !std::exchange(isOutOfItsWay, true);
  if (stepsBack) Owner->Queue<ActionGoto>(AIM_INSERT)->Init(officer->ConnectedCarHomePosition, LeadingSpeed);
  if (officer->CarriedPerson) officer->CarriedPerson->SetAnimatorBool("Walk", !waits || stepsBack);
  return waits ? AR_CONTINUE : AR_DONE;
}

}  // namespace vantor::realtimeoperations
