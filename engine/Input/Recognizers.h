#pragma once
#include "engine/Input/GestureRecognizer.h"

namespace vantor::engine {

// A finger touches briefly without moving.
class TapRecognizer : public GestureRecognizer {
 public:
  TapRecognizer() { Message = "OnTap"; }
  float MaxDuration = .5f;
  FIELDS(TapRecognizer, BASE(GestureRecognizer), MaxDuration)

 protected:
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;
};

// A finger stays down without moving.
class LongPressRecognizer : public GestureRecognizer {
 public:
  LongPressRecognizer() { Message = "OnLongPress"; }
  float Duration = .5f;
  FIELDS(LongPressRecognizer, BASE(GestureRecognizer), Duration)

 protected:
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;
};

// A finger touches down.
class PressRecognizer : public GestureRecognizer {
 public:
  PressRecognizer() { Message = "OnSelect"; }
  FIELDS(PressRecognizer, BASE(GestureRecognizer))

 protected:
  GestureResult Recognize(Gesture&, const std::vector<Finger>&) override { return GestureResult::Recognized; }
};

// The finger has lifted, or its touch ended in another way: a second finger came, or the window lost the focus.
class ReleaseRecognizer : public GestureRecognizer {
 public:
  ReleaseRecognizer() { Message = "OnRelease"; }
  FIELDS(ReleaseRecognizer, BASE(GestureRecognizer))

 protected:
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override {
    gesture.Phase = GesturePhase::Started;  // a gesture that has started is also reported when it is cancelled
    return fingers.empty() ? GestureResult::Recognized : GestureResult::InProgress;
  }
};

class DragRecognizer : public GestureRecognizer {
 public:
  DragRecognizer() { Message = "OnDrag"; }
  FIELDS(DragRecognizer, BASE(GestureRecognizer))

 protected:
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;
};

// Two fingers move apart or together. The mouse wheel also counts as a pinch.
class PinchRecognizer : public GestureRecognizer {
 public:
  PinchRecognizer() {
    Message = "OnPinch";
    Fingers = 2;
  }
  void TurnWheel(glm::vec2 position, float notches);
  FIELDS(PinchRecognizer, BASE(GestureRecognizer))

 protected:
  bool CanBegin(const std::vector<Finger>& fingers) const override { return fingers.size() == 2; }  // one may have slipped off a widget
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;

 private:
  Ref<Gesture> measured;  // the one to which the gap belongs
  float gap = 0;
};

// A finger moves fast and lifts.
class SwipeRecognizer : public GestureRecognizer {
 public:
  SwipeRecognizer() { Message = "OnSwipe"; }
  float MinDistance = 60;
  float MinVelocity = 300;  // pixels per second
  FIELDS(SwipeRecognizer, BASE(GestureRecognizer), MinDistance, MinVelocity)

 protected:
  GestureResult Recognize(Gesture& gesture, const std::vector<Finger>& fingers) override;
};

}  // namespace vantor::engine
