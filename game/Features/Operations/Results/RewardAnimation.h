#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::operations {

// Shows a reward's text after a delay, then raises it and fades it out. It replays whenever it is enabled.
class RewardAnimation : public Behaviour {
 public:
  float showTime = 3, blendOutTime = 1, delay = 2;  // seconds
  float moveSpeedRelativeToSceenHeigh = .03f;       // screen heights per second

  void OnWake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;
  FIELDS(RewardAnimation, BASE(Behaviour), showTime, blendOutTime, delay, moveSpeedRelativeToSceenHeigh)

 private:
  void Rise(float pixels);

  Ref<Widget> rewardText;
  float pastTime = 0;
  float risen = 0;  // pixels
};

}  // namespace vantor::operations
