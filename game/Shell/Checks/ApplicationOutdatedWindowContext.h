#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::shell {

// Tells the player that this version is too old; the button leads to the new one.
class ApplicationOutdatedWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "ApplicationOutdated";

  void OnButtonClick();
  FIELDS(ApplicationOutdatedWindowContext, BASE(GameWindowContext), OnButtonClick)
};

}  // namespace vantor::shell
