#include "game/UI/OpenCloseAnimations.h"

namespace vantor::ui {

void OpenCloseAnimations::FlyIn(Animator& animator) {
  animator.IgnoresTimeScale = true;
  animator.SetBool("rausfahren", false);
  animator.SetBool("rausfahrenPressed", false);
  animator.SetBool("reinfahren", true);
}

void OpenCloseAnimations::FlyOut(Animator& animator, const char* state) {
  animator.IgnoresTimeScale = true;
  animator.SetBool("reinfahren", false);
  animator.SetBool(state, true);
}

void OpenCloseAnimations::OnEnable() {
  StopRoutines();
  for (const auto& animator : GetAnimators()) FlyIn(*animator);
}

void OpenCloseAnimations::OnClose() {
  for (const auto& animator : GetAnimators()) FlyOut(*animator);
  Finish();
}

void OpenCloseAnimations::Skip() {
  StopRoutines();
  Finish();
}

Routine OpenCloseAnimations::Wait() {
  co_await RealSeconds(CloseAnimationLength);
  Finish();
}

}  // namespace vantor::ui
