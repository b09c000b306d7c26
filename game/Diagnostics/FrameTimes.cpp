/*
 * Measures frame times and paints them as bars under a line of figures. OnUpdate fills a ring of
 * recent frames, a smoothed average, the times of slow frames and the memory figure; Paint only
 * reads them.
 */
#include "game/Diagnostics/FrameTimes.h"

#include <unistd.h>

#include <fstream>

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "engine/Widgets/Styles.h"

namespace vantor::diagnostics {

// The first two numbers in statm are total and resident pages. For example, 51200 resident pages
// of 4096 bytes give 200 MB. If the file can't be read, the result is 0.
static int GetMemoryUsageMB() {
  int64_t all = 0, used = 0;
  std::ifstream("/proc/self/statm") >> all >> used;
  return int(used * sysconf(_SC_PAGESIZE) >> 20);
}

void FrameTimes::OnUpdate() {
  const float seconds = Time::UnscaledFrameTime();
  // Steps backwards through the ring, from 0 to 49 and then 48, so that newest + i is the frame i
  // steps ago. Adding the size first avoids going below zero in an unsigned type.
  newest = (newest + numberOfFrames - 1) % numberOfFrames;
  lastFrameTimes[newest] = seconds;
  const double now = Time::RealNow();
  if (seconds > .05f) slowFrames.push_back(now);
  while (!slowFrames.empty() && slowFrames.front() <= now - 10) slowFrames.pop_front();
  // Moves a tenth of the way to the new value: from 33 ms, one frame of 133 ms gives 43 ms.
  smoothed += (seconds - smoothed) * .1f;
  if (Time::FrameCount() % 30 == 0) memory = GetMemoryUsageMB();
}

void FrameTimes::Paint(DrawList& list) const {
  constexpr float textHeight = 24, barHeight = 2, barDistance = 3;
  const auto& area = GetArea();
  list.Add(
      TextShape{.Area = {area.Min, {area.Max.x, area.Min.y + textHeight}},
                .Text = Format("{0:0.0} ms ({1:0} fps, {2} f > 50ms, {3} MB)", smoothed * 1000, 1 / smoothed, slowFrames.size(), memory),
                .Size = 17,
                .Colour = Styles::Colour(1 / smoothed < CriticalFPSLimit || memory > CriticalMemoryLimit ? "red" : "white"),
                .Align = {1, .5f}});
  for (size_t i = 0; i < numberOfFrames; ++i) {
    const float seconds = lastFrameTimes[(newest + i) % numberOfFrames];
    const auto* colour = seconds < .034f ? "green" : seconds < .05f ? "orange" : "red";
    // At 2000 units per second, a frame of 20 ms is 40 long; the ends of the range are reached at
    // 5 and 150 ms.
    const float top = area.Min.y + textHeight + barDistance * float(i), length = std::clamp(seconds * 2000, 10.f, 300.f);
    list.Add(BoxShape{.Area = {{area.Max.x - length, top}, {area.Max.x, top + barHeight}},
                      .Top = Styles::Colour(colour),
                      .Bottom = Styles::Colour(colour)});
  }
}

}  // namespace vantor::diagnostics
