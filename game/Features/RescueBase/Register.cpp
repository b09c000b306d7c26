#include "game/Features/RescueBase/Register.h"

#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"

namespace vantor::rescuebase {

void Register() { Types::Register<RescueBaseContext>(); }

}  // namespace vantor::rescuebase
