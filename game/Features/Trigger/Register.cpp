#include "game/Features/Trigger/Register.h"

#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Systems/TriggerOperationSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::trigger {

void Register() {
  shell::Systems::Register<TriggerOperationSystem>();
  Types::Register<TriggerConditionComponent, TriggerExpressionComponent>();
}

}  // namespace vantor::trigger
