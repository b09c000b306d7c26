/*
 * Taps and swipes become effects on scene objects here: a tap speeds up or ends a running
 * animation, while a swipe sends a named method to a target for as long as the behaviour is
 * enabled.
 */
#include "game/Toolbox/GestureHelpers.h"

#include "engine/Animation/Animator.h"

namespace vantor::toolbox {

bool FinishAnimationOnTapBehaviour::CanBegin(const Gesture&, const std::vector<Finger>& fingers) {
  const auto animator = GetObject().Get<Animator>();
  if (!animator || !animator->IsIn(AnimationName) || fingers.empty() || !fingers.front().IsNew) return false;
  // Rounds times length gives the seconds played, so 1.5 rounds of a 2 second clip just meet a
  // threshold of 3.
  return animator->GetRounds() * animator->GetLength() >= Threshold;
}

void FinishAnimationOnTapBehaviour::OnTap() {
  const auto animator = GetObject().Get<Animator>();
  if (!animator || !animator->IsIn(AnimationName)) return Console::Print("Animation " + AnimationName + " not playing");
  if (FinishSpeed > 0)
    animator->Speed = FinishSpeed;
  else
    animator->Play(AnimationName, 1, 0);
}

void SwipeValidDirections::OnEnable() {
  if (!SwipeRecognizer) SwipeRecognizer = GetObject().Get<engine::SwipeRecognizer>();
  if (SwipeRecognizer) SwipeRecognizer->Recognized.Add(this, &SwipeValidDirections::OnSwipe);
}

void SwipeValidDirections::OnDisable() {
  // Undoes the Add of OnEnable, so that enabling again does not leave two subscriptions.
  if (SwipeRecognizer) SwipeRecognizer->Recognized.RemoveAll(this);
}

void SwipeValidDirections::OnSwipe(const Ptr<Gesture>& gesture) {
  if (Target && IsValidDirection(gesture->Direction)) Target->Send(Method);
}

}  // namespace vantor::toolbox
