#include "game/Features/Hourglass/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Hourglass/Contexts/HourglassWindowContext.h"
#include "game/Features/Hourglass/Systems/HourglassSystem.h"

namespace vantor::hourglass {

void Register() {
  Systems::Register<HourglassSystem>();
  Types::Register<HourglassWindowContext>();
}

}  // namespace vantor::hourglass
