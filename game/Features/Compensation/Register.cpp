#include "game/Features/Compensation/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Compensation/Systems/CompensationSystem.h"

namespace vantor::compensation {

void Register() { Systems::Register<CompensationSystem>(); }

}  // namespace vantor::compensation
