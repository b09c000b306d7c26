#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::ui {

// Self-running widget animations. The target defaults to the widget on their own object.

// A pulse: from invisible to opaque and back.
class UIFadeWidget : public Behaviour {
 public:
  float AlphaPerSecond = 0;
  bool FadeAutomatically = false;
  Ref<Widget> Target;

  void FadeIn(float alphaPerSecond);
  float GetCurrentWidgetAlpha() const;

  void OnStart() override;
  void OnUpdate() override;
  FIELDS(UIFadeWidget, BASE(Behaviour), AlphaPerSecond, FadeAutomatically, Target)

 private:
  enum class FadeState { FadingIn, FadingOut, Hidden };
  FadeState state = FadeState::Hidden;
};

// Cycles through its colours; when disabled it shows the first.
class UIChangeColorPeriodically : public Behaviour {
 public:
  float ColorDuration = .5f;
  std::vector<glm::vec4> Colors;
  Ref<Widget> Target;

  void OnEnable() override { UpdateWidgetColor(1); }
  void OnDisable() override { UpdateWidgetColor(0); }
  void OnUpdate() override;
  FIELDS(UIChangeColorPeriodically, BASE(Behaviour), ColorDuration, Colors, Target)

 private:
  void UpdateWidgetColor(size_t index);

  size_t current = 0;
  float remaining = 0;
};

// Shown for the first half of every second, also while play is paused.
class UIFlashingWidget : public Behaviour {
 public:
  Ref<Widget> Target;
  void OnUpdate() override;
  FIELDS(UIFlashingWidget, BASE(Behaviour), Target)
};

// Rises and fades, and is destroyed at the end of its lifetime.
class UIFloatingWidget : public Behaviour {
 public:
  float FadeSpeed = .33f;   // per second
  float FloatingSpeed = 1;  // units per second
  float Lifetime = 0;
  Ref<engine::Widget> Widget;

  void OnEnable() override { remaining = Lifetime; }
  void OnUpdate() override;
  FIELDS(UIFloatingWidget, BASE(Behaviour), FadeSpeed, FloatingSpeed, Lifetime, Widget)

 private:
  float remaining = 0;
};

class UIFloatingWidgetRoot : public Behaviour {
 public:
  std::string FloatingTextPrefab;  // a template with a label
  void CreateText(const std::string& text, glm::vec2 screenPosition);
  FIELDS(UIFloatingWidgetRoot, BASE(Behaviour), FloatingTextPrefab)
};

}  // namespace vantor::ui
