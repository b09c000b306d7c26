#include "game/Features/Tutorial/Systems/OneHints/DefaultOneTimeHint.h"

#include "game/Features/Supervisors/Events/SupervisorsEvent.h"

namespace vantor::tutorial {

bool DefaultOneTimeHint::PlayHint() {
  if (!std::exchange(isShown, true)) {
    OneTimeHintBase::PlayHint();
    Listen(supervisors::SupervisorsEvent::DismissHint, &DefaultOneTimeHint::OnDismissHint);
  }
  return !isDismissed;
}

}  // namespace vantor::tutorial
