#include "game/Features/Conditions/Register.h"

#include "game/Features/Conditions/Systems/ConditionSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::conditions {

void Register() { Systems::Register<ConditionSystem>(); }

}  // namespace vantor::conditions
