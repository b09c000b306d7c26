#pragma once
#include "game/UI/OpenCloseAnimations.h"

namespace vantor::ui {

// The ring menu's buttons fly in, and out again before it closes; the pressed one leaves in its own way.
class OpenCloseAnimationsForRingMenu : public OpenCloseAnimations {
 public:
  Ref<SceneObject> Background, Arrow;  // hidden as soon as it closes
  Ref<SceneObject> ClickWall;          // blocks touches while the buttons fly

  float AnimationSpeedFadeIn = 1, AnimationSpeedFadeOut = 1;

  void OnEnable() override;
  void OnStart() override { CloseAnimationLength /= AnimationSpeedFadeOut; }
  void OnUpdate() override;
  void OnClose() override;
  FIELDS(OpenCloseAnimationsForRingMenu, BASE(OpenCloseAnimations), Background, Arrow, ClickWall, AnimationSpeedFadeIn,
         AnimationSpeedFadeOut)
};

// Knows whether its button was the pressed one.
class RingMenuButtonFunction : public Behaviour {
 public:
  bool Pressed = false;

  void OnClick() { Pressed = true; }
  void OnDisable() override { Pressed = false; }
  FIELDS(RingMenuButtonFunction, BASE(Behaviour), OnClick)
};

}  // namespace vantor::ui
