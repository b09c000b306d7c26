#include "game/Features/Units/Register.h"

#include "game/Features/Units/Systems/UnitSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::units {

void Register() { Systems::Register<UnitSystem>(); }

}  // namespace vantor::units
