#include "game/Features/Hourglass/Register.h"

#include "game/Features/Hourglass/Contexts/HourglassWindowContext.h"
#include "game/Features/Hourglass/Systems/HourglassSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::hourglass {

void Register() {
  Systems::Register<HourglassSystem>();
  Types::Register<HourglassWindowContext>();
}

}  // namespace vantor::hourglass
