#include "game/Features/RealTimeOperations/Commands/Rescue/CmdLoadPassengerInBoat.h"

#include "game/Features/RealTimeOperations/Actions/Rescue/ActionLoadPassengerInBoat.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

// Also those whom the boat is to take aboard before this one.
static int CountOthers(const VantorMobileObject& boat, const Ref<VantorGameObject>& person) {
  const auto isForAnother = [&](const Ptr<Action>& action) { return As<ActionLoadPassengerInBoat>(action) && action->Target != person; };
  return boat.GetPassengerCount() + static_cast<int>(std::ranges::count_if(boat.GetActionStack(), isForAnother));
}

Obstacle CmdLoadPassengerInBoat::FindObstacle(const CommandContext& context) const {
  const auto person = GetLivingPerson(context);
  if (!person || !person->IsDrowning() || person->IsBHRescueReady) return Obstacle::Unsuitable;
  const auto boat = context.caller ? context.caller->GetPrototype<MedicalDepartment_RB>() : nullptr;
  if (context.caller && (!boat || CountOthers(*context.caller, context.target) >= boat->InjuredSlots)) return Obstacle::HandsFull;
  return FindObstacleFromStation(context);
}

void CmdLoadPassengerInBoat::PushActions(const CommandContext& context) const {
  DriveToStation(*context.caller, context.target->GetPosition());
  context.caller->Queue<ActionLoadPassengerInBoat>()->Init(As<Human>(context.target));
}

}  // namespace vantor::realtimeoperations
