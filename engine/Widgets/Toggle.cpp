/*
 * Flips a switch on each usable click and slides its knob across in .12 seconds. Click only notes
 * the time, from which Paint works out the position, so no update is needed.
 */
#include "engine/Widgets/Toggle.h"

#include "engine/Binding/Conversion.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void Toggle::Click() {
  if (!IsUsable()) return;
  IsOn = !IsOn;
  switchedAt = Time::RealNow();
  // IsOn is already changed here, so whoever is told of the edit reads the new state.
  Edited();
  Button::Click();
}

void Toggle::SetInput(const Value& value) { IsOn = ToBool(value); }

void Toggle::Paint(DrawList& list) const {
  const auto& area = GetArea();
  const float radius = area.Size().y / 2;
  // A negative time means it was never clicked, so it shows its state at once. At .03 seconds
  // after switching on, part is .25; after switching off, .75.
  const float moved = switchedAt < 0 ? 1 : std::min(static_cast<float>(Time::RealNow() - switchedAt) / .12f, 1.f);
  const float part = IsOn ? moved : 1 - moved;
  list.Add(Styles::Box("switch.off").On(area));
  if (part > 0) {
    auto on = Styles::Box("switch.on").On(area);
    on.Top.a *= part;
    on.Bottom.a *= part;
    list.Add(on);
  }
  const glm::vec2 middle(glm::mix(area.Min.x + radius, area.Max.x - radius, part), area.Centre().y);
  list.Add(Styles::Box("knob").On(Rect::Around(middle, glm::vec2(2 * radius - 8))));
}

}  // namespace vantor::engine
