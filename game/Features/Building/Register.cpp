#include "game/Features/Building/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Building/Contexts/BuildingCommandContext.h"
#include "game/Features/Building/Systems/BuildSystem.h"

namespace vantor::building {

void Register() {
  Systems::Register<BuildSystem>();
  Types::Register<BuildingCommandContext>();
}

}  // namespace vantor::building
