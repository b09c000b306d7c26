#include "game/Features/RealTimeOperations/Commands/Fire/FireCommand.h"

#include "game/Features/RealTimeOperations/Objects/Fire/BurnableObject.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static bool BurnsByItself(const Ptr<VantorGameObject>& target) {
  const auto* burnable = Burnable::Of(target);
  return burnable && burnable->BurnsByItself();
}

bool FireCommand::IsBurningTarget(const CommandContext& context) {
  return !IsTargetNullOrCaller(context) && context.target->IsBurning() && BurnsByItself(context.target);
}

bool FireCommand::IsCoolableTarget(const CommandContext& context) {
  if (IsTargetNullOrCaller(context) || !VantorEnviroment::Current().IsFireActive()) return false;
  const auto& target = context.target;
  const auto fire = target->Get<FireComponent>();
  const auto simple = As<SimpleObject>(target);
  return fire && fire->IsCoolable && !target->IsBurning() && !target->IsSquad() && !target->InLiftingProcess && BurnsByItself(target) &&
         !(simple && simple->IsHydrant());
}

}  // namespace vantor::realtimeoperations
