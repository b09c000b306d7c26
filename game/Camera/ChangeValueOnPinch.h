#pragma once
#include "engine/Input/Gesture.h"
#include "engine/Scene/Behaviour.h"

namespace vantor::camera {

// A clamped number, changed by pinches on its object's recogniser or set by code.
class ChangeValueOnPinch : public Behaviour {
 public:
  float CurrentValue = 0;
  float MinimumValue = 0, MaximumValue = 0;
  float ValueChangePerGestureDelta = 1;
  Event<float, float> ValueChanged;  // old and new value; at most once per frame

  void OnPinch(const Ptr<Gesture>& pinch) {
    if (IsEnabled()) CurrentValue = glm::clamp(CurrentValue + pinch->Delta * ValueChangePerGestureDelta, MinimumValue, MaximumValue);
  }
  void OnUpdate() override {
    const float last = std::exchange(valueLastFrame, CurrentValue);
    if (CurrentValue != last) ValueChanged(last, CurrentValue);
  }

  FIELDS(ChangeValueOnPinch, BASE(Behaviour), CurrentValue, MinimumValue, MaximumValue, ValueChangePerGestureDelta, OnPinch)

 private:
  float valueLastFrame = 0;
};

}  // namespace vantor::camera
