#pragma once
#include <cstdint>

namespace vantor::engine {

// The clocks of the program; nothing else reads a system clock.
class Time {
 public:
  // The scaled duration of the last frame in seconds; 0 while the game is paused.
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

  static void Advance(float seconds);        // called by the frame loop
  static void SetUtc(int64_t milliseconds);  // for tests and for a device whose clock was changed
  // Makes UtcMilliseconds follow the system clock, as it does when the game has a window.
  static void FollowSystemClock();
};

}  // namespace vantor::engine
