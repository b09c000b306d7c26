#pragma once
#include "engine/Widgets/Widget.h"

namespace vantor::diagnostics {

// Draws how long the last frames took, the newest at the top, and tells it in numbers. For developers.
class FrameTimes : public Widget {
 public:
  float CriticalFPSLimit = 25;    // below this, or above the next, the text turns red
  int CriticalMemoryLimit = 400;  // megabytes

  void OnUpdate() override;
  void Paint(DrawList& list) const override;
  FIELDS(FrameTimes, BASE(Widget), CriticalFPSLimit, CriticalMemoryLimit)

 private:
  static constexpr size_t numberOfFrames = 50;
  std::array<float, numberOfFrames> lastFrameTimes{};  // seconds
  size_t newest = 0;
  float smoothed = 1 / 30.f;
  int slowFrames = 0;
  int memory = 0;  // megabytes
};

}  // namespace vantor::diagnostics
