#include "game/Input/Register.h"

#include "game/Input/AndroidHardwareBackButtonBehaviour.h"

namespace vantor::input {

void Register() { Types::Register<AndroidHardwareBackButtonBehaviour>(); }

}  // namespace vantor::input
