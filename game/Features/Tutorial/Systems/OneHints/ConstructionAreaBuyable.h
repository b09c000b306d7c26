#pragma once
#include "game/Features/Tutorial/Systems/OneTimeHintBase.h"
#include "game/Shell/WindowManager.h"

namespace vantor::tutorial {

// Waits until the HQ is in view, where the areas are.
class ConstructionAreaBuyable : public OneTimeHintBase {
 public:
  using OneTimeHintBase::OneTimeHintBase;
  bool PlayHint() override { return shell::WindowManager::Instance->IsWindowAlreadyOpen("OperationMap") || OneTimeHintBase::PlayHint(); }
};

}  // namespace vantor::tutorial
