/*
 * Times a reward text by counting frame time from the moment it is enabled, through a hidden
 * delay, a rise and a fade.
 */
#include "game/Features/Operations/Results/RewardAnimation.h"

#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::operations {

void RewardAnimation::OnWake() {
  rewardText = GetObject().Get<Widget>();
  if (!rewardText) Logger(this).LogError("Reward Text is Missing");
}

void RewardAnimation::OnEnable() {
  pastTime = 0;
  if (rewardText) rewardText->Alpha = delay > 0 ? 0 : 1;
}

// Undoes the whole rise and brings risen back to 0, so a replay starts from the original place.
void RewardAnimation::OnDisable() { Rise(-risen); }

void RewardAnimation::OnUpdate() {
  if (!rewardText) return;
  const bool isShown = pastTime >= delay;
  if (isShown) Rise(Time::FrameTime() * Widgets::GetScreenSize().y * moveSpeedRelativeToSceenHeigh);
  // showTime includes the delay: with the defaults, 2.5 seconds give (3 - 2.5) / 1 = 0.5.
  rewardText->Alpha = isShown ? std::clamp((showTime - pastTime) / blendOutTime, 0.f, 1.f) : 0;
  pastTime += Time::FrameTime();
}

void RewardAnimation::Rise(float pixels) {
  GetObject().SetLocalPosition(GetObject().GetLocalPosition() - glm::vec3(0, pixels, 0));
  risen += pixels;
}

}  // namespace vantor::operations
