/*
 * Applies bound values to the colours of widgets. The simplest binding picks one of two colours,
 * while the others change a colour for a time and therefore keep the original, read once at their
 * first change.
 */
#include "game/UI/Bindings/ColorBindings.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/Tween.h"
#include "game/UI/Bindings/TargetOrOwn.h"

namespace vantor::ui {

void ConditionalColorBinding::ApplyNewValue(bool value) { TargetOrOwn(Target, *this)->Colour = value ? ColorIfTrue : ColorIfFalse; }

void HighlightColorBinding::ApplyNewValue(bool value) {
  if (Targets.empty())
    for (const auto& widget : GetObject().GetAllBelow<Widget>(true)) Targets.push_back(widget);
  // Read only while the list is empty, or a second true would store the highlight as the original.
  // The order is that of Targets.
  if (initialColors.empty())
    for (const auto& target : Targets) initialColors.push_back(target->Colour);
  for (size_t i = 0; i < Targets.size(); ++i)
    if (Targets[i]) Targets[i]->Colour = value ? HighlightColor : initialColors[i];
}

void HighlightColorTextBinding::ApplyNewValue(const std::string& text) {
  if (std::ranges::count(IgnoredValues, text)) return;
  auto& colour = TargetOrOwn(Target, *this)->Colour;
  // A text that changes during the highlight must not store NewColor as the original.
  if (!initialColor) initialColor = colour;
  colour = NewColor;
  newColorDurationRemaining = NewColorDuration;
}

void HighlightColorTextBinding::OnUpdate() {
  // Negative means at rest. A duration of 0 gets past this, so the original returns at the next
  // update.
  if (newColorDurationRemaining < 0) return;
  newColorDurationRemaining -= Time::FrameTime();
  if (newColorDurationRemaining > 0) return;
  newColorDurationRemaining = -1;
  TargetOrOwn(Target, *this)->Colour = *initialColor;
}

// Hue and saturation stay.
static glm::vec4 Lighten(glm::vec4 colour, float amount) {
  const glm::vec3 rgb(colour);
  const float lightness = (std::max({rgb.r, rgb.g, rgb.b}) + std::min({rgb.r, rgb.g, rgb.b})) / 2;
  const float lighter = std::min(lightness + amount, 1.f);
  const auto range = [](float at) { return 1 - std::abs(2 * at - 1); };  // the chroma range at this lightness
  // Black and white have range 0, so they turn grey instead of dividing by zero. Example: (.6, .2,
  // .2) has lightness .4; with amount .2 it becomes .6, both ranges are .8, spread is 1 and the
  // result is (.8, .4, .4).
  const float spread = range(lightness) > 0 ? range(lighter) / range(lightness) : 0;
  return {lighter + (rgb - lightness) * spread, 1};
}

void LightUpOnChangeBinding::ApplyNewValue(double) {
  if (!originalColor) originalColor = TargetOrOwn(Target, *this)->Colour;
  StopRoutines();  // the number may change again before the effect ends
  if (GetObject().IsActive()) StartRoutine(StartTween());
}

Routine LightUpOnChangeBinding::StartTween() {
  const float half = TweenDuration / 2;
  const auto bright = Lighten(*originalColor, ColorFactor);
  ColourTween::Start(TargetOrOwn(Target, *this)->GetObject(), half, *originalColor, bright);
  co_await Seconds(half);
  ColourTween::Start(TargetOrOwn(Target, *this)->GetObject(), half, bright, *originalColor);
}

}  // namespace vantor::ui
