/*
 * Times a stretch of frames and stores the resolution factor that the device needs. StartBenchmark
 * either finishes at once, when a factor is already stored, or begins a run with Measure.
 * UpdateSystem then adds up frames until the run is complete, and EndRun decides between a second
 * run and a result. Success, giving up and skipping all go through Finish, which restores the
 * frame limit and fires BenchmarkFinished.
 */
#include "game/Shell/Quality/BenchmarkSystem.h"

#include "engine/Scene/Time.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Events/Tracking.h"
#include "game/Shell/Events/LoadingEvents.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::shell {

static constexpr int testFrames = 60;
static constexpr float longestRun = 2.5f;  // seconds; the player waits on the loading screen meanwhile
static constexpr float fastEnough = 35;    // frames per second
static constexpr float worthwhile = 1.2f;  // how much faster the second run must be
static constexpr float lowResolution = .8f;

void BenchmarkSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(BenchmarkEvents::StartBenchmark, &BenchmarkSystem::OnStartBenchmark);
}

void BenchmarkSystem::OnStartBenchmark() {
  results.clear();
  if (!QualityManager::HasResolutionFactor()) return Measure();
  Logger(this).LogInfo("[BenchmarkSystem.OnStartBenchmark] use resolution factor {0}", QualityManager::GetResolutionFactor());
  Finish();
}

void BenchmarkSystem::Measure() {
  // The limit of 30 frames per second would keep every result below fastEnough, so it is lifted
  // until Finish.
  QualityManager::HasFrameLimit = false;
  isMeasuring = true;
  frames = 0;
  seconds = longest = 0;
  shortest = longestRun;
}

void BenchmarkSystem::UpdateSystem(float step) {
  GameSystem::UpdateSystem(step);
  if (!isMeasuring) return;
  if (World::IsPaused()) return GiveUp();
  const float frameTime = Time::UnscaledFrameTime();
  seconds += frameTime;
  shortest = std::min(shortest, frameTime);
  longest = std::max(longest, frameTime);
  // A run at 40 fps ends after 60 frames in 1.5 s, one at 20 fps after about 50 frames in 2.5 s.
  // The frame is counted first, so the average includes it.
  if (++frames == testFrames || seconds >= longestRun) EndRun(float(frames) / seconds);
}

// In the background every device seems fast. The next loading measures again.
void BenchmarkSystem::GiveUp() {
  isMeasuring = false;
  // This also drops a factor that is being tried, so Finish reports 1.
  QualityManager::ForgetResolutionFactor();
  Finish();
}

// A slow device gets a second run with a lower resolution, and keeps that if it helps.
void BenchmarkSystem::EndRun(float framesPerSecond) {
  isMeasuring = false;
  results.push_back(framesPerSecond);
  Logger(this).LogInfo("[BenchmarkSystem.UpdateSystem] min = {0:00.00}ms / max = {1:00.00}ms / avg = {2:00.00}ms of {3} samples",
                       shortest * 1000, longest * 1000, 1000 / framesPerSecond, frames);
  const bool isFirst = results.size() == 1;
  if (isFirst && framesPerSecond <= fastEnough) {
    Logger(this).LogInfo("[BenchmarkSystem.RerunBenchmark] test again with low resolution factor {0}", lowResolution);
    QualityManager::TryResolutionFactor(lowResolution);
    return Measure();
  }
  // After 25 fps the second run needs 30: 31 keeps the low resolution, 28 does not. After 34 fps,
  // 36 is enough because it exceeds fastEnough.
  const bool helped = framesPerSecond > fastEnough || framesPerSecond >= results[0] * worthwhile;
  if (!helped)
    Logger(this).LogInfo(
        "[BenchmarkSystem.AnalyseBenchmark] improvement wasn't big enough (from {0:0.0} fps to {1:0.0} fps, needed "
        "were {2:0.0} fps), switch back to default resolution",
        results[0], framesPerSecond, results[0] * worthwhile);
  // A factor of 1 is stored too, so that the next start skips the measurement.
  QualityManager::SetResolutionFactor(isFirst || !helped ? 1 : lowResolution);
  Finish();
}

void BenchmarkSystem::Finish() {
  QualityManager::HasFrameLimit = true;
  // Runs that did not take place are reported as 0.
  results.resize(2);
  analytics::TrackGameEvent(*EventManager, "benchmark.finished",
                            {{"device", Device::Current().Model},
                             {"1st", results[0]},
                             {"2nd", results[1]},
                             {"factor", QualityManager::GetResolutionFactor()},
                             {"quality", ToName(QualityManager::GetLevel())}});
  EventManager->FireImmediately(BenchmarkEvents::BenchmarkFinished);
}

}  // namespace vantor::shell
