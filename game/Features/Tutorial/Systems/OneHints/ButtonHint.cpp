#include "game/Features/Tutorial/Systems/OneHints/ButtonHint.h"

#include "game/Features/Shop/Events/ShopEvents.h"

namespace vantor::tutorial {

static constexpr float pointingSeconds = 5;

bool ButtonHint::PlayHint() {
  switch (state) {
    case State::Waiting:
      state = State::Speaking;
      break;
    case State::Speaking:
      if (!gift.empty()) EventManager->QueueEvent(shop::ShopAction::ChargeGiveAway, std::exchange(gift, ""));
      if (DefaultOneTimeHint::PlayHint()) break;
      EventManager->QueueEvent(arrow, true);
      state = State::Pointing;
      break;
    case State::Pointing:
      pointingTime += PollSeconds;
      if (pointingTime <= pointingSeconds) break;
      EventManager->QueueEvent(arrow, false);
      return false;
  }
  return true;
}

}  // namespace vantor::tutorial
