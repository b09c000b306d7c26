#include "game/Features/Harbor/Register.h"

#include "game/Features/Harbor/Behaviours/HarborTarget.h"
#include "game/Features/Harbor/Systems/HarborSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::harbor {

void Register() {
  Systems::Register<HarborSystem>();
  Types::Register<HarborTarget>();
}

}  // namespace vantor::harbor
