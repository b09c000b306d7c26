#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Widget.h"

namespace vantor::ui {

// Makes the widget on its object glow unevenly, like a fire. It stands still while the game is paused.
class GlowFlicker : public Behaviour {
 public:
  void OnUpdate() override {
    time += .8f * Time::FrameTime();
    GetObject().Get<Widget>()->Alpha = static_cast<float>(.3 * (1 + std::sin(3 * time) * std::sin(7 * time) * std::sin(13 * time)));
  }
  FIELDS(GlowFlicker, BASE(Behaviour))

 private:
  double time = 0;
};

}  // namespace vantor::ui
