#pragma once
#include "engine/Widgets/TouchTarget.h"
#include "engine/Widgets/ValueWidget.h"
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

// A knob on a track.
class Slider : public Widget, public TouchTarget, public ValueWidget {
 public:
  float Value = 0;         // from 0 to 1
  float Min = 0, Max = 1;  // the bound value at each end
  int Steps = 0;           // 0 for a continuous slider
  std::string Style = "bar.blue";

  void Paint(DrawList& list) const override;
  bool BlocksTouches() const override { return true; }

  engine::Value GetInput() const override { return Min + Value * (Max - Min); }
  void SetInput(const engine::Value& value) override;

  bool CanPress() const override { return true; }
  void OnRelease(bool isTap) override;
  void OnPress(glm::vec2 point) override { pressedAt = point; }
  bool CanDrag(glm::vec2 movement) const override { return std::abs(movement.x) > std::abs(movement.y); }
  void OnDrag(glm::vec2 point, glm::vec2 movement) override { MoveTo(point); }
  FIELDS(Slider, BASE(Widget), Value, Min, Max, Steps, Style)

 private:
  void MoveTo(glm::vec2 point);
  Rect GetTrack() const;  // the range of the knob's centre

  glm::vec2 pressedAt{0};
};

}  // namespace vantor::engine
