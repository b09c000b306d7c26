#include "game/Features/Trigger/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Systems/TriggerOperationSystem.h"

namespace vantor::trigger {

void Register() {
  Systems::Register<TriggerOperationSystem>();
  Types::Register<TriggerConditionComponent, TriggerExpressionComponent>();
}

}  // namespace vantor::trigger
