#pragma once
#include "game/Features/Tutorial/Systems/OneTimeHintBase.h"

namespace vantor::tutorial {

// Shows its text and waits until the supervisor is dismissed.
class DefaultOneTimeHint : public OneTimeHintBase {
 public:
  using OneTimeHintBase::OneTimeHintBase;
  int GetPriority() const override { return 50; }
  bool PlayHint() override;

 private:
  void OnDismissHint() { isDismissed = true; }

  bool isShown = false, isDismissed = false;
};

}  // namespace vantor::tutorial
