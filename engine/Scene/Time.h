#pragma once
#include <cstdint>

namespace vantor::engine {

// The clocks of the program; nothing else reads a system clock.
class Time {
 public:
  // The seconds that the last frame took, times the scale: 0 while play is paused.
  static float FrameTime();
  static float UnscaledFrameTime();
  static double Now();      // scaled seconds since the start
  static double RealNow();  // unscaled seconds since the start
  static int64_t FrameCount();
  // Unix milliseconds in UTC. It advances with the frames, so tests can run faster than real time.
  static int64_t UtcMilliseconds();

  static float GetScale();
  static void SetScale(float scale);

  static constexpr float FixedStep = 0.02f;

  static void Advance(float seconds);        // by the frame loop
  static void SetUtc(int64_t milliseconds);  // for tests and for a device whose clock was changed
  // Lets UtcMilliseconds follow the system's clock, as a program with a window does.
  static void FollowSystemClock();
};

}  // namespace vantor::engine
