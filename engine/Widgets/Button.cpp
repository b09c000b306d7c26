#include "engine/Widgets/Button.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::engine {

void Button::Click() {
  if (!IsUsable()) return;
  const Ptr<Button> self = this;
  if (!Style.empty()) AnyClicked();
  Protect(*this, [&] { Clicked(); });
  if (!IsGone()) GetObject().Send("OnClick");
}

// A slow device may deliver two taps within a frame. Nothing has come of the first yet, so the second doesn't count.
void Button::OnPress(glm::vec2 point) {
  if (changedAt == Time::RealNow()) return;
  isPressed = true;
  changedAt = Time::RealNow();
  PressChanged(true);
}

void Button::OnRelease(bool isTap) {
  if (!isPressed) return;
  isPressed = false;
  changedAt = Time::RealNow();
  PressChanged(false);
  if (isTap) Click();
}

// Shrinks quickly when pressed and overshoots when released.
float Button::GetBounce() const {
  const auto since = static_cast<float>(Time::RealNow() - changedAt);
  if (Style.empty() || changedAt < 0 || (!isPressed && since > .5f)) return 1;
  return isPressed ? 1 - .07f * std::min(since / .06f, 1.f) : 1 - .07f * std::exp(-since * 14) * std::cos(since * 26);
}

void Button::Paint(DrawList& list) const {
  if (Style.empty()) return;
  auto box = Styles::Box(Style).On(GetArea(), Colour);
  if (!IsUsable())
    for (auto* colour : {&box.Top, &box.Bottom, &box.LipColour}) {
      const float light = glm::dot(glm::vec3(*colour), {.3f, .59f, .11f});
      *colour = glm::vec4(glm::mix(glm::vec3(*colour), glm::vec3(light * .5f + .35f), .85f), colour->a);
    }
  list.Add(box);
}

}  // namespace vantor::engine
