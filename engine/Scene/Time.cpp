#include "engine/Scene/Time.h"

#include <chrono>
#include <set>

#include "engine/Scene/Pause.h"

namespace vantor::engine {

static int64_t SystemUtc() {
  using namespace std::chrono;
  return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

static struct {
  float Frame = 0, Unscaled = 0, Scale = 1;
  double Now = 0, RealNow = 0;
  int64_t Frames = 0;
  int64_t UtcAtStart = SystemUtc();
  bool FollowsSystem = false;
} clock;

static std::set<const Pause*> pauses;

Pause::Pause() { pauses.insert(this); }
Pause::~Pause() { pauses.erase(this); }
void Pause::EndAll() { pauses.clear(); }

float Time::FrameTime() { return clock.Frame; }
float Time::UnscaledFrameTime() { return clock.Unscaled; }
double Time::Now() { return clock.Now; }
double Time::RealNow() { return clock.RealNow; }
int64_t Time::FrameCount() { return clock.Frames; }
float Time::GetScale() { return pauses.empty() ? clock.Scale : 0; }
void Time::SetScale(float scale) { clock.Scale = scale; }

int64_t Time::UtcMilliseconds() {
  return clock.FollowsSystem ? SystemUtc() : clock.UtcAtStart + static_cast<int64_t>(clock.RealNow * 1000);
}

void Time::SetUtc(int64_t milliseconds) {
  clock.FollowsSystem = false;
  clock.UtcAtStart = milliseconds - static_cast<int64_t>(clock.RealNow * 1000);
}

void Time::FollowSystemClock() { clock.FollowsSystem = true; }

void Time::Advance(float seconds) {
  clock.Unscaled = seconds;
  clock.Frame = seconds * GetScale();
  clock.Now += clock.Frame;
  clock.RealNow += seconds;
  ++clock.Frames;
}

}  // namespace vantor::engine
