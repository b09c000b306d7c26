#include "game/Shell/Quality/BenchmarkSystem.h"

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Device.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Analytics/Utils/Tracking.h"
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
  QualityManager::HasFrameLimit = false;
  isMeasuring = true;
  frames = 0;
  seconds = 0;
}

void BenchmarkSystem::UpdateSystem(float step) {
  GameSystem::UpdateSystem(step);
  if (!isMeasuring) return;
  seconds += Time::UnscaledFrameTime();
  if (++frames == testFrames || seconds >= longestRun) EndRun(float(frames) / seconds);
}

// A slow device gets a second run with a lower resolution, and keeps that if it helps.
void BenchmarkSystem::EndRun(float framesPerSecond) {
  isMeasuring = false;
  results.push_back(framesPerSecond);
  Logger(this).LogInfo("[BenchmarkSystem.UpdateSystem] collected {0} samples: {1:0.0} fps", frames, framesPerSecond);
  const bool isFirst = results.size() == 1;
  if (isFirst && framesPerSecond <= fastEnough) {
    Logger(this).LogInfo("[BenchmarkSystem.RerunBenchmark] test again with low resolution factor {0}", lowResolution);
    QualityManager::SetResolutionFactor(lowResolution);
    return Measure();
  }
  const bool helped = framesPerSecond > fastEnough || framesPerSecond >= results[0] * worthwhile;
  if (!helped)
    Logger(this).LogInfo(
        "[BenchmarkSystem.AnalyseBenchmark] improvement wasn't big enough (from {0:0.0} fps to {1:0.0} fps, needed "
        "were {2:0.0} fps), switch back to default resolution",
        results[0], framesPerSecond, results[0] * worthwhile);
  if (isFirst || !helped) QualityManager::SetResolutionFactor(1);
  Finish();
}

void BenchmarkSystem::Finish() {
  QualityManager::HasFrameLimit = true;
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
