/*
 * Turns touches into a Value from 0 to 1 and paints the knob there. Drags and taps both go through
 * MoveTo, which reports changes with Edited, while SetInput sets the Value without reporting it.
 */
#include "engine/Widgets/Slider.h"

#include "engine/Binding/Conversion.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

constexpr float knob = 19;  // radius

Rect Slider::GetTrack() const {
  const auto& area = GetArea();
  return Rect::Around(area.Centre(), {area.Size().x - 2 * knob, 12});
}

void Slider::SetInput(const engine::Value& value) {
  // With Min 10 and Max 30, an input of 15 gives .25. Equal ends would divide by zero, so they
  // give 0.
  Value = Max == Min ? 0 : std::clamp((static_cast<float>(ToNumber(value)) - Min) / (Max - Min), 0.f, 1.f);
}

void Slider::MoveTo(glm::vec2 point) {
  const auto track = GetTrack();
  float value = std::clamp((FromScreen(point).x - track.Min.x) / std::max(track.Size().x, 1.f), 0.f, 1.f);
  // With 4 Steps, .3 becomes 1.2, is rounded to 1 and gives .25.
  if (Steps > 0) value = std::round(value * Steps) / Steps;
  // Keeps a drag within the same step from reporting an edit.
  if (value == Value) return;
  Value = value;
  Edited();
}

void Slider::OnRelease(bool isTap) {
  if (isTap) MoveTo(pressedAt);
}

void Slider::Paint(DrawList& list) const {
  const auto track = GetTrack();
  const glm::vec2 middle(glm::mix(track.Min.x, track.Max.x, Value), track.Centre().y);
  list.Add(Styles::Box("bar.track").On({track.Min - glm::vec2(6, 0), track.Max + glm::vec2(6, 0)}));
  list.Add(Styles::Box(Style).On({track.Min - glm::vec2(4, -2), {middle.x, track.Max.y - 2}}, Colour));
  list.Add(Styles::Box("knob").On(Rect::Around(middle, glm::vec2(2 * knob))));
}

}  // namespace vantor::engine
