#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::operations {

// Plays the operation of the debriefing once more: a lost one for nothing, a won one for REP.
class OperationReplaySystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(OperationReplaySystem, BASE(GameSystem))

 private:
  void OnStartAgain();
  void OnBehindResult();
  void OnReplay();
  void OnPaidReplay();
  void OnOperationStarted();
  void OnBackInHq();

  bool startsAgain = false;
  int unpaidPrice = 0;  // in REP, until the server has agreed to the replay
};

}  // namespace vantor::operations
