#include "game/Features/RealTimeOperations/Commands/Technical/CmdUseShears.h"

#include "game/Features/RealTimeOperations/Actions/Technical/ActionUseShears.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Objects/Fire/OpenableContainerObject.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

bool CmdUseShears::CheckCaller(const Ptr<VantorMobileObject>& caller) const { return Holds(caller, EquipmentType::EQUIP_SHEARS); }

static bool IsCuttable(const Ptr<VantorGameObject>& target) {
  if (const auto car = As<Car>(target)) return car->CarFunction == VantorCarFunction::ECF_WRECK && car->GetPassengerCount() > 0;
  if (const auto container = As<OpenableContainerObject>(target)) return container->GetPassengerCount() > 0;
  const auto object = As<SimpleObject>(target);
  return object && object->IsSwitchedOn() && object->IsCuttable;
}

Obstacle CmdUseShears::FindObstacle(const CommandContext& context) const {
  if (IsTargetNullOrCaller(context) || !IsCuttable(context.target)) return Obstacle::Unsuitable;
  if (context.target->IsSunken) return Obstacle::Sunken;
  return context.target->IsBurning() ? Obstacle::Fire : FindObstacleOnFoot(context);
}

void CmdUseShears::PushActions(const CommandContext& context) const {
  const TargetTyp goal = As<SimpleObject>(context.target) ? TargetTyp::T_NONE : TargetTyp::T_DOOR;
  context.caller->Queue<ActionGoto>(AIM_NEWLIST)->Init(context.target.Lock(), goal);
  context.caller->Queue<ActionUseShears>()->Init(context.target);
}

}  // namespace vantor::realtimeoperations
