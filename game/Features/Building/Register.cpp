#include "game/Features/Building/Register.h"

#include "game/Features/Building/Systems/BuildSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::building {

void Register() { Systems::Register<BuildSystem>(); }

}  // namespace vantor::building
