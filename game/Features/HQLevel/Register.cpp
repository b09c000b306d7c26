#include "game/Features/HQLevel/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/HQLevel/Systems/HqLevelSystem.h"

namespace vantor::hqlevel {

void Register() { Systems::Register<HqLevelSystem>(); }

}  // namespace vantor::hqlevel
