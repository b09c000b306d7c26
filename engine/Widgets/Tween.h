#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::engine {

ENUM(TweenEase, Linear, In, Out, InOut, Back);  // Back overshoots slightly
ENUM(TweenLoop, Once, Repeat, PingPong);

// Animates a property of its object over time, each time it is shown, or when Play is called.
class Tween : public Behaviour {
 public:
  float Duration = .25f;
  float Delay = 0;
  TweenEase Ease = TweenEase::Out;
  TweenLoop Loop = TweenLoop::Once;
  bool Scaled = false;  // uses game time, so it stops while the game is paused
  bool PlayWhenShown = true;
  Event<> Finished;

  void Play();  // restarts it
  bool IsPlaying() const { return isPlaying; }

  void OnEnable() override;
  void OnUpdate() override;
  FIELDS(Tween, BASE(Behaviour), Duration, Delay, Ease, Loop, Scaled, PlayWhenShown, Play)

 protected:
  virtual void Apply(float part) = 0;  // 0 at the start, 1 at the end

 private:
  float GetPart() const;

  double elapsed = 0;
  bool isPlaying = false;
};

template <class Self, class T>
class TweenOf : public Tween {
 public:
  T From{}, To{};

  // An object has one tween of each kind; starting another replaces the running one.
  static Ptr<Self> Start(SceneObject& object, float duration, T from, T to) {
    auto tween = object.Get<Self>();
    if (!tween) {
      tween = New<Self>();
      tween->PlayWhenShown = false;
      object.Add(Ptr<Behaviour>(tween));
    }
    tween->Duration = duration;
    tween->From = from;
    tween->To = to;
    tween->Play();
    return tween;
  }

 protected:
  T At(float part) const { return From + (To - From) * part; }
};

// Moves the object, by offsets from its initial position.
class MoveTween : public TweenOf<MoveTween, glm::vec2> {
 public:
  FIELDS(MoveTween, BASE(Tween), From, To)

 protected:
  void Apply(float part) override;

 private:
  std::optional<glm::vec3> rest;
};

class ScaleTween : public TweenOf<ScaleTween, float> {
 public:
  ScaleTween() { To = 1; }
  FIELDS(ScaleTween, BASE(Tween), From, To)

 protected:
  void Apply(float part) override { GetObject().SetLocalScale(glm::vec3(At(part))); }
};

// In degrees, clockwise.
class TurnTween : public TweenOf<TurnTween, float> {
 public:
  TurnTween() { To = 360; }
  FIELDS(TurnTween, BASE(Tween), From, To)

 protected:
  void Apply(float part) override { GetObject().SetLocalRotation(glm::angleAxis(glm::radians(At(part)), glm::vec3(0, 0, 1))); }
};

class AlphaTween : public TweenOf<AlphaTween, float> {
 public:
  AlphaTween() { To = 1; }
  Ref<Widget> Target;  // defaults to the widget on its own object
  FIELDS(AlphaTween, BASE(Tween), From, To, Target)

 protected:
  void Apply(float part) override { (Target ? Target.Lock() : GetObject().Get<Widget>())->Alpha = At(part); }
};

class ColourTween : public TweenOf<ColourTween, glm::vec4> {
 public:
  ColourTween() { From = To = glm::vec4(1); }
  FIELDS(ColourTween, BASE(Tween), From, To)

 protected:
  void Apply(float part) override { GetObject().Get<Widget>()->Colour = At(part); }
};

}  // namespace vantor::engine
