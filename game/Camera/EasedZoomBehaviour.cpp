/*
 * Eases a camera's field of view towards TargetFieldOfView, converting between 4:3 values and the
 * real angle with the screen's correction factor. If OnWake finds no camera it sets Static, which
 * keeps the update and both ways of changing the view off the missing Target.
 */
#include "game/Camera/EasedZoomBehaviour.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::camera {

void EasedZoomBehaviour::OnWake() {
  if (!Target) Target = GetObject().Get<Camera>();
  if (Target) {
    TargetFieldOfView = GetCurrentFieldOfView();
  } else {
    Console::Error("No Camera Component found on Object:" + GetName());
    Static = true;
  }
}

void EasedZoomBehaviour::OnUpdate() {
  if (Static) return;
  // The cap prevents overshooting after a long frame.
  const float part = std::min(1.f, Time::FrameTime() * EaseFactor);
  SetCurrentFieldOfView(glm::mix(GetCurrentFieldOfView(), TargetFieldOfView, part));
}

float EasedZoomBehaviour::GetFOVCorrectionFactor() const {
  const auto screen = Widgets::GetScreenSize();
  // At 16:9 the base is 1.33 and the default exponent makes the factor 1.10, so a value of 50
  // becomes a real angle of about 45.5.
  return std::pow(std::max(1.f, screen.x / screen.y * 3 / 4), FOVCorrection);
}

void EasedZoomBehaviour::EaseToFieldOfView(float fieldOfView) {
  if (Static) return;
  TargetFieldOfView = fieldOfView;
  ignoreNextFoVChange = true;
}

void EasedZoomBehaviour::SetFieldOfView(float fieldOfView) {
  if (Static || std::exchange(ignoreNextFoVChange, false)) return;
  TargetFieldOfView = fieldOfView;
  SetCurrentFieldOfView(fieldOfView);
}

}  // namespace vantor::camera
