#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::ui {

// The model of every button that opens the support page.
class SupportContext : public GameContext {
 public:
  static void OpenSupportURL();
  void OnSupportButtonClicked() { OpenSupportURL(); }
  FIELDS(SupportContext, BASE(GameContext), OnSupportButtonClicked)
};

}  // namespace vantor::ui
