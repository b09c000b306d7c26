#pragma once
#include "engine/Input/Recognizers.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

// Lets a tap speed up or skip an animation of its object, once that has played for a while.
class FinishAnimationOnTapBehaviour : public Behaviour, public GestureDelegate {
 public:
  std::string AnimationName;
  float FinishSpeed = 0;  // 0: jump to the end
  float Threshold = 0;    // seconds

  bool CanBegin(const Gesture& gesture, const std::vector<Finger>& fingers) override;
  void OnTap();
  FIELDS(FinishAnimationOnTapBehaviour, BASE(Behaviour), AnimationName, FinishSpeed, Threshold, OnTap)
};

// Passes the taps on its object on to another.
class ForwardGestureEvents : public Behaviour {
 public:
  Ref<SceneObject> Target;

  void OnTap(const Ptr<Gesture>& gesture) {
    if (Target) Target->Send("OnTap", gesture);
  }
  FIELDS(ForwardGestureEvents, BASE(Behaviour), Target, OnTap)
};

// Calls a method of another object for swipes in some directions.
class SwipeValidDirections : public Behaviour {
 public:
  Ref<SceneObject> Target;
  std::string Method;
  Ref<engine::SwipeRecognizer> SwipeRecognizer;  // by default the one on its own object
  SwipeDirection ValidDirections = static_cast<SwipeDirection>(255);

  bool IsValidDirection(SwipeDirection direction) const { return direction != SwipeDirection::None && HasFlag(ValidDirections, direction); }
  void OnEnable() override;
  void OnDisable() override;
  FIELDS(SwipeValidDirections, BASE(Behaviour), Target, Method, SwipeRecognizer, ValidDirections)

 private:
  void OnSwipe(const Ptr<Gesture>& gesture);
};

}  // namespace vantor::toolbox
