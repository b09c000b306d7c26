#include "game/Features/ConstructionAreas/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/ConstructionAreas/Systems/ConstructionAreaSystem.h"

namespace vantor::constructionareas {

void Register() { Systems::Register<ConstructionAreaSystem>(); }

}  // namespace vantor::constructionareas
