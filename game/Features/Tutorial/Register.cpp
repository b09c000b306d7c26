#include "game/Features/Tutorial/Register.h"

#include "game/Features/Tutorial/Systems/FixedRTESystem.h"
#include "game/Features/Tutorial/Systems/TutorialSystem.h"
#include "game/Shell/Systems.h"

namespace vantor::tutorial {

void Register() {
  Systems::Register<TutorialSystem>();
  Systems::Register<FixedRTESystem>();
}

}  // namespace vantor::tutorial
