#include "game/Features/Compensation/Register.h"

#include "game/Features/Compensation/Systems/CompensationSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::compensation {

void Register() { Systems::Register<CompensationSystem>(); }

}  // namespace vantor::compensation
