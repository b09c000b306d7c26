#include "game/Features/Building/Register.h"

#include "game/Features/Building/Contexts/BuildingCommandContext.h"
#include "game/Features/Building/Systems/BuildSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::building {

void Register() {
  Systems::Register<BuildSystem>();
  Types::Register<BuildingCommandContext>();
}

}  // namespace vantor::building
