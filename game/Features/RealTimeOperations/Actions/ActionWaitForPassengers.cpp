#include "game/Features/RealTimeOperations/Actions/ActionWaitForPassengers.h"

#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionArrivedAtBase.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionDriveTo.h"
#include "game/Features/RealTimeOperations/Actions/Vehicles/ActionExitCar.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Paths/SquadRetractLogic.h"

namespace vantor::realtimeoperations {

void ActionWaitForPassengers::Init(bool returnToHomePosition) {
  const auto car = GetOwner<Car>();
  if (!car) return;
  car->IsSelectable = false;
  car->BlockCommands = true;
  returnToHome = returnToHomePosition;
}

ActionResult ActionWaitForPassengers::UpdateAction(float) {
  const auto car = GetOwner<Car>();
  if (!car) return AR_DONE;
  const bool leavesWithoutCrew = car->SquadType == SquadType::SQUAD_SEKT && !car->CriminalList.empty();
  if (car->PersonalList.empty() && !leavesWithoutCrew) return AR_CONTINUE;

  const auto ways = car->Get<SquadRetractLogic>();
  car->Queue<ActionDriveTo>()->Init(ways->GetNearestExitPoint(ways->CurrentPos), Siren::On);
  car->Queue<ActionArrivedAtBase>();
  car->ReturnToHomePosition = returnToHome;
  if (returnToHome) {
    car->Queue<ActionDriveTo>()->Init(ways->GetEntryPath(), Siren::On);
    car->Queue<ActionExitCar>();
  }
  return AR_DONE;
}

}  // namespace vantor::realtimeoperations
