/*
 * Animates widgets step by step in OnUpdate, using the frame time for fades, colour changes and
 * floating texts, and the real clock for flashing. Each effect looks up its widget again whenever
 * it needs it, so there must be a configured target or a widget on the effect's own object.
 */
#include "game/UI/Bindings/WidgetEffects.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Label.h"
#include "game/UI/Bindings/TargetOrOwn.h"

namespace vantor::ui {

// Continues from the current alpha, so a call during fading out turns the pulse back up.
void UIFadeWidget::FadeIn(float alphaPerSecond) {
  AlphaPerSecond = alphaPerSecond;
  state = FadeState::FadingIn;
}

float UIFadeWidget::GetCurrentWidgetAlpha() const { return TargetOrOwn(Target, *this)->Colour.a; }

void UIFadeWidget::OnStart() {
  TargetOrOwn(Target, *this)->Colour.a = 0;
  if (FadeAutomatically) state = FadeState::FadingIn;
}

void UIFadeWidget::OnUpdate() {
  if (state == FadeState::Hidden) return;
  auto& alpha = TargetOrOwn(Target, *this)->Colour.a;
  const float step = AlphaPerSecond * Time::FrameTime();
  if (state == FadeState::FadingIn) {
    // Clamping makes the limit exact, so the comparison with 1 below is reliable; the same goes
    // for 0 when fading out.
    alpha = std::min(alpha + step, 1.f);
    if (alpha == 1) state = FadeState::FadingOut;
  } else {
    alpha = std::max(alpha - step, 0.f);
    if (alpha == 0) state = FadeState::Hidden;
  }
}

void UIChangeColorPeriodically::OnUpdate() {
  remaining -= Time::FrameTime();
  if (remaining <= 0) UpdateWidgetColor(current + 1);
}

void UIChangeColorPeriodically::UpdateWidgetColor(size_t index) {
  if (Colors.empty()) return;
  // Wraps round: with three colours, index 3 shows colour 0 again.
  current = index % Colors.size();
  remaining = ColorDuration;
  TargetOrOwn(Target, *this)->Colour = Colors[current];
}

void UIFlashingWidget::OnUpdate() { TargetOrOwn(Target, *this)->SetEnabled(std::fmod(Time::RealNow(), 1) < .5); }

void UIFloatingWidget::OnUpdate() {
  const float time = Time::FrameTime();
  remaining -= time;
  // Nothing may touch the object after this, hence the return.
  if (remaining <= 0) return GetObject().Destroy();
  GetObject().SetLocalPosition(GetObject().GetLocalPosition() - glm::vec3(0, FloatingSpeed * time, 0));  // y runs down on the screen
  auto& alpha = TargetOrOwn(Widget, *this)->Colour.a;
  alpha = std::max(alpha - FadeSpeed * time, 0.f);
}

void UIFloatingWidgetRoot::CreateText(const std::string& text, glm::vec2 screenPosition) {
  const auto object = World::Instantiate(FloatingTextPrefab, &GetObject());
  object->SetLocalPosition({screenPosition, 0});
  object->GetBelow<Label>(true)->SetText(text);
}

}  // namespace vantor::ui
