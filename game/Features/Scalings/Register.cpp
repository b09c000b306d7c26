#include "game/Features/Scalings/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Scalings/Systems/ScalingSystem.h"

namespace vantor::scalings {

void Register() { Systems::Register<ScalingSystem>(); }

}  // namespace vantor::scalings
