#include "game/Features/AutoMissions/Register.h"

#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"

namespace vantor::automissions {

void Register() { Types::Register<AutoMissionsContext>(); }

}  // namespace vantor::automissions
