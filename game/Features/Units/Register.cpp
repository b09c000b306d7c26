/*
 * Hands UnitSystem to Systems, the only system this feature registers here.
 */
#include "game/Features/Units/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Units/Systems/UnitSystem.h"

namespace vantor::units {

void Register() { Systems::Register<UnitSystem>(); }

}  // namespace vantor::units
