#include "game/Features/StreetBuilder/Register.h"

#include "game/Features/Constructions/Bindings/ModelNameBinding.h"
#include "game/Features/HedgeBuilder/Systems/HedgeBuilderSystem.h"
#include "game/Features/StreetBuilder/Contexts/StreetsContext.h"
#include "game/Features/StreetBuilder/Systems/StreetBuilderSystem.h"
#include "game/Features/StreetBuilder/Systems/StreetDestroySystem.h"
#include "game/Shell/Systems.h"

namespace vantor::streetbuilder {

void Register() {
  Types::Register<TempStreetContext>();
  Types::Register<constructions::ModelNameBinding>();

  shell::Systems::Register<StreetBuilderSystem>();
  shell::Systems::Register<StreetDestroySystem>();
  shell::Systems::Register<hedgebuilder::HedgeBuilderSystem>();
}

}  // namespace vantor::streetbuilder
