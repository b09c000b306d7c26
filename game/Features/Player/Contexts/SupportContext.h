#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::player {

// Behind every button that leads to the support's page.
class SupportContext : public GameContext {
 public:
  static void OpenSupportURL();
  void OnSupportButtonClicked() { OpenSupportURL(); }
  FIELDS(SupportContext, BASE(GameContext), OnSupportButtonClicked)
};

}  // namespace vantor::player
