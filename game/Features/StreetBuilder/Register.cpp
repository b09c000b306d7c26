/*
 * Makes the two street systems and the context of a temporary street piece known to their
 * registries, once Register is called.
 */
#include "game/Features/StreetBuilder/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/StreetBuilder/Contexts/TempStreetContext.h"
#include "game/Features/StreetBuilder/Systems/StreetBuilderSystem.h"
#include "game/Features/StreetBuilder/Systems/StreetDestroySystem.h"

namespace vantor::streetbuilder {

void Register() {
  Systems::Register<StreetBuilderSystem, StreetDestroySystem>();
  Types::Register<TempStreetContext>();
}

}  // namespace vantor::streetbuilder
