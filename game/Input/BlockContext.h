#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::input {

// What of the player's input is blocked at the moment.
class BlockContext : public GameContext {
 public:
  Property<bool> WholeBlockActive, HintBlockActive, TutorialStartBlockActive, BlockRealtimeGUIActive, BlockEverything;
  Property<bool> BlockCloseButton, BlockCloseAndRefreshButtons;
  Property<bool> BlockAutomission, BlockAutomissionAcceptButton;
  FIELDS(BlockContext, BASE(GameContext), WholeBlockActive, HintBlockActive, TutorialStartBlockActive, BlockRealtimeGUIActive,
         BlockEverything, BlockCloseButton, BlockCloseAndRefreshButtons, BlockAutomission, BlockAutomissionAcceptButton)
};

}  // namespace vantor::input
