#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/UI/Bindings/ValueFollower.h"

namespace vantor::ui {

ENUM(TweenMode, In, Out, Toggle);
ENUM(CoordinateSystemType, Global, Local);

// Sends a command to the slide tweens on an object. It is an error if there are none.
void SendTween(SceneObject& target, TweenMode tween);

// Slides an object between its place and an offset from there. Moving the object meanwhile moves both ends.
class TweenInOutBehaviour : public Behaviour {
 public:
  CoordinateSystemType CoordinateSystem = CoordinateSystemType::Local;
  Ref<SceneObject> Target;  // defaults to its own object
  glm::vec3 TweenOffset{0};
  float TweenSpeed = 1;  // units per second

  void OnTweenIn() { isIn = true; }
  void OnTweenOut() { isIn = false; }
  void OnToggleTween() { isIn = !isIn; }

  void OnUpdate() override;
  FIELDS(TweenInOutBehaviour, BASE(Behaviour), CoordinateSystem, Target, TweenOffset, TweenSpeed, OnTweenIn, OnTweenOut, OnToggleTween)

 private:
  glm::vec3 offset{0};  // the offset currently applied
  bool isIn = false;
};

// Slides the object back and forth while it is enabled.
class TweenLoopBehaviour : public Behaviour {
 public:
  Ref<TweenInOutBehaviour> Tween;
  float TweenDuration = 1;

  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(TweenLoopBehaviour, BASE(Behaviour), Tween, TweenDuration)

 private:
  float elapsed = 0;
};

class TweenOnClickBehaviour : public Behaviour {
 public:
  Ref<SceneObject> Target;
  TweenMode Tween = TweenMode::In;
  void OnClick() { SendTween(*Target, Tween); }
  FIELDS(TweenOnClickBehaviour, BASE(Behaviour), Target, Tween, OnClick)
};

class TweenOnEnableBehaviour : public Behaviour {
 public:
  Ref<SceneObject> Target;
  TweenMode Tween = TweenMode::In;
  void OnEnable() override { SendTween(*Target, Tween); }
  FIELDS(TweenOnEnableBehaviour, BASE(Behaviour), Target, Tween)
};

// Starts the slide each time its value becomes true.
class TweenOnBoolBinding : public BindingUsage<bool> {
 public:
  Ref<SceneObject> Target;
  TweenMode Tween = TweenMode::In;
  FIELDS(TweenOnBoolBinding, BASE(BindingUsage<bool>), Target, Tween)

 protected:
  void OnValueChanged(const bool& value) override {
    if (value) SendTween(*Target, Tween);
  }
};

}  // namespace vantor::ui
