#include "game/UI/RingMenu/OpenCloseAnimationsForRingMenu.h"

#include "engine/Binding/ContextHolder.h"
#include "game/Audio/AudioUtils.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::ui {

void OpenCloseAnimationsForRingMenu::OnEnable() {
  for (const auto& part : {Background, Arrow, ClickWall}) part->SetActive(true);
  OpenCloseAnimations::OnEnable();
}

void OpenCloseAnimationsForRingMenu::OnUpdate() {
  if (!ClickWall->IsSwitchedOn() || WindowCloseFinished) return;
  const auto animators = GetAnimators();
  // The buttons may have come after the window.
  for (const auto& animator : animators) {
    animator->Speed = AnimationSpeedFadeIn;
    if (animator->IsIn("away")) FlyIn(*animator);
  }
  ClickWall->SetActive(!std::ranges::all_of(animators, [](const auto& animator) { return animator->IsIn("there"); }));
}

void OpenCloseAnimationsForRingMenu::OnClose() {
  AudioUtils::OnPlaySound("TAP");
  Background->SetActive(false);
  Arrow->SetActive(false);
  ClickWall->SetActive(true);
  const auto menu = As<RingMenuContext>(GetObject().Get<ContextHolder>()->GetContext());
  if (menu && menu->CloseImmediately) return Finish();
  for (const auto& animator : GetAnimators()) {
    animator->Speed = AnimationSpeedFadeOut;
    const auto button = animator->GetObject().Get<RingMenuButtonFunction>();
    FlyOut(*animator, button && button->Pressed ? "rausfahrenPressed" : "rausfahren");
  }
  StartRoutine(Wait());
}

}  // namespace vantor::ui
