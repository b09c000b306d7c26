/*
 * Advances the shine by real time, places it by the bar's width and hides or restarts it according
 * to the current fill.
 */
#include "game/UI/Widgets/ProgressBarFlareAnimation.h"

#include "engine/Scene/Time.h"

namespace vantor::ui {

void ProgressBarFlareAnimation::OnUpdate() {
  const float fill = Slider->Value;
  travelled += AnimationSpeed * Time::UnscaledFrameTime();
  const float place = Reverse ? fill - travelled : travelled;
  Image->SetLocalPosition({place * Slider->GetArea().Size().x, Image->GetLocalPosition().y, 0});
  Image->SetActive(travelled <= fill + HideThreshold);
  // With the default values and a fill of .5, the shine hides beyond .525 and restarts beyond .6.
  // The max prevents a restart while it is still visible.
  if (travelled > fill + std::max(HideThreshold, RestartDelay)) travelled = 0;
}

}  // namespace vantor::ui
