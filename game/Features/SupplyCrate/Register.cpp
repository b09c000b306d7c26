#include "game/Features/SupplyCrate/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateWindowContext.h"
#include "game/Features/SupplyCrate/Systems/SupplyCrateSystem.h"

namespace vantor::supplycrate {

void Register() {
  Systems::Register<SupplyCrateSystem>();
  Types::Register<SupplyCrateWindowContext>();
}

}  // namespace vantor::supplycrate
