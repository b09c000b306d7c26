#include "engine/Input/Recognizers.h"

#include "engine/Scene/Time.h"
#include "engine/Widgets/WidgetTouches.h"

namespace vantor::engine {

static bool HasMoved(const Gesture& gesture) { return glm::length(gesture.GetMove()) > WidgetTouches::Slack; }

GestureResult TapRecognizer::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (HasMoved(gesture)) return GestureResult::Failed;
  // Checked only while the finger is down, so that one slow frame doesn't spoil a brief tap.
  if (fingers.empty()) return GestureResult::Recognized;
  return GetDuration() > MaxDuration ? GestureResult::Failed : GestureResult::InProgress;
}

GestureResult LongPressRecognizer::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (HasMoved(gesture) || fingers.empty()) return GestureResult::Failed;
  return GetDuration() >= Duration ? GestureResult::Recognized : GestureResult::InProgress;
}

GestureResult DragRecognizer::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (fingers.empty()) return GestureResult::Failed;  // also ends a gesture in progress
  if (gesture.Phase == GesturePhase::None) return HasMoved(gesture) ? GestureResult::Changed : GestureResult::InProgress;
  return gesture.Position != GetReportedPosition() ? GestureResult::Changed : GestureResult::InProgress;
}

GestureResult PinchRecognizer::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (fingers.empty()) return GestureResult::Failed;
  const float now = glm::distance(fingers[0].Position, fingers[1].Position);
  if (measured != &gesture) gap = now;
  measured = &gesture;
  gesture.Delta = now - gap;
  if (std::abs(gesture.Delta) <= (gesture.Phase == GesturePhase::None ? WidgetTouches::Slack : 0)) return GestureResult::InProgress;
  gap = now;
  return GestureResult::Changed;
}

void PinchRecognizer::TurnWheel(glm::vec2 position, float notches) {
  auto gesture = Start(position);
  gesture->Delta = notches * 60;
  Report(gesture, GesturePhase::Ended);
}

static SwipeDirection DirectionOf(glm::vec2 move) {
  using enum SwipeDirection;
  static constexpr SwipeDirection clockwise[] = {Right, DownRight, Down, DownLeft, Left, UpLeft, Up, UpRight};
  const float eighths = std::atan2(move.y, move.x) / (glm::pi<float>() / 4);
  return clockwise[(static_cast<int>(std::round(eighths)) + 8) % 8];
}

GestureResult SwipeRecognizer::Recognize(Gesture& gesture, const std::vector<Finger>& fingers) {
  if (!fingers.empty()) return GestureResult::InProgress;
  const float distance = glm::length(gesture.GetMove());
  gesture.Velocity = distance / std::max(GetDuration(), Time::FixedStep);
  gesture.Direction = DirectionOf(gesture.GetMove());
  return distance >= MinDistance && gesture.Velocity >= MinVelocity ? GestureResult::Recognized : GestureResult::Failed;
}

}  // namespace vantor::engine
