#pragma once
#include "game/Core/GameEvent.h"
#include "game/Shell/GameContext.h"

namespace vantor::input {

// Which parts of the player's input are currently blocked.
class BlockContext : public GameContext {
 public:
  Property<bool> WholeBlockActive, HintBlockActive, TutorialStartBlockActive, BlockEverything;
  Property<bool> BlockAutomission, BlockAutomissionAcceptButton;

  void ClickOnTutorialStartBlocked();
  void Update(float seconds) override;
  FIELDS(BlockContext, BASE(GameContext), WholeBlockActive, HintBlockActive, TutorialStartBlockActive, BlockEverything, BlockAutomission,
         BlockAutomissionAcceptButton, ClickOnTutorialStartBlocked)

 protected:
  void SetEventListeners() override;

 private:
  void OnBlock(const core::GameEvent& event);
  void OnBlockWholeField(bool block);
  void OnDisableBlocking();
  void UpdateWholeBlock();

  bool isWholeFieldBlocked = false;  // by a feature; a loading window also blocks it
};

}  // namespace vantor::input
