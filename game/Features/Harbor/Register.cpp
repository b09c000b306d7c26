#include "game/Features/Harbor/Register.h"

#include "game/Core/Systems.h"
#include "game/Features/Harbor/Behaviours/HarborTarget.h"
#include "game/Features/Harbor/Systems/HarborSystem.h"

namespace vantor::harbor {

void Register() {
  Systems::Register<HarborSystem>();
  Types::Register<HarborTarget>();
}

}  // namespace vantor::harbor
