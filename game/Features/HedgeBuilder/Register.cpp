#include "game/Features/HedgeBuilder/Register.h"

#include "game/Features/HedgeBuilder/Systems/HedgeBuilderSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::hedgebuilder {

void Register() { Systems::Register<HedgeBuilderSystem>(); }

}  // namespace vantor::hedgebuilder
