#include "game/Features/HQLevel/Register.h"

#include "game/Features/HQLevel/Systems/HqLevelSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::hqlevel {

void Register() { Systems::Register<HqLevelSystem>(); }

}  // namespace vantor::hqlevel
