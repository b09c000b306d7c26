#include "game/Features/Conditions/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Conditions/Systems/ConditionSystem.h"

namespace vantor::conditions {

void Register() { Systems::Register<ConditionSystem>(); }

}  // namespace vantor::conditions
