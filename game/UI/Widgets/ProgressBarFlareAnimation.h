#pragma once
#include "engine/Widgets/ProgressBar.h"

namespace vantor::ui {

// Moves a shine along the filled part of a bar, again and again.
class ProgressBarFlareAnimation : public Behaviour {
 public:
  Ref<ProgressBar> Slider;
  Ref<SceneObject> Image;  // the shine, anchored at the bar's left end
  bool Reverse = false;
  // In lengths of the whole bar: its speed, and how far beyond the fill it disappears and starts over.
  float AnimationSpeed = 1, HideThreshold = .025f, RestartDelay = .1f;

  void OnUpdate() override;
  FIELDS(ProgressBarFlareAnimation, BASE(Behaviour), Slider, Image, Reverse, AnimationSpeed, HideThreshold, RestartDelay)

 private:
  float travelled = 0;
};

}  // namespace vantor::ui
