#pragma once
#include "game/Features/HintArrow/Events/HintArrowEvents.h"
#include "game/Features/Tutorial/Systems/OneHints/DefaultOneTimeHint.h"

namespace vantor::tutorial {

// Introduces a button of the operation screen: waits a moment, shows its text, and then points at the button for some seconds.
class ButtonHint : public DefaultOneTimeHint {
 public:
  // The gift is a shop item that the player gets along with the text, or empty.
  ButtonHint(OneTimeHintId id, Ptr<core::EventManager> events, hintarrow::HintArrowEvents arrow, std::string gift = "")
      : DefaultOneTimeHint(id, std::move(events)), arrow(arrow), gift(std::move(gift)) {}

  bool PlayHint() override;

 private:
  enum class State { Waiting, Speaking, Pointing };

  hintarrow::HintArrowEvents arrow;
  std::string gift;
  State state = State::Waiting;
  float pointingTime = 0;
};

}  // namespace vantor::tutorial
