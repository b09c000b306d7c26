#include "game/Features/ConstructionAreas/Register.h"

#include "game/Features/ConstructionAreas/Systems/ConstructionAreaSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::constructionareas {

void Register() { Systems::Register<ConstructionAreaSystem>(); }

}  // namespace vantor::constructionareas
