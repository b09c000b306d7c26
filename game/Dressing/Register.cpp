#include "game/Dressing/Register.h"

#include "game/Dressing/SwingComponent.h"

namespace vantor::dressing {

void Register() { Types::Register<SwingComponent>(); }

}  // namespace vantor::dressing
