#include "game/Camera/Register.h"

#include "game/Camera/CameraSystem.h"

namespace vantor::camera {

void Register() { Types::Register<CameraSystem>(); }

}  // namespace vantor::camera
