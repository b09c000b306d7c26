#include "game/Features/HedgeBuilder/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/HedgeBuilder/Systems/HedgeBuilderSystem.h"

namespace vantor::hedgebuilder {

void Register() { Systems::Register<HedgeBuilderSystem>(); }

}  // namespace vantor::hedgebuilder
