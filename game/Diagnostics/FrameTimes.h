#pragma once
#include <deque>

#include "engine/Storage/Device.h"
#include "engine/Widgets/Widget.h"

namespace vantor::diagnostics {

// A developer graph of recent frame times, newest at the top, with the figures as text.
class FrameTimes : public Widget {
 public:
  float CriticalFPSLimit = 25;  // the text turns red below this limit or above the next
  int CriticalMemoryLimit = Device::Current().MemoryMegabytes * 2 / 5;

  void OnUpdate() override;
  void Paint(DrawList& list) const override;
  FIELDS(FrameTimes, BASE(Widget), CriticalFPSLimit, CriticalMemoryLimit)

 private:
  static constexpr size_t numberOfFrames = 50;
  std::array<float, numberOfFrames> lastFrameTimes{};  // seconds
  size_t newest = 0;
  float smoothed = 1 / 30.f;
  std::deque<double> slowFrames;  // when they came, within the last 10 seconds
  int memory = 0;                 // megabytes
};

}  // namespace vantor::diagnostics
