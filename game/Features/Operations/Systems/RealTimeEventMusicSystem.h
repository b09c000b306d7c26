#pragma once
#include "game/Core/GameSystem.h"

namespace vantor::operations {

// Makes the music of an operation tense while many targets are open.
class RealTimeEventMusicSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(RealTimeEventMusicSystem, BASE(GameSystem))

 private:
  void OnOperationStarted();
  void Play(bool isHigh);

  bool isActionHigh = false;
  float updateTimer = 0;
};

}  // namespace vantor::operations
