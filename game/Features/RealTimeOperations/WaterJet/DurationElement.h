#pragma once
#include "game/Features/RealTimeOperations/WaterJet/ComponentUpdateElement.h"

namespace vantor::realtimeoperations {

// An element that finishes after a set time.
class DurationElement : public ComponentUpdateElement {
 public:
  float duration = -1;  // seconds; endless unless above 0

  void OnEnable() override { timer = 0; }
  void UpdateElement(float seconds) override {
    if (duration <= 0) return;
    timer += seconds;
    if (timer > duration) finished = true;
  }
  FIELDS(DurationElement, BASE(ComponentUpdateElement), duration)

 private:
  float timer = 0;
};

}  // namespace vantor::realtimeoperations
