#include "game/Features/Scalings/Register.h"

#include "game/Features/Scalings/Systems/ScalingSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::scalings {

void Register() { Systems::Register<ScalingSystem>(); }

}  // namespace vantor::scalings
